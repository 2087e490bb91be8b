import { expect, it, vi } from 'vitest'
import usualHead from '@/static/account/head.svg'
import { conversations } from '../../backend/chat/sample'
import { startApp } from '../support/app'
import { installChat } from './support/phones'

const chat = installChat()
const app = await startApp()

it('asks again for friends that could not be loaded, and lets what they wrote grow old', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'], shouldAdvanceTime: true })
  chat.signInAs('101')
  chat.fault('im/create', { message: '服务器繁忙', times: 1 })
  await app.open('/pages/index/friends', '加载失败')
  app.tap('重新加载')
  await app.shown('竹坞方家')

  const fang = () => [...app.screen().querySelectorAll('li')].find((card) => card.textContent.includes('竹坞方家'))!
  expect(fang().textContent).toContain('8分钟前')
  vi.advanceTimersByTime(120_000)
  await vi.waitFor(() => expect(fang().textContent).toContain('10分钟前'))

  const portrait = fang().querySelector('img')!
  expect(portrait.src).toContain('woman-7')
  portrait.dispatchEvent(new Event('error'))
  await vi.waitFor(() => expect(portrait.getAttribute('src')).toBe(usualHead))
  vi.useRealTimers()
})

it('shows a conversation in which somebody has sent no proper text', async () => {
  const { messages } = chat.rows(conversations).find(({ members }) => members.join() === '106,102')!
  for (const text of [12345, null, {}]) {
    messages.push({ ...messages[0]!, idClient: `odd-${text}`, text: text as string, time: Date.now() })
  }
  chat.signInAs('106')
  await app.open('/uni_modules/zv-digitalfinance/pages/project/center', '鹤源老沈')
  await app.open('/uni_modules/app-vavavor/pages/industry/chat?cid=102', '12345')
  expect(app.screen().textContent).toContain('别压着根')
})
