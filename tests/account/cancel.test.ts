/*
 * Drives the screens on which a member cancels his account or takes the cancellation back, with
 * the app running against a mock back end. The tests share one app and one back end, and a fresh
 * token is stored before each. What the screens achieve is read from three places: the toast, the
 * storage and the leaving flag in the member's row.
 */
import '@/uni_modules/zv-account/pages/cancelWriteOff.vue'
import '@/uni_modules/zv-account/pages/subjectEnter.vue'
import '@/uni_modules/zv-account/pages/writeOff.vue'
import '@/uni_modules/zv-account/pages/writeOffConfirm.vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { people } from '../../backend/people'
import { feedback } from '@/platform/feedback'
import { getStorage, setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const pages = '/uni_modules/zv-account/pages'
const phone = '13900000001'

/**
 * Looks the row up again at each call, so an assertion sees what the back end holds at that
 * moment.
 */
const member = () => backend.rows(people).find((person) => person.phone === phone)!

beforeEach(() => setStorage('token', backend.signIn(phone)))
// The toast is shared state: one left standing could pass for the message that the next test waits
// for.
afterEach(() => void (feedback.toast = undefined))

test('an account is cancelled with the terms ticked and the right code, and the app forgets the member', async () => {
  // Each key holds its own name, so the comparison at the end tells which survive: three read back
  // as '' and isElder still as 'isElder'.
  for (const key of ['ZVNewsKey', 'code', 'isElder']) setStorage(key, key)
  await app.open(`${pages}/writeOff`, '账号注销须知')
  app.tap('注销')
  await told('请勾选同意条款')
  app.screen().querySelector('input')!.click()
  app.tap('注销')
  await vi.waitFor(() => expect(app.screen().querySelector('input')!.value).toBe(phone))

  await app.type('验证码', '0')
  app.tap('确认注销')
  await told('验证码错误或已过期')
  // A wrong code must change nothing: the member stays and remains signed in.
  expect(member().leaving).toBeFalsy()
  expect(getStorage('token')).not.toBe('')

  await app.type('验证码', '123456')
  app.tap('确认注销')
  await told('注销成功')
  expect(member().leaving).toBe(true)
  expect(['token', 'ZVNewsKey', 'code', 'isElder'].map((key) => getStorage(key))).toEqual(['', '', '', 'isElder'])
  await vi.waitFor(() => expect(app.route()).toBe('/pages/login/roleSelect'), 3000)
})

test('terms that could not be loaded keep nobody in', async () => {
  backend.fault('*/agreement/*', { status: 502, times: 1 })
  await app.open(`${pages}/writeOff`, '加载失败')
  app.screen().querySelector('input')!.click()
  app.tap('注销')
  await app.shown('确认注销')
})

test('the code link counts down from 60 after a code was sent, whatever the phone takes for the time, and not after a refusal', async () => {
  await app.open(`${pages}/cancelWriteOff`, '获取验证码')
  for (const [number, fault] of [
    ['', '手机号不能为空'],
    ['1390000', '手机格式不正确'],
    ['13911111111', '该手机号尚未注册'],
  ] as const) {
    await app.type('手机号', number)
    app.tap('获取验证码')
    await told(fault)
  }
  await app.type('手机号', phone)
  app.tap('获取验证码')
  await app.shown('60s')
  expect(backend.requests.at(-1)?.data).toEqual({ phone, state: 'NOLOGOFF' })

  // One day back (86,400,000 ms): the countdown must go on falling all the same.
  vi.setSystemTime(Date.now() - 86_400_000)
  await app.shown('58s')
  // A day and a minute forward from the changed time lands 60 seconds after the original one, so
  // the countdown is over and the link returns.
  vi.setSystemTime(Date.now() + 86_460_000)
  await app.shown('获取验证码')
  vi.useRealTimers()
})

test('a cancellation is taken back for the number that the login passed on', async () => {
  // Sets the flag straight in the row, so this test doesn't depend on a cancellation made by an
  // earlier one.
  member().leaving = true
  await app.open(`${pages}/cancelWriteOff?phone=${phone}`, '获取验证码')
  await app.type('验证码', '123456')
  app.tap('确认撤回注销')
  await told('撤回注销成功')
  expect(member().leaving).toBe(false)
})
