import { computed, ref } from 'vue'
import { Refusal } from '@/platform/refusal'
import { pause } from '@/utils/pause'
import { stopwatch } from '@/utils/stopwatch'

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
  let sinceTap = stopwatch()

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
      sinceTap = stopwatch()
      if (!busy.value) await hold(() => work(...given))
    }
  }

  /** At the end of work after which the same tap would do something else: lets an impatient finger come to rest. */
  async function rest() {
    do await pause(300)
    while (sinceTap() < 400)
  }

  return {
    locked,
    busy,
    rest,
    /** Work that comes behind what a tap has begun; taps wait for it, too. */
    hold,
  }
}
