import type { Area, Call } from '../../call'
import { countMarks, isMarked, marking } from '../../marks'
import { add, type Choice, find, list, page, queryById, remove } from '../../operations'
import { news, newsCategories, newsModules } from './news'

type News = (typeof news)[number]

const counts = ({ id, readNum, likeNum }: News, call: Call) => ({
  readCount: readNum,
  likeCount: likeNum + countMarks('like', id, call),
  likeNum: likeNum + countMarks('like', id, call),
  commentCount: 0,
})

const isPublished = ({ status, isShow }: News) => status === 'pass' && isShow

const own: Choice<News> = {
  mine: true,
  filters: { passed: ({ status }, passed) => (status === 'pass') === (passed === 'true') },
  more: counts,
}

const path = 'module/default/news/portal/news-api'

export default {
  [`GET ${path}/module/list`]: page(newsModules),
  [`GET ${path}/module/get`]: queryById(newsModules),
  [`GET ${path}/classification/list`]: list(newsCategories),
  [`GET ${path}/classification/page`]: page(newsCategories),

  [`GET ${path}/news/pageNewsBrief`]: page(news, { where: isPublished, more: counts }),
  [`GET ${path}/news/pageNewsBriefForMyself`]: page(news, own),
  [`GET ${path}/news/detail`]: ({ newsId }: { newsId: string }, call) =>
    queryById(news, { more: counts })({ id: newsId }, call),
  [`POST ${path}/news/add`]: add(news, (_, { me }) => ({
    publisherName: me.nickname,
    uid: me.id,
    readNum: 0,
    likeNum: 0,
    status: 'pass',
    isShow: true,
  })),
  [`POST ${path}/news/setShow`]: ({ id, isShow }: { id: string; isShow: string }, { rows }) => {
    find(rows(news), id).isShow = isShow === 'true'
  },
  [`DELETE ${path}/news/del`]: remove(news),

  ...marking(`${path}/operation`, 'newsId'),
  [`GET ${path}/operation/page`]: page(news, {
    where: ({ id }, _, call) => isMarked('collect', id, call),
    more: counts,
  }),
  [`POST ${path}/operation/read`]: ({ newsId }: { newsId: string }, { rows }) => {
    find(rows(news), newsId).readNum += 1
  },
} satisfies Area
