import { socketAddress } from '../address'
import { createConnection } from './connection'
import { keep, kept } from './database'
import { fileAt } from './files'
import { Outbox } from './outbox'
import type { Announcement, Answer, Login, News } from './protocol'
import { AskedQuestions } from './questions'
import { type Note, readNotes, readSaid } from './reading'
import type {
  CardChanges,
  ChatClient,
  ChatEvents,
  ChatSettings,
  CreateChatClient,
  ImMessage,
  ImSession,
  NewFile,
  NewMessage,
  Sent,
  Subscription,
  UserCard,
} from './types'

/** The client of our own chat service. */
class SocketClient implements ChatClient {
  private settings!: ChatSettings
  private events!: ChatEvents
  /** Missing once the service has turned the client away. */
  private connection?: ReturnType<typeof createConnection>
  private questions = new AskedQuestions()
  private outbox: Outbox
  private signInId = ''
  /** Everything up to this moment, by the service's clock, has been heard. */
  private heardUntil?: number
  /** How far the service's clock is ahead of this phone's. */
  private ahead = 0
  private openSession = ''
  /** The events may tell of somebody else by now. */
  private hasLeft = false
  /** Cards of everybody this account has to do with; the service keeps them current. */
  private cards = new Map<string, UserCard>()
  /** By the ids of the messages. */
  private notes = new Map<string, unknown>()
  private restored: Promise<void>

  constructor(private account: string) {
    this.outbox = new Outbox(account, this.questions)
    this.restored = this.restore()
  }

  /** Signs in anew; what waited goes on waiting. */
  start(settings: ChatSettings, events: ChatEvents) {
    this.leave()
    this.settings = this.outbox.settings = settings
    this.events = events
    this.signInId = newId()
    this.heardUntil = undefined
    this.openSession = ''
    this.connection = createConnection(socketAddress(settings.address), {
      greeting: () => JSON.stringify(this.login()),
      received: (text) => this.hear(readSaid(text)),
      lost: () => {
        this.questions.pause()
        events.connectionFailed(new Error('The connection to the chat service is lost.'))
      },
      reconnecting: events.reconnecting,
    })
    this.restored.catch(events.initFailed)
    this.connect()
    this.listUnsent()
  }

  /** Takes up what an earlier run left on the phone. */
  private async restore() {
    const leftovers = await this.outbox.leftovers
    const notes = readNotes(await kept('notes', this.account))
    for (const { idClient, localCustom } of notes) this.notes.set(idClient, localCustom)
    for (const unsent of leftovers) {
      const { message, upload } = unsent
      if (message.failed) this.outbox.unsent.set(message.idClient, unsent)
      else void this.deliver(message, upload).then(({ message }) => this.events.message(message))
    }
    this.listUnsent()
  }

  connect() {
    this.hasLeft = false
    this.connection?.open()
  }

  disconnect() {
    this.hasLeft = true
    if (!this.connection) return
    this.leave()
    this.events.disconnected({ code: 'closed' })
  }

  private leave() {
    this.connection?.close()
    this.questions.pause()
  }

  private login(): Login {
    const { key, account, token } = this.settings
    return { key, account, token, device: 'Web', signIn: this.signInId, since: this.heardUntil }
  }

  private hear(said?: Answer | Announcement) {
    if (!said) return
    if ('id' in said) return this.questions.settle(said)
    const { events } = this
    switch (said.news) {
      case 'welcome':
        return this.enter(said.data)
      case 'dismissed':
        this.leave()
        this.connection = undefined
        return events.disconnected(said.data)
      case 'cards':
        this.remember(said.data)
        return events.userCards(said.data)
      case 'session':
        return events.sessionChanged(this.seen(said.data))
      case 'message': {
        const { session, message } = said.data
        if (session) events.sessionChanged(this.seen(session))
        return message && events.message(this.noted(message))
      }
      case 'friends':
        return events.friends(said.data)
    }
  }

  private enter({ time, me, cards, sessions, friends, roaming, offline }: News['welcome']) {
    const { events, questions } = this
    // A message that waits for its answer is reported by that, not here as well.
    const fresh = (messages: ImMessage[]) =>
      messages.filter(({ idClient }) => !this.outbox.unsent.has(idClient)).map((message) => this.noted(message))
    this.heardUntil = time
    this.ahead = time - Date.now()
    questions.resume((text) => this.connection?.say(text))
    this.remember(cards)
    events.connected()
    if (me) events.myCard(me)
    events.userCards(cards)
    events.sessions(sessions.map((session) => this.seen(session)))
    events.friends(friends)
    events.roamingMessages({ msgs: fresh(roaming) })
    events.offlineMessages({ msgs: fresh(offline) })
    this.listUnsent()
    events.synchronised()
  }

  /** Nobody but this phone knows of these messages. */
  private listUnsent() {
    if (this.hasLeft) return
    const unsent = [...this.outbox.unsent.values()]
    this.events.offlineMessages({ msgs: unsent.map(({ message }) => ({ ...message, waiting: !message.failed })) })
  }

  private remember(cards: UserCard[]) {
    for (const card of cards) this.cards.set(card.account, card)
  }

  private seen(session: ImSession): ImSession {
    return session.id === this.openSession ? { ...session, unread: 0 } : session
  }

  private noted(message: ImMessage): ImMessage {
    const localCustom = this.notes.get(message.idClient)
    return localCustom === undefined ? message : { ...message, localCustom }
  }

  send(message: NewMessage) {
    return this.deliver(this.written(message))
  }

  sendFile({ onProgress, onUploaded, onUploadFailed, filePath = '', ...draft }: NewFile) {
    const message = this.written({ ...draft, file: draft.file ?? fileAt(filePath) })
    // What has an address of the web is stored already.
    const upload = /^(blob|data):/.test(filePath) ? readFile(filePath) : undefined
    return this.deliver(message, upload, { onProgress, onUploaded, onUploadFailed })
  }

  async sendAgain({ idClient }: ImMessage): Promise<Sent> {
    const unsent = this.outbox.unsent.get(idClient)
    if (!unsent?.message.failed) return {}
    return this.deliver({ ...unsent.message, failed: undefined }, unsent.upload)
  }

  acknowledge({ sessionId, time }: ImMessage) {
    return this.questions.ask('read', { sessionId, time })
  }

  async annotate({ idClient, localCustom }: Note) {
    if (localCustom === undefined) return
    this.notes.set(idClient, localCustom)
    await keep('notes', this.account, idClient, { idClient, localCustom })
  }

  enterSession(id: string) {
    this.openSession = id
  }

  private written(draft: NewMessage | Pick<NewFile, 'scene' | 'to' | 'type' | 'file'>): ImMessage {
    return {
      ...draft,
      idClient: newId(),
      sessionId: `${draft.scene}-${draft.to}`,
      from: this.account,
      flow: 'out',
      time: Date.now() + this.ahead,
    }
  }

  private async deliver(...unsent: Parameters<Outbox['deliver']>) {
    const delivery = this.outbox.deliver(...unsent)
    this.listUnsent()
    const { message, session, error } = await delivery
    if (session) this.events.sessionChanged(this.seen(session))
    return { message: this.noted(message), error }
  }

  async findUsers(accounts: string[]) {
    const unknown = accounts.filter((account) => !this.cards.has(account))
    const found = unknown.length ? await this.questions.ask('cards', unknown) : []
    return [...accounts.flatMap((account) => this.cards.get(account) ?? []), ...found]
  }

  changeMyCard(changes: CardChanges) {
    return this.questions.ask('changeCard', changes)
  }

  befriend(account: string) {
    return this.questions.ask('befriend', account)
  }

  unfriend(account: string) {
    return this.questions.ask('unfriend', account)
  }

  listFriends() {
    return this.questions.ask('friends')
  }

  async subscribe({ account }: Subscription) {
    await this.questions.ask('isOnline', account)
  }

  /** Our service has no robots: a template stays as it is. */
  readTemplate(content: unknown) {
    return content
  }

  /** Our service keeps one size of each picture. */
  thumbnail(address: string) {
    return address
  }
}

const readFile = async (path: string) => (await fetch(path)).blob()

let lastTime = 0

/** Ids sort in the order of their making. */
function newId() {
  lastTime = Math.max(Date.now(), lastTime + 1)
  return `${lastTime}-${crypto.getRandomValues(new Uint32Array(4)).join('')}`
}

/** One client for each account of this run, so that nothing an account has written waits in a client that is gone. */
const clients = new Map<string, SocketClient>()

export const createSocketClient: CreateChatClient = (settings, events) => {
  const client = clients.get(settings.account) ?? new SocketClient(settings.account)
  clients.set(settings.account, client)
  client.start(settings, events)
  return client
}
