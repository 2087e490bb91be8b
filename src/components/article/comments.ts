import { computed, ref, shallowRef } from 'vue'
import { $isZlb } from '@/api/config'
import { newsApi, type NewsComment } from '@/api/modules/news'
import { answerTo } from '@/mixins/answer'
import { $toast } from '@/utils/feedback'
import { $http, type RequestOptions } from '@/utils/http'
import { ownInfo } from '@/utils/member'
import { recordsIn } from '@/utils/recordsIn'
import { ifAnswered } from '@/utils/reply'
import { encForName } from '@/utils/zlbUtils'

/** So many replies come at a time. */
const REPLIES = 5
/** So many comments are listed. */
const COMMENTS = 99

export const nameOf = (name?: string) => name || '未设置昵称'
/** Inside the government-service host nobody reads whole names. */
export const shownName = (name?: string) => (name && $isZlb ? encForName(name) : nameOf(name))

/** What readers say about an article, the newest first, as far as it has been asked for. */
export function newsComments(newsId: string) {
  const commentNum = ref(0)
  const comments = ref<NewsComment[]>([])
  /** The comment that the next text answers. */
  const answered = shallowRef<NewsComment>()

  const firstPage = answerTo(async () => {
    const { result } = await $http.get(newsApi.getComment, { newsId, pageNo: 1, pageSize: COMMENTS })
    commentNum.value = result?.total ?? 0
    comments.value = recordsIn(result)
    return result
  })

  async function askReplies(query: Record<string, unknown>, options?: RequestOptions) {
    return recordsIn((await $http.get(newsApi.getCommentReply, query, null, options)).result)
  }

  async function showMore(comment: NewsComment) {
    const replies = comment.replies ?? []
    const known = new Set(replies.map(({ id }) => id))
    let pageNo = comment.replyNumber <= REPLIES ? 1 : Math.floor(replies.length / REPLIES) + 1
    let page: NewsComment[]
    let fresh: NewsComment[]
    // Others may have answered meanwhile: what is known has moved onto later pages, and goes on behind its last one.
    do {
      page = await askReplies({ newsId, commentId: comment.id, pageNo: pageNo++, pageSize: REPLIES })
      fresh = page.slice(page.findLastIndex(({ id }) => known.has(id)) + 1)
    } while (!fresh.length && page.length === REPLIES)
    comment.replies = [...replies, ...fresh]
    if (!fresh.length) comment.replyNumber = comment.replies.length
  }

  /** Comments whose like is on its way: a second tap would count twice. */
  const toggling = new Set<string>()

  async function toggleLike(comment: NewsComment) {
    if (toggling.has(comment.id)) return
    toggling.add(comment.id)
    await turnLike(comment).finally(() => toggling.delete(comment.id))
  }

  /** The back end decides which way it goes: the comment may have been liked on another phone. */
  async function turnLike(comment: NewsComment) {
    const { id } = comment
    const { result } = await $http.get(newsApi.getCommentIsLike, { id })
    const isLiked = Boolean(result?.value)
    if (isLiked) await $http.delete(newsApi.cancelCommentLike, { id }, null, { formData: true })
    else await $http.get(newsApi.likeComment, { id })
    $toast.showToast(isLiked ? '取消点赞成功' : '点赞成功')
    comment.isLike = !isLiked
    // A like from another phone may not be in the count yet.
    comment.likeCount = Math.max(0, (comment.likeCount ?? 0) + (isLiked ? -1 : 1))
  }

  async function remove({ id }: NewsComment) {
    await $http.delete(newsApi.deleteComment, { id }, null, { formData: true })
    $toast.showToast('删除成功')
    comments.value = comments.value.filter((comment) => comment.id !== id)
    commentNum.value--
  }

  /**
   * What stands above the known ones since the user has written; mostly his text alone, which is written even if it
   * can't be fetched back. Somebody else's may be newer.
   */
  async function written(ask: (pageSize: number) => Promise<NewsComment[]>, known: NewsComment[] = []) {
    let newest = (await ifAnswered(ask(1))) ?? []
    if (newest.length && newest[0].sourceId !== ownInfo().id) newest = (await ifAnswered(ask(COMMENTS))) ?? newest
    const ids = new Set(known.map(({ id }) => id))
    const end = newest.findIndex(({ id }) => ids.has(id))
    return end < 0 ? newest : newest.slice(0, end)
  }

  async function reply({ id: commentId }: NewsComment, content: string) {
    await $http.post(newsApi.replyComment, { commentId, content })
    $toast.showToast('评论成功')
    const comment = comments.value.find(({ id }) => id === commentId)
    if (!comment) return
    const fresh = await written((pageSize) => askReplies({ commentId, pageSize }, { quiet: true }), comment.replies)
    comment.replyNumber += fresh.length
    comment.replies = [...fresh, ...(comment.replies ?? [])]
  }

  async function askNewest(pageSize: number) {
    return recordsIn((await $http.get(newsApi.getComment, { newsId, pageSize }, null, { quiet: true })).result)
  }

  async function comment(content: string) {
    await $http.post(newsApi.commentNews, { content, newsId })
    $toast.showToast('评论成功')
    const fresh = await written(askNewest, comments.value)
    commentNum.value += fresh.length
    comments.value = [...fresh, ...comments.value]
  }

  return {
    commentNum,
    comments,
    answered,
    commentName: computed(() => answered.value && nameOf(answered.value.sourceName)),
    firstPage,
    showMore,
    toggleLike,
    remove,
    send: (content: string) => (answered.value ? reply(answered.value, content) : comment(content)),
  }
}
