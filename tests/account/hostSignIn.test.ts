/*
 * Follows members and visitors through a sign-in by the host, whose bridge is replaced by the
 * ssoTicket mock; the mock back end takes the ticket, a phone number, for the member. The default
 * answer signs in 13900000006, and single tests override the next answer or hold it back. Every
 * test starts with empty storage, a new bridge and a later clock. The number of ssoTicket calls
 * shows whether the app asked the host needlessly or in a loop.
 */
import '@/components/form/form-screen.vue'
import '@/pages/fill-in/farmer/family/addEditFamily.vue'
import '@/pages/fill-in/farmer/family/farmerFamily.vue'
import '@/pages/index/center.vue'
import '@/pages/login/loginPhone.vue'
import '@/pages/login/roleSelect.vue'
import '@/pages/marketPrice/gatherPrice/reportHistory.vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { account } from '@/api/modules/account'
import type { HostBridge } from '@/platform/hosts'
import { goBack, openPage, relaunch } from '@/platform/pages'
import { setStorage, setTabStorage } from '@/platform/storage'
import { keepMember, ownInfo } from '@/utils/member'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

vi.mock('@/api/config', async (original) => ({ ...(await original<object>()), $isZlb: true }))

const backend = installBackend()
const app = await startApp()

const ssoTicket = vi.fn(async () => ({ result: true, ticketId: '13900000006' }))

/**
 * Grows by one before each test: the first runs one hour ahead of the real clock, the second two.
 * Only Date is faked, so timers and waiting work as usual.
 */
let hours = 0
beforeEach(async () => {
  localStorage.clear()
  sessionStorage.clear()
  ssoTicket.mockClear()
  window.ZWJSBridge = { ssoTicket } as Partial<HostBridge> as HostBridge
  // The host is not asked again at once.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + ++hours * 3_600_000 })
  await relaunch('/pages/index/release')
})
// The real clock has to be back before the next beforeEach reads Date.now() and adds its hours.
afterEach(() => {
  vi.useRealTimers()
  delete window.ZWJSBridge
})

/** Lets the host wait with its next answer until the result is called. */
function holdTicket() {
  // Does nothing until the host has been asked, for the real release is made inside the mock.
  // Tests therefore wait for the call to ssoTicket before they answer.
  let release = () => {}
  ssoTicket.mockImplementationOnce(async () => {
    await new Promise<void>((resolve) => (release = resolve))
    return { result: true, ticketId: '13900000006' }
  })
  // Wrapped in a function so that release is read when called; returned directly, it would be the
  // empty one.
  return () => release()
}

const name = () => app.screen().querySelector<HTMLInputElement>('[aria-label="姓名"]')?.value

/** A form that only its opener tells which record it is about. */
async function editRelative() {
  keepMember('13900000006', backend.signIn('13900000006'))
  openPage('/pages/fill-in/farmer/family/farmerFamily')
  await app.shown('王志远')
  app.tap('编辑')
  await vi.waitFor(() => expect(name()).toBe('王志远'))
  await app.type('姓名', '王致远')
  // Spoils the token after the typing, so that saving the form is what runs into the lost sign-in.
  setStorage('token', 'run out')
}

test('a sign-in that runs out is renewed by the host, and the user goes on with what he has typed', async () => {
  await editRelative()
  const answer = holdTicket()
  app.tap('确定')
  await vi.waitFor(() => expect(ssoTicket).toHaveBeenCalledOnce())
  // While the host has not answered, the app waits on this page, away from the form.
  expect(app.route()).toBe('/pages/login/roleSelect')
  answer()
  await vi.waitFor(() => expect(name()).toBe('王致远'))
  app.tap('确定')
  await app.shown('王致远')
  expect(app.screen().textContent).not.toContain('王志远')
  // Still one call after the second save: the renewed token was kept and used.
  expect(ssoTicket).toHaveBeenCalledOnce()
})

// The last column is how often the host may be asked: once when it refuses, not at all after the
// user's own login.
test.each([
  ['whom the host refuses', () => ssoTicket.mockResolvedValueOnce({ result: false, ticketId: '' }), 1],
  ['who has signed in by himself', () => setTabStorage('ownLogin', true), 0],
])('a user %s signs in by his phone', async (_, happen, asked) => {
  await editRelative()
  happen()
  app.tap('确定')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/login/loginPhone'))
  expect(ssoTicket).toHaveBeenCalledTimes(asked)
})

test('a back end that refuses also the new sign-in leads to the login, not round in circles', async () => {
  keepMember('13900000006', 'run out')
  // The refusal also meets the token that the host has just renewed; a second request for a ticket
  // would mean a loop.
  backend.fault(account.getUserInfo, { code: 500, message: 'Token失效，请重新登录' })
  openPage('/pages/index/center')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/login/loginPhone'))
  expect(ssoTicket).toHaveBeenCalledOnce()
})

test('a visitor can sign in from the centre, and comes back to it, whether he does or not', async () => {
  await app.open('/pages/index/center', '申请入驻')
  // Refuses the first attempt alone; the second tap gets the default ticket and succeeds.
  ssoTicket.mockResolvedValueOnce({ result: false, ticketId: '' })
  app.tap('登录')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/login/loginPhone'))
  await goBack()
  await app.shown('申请入驻')
  app.tap('登录')
  await app.shown('*鹭镇老王')
  await app.shown('病虫害测报')
})

test('a visitor who has gone back to the centre is known there once the host answers', async () => {
  const answer = holdTicket()
  await app.open('/pages/index/center', '申请入驻')
  app.tap('登录')
  await vi.waitFor(() => expect(ssoTicket).toHaveBeenCalledOnce())
  // Leaves the sign-in page while the answer is still held back, so the centre must learn of the
  // member by itself.
  await goBack()
  await app.shown('申请入驻')
  answer()
  await app.shown('*鹭镇老王')
  await app.shown('病虫害测报')
})

test('a visitor whom the host signs in on the way is known to the screen that asked for it', async () => {
  ssoTicket.mockResolvedValueOnce({ result: true, ticketId: '13900000011' })
  openPage('/pages/marketPrice/gatherPrice/reportHistory')
  await app.shown('上报时间')
  expect(ssoTicket).toHaveBeenCalledOnce()
  // The request must carry the id of the member just signed in, not that of a visitor.
  expect(backend.requests.at(-1)!.data).toMatchObject({ userId: ownInfo().id })
})
