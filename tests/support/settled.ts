import { vi } from 'vitest'

// Tests may stop the clock.
const { setImmediate } = globalThis

/** Lets the app do all that waits for neither an answer nor a moment to come. */
export async function settled() {
  for (let turn = 0; turn < 5; turn++) {
    await new Promise((resolve) => setImmediate(resolve))
    await vi.dynamicImportSettled()
  }
}
