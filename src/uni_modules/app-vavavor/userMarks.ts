import { reactive } from 'vue'
import { type ReactionType, vavavor } from '@/api/modules/farmerServices'
import type { ApiResponse } from '@/api/types'
import { dial } from '@/utils/dial'
import { $http } from '@/utils/http'
import { ifAnswered } from '@/utils/reply'

export interface MarkedRecord {
  id: string
  type: ReactionType
}

/** How a mark is set and taken back. */
const operations = {
  hasLike: [vavavor.like, vavavor.cancelLike],
  hasDisgust: [vavavor.disgust, vavavor.cancelDisgust],
  hasCollect: [vavavor.collect, vavavor.cancelCollect],
} as const

type Mark = keyof typeof operations

const asForm = { formData: true }

/**
 * What the signed-in person has marked on a record. Each request names the record as it is at that moment;
 * a mark changes when the back end has agreed, and then the answer is true.
 */
export function userMarks(record: () => MarkedRecord) {
  const marks = reactive({ hasRead: false, hasLike: false, hasDisgust: false, hasCollect: false })

  /** The HTTP client tells the user about a refusal. */
  async function put(mark: keyof typeof marks, on: boolean, path: string) {
    const { id: otherId, type: otherType } = record()
    const reply = await ifAnswered($http.post(path, on ? { otherId, otherType } : { otherId }, null, asForm))
    if (reply) marks[mark] = on
    return Boolean(reply)
  }

  function turn(mark: Mark) {
    const [set, takeBack] = operations[mark]
    return marks[mark] ? put(mark, false, takeBack) : put(mark, true, set)
  }

  /** Nobody likes and dislikes the same thing. */
  function judge(mark: Mark, opposite: Mark) {
    if (!marks[mark] && marks[opposite]) void turn(opposite)
    return turn(mark)
  }

  async function check(mark: Mark, question: Promise<ApiResponse<{ value?: boolean } | null>>) {
    const reply = await ifAnswered(question)
    marks[mark] = reply?.result?.value ?? false
  }

  return {
    marks,
    read: async () => !marks.hasRead && put('hasRead', true, vavavor.read),
    like: () => judge('hasLike', 'hasDisgust'),
    disgust: () => judge('hasDisgust', 'hasLike'),
    collect: () => turn('hasCollect'),
    checkLike: () => check('hasLike', $http.get(vavavor.isLike, { otherId: record().id })),
    checkDisgust: () => check('hasDisgust', $http.get(vavavor.isDisgust, { otherId: record().id })),
    checkCollect: () =>
      check('hasCollect', $http.post(`${vavavor.isCollect}?otherId=${encodeURIComponent(record().id)}`)),
    contact: dial,
  }
}
