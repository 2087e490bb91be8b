/*
 * Loads one news module by id and readies its like flag, and opens an article's detail page.
 */
import { newsApi, type NewsModule } from '@/api/modules/news'
import { openPage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { prepareModule } from './newsItem'

export async function loadModule(id: string): Promise<NewsModule | undefined> {
  const { result } = await $http.get(newsApi.getNewsModule, { id })
  // An empty result gives undefined; a failed request is not caught here.
  return result ? prepareModule(result) : undefined
}

export const openNews = ({ id }: { id: string }) => openPage('/uni_modules/zv-news/pages/detail', { query: { id } })
