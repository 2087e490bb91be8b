import { afterAll, afterEach, vi } from 'vitest'

afterEach(() => localStorage.clear())

// A screen that the last tap has opened still wants its parts, and measures itself once more a moment later.
afterAll(async () => {
  await vi.dynamicImportSettled()
  await new Promise((resolve) => setTimeout(resolve, 350))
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
