import { onMounted, reactive, watch } from 'vue'
import type { ApiResponse } from '@/api/types'
import { takeResults } from '@/platform/pages'
import type { RequestOptions } from '@/utils/http'
import { answerTo } from './answer'
import { keepTyped } from './keepTyped'

interface Service<T> {
  read: () => Promise<Partial<T>>
  write: (changes: Partial<T>, options: RequestOptions) => Promise<ApiResponse>
}

/**
 * While a page is set up: a record of the back end that it shows and changes bit by bit. Reading and saving take turns,
 * so that no late answer brings back what the user has just replaced. What he has typed and nobody has taken is saved
 * when he comes back, from the login above all.
 */
export function keptRecord<T extends object>({ read, write }: Service<T>) {
  /** What the user has typed and the back end doesn't hold yet. */
  const typed = reactive({}) as Partial<T>
  const { send } = keepTyped([typed])
  let last: Promise<unknown> = Promise.resolve()

  function inTurn<Result>(step: () => Promise<Result>) {
    const turn = last.then(step)
    // Whoever has asked hears of a failure.
    last = turn.catch(() => {})
    return turn
  }

  const record = answerTo<Partial<T>>(() => inTurn(async () => ({ ...(await read()), ...typed })))
  const isThere = () => record.state === 'there'

  // A sign-in that has run out shows at the first question; a change would be lost to it.
  takeResults(isThere)

  const save = (change?: Partial<T>) =>
    inTurn(async () => {
      const changes = { ...typed, ...change }
      // The tap that leaves a field saves it; a mask would catch that tap.
      await send(() => write(changes, { showLoading: Boolean(change) }))
      for (const key of Object.keys(typed) as (keyof T)[]) if (typed[key] === changes[key]) delete typed[key]
      record.value = { ...record.value, ...change }
    })

  onMounted(() => {
    if (Object.keys(typed).length) watch(isThere, () => save(), { once: true, flush: 'post' })
  })

  return {
    record,
    type(text: Partial<T>) {
      Object.assign(typed, text)
      record.value = { ...record.value, ...text }
    },
    /** Saves a change together with what has been typed. */
    save,
    /** Settles when everything asked for until now is done. */
    settled: () => last,
  }
}
