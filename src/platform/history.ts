/**
 * The browser's place in its history, counted from the app's first entry.
 * What lies open above a page has an entry of its own, half a step further.
 */
let place = -1

/** The place of the page's entry. */
export const browserPlace = () => Math.floor(place)
export const isOnLayer = () => place > browserPlace()

type Write = 'pushState' | 'replaceState'

function write(method: Write, next: number, address?: string) {
  try {
    history[method]({ place: next }, '', address && `#${address}`)
    place = next
  } catch {
    // Some browsers take only so many in a short time; the screen opens all the same.
  }
}

/** Gives the present entry an address. */
export const renameEntry = (address: string) => write('replaceState', place, address)

/** Adds an entry after the page's, in place of a layer's. */
export const addEntry = (address: string) =>
  write(isOnLayer() ? 'replaceState' : 'pushState', browserPlace() + 1, address)

export const addLayerEntry = () => write('pushState', place + 0.5)

export const browserAddress = () => location.hash.slice(1)

/** An entry that the app did not write itself, as that of a typed address, follows the last one. */
function readPlace() {
  const entry = history.state as { place: number } | null
  if (entry) place = entry.place
  else write('replaceState', browserPlace() + 1)
}

/** Tells each time the browser has gone to another entry, whoever sent it there. */
export function watchBrowser(moved: () => void) {
  readPlace()
  addEventListener('popstate', () => {
    readPlace()
    moved()
  })
}

/** Takes the browser back to an earlier entry, as far as it still knows it. */
export async function returnTo(target: number) {
  while (place > target && (await travel(target - place)));
}

/**
 * Sends the browser to another of the app's entries and tells whether it moved. Pages inside a web view
 * leave entries between them: a browser that can't skip those goes through them one by one, unheard.
 */
export function travel(distance: number): Promise<boolean> {
  const steps = Math.floor(distance)
  return new Promise((resolve) => {
    addEventListener('popstate', () => resolve(true), { once: true })
    const hasWebView = Boolean(document.querySelector('iframe'))
    setTimeout(() => resolve(hasWebView), hasWebView ? 500 : 1000)
    if (!('navigation' in window)) return history.go(steps)
    const entry = navigation.entries()[navigation.currentEntry!.index + steps]
    if (!entry) return resolve(false)
    // The user may be faster; then his way counts.
    const { committed, finished } = navigation.traverseTo(entry.key)
    void Promise.allSettled([committed, finished])
  })
}
