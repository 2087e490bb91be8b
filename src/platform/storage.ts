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

/** Synchronous key-value storage; what was never stored reads as "". */
export function getStorage<T = string>(key: string): T | '' {
  const text = memory.get(key) ?? inBrowser((storage) => storage.getItem(key))
  if (!text) return ''
  try {
    return JSON.parse(text) as T
  } catch {
    return text as T
  }
}

export function setStorage(key: string, value: unknown) {
  const text = JSON.stringify(value ?? '')
  const isKept = inBrowser((storage) => {
    storage.setItem(key, text)
    return true
  })
  if (isKept) return void memory.delete(key)
  removeStorage(key)
  memory.set(key, text)
}

export function removeStorage(key: string) {
  memory.delete(key)
  inBrowser((storage) => storage.removeItem(key))
}
