import type { Call } from './call'

interface Sending {
  sender?: string
  request: string
  time: number
  /** Its sender has read or changed the row since, and so has heard of it. */
  isKnown?: boolean
}

/** By the rows that came of it; the sample was sent by nobody. */
const sendings = new WeakMap<object, Sending>()

/** Somebody who hears nothing of what he has sent tries again within this time. */
const patience = 5 * 60_000

const textOf = ({ path, query, body }: Call['request'], content: unknown = [query, String(body)]) =>
  JSON.stringify([path, content])

export function noteSent(row: object, { person, request }: Call, content?: unknown) {
  sendings.set(row, { sender: person?.id, request: textOf(request, content), time: Date.now() })
}

export function noteKnown(row: object, { person }: Pick<Call, 'person'>) {
  const sending = sendings.get(row)
  if (sending && sending.sender === person?.id) sending.isKnown = true
}

/** How many milliseconds ago the row was sent in. */
export const sentAgo = (row: object) => Date.now() - (sendings.get(row)?.time ?? Infinity)

/** Whether the answer was lost when this row was sent, so that its sender says the very same again. */
export function isSentAgain(row: object, { person, request }: Call, content?: unknown) {
  const sending = sendings.get(row)
  if (!sending || sending.isKnown || sending.sender !== person?.id) return false
  return sentAgo(row) < patience && sending.request === textOf(request, content)
}
