import { type QueryValue, resolvePath, withQuery } from '../address'
import { type Channel, createChannel } from '../channel'
import { needsRestart } from '../code'
import { showToast } from '../feedback'
import { addEntry, browserPlace, renameEntry, returnTo, watchBrowser } from '../history'
import { run } from './moments'
import { type Page, parkedTabs, stack, topPage, type Way } from './openPages'
import { createPage, findScreen, type Landmarks, landmarks } from './screens'
import { put, replaceTop, restart, returnToPage, showTab } from './steps'
import { hasLeft, inTurn, openEntry } from './turns'
import { endVisits, forgetVisits, keepTold, placeBeneath } from './visits'

function addressOf(url: string, query?: Record<string, QueryValue>) {
  return withQuery(resolvePath(url, topPage.value?.route ?? ''), query)
}

/** None where a second tap has asked for what the first one has opened meanwhile. */
async function screenFor(address: string, from: Page | undefined) {
  const top = stack.at(-1)
  if (top !== from && top?.fullPath === address) return
  const screen = await findScreen(address)
  if (!screen) showToast({ title: '页面不存在' })
  return screen
}

export interface OpenOptions {
  query?: Record<string, QueryValue>
  /** Listeners for what the opened screen reports back, as long as this page lives; `wayTo` outlasts it. */
  events?: Record<string, (payload: never) => void>
  way?: Way
}

/** Opens a screen on top of this one; the answer speaks to the opened screen. */
export function openPage(url: string, { query, events, way }: OpenOptions = {}): Channel {
  const [mine, theirs] = createChannel()
  for (const [event, listener] of Object.entries(events ?? {})) mine.on(event, listener)
  const address = addressOf(url, query)
  const from = topPage.value
  void inTurn(async () => {
    const screen = await screenFor(address, from)
    if (!screen || hasLeft()) return
    if (screen.route.meta.isTabBar) await showTab(screen, address)
    else put(createPage(screen, address, { opener: theirs, listener: events && from, way }), addEntry)
  })
  return mine
}

/** Puts a screen into the place of this one; whoever has gone on to another place meanwhile stays there. */
export function replacePage(url: string, query?: Record<string, QueryValue>) {
  const address = addressOf(url, query)
  const from = topPage.value
  return inTurn(async () => {
    const screen = await screenFor(address, from)
    if (!screen || hasLeft() || from?.place !== browserPlace()) return
    if (screen.route.meta.isTabBar) return showTab(screen, address)
    await replaceTop(createPage(screen, address))
  })
}

/**
 * Ends a task at a screen that takes the place of this one. Where the task began at the same screen, that visit goes too,
 * with all that lies above it: "back" leads neither to an outdated list nor into finished work.
 */
export async function finishAt(url: string) {
  const route = addressOf(url).split('?')[0].slice(1)
  const earlier = stack.findLast((page) => page.route === route)
  const closed = earlier ? undefined : placeBeneath(route)
  if (closed !== undefined) {
    return inTurn(async () => {
      await returnTo(closed)
      renameEntry(`/${route}`)
      await openEntry()
    })
  }
  if (earlier) await inTurn(() => returnToPage(earlier))
  await replacePage(`/${route}`)
}

/** Closes every screen and opens this one. Somebody else may go on from here: what the screens were told is forgotten. */
export function relaunch(url: string, query?: Record<string, QueryValue>) {
  const address = addressOf(url, query)
  const from = topPage.value
  return inTurn(async () => {
    const screen = await screenFor(address, from)
    forgetVisits()
    if (screen) await restart(createPage(screen, address), false)
  })
}

/** Closes every screen for this one; "back" opens the last of them anew, as after a reload. */
export function interrupt(url: string): Channel {
  const [mine, theirs] = createChannel()
  const address = addressOf(url)
  const from = topPage.value
  void inTurn(async () => {
    const screen = await screenFor(address, from)
    if (!screen) return
    keepTold()
    endVisits()
    parkedTabs.length = 0
    stack.length = 0
    put(createPage(screen, address, { opener: theirs }), addEntry)
  })
  return mine
}

/** Lets go of every page but the one on screen: somebody else goes on from here and finds them new on the way back. */
export function forgetPages() {
  return inTurn(() => {
    forgetVisits()
    parkedTabs.length = 0
    stack.splice(0, stack.length - 1)
  })
}

export function switchTab(url: string) {
  const address = addressOf(url)
  const from = topPage.value
  return inTurn(async () => {
    const screen = await screenFor(address, from)
    if (screen) await showTab(screen, address)
  })
}

/** Fetches a page's code once more, for the same opener; what lies beneath stays as the user left it. */
export function retryPage(page: Page) {
  return inTurn(async () => {
    if (await needsRestart()) return location.reload()
    const screen = await findScreen(page.fullPath)
    if (screen && stack.at(-1) === page) await replaceTop(createPage(screen, page.fullPath, page))
  })
}

/**
 * Goes back by n screens; from a screen that was opened by its address, to where the user would expect. A second tap on
 * the same screen leads no further.
 */
export function goBack(delta = 1): Promise<void> {
  const from = stack.at(-1)
  return inTurn(() => (stack.at(-1) === from ? closeTop(delta) : undefined))
}

async function closeTop(delta: number) {
  const beneath = stack.at(-1 - delta)
  if (beneath) return returnToPage(beneath)
  // What was open before a reload is only in the browser's history.
  await returnTo(Math.max(browserPlace() - delta, 0))
  if (hasLeft()) return openEntry()
  const home = stack[0]?.fullPath !== landmarks.home && (await findScreen(landmarks.home))
  if (home) await showTab(home, landmarks.home)
}

/** Goes back only if this page is still the one on screen, so that nothing the user opened meanwhile is closed. */
export function closePage(page: Page): Promise<void> {
  return inTurn(() => (stack.at(-1) === page ? closeTop(1) : undefined))
}

/** The title bar's way back. */
export function leavePage(page: Page) {
  if (page.hooks.back.size) run(page, 'back')
  else void closePage(page)
}

/** Opens the screen that the address names, and goes with the browser from then on. */
export function startPages(marks: Landmarks) {
  Object.assign(landmarks, marks)
  const follow = () => inTurn(() => {})
  watchBrowser(() => void follow())
  // Phones short of memory end a page in the background without another word.
  for (const event of ['pagehide', 'visibilitychange']) addEventListener(event, keepTold)
  return follow()
}
