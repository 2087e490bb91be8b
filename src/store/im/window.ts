import type { ImMessage } from '@/platform/chat/types'
import { formatDate } from './records'

export interface TimeTag {
  type: 'timeTag'
  text: string
}

/** What stands in the message window of a chat. */
export type WindowItem = ImMessage | TimeTag

/** After so long a pause the time is shown. */
const PAUSE = 300_000

export const isMessage = (item: WindowItem): item is ImMessage => item.type !== 'timeTag'

/** The message, after a time tag when the pause since the given moment was long. */
export function tagged(message: ImMessage, since: number): WindowItem[] {
  if (message.time - since <= PAUSE) return [message]
  return [{ type: 'timeTag', text: formatDate(message.time, false) }, message]
}

export function withTimeTags(messages: ImMessage[]): WindowItem[] {
  let lastTag = 0
  return messages.flatMap((message) => {
    const items = tagged(message, lastTag)
    if (items.length > 1) lastTag = message.time
    return items
  })
}

/** What is still on its way stands behind all that has arrived. */
const placeOf = ({ waiting, time }: ImMessage) => (waiting ? Number.MAX_VALUE : time)

export const isInOrder = (first: ImMessage, second: ImMessage) => placeOf(first) <= placeOf(second)

/** One list in the order of time; a fresh message takes the place of the old one with its id. */
export function mergeMessages(old: ImMessage[], fresh: ImMessage[]) {
  const merged = new Map([...old, ...fresh].map((message) => [message.idClient, message]))
  return [...merged.values()].sort((a, b) => placeOf(a) - placeOf(b))
}

/** The list with the message in its place: after all that are not later. */
export function withMessage(list: ImMessage[], message: ImMessage) {
  const index = list.findLastIndex((other) => isInOrder(other, message)) + 1
  return [...list.slice(0, index), message, ...list.slice(index)]
}

/** The list without the message, which is about to take a new place. */
export function without<T extends WindowItem>(list: T[], { idClient }: ImMessage) {
  const isOther = (item: T) => !isMessage(item) || item.idClient !== idClient
  return list.every(isOther) ? list : list.filter(isOther)
}

/** The list with the last item of that id replaced. */
export function withReplaced<T extends WindowItem>(list: T[], idClient: string, message: T & ImMessage) {
  const index = list.findLastIndex((item) => isMessage(item) && item.idClient === idClient)
  return index < 0 ? list : [...list.slice(0, index), message, ...list.slice(index + 1)]
}
