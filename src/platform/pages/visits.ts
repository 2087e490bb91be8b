import { createChannel, type Told } from '../channel'
import { getStorage, removeStorage, setTabStorage } from '../storage'
import { type Asked, type Page, stack } from './openPages'

/** The page that was last at each place of the browser's history; who goes there again speaks to its opener. */
export const visited: Page[] = []

/** What the open pages were told by their openers outlasts a reload, as phones short of memory make it. */
const toldKey = 'toldPages'
type ToldPages = Record<number, { fullPath: string; told: Told[] }>

const toldPages = () => getStorage<ToldPages>(toldKey) || {}

export function keepTold() {
  // What lies beneath an earlier reload waits there still.
  const known = Object.entries(toldPages()).filter(([place]) => Number(place) < (stack[0]?.place ?? 0))
  const told = stack.map(({ place, fullPath, opener }) => [place, { fullPath, told: opener.told() }])
  setTabStorage(toldKey, Object.fromEntries([...known, ...told]))
}

export function toldBefore(address: string, place: number): Asked {
  const page = toldPages()[place]
  if (page?.fullPath !== address) return {}
  const [mine, theirs] = createChannel()
  for (const [event, payload] of page.told) mine.emit(event, payload)
  return { opener: theirs }
}

/** Somebody else may go on from here. */
export function forgetVisits() {
  removeStorage(toldKey)
  visited.length = 0
}
