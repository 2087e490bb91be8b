import type { CardChanges, FriendRecord, ImMessage, ImSession, UserCard } from './types'

/** The first thing a client says on each new connection. */
export interface Login {
  /** Names the app at a service that serves several. */
  key: string
  account: string
  token: string
  device: string
  /** The same for all connections of one sign-in. */
  signIn: string
  /** Up to when a returning client has heard everything; a new one is sent what was said last. */
  since?: number
}

/** A message that the service has, and its session since. As all records here, each is missing where it can't be read. */
export interface Carried {
  message?: ImMessage
  session?: ImSession
}

/** What the client asks of our own chat service, and the answers. */
export interface Questions {
  send(message: ImMessage): Carried | undefined
  /** Everything in the session up to this time has been read. */
  read(mark: Pick<ImMessage, 'sessionId' | 'time'>): void
  cards(accounts: string[]): UserCard[]
  changeCard(changes: CardChanges): UserCard | undefined
  befriend(account: string): FriendRecord | undefined
  unfriend(account: string): FriendRecord | undefined
  friends(): FriendRecord[]
  isOnline(account: string): boolean
}

/** What the service says by itself. */
export interface News {
  welcome: {
    time: number
    me?: UserCard
    /** Everybody the account has to do with. */
    cards: UserCard[]
    sessions: ImSession[]
    friends: FriendRecord[]
    roaming: ImMessage[]
    offline: ImMessage[]
  }
  /** The client is not to come back by itself. */
  dismissed: { code: 302 } | { code: 'kicked'; device: string }
  cards: UserCard[]
  friends: FriendRecord[]
  session: ImSession
  message: Carried
}

export type Answer = { id: number; result?: unknown; error?: string }
export type Announcement = { [N in keyof News]: { news: N; data: News[N] } }[keyof News]
