import type { PageResult } from '@/api/types'
import { $http } from '@/utils/http'

/** One record from a path that answers it alone or as the first of a page; without an id there is none. */
export async function findRecord<Row extends object>(url: string, id: string | undefined): Promise<Row | undefined> {
  if (!id) return undefined
  const { result } = await $http.get<PageResult<Row> | Row | undefined>(url, { id })
  return result && 'records' in result ? result.records[0] : result
}
