type Members = Record<string, unknown>

function isListOrRecord(value: unknown): value is Members {
  if (typeof value !== 'object' || value === null) return false
  const prototype: unknown = Object.getPrototypeOf(value)
  return Array.isArray(value) || prototype === Object.prototype || prototype === null
}

/** Copies lists and records; whatever else they hold, a function or a file, is shared with the source. */
export function deepCopy<T>(value: T): T {
  const copies = new Map<unknown, Members>()

  function copyOf(source: unknown): unknown {
    if (!isListOrRecord(source)) return source
    const known = copies.get(source)
    if (known) return known
    const copy = (Array.isArray(source) ? [] : {}) as Members
    copies.set(source, copy)
    for (const [key, member] of Object.entries(source)) copy[key] = copyOf(member)
    return copy
  }

  return copyOf(value) as T
}

/** True for nothing and for a text of white space only. */
export function isEmpty(value: unknown) {
  return value === undefined || value === null || (typeof value === 'string' && !value.trim())
}

/** Texts that a record keeps joined by commas or as a list; a number is a text of its own. */
export function textsOf(value: unknown): string[] {
  return Array.isArray(value) ? value.map(String) : isEmpty(value) ? [] : String(value).split(',')
}

/** "12kg"; without a value there is no text. */
export function withUnit(value: string | number | null | undefined, unit: string) {
  return isEmpty(value) ? '' : `${value}${unit}`
}

/** "¥12"; without a price there is no text. */
export const inYuan = (price: string | number | null | undefined) => (isEmpty(price) ? '' : `¥${price}`)

/** A record whose members are empty texts. */
export function blankTexts<Name extends string>(...names: Name[]) {
  return Object.fromEntries(names.map((name) => [name, ''])) as Record<Name, string>
}

/** Keeps the first item of each key value. */
export function noRepeat<T extends object>(list: readonly T[], key = 'id'): T[] {
  const seen = new Set<unknown>()
  return list.filter((item) => {
    const value: unknown = Reflect.get(item, key)
    return !seen.has(value) && seen.add(value)
  })
}
