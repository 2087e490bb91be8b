import type { UserInfo } from '@/api/modules/account'
import { getLocation } from '@/platform/location'
import { getStorage } from '@/platform/storage'
import { noRepeat, phoneDesensitization } from '@/utils/object'
import { formShared } from './formShared'

/** What the screens of machinery sharing have in common: who uses them, where he is, and the way on after a save. */
export function publicShared() {
  const { goBackAndRefreshPage, goToAndRefreshPage, goRedirectAndRefreshPage, saving, busy } = formShared()
  return {
    userInfo: (getStorage<UserInfo>('userInfo') || {}) as Partial<UserInfo>,
    goBackAndRefreshPage,
    goToAndRefreshPage,
    goRedirectAndRefreshPage,
    saving,
    busy,
    phoneDesensitization,
    arrNoRepeat: noRepeat,
    getNowLocation: getLocation,
  }
}
