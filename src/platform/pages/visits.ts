import { createChannel, type Opener, type Told } from '../channel'
import { getStorage, onStorageChange, removeStorage, setTabStorage } from '../storage'
import { type Asked, type Page, stack } from './openPages'

/** The page that was last at each place of the browser's history; who goes there again speaks to its opener. */
export const visited: Page[] = []

/** What the open pages were told by their openers outlasts a reload, as phones short of memory make it. */
const toldKey = 'toldPages'
type ToldPages = Record<number, { fullPath: string; told: Told[]; way?: string }>

const toldPages = () => getStorage<ToldPages>(toldKey) || {}

/** What screens have handed back to pages that the phone had ended beneath them, by the ways that had led there. */
const resultsKey = 'results'
const results = () => getStorage<Record<string, Told[]>>(resultsKey) || {}

function handBack(way: string, result: Told) {
  const { [way]: earlier = [], ...others } = results()
  setTabStorage(resultsKey, { ...others, [way]: [...earlier, result] })
}

/** Gives them once. */
export function takeResultsOf(way: string) {
  const { [way]: found = [], ...others } = results()
  if (found.length) setTabStorage(resultsKey, others)
  return found
}

export const onResults = (changed: () => void) => onStorageChange(resultsKey, changed)

/** The ends of such screens, as long as nobody else may have gone on from here. */
const orphans = new Set<Opener>()

export function keepTold() {
  // What lies beneath an earlier reload waits there still.
  const known = Object.entries(toldPages()).filter(([place]) => Number(place) < (stack[0]?.place ?? 0))
  const told = stack.map(({ place, fullPath, opener, way }) => [place, { fullPath, told: opener.told(), way }])
  setTabStorage(toldKey, Object.fromEntries([...known, ...told]))
}

export function toldBefore(address: string, place: number): Asked {
  const page = toldPages()[place]
  if (page?.fullPath !== address) return {}
  const { told, way } = page
  const [mine, opener] = createChannel()
  for (const [event, payload] of told) mine.emit(event, payload)
  orphans.add(opener)
  opener.emit = (event, payload) => {
    if (way && orphans.has(opener)) handBack(way, [event, payload])
  }
  return { opener, way }
}

/** The place of a screen that a reload has closed beneath the open ones. */
export function placeBeneath(route: string) {
  const closed = Object.entries(toldPages()).filter(([place]) => Number(place) < (stack[0]?.place ?? 0))
  const found = closed.findLast(([, { fullPath }]) => fullPath.split('?')[0] === `/${route}`)
  return found && Number(found[0])
}

export function endVisits() {
  orphans.clear()
  visited.length = 0
}

/** Somebody else may go on from here. */
export function forgetVisits() {
  removeStorage(toldKey)
  endVisits()
}
