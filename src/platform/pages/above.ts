import { inject, onScopeDispose, type Ref } from 'vue'
import { hearBack } from '../layers'
import { onMoment, pageKey, usePage } from './moments'
import { topPage } from './openPages'

/**
 * While a page is set up: gives its content a class as long as this component floats over it, so that nothing stays
 * hidden beneath. A way out of the page, as a row of tabs, can be used also while the page waits.
 */
export function leaveRoom(name: string, isWayOut = false) {
  const page = inject(pageKey, undefined)
  if (!page) return
  for (const list of isWayOut ? [page.rooms, page.waysOut] : [page.rooms]) {
    list.push(name)
    onScopeDispose(() => list.splice(list.indexOf(name), 1))
  }
}

/** While a page is set up: lets "back" close a sheet or a dialog before the page beneath it. */
export function closeOnBack(open: Ref<boolean>) {
  const page = inject(pageKey, undefined)
  hearBack(
    () => open.value && (!page || page === topPage.value),
    () => (open.value = false),
  )
}

/** Runs in place of the user's way back, by the browser or the title bar; `closePage` then leaves. */
export function onBack(handler: () => void) {
  const page = usePage()
  onMoment(page, 'back', handler)
  hearBack(() => page === topPage.value, handler)
}
