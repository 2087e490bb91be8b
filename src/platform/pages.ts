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
  ref,
  type Ref,
  shallowReactive,
  shallowRef,
  watch,
} from 'vue'
import groups from 'virtual:screens'
import { parseQuery, type Query, type QueryValue, resolvePath, withQuery } from './address'
import { type Channel, createChannel, type Opener, type Told } from './channel'
import { fetchCode, needsRestart } from './code'
import { feedback, showToast } from './feedback'
import {
  addEntry,
  addLayerEntry,
  browserAddress,
  browserPlace,
  isOnLayer,
  renameEntry,
  returnTo,
  travel,
  watchBrowser,
} from './history'
import { closeLayer, countLayers, takeBack } from './layers'
import PageError from './PageError.vue'
import PageLoading from './PageLoading.vue'
import type { RouteEntry } from './routes'
import { getStorage, removeStorage, setTabStorage } from './storage'

export interface Screen {
  route: RouteEntry
  load: () => Promise<{ default: Component }>
}

type Moment = 'show' | 'hide' | 'reachBottom' | 'back'

export interface Page {
  readonly id: number
  /** The page's path without a leading "/". */
  readonly route: string
  readonly fullPath: string
  readonly query: Query
  readonly frame: RouteEntry['frame']
  /** Speaks to the screen that opened this one. */
  readonly opener: Opener
  /** The page that listens to what this one reports back. */
  readonly listener?: Page
  readonly content: Component
  readonly hooks: Record<Moment, Set<() => void>>
  title: string
  /** Classes of the page's content; see `leaveRoom`. */
  readonly rooms: string[]
  /** Those of them that stay free while the page waits. */
  readonly waysOut: string[]
  /** The place of its entry in the browser's history. */
  place: number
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

/** Where the user goes back to while the browser is still on its way there. */
const destination = shallowRef<Page>()

/** How often something else has come to lie under the user's thumb. */
export const changes = ref(0)
export const topPage = computed(() => destination.value ?? stack.at(-1))
watch(
  topPage,
  (page) => {
    feedback.page = page
    changes.value++
  },
  { flush: 'sync' },
)
/** Every living page in the order of its opening, so that no element ever moves. */
export const livingPages = computed(() => [...parkedTabs, ...stack].sort((a, b) => a.id - b.id))

export function getPages(): readonly Page[] {
  return stack
}

/** Whether the user is still on this page: an answer that comes after he has left it leads him nowhere. */
export const isOnScreen = (page?: Page) => page === topPage.value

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
    const screen = group && (await Promise.race([fetchCode(group), tooLate()])).default[pagePath]
    return screen && { ...screen, load: () => fetchCode(screen.load) }
  } catch (error) {
    return unreachable(pagePath, error)
  }
}

/** While an area's screens are on their way no other page opens, so that must not last. */
function tooLate() {
  return new Promise<never>((_, reject) => setTimeout(reject, 8000, new Error('The screens of the area did not come.')))
}

/** Without the network a screen still opens its frame, which says so and offers another try. */
function unreachable(pagePath: string, error: unknown): Screen {
  return { route: { path: `/${pagePath}`, frame: {}, meta: { name: '', pagePath } }, load: () => Promise.reject(error) }
}

/** Fetches the code of a screen that the user will probably open next. */
export async function prepareScreen(address: string) {
  const screen = await findScreen(address)
  await screen?.load().catch(() => {})
}

/** Once the screens of every area are known, a tap waits for nothing but its own screen. */
export async function learnScreens() {
  try {
    for (const group of Object.values(groups)) await fetchCode(group)
  } catch {
    // Without the network each area is learnt with its first screen.
  }
}

type Asked = Partial<Pick<Page, 'opener' | 'listener'>>

function createPage(
  { route, load }: Screen,
  fullPath: string,
  { opener = createChannel()[0], listener }: Asked = {},
): Page {
  const page: Page = shallowReactive({
    id: ++lastId,
    route: route.meta.pagePath.replace(/^\//, ''),
    fullPath,
    query: parseQuery(fullPath.split('?').slice(1).join('?')),
    frame: route.frame,
    opener,
    listener,
    hooks: { show: new Set(), hide: new Set(), reachBottom: new Set(), back: new Set() },
    title: route.frame.navigationBarTitleText ?? '',
    rooms: shallowReactive([]),
    waysOut: shallowReactive([]),
    place: 0,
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

/* ---- the stack, changed one step at a time and never against the browser ---- */

let lastStep: Promise<unknown> = Promise.resolve()
let shown: Page | undefined

function inTurn<T>(step: () => T | Promise<T>): Promise<T> {
  const run = lastStep.then(followBrowser).then(step)
  lastStep = run
    .catch((error) => console.error(error))
    .then(announce)
    .then(fitEntry)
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

/** The title bar's way back. */
export function leavePage(page: Page) {
  if (page.hooks.back.size) run(page, 'back')
  else void closePage(page)
}

/** Whether the user has sent the browser elsewhere since the page on screen was opened. */
const hasLeft = () => stack.at(-1)?.place !== browserPlace()

/** Goes where the user has sent the browser: back, forth, or to an address of his own. */
async function followBrowser() {
  const top = stack.at(-1)
  if (top && layerHadEntry && !isOnLayer() && browserPlace() <= top.place) {
    closeLayer()
    if (hasLeft()) await travel(top.place - browserPlace())
  }
  if (hasLeft()) await openEntry()
}

watch(
  countLayers,
  () => {
    changes.value++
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
async function openEntry(): Promise<void> {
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
  route: { path: '', frame: { navigationBarTitleText: '页面不存在' }, meta: { name: '', pagePath: '' } },
  load: () => import('./PageMissing.vue'),
}

/** The page that was last at each place of the browser's history; who goes there again speaks to its opener. */
const visited: Page[] = []

/** What the open pages were told by their openers outlasts a reload, as phones short of memory make it. */
const toldKey = 'toldPages'
type ToldPages = Record<number, { fullPath: string; told: Told[] }>

const toldPages = () => getStorage<ToldPages>(toldKey) || {}

function keepTold() {
  // What lies beneath an earlier reload waits there still.
  const known = Object.entries(toldPages()).filter(([place]) => Number(place) < (stack[0]?.place ?? 0))
  const told = stack.map(({ place, fullPath, opener }) => [place, { fullPath, told: opener.told() }])
  setTabStorage(toldKey, Object.fromEntries([...known, ...told]))
}

function toldBefore(address: string, place: number): Asked {
  const page = toldPages()[place]
  if (page?.fullPath !== address) return {}
  const [mine, theirs] = createChannel()
  for (const [event, payload] of page.told) mine.emit(event, payload)
  return { opener: theirs }
}

/** Lays a page on the stack, with a new entry of the browser's history or in the present one. */
function put(page: Page, write: typeof addEntry | typeof renameEntry) {
  write(page.fullPath)
  page.place = browserPlace()
  visited[page.place] = page
  stack.push(page)
}

async function replaceTop(page: Page) {
  await returnTo(browserPlace())
  stack.pop()
  put(page, renameEntry)
}

/** Closes every open page but this one; the other tab pages may wait for their next visit. */
async function restart(page: Page, keepTabs: boolean) {
  await returnTo(0)
  const tabs = livingPages.value.filter(({ frame, route }) => frame.isTabBar && route !== page.route)
  parkedTabs.splice(0, Infinity, ...(keepTabs ? tabs : []))
  stack.length = 0
  put(page, renameEntry)
}

async function showTab(screen: Screen, fullPath: string) {
  const known = livingPages.value.find(({ route }) => route === screen.route.meta.pagePath)
  const isReusable = known && (!fullPath.includes('?') || known.fullPath === fullPath)
  await restart(isReusable ? known : createPage(screen, fullPath), true)
}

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

/* ---- what screens call ---- */

export interface OpenOptions {
  query?: Record<string, QueryValue>
  /** Listeners for what the opened screen reports back. */
  events?: Record<string, (payload: never) => void>
}

/** Opens a screen on top of this one; the answer speaks to the opened screen. */
export function openPage(url: string, { query, events }: OpenOptions = {}): Channel {
  const [mine, theirs] = createChannel()
  for (const [event, listener] of Object.entries(events ?? {})) mine.on(event, listener)
  const address = addressOf(url, query)
  const from = topPage.value
  void inTurn(async () => {
    const screen = await screenFor(address, from)
    if (!screen || hasLeft()) return
    if (screen.route.meta.isTabBar) await showTab(screen, address)
    else put(createPage(screen, address, { opener: theirs, listener: events && from }), addEntry)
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
  const route = addressOf(url).split('?')[0]!.slice(1)
  const earlier = stack.findLast((page) => page.route === route)
  if (earlier) await inTurn(() => returnToPage(earlier))
  await replacePage(`/${route}`)
}

/** Closes every screen and opens this one. Somebody else may go on from here: what the screens were told is forgotten. */
export function relaunch(url: string, query?: Record<string, QueryValue>) {
  const address = addressOf(url, query)
  const from = topPage.value
  return inTurn(async () => {
    const screen = await screenFor(address, from)
    removeStorage(toldKey)
    visited.length = 0
    if (screen) await restart(createPage(screen, address), false)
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

async function returnToPage(page: Page) {
  destination.value = page
  await returnTo(page.place)
  destination.value = undefined
  stack.splice(stack.indexOf(page) + 1)
  // Browsers forget their oldest entries.
  if (browserPlace() > page.place) put(stack.pop()!, renameEntry)
}

/** Goes back only if this page is still the one on screen, so that nothing the user opened meanwhile is closed. */
export function closePage(page: Page): Promise<void> {
  return inTurn(() => (stack.at(-1) === page ? closeTop(1) : undefined))
}

/** A title often comes with an answer, where it may be missing. */
export function setTitle(title?: string, page = topPage.value) {
  if (page) page.title = String(title ?? '')
}

/** Opens the screen that the address names, and goes with the browser from then on. */
export function startPages(marks: Landmarks) {
  landmarks = marks
  const follow = () => inTurn(() => {})
  watchBrowser(() => void follow())
  addEventListener('pagehide', keepTold)
  return follow()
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

/* ---- what lies above a page ---- */

/**
 * Gives the page's content a class while this component floats over it, so that nothing stays hidden beneath.
 * A way out of the page, as a row of tabs, can be used also while the page waits.
 */
export function leaveRoom(name: string, isWayOut = false) {
  const page = inject(pageKey, undefined)
  for (const list of page ? [page.rooms, ...(isWayOut ? [page.waysOut] : [])] : []) {
    list.push(name)
    onScopeDispose(() => list.splice(list.indexOf(name), 1))
  }
}

/** Lets "back" close a sheet or a dialog before the page beneath it. */
export function closeOnBack(open: Ref<boolean>) {
  const page = inject(pageKey, undefined)
  takeBack(
    () => open.value && (!page || page === topPage.value),
    () => (open.value = false),
  )
}

/** Runs in place of the user's way back, by the browser or the title bar; `closePage` then leaves. */
export function onBack(handler: () => void) {
  const page = usePage()
  onMoment(page, 'back', handler)
  takeBack(() => page === topPage.value, handler)
}
