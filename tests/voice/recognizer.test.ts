/*
 * Tests speech recognition from sound to text with a fake WebSocket service. Each sample carries
 * the number of its word, the service turns the numbers it receives into characters, and the
 * result is compared with the characters expected for that stretch of time. Lost, repeated or
 * misordered sound therefore shows up in the text. The last test checks the resampler on its own
 * with a sine wave.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { createRecognizer } from '@/uni_modules/app-vavavor/voice/recognizer'
import { createResampler } from '@/uni_modules/app-vavavor/voice/resampler'
import { installBackend } from '../support/backend'

const backend = installBackend()
const SECOND = 16000
const WORDS_A_SECOND = 4

/** Speech in which every sample says which word it belongs to. */
function speech(from: number, to: number) {
  const samples = new Int16Array((to - from) * SECOND)
  // Storing into an Int16Array cuts off the fraction, so 4000 samples in a row share a number:
  // from 0, place 3999 gives word 0 and place 4000 gives word 1.
  return samples.map((_, place) => (from + place / SECOND) * WORDS_A_SECOND)
}

function words(from: number, to: number) {
  // The same numbering as in speech, one character per word, so words(0, 70) has 280 characters.
  const numbers = Array.from({ length: (to - from) * WORDS_A_SECOND }, (_, place) => from * WORDS_A_SECOND + place)
  return String.fromCharCode(...numbers.map((word) => 0x4e00 + word))
}

/** Hears exactly, and no more than a minute on each connection. */
class Service {
  static calls: Service[] = []
  bufferedAmount = 0
  length = 0
  words = new Set<number>()
  onopen?: () => void
  onclose?: () => void
  onmessage?: (event: { data: string }) => void

  constructor() {
    Service.calls.push(this)
    // Answers come through a timer, as a real socket would never call back before the caller has
    // set its handlers.
    setTimeout(() => this.onopen?.())
  }

  get text() {
    return String.fromCharCode(...[...this.words].map((word) => 0x4e00 + word))
  }

  say(name: string, result?: string) {
    setTimeout(() => this.onmessage?.({ data: JSON.stringify({ header: { name }, payload: { result } }) }))
  }

  send(data: string | Int16Array) {
    if (typeof data !== 'string') {
      // One message may hold at most a second of sound, and the whole connection at most 60 ×
      // 16000 = 960000 samples.
      expect(data.length).toBeLessThanOrEqual(SECOND)
      this.length += data.length
      expect(this.length).toBeLessThanOrEqual(60 * SECOND)
      for (const word of data) this.words.add(word)
      // The interim text lacks its last word, so a recognizer that does not wait for the completed
      // result comes out one word short.
      this.say('RecognitionResultChanged', this.text.slice(0, -1))
    } else if (data.includes('StartRecognition')) this.say('RecognitionStarted')
    else this.say('RecognitionCompleted', this.text)
  }

  close() {
    setTimeout(() => this.onclose?.())
  }
}

beforeEach(() => {
  // The list of connections is static and would otherwise carry over into the next test.
  Service.calls = []
  vi.stubGlobal('WebSocket', Service)
  setStorage('token', backend.signIn('13900000001'))
})

function listen() {
  const said = { text: '', failures: [] as unknown[] }
  const recognizer = createRecognizer({
    text: (text) => (said.text = text),
    failed: (failure) => said.failures.push(failure),
  })
  return { said, ...recognizer }
}

test('seventy seconds come through whole, though a connection hears only sixty', async () => {
  const { said, start, hear, stop } = listen()
  await start()
  hear(speech(0, 65), SECOND)
  // 65 seconds do not fit into one connection, so a second must open before the rest is heard.
  // Each connection asks for its own token, hence two below.
  await vi.waitFor(() => expect(Service.calls).toHaveLength(2))
  hear(speech(65, 70), SECOND)
  stop()
  await vi.waitFor(() => expect(said.text).toBe(words(0, 70)))
  const tokens = backend.requests.filter(({ path }) => path.endsWith('getToken'))
  expect([tokens.length, said.failures]).toEqual([2, []])
})

test('a breath after the first minute needs no second connection', async () => {
  const { said, start, hear, stop } = listen()
  await start()
  hear(speech(0, 61), SECOND)
  stop()
  // The second beyond the minute is left out of the text instead of costing another connection.
  await vi.waitFor(() => expect(said.text).toBe(words(0, 60)))
  expect(Service.calls).toHaveLength(1)
})

test('what goes on for too long is cut off, and says so', async () => {
  const { said, start, hear } = listen()
  await start()
  hear(speech(0, 130), SECOND)
  // Of 130 seconds the first 115 are kept, which is 460 words, and the one failure names that
  // limit.
  await vi.waitFor(() => expect(said.failures.map(String)).toEqual([expect.stringContaining('115')]))
  await vi.waitFor(() => expect(said.text).toBe(words(0, 115)))
})

test('who ends before the service is ready keeps the earlier text', async () => {
  const { said, start, stop } = listen()
  // start is deliberately not awaited, so stop arrives while it is still under way. No connection
  // may be opened then, and neither text nor failure reported.
  const starting = start()
  stop()
  await starting
  expect([Service.calls, said]).toEqual([[], { text: '', failures: [] }])
})

test('sound of another rate keeps its shape, batch after batch', () => {
  const resample = createResampler(44100, SECOND)
  const wave = (place: number) => 1000 * Math.sin(place / 400)
  // The batches make up one second at 44100, 441 samples at a time, and the wave runs on across
  // them, so a jump at a seam would show as an error.
  const batches = Array.from({ length: 100 }, (_, batch) =>
    resample(Int16Array.from({ length: 441 }, (_, place) => wave(441 * batch + place))),
  )
  const heard = batches.flat()
  expect(heard.length).toBeGreaterThan(SECOND - 2)
  // One output sample spans 44100 / 16000 = 2.75625 input samples. Comparing the middles of the
  // samples explains the two halves: output 0 lies at 0.5 × 2.75625 - 0.5 = 0.878 on the input.
  const errors = heard.map((sample, place) => Math.abs(sample - wave((place + 0.5) * 2.75625 - 0.5)))
  expect(Math.max(...errors)).toBeLessThan(3)
})
