/*
 * Checks the chat store against a client made of mock functions, without any network. Creating the
 * client hands the store's event handlers to events, so a test plays the service by calling them,
 * or the store's own onMsg and its kin, and reads the outcome from the store. beforeEach gives
 * each test a fresh store that has logged in, while the mocks and the toast outlive it.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { feedback, hideToast } from '@/platform/feedback'
import type { ChatClient, ChatEvents, ImMessage } from '@/platform/chat/types'
import { useImStore } from '@/store/im'
import { isMessage } from '@/store/im/window'

/** Stands for any chat service's client. */
let events: ChatEvents
const client = {
  connect: vi.fn(),
  disconnect: vi.fn(),
  enterSession: vi.fn(),
  acknowledge: vi.fn(async () => {}),
  findUsers: vi.fn(async () => []),
  changeMyCard: vi.fn(async () => ({ account: 'me' })),
  sendFile: vi.fn<ChatClient['sendFile']>(async () => ({})),
  send: vi.fn(async () => ({})),
  thumbnail: (address: string) => `${address}?40`,
} satisfies Partial<ChatClient>

vi.mock('@/platform/chat', () => ({
  // vi.mock is hoisted above the imports; client and events are touched when a store asks for a
  // client, by which time both exist.
  createChatClient: (_: unknown, handlers: ChatEvents) => {
    events = handlers
    return client
  },
}))

let im: ReturnType<typeof useImStore>

beforeEach(() => {
  setActivePinia(createPinia())
  vi.spyOn(console, 'info').mockImplementation(() => {})
  im = useImStore()
  im.initNimSDK({ uid: 'me', sdktoken: 'token' })
})

/**
 * The time doubles as idClient, so two messages of the same time count as one unless an idClient
 * is given.
 */
const message = (time: number, more: Partial<ImMessage> = {}): ImMessage => ({
  idClient: `${time}`,
  sessionId: 'p2p-a',
  scene: 'p2p',
  from: 'a',
  to: 'me',
  flow: 'in',
  type: 'text',
  time,
  ...more,
})

describe('the message window', () => {
  const start = 1_700_000_000_000
  const shown = () => im.currSessionMsgs.map((item) => (isMessage(item) ? (item.time - start) / 1000 : 'tag'))

  it('opens on the last 36 messages, goes back from there and tags long pauses', () => {
    im.updateMsgs(Array.from({ length: 40 }, (_, index) => message(start + index)))
    im.setCurrSession('p2p-a')
    // A tag and 36 messages; the oldest one shown is number 4, as 40 - 36 = 4.
    expect(im.currSessionMsgs).toHaveLength(37)
    expect(im.currSessionLastMsg?.time).toBe(start + 4)
    im.showOlderMsgs()
    // Two calls bring back numbers 0 to 3, and neither may show a message twice.
    im.showOlderMsgs()
    expect(im.currSessionMsgs.filter(isMessage).map(({ time }) => time - start)).toEqual([...Array(40).keys()])

    // On opening, the pause counts from the last tag: 400 is more than 300 seconds after 0, while
    // 700 is exactly 300 after 400 and gets none.
    im.updateMsgs([0, 200, 400, 700].map((s) => message(start + s * 1000, { sessionId: 'p2p-b' })))
    im.setCurrSession('p2p-b')
    expect(shown()).toEqual(['tag', 0, 200, 'tag', 400, 700])
  })

  it('measures the pause before a live message from the message before', () => {
    im.setCurrSession('p2p-a')
    // Live messages count from the one before: 400 comes 200 seconds after 200 and gets no tag,
    // 701 comes 301 after 400 and does.
    for (const s of [0, 200, 400, 701]) im.onMsg(message(start + s * 1000))
    expect(shown()).toEqual(['tag', 0, 200, 400, 'tag', 701])
    im.updateCurrSessionMsgs({ type: 'concat', msgs: [-20, -10].map((s) => message(start + s * 1000)) })
    expect(shown().slice(0, 4)).toEqual(['tag', -20, -10, 'tag'])
  })

  it('shows a sent message before what was written after it, however late its answer comes', () => {
    im.setCurrSession('p2p-a')
    for (const s of [0, 20, 30, 10]) im.onMsg(message(start + s * 1000))
    expect(shown()).toEqual(['tag', 0, 10, 20, 30])
  })

  it('ends with what is still on its way, and has it once when it has arrived', () => {
    im.setCurrSession('p2p-a')
    const own = message(start, { idClient: 'own', flow: 'out' })
    // A waiting message stays at the end in spite of its time, 0, until the same idClient arrives
    // without the flag.
    im.onOfflineMsgs({ msgs: [{ ...own, waiting: true }] })
    im.onMsg(message(start + 10_000))
    im.onRoamingMsgs({ msgs: [message(start + 20_000)] })
    expect(shown()).toEqual(['tag', 10, 20, 0])
    expect(im.msgs['p2p-a'].at(-1)).toMatchObject({ idClient: 'own' })
    im.onMsg({ ...own, time: start + 30_000 })
    expect(shown()).toEqual(['tag', 10, 20, 30])
  })

  it('keeps messages in the order of time and of arrival', () => {
    // By time the five read e, b, d, a, c, with a before c as it came first; then d is replaced in
    // its place and f, at 2, goes between e and b.
    for (const [time, idClient] of [
      [5, 'a'],
      [3, 'b'],
      [5, 'c'],
      [4, 'd'],
      [1, 'e'],
    ] as const)
      im.putMsg(message(time, { idClient }))
    im.updateMsgs([message(4, { idClient: 'd', text: 'again' }), message(2, { idClient: 'f' })])
    expect(im.msgs['p2p-a'].map(({ idClient }) => idClient).join('')).toBe('efbdac')
  })

  it('leaves messages of other sessions out', () => {
    im.setCurrSession('p2p-a')
    im.onMsg(message(start, { sessionId: 'p2p-b' }))
    expect([im.currSessionMsgs, im.msgs['p2p-b']]).toMatchObject([[], [{ time: start }]])
  })
})

it.each([
  ['closed', 1],
  [302, 0],
  ['kicked', 0],
])('after a disconnect with code %s connects %i times more', (code, times) => {
  vi.useFakeTimers()
  client.connect.mockClear()
  events.disconnected({ code })
  vi.advanceTimersByTime(59_999)
  // A lost connection is dialled again after exactly one minute; 302 and kicked rule that out.
  expect([im.connectState, client.connect.mock.calls.length]).toEqual(['未连接', 0])
  vi.advanceTimersByTime(1)
  expect(client.connect).toHaveBeenCalledTimes(times)
  vi.useRealTimers()
})

it('does nothing, and says nothing, before anybody has logged in', async () => {
  setActivePinia(createPinia())
  hideToast()
  im = useImStore()
  im.setCurrSession('p2p-a')
  const payload = { scene: 'p2p', to: 'a' } as const
  await Promise.all([
    im.sendMsg({ ...payload, type: 'text', text: 'hello' }),
    im.sendFileMsg({ ...payload, filePath: 'a.png' }),
    im.sendAgain(message(1, { failed: true })),
    im.addFriend('a'),
    im.deleteFriend('a'),
    im.isOnline({ account: 'a' }),
    im.updateMyUserInfo({ nick: 'A' }),
  ])
  expect([im.msgs, im.friendslist, im.online, feedback.toast]).toEqual([{}, [], undefined, undefined])
})

it('tells after five seconds that a message still waits', () => {
  vi.useFakeTimers()
  client.send.mockReturnValueOnce(new Promise(() => {}))
  void im.sendMsg({ type: 'text', scene: 'p2p', to: 'a', text: 'hello' })
  vi.advanceTimersByTime(5000)
  expect(feedback.toast?.title).toBe('网络较慢，消息将自动发出')
  vi.useRealTimers()
})

it('tells that a message was refused, and keeps it', async () => {
  // Message and error come together: the store keeps the one and tells of the other.
  client.send.mockResolvedValueOnce({ message: message(1, { flow: 'out' }), error: new Error('refused') })
  await im.sendMsg({ type: 'text', scene: 'p2p', to: 'a', text: 'hello' })
  expect(feedback.toast?.title).toBe('消息发送失败')
  expect(im.msgs['p2p-a']).toHaveLength(1)
})

// The type follows from the ending, in either case of letters, unless one is given, as with the
// pdf sent as an image.
it.each([
  ['a/photo.JPG', undefined, 'image'],
  ['a/film.mp4', undefined, 'video'],
  ['a/paper.pdf', undefined, 'file'],
  ['a/paper.pdf', 'image', 'image'],
] as const)('sends %s given as %s as %s', async (filePath, type, sent) => {
  await im.sendFileMsg({ scene: 'p2p', to: 'a', filePath, type })
  expect(client.sendFile.mock.lastCall![0].type).toBe(sent)
})

// A gender that is present but unknown shows as empty, a missing one as 未知; custom text that is no
// JSON is wrapped as data.
it.each([
  [
    { gender: 'male', avatar: 'face.png', custom: '{"crop":"rice"}' },
    { gender: '男', avatar: 'face.png?40', custom: { crop: 'rice' } },
  ],
  [
    { gender: 'unknown', custom: 'abc' },
    { gender: '', avatar: '', custom: { data: 'abc' } },
  ],
  [{}, { gender: '未知', nick: '', custom: { data: '' } }],
])('shows the card %j', (card, shown) => {
  events.userCards({ account: 'b', ...card })
  expect(im.userInfos.b).toMatchObject(shown)
})
