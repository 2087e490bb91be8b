import type { Component } from 'vue'
import { onEvent } from '@/platform/events'
import { getPages, type Page, relaunch, replacePage } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'

declare module 'vue' {
  interface ComponentCustomOptions {
    /** The screen is only for signed-in users and is returned to after the login. */
    hookForceLogin?: boolean
  }
}

/** The screen on top, if there is any. */
export const hookGetCurPage = () => getPages().at(-1)

let awaitsLogin = false
let newest: ReturnType<typeof setTimeout> | undefined

/** Whoever has signed in beside the present screen sees it anew, as his own. */
function awaitLogin() {
  if (awaitsLogin) return
  awaitsLogin = true
  onEvent('loginDone', () => {
    clearTimeout(newest)
    newest = setTimeout(() => {
      const page = hookGetCurPage()
      if (page) void replacePage(page.fullPath)
    }, 1000)
  })
}

export function loginHook(page: Page, screen: Component) {
  if (!getStorage('userInfo')) awaitLogin()
  if (page.route.endsWith('pages/login/roleSelect')) return
  if (!('hookForceLogin' in screen && screen.hookForceLogin)) return
  setStorage('redirect', page.fullPath)
  if (!getStorage('token')) void relaunch('/pages/login/roleSelect')
}
