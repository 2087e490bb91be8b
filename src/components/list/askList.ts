import type { Path, RowsPath } from '@/api/path'
import type { PageResult } from '@/api/types'
import { hideLoading, showLoading } from '@/platform/feedback'
import { $http } from '@/utils/http'
import { apiRequest } from '@/utils/request'

/** Asks one page of a list; the query holds the page's number and size. */
export type AskList = <T>(
  url: RowsPath<T>,
  query: Record<string, unknown>,
) => Promise<Partial<PageResult<T>> | undefined>

export const askPaged =
  (method: 'get' | 'post' | 'put' = 'get'): AskList =>
  async <T>(url: RowsPath<T>, query: Record<string, unknown>) =>
    (await $http[method](url as Path<PageResult<T>>, query)).result

/** For a path that answers the whole list at once. */
export const askWhole =
  (method: 'get' | 'post' | 'put' = 'get'): AskList =>
  async <T>(url: RowsPath<T>, query: Record<string, unknown>) => ({
    records: (await $http[method](url as Path<T[]>, query)).result,
  })

/** Through the older client, whose paths know other headers. */
export const askPlainly =
  (method = 'GET'): AskList =>
  async <T>(url: RowsPath<T>, query: Record<string, unknown>) => {
    showLoading('加载中')
    try {
      return (await apiRequest(url as Path<PageResult<T>>, query, method)).result
    } finally {
      hideLoading()
    }
  }
