import { account, type LoginResult, type UserInfo } from '@/api/modules/account'
import { setStorage } from '@/platform/storage'
import { $http } from './http'
import { isMobilePhone } from './zvregular'

/** Why no code can be sent to a number; empty when one can. */
export function phoneFault(phone: string) {
  if (!phone) return '手机号不能为空'
  return isMobilePhone(phone) ? '' : '手机格式不正确'
}

/** Signs in with the code sent to a phone and keeps who that is. */
export async function signIn(phone: string, code: string) {
  const login = { phone, code, scenario: 'defaultPhoneLogin' }
  const { result } = await $http.post<LoginResult>(account.login, login)
  setStorage('token', result.tokenValue)
  const member = await $http.get<UserInfo>(account.getUserInfo)
  setStorage('userInfo', member.result)
}
