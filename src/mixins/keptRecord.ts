import type { ApiResponse } from '@/api/types'
import { takeResults } from '@/platform/pages'
import type { RequestOptions } from '@/utils/http'
import { answerTo } from './answer'

interface Service<T> {
  read: () => Promise<Partial<T>>
  write: (changes: Partial<T>, options: RequestOptions) => Promise<ApiResponse>
}

/**
 * While a page is set up: a record of the back end that it shows and changes bit by bit. Reading and saving take turns,
 * so that no late answer brings back what the user has just replaced.
 */
export function keptRecord<T extends object>({ read, write }: Service<T>) {
  /** What the back end holds, as far as this screen knows. */
  let stored: Partial<T> = {}
  let last: Promise<unknown> = Promise.resolve()

  function inTurn<Result>(step: () => Promise<Result>) {
    const turn = last.then(step)
    // Whoever has asked hears of a failure.
    last = turn.catch(() => {})
    return turn
  }

  const record = answerTo<Partial<T>>(() =>
    inTurn(async () => {
      stored = await read()
      return stored
    }),
  )

  // A sign-in that has run out shows at the first question; a change would be lost to it.
  takeResults({ isReady: () => record.state === 'there' })

  /** What the user has typed into the record since it was stored. */
  const typed = () =>
    Object.fromEntries(
      Object.entries(record.value ?? {}).filter(([key, value]) => value !== stored[key as keyof T]),
    ) as Partial<T>

  return {
    record,
    type: (text: Partial<T>) => void (record.value = { ...record.value, ...text }),
    /** Saves a change together with what has been typed. */
    save: (change?: Partial<T>) =>
      inTurn(async () => {
        const changes = { ...typed(), ...change }
        // The tap that leaves a field saves it; a mask would catch that tap.
        await write(changes, { showLoading: Boolean(change) })
        stored = { ...stored, ...changes }
        record.value = { ...record.value, ...change }
      }),
    /** Settles when everything asked for until now is done. */
    settled: () => last,
  }
}
