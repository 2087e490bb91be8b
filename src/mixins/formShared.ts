import { computed, ref } from 'vue'
import { closePage, getPages, openPage, replacePage, usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { noRepeat } from '@/utils/object'

const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/**
 * Saving a form and the way on from there:
 *
 *     const insure = saving(async () => {
 *       await $http.post(path, form)
 *       goBackAndUpdatePage('refresh', undefined, '添加成功!')
 *     })
 *
 * Until the steps have failed or the form has closed, `busy` holds and a further tap does nothing.
 */
export function formShared() {
  const page = usePage()
  const steps = ref(0)
  const busy = computed(() => steps.value > 0)
  const isShown = () => getPages().at(-1) === page

  async function hold(work: () => unknown) {
    steps.value++
    try {
      await work()
    } finally {
      steps.value--
    }
  }

  function saving<Given extends unknown[]>(save: (...given: Given) => unknown) {
    return async (...given: Given) => {
      if (!busy.value) await hold(() => save(...given))
    }
  }

  /** Closes the form after a while, unless the user has left it. */
  const closeAfter = (time: number) =>
    hold(async () => {
      await pause(time)
      await closePage(page)
    })

  /** Tells the opener, shows the message and, when its time is over, moves on. */
  function finish(
    event: string,
    data: unknown,
    message: string,
    shownAfter: number,
    over: number,
    moveOn: () => unknown,
  ) {
    if (event) page.opener.emit(event, data)
    void hold(async () => {
      await pause(shownAfter)
      $toast.showSuccess(message)
      await pause(over - shownAfter)
      $toast.hideToast()
      await moveOn()
    })
  }

  return {
    saving,
    busy,
    closeAfter,
    goBackAndUpdatePage: (event: string, data: unknown, message: string) =>
      finish(event, data, message, 20, 800, () => closePage(page)),
    goBackAndRefreshPage: (event: string, message: string) =>
      finish(event, undefined, message, 500, 1500, () => closePage(page)),
    goToAndRefreshPage: (event: string, message: string, path: string) =>
      finish(event, undefined, message, 500, 1500, () => isShown() && openPage(path)),
    goRedirectAndRefreshPage: (event: string, message: string, path: string) =>
      finish(event, undefined, message, 500, 1500, () => isShown() && replacePage(path)),
    hidePhone: (phone?: string | null) => `*******${(phone ?? '').slice(7)}`,
    noRepeat,
  }
}
