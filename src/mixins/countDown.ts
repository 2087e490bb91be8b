import { computed, onScopeDispose, ref } from 'vue'

/** The pause between two SMS codes. */
export function countDown(seconds = 60) {
  const left = ref(0)
  let timer: ReturnType<typeof setInterval>
  const stop = () => clearInterval(timer)

  function start() {
    stop()
    left.value = seconds
    timer = setInterval(() => {
      if (--left.value === 0) stop()
    }, 1000)
  }

  onScopeDispose(stop)
  return { left, counting: computed(() => left.value > 0), start }
}
