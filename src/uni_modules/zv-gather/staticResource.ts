import { reactive } from 'vue'
import { common, type RegionNode } from '@/api/modules/common'
import { answerTo } from '@/mixins/answer'
import { fromJson } from '@/platform/address'
import { setTitle, usePage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'
import { gatherApi, type StaticListColumn, type StaticValue } from './api'

/** An entry of a list: its cells by the keys of their columns. */
export type Entry = Record<string, string>

/** The resource that the screen was opened for, which names the screen too. */
export function staticResource() {
  const page = usePage()
  const { type, id, title } = page.query
  if (title) setTitle(title, page)

  const found = answerTo(async () => {
    if (type !== 'STATIC') return undefined
    const regions = recordsIn((await $http.get(common.addressTree)).result)
    const { result } = await $http.get(gatherApi.getStaticResource, { id })
    return result && { regions, resource: reactive(result) }
  })
  void found.ask()
  return { found, query: { type, id, title } }
}

export const entriesOf = (value: string) => recordsIn(fromJson<Entry[]>(value))

/** The cells of an entry that have a column, in the entry's own order. */
export function getArrForDic<Line>(
  entry: Entry,
  { configuration }: StaticValue,
  lineOf: (column: StaticListColumn) => Line,
) {
  const columns = recordsIn(configuration?.staticListColSchemas)
  return Object.keys(entry).flatMap((key) => columns.filter((column) => column.key === key).map(lineOf))
}

/** "省/市/区" of a district. */
export function getNameForAreaCode(id: string, regions: RegionNode[]) {
  if (!id) return ''
  const paths = regions.flatMap((province) =>
    recordsIn(province.children).flatMap((city) =>
      recordsIn(city.children).map((district) => [province, city, district]),
    ),
  )
  const path = paths.findLast(([, , district]) => String(district.id) === String(id))
  return path ? path.map(({ name }) => name).join('/') : '//'
}
