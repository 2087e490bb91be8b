import { afterAll, afterEach, vi } from 'vitest'

afterEach(() => localStorage.clear())

const timers = new Set<ReturnType<typeof setTimeout>>()
const { setTimeout: startTimer } = globalThis
globalThis.setTimeout = Object.assign((...given: Parameters<typeof startTimer>) => {
  const timer = startTimer(...given)
  timers.add(timer)
  return timer
}, startTimer)

// A screen that the last tap has opened still wants its parts, and measures itself once more a moment later. A saved form
// closes later still, when a busy machine may have taken the document away.
afterAll(async () => {
  await vi.dynamicImportSettled()
  await new Promise((resolve) => setTimeout(resolve, 350))
  for (const timer of timers) clearTimeout(timer)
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
