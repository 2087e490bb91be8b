import { getPages, onUnload, usePage } from '@/platform/pages'
import { getStorage, setTabStorage } from '@/platform/storage'
import { useImStore } from '@/store/im'
import type { Login } from '@/store/im/connection'

/**
 * The chat account that this screen's address names, if it does. It serves the consultations alone. Only the address of
 * their list holds its token, which a talk opened from there still needs after a reload.
 */
export function namedAccount(): Login | undefined {
  const { uid, sdktoken } = usePage().query
  if (!uid) return undefined
  const key = `chatToken ${uid}`
  if (sdktoken) setTabStorage(key, sdktoken)
  onUnload(() => getPages().some(({ query }) => query.uid === uid) || useImStore().leaveNamed())
  return { uid, sdktoken: getStorage(key) }
}
