import type { PageResult } from '@/api/types'
import { change, noChange, path } from '@/api/path'

export const newsApi = {
  getModuleList: 'module/default/news/portal/news-api/module/list',
  getNewsModule: path<NewsModule>()('module/default/news/portal/news-api/module/get'),
  getNewsCategory: path<NewsCategory[]>()('module/default/news/portal/news-api/classification/list'),
  getNewsList: path<PageResult<NewsBrief>>()('module/default/news/portal/news-api/news/pageNewsBrief'),
  getNewsDetail: path<NewsDetail>()('module/default/news/portal/news-api/news/detail'),
  getNewsCollected: path<PageResult<NewsBrief>>()('module/default/news/portal/news-api/operation/page'),
  cancelCollected: 'module/default/news/portal/news-api/operation/cancelCollect',
  getNewsClassification: path<PageResult<NewsCategory>>()('module/default/news/portal/news-api/classification/page'),
  getNewsAdd: 'module/default/news/portal/news-api/news/add',
  getNewsMyself: path<PageResult<NewsBrief>>()('module/default/news/portal/news-api/news/pageNewsBriefForMyself'),
  getNewsDel: 'module/default/news/portal/news-api/news/del',
  getNewsSetShow: 'module/default/news/portal/news-api/news/setShow',
  readNews: noChange('module/default/news/portal/news-api/operation/read'),
  getComment: path<PageResult<NewsComment>>()('module/default/news/portal/news-api/operation/page-comment'),
  getCommentReply: path<PageResult<NewsComment>>()('module/default/news/portal/news-api/operation/page-comment-reply'),
  likeComment: change('module/default/news/portal/news-api/operation/like-comment'),
  getIsLike: 'module/default/news/portal/news-api/operation/isLike',
  getCommentIsLike: path<{ value: boolean }>()('module/default/news/portal/news-api/operation/is-like-comment'),
  cancelCommentLike: 'module/default/news/portal/news-api/operation/cancel-like-comment',
  deleteComment: 'module/default/news/portal/news-api/operation/del-comment',
  commentNews: 'module/default/news/portal/news-api/operation/comment',
  replyComment: 'module/default/news/portal/news-api/operation/reply-comment',
} as const

export interface NewsModule {
  id: string
  name: string
  style: {
    /** 2 cards, 3 slides, 4 without cover, 5 waterfall, otherwise plain rows. */
    id: number | string
    /** "CUSTOMIZE": items are drawn by `customizeContent`. */
    type?: string
    customizeContent?: string
  }
  /** Holds the words "COLLECT", "LIKE", "SHARE" and "COMMENT", as far as readers may do that. */
  supportOperation?: string
  canPublishFrontend?: boolean
  isAttachPosition?: boolean
  canUploadFile?: boolean
  canLinkOther?: boolean
  coverMin?: number
  /** 0: publications carry no cover. */
  coverMax?: number
  /** Set by `prepareModule`: list items show how many readers like them. */
  isLike?: boolean
}

export interface NewsCategory {
  id: string
  name: string
}

export interface NewsTag {
  id: string
  name: string
  textColor: string
  bgColor: string
  borderColor: string
}

export interface NewsBrief {
  id: string
  title: string
  /** Picture addresses, joined by ",". */
  cover: string
  createTime: string
  publisherName?: string
  likeCount: number
  readCount: number
  commentCount?: number
  /** As the list of policies shows it. */
  time?: string
  tags?: NewsTag[]
  moduleName?: string
  classificationName?: string
  /** Own publications only: whether readers see it. */
  isShow?: boolean
  /** Own publications only: the review state, under either name. */
  status?: string
  reviewStatus?: string
}

export interface NewsDetail {
  id: string
  moduleId: string
  classificationId: string
  classificationName: string
  title: string
  /** HTML. */
  content: string
  cover: string
  publishTime?: string
  createTime: string
  publisherName?: string
  uid: string
  readNum: number
  likeNum: number
  collectNum: number
  shareNum: number
  lng?: number
  lat?: number
  addressName?: string
  files?: NewsFile[]
  multimedia?: NewsMedia[]
  link?: NewsLink[]
  tags?: NewsTag[]
}

export interface NewsFile {
  name: string
  downloadUrl: string
}

export interface NewsMedia extends NewsFile {
  /** The file's extension without its dot. */
  suffix: string
}

export interface NewsLink {
  innerLinkType: string
  innerLinkId: string
  /** "1" a row with cover, "3" a card with all covers, "4" a row without. */
  templateId: string
}

export interface NewsComment {
  id: string
  /** The user who wrote it. */
  sourceId: string
  sourceName?: string
  sourceHeadImage?: string
  /** Whom a reply answers. */
  targetName?: string
  content: string
  /** A date text or milliseconds. */
  createTime: string | number
  likeCount: number
  isLike: boolean
  replyNumber: number
  replies?: NewsComment[]
}
