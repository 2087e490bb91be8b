/*
 * Runs the app's screens against the development backend and chat service and checks what a member
 * reads there when loading fails, messages are odd, the account changes or the line breaks. One
 * app serves the tests, and each opens the pages it needs. chat.fault makes a request fail and
 * chat.hold keeps its answer back, while app.shown waits for a text to appear.
 */
import { expect, it, vi } from 'vitest'
import { installChat } from './support/phones'
import { goBack, openPage } from '@/platform/pages'
import usualHead from '@/static/account/head.svg'
import { useImStore } from '@/store/im'
import { $http } from '@/utils/http'
import { conversations } from '../../backend/chat/sample'
import { cardOf, tokenOf } from '../../backend/chat/accounts'
import { startApp } from '../support/app'
import { told } from '../support/told'

const chat = installChat()
const app = await startApp()

it('asks again for friends that could not be loaded, and lets what they wrote grow old', async () => {
  // setTimeout stays real, so waiting goes on as usual, and the faked clock moves along with real
  // time.
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'], shouldAdvanceTime: true })
  chat.signInAs('101')
  chat.fault('im/create', { message: '服务器繁忙', times: 1 })
  await app.open('/pages/index/friends', '加载失败')
  app.tap('重新加载')
  await app.shown('竹坞方家')

  // Looked up anew at each call, as the list may have been drawn again.
  const fang = () => [...app.screen().querySelectorAll('li')].find((card) => card.textContent.includes('竹坞方家'))!
  expect(fang().textContent).toContain('8分钟前')
  // Two minutes pass without a new message, so 8分钟前 has to become 10分钟前.
  vi.advanceTimersByTime(120_000)
  await vi.waitFor(() => expect(fang().textContent).toContain('10分钟前'))

  const portrait = fang().querySelector('img')!
  expect(portrait.src).toContain('woman-7')
  // An image that fails to load has to give way to the usual head.
  portrait.dispatchEvent(new Event('error'))
  await vi.waitFor(() => expect(portrait.getAttribute('src')).toBe(usualHead))
  vi.useRealTimers()
})

it('shows a conversation in which somebody has sent what makes no sense', async () => {
  // These rows are put into the backend's own data, past whatever the service checks on sending.
  const { messages } = chat.rows(conversations).find(({ members }) => members.join() === '106,102')!
  const odd: object[] = [
    { text: 12345 },
    { text: null },
    { text: {} },
    { type: 'robot', content: '你好' },
    { type: 'robot', content: { flag: 'bot', message: '你好' } },
    { type: 'robot', content: { flag: 'bot', message: [null, 5, { type: 'template' }] } },
    { type: 'image', file: 'photo.jpg' },
    { type: 'image', file: {} },
    { type: 7, attach: 'x' },
    { time: '昨天' },
    { time: 1e17 },
    { idClient: null },
  ]
  // The odd part comes last, so it overrides the copied message, the fresh idClient and the time.
  odd.forEach((part, index) =>
    messages.push({ ...messages[0], idClient: `odd-${index}`, time: Date.now(), ...part } as (typeof messages)[0]),
  )
  chat.signInAs('106')
  await app.open('/uni_modules/zv-digitalfinance/pages/project/center', '鹤源老沈')
  await app.open('/uni_modules/app-vavavor/pages/industry/chat?cid=102', '12345')
  expect(app.screen().textContent).toContain('别压着根')
})

it('is another account only on the screens for which a link names it, and greets nobody there', async () => {
  chat.signInAs('106')
  await app.open('/pages/index/friends', '鹤源老沈')
  // The link's uid and token make the store account 109 as long as its screens are open.
  openPage(`/uni_modules/zv-digitalfinance/pages/project/center?uid=109&sdktoken=${tokenOf('109')}`)
  await app.shown('白鹭镇老王')
  app.screen().querySelector<HTMLElement>('.sessions button')!.click()
  await app.shown('结束咨询')
  await app.shown('这是白粉虱')
  expect(app.screen().textContent).not.toContain('您好，')
  openPage('/pages/index/friends')
  await app.shown('鹤源老沈')
  // Going back to the chat makes the store 109 again, and two steps further the first page belongs
  // to 106.
  await goBack()
  await app.shown('这是白粉虱')
  await goBack(2)
  await vi.waitFor(() => expect(useImStore()).toMatchObject({ userUID: '106', isSynchronised: true }))
  await app.shown('鹤源老沈')
})

it('says that the talks could not be loaded when the chat service refuses the user', async () => {
  openPage('/uni_modules/zv-digitalfinance/pages/project/center?uid=106&sdktoken=old')
  await app.shown('加载失败')
})

it('says in a chat what keeps the messages away, and shows one that waits also to whoever comes back', async () => {
  chat.signInAs('106')
  chat.fault('im/create', { message: '服务器繁忙', times: 1 })
  await app.open('/uni_modules/app-vavavor/pages/industry/chat?cid=108', '加载失败')
  app.tap('重新加载')
  await app.shown('药我先备好')
  chat.stopService()
  await app.shown('重连中...')
  const field = await app.type('聊天内容', '还来吗')
  field.form!.requestSubmit()
  await app.shown('重连中... 消息将自动发出')
  await app.open('/pages/index/friends', '飞手小赵')
  await app.open('/uni_modules/app-vavavor/pages/industry/chat?cid=108', '重连中... 消息将自动发出')
  // The first own message is left out, and textContent takes in the mark 发送中 along with the words.
  const last = () => [...app.screen().querySelectorAll('.own')].slice(1).map(({ textContent }) => textContent.trim())
  expect(last()).toEqual(['行，药我先备好。', '还来吗发送中'])
  await chat.startService()
  await vi.waitFor(() => expect(app.screen().textContent).not.toMatch(/重连中|自动发出/))
  expect(last()).toEqual(['行，药我先备好。', '还来吗'])
})

it('sends once after the account was used on another phone, and leaves what is typed until then', async () => {
  chat.signInAs('106')
  await app.open('/uni_modules/app-vavavor/pages/industry/chat?cid=102', '别压着根')
  const tablet = new chat.Socket(`ws://${location.host}/api/chat`)
  tablet.on('open', () =>
    tablet.send(JSON.stringify({ account: '106', token: tokenOf('106'), device: 'iOS', signIn: 'tablet' })),
  )
  await vi.waitFor(() => expect(document.body.textContent).toContain('踢出下线'))
  app.tap('确定')
  const field = await app.type('聊天内容', '现在出发')
  // The login that sending needs fails once, so the text has to stay in the field for another try.
  chat.fault('im/create', { message: '服务器繁忙', times: 1 })
  field.form!.requestSubmit()
  await told('消息发送失败')
  // While the login's answer is held back, a second submit must not send twice, and typing goes
  // on.
  const answer = chat.hold('im/create')
  field.form!.requestSubmit()
  field.form!.requestSubmit()
  await app.type('聊天内容', '现在出发八点到')
  await answer()
  await app.shown('现在出发')
  // Only the part that was sent, 现在出发, leaves the field; what was added meanwhile stays.
  expect(field.value).toBe('八点到')
  field.form!.requestSubmit()
  await app.shown('八点到')
  const own = [...app.screen().querySelectorAll('.own .bubble')].slice(2)
  expect(own.map(({ textContent }) => textContent)).toEqual(['现在出发', '八点到'])
})

it('shows a farmer’s new name to those he writes to, on the map of machines and in his centre', async () => {
  chat.signInAs('106')
  await app.open('/pages/index/friends', '鹤源老沈')
  openPage('/uni_modules/zv-account/pages/farmUserInfo')
  await app.shown('王建国')
  app.tap('王建国')
  // The field appears after the tap, so typing is repeated until it succeeds.
  await vi.waitFor(() => app.type('昵称', '王大国'))
  app.tap('确定')
  // The backend must have the new name before the next pages ask for it.
  await vi.waitFor(() => expect(cardOf('106', chat.rows)!.nick).toBe('王大国'))
  await app.open('/pages/index/center', '王大国')
  const { result } = await $http.get<{ username: string }[]>('nj/njUser-api/list' as never)
  expect(result![0].username).toBe('王大国')
})
