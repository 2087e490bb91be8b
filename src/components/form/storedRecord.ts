import type { RowsPath } from '@/api/path'
import { usePage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { textsOf } from '@/utils/object'
import { recordsIn } from '@/utils/recordsIn'
import { isBlank } from './checks'

/** A list has records, or texts such as the addresses of pictures, which the record may keep as one. */
function listIn(given: unknown, held: unknown[]) {
  const [first] = [...held, given].flat()
  return typeof first === 'object' ? recordsIn(given as object[]) : textsOf(given)
}

/** Takes over what a record says about the form's members. */
export function fill<Form extends object>(form: Form, record: object) {
  for (const [name, member] of Object.entries(form)) {
    const given = Reflect.get(record, name) as unknown
    const value = Array.isArray(member) ? listIn(given, member) : given
    if (!isBlank(value)) Reflect.set(form, name, value)
  }
}

interface Finding<Row> {
  query?: object
  /** Asks for all records, by a path that looks for none. */
  whole?: boolean
  take?: (record: Row) => void
}

/** What fills a form with the record that the screen's address names; for a new one nothing loads. */
export function storedRecord<Row extends { id: string }>(
  form: NoInfer<Partial<Row>>,
  url: RowsPath<Row>,
  { query, whole, take = (record) => fill(form, record) }: Finding<Row> = {},
) {
  const { id } = usePage().query
  if (!id) return undefined
  form.id = id
  return async () => {
    const { result } = await $http.get(url, whole ? undefined : { ...query, id })
    const record = recordsIn(result).find((record) => String(record.id) === id)
    if (record) take(record)
  }
}
