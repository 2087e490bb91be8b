import { changesMade } from '@/utils/http'

/**
 * Knows what was saved last, until it or anything else has been changed: who comes back from what followed, and taps once
 * more, has it already.
 */
export function lastSaved() {
  let last = ''
  let changes = 0

  return {
    isLast: (content: string) => content === last && changes === changesMade(),
    keep(content: string) {
      last = content
      changes = changesMade()
    },
  }
}
