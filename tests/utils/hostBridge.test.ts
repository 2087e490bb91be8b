/*
 * Exercises the sign-in through the host's bridge and the reading of its display style. Each test
 * puts a partial bridge on window, and fetch is replaced by an answer that returns one fixed user.
 * Outcomes are read from the returned promise, from localStorage and from the shared feedback
 * state.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import type { HostBridge } from '@/platform/hosts'
import { zlbLogin, ZWJSBridgeReady } from '@/utils/hostBridge'

const user = { token: 't-1', userId: '7', userName: '李小明', phone: '13900000001' }
/**
 * Builds a new Response on each call, since the body of a Response can be read only once.
 */
const answer = vi.fn(async () => Response.json({ code: 200, result: user }))

function hostWith(bridge: Partial<HostBridge>) {
  window.ZWJSBridge = bridge as HostBridge
}

beforeEach(() => {
  feedback.toast = undefined
  vi.stubGlobal('fetch', answer)
})
afterEach(() => {
  vi.useRealTimers()
  vi.unstubAllGlobals()
  delete window.ZWJSBridge
  delete window.ZwLog
})

it('signs in with the ticket of the host', async () => {
  const sendPV = vi.fn()
  // Stands in for the host's logger: onReady calls back at once, and sendPV hands the object given
  // to the constructor to the outer spy, where the test can see it.
  window.ZwLog = class {
    constructor(readonly user: object) {}
    onReady = (ready: () => void) => ready()
    sendPV = () => sendPV(this.user)
    record = vi.fn()
  }
  hostWith({ ssoTicket: async () => ({ result: true, ticketId: 'k 1' }) })

  await expect(zlbLogin()).resolves.toEqual({ msg: '登录成功' })
  // The ticket contains a space, and the match ends before it, so the way it is encoded stays
  // open.
  expect(answer).toHaveBeenCalledWith(expect.stringContaining('user-api/callback/login?ticket=k'), expect.anything())
  expect(JSON.parse(localStorage.token)).toBe('t-1')
  expect(JSON.parse(localStorage.zlbUserInfo)).toEqual(user)
  expect(sendPV).toHaveBeenCalledWith({ _user_id: '7', _user_nick: '李小明' })
})

// The result must be the boolean true, so the text "true" counts as a refusal. A toast appears
// only when the bridge has no ssoTicket at all.
it.each<[string, Partial<HostBridge>, string | undefined]>([
  ['offers no tickets', {}, '异常，请重新打开应用'],
  ['refuses', { ssoTicket: async () => ({ result: 'true' as never, ticketId: 'k' }) }, undefined],
  ['fails', { ssoTicket: () => Promise.reject(new Error('closed')) }, undefined],
])('fails and stores nothing when the host %s', async (_, bridge, toast) => {
  hostWith(bridge)
  await expect(zlbLogin()).rejects.toMatchObject({ msg: '登录失败' })
  expect(feedback.toast?.title).toBe(toast)
  // The loading state must be cleared on failure too, or the screen would stay covered.
  expect(feedback.loading).toBeUndefined()
  expect(localStorage.token).toBeUndefined()
})

it('takes the silence of the host for a refusal', async () => {
  vi.useFakeTimers()
  const silence = new Promise<never>(() => {})
  hostWith({ onReady: () => {}, ssoTicket: () => silence })
  // The expectation is attached before the clock moves, so the rejection finds a handler when it
  // comes; awaiting it here would hang, as time stands still.
  const failure = expect(zlbLogin()).rejects.toMatchObject({ msg: '登录失败' })
  await vi.advanceTimersByTimeAsync(10000)
  await failure
  expect(feedback.loading).toBeUndefined()
})

it.each<[string, HostBridge['getUiStyle'], string]>([
  ['elder', async () => ({ uiStyle: 'elder' }), 'true'],
  ['normal', async () => ({ uiStyle: 'normal' }), 'false'],
  ['unknown', () => Promise.reject(new Error()), 'false'],
])('stores the %s style of the host', async (_, getUiStyle, stored) => {
  hostWith({ onReady: (ready) => ready(), getUiStyle })
  ZWJSBridgeReady()
  // ZWJSBridgeReady is not awaited and the style arrives later, so the stored value is polled. A
  // failed request stores "false".
  await vi.waitFor(() => expect(localStorage.isElder).toBe(stored))
})
