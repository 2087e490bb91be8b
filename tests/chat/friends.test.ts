import { expect, it, vi } from 'vitest'
import usualHead from '@/static/account/head.svg'
import { startApp } from '../support/app'
import { installChat } from './support/phones'

const chat = installChat()

it('asks again for friends that could not be loaded, and lets what they wrote grow old', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setInterval', 'clearInterval'], shouldAdvanceTime: true })
  chat.signInAs('101')
  chat.fault('im/create', { message: '服务器繁忙', times: 1 })
  const app = await startApp()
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
