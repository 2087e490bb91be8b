import type { Call } from './call'
import { sentAgo } from './sent'
import { timeText } from './time'

type Rows = Call['rows']

/** Brings what users have sent in to where it stands by now. */
export type Review = (rows: Rows) => void

/** What becomes of a row that is ready for it, and since when. */
type Step<T> = (row: T, time: string, rows: Rows) => Partial<T> | false

const halfMinute = 30_000

/** Each step takes half a minute. What belongs to the sample stays as it is. */
export function reviewOf<T extends object>(sample: readonly T[], ...steps: Step<NoInfer<T>>[]): Review {
  return (rows) => {
    for (const row of rows(sample)) {
      for (const [index, step] of steps.entries()) {
        const since = sentAgo(row) - (index + 1) * halfMinute
        if (since >= 0) Object.assign(row, step(row, timeText(Date.now() - since), rows))
      }
    }
  }
}

/** Publications wait, and then they pass. */
export const publishing = (sample: readonly { status: string }[]) =>
  reviewOf(sample, ({ status }) => status === 'wait' && { status: 'pass' })
