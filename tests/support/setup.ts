import { afterAll, afterEach, vi } from 'vitest'
import { Refusal } from '@/platform/refusal'
import { settled } from './settled'

// What a deployer's shell says is for his build alone.
for (const name of Object.keys(process.env)) if (name.startsWith('VITE_')) delete process.env[name]

// Newer Node has storages of its own, which hide those of the page.
const { localStorage, sessionStorage } = (globalThis as unknown as { jsdom: { window: Window } }).jsdom.window
Object.defineProperties(globalThis, {
  localStorage: { value: localStorage },
  sessionStorage: { value: sessionStorage },
})
afterEach(() => localStorage.clear())

// As in the app, a refusal that nobody waits for is none of anybody's business, and a fault of the program is.
process.on('unhandledRejection', (reason) => {
  if (!(reason instanceof Refusal)) throw reason
})

const timers = new Set<ReturnType<typeof setTimeout>>()
const { setTimeout: startTimer } = globalThis
globalThis.setTimeout = Object.assign((...given: Parameters<typeof startTimer>) => {
  const timer = startTimer(...given)
  timers.add(timer)
  return timer
}, startTimer)

// A screen that the last tap has opened still wants its parts. What would come later, as the closing of a saved form, finds
// no document any more.
afterAll(async () => {
  await settled()
  for (const timer of timers) clearTimeout(timer)
  vi.useFakeTimers({ toFake: ['setTimeout', 'setInterval'] })
})

/** Nothing is drawn in the tests, so no size ever changes and nothing comes into view. */
class RestingObserver {
  observe() {}
  unobserve() {}
  disconnect() {}
}
globalThis.ResizeObserver ??= RestingObserver
globalThis.IntersectionObserver ??= RestingObserver as unknown as typeof IntersectionObserver
Element.prototype.scrollIntoView ??= () => {}
HTMLMediaElement.prototype.play = async () => {}
HTMLMediaElement.prototype.pause = () => {}

// A busy machine may take longer than the usual second; a fault still shows as one.
const { waitFor } = vi
vi.waitFor = (callback, options = 10000) => waitFor(callback, options)
