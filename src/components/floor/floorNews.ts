import type { NewsDetail } from '@/api/modules/news'
import type { NewsItem } from '@/components/news/newsItem'
import { textsOf } from '@/utils/object'

/** What a floor and the related links of an article show of a news record; its time is written out already. */
export type FloorNews = Pick<NewsDetail, 'title' | 'createTime' | 'publisherName' | 'likeNum' | 'readNum' | 'tags'> & {
  id?: string
  cover: string | null
}

export function toNewsItem({ id = '', cover, likeNum, readNum, ...news }: FloorNews): NewsItem {
  const covers = textsOf(cover)
  return {
    ...news,
    id,
    cover: covers[0] ?? '',
    covers,
    publisherName: news.publisherName ?? '',
    formatTime: news.createTime,
    likeCount: likeNum,
    readCount: readNum ?? 0,
  }
}
