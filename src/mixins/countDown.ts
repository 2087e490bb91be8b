import { computed, onScopeDispose, ref } from 'vue'
import { stopwatch } from '@/utils/stopwatch'

/**
 * While a page is set up: the pause between two SMS codes. Who reads the message in another app meanwhile stops the
 * page's timers, not the time.
 */
export function countDown(seconds = 60) {
  const left = ref(0)
  let timer: ReturnType<typeof setInterval>
  const stop = () => clearInterval(timer)

  function start() {
    stop()
    left.value = seconds
    const passed = stopwatch()
    timer = setInterval(() => {
      left.value = Math.max(Math.round(seconds - passed() / 1000), 0)
      if (!left.value) stop()
    }, 1000)
  }

  onScopeDispose(stop)
  return { left, counting: computed(() => left.value > 0), start }
}
