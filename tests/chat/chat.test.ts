/*
 * Lets chat stores talk to each other through the development chat service and checks both ends of
 * the conversation. Each phone is a store with its own state, signed in as the account given. What
 * one phone sends reaches another a little later, so the checks on the receiving side poll with
 * vi.waitFor. Trouble is brought in by stopping the service, by making a request fail or by spying
 * on WebSocket.prototype.send, which phones and service both go through.
 */
import { createPinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { WebSocket } from 'ws'
import { config } from '@/api/config'
import { feedback } from '@/platform/feedback'
import type { ImMessage } from '@/platform/chat/types'
import { isMessage } from '@/store/im/window'
import { tokenOf } from '../../backend/chat/accounts'
import { conversations } from '../../backend/chat/sample'
import { installChat } from './support/phones'
import * as database from '@/platform/chat/database'
import { useImStore } from '@/store/im'

const chat = installChat()
type Phone = Awaited<ReturnType<typeof chat.phone>>

const text = (to: string, text: string) => ({ type: 'text', scene: 'p2p', to, text }) as const
/**
 * Undefined as long as the phone has no messages of that session, so a polling check just fails
 * and tries again.
 */
const texts = (phone: Phone, session: string) => phone.msgs[session]?.map((message) => message.text)
const accounts = (phone: Phone) => phone.friendslist.map(({ account }) => account)

it('carries texts and pictures both ways and counts what is unread', async () => {
  const [wang, shen] = [await chat.phone('106'), await chat.phone('102')]
  // The sample conversation may hold unread messages already, so the count is compared with what
  // it was.
  const unread = shen.sessionMap['p2p-106'].unread
  await wang.sendMsg(text('102', '我到了'))
  choosePhoto()
  await wang.sendFileMsg({ scene: 'p2p', to: '102', type: 'image', filePath: 'blob:photo' })
  await vi.waitFor(() =>
    expect(shen.sessionMap['p2p-106']).toMatchObject({ unread: unread + 2, user: { nick: '白鹭镇老王' } }),
  )

  // Opening the session marks it as read, which wang sees as a peerReadTime equal to the time of
  // the last message.
  shen.setCurrSession('p2p-106')
  const [greeting, picture] = shen.currSessionMsgs.filter(isMessage).slice(-2)
  expect(greeting).toMatchObject({ type: 'text', text: '我到了', flow: 'in' })
  expect(await (await fetch(picture.file!.url)).text()).toBe('禾')
  await vi.waitFor(() => expect(wang.sessionMap['p2p-102'].peerReadTime).toBe(picture.time))
  expect(shen.sessionMap['p2p-106'].unread).toBe(0)

  wang.setCurrSession('p2p-102')
  await shen.sendMsg(text('106', '稍等'))
  await vi.waitFor(() => expect(wang.currSessionRecMsg).toMatchObject({ text: '稍等', flow: 'in' }))
  await vi.waitFor(() => expect(shen.sessionMap['p2p-106'].peerReadTime).toBe(wang.currSessionRecMsg.time))

  wang.updateCurrSessionMsgs({ type: 'destroy' })
  await shen.sendMsg(text('106', '我出门了'))
  await vi.waitFor(() => expect(wang.sessionMap['p2p-102'].unread).toBe(1))
})

/** The photo that the user has picked on the phone. */
function choosePhoto() {
  // Taken before the stub replaces it; a stub that looked up the global fetch would call itself
  // without end.
  const askBackend = fetch
  const photo = { blob: async () => new File(['禾'], 'photo.jpg', { type: 'image/jpeg' }) }
  vi.stubGlobal('fetch', (address: string, call?: RequestInit) =>
    address === 'blob:photo' ? photo : askBackend(address, call),
  )
}

it('delivers greeting, files and question in this order, though nothing is connected yet', async () => {
  const expert = await chat.phone('109')
  const asker = await chat.phone('101')
  asker.chatClient!.disconnect()
  choosePhoto()
  const to = { scene: 'p2p', to: '109' } as const
  await asker.IMLogin()
  // The first three sends are not awaited, so a slow upload could let the question overtake the
  // files unless the store keeps the order.
  void asker.sendMsg({ ...to, type: 'tip', text: '您好' })
  void asker.sendFileMsg({ ...to, type: 'image', filePath: 'blob:photo' })
  void asker.sendFileMsg({ ...to, type: 'video', filePath: '/api/files/field.mp4' })
  await asker.sendMsg(text('109', '叶子发黄怎么办'))
  await vi.waitFor(() => expect(texts(expert, 'p2p-101')).toHaveLength(4))
  expect(expert.msgs['p2p-101'].map(({ type }) => type)).toEqual(['tip', 'image', 'video', 'text'])
})

/** What an earlier run has left on the phone. */
const leftover = (idClient: string, words: string) => {
  const message = { ...text('103', words), idClient, sessionId: 'p2p-103', flow: 'out' }
  return { message }
}

it('shows at once what an earlier run could not send, though the service is away', async () => {
  for (const words of ['一', '二']) await chat.keep('unsent', '104', words, leftover(words, words))
  chat.stopService()
  chat.signInAs('104')
  const phone = useImStore(createPinia())
  await phone.IMLogin()
  // A message that has been sent may lack the flag, and the default lets it compare as false.
  const shown = () => phone.msgs['p2p-103']?.map(({ text, waiting = false }) => [text, waiting])
  const all = (waiting: boolean) => [
    ['一', waiting],
    ['二', waiting],
  ]
  await vi.waitFor(() => expect(shown()).toEqual(all(true)))
  await chat.startService()
  await vi.waitFor(() => expect(shown()).toEqual(all(false)))
})

it('shows the next member nothing that is found only after the last one has left', async () => {
  await chat.keep('unsent', '105', 'late', leftover('late', '只有我看'))
  // The real function is held before the spy replaces it, and runs only once find() settles the
  // promise, when account 106 has already taken over.
  const { kept } = database
  let find = () => {}
  const search = new Promise<void>((resolve) => (find = resolve))
  vi.spyOn(database, 'kept').mockImplementation((...of) => search.then(() => kept(...of)))
  chat.signInAs('105')
  const phone = useImStore(createPinia())
  await phone.IMLogin()
  chat.signInAs('106')
  find()
  // A turn of the event loop gives the late result a chance to arrive; checked at once, the list
  // would be empty in any case.
  await new Promise((resolve) => setTimeout(resolve))
  expect(phone.msgs).toEqual({})
})

const rubbish = [null, 5, '', 'x', [], {}, { idClient: {}, id: 'x', account: null }]

/** The service says things that make no sense, and has them in each of its lists. */
function speakRubbish() {
  const { send } = WebSocket.prototype
  vi.spyOn(WebSocket.prototype, 'send').mockImplementation(function (this: WebSocket, data) {
    const put = (text: string) => Reflect.apply(send, this, [text])
    const text = String(data)
    if (!text.includes('"news":"welcome"')) return put(text)
    for (const odd of ['{', 'null', '5', '{"news":"message"}', '{"news":"x","data":{}}', '{"news":"cards","data":5}'])
      put(odd)
    // The reviver puts the rubbish in front of each array's own entries, at whatever depth, so the
    // good entries come last and are lost if reading stops early.
    put(JSON.stringify(JSON.parse(text, (_, value) => (Array.isArray(value) ? [...rubbish, ...value] : value))))
  })
}

it('reads on after whatever makes no sense, also on the phone', async () => {
  for (const table of ['unsent', 'notes'] as const)
    for (const odd of rubbish) await chat.keep(table, '107', JSON.stringify(odd), odd)
  // One sound row among the odd ones shows that these do not keep it from being read.
  await chat.keep('unsent', '107', 'kept', leftover('kept', '还在'))
  speakRubbish()
  const fang = await chat.phone('107')
  // Sorting is by text, which puts 1015 between 101 and 103.
  await vi.waitFor(() => expect(fang.sessionlist.map(({ to }) => to).sort()).toEqual(['101', '1015', '103']))
  expect(texts(fang, 'p2p-103')).toEqual(['还在'])
  expect(accounts(fang)).toEqual(['101', '103'])
  expect(texts(fang, 'p2p-101')).toHaveLength(3)
})

it('marks what the service refuses; sent again it is still one message', async () => {
  const [wang, qing] = [await chat.phone('106'), await chat.phone('103')]
  wang.setCurrSession('p2p-103')
  choosePhoto()
  vi.spyOn(console, 'error').mockImplementation(() => {})
  // One upload fails; the next, made by sendAgain, gets through.
  chat.fault('chat/files', { message: '服务器繁忙', times: 1 })
  await wang.sendFileMsg({ scene: 'p2p', to: '103', type: 'image', filePath: 'blob:photo' })
  await wang.sendMsg(text('103', '照片收到了吗'))
  const [failed] = wang.currSessionMsgs.filter(isMessage)
  expect(failed).toMatchObject({ type: 'image', failed: true })

  // Two calls at once must still lead to one message, which the list of the receiver confirms too.
  await Promise.all([wang.sendAgain(failed), wang.sendAgain(failed)])
  const types = (phone: Phone, session: string) => phone.msgs[session].map(({ type, failed }) => [type, failed])
  // The picture was written first but got through last, so it comes after the text on both phones.
  const both = [
    ['text', undefined],
    ['image', undefined],
  ]
  expect(types(wang, 'p2p-103')).toEqual(both)
  await vi.waitFor(() => expect(types(qing, 'p2p-106')).toEqual(both))
  expect(wang.currSessionMsgs.filter(isMessage)).toEqual(wang.msgs['p2p-103'])
})

it('changes the friend lists of both', async () => {
  const [wang, zhou] = [await chat.phone('106'), await chat.phone('103')]
  await wang.addFriend('103')
  await vi.waitFor(() => expect(accounts(zhou)).toContain('106'))
  expect(wang.friendslist.at(-1)).toMatchObject({ account: '103', nick: '青禾优选', gender: '女', isFriend: true })

  const others = accounts(zhou).filter((account) => account !== '106')
  await zhou.deleteFriend('106')
  expect(accounts(zhou)).toEqual(others)
  await vi.waitFor(() => expect(accounts(wang)).not.toContain('103'))
  expect(wang.userInfos['103']).toMatchObject({ nick: '青禾优选', isFriend: false })
})

it('sends what was written without a connection in order and once, also to somebody who comes later', async () => {
  const wang = await chat.phone('106')
  await wang.sendMsg(text('103', '一'))
  chat.stopService()
  await vi.waitFor(() => expect(wang.connectState).toBe('重连中...'))
  // These may stay pending until the service is back; awaiting one here could hang the test.
  const sending = ['二', '三', '四'].map((words) => wang.sendMsg(text('103', words)))
  // In place before the service starts again, since the messages go out as soon as it does.
  loseOneAnswer()
  await chat.startService()
  await Promise.all(sending)

  expect(texts(wang, 'p2p-103')).toEqual(['一', '二', '三', '四'])
  const qing = await chat.phone('103')
  expect(texts(qing, 'p2p-106')).toEqual(['一', '二', '三', '四'])
  expect(qing.sessionMap['p2p-106'].unread).toBe(4)
})

/** The connection breaks when the service has a message and is about to say so. */
function loseOneAnswer() {
  const { send } = WebSocket.prototype
  let lost = false
  vi.spyOn(WebSocket.prototype, 'send').mockImplementation(function (this: WebSocket, data) {
    // The first answer that carries a stored message is swallowed; what comes before and after
    // passes.
    if (lost || !String(data).includes('"result":{"message"')) return Reflect.apply(send, this, [data])
    lost = true
    // Cuts the line without a closing handshake, so the phone cannot tell whether its message
    // arrived and has to send it again.
    this.terminate()
  })
}

it('stays away after a login elsewhere, and keeps what was written for the next login', async () => {
  const wang = await chat.phone('106')
  // A bare socket plays the second device and signs in with the same account.
  const tablet = new chat.Socket(`ws://${location.host}/api/chat`)
  tablet.on('open', () =>
    tablet.send(JSON.stringify({ account: '106', token: tokenOf('106'), device: 'iOS', signIn: 'tablet' })),
  )
  await vi.waitFor(() => expect(wang.connectState).toBe('未连接'))
  expect(feedback.modal?.content).toBe('你的帐号于被手机版踢出下线，请确定帐号信息安全!')

  const sending = wang.sendMsg(text('102', '还在吗'))
  const dialled = vi.spyOn(globalThis, 'WebSocket')
  // Neither this nor the waiting message may dial, or the two devices would throw each other out
  // in turn.
  wang.chatClient!.connect()
  expect(dialled).not.toHaveBeenCalled()
  dialled.mockRestore()
  expect([wang.connectState, tablet.readyState]).toEqual(['未连接', WebSocket.OPEN])

  // A login asked for takes the account back: the waiting message goes out and the tablet is
  // disconnected.
  await wang.IMLogin()
  await sending
  expect(texts(wang, 'p2p-102').at(-1)).toBe('还在吗')
  await vi.waitFor(() => expect(tablet.readyState).toBe(WebSocket.CLOSED))
})

it('does not ask again with a token that the service refuses', async () => {
  const wang = await chat.phone('106')
  wang.chatClient!.disconnect()
  // The login request answers once with a stale token; the second IMLogin gets a good one.
  chat.fault('im/create', { result: { accid: '106', token: 'stale' }, times: 1 })
  await wang.IMLogin()
  await vi.waitFor(() => expect(wang.connectState).toBe('未连接'))
  wang.chatClient!.connect()
  expect(wang.connectState).toBe('未连接')
  await wang.IMLogin()
  await vi.waitFor(() => expect(wang.connectState).toBe('已连接'))
})

it('leaves with the member: nobody reads on for him, and the next one sees nothing of him', async () => {
  const phone = await chat.phone('106')
  phone.setCurrSession('p2p-102')
  await vi.waitFor(() => expect(phone.sessionMap['p2p-102'].unread).toBe(0))
  chat.signInAs('101')
  // Read with no await since the change of member, so the store has to be empty at once.
  const { friendslist, sessionlist, msgs, currSessionMsgs, userInfos, myInfo } = phone
  expect({ friendslist, sessionlist, msgs, currSessionMsgs, userInfos, myInfo }).toEqual({
    friendslist: [],
    sessionlist: [],
    msgs: {},
    currSessionMsgs: [],
    userInfos: {},
    myInfo: {},
  })
  await (await chat.phone('102')).sendMsg(text('106', '在吗'))
  // One unread message shows that the phone left behind did not acknowledge it.
  expect((await chat.phone('106')).sessionMap['p2p-102'].unread).toBe(1)
})

it('stays the account that a screen has named, which keeps its card', async () => {
  const phone = await chat.phone('106')
  const named = { uid: '109', sdktoken: tokenOf('109') }
  phone.initNimSDK(named)
  await vi.waitFor(() => expect(phone.isSynchronised).toBe(true))
  chat.stopService()
  await vi.waitFor(() => expect(phone.connectState).toBe('重连中...'))
  // Logging in with the named account while the line is down must not fall back to the member,
  // 106.
  await phone.IMLogin(named)
  await chat.startService()
  await vi.waitFor(() => expect(phone.connectState).toBe('已连接'))
  expect(phone.myInfo).toMatchObject({ account: '109', nick: '植保站钱工' })
})

it('opens a session of 5,000 messages with no more than one of a few hundred', async () => {
  // Message times run from 10,000 seconds ago in steps of one second, so the last, number 4999,
  // lies about 5,001 seconds back.
  const messages = Array.from({ length: 5000 }, (_, index) => ({
    idClient: `old-${index}`,
    scene: 'p2p' as const,
    type: 'text' as const,
    from: index % 2 ? '106' : '103',
    to: index % 2 ? '103' : '106',
    time: Date.now() - 10_000_000 + index * 1000,
    text: `${index}`,
  }))
  chat.rows(conversations).push({ members: ['106', '103'], messages, read: { 106: Date.now() } })
  const wang = await chat.phone('106')
  wang.setCurrSession('p2p-103')
  // Of the 5,000 messages the phone holds 40, and the window shows the last 36 of them.
  expect(texts(wang, 'p2p-103')).toHaveLength(40)
  expect(wang.currSessionMsgs.filter(isMessage)).toHaveLength(36)
  expect(wang.currSessionMsgs.at(-1)).toMatchObject({ text: '4999' } satisfies Partial<ImMessage>)
})

it('names the app to a service that serves several', async () => {
  const said = vi.spyOn(WebSocket.prototype, 'send')
  await chat.phone('106')
  expect(JSON.parse(String(said.mock.calls[0][0]))).toMatchObject({ key: config.chatKey, account: '106' })
})
