import type { Call, Handler } from './call'
import type { Row } from './operations'
import { timeText } from './time'

/**
 * Whether somebody sent it in long enough ago for its review, or for so many steps of it, of half a minute each.
 * What belongs to the sample stays as it is.
 */
export const isReviewed = ({ createBy, createTime = '' }: Row & { createTime?: string }, steps = 1) =>
  Boolean(createBy && createTime) && createTime < timeText(Date.now() - steps * 30_000)

interface Publication extends Row {
  status: string
  createTime?: string
}

/** Handlers that answer after what people have published has passed its review; the sample keeps its records of each state. */
export function reviewing(sample: readonly Publication[]) {
  const samples = new Set(sample.map(({ id }) => id))
  return after(({ rows }) => {
    for (const row of rows(sample)) {
      if (row.status === 'wait' && !samples.has(row.id) && isReviewed(row)) row.status = 'pass'
    }
  })
}

/** Handlers that answer how things stand once everything due has been reviewed. */
export const after =
  (review: (call: Call) => void) =>
  <Answer>(handler: Handler<Answer>): Handler<Answer> =>
  (input, call) => {
    review(call)
    return handler(input, call)
  }
