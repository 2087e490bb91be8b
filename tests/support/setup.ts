import { afterEach } from 'vitest'

afterEach(() => localStorage.clear())

/** Nothing is drawn in the tests, so no size ever changes. */
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
}
