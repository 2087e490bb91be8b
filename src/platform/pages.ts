import {
  type Component,
  computed,
  defineAsyncComponent,
  inject,
  type InjectionKey,
  markRaw,
  nextTick,
  onBeforeMount,
  onBeforeUnmount,
  onMounted,
  onScopeDispose,
  shallowReactive,
} from 'vue'
import groups from 'virtual:screens'
import { parseQuery, type Query, type QueryValue, resolvePath, withQuery } from './address'
import { type Channel, createChannel } from './channel'
import { dismissDialogs, showToast } from './feedback'
import PageError from './PageError.vue'
import PageLoading from './PageLoading.vue'
import type { RouteEntry } from './routes'

export interface Screen {
  route: RouteEntry
  load: () => Promise<{ default: Component }>
}

type Moment = 'show' | 'hide' | 'reachBottom'

export interface Page {
  readonly id: number
  /** The page's path without a leading "/". */
  readonly route: string
  readonly fullPath: string
  readonly query: Query
  readonly frame: RouteEntry['frame']
  /** Speaks to the screen that opened this one. */
  readonly opener: Channel
  readonly content: Component
  readonly hooks: Record<Moment, Set<() => void>>
  title: string
  historyIndex: number
}

interface Landmarks {
  /** The screen behind the bare address "/". */
  entry: string
  /** Where "back" leads when nothing lies beneath. */
  home: string
}

let landmarks: Landmarks = { entry: '', home: '' }

/** Open pages, the last one on screen. */
const stack = shallowReactive<Page[]>([])
/** Tab pages that wait, as the user left them, while another tab is open. */
const parkedTabs = shallowReactive<Page[]>([])
let lastId = 0

export const topPage = computed(() => stack.at(-1))
/** Every living page in the order of its opening, so that no element ever moves. */
export const livingPages = computed(() => [...parkedTabs, ...stack].sort((a, b) => a.id - b.id))

export function getPages(): readonly Page[] {
  return stack
}

/* ---- screens ---- */

type LoadHook = (page: Page, screen: Component) => void
const loadHooks: LoadHook[] = []

/** Runs for every screen when it loads, before the screen's own handlers. */
export function beforeEveryLoad(hook: LoadHook) {
  loadHooks.push(hook)
}

async function findScreen(address: string): Promise<Screen | undefined> {
  const path = address.split('?')[0]!
  const pagePath = (path === '/' ? landmarks.entry : path).slice(1)
  const group = groups[pagePath.split('/').slice(0, 2).join('/')]
  try {
    const screens = group ? (await group()).default : {}
    return Object.hasOwn(screens, pagePath) ? screens[pagePath] : undefined
  } catch (error) {
    return unreachable(pagePath, error)
  }
}

/** Without the network a screen still opens its frame, which says so and offers another try. */
function unreachable(pagePath: string, error: unknown): Screen {
  return { route: { path: `/${pagePath}`, frame: {}, meta: { name: '', pagePath } }, load: () => Promise.reject(error) }
}

function createPage({ route, load }: Screen, fullPath: string, opener = createChannel()[0]): Page {
  const page: Page = shallowReactive({
    id: ++lastId,
    route: route.meta.pagePath.replace(/^\//, ''),
    fullPath,
    query: parseQuery(fullPath.split('?').slice(1).join('?')),
    frame: route.frame,
    opener,
    hooks: { show: new Set(), hide: new Set(), reachBottom: new Set() },
    title: route.frame.navigationBarTitleText ?? '',
    historyIndex: 0,
    content: markRaw(
      defineAsyncComponent({
        async loader() {
          const { default: screen } = await load()
          for (const hook of loadHooks) hook(page, screen)
          return screen
        },
        loadingComponent: PageLoading,
        errorComponent: PageError,
        delay: 200,
        timeout: 60000,
      }),
    ),
  })
  return page
}

/* ---- the stack and the browser's history, changed one step at a time ---- */

let lastStep: Promise<unknown> = Promise.resolve()
let shown: Page | undefined
let returning: (() => void) | undefined

function inTurn<T>(step: () => T | Promise<T>): Promise<T> {
  const run = lastStep.then(step)
  lastStep = run.then(announce, (error) => console.error(error))
  return run
}

function run(page: Page | undefined, moment: Moment) {
  for (const hook of [...(page?.hooks[moment] ?? [])]) hook()
}

/** Tells the pages which of them is on screen now; a page that is still loading hears it when it is mounted. */
async function announce() {
  const top = stack.at(-1)
  if (top === shown) return
  run(shown, 'hide')
  await nextTick()
  shown = top
  run(top, 'show')
}

export function reachedBottom(page: Page) {
  run(page, 'reachBottom')
}

function isTab(page: Page) {
  return Boolean(page.frame.isTabBar)
}

function writeAddress(page: Page, historyIndex: number, write: 'pushState' | 'replaceState') {
  lastIndex = page.historyIndex = historyIndex
  history[write]({ index: historyIndex }, '', `#${page.fullPath}`)
}

/** Takes the browser back to an earlier entry and waits until it is there. */
async function returnTo(historyIndex: number) {
  while (currentIndex() !== historyIndex) await travel(historyIndex - currentIndex())
}

/** Pages inside a web view leave entries between the app's own; a browser that can't skip them goes through them one by one. */
function travel(steps: number) {
  return new Promise<void>((resolve) => {
    returning = resolve
    setTimeout(resolve, 1000)
    const entry = 'navigation' in window && navigation.entries()[navigation.currentEntry!.index + steps]
    if (entry) navigation.traverseTo(entry.key)
    else history.go(steps)
  })
}

let lastIndex = -1

/** The place in the browser's history; an entry that the app did not write itself follows the last one. */
function currentIndex(): number {
  return (history.state as { index?: number } | null)?.index ?? lastIndex + 1
}

function push(page: Page) {
  writeAddress(page, currentIndex() + 1, 'pushState')
  stack.push(page)
}

/** Closes every open page; tab pages may wait for their next visit. */
function clearStack(keepTabs: boolean) {
  if (keepTabs) parkedTabs.push(...stack.filter(isTab))
  else parkedTabs.length = 0
  stack.length = 0
}

async function restart(page: Page, keepTabs: boolean) {
  await returnTo(0)
  clearStack(keepTabs)
  const parked = parkedTabs.indexOf(page)
  if (parked >= 0) parkedTabs.splice(parked, 1)
  writeAddress(page, 0, 'replaceState')
  stack.push(page)
}

async function showTab(screen: Screen, fullPath: string) {
  const route = screen.route.meta.pagePath
  const known = [...parkedTabs, ...stack].find((page) => page.route === route)
  const reusable = known && (!fullPath.includes('?') || known.fullPath === fullPath)
  if (known && !reusable) remove(known)
  await restart(reusable ? known : createPage(screen, fullPath), true)
}

function remove(page: Page) {
  for (const list of [parkedTabs, stack]) {
    const position = list.indexOf(page)
    if (position >= 0) list.splice(position, 1)
  }
}

function addressOf(url: string, query?: Record<string, QueryValue>) {
  return withQuery(resolvePath(url, stack.at(-1)?.route ?? ''), query)
}

async function screenFor(address: string) {
  const screen = await findScreen(address)
  if (!screen) showToast({ title: '页面不存在' })
  return screen
}

/* ---- what screens call ---- */

export interface OpenOptions {
  query?: Record<string, QueryValue>
  /** Listeners for what the opened screen reports back. */
  events?: Record<string, (payload: never) => void>
}

/** Opens a screen on top of this one; the answer speaks to the opened screen. */
export function openPage(url: string, { query, events = {} }: OpenOptions = {}): Channel {
  const [mine, theirs] = createChannel()
  for (const [event, listener] of Object.entries(events)) mine.on(event, listener)
  const address = addressOf(url, query)
  const from = stack.at(-1)
  void inTurn(async () => {
    const top = stack.at(-1)
    const tappedTwice = top !== from && top?.fullPath === address
    const screen = !tappedTwice && (await screenFor(address))
    if (!screen) return
    if (screen.route.meta.isTabBar) await showTab(screen, address)
    else push(createPage(screen, address, theirs))
  })
  return mine
}

/** Puts a screen into the place of this one. */
export function replacePage(url: string, query?: Record<string, QueryValue>) {
  const address = addressOf(url, query)
  return inTurn(async () => {
    const screen = await screenFor(address)
    if (!screen) return
    if (screen.route.meta.isTabBar) return showTab(screen, address)
    const page = createPage(screen, address)
    writeAddress(page, currentIndex(), 'replaceState')
    stack.splice(-1, 1, page)
  })
}

/** Closes every screen and opens this one. */
export function relaunch(url: string, query?: Record<string, QueryValue>) {
  const address = addressOf(url, query)
  return inTurn(async () => {
    const screen = await screenFor(address)
    if (screen) await restart(createPage(screen, address), false)
  })
}

export function switchTab(url: string) {
  const address = addressOf(url)
  return inTurn(async () => {
    const screen = await screenFor(address)
    if (screen) await showTab(screen, address)
  })
}

/** Goes back by n screens; from a screen that was opened by its address, to where the user would expect. */
export function goBack(delta = 1): Promise<void> {
  return inTurn(() => closeTop(delta))
}

async function closeTop(delta: number) {
  if (stack.length > 1) {
    const target = stack[Math.max(stack.length - 1 - delta, 0)]!
    await returnTo(target.historyIndex)
    stack.splice(stack.indexOf(target) + 1)
  } else if (currentIndex() > 0) {
    await returnTo(currentIndex() - 1)
    await openFromLocation()
  } else if (stack[0]?.fullPath !== landmarks.home) {
    const home = await findScreen(landmarks.home)
    if (home) await showTab(home, landmarks.home)
  }
}

/** Goes back only if this page is still the one on screen, so that nothing the user opened meanwhile is closed. */
export function closePage(page: Page): Promise<void> {
  return inTurn(() => (stack.at(-1) === page ? closeTop(1) : undefined))
}

export function setTitle(title: string, page = stack.at(-1)) {
  if (page) page.title = title
}

/* ---- the address bar, the browser's back button, links from outside ---- */

async function openFromLocation() {
  const address = resolvePath(location.hash.slice(1) || '/', '')
  const screen = (await findScreen(address)) ?? missingScreen
  const page = createPage(screen, address)
  clearStack(false)
  writeAddress(page, currentIndex(), 'replaceState')
  stack.push(page)
}

const missingScreen: Screen = {
  route: { path: '', frame: { navigationBarTitleText: '页面不存在' }, meta: { name: '', pagePath: '' } },
  load: () => import('./PageMissing.vue'),
}

async function followBrowser() {
  dismissDialogs()
  const known = stack.findIndex((page) => page.historyIndex === currentIndex())
  if (history.state && known >= 0) {
    stack.splice(known + 1)
  } else if (history.state && currentIndex() > (stack.at(-1)?.historyIndex ?? 0)) {
    const address = resolvePath(location.hash.slice(1), '')
    const screen = await findScreen(address)
    if (!screen) return
    const page = createPage(screen, address)
    lastIndex = page.historyIndex = currentIndex()
    stack.push(page)
  } else {
    await openFromLocation()
  }
}

/** Opens the screen that the address names and keeps the stack and the browser's history in step. */
export function startPages(marks: Landmarks) {
  landmarks = marks
  addEventListener('popstate', () => {
    if (returning) {
      returning()
      returning = undefined
    } else {
      void inTurn(followBrowser)
    }
  })
  return inTurn(openFromLocation)
}

/* ---- hooks of a screen and its components ---- */

export const pageKey: InjectionKey<Page> = Symbol('page')

/** The page that this component stands on. */
export function usePage(): Page {
  const page = inject(pageKey, undefined)
  if (!page) throw new Error('This component stands on no page.')
  return page
}

function onMoment(page: Page, moment: Moment, handler: () => void) {
  page.hooks[moment].add(handler)
  onScopeDispose(() => page.hooks[moment].delete(handler))
}

export function onLoad(handler: (query: Query) => void) {
  const { query } = usePage()
  onBeforeMount(() => handler(query))
}

/** Runs each time the page comes on screen, the first time included. */
export function onShow(handler: () => void) {
  const page = usePage()
  onMoment(page, 'show', handler)
  onMounted(() => page === shown && handler())
}

export const onHide = (handler: () => void) => onMoment(usePage(), 'hide', handler)
export const onReachBottom = (handler: () => void) => onMoment(usePage(), 'reachBottom', handler)
export const onUnload = onBeforeUnmount
