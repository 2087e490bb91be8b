import { type Ref, watch } from 'vue'
import { pageSeen } from '@/mixins/pageSeen'
import { onUnload } from '@/platform/pages'

/** Counts the whole seconds that the page is on screen once `isThere`, and tells them when it is left. */
export function browseClock(isThere: Ref<boolean>, left: (seconds: number) => unknown) {
  let seconds = 0
  const isSeen = pageSeen()

  watch(
    () => isThere.value && isSeen.value,
    (runs, _, onCleanup) => {
      if (!runs) return
      const clock = setInterval(() => seconds++, 1000)
      onCleanup(() => clearInterval(clock))
    },
  )
  onUnload(() => left(seconds))
}
