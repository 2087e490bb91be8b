import type { PageResult } from '@/api/types'
import { $http } from '@/utils/http'

/** One record from a path that answers it alone or as the first of a page; nothing when it can't be had. */
export async function findRecord<Row extends object>(url: string, id: string | undefined): Promise<Row | undefined> {
  const reply = id && (await $http.get<PageResult<Row> | Row | undefined>(url, { id }).catch(() => undefined))
  const result = reply ? reply.result : undefined
  return result && 'records' in result ? result.records[0] : result
}
