/*
 * Checks that a `loginDone` event reopens the current screen after a pause, replacing only the top
 * of the page stack. The hook is registered before the app starts, and the page under test is
 * opened after that.
 */
import { expect, test, vi } from 'vitest'
import { hookGetCurPage, loginHook } from '@/mixins/loginHook'
import { emitEvent } from '@/platform/events'
import { beforeEveryLoad, getPages, openPage } from '@/platform/pages'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { settled } from '../support/settled'

installBackend()
beforeEveryLoad(loginHook)
const app = await startApp()

test('after a login beside it the present screen is opened anew, once, and those below stay', async () => {
  await app.open('/pages/login/roleSelect', '登录')
  openPage('/pages/login/loginPhone?from=here')
  await settled()
  const [below, before] = getPages()
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  emitEvent('loginDone')
  await vi.advanceTimersByTimeAsync(900)
  // The second event starts the pause again: 900 ms after it, 1800 ms in all, the old page still
  // stands, and it goes only when the full 1000 ms have passed.
  emitEvent('loginDone')
  await vi.advanceTimersByTimeAsync(900)
  expect(hookGetCurPage()).toBe(before)
  await vi.advanceTimersByTimeAsync(100)
  vi.useRealTimers()
  await vi.waitFor(() => expect(hookGetCurPage()).not.toBe(before))
  expect(getPages()).toEqual([below, expect.objectContaining({ fullPath: before.fullPath })])
})
