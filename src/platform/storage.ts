import { emitEvent, onEvent } from './events'

/** What the browser doesn't keep, because it may not or is full, lasts as long as the app is open. */
const memory = new Map<string, string>()

/** Asks the browser's own storage; nothing where it has none or refuses. */
function inBrowser<T>(ask: (storage: Storage) => T): T | undefined {
  try {
    return ask(localStorage)
  } catch {
    return undefined
  }
}

const textOf = (key: string) => memory.get(key) ?? inBrowser((storage) => storage.getItem(key))

function forget(key: string) {
  memory.delete(key)
  inBrowser((storage) => storage.removeItem(key))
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

export function setStorage(key: string, value: unknown) {
  const text = JSON.stringify(value ?? '')
  if (text === textOf(key)) return
  const isKept = inBrowser((storage) => {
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

const changeOf = (key: string) => `storage ${key}`

/** Hears of every change of a value, also by the app in another tab; inside a component only as long as that lives. */
export function onStorageChange(key: string, changed: () => void) {
  return onEvent(changeOf(key), changed)
}

addEventListener('storage', ({ key }) => key && emitEvent(changeOf(key)))
