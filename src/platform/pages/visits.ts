import { createChannel, type Opener, type Told } from '../channel'
import { browserPlace } from '../history'
import { clearTabStorage, getStorage, removeStorage, setTabStorage } from '../storage'
import { type Asked, type Page, stack, type Way } from './openPages'
import { placeOf } from './place'
import { handBack } from './results'

/** The page that was last at each place of the browser's history; who goes there again speaks to its opener. */
export const visited: Page[] = []

/** What the open pages were told by their openers outlasts a reload, as phones short of memory make it. */
const toldKey = 'toldPages'
type ToldPages = Record<number, { fullPath: string; told: Told[]; way?: Way; name: string }>

const toldPages = () => getStorage<ToldPages>(toldKey) || {}

/** The ends of screens whose page the phone had ended beneath, as long as nobody else may have gone on from here. */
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
  const pages = toldPages()
  const isPassed = (place: number) => place > browserPlace() && !visited[place] && pages[place].name
  const passed = Object.keys(pages).map(Number).filter(isPassed)
  if (!passed.length) return
  for (const place of passed) {
    clearTabStorage(pages[place].name)
    // The next one of its kind is another visit.
    pages[place].name = ''
  }
  setTabStorage(toldKey, pages)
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
