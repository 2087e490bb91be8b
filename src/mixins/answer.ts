import { shallowReactive } from 'vue'
import { Refusal } from '@/platform/refusal'
import { reportFault } from '@/utils/reply'

export interface Answer<T> {
  state: 'waiting' | 'failed' | 'empty' | 'there'
  value: T | undefined
  /** What the back end said when it refused. */
  refusal?: string
  /** Asks, also once more after a failure; what is shown stays until the new answer is there. */
  ask(): Promise<void>
}

/**
 * One thing that the back end is asked for, as `answer-view` shows it: only the newest question's answer counts.
 * The question fails when nothing came; whoever asks has told the user then.
 */
export function answerTo<T>(question: () => Promise<T | null | undefined>): Answer<T> {
  let newest = 0

  const answer: Answer<T> = shallowReactive({
    state: 'waiting',
    value: undefined,
    async ask() {
      const number = ++newest
      if (answer.state !== 'there') answer.state = 'waiting'
      let value: T | null | undefined
      let hasFailed = false
      let refusal: string | undefined
      try {
        value = await question()
      } catch (reason) {
        if (reason instanceof Refusal) refusal = reason.message
        else reportFault(reason)
        hasFailed = true
      }
      if (number !== newest) return
      answer.refusal = refusal
      if (!hasFailed) answer.value = value ?? undefined
      answer.state = hasFailed ? 'failed' : isNothing(value) ? 'empty' : 'there'
    },
  })
  return answer
}

/** An answer without anything to show. */
export const isNothing = (value: unknown): value is null | undefined =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && !value.length)
