import { type Channel, createChannel, type Told } from '../channel'
import { getStorage, removeStorage, setTabStorage } from '../storage'
import { type Asked, type Page, stack } from './openPages'

/** The page that was last at each place of the browser's history; who goes there again speaks to its opener. */
export const visited: Page[] = []

/** What the open pages were told by their openers outlasts a reload, as phones short of memory make it. */
const toldKey = 'toldPages'
type ToldPages = Record<number, { fullPath: string; told: Told[]; way?: string }>

const toldPages = () => getStorage<ToldPages>(toldKey) || {}

/** Screens that came back without their openers, by their places: the way that led to each, and its opener's end. */
export const reopened = new Map<number, { way?: string; channel: Channel }>()

export function keepTold() {
  // What lies beneath an earlier reload waits there still.
  const known = Object.entries(toldPages()).filter(([place]) => Number(place) < (stack[0]?.place ?? 0))
  const told = stack.map(({ place, fullPath, opener, way }) => [place, { fullPath, told: opener.told(), way }])
  setTabStorage(toldKey, Object.fromEntries([...known, ...told]))
}

export function toldBefore(address: string, place: number): Asked {
  const page = toldPages()[place]
  if (page?.fullPath !== address) return {}
  const [mine, theirs] = createChannel()
  for (const [event, payload] of page.told) mine.emit(event, payload)
  reopened.set(place, { way: page.way, channel: mine })
  return { opener: theirs, way: page.way }
}

/** The place of a screen that a reload has closed beneath the open ones. */
export function placeBeneath(route: string) {
  const closed = Object.entries(toldPages()).filter(([place]) => Number(place) < (stack[0]?.place ?? 0))
  const found = closed.findLast(([, { fullPath }]) => fullPath.split('?')[0] === `/${route}`)
  return found && Number(found[0])
}

/** Somebody else may go on from here. */
export function forgetVisits() {
  removeStorage(toldKey)
  reopened.clear()
  visited.length = 0
}
