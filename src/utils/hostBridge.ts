import { config } from '@/api/config'
import { account } from '@/api/modules/account'
import { hideLoading, showLoading } from '@/platform/feedback'
import type { HostBridge } from '@/platform/hosts'
import { setStorage } from '@/platform/storage'
import { $toast } from './feedback'
import { $http } from './http'
import { keepMember } from './member'

async function prefersElderStyle(bridge: HostBridge) {
  try {
    const { uiStyle } = await bridge.getUiStyle({})
    return uiStyle === 'elder'
  } catch {
    return false
  }
}

/** Stores whether the host shows its large type, as soon as the host can tell. */
export function ZWJSBridgeReady() {
  const bridge = window.ZWJSBridge
  bridge?.onReady(async () => setStorage('isElder', await prefersElderStyle(bridge)))
}

async function signIn() {
  const ticket = await window.ZWJSBridge?.ssoTicket?.({})
  if (ticket?.result !== true || !ticket.ticketId) throw new Error('The host gave no ticket.')
  const query = { ticket: ticket.ticketId }
  const { result } = await $http.get(account.zlbCallback, query, null, { showLoading: false })
  if (!result?.token) throw new Error('The back end gave no token.')
  return result
}

/** Signs the user in with the host's own login. */
export async function zlbLogin() {
  showLoading('登录中...')
  const user = await signIn()
    .catch((): never => {
      if (!window.ZWJSBridge?.ssoTicket) $toast.showToast('异常，请重新打开应用')
      throw { msg: '登录失败' }
    })
    .finally(hideLoading)
  keepMember(user.phone, user.token)
  setStorage('zlbUserInfo', user)
  zlbAplus(user.userId, user.userName)
  return { msg: '登录成功' }
}

/** Sends the records by which the host counts visits. */
export function zlbAplus(userId: string, userName: string) {
  if (!userId || !userName) console.log('访问统计缺少用户信息', userId, userName)
  if (!window.ZwLog) return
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
}
