import { createChannel, type Opener, type Told } from '../channel'
import { browserPlace } from '../history'
import { clearTabStorage, getStorage, onStorageChange, removeStorage, setTabStorage } from '../storage'
import { type Asked, type Page, stack, type Way } from './openPages'
import { placeOf } from './place'

/** The page that was last at each place of the browser's history; who goes there again speaks to its opener. */
export const visited: Page[] = []

/** What the open pages were told by their openers outlasts a reload, as phones short of memory make it. */
const toldKey = 'toldPages'
type ToldPages = Record<number, { fullPath: string; told: Told[]; way?: Way; name: string }>

const toldPages = () => getStorage<ToldPages>(toldKey) || {}

/** What screens have handed back to a page that the phone had ended beneath them, by the names of its ways there. */
const resultsKey = (from: string) => `${from} results`
const resultsFor = (from: string) => getStorage<Record<string, Told[]>>(resultsKey(from)) || {}

function handBack({ from, name }: Way, result: Told) {
  const { [name]: earlier = [], ...others } = resultsFor(from)
  setTabStorage(resultsKey(from), { ...others, [name]: [...earlier, result] })
}

/** Gives them once. */
export function takeResultsOf({ from, name }: Way) {
  const { [name]: found = [], ...others } = resultsFor(from)
  if (found.length) setTabStorage(resultsKey(from), others)
  return found
}

export const onResults = ({ from }: Way, changed: () => void) => onStorageChange(resultsKey(from), changed)
export const forgetResults = (from: string) => removeStorage(resultsKey(from))

/** The ends of such screens, as long as nobody else may have gone on from here. */
const orphans = new Set<Opener>()

export function keepTold() {
  // What lies beneath an earlier reload waits there still.
  const known = Object.entries(toldPages()).filter(([place]) => Number(place) < (stack[0]?.place ?? 0))
  const told = stack.map((page) => {
    const { place, fullPath, opener, way } = page
    return [place, { fullPath, told: opener.told(), way, name: placeOf(page) }]
  })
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

/** Forgets what waits for screens that a reload had closed and that the user has left behind him without another look. */
export function forgetPassed() {
  for (const [place, { name }] of Object.entries(toldPages()))
    if (Number(place) > browserPlace() && !visited[Number(place)]) clearTabStorage(name)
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
