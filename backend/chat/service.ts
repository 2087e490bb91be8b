/*
 * Runs the chat over web sockets. The first message with content on a connection has to be a
 * login; later ones are questions, answered by name and id. Conversations, friendships and cards
 * live in the shared rows, while the seats of those online are kept in memory. Changes are written
 * to the rows first and then told to the other member if he has a seat; whoever is away gets
 * missed messages with the welcome at his next login.
 */
import type { WebSocket } from 'ws'
import type { Answer, Login, News, Questions } from '@/platform/chat/protocol'
import type { FriendRecord, ImMessage, ImSession, UserCard } from '@/platform/chat/types'
import type { Call } from '../call'
import { cardOf, tokenOf } from './accounts'
import { type Conversation, conversations, friendships, type Message } from './sample'

/** So many read messages of each session go to a phone that signs in, a little more than it shows; and all unread ones. */
const RECENT = 40

/**
 * signIn tells a connection that comes back from a new sign-in to the same account.
 */
interface Seat {
  socket: WebSocket
  signIn: string
  device: string
}

type Answers = { [Q in keyof Questions]: (me: string, ...data: Parameters<Questions[Q]>) => ReturnType<Questions[Q]> }

let lastTime = 0

/** No two messages have the same time. */
function now() {
  // Two messages within millisecond 1000 get 1000 and 1001. Reading marks and since are compared
  // strictly with these times, so equal ones could hide a message.
  lastTime = Math.max(Date.now(), lastTime + 1)
  return lastTime
}

const otherOf = ({ members }: { members: string[] }, me: string) => members.find((member) => member !== me)!

/** The message as one of the two sees it. */
function seenBy(me: string, message: Message): ImMessage {
  const mine = message.from === me
  // A session is named after the other member, so the same message has a different sessionId on
  // each side.
  return { ...message, sessionId: `p2p-${mine ? message.to : message.from}`, flow: mine ? 'out' : 'in' }
}

function sessionOf(me: string, talk: Conversation): ImSession {
  // Needs at least one message. send keeps to this by adding the message to a new conversation
  // before it asks for the session.
  const [other, last] = [otherOf(talk, me), talk.messages.at(-1)!]
  return {
    id: `p2p-${other}`,
    scene: 'p2p',
    to: other,
    updateTime: last.time,
    lastMsg: seenBy(me, last),
    unread: talk.messages.filter((message) => message.from === other && message.time > (talk.read[me] ?? 0)).length,
    peerReadTime: talk.read[other],
  }
}

/** Carries messages between the members of the platform; gives a function that lets a new connection in. */
export function createChatService(rows: Call['rows']) {
  /** Who is online; an account has one seat. */
  const seats = new Map<string, Seat>()

  // Does nothing for an account without a seat.
  function tell<N extends keyof News>(account: string, news: N, data: News[N]) {
    seats.get(account)?.socket.send(JSON.stringify({ news, data }))
  }

  const talksOf = (me: string) => rows(conversations).filter(({ members }) => members.includes(me))
  const friendshipsOf = (me: string) => rows(friendships).filter(({ members }) => members.includes(me))
  // An account can appear twice, as friend and as partner in a talk; cardsOf and changeCard remove
  // the repeats.
  const contactsOf = (me: string) => [...talksOf(me), ...friendshipsOf(me)].map((pair) => otherOf(pair, me))
  // Accounts without a card drop out, as flatMap dissolves the empty list.
  const cardsOf = (accounts: string[]) => [...new Set(accounts)].flatMap((account) => cardOf(account, rows) ?? [])

  function friendsOf(me: string): FriendRecord[] {
    return friendshipsOf(me).map((pair) => ({ account: otherOf(pair, me), isFriend: pair.isFriend }))
  }

  /** Makes two members known to each other; fails when the other one doesn't exist. */
  function introduce(me: string, account: string) {
    // One's own account yields no card either, so nobody can write to or befriend himself.
    const [card] = account === me ? [] : cardsOf([account])
    if (!card) throw new Error('对方账号不存在')
    // Callers introduce before they tell other news, so each side has the card before a message or
    // friendship that refers to it.
    tell(me, 'cards', [card])
    tell(account, 'cards', cardsOf([me]))
  }

  function setFriendship(me: string, account: string, isFriend: boolean): FriendRecord {
    const known = friendshipsOf(me).find((pair) => otherOf(pair, me) === account)
    // Comes before the push, so an unknown account throws without leaving a friendship behind.
    if (!known) introduce(me, account)
    if (known) known.isFriend = isFriend
    else rows(friendships).push({ members: [me, account], isFriend })
    tell(account, 'friends', [{ account: me, isFriend }])
    return { account, isFriend }
  }

  function talkWith(me: string, account: string) {
    const known = talksOf(me).find((talk) => otherOf(talk, me) === account)
    if (known) return known
    // Throws for an unknown account before an empty conversation is stored.
    introduce(me, account)
    const talk: Conversation = { members: [me, account], messages: [], read: {} }
    rows(conversations).push(talk)
    return talk
  }

  const answers: Answers = {
    send(me, { idClient, scene, to, ...content }) {
      if (scene !== 'p2p') throw new Error('群组不存在')
      const talk = talkWith(me, to)
      // A client that sends again after a lost answer uses the same idClient. It then gets the
      // stored message back, and the other side isn't told twice.
      let message = talk.messages.findLast((message) => message.idClient === idClient && message.from === me)
      if (!message) {
        // The sent content is spread first, so from and time are always those set by the server.
        message = { ...content, idClient, scene, to, from: me, time: now() }
        talk.messages.push(message)
        tell(to, 'message', { message: seenBy(to, message), session: sessionOf(to, talk) })
      }
      return { message: seenBy(me, message), session: sessionOf(me, talk) }
    },
    read(me, { sessionId, time }) {
      const talk = talksOf(me).find((talk) => sessionId === `p2p-${otherOf(talk, me)}`)
      if (!talk) return
      // Has to be asked before the mark moves, or it would compare with the new state.
      const wasUnread = sessionOf(me, talk).unread > 0
      // A late report of an older time can't turn read messages back into unread ones.
      talk.read[me] = Math.max(talk.read[me] ?? 0, time)
      if (!wasUnread) return
      // Both need it: the reader for his unread count, the other one for peerReadTime.
      for (const member of talk.members) tell(member, 'session', sessionOf(member, talk))
    },
    cards: (_, accounts) => cardsOf(accounts),
    changeCard(me, { nick, avatar, birth, email, tel, sign, gender, custom }) {
      // The round trip through JSON drops undefined fields. Without it Object.assign would
      // overwrite stored values with undefined where the client sent nothing.
      const changes = JSON.parse(JSON.stringify({ nick, avatar, birth, email, tel, sign, gender, custom })) as UserCard
      const card = Object.assign(cardOf(me, rows)!, changes, { updateTime: Date.now() })
      for (const account of new Set(contactsOf(me))) tell(account, 'cards', [card])
      return card
    },
    befriend: (me, account) => setFriendship(me, account, true),
    unfriend: (me, account) => setFriendship(me, account, false),
    friends: friendsOf,
    isOnline: (_, account) => seats.has(account),
  }

  function welcome(me: string, since?: number): News['welcome'] {
    const talks = talksOf(me)
    // A client that comes back gets everything after since, its own messages included; a new
    // sign-in gets what is later than its reading mark.
    const fresh = (talk: Conversation) => talk.messages.filter(({ time }) => time > (since ?? talk.read[me] ?? 0))
    // Empty for a client that comes back. Otherwise these messages end at the reading mark, where
    // the fresh ones begin, so none is sent twice.
    const recent = (talk: Conversation) =>
      since ? [] : talk.messages.filter(({ time }) => time <= (talk.read[me] ?? 0)).slice(-RECENT)
    return {
      time: now(),
      me: cardOf(me, rows)!,
      cards: cardsOf(contactsOf(me)),
      sessions: talks.map((talk) => sessionOf(me, talk)),
      friends: friendsOf(me),
      roaming: talks.flatMap(recent).map((message) => seenBy(me, message)),
      offline: talks.flatMap(fresh).map((message) => seenBy(me, message)),
    }
  }

  /** Seats the account. An earlier sign-in has to leave; one that only comes back finds a later one seated and leaves. */
  function admit(socket: WebSocket, { account, token, device, signIn, since }: Login) {
    // Returns nothing, so a refused connection never gets an account.
    const dismiss = (socket: WebSocket, data: News['dismissed']) => {
      socket.send(JSON.stringify({ news: 'dismissed', data }))
      socket.close()
    }
    if (token !== tokenOf(account) || !cardOf(account, rows)) return dismiss(socket, { code: 302 })
    const seat = seats.get(account)
    // Another sign-in holds the seat. With since, this connection is an older one trying to
    // return, so it has to go; without, it is the newer one and takes the seat.
    if (seat && seat.signIn !== signIn) {
      if (since) return dismiss(socket, { code: 'kicked', device: seat.device })
      dismiss(seat.socket, { code: 'kicked', device })
    } else {
      // The same sign-in has reconnected, so its former socket is dropped without a dismissal.
      seat?.socket.terminate()
    }
    // Has to come before the welcome, because tell finds the socket through the seat.
    seats.set(account, { socket, signIn, device })
    tell(account, 'welcome', welcome(account, since))
    return account
  }

  // A failure becomes an answer with the id of its question, so the connection stays open and the
  // client can tell which request failed.
  function answer(me: string, { id, name, data }: { id: number; name: keyof Questions; data: never }): Answer {
    try {
      return { id, result: answers[name](me, data) }
    } catch (error) {
      return { id, error: (error as Error).message }
    }
  }

  return (socket: WebSocket) => {
    // Unset until a login succeeds; it decides whether a message is read as a login or as a
    // question.
    let me: string | void
    socket.on('message', (text: Buffer) => {
      // An empty message asks whether anybody is there.
      if (!text.length) return socket.send('')
      // Covers what answer doesn't catch, such as text that isn't JSON or a login that can't be
      // read; these end the connection.
      try {
        const said = JSON.parse(String(text))
        if (me) socket.send(JSON.stringify(answer(me, said)))
        else me = admit(socket, said as Login)
      } catch {
        socket.close()
      }
    })
    socket.on('close', () => {
      // A replaced socket may close after its successor was seated. Without the comparison it
      // would take the seat of the new connection away.
      if (me && seats.get(me)?.socket === socket) seats.delete(me)
    })
    socket.on('error', () => socket.terminate())
  }
}
