import { createHmac } from 'node:crypto'
import type { UserCard } from '@/platform/chat/types'
import type { Call } from '../call'
import { people } from '../people'

type Rows = Call['rows']

const secret = process.env.CHAT_SECRET ?? 'development'

const cards: UserCard[] = []

/** A token follows from its account, so that it outlives a restart of the server. */
export function tokenOf(account: string) {
  return createHmac('sha256', secret).update(account).digest('hex')
}

/** Every member of the platform has a card; it shows what others may see. */
export function cardOf(account: string, rows: Rows) {
  const known = rows(cards).find((card) => card.account === account)
  if (known) return known
  const person = rows(people).find((person) => person.id === account)
  if (!person) return undefined
  const card: UserCard = {
    account,
    nick: person.nickname,
    avatar: person.avatar,
    gender: person.sex === 1 ? 'male' : 'female',
    createTime: Date.now(),
    updateTime: Date.now(),
  }
  rows(cards).push(card)
  return card
}
