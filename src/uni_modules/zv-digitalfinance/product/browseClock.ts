import { computed, onScopeDispose, ref, type Ref, watch } from 'vue'
import { onHide, onShow, onUnload } from '@/platform/pages'

/** Counts the whole seconds that the page is on screen once `isThere`, and tells them when it is left. */
export function browseClock(isThere: Ref<boolean>, left: (seconds: number) => unknown) {
  let seconds = 0
  const isOnTop = ref(false)
  const isAwake = ref(!document.hidden)
  const isSeen = computed(() => isThere.value && isOnTop.value && isAwake.value)

  onShow(() => (isOnTop.value = true))
  onHide(() => (isOnTop.value = false))

  const notice = () => (isAwake.value = !document.hidden)
  document.addEventListener('visibilitychange', notice)
  onScopeDispose(() => document.removeEventListener('visibilitychange', notice))

  watch(isSeen, (seen, _, onCleanup) => {
    if (!seen) return
    const clock = setInterval(() => seconds++, 1000)
    onCleanup(() => clearInterval(clock))
  })
  onUnload(() => left(seconds))
}
