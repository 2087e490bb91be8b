/** Tables in memory. Each starts as a copy of its sample rows, which also serve as its name. */
export class Store {
  #tables = new Map<readonly object[], object[]>()

  rows<T extends object>(sample: readonly T[]): T[] {
    if (!this.#tables.has(sample)) this.#tables.set(sample, structuredClone(sample) as T[])
    return this.#tables.get(sample) as T[]
  }
}

let count = 0

export function newId() {
  count += 1
  return `${Date.now()}${String(count).padStart(6, '0')}`
}
