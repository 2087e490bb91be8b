import type { Component } from 'vue'
import { type Page, relaunch } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'

declare module 'vue' {
  interface ComponentCustomOptions {
    /** The screen is only for signed-in users and is returned to after the login. */
    hookForceLogin?: boolean
  }
}

export function loginHook(page: Page, screen: Component) {
  if (page.route.endsWith('pages/login/roleSelect')) return
  if (!('hookForceLogin' in screen && screen.hookForceLogin)) return
  setStorage('redirect', page.fullPath)
  if (!getStorage('token')) void relaunch('/pages/login/roleSelect')
}
