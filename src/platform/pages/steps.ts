import { addEntry, browserPlace, renameEntry, returnTo } from '../history'
import { destination, livingPages, type Page, parkedTabs, stack } from './openPages'
import { createPage, type Screen } from './screens'
import { visited } from './visits'

/** Lays a page on the stack, with a new entry of the browser's history or in the present one. */
export function put(page: Page, write: typeof addEntry | typeof renameEntry) {
  write(page.fullPath)
  page.place = browserPlace()
  page.isTouched = write === addEntry && navigator.userActivation?.isActive
  visited[page.place] = page
  stack.push(page)
}

export async function replaceTop(page: Page) {
  await returnTo(browserPlace())
  stack.pop()
  put(page, renameEntry)
}

/** Closes every open page but this one; the other tab pages may wait for their next visit. */
export async function restart(page: Page, keepTabs: boolean) {
  await returnTo(0)
  const tabs = livingPages.value.filter(({ frame, route }) => frame.isTabBar && route !== page.route)
  parkedTabs.splice(0, Infinity, ...(keepTabs ? tabs : []))
  stack.length = 0
  put(page, renameEntry)
}

export async function showTab(screen: Screen, fullPath: string) {
  const known = livingPages.value.find(({ route }) => route === screen.route.meta.pagePath)
  const isReusable = known && (!fullPath.includes('?') || known.fullPath === fullPath)
  await restart(isReusable ? known : createPage(screen, fullPath), true)
}

export async function returnToPage(page: Page) {
  destination.value = page
  await returnTo(page.place)
  destination.value = undefined
  stack.splice(stack.indexOf(page) + 1)
  // Browsers forget their oldest entries.
  if (browserPlace() > page.place) put(stack.pop()!, renameEntry)
}
