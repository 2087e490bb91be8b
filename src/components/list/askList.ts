import type { Path, RowsPath } from '@/api/path'
import type { PageResult } from '@/api/types'
import { startWaiting } from '@/platform/feedback'
import { $http } from '@/utils/http'
import { apiRequest } from '@/utils/request'

/** Asks one page of a list; the query holds the page's number and size. */
export type AskList = <T>(
  url: RowsPath<T>,
  query: Record<string, unknown>,
  /** Tells the user of no failure. */
  quiet?: boolean,
) => Promise<Partial<PageResult<T>> | undefined>

export const askPaged =
  (method: 'get' | 'post' | 'put' = 'get'): AskList =>
  async <T>(url: RowsPath<T>, query: Record<string, unknown>, quiet?: boolean) =>
    (await $http[method](url as Path<PageResult<T>>, query, null, { quiet })).result

/** For a path that answers the whole list at once. */
export const askWhole =
  (method: 'get' | 'post' | 'put' = 'get'): AskList =>
  async <T>(url: RowsPath<T>, query: Record<string, unknown>, quiet?: boolean) => ({
    records: (await $http[method](url as Path<T[]>, query, null, { quiet })).result,
  })

/** Through the older client, whose paths know other headers. */
export const askPlainly =
  (method = 'GET'): AskList =>
  async <T>(url: RowsPath<T>, query: Record<string, unknown>, quiet?: boolean) => {
    const answered = startWaiting()
    try {
      return (await apiRequest(url as Path<PageResult<T>>, query, method, undefined, undefined, quiet)).result
    } finally {
      answered()
    }
  }
