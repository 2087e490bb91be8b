import { withoutNulls } from '../request'

const texts = ['text', 'url', 'nick', 'avatar']
const numbers = ['time', 'updateTime', 'unread']

/** Others' clients send what they like: a text is a text for every reader, and a moment a number. */
function fitted(key: string, value: unknown) {
  if (texts.includes(key)) return ['string', 'number'].includes(typeof value) ? String(value) : undefined
  if (numbers.includes(key)) return Number(value) || 0
  return withoutNulls(key, value)
}

export const readNews = <T>(text: string) => JSON.parse(text, fitted) as T
