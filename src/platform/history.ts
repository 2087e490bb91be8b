/** The browser's place in its history, counted from the app's first entry. */
let place = -1

export const browserPlace = () => place

/** An entry that the app did not write itself, as that of a typed address, follows the last one. */
function readPlace() {
  place = (history.state as { place?: number } | null)?.place ?? place + 1
  history.replaceState({ place }, '')
}

/** Tells each time the browser has gone to another entry, whoever sent it there. */
export function watchBrowser(moved: () => void) {
  readPlace()
  addEventListener('popstate', () => {
    readPlace()
    moved()
  })
}

export function browserAddress() {
  return location.hash.slice(1)
}

/** Gives the present entry an address. */
export function renameEntry(address: string) {
  history.replaceState({ place }, '', `#${address}`)
}

/** Adds an entry after the present one. */
export function addEntry(address: string) {
  history.pushState({ place: ++place }, '', `#${address}`)
}

/** Takes the browser back to an earlier entry, as far as it still knows it. */
export async function returnTo(target: number) {
  while (place > target && (await travel(target - place)));
}

/**
 * Sends the browser to another of the app's entries and tells whether it moved. Pages inside a web view
 * leave entries between them: a browser that can't skip those goes through them one by one, unheard.
 */
export function travel(steps: number): Promise<boolean> {
  return new Promise((resolve) => {
    addEventListener('popstate', () => resolve(true), { once: true })
    setTimeout(() => resolve(Boolean(document.querySelector('iframe'))), 1000)
    if (!('navigation' in window)) return history.go(steps)
    const entry = navigation.entries()[navigation.currentEntry!.index + steps]
    if (!entry) return resolve(false)
    // The user may be faster; then his way counts.
    const { committed, finished } = navigation.traverseTo(entry.key)
    void Promise.allSettled([committed, finished])
  })
}
