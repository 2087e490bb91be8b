import { type Component, shallowReactive } from 'vue'
import groups from 'virtual:screens'
import { parseQuery } from '../address'
import { createChannel } from '../channel'
import { fetchCode } from '../code'
import type { ShownRoute } from '../routes'
import type { Asked, Page } from './openPages'

export interface Screen {
  route: ShownRoute
  load: () => Promise<{ default: Component }>
}

export interface Landmarks {
  /** The screen behind the bare address "/". */
  entry: string
  /** Where "back" leads when nothing lies beneath. */
  home: string
}

export const landmarks: Landmarks = { entry: '', home: '' }

type LoadHook = (page: Page, screen: Component) => void
const loadHooks: LoadHook[] = []

/** Runs for every screen when it loads, before the screen's own handlers. */
export function beforeEveryLoad(hook: LoadHook) {
  loadHooks.push(hook)
}

export async function findScreen(address: string): Promise<Screen | undefined> {
  const path = address.split('?')[0]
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
  return { route: { frame: {}, meta: { pagePath } }, load: () => Promise.reject(error) }
}

/** Fetches the code of a screen that the user will probably open next. */
export async function prepareScreen(address: string) {
  // What the user sees now comes first.
  await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
  const screen = await findScreen(address)
  // Without the network it comes when it opens.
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

let lastId = 0

export function createPage(
  { route, load }: Screen,
  fullPath: string,
  { opener = createChannel()[0], listener, way }: Asked = {},
): Page {
  const page: Page = shallowReactive({
    id: ++lastId,
    route: route.meta.pagePath.replace(/^\//, ''),
    fullPath,
    query: parseQuery(fullPath.split('?').slice(1).join('?')),
    frame: route.frame,
    opener,
    listener,
    way,
    hooks: { show: new Set(), hide: new Set(), reachBottom: new Set(), back: new Set() },
    title: route.frame.navigationBarTitleText ?? '',
    rooms: shallowReactive([]),
    waysOut: shallowReactive([]),
    place: 0,
    async load() {
      const { default: screen } = await load()
      for (const hook of loadHooks) hook(page, screen)
      return screen
    },
  })
  return page
}
