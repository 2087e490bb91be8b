import { onShow } from '@/platform/pages'

/** Runs each time the user comes back to the page, but not when it first opens. */
export function onReturn(handler: () => unknown) {
  let isOpen = false
  onShow(() => {
    if (isOpen) void handler()
    isOpen = true
  })
}
