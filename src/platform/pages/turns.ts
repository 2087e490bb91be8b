import { watch } from 'vue'
import { resolvePath } from '../address'
import { addLayerEntry, browserAddress, browserPlace, isOnLayer, renameEntry, returnTo, travel } from '../history'
import { closeLayer, countLayers } from '../layers'
import { announce } from './moments'
import { sceneChanges, stack } from './openPages'
import { createPage, findScreen, type Screen } from './screens'
import { put, showTab } from './steps'
import { forgetPassed, toldBefore, visited } from './visits'

let lastStep: Promise<unknown> = Promise.resolve()

/** Changes the stack one step at a time and never against the browser. */
export function inTurn<T>(step: () => T | Promise<T>): Promise<T> {
  const run = lastStep.then(followBrowser).then(step)
  lastStep = run
    .catch((error) => console.error(error))
    .then(announce)
    .then(forgetPassed)
    .then(fitEntry)
  return run
}

/** Whether the user has sent the browser elsewhere since the page on screen was opened. */
export const hasLeft = () => stack.at(-1)?.place !== browserPlace()

/** Goes where the user has sent the browser: back, forth, or to an address of his own. */
async function followBrowser() {
  const top = stack.at(-1)
  if (top && layerHadEntry && !isOnLayer() && browserPlace() <= top.place) {
    closeLayer()
    if (hasLeft()) await travel(top.place - browserPlace())
  }
  // From a page that opened long after the last touch, iPhones pass over the one beneath.
  if (top && !top.isTouched && browserPlace() < top.place - 1) await travel(top.place - 1 - browserPlace())
  if (hasLeft()) await openEntry()
}

watch(
  countLayers,
  () => {
    sceneChanges.value++
    if (stack.length) void inTurn(() => {})
  },
  { flush: 'sync' },
)

let layerHadEntry = false

/** What lies open above a page has an entry of its own, so that "back" takes it away and not the page. */
async function fitEntry() {
  if (countLayers() && !isOnLayer() && stack.length) addLayerEntry()
  if (!countLayers() && isOnLayer()) await travel(-1)
  layerHadEntry = isOnLayer()
}

/** Shows the page of the browser's present entry, as the user left it if it is still open. */
export async function openEntry(): Promise<void> {
  const place = browserPlace()
  const known = stack.findIndex((page) => page.place === place)
  if (known >= 0) return void stack.splice(known + 1)

  const top = stack.at(-1)
  const isOwn = browserAddress().startsWith('/')
  const address = resolvePath(isOwn ? browserAddress() : '', '')
  const closed = visited[place]?.fullPath === address ? visited[place] : undefined
  const isUnheard = closed && (closed.opener.isAnswered() || (closed.listener && closed.listener !== top))
  // A link to a place within a text is none of the app's, and nobody waits for the answer of a lost page.
  if (top && (!isOwn || isUnheard)) return returnTo(top.place)

  const screen = (await findScreen(address)) ?? missingScreen
  if (place !== browserPlace()) return openEntry()
  if (screen.route.meta.isTabBar) return showTab(screen, address)
  while (stack.length && stack.at(-1)!.place > place) stack.pop()
  closed?.opener.restart()
  put(createPage(screen, address, closed ?? toldBefore(address, place)), renameEntry)
}

const missingScreen: Screen = {
  route: { frame: { navigationBarTitleText: '页面不存在' }, meta: { pagePath: '' } },
  load: () => import('../PageMissing.vue'),
}
