import { closePage, finishAt, isOnScreen, openPage, usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { noRepeat } from '@/utils/object'
import { pause } from '@/utils/pause'
import { hidePhone } from '@/utils/phoneMasks'
import { tapLock } from './tapLock'

interface Ending {
  data?: unknown
  /** Milliseconds after the save at which the message comes and the form goes. */
  shown: number
  over: number
}

const LATER: Ending = { shown: 500, over: 1500 }

/** While a page is set up: the way on from a saved form, for which taps on what is `locked` wait, too. */
export function formShared() {
  const page = usePage()
  const { hold, ...lock } = tapLock()

  const close = () => closePage(page)

  /** Closes the form after a while, unless the user has left it. */
  const closeAfter = (time: number) => hold(() => pause(time).then(close))

  /** Tells the opener, shows the message and moves on when its time is over. */
  function finish(event: string, message: string, moveOn: () => unknown, { data, shown, over }: Ending = LATER) {
    if (event) page.opener.emit(event, data)
    void hold(async () => {
      await pause(shown)
      $toast.showSuccess(message)
      await pause(over - shown)
      if (isOnScreen(page)) $toast.hideToast()
      await moveOn()
    })
  }

  return {
    ...lock,
    closeAfter,
    goBackAndUpdatePage: (event: string, data: unknown, message: string) =>
      finish(event, message, close, { data, shown: 20, over: 800 }),
    goBackAndRefreshPage: (event: string, message: string) => finish(event, message, close),
    goToAndRefreshPage: (event: string, message: string, path: string) =>
      finish(event, message, () => isOnScreen(page) && openPage(path)),
    goRedirectAndRefreshPage: (event: string, message: string, path: string, ending?: Ending) =>
      finish(event, message, () => isOnScreen(page) && finishAt(path), ending),
    hidePhone,
    noRepeat,
  }
}
