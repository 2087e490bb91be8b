/** Synchronous key-value storage; what was never stored reads as "". */
export function getStorage<T = string>(key: string): T | '' {
  const text = localStorage.getItem(key)
  if (text === null) return ''
  try {
    return JSON.parse(text) as T
  } catch {
    return text as T
  }
}

export function setStorage(key: string, value: unknown) {
  localStorage.setItem(key, JSON.stringify(value ?? ''))
}

export function removeStorage(key: string) {
  localStorage.removeItem(key)
}
