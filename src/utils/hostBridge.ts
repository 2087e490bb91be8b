/*
 * Stores the host's type size, signs the user in through the host and reports the visit. A login
 * goes from the host's ticket to the back end's token, then to `keepMember`, the stored user and
 * the visit record; a failure up to the token ends in one `Refusal`. Callers wait for the host
 * against `pause`, so its silence can't hold them up.
 */
import { config } from '@/api/config'
import { account } from '@/api/modules/account'
import { startWaiting } from '@/platform/feedback'
import type { HostBridge } from '@/platform/hosts'
import { Refusal } from '@/platform/refusal'
import { getStorage, setStorage } from '@/platform/storage'
import { $toast } from './feedback'
import { $http } from './http'
import { keepMember } from './member'
import { pause } from './pause'
import { noteHostAnswer, reportFault } from './reply'
import { readyHost } from './zlbUtils'

async function prefersElderStyle(bridge: HostBridge) {
  try {
    const { uiStyle } = await bridge.getUiStyle({})
    return uiStyle === 'elder'
  } catch {
    return false
  }
}

async function storeStyle() {
  const bridge = await readyHost()
  if (bridge) setStorage('isElder', await prefersElderStyle(bridge))
}

/**
 * Shared by all who wait, so the host is asked once unless `ZWJSBridgeReady` runs again.
 */
let style: Promise<void> | undefined

/** Stores whether the host shows its large type, as soon as the host can tell. */
export function ZWJSBridgeReady() {
  style = storeStyle()
}

/** Waits until that is stored, but not for a silent host. */
export async function styleStored() {
  if (!style) ZWJSBridgeReady()
  // After 3 seconds the caller goes on, while `storeStyle` keeps running and may still write
  // `isElder` later.
  await Promise.race([style, pause(3000)])
}

/** A host that stays silent or fails gives no ticket. */
async function askTicket() {
  await Promise.race([readyHost(), pause(3000)])
  // Being async, it turns even a synchronous throw of the bridge into a rejection, which `catch`
  // makes undefined.
  const ask = async () => window.ZWJSBridge?.ssoTicket?.({})
  return Promise.race([ask().catch(() => undefined), pause(5000)])
}

async function signIn() {
  const ticket = await askTicket()
  if (ticket?.result !== true || !ticket.ticketId) throw new Refusal('The host gave no ticket.')
  const query = { ticket: ticket.ticketId }
  const { result } = await $http.get(account.zlbCallback, query, null, { showLoading: false, timeout: 8000 })
  if (!result?.token) throw new Refusal('The back end gave no token.')
  // Checked after the request, because a phone login may finish while it runs and must not be
  // overwritten.
  if (getStorage('ownLogin')) throw new Refusal('The user has signed in by himself meanwhile.')
  return result
}

/** Signs the user in with the host's own login. */
export async function zlbLogin() {
  const answered = startWaiting('登录中...')
  const user = await signIn()
    .catch((reason): never => {
      reportFault(reason)
      if (!window.ZWJSBridge?.ssoTicket) $toast.showToast('异常，请重新打开应用')
      throw new Refusal({ msg: '登录失败' })
    })
    .finally(() => {
      answered()
      // Noted after failure too: for the next 60 seconds `signInAgain` then opens the login page
      // instead of asking the host again.
      noteHostAnswer()
    })
  // Must come before `zlbUserInfo` is stored, since a changed phone number makes `keepMember`
  // clear the storage.
  keepMember(user.phone, user.token)
  setStorage('zlbUserInfo', user)
  zlbAplus(user.userId, user.userName)
  return { msg: '登录成功' }
}

/** Sends the records by which the host counts visits. */
export function zlbAplus(userId: string, userName: string) {
  if (!userId || !userName) console.log('访问统计缺少用户信息', userId, userName)
  if (!window.ZwLog) return
  try {
    const log = new window.ZwLog({ _user_id: userId, _user_nick: userName })
    log.onReady(() => {
      log.sendPV({
        miniAppId: config.analyticsId,
        Page_duration: '5',
        t2: '0.2',
        t0: '0.4',
        log_status: config.analyticsId,
      })
      log.record('loginAction', 'CLK', { Test1: '测试参数 1' })
    })
  } catch (error) {
    console.log(error)
  }
}
