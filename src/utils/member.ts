import { account, type UserInfo } from '@/api/modules/account'
import { forgetPages, relaunch } from '@/platform/pages'
import {
  clearStorage,
  clearTabStorage,
  getStorage,
  onChangeElsewhere,
  removeStorage,
  setStorage,
  setTabStorage,
} from '@/platform/storage'
import { $http, type RequestOptions } from './http'

/** Belong to the phone, whoever holds it. */
const ofPhone = ['environment', 'isElder', 'userRole']

/** Whose things wait in this tab. */
const ownerKey = 'tabOwner'

/** What the phone knows of who is signed in; nothing of a visitor. */
export const ownInfo = (): Partial<UserInfo> => getStorage<UserInfo>('userInfo') || {}

/** Asks the back end who that is, and keeps the answer, unless somebody else has signed in meanwhile. */
export async function askMember(options?: RequestOptions) {
  const token = getStorage('token')
  const { result } = await $http.get(account.getUserInfo, undefined, null, options)
  if (result && token === getStorage('token')) setStorage('userInfo', result)
  return result
}

/** Forgets the member, with all that he has searched for, scanned or begun. Other tabs hear of it once all is gone. */
export function forgetMember() {
  clearStorage([...ofPhone, 'member'])
  removeStorage('member')
}

/** Keeps the token of a member, who is known by his phone number. The next one finds nothing of the last one's. */
export function keepMember(phone: string, token: string) {
  const last = getStorage('member')
  if (last !== phone) {
    if (last) clearStorage([...ofPhone, 'redirect', 'member'])
    // Until the new member is known, nobody is: another one's records would go under the old name.
    removeStorage('userInfo')
    void forgetPages()
  }
  setStorage('token', token)
  setStorage('member', phone)
  setTabStorage(ownerKey, phone)
}

/** Starts the app anew, so that nothing of the last member stays in memory or behind "back". */
export async function startOver() {
  clearTabStorage()
  await relaunch(getStorage('token') ? '/pages/index/index' : '/pages/login/roleSelect')
  location.reload()
}

/**
 * In another tab somebody else may sign in, or the member out: what he has open here would be saved under the wrong name.
 * Where the phone had ended this tab by then, what waits in it is found at the next start.
 */
export function followOtherTabs() {
  const owner = getStorage(ownerKey)
  if (owner && owner !== getStorage('member')) clearTabStorage()
  setTabStorage(ownerKey, getStorage('member'))
  onChangeElsewhere('member', () => void startOver())
}
