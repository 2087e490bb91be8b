import { ownRoute } from '@/platform/address'
import { isWebAddress } from '@/platform/device'
import type {} from '@/platform/hosts'
import { openPage } from '@/platform/pages'

/** Shows a web page inside the app; one that is a screen of the app opens as such. */
export function openWebPage(url: string | undefined) {
  if (!url || !isWebAddress(url)) return
  const route = ownRoute(url)
  if (route) openPage(route)
  else openPage('/pages/common/newWeb').emit('webData', { url })
}

/** Hands an address to the Android app around the web view; without one the page shows inside this app. */
export function openOutside(url: string) {
  try {
    window.AndroidInterface!.onMessageReceived!(url)
  } catch {
    openWebPage(url)
  }
}
