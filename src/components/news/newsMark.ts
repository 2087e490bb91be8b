import { ref } from 'vue'
import { noChange, path, pathTo } from '@/api/path'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { ifAnswered } from '@/utils/reply'

const operation = path<{ value: boolean }>()('/module/default/news/portal/news-api/operation')

const kinds = {
  like: { ask: pathTo(operation, 'isLike'), asks: 'get', put: 'like', drop: 'cancelLike', word: '点赞' },
  collect: {
    ask: noChange(pathTo(operation, 'isCollected')),
    asks: 'post',
    put: 'collect',
    drop: 'cancelCollect',
    word: '收藏',
  },
  share: { ask: pathTo(operation, 'isShare'), asks: 'get', put: '', drop: '', word: '' },
} as const

const quietly = { formData: true, showLoading: false }

/** Whether the user likes, collected or shared an article, and how that has changed the article's count. */
export function newsMark(kind: keyof typeof kinds, newsId: string) {
  const { ask, asks, put, drop, word } = kinds[kind]
  const isOn = ref(false)
  const change = ref(0)

  /** The newest question, whose answer alone counts. */
  let question: Promise<unknown> | undefined
  let isTurning = false

  async function check() {
    const asked = $http[asks](ask, { newsId }, null, quietly)
    question = asked
    const { result } = await asked
    if (asked === question) isOn.value = Boolean(result?.value)
  }

  async function turn() {
    const wasOn = isOn.value
    // Who taps before the answer may have marked the article long ago, and has what he wants.
    if (question) await ifAnswered(question)
    if (isOn.value !== wasOn) return
    await $http.post(pathTo(operation, wasOn ? drop : put), { newsId }, null, { formData: true })
    $toast.showToast(`${wasOn ? '取消' : ''}${word}成功`)
    isOn.value = !wasOn
    change.value += wasOn ? -1 : 1
  }

  async function toggle() {
    if (isTurning) return
    isTurning = true
    await turn().finally(() => (isTurning = false))
    await check()
  }

  return { isOn, change, check, toggle }
}
