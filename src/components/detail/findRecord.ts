import type { RecordPath } from '@/api/path'
import { showToast } from '@/platform/feedback'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'

/** An opener without an id may have written its absence as text. */
export const isId = (id: string | undefined): id is string => !!id && !['undefined', 'null'].includes(id)

export const tellNoRecord = () => showToast({ title: '暂无详情', icon: 'error', duration: 1000 })

/** One record from a path that answers it alone or as the first of a page; without an id there is none. */
export async function findRecord<Row extends object>(
  url: RecordPath<Row>,
  id: string | undefined,
): Promise<Row | undefined> {
  if (!isId(id)) return undefined
  const { result } = await $http.get(url, { id })
  // A text, or anything else that is no record, stands for none, as does one that says nothing.
  if (!(result instanceof Object)) return undefined
  const record = 'records' in result ? recordsIn(result)[0] : result
  return record && Object.keys(record).length ? record : undefined
}
