/*
 * Stores comments and their replies in one flat list and serves them under any path that
 * commenting is given. A reply is a comment with a commentId, which keeps it out of an article's
 * main list. Reading goes through pageShown and shown, which look up the author, likes and replies
 * at that moment; writing goes through write, for comments and replies alike. The sample threads
 * are flattened into the list when the module loads.
 */
import type { NewsComment } from '@/api/modules/news'
import { type Area, type Call, Refusal } from '../../call'
import { countMarks, isMarked, marking } from '../../marks'
import { add, find, pageOf, remove } from '../../operations'
import { people } from '../../people'
import { noteKnown } from '../../sent'
import { pick, rows } from '../../data/sample'
import { timeText } from '../../time'
import { news } from './news'

interface Comment {
  id: string
  newsId: string
  /** The comment that this one answers. */
  commentId?: string
  /** Whom it answers. */
  targetName?: string
  createBy: string
  content: string
  createTime: string
  likes: number
}

/**
 * Sample times count back from the moment the module loads.
 */
const minutesAgo = (minutes: number) => timeText(Date.now() - minutes * 60_000)

/** A conversation under an article, the newest comment first: who wrote what, and what was answered. */
type Thread = [author: string, content: string, answers?: [author: string, content: string][]]

const wishes = [
  '感谢分享，收藏了慢慢看。',
  '我家棚里也是这个情况，照着做果然好多了！',
  '能不能出个视频讲一讲？',
  '价格要是再稳一点就好了。',
  '请问哪里可以领到种植手册？',
  '支持本地产业，越办越好！',
]

/**
 * Of these twelve answers a page of comments carries only the first stored one; the others come
 * through page-comment-reply.
 */
const questions: Thread = [
  '106',
  '请问专家：紫茎禾芷叶尖发黄，浇水也不少，是缺肥还是根的问题？我这边连着下了半个月雨，地里排水不太好，隔壁两户也是这样，大家都说法不一，想听听到底该先做什么。',
  rows(12, (index): [string, string] => [
    pick(['1015', '106', '102', '109'], index),
    pick(
      [
        '先挖开看看根，发褐就是沤根。',
        '挖了，有几株根是褐的。',
        '我去年也遇到过，开沟排水后就缓过来了。',
        '排水后再用一次生根肥。',
      ],
      index,
    ),
  ]),
]

/**
 * The keys are article ids, and the place of a thread decides its comment's id, age and likes.
 */
const threads: Record<string, Thread[]> = {
  '10001': [
    ['102', '首批鲜菜走得很顺，感谢大家支持！', [['101', '祝生意兴隆！']]],
    questions,
    ['999', '这条留言的人没有昵称。'],
    ...rows(11, (index): Thread => [pick(['101', '107', '103', '108'], index), pick(wishes, index)]),
  ],
  '10002': [['107', '名副其实！']],
  '11501': [
    [
      '102',
      '老王说得对，脱毒苗贵一点但省心。',
      [
        ['106', '是这个理。'],
        ['108', '学到了。'],
        ['106', '有空来我棚里看。'],
      ],
    ],
    ['1015', '补充一句：买苗要看检疫合格证。'],
    ['107', '今年竹坞这边种的也是这个品种，长势很好。'],
  ],
  '11502': [['106', '有一台八成新的，私聊。']],
}

/** Replies lie behind what they answer, the newest first like everything here. */
export const comments: Comment[] = Object.entries(threads).flatMap(([newsId, list]) =>
  list.flatMap(([createBy, content, answers = []], index): Comment[] => {
    // The padding keeps ids apart and equally long: the second comment of 10001 is 10001001, and
    // its third reply in order of writing is 1000100102.
    const id = `${newsId}${String(index).padStart(3, '0')}`
    // Comments are 190 minutes apart, at 25, 215 and 405 minutes, while each reply comes one
    // minute after the last. Twelve replies to the second comment end 203 minutes back, still
    // before the first comment was written.
    const age = 25 + index * 190
    const own = { id, newsId, createBy, content, createTime: minutesAgo(age), likes: (index * 7) % 23 }
    const replies = answers.map(([author, text], answer): Comment => ({
      id: `${id}${String(answer).padStart(2, '0')}`,
      newsId,
      commentId: id,
      targetName: people.find((person) => person.id === createBy)?.nickname,
      createBy: author,
      content: text,
      createTime: minutesAgo(age - 1 - answer),
      likes: 0,
    }))
    // Answers are listed oldest first and have to be turned round, since shown takes the first
    // reply it finds as the one to display.
    return [own, ...replies.reverse()]
  }),
)

const repliesTo = (id: string, { rows }: Call) => rows(comments).filter(({ commentId }) => commentId === id)

/**
 * Calls itself for one reply, which may bring one of its own. This ends because a reply is written
 * to a comment that already exists, so the chain can't form a circle.
 */
function shown(comment: Comment, call: Call): NewsComment {
  const { id, createBy, targetName, content, createTime, likes } = comment
  // The author is looked up on each reading, so a changed nickname or picture shows on old
  // comments too. Without either, the fields are empty text.
  const author = call.rows(people).find((person) => person.id === createBy)
  const replies = repliesTo(id, call)
  noteKnown(comment, call)
  return {
    id,
    sourceId: createBy,
    sourceName: author?.nickname ?? '',
    sourceHeadImage: author?.avatar ?? '',
    targetName,
    content,
    createTime,
    likeCount: likes + countMarks('like', id, call),
    isLike: isMarked('like', id, call),
    replyNumber: replies.length,
    replies: replies.slice(0, 1).map((reply) => shown(reply, call)),
  }
}

function pageShown(found: Comment[], input: { pageNo?: number; pageSize?: number }, call: Call) {
  // Paging comes first, so authors, likes and replies are gathered only for the comments on the
  // page.
  const { records, ...page } = pageOf(found, input)
  return { ...page, records: records.map((comment) => shown(comment, call)) }
}

function write(comment: Pick<Comment, 'newsId' | 'content'> & Partial<Comment>, call: Call) {
  // Content that is missing is refused like content of nothing but spaces.
  if (!comment.content?.trim()) throw new Refusal('评论不能为空')
  find(call.rows(news), comment.newsId)
  add(comments, () => ({ likes: 0 }))(comment, call)
}

/**
 * The handlers for likes come ready made under fixed keys; commenting hangs them under its own
 * path.
 */
const marks = marking('comment', 'id')

/**
 * Each path gets its own handlers, but all of them share the one list of comments, told apart by
 * newsId.
 */
export const commenting = (path: string): Area => ({
  [`GET ${path}/page-comment`]: (input: { newsId: string; pageNo?: number }, call) =>
    pageShown(
      call.rows(comments).filter(({ newsId, commentId }) => newsId === input.newsId && !commentId),
      input,
      call,
    ),
  [`GET ${path}/page-comment-reply`]: (input: { commentId: string; pageNo?: number }, call) =>
    pageShown(repliesTo(input.commentId, call), input, call),
  // Only these two fields are taken from the request, so likes or a target name sent along have no
  // effect.
  [`POST ${path}/comment`]: ({ newsId, content }: Comment, call) => write({ newsId, content }, call),
  [`POST ${path}/reply-comment`]: ({ commentId, content }: Required<Comment>, call) => {
    // The article and the person answered are read from the stored comment, not from the request,
    // so a reply can't end up under a different article than the comment it answers.
    const { newsId, createBy } = find(call.rows(comments), commentId)
    const targetName = call.rows(people).find(({ id }) => id === createBy)?.nickname
    write({ newsId, commentId, targetName, content }, call)
  },
  [`DELETE ${path}/del-comment`]: remove(comments),
  [`GET ${path}/is-like-comment`]: marks['GET comment/isLike'],
  [`GET ${path}/like-comment`]: marks['POST comment/like'],
  [`DELETE ${path}/cancel-like-comment`]: marks['POST comment/cancelLike'],
})
