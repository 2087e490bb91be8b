import { ref, type Ref } from 'vue'
import type { ApiResponse } from '@/api/types'

interface Service<T> {
  read: () => Promise<ApiResponse<T>> | undefined
  write: (patch: Partial<T>, record: Partial<T>) => Promise<ApiResponse>
}

/**
 * A record of the back end that a screen shows and changes bit by bit. Reading and saving take turns,
 * so that no late answer brings back what the user has just replaced.
 */
export function keptRecord<T extends object>({ read, write }: Service<T>) {
  const record = ref() as Ref<Partial<T> | undefined>
  let last: Promise<unknown> = Promise.resolve()

  function inTurn(step: () => Promise<void>) {
    const turn = last.then(step)
    last = turn.catch(() => {})
    return turn
  }

  return {
    record,
    load: () =>
      inTurn(async () => {
        const reply = await read()?.catch(() => undefined)
        if (reply?.success) record.value = reply.result ?? {}
      }),
    /** Without a patch, saves what the user has typed into the record. */
    save: (patch: Partial<T> = {}) =>
      inTurn(async () => {
        const { success } = await write(patch, { ...record.value, ...patch })
        if (success) record.value = { ...record.value, ...patch } as Partial<T>
      }),
    /** Settles when everything asked for until now is done. */
    settled: () => last,
  }
}
