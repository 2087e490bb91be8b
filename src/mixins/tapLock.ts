import { computed, ref } from 'vue'
import { Refusal } from '@/platform/refusal'

/**
 * Keeps a second tap from doing the same twice:
 *
 *     const { locked, busy } = tapLock()
 *     const remove = locked(() => $http.post(path, { id }))
 *
 * Until the work is done or has failed, `busy` holds and a further tap on anything `locked` does nothing.
 */
export function tapLock() {
  const steps = ref(0)
  const busy = computed(() => steps.value > 0)

  async function hold(work: () => unknown) {
    steps.value++
    try {
      await work()
    } catch (reason) {
      if (!(reason instanceof Refusal)) throw reason
    } finally {
      steps.value--
    }
  }

  function locked<Given extends unknown[]>(work: (...given: Given) => unknown) {
    return async (...given: Given) => {
      if (!busy.value) await hold(() => work(...given))
    }
  }

  return {
    locked,
    busy,
    /** Work that comes behind what a tap has begun; taps wait for it, too. */
    hold,
  }
}
