import { stopwatch } from '@/utils/stopwatch'

/** Browsers can't wait longer in one go. */
const LONGEST_WAIT = 2 ** 31 - 1

/** Runs after so many milliseconds, however many they are, unless it is called off. */
export function deadline(milliseconds: number, run: () => void) {
  const passed = stopwatch()
  let timer: ReturnType<typeof setTimeout>

  function wait() {
    const rest = milliseconds - passed()
    if (rest > 0) timer = setTimeout(wait, Math.min(rest, LONGEST_WAIT))
    else run()
  }

  wait()
  return () => clearTimeout(timer)
}
