/** What the chat client keeps on the phone: messages that have not gone out yet, and notes on messages. */
type Table = 'unsent' | 'notes'

let opening: Promise<IDBDatabase> | undefined

function open() {
  return new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('chat')
    request.onupgradeneeded = () => {
      request.result.createObjectStore('unsent' satisfies Table)
      request.result.createObjectStore('notes' satisfies Table)
    }
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

async function run<T>(table: Table, mode: IDBTransactionMode, work: (store: IDBObjectStore) => IDBRequest<T>) {
  opening ??= open()
  const request = work((await opening).transaction(table, mode).objectStore(table))
  return new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error)
  })
}

/** Everything kept for an account, in the order of the ids. */
export function kept(table: Table, account: string): Promise<unknown[]> {
  return run(table, 'readonly', (store) => store.getAll(IDBKeyRange.bound([account], [account, []])))
}

export function keep(table: Table, account: string, id: string, value: unknown) {
  return run(table, 'readwrite', (store) => store.put(value, [account, id]))
}

export function forget(table: Table, account: string, id: string) {
  return run(table, 'readwrite', (store) => store.delete([account, id]))
}

/** Empties the phone of what every account has kept here. */
export async function forgetAll() {
  for (const table of ['unsent', 'notes'] as const) await run(table, 'readwrite', (store) => store.clear())
}
