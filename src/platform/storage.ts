import { emitEvent, onEvent } from './events'

/** What the browser doesn't keep, because it may not or is full, lasts as long as the app is open. */
const memory = new Map<string, string>()

type Place = 'localStorage' | 'sessionStorage'
const places = ['localStorage', 'sessionStorage'] as const

/** Asks the browser's own storage; nothing where it has none or refuses. */
function inBrowser<T>(place: Place, ask: (storage: Storage) => T): T | undefined {
  try {
    return ask(window[place])
  } catch {
    return undefined
  }
}

function textOf(key: string) {
  const read = (place: Place) => inBrowser(place, (storage) => storage.getItem(key))
  return memory.get(key) ?? read('localStorage') ?? read('sessionStorage')
}

function forget(key: string) {
  memory.delete(key)
  for (const place of places) inBrowser(place, (storage) => storage.removeItem(key))
}

/** Synchronous key-value storage; what was never stored reads as "". */
export function getStorage<T = string>(key: string): T | '' {
  const text = textOf(key)
  if (!text) return ''
  try {
    return JSON.parse(text) as T
  } catch {
    return text as T
  }
}

export const setStorage = (key: string, value: unknown) => store('localStorage', key, value)

/** Keeps a value only as long as the tab is open, reloads included, and shows it to no other tab. */
export const setTabStorage = (key: string, value: unknown) => store('sessionStorage', key, value)

function store(place: Place, key: string, value: unknown) {
  const text = JSON.stringify(value ?? '')
  if (text === textOf(key)) return
  const isKept = inBrowser(place, (storage) => {
    storage.setItem(key, text)
    return true
  })
  if (isKept) {
    memory.delete(key)
  } else {
    forget(key)
    memory.set(key, text)
  }
  emitEvent(changeOf(key))
}

export function removeStorage(key: string) {
  forget(key)
  emitEvent(changeOf(key))
}

/** Forgets everything but the values of these keys. */
export function clearStorage(kept: string[]) {
  const keys = places.flatMap((place) => inBrowser(place, (storage) => Object.keys(storage)) ?? [])
  for (const key of new Set([...memory.keys(), ...keys])) if (!kept.includes(key)) removeStorage(key)
}

/** Forgets what is kept only as long as the tab is open: all of it, or what has a key that begins so. */
export function clearTabStorage(start = '') {
  const keys = inBrowser('sessionStorage', (storage) => Object.keys(storage)) ?? []
  for (const key of keys) if (key.startsWith(start)) removeStorage(key)
}

const changeOf = (key: string) => `storage ${key}`

/** Hears of every change of a value, also by the app in another tab; inside a component only as long as that lives. */
export function onStorageChange(key: string, changed: () => void) {
  return onEvent(changeOf(key), changed)
}

addEventListener('storage', ({ key }) => key && emitEvent(changeOf(key)))

/** Hears when another tab has changed or taken away a value that was there. */
export function onChangeElsewhere(key: string, changed: () => void) {
  addEventListener('storage', (event) => event.key === key && event.oldValue && changed())
}
