import { relaunch } from '@/platform/pages'
import { clearTabStorage, removeStorage } from '@/platform/storage'

/** Forgets the member. The app starts anew, so that nothing of his stays in memory or behind "back". */
export async function leaveAccount() {
  for (const key of ['token', 'userInfo', 'redirect', 'ZVSearchKey']) removeStorage(key)
  clearTabStorage()
  const chats = import('@/platform/chat/database').then(({ forgetAll }) => forgetAll())
  await Promise.allSettled([chats, new Promise((resolve) => setTimeout(resolve, 1500))])
  await relaunch('/pages/login/roleSelect')
  location.reload()
}
