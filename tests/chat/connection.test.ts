/*
 * Checks when a connection gives up a silent line and dials again, with fake timers and a fake
 * WebSocket. Each test starts with one line opened and welcomed; Line.lines collects the sockets
 * created, so its length tells how often the connection has dialled.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { createConnection } from '@/platform/chat/connection'

/** Lines that open and hear, but over which only the tests answer. */
class Line {
  static readonly CONNECTING = 0
  static readonly OPEN = 1
  static readonly CLOSING = 2
  static lines: Line[] = []
  readyState: number = Line.CONNECTING
  sent: string[] = []
  onopen?: () => void
  onmessage?: (message: { data: string }) => void

  constructor() {
    Line.lines.push(this)
  }

  open() {
    this.readyState = Line.OPEN
    this.onopen!()
  }

  send(text: string) {
    this.sent.push(text)
  }

  /**
   * Reports no close, so a dead line shows by silence alone.
   */
  close() {}
}

let connection: ReturnType<typeof createConnection>

beforeEach(() => {
  vi.useFakeTimers()
  Line.lines = []
  vi.stubGlobal('WebSocket', Line)
  connection = createConnection('', {
    greeting: () => 'hello',
    received() {},
    lost() {},
    reconnecting() {},
  })
  connection.open()
  Line.lines[0].open()
  Line.lines[0].onmessage!({ data: 'welcome' })
})

afterEach(() => {
  connection.close()
  vi.useRealTimers()
  vi.unstubAllGlobals()
})

it.each([
  ['nothing was asked', () => {}, 35],
  ['a question has no answer', () => connection.say('question'), 10],
  ['the network came back', () => dispatchEvent(new Event('online')), 10],
])('takes a silent line for dead when %s', (_, happens, seconds) => {
  happens()
  // One millisecond short of the limit the old line still stands; 600 more cover the limit and the
  // pause before dialling.
  vi.advanceTimersByTime(seconds * 1000 - 1)
  expect(Line.lines).toHaveLength(1)
  vi.advanceTimersByTime(600)
  expect(Line.lines).toHaveLength(2)
})

it('does not wait for its next attempt once there is a network', () => {
  vi.advanceTimersByTime(35_000)
  dispatchEvent(new Event('online'))
  expect(Line.lines).toHaveLength(2)
})

it('says nothing into a line that is not open yet', () => {
  Line.lines[0].readyState = Line.CLOSING
  dispatchEvent(new Event('online'))
  // The second line is still connecting here, so the question is dropped and the greeting goes out
  // alone.
  connection.say('question')
  Line.lines[1].open()
  expect(Line.lines[1].sent).toEqual(['hello'])
})
