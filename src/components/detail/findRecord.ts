import type { PageResult } from '@/api/types'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'

/** One record from a path that answers it alone or as the first of a page; without an id there is none. */
export async function findRecord<Row extends object>(url: string, id: string | undefined): Promise<Row | undefined> {
  if (!id) return undefined
  const { result } = await $http.get<PageResult<Row> | Row | undefined>(url, { id })
  const isPage = Object.hasOwn(Object(result), 'records')
  return isPage ? recordsIn(result as PageResult<Row>)[0] : (result as Row | undefined)
}
