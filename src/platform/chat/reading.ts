import { fromJson } from '../address'
import type { Announcement, Answer, Carried, News, Questions } from './protocol'
import type { Unsent } from './outbox'
import type { FriendRecord, ImMessage, ImSession, Notice, StoredFile, UserCard } from './types'

/** Makes of what came what it is meant to be; nothing where that can't be. */
type Reader<T> = (value: unknown) => T | undefined

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** Reads these members and leaves the others as they came. Without what it needs there is no record. */
function record<T extends object>(readers: { [K in keyof T]?: Reader<T[K]> }, ...needed: (keyof T)[]): Reader<T> {
  return (value) => {
    if (!isRecord(value)) return undefined
    const members = { ...value }
    for (const name in readers) members[name] = readers[name]!(value[name])
    const present = Object.entries(members).filter(([, member]) => member !== undefined && member !== null)
    const read = Object.fromEntries(present) as T
    return needed.every((name) => name in read) ? read : undefined
  }
}

/** What can't be read takes none of the others with it. */
function list<T>(reader: Reader<T>) {
  return (value: unknown) => (Array.isArray(value) ? value : []).map(reader).filter((item) => item !== undefined)
}

const text: Reader<string> = (value) => (['string', 'number'].includes(typeof value) ? String(value) : undefined)
const count = (value: unknown) => Number(value) || 0
/** In milliseconds; 0 where nobody knows. */
const moment = (value: unknown) => new Date(Number(value)).getTime() || 0
const sessionId: Reader<string> = (value) => (/^(p2p|team)-/.test(String(value)) ? String(value) : undefined)

const member = record<{ account: string; nick: string }>({ account: text, nick: text }, 'account')
const notice = record<Notice>(
  { type: text, to: list(text), toNick: list(text), users: list(member), team: record({}) },
  'type',
)
const file = record<StoredFile>({ url: text }, 'url')
const message = record<ImMessage>(
  { idClient: text, sessionId, time: moment, text, file, attach: notice },
  'idClient',
  'sessionId',
)
const card = record<UserCard>({ account: text, nick: text, avatar: text }, 'account')
const session = record<ImSession>(
  { id: sessionId, to: text, updateTime: moment, unread: count, lastMsg: message, user: record({}) },
  'id',
  'to',
)
const friend = record<FriendRecord>({ account: text, alias: text }, 'account')

const news: { [N in keyof News]: Reader<News[N]> } = {
  welcome: record<News['welcome']>({
    time: moment,
    me: card,
    cards: list(card),
    sessions: list(session),
    friends: list(friend),
    roaming: list(message),
    offline: list(message),
  }),
  dismissed: record<News['dismissed']>({}),
  cards: list(card),
  friends: list(friend),
  session,
  message: record<Carried>({ message, session }),
}

export const answers: { [Q in keyof Questions]: Reader<ReturnType<Questions[Q]>> } = {
  send: record<Carried>({ message, session }),
  read: () => undefined,
  cards: list(card),
  changeCard: card,
  befriend: friend,
  unfriend: friend,
  friends: list(friend),
  isOnline: Boolean,
}

/** Nothing where it makes no sense. */
export function readSaid(text: string): Answer | Announcement | undefined {
  const said = record<Answer | Announcement>({})(fromJson(text))
  if (!said || 'id' in said) return said
  const data = news[said.news]?.(said.data)
  return data && ({ news: said.news, data } as Announcement)
}

/** A remark on a message, which stays on this phone. */
export type Note = Pick<ImMessage, 'idClient' | 'localCustom'>

/** What an earlier run, perhaps of an older version, has left on the phone. */
export const readUnsent = list(record<Unsent>({ message }, 'message'))
export const readNotes = list(record<Note>({ idClient: text }, 'idClient'))
