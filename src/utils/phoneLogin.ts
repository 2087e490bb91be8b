import { account, type LoginResult } from '@/api/modules/account'
import { Refusal } from '@/platform/refusal'
import { setTabStorage } from '@/platform/storage'
import { Toast } from './feedback'
import { $http, NO_ANSWER } from './http'
import { askMember, keepMember } from './member'
import { isMobilePhone } from './zvregular'

/** Why no code can be sent to a number; empty when one can. */
export function phoneFault(phone: string) {
  if (!phone) return '手机号不能为空'
  return isMobilePhone(phone) ? '' : '手机格式不正确'
}

/** Keeps what the login of this number has brought; without a token it was none. */
export function keepToken(phone: string, login: LoginResult | null | undefined) {
  if (!login?.tokenValue) {
    Toast.showToast(NO_ANSWER)
    throw new Refusal()
  }
  keepMember(phone, login.tokenValue)
  setTabStorage('ownLogin', true)
}

/** Signs in with the code sent to a phone and keeps who that is. */
export async function signIn(phone: string, code: string) {
  const login = { phone, code, scenario: 'defaultPhoneLogin' }
  const { result } = await $http.post(account.login, login)
  keepToken(phone, result)
  await askMember()
}
