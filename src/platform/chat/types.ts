export type Scene = 'p2p' | 'team'

export type MessageType =
  'text' | 'image' | 'file' | 'audio' | 'video' | 'geo' | 'tip' | 'custom' | 'notification' | 'robot'

/** A file that the chat service keeps. */
export interface StoredFile {
  url: string
  w?: number | string
  h?: number | string
  name: string
  ext: string
  size: number
}

export interface RobotPart {
  type?: unknown
  content?: unknown
}

export interface RobotContent {
  flag?: unknown
  /** A list of parts, if it is what it should be. */
  message?: unknown
}

/** What a notification reports about a group or a chat room. */
export interface Notice {
  type: string
  fromNick?: string
  to?: string[]
  toNick?: string[]
  users?: { account: string; nick: string }[]
  team?: Partial<Record<string, string>>
  mute?: boolean
}

export interface ImMessage {
  /** Made by the sender's phone; the same message never gets a second one. */
  idClient: string
  /** "p2p-" and the other one's account, or "team-" and the group's id. */
  sessionId: string
  scene: Scene
  from: string
  to: string
  flow: 'in' | 'out'
  type: MessageType
  time: number
  text?: string
  file?: StoredFile
  /** JSON text of a custom message, or what a robot said. */
  content?: string | RobotContent
  attach?: Notice
  /** A note that stays on this phone. */
  localCustom?: unknown
  /** The service has refused it, or could not be given its file. */
  failed?: boolean
  /** Still on this phone, on its way to the service. */
  waiting?: boolean
}

/** A person as the chat service knows them. */
export interface UserCard {
  account: string
  nick?: string
  avatar?: string
  birth?: string
  email?: string
  tel?: string
  sign?: string
  gender?: string
  custom?: string
  createTime?: number
  updateTime?: number
}

/** The phone number goes to the service; whether others may see it is the service's business. */
export type CardChanges = Partial<UserCard> & { phone?: string }

export interface FriendRecord {
  account: string
  alias?: string
  /** False once the friendship has ended. */
  isFriend?: boolean
}

export interface ImSession {
  id: string
  scene: Scene
  to: string
  updateTime: number
  unread: number
  lastMsg?: ImMessage
  /** Up to when the other one has read. */
  peerReadTime?: number
  /** The other one's card; the app adds it. */
  user?: Partial<UserCard>
}

export type NewMessage = { scene: Scene; to: string } & (
  | { type: 'text'; text: string; needMsgReceipt?: boolean }
  | { type: 'tip'; text: string }
  | { type: 'custom'; content: string; pushContent?: string }
)

export interface NewFile {
  scene: Scene
  to: string
  type: 'image' | 'video' | 'file'
  /** A file that is stored already; otherwise the local address of one to upload. */
  file?: StoredFile
  filePath?: string
  onProgress?(progress: { progress: number }): void
  onUploadFailed?(error: unknown): void
  onUploaded?(file: StoredFile): void
}

/** How a send ended. The message is there after a failure as well, marked as failed. */
export interface Sent {
  message?: ImMessage
  error?: unknown
}

export interface ChatSettings {
  /** The app's key at the chat service. */
  key: string
  /** Where the chat service is. */
  address: string
  account: string
  token: string
}

export interface ChatEvents {
  connected(): void
  connectionFailed(error: unknown): void
  reconnecting(attempt: { retryCount: number; delay: number }): void
  /** 302: the token is refused; "kicked": the account signed in on the named kind of device. */
  disconnected(end: { code: number | string; device?: string }): void
  /** Always the whole card. */
  myCard(card: UserCard): void
  userCards(cards: UserCard | UserCard[]): void
  sessions(sessions: ImSession[]): void
  sessionChanged(session: ImSession): void
  friends(friends: FriendRecord[]): void
  roamingMessages(page: { msgs: ImMessage[] }): void
  /** Also what this phone alone knows of: messages that wait or have failed, as soon as they do. */
  offlineMessages(page: { msgs: ImMessage[] }): void
  message(message: ImMessage): void
  initFailed(error: unknown): void
  synchronised(): void
}

export interface Subscription {
  /** 1: whether somebody is online. */
  type: 1
  account: string
  /** In seconds. */
  duration: number
  /** The present state comes at once. */
  immediately: boolean
}

/** What the app asks of a chat service. Every promise but those of the sends fails when the service refuses. */
export interface ChatClient {
  /** Comes back now; without effect on a client that is connected or was turned away. */
  connect(): void
  disconnect(): void
  /** What is sent without a connection waits for it. Messages to one person arrive in the order of the calls. */
  send(message: NewMessage): Promise<Sent>
  sendFile(file: NewFile): Promise<Sent>
  /** Sends a failed message, which stays the same one. */
  sendAgain(message: ImMessage): Promise<Sent>
  acknowledge(message: ImMessage): Promise<void>
  annotate(note: Pick<ImMessage, 'idClient' | 'localCustom'>): Promise<void>
  /** The session that the user has open from now on. */
  enterSession(id: string): void
  findUsers(accounts: string[]): Promise<UserCard[]>
  /** Gives the whole card as it is then. */
  changeMyCard(changes: CardChanges): Promise<UserCard | undefined>
  befriend(account: string, postscript: string): Promise<FriendRecord | FriendRecord[] | undefined>
  unfriend(account: string): Promise<FriendRecord | FriendRecord[] | undefined>
  listFriends(): Promise<FriendRecord[]>
  subscribe(subscription: Subscription): Promise<void>
  readTemplate(content: unknown): unknown
  thumbnail(address: string, size: { width: number; height: number; mode: 'cover' }): string
}

/** Makes a client, which starts to connect at once. */
export type CreateChatClient = (settings: ChatSettings, events: ChatEvents) => ChatClient
