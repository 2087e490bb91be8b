/*
 * Reads and switches one mark that a user sets on a news article. check asks the back end for the
 * flag; toggle posts the change, then moves the flag and the count locally and checks again.
 * Nothing is requested until the caller runs one of them.
 */
import { ref } from 'vue'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'

const path = '/module/default/news/portal/news-api/operation'

const kinds = {
  like: { ask: 'isLike', asks: 'get', put: 'like', drop: 'cancelLike', word: '点赞' },
  collect: { ask: 'isCollected', asks: 'post', put: 'collect', drop: 'cancelCollect', word: '收藏' },
  share: { ask: 'isShare', asks: 'get', put: '', drop: '', word: '' },
} as const

const quietly = { formData: true, showLoading: false }

/** Whether the user likes, collected or shared an article, and how that has changed the article's count. */
export function newsMark(kind: keyof typeof kinds, newsId: string) {
  const { ask, asks, put, drop, word } = kinds[kind]
  const isOn = ref(false)
  const change = ref(0)

  async function check() {
    const { result } = await $http[asks]<{ value: boolean } | null>(`${path}/${ask}`, { newsId }, null, quietly)
    isOn.value = Boolean(result?.value)
  }

  async function toggle() {
    // Taken once before the post, so path, toast and count agree: from liked, it posts cancelLike
    // and change goes from 0 to -1.
    const wasOn = isOn.value
    await $http.post(`${path}/${wasOn ? drop : put}`, { newsId }, null, { formData: true })
    $toast.showToast(`${wasOn ? '取消' : ''}${word}成功`)
    isOn.value = !wasOn
    change.value += wasOn ? -1 : 1
    await check()
  }

  return { isOn, change, check, toggle }
}
