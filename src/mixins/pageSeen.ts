import { computed, onScopeDispose, ref } from 'vue'
import { onHide, onShow } from '@/platform/pages'

/** While a page is set up: whether the user sees it, with nothing on it and the app not in the background. */
export function pageSeen() {
  const isOnTop = ref(false)
  const isAwake = ref(!document.hidden)

  onShow(() => (isOnTop.value = true))
  onHide(() => (isOnTop.value = false))

  const notice = () => (isAwake.value = !document.hidden)
  document.addEventListener('visibilitychange', notice)
  onScopeDispose(() => document.removeEventListener('visibilitychange', notice))

  return computed(() => isOnTop.value && isAwake.value)
}
