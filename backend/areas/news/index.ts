/*
 * Answers the news requests: channels, categories, articles, marks, comments, recommendations and
 * a sample sound. Handlers read rows through the call and build on the shared operations, with
 * `counts` adding figures as an article goes out. Public lists pass through `isPublished`, while
 * an author's own list and the detail view also reach posts still waiting or refused. A new post
 * starts as `wait`, so it stays out of the public lists until its status becomes `pass`.
 */
import type { newsApi } from '@/api/modules/news'
import { type Area, type Call, Content, Refusal } from '../../call'
import { countMarks, isMarked, marking } from '../../marks'
import { add, type Choice, edit, find, list, page, pageOf, queryById, remove } from '../../operations'
import { momentOf, timeText } from '../../time'
import { commenting, comments } from './comments'
import { exchangeModule, news, newsCategories, newsModules, trainingModule } from './news'
import { tune } from './tune'

type News = (typeof news)[number]

/**
 * Adds the marks found in the call to the stored base figures, so 17 stored likes and 2 marks give
 * 19, sent under both names. Comments that carry a `commentId` are left out of the count. `time`
 * falls back to the creation time on null or undefined, but not on an empty text.
 */
function counts({ id, readNum, likeNum, collectNum, publishTime, createTime }: News, call: Call) {
  const likes = likeNum + countMarks('like', id, call)
  return {
    readCount: readNum,
    likeCount: likes,
    likeNum: likes,
    collectNum: collectNum + countMarks('collect', id, call),
    commentCount: call.rows(comments).filter(({ newsId, commentId }) => newsId === id && !commentId).length,
    time: publishTime ?? createTime,
  }
}

const isPublished = ({ status, isShow }: News) => status === 'pass' && isShow
const published = { where: isPublished, more: counts }

/** Without `passed` somebody asks for the posts of the exchange alone. */
const own = {
  mine: true,
  // `passed` is compared as text, so 'false' is truthy here and lets every module through. The
  // filter below then keeps what is not `pass`, which means waiting and refused posts together.
  where: ({ moduleId }, { passed }) => Boolean(passed) || moduleId === exchangeModule,
  filters: { passed: ({ status }, passed) => (status === 'pass') === (passed === 'true') },
  more: counts,
} satisfies Choice<News>

const orders: Record<string, (item: News) => string | number> = {
  publish_time: ({ publishTime }) => momentOf(publishTime ?? ''),
  create_time: ({ createTime }) => momentOf(createTime),
  sort: ({ readNum }) => readNum,
}

/**
 * Sorts the complete published list, highest or newest first, before `pageOf` cuts out the page;
 * sorting after the cut would order a single page alone. A `sortType` without an entry in `orders`
 * leaves the order of `list` as it is.
 */
function inOrder({ sortType, ...input }: { sortType?: string; pageNo?: number; pageSize?: number }, call: Call) {
  const found = list(news, published)(input, call)
  const rank = orders[sortType ?? '']
  return pageOf(rank ? found.sort((a, b) => Number(rank(b)) - Number(rank(a))) : found, input)
}

const isTraining = (item: News) => item.moduleId === trainingModule && isPublished(item)

/**
 * The new `where` replaces the one spread in from `published`, so `isTraining` has to check
 * publication again.
 */
const recommended = (where: (item: News) => boolean) =>
  page(news, {
    ...published,
    where: (item) => isTraining(item) && where(item),
    others: ['classificationId'],
  })

const path = 'module/default/news/portal/news-api'

export default {
  [`GET ${path}/module/list`]: page(newsModules),
  [`GET ${path}/module/get`]: queryById(newsModules),
  [`GET ${path}/classification/list`]: list(newsCategories, { others: ['isTree'] }),
  [`GET ${path}/classification/page`]: page(newsCategories, { others: ['isTree'] }),

  [`GET ${path}/news/pageNewsBrief`]: inOrder,
  [`GET ${path}/news/pageNewsBriefForMyself`]: page(news, own),
  // What is hidden or not passed yet, its author alone can open.
  [`GET ${path}/news/detail`]: ({ newsId }: { newsId: string }, call) => {
    // Without a signed-in person the id is undefined and matches no author, which leaves published
    // articles. The search runs in this narrowed list first; `queryById` alone would look through
    // all news.
    const open = call.rows(news).filter((item) => isPublished(item) || item.createBy === call.person?.id)
    return queryById(news, { more: counts })({ id: find(open, newsId).id }, call)
  },
  [`POST ${path}/news/add`]: (input: Partial<News>, call) => {
    if (!input.title) throw new Refusal('标题不能为空')
    // The module has to exist because its name is copied into the post, whereas an unknown
    // category just leaves a blank name.
    const module = find(call.rows(newsModules), input.moduleId)
    const category = call.rows(newsCategories).find(({ id }) => id === input.classificationId)
    return add(news, (_, { me }) => ({
      moduleName: module.name,
      classificationName: category?.name ?? '',
      publisherName: me.nickname,
      uid: me.id,
      publishTime: timeText(),
      readNum: 0,
      likeNum: 0,
      collectNum: 0,
      shareNum: 0,
      status: 'wait',
      isShow: true,
    }))(input, call)
  },
  [`POST ${path}/news/setShow`]: ({ id, isShow }: { id: string; isShow: string }, call) => {
    // Accepts both the text 'true' and the boolean; any other value hides the post.
    edit(news)({ id, isShow: String(isShow) === 'true' }, call)
  },
  [`DELETE ${path}/news/del`]: remove(news),

  ...marking(`${path}/operation`, 'newsId'),
  [`GET ${path}/operation/page`]: page(news, {
    where: (item, _, { me, rows }) => isPublished(item) && isMarked('collect', item.id, { person: me, rows }),
    others: ['operation'],
    more: counts,
  }),
  [`POST ${path}/operation/read`]: ({ newsId }: { newsId: string }, { rows }) => {
    // Raises the base figure in the row itself, which `counts` later sends as `readCount`.
    find(rows(news), newsId).readNum += 1
  },
  ...commenting(`${path}/operation`),

  'GET static/audio/*': () => new Content('audio/wav', tune()),

  'GET jypx/newsApi/bannerNews': (_, { rows }) =>
    rows(news)
      .filter((item) => isTraining(item) && item.cover)
      .slice(0, 3)
      .map(({ id, cover }) => ({ id, cover: cover.split(',')[0] })),
  'GET jypx/newsApi/individuationRecommend': recommended(() => true),
  'GET jypx/newsApi/courseRecommend': recommended(({ title }) => /课|讲|入门|学/.test(title)),
} satisfies Area<typeof newsApi>
