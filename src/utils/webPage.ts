import { isWebAddress } from '@/platform/device'
import type {} from '@/platform/hosts'
import { openPage } from '@/platform/pages'

/** Shows a web page inside the app. */
export function openWebPage(url: string | undefined) {
  if (url && isWebAddress(url)) openPage('/pages/common/newWeb').emit('webData', { url })
}

/** Hands an address to the Android app around the web view; without one the page shows inside this app. */
export function openOutside(url: string) {
  try {
    window.AndroidInterface!.onMessageReceived!(url)
  } catch {
    openWebPage(url)
  }
}
