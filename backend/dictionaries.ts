import type { DictItem } from '@/api/types'
import { type Call, Refusal } from './call'
import { join } from './join'
import type { Naming, Row } from './operations'

/**
 * Dictionaries by code. One gives the texts of its values; that of a code like "table,text_column,value_column"
 * gives the table's rows, and is also asked for with ",column=value" behind it.
 */
export type Dictionaries = Record<string, Record<string, string> | readonly Row[]>

/** What the `dictionaries.ts` of each folder in `areas` exports; no other table can be read. */
const dictionaries = join(
  import.meta.glob<Dictionaries>('./areas/*/dictionaries.ts', { eager: true, import: 'default' }),
)

export function dictionaryRows(code: string, { rows, person }: Pick<Call, 'rows' | 'person'>): DictItem[] {
  const [table, text, value, filter] = code.split(',').map((part) => part.trim())
  const name = text ? [table, text, value].join() : table
  if (!Object.hasOwn(dictionaries, name)) {
    console.warn(`[后台] 字典不存在：${name}`)
    throw new Refusal(`字典不存在：${name}`)
  }
  const dictionary = dictionaries[name]
  if (!isTable(dictionary)) return Object.entries(dictionary).map(([value, text]) => item(value, text))
  const [column = '', named] = filter?.split('=') ?? []
  // As in lists, an enterprise that isn't named is one's own.
  const wanted = named || (column === 'subject_id' ? person?.enterpriseId : '')
  return rows(dictionary)
    .filter((row) => !(fieldOf(column) in row) || cell(row, column) === wanted)
    .map((row) => item(cell(row, value), cell(row, text)))
}

/** Names a stored value after the dictionary row it stands for. */
export function inDictionary(code: string): Naming {
  return (value, call) => dictionaryRows(code, call).find((row) => row.value === value)?.text
}

/** Some screens read the text under the name `title`. */
const item = (value: string, text: string): DictItem => ({ value, text, title: text })

const isTable = (dictionary: Dictionaries[string]): dictionary is readonly Row[] => Array.isArray(dictionary)

/** Columns are named like "enterprise_name". */
const fieldOf = (column: string) => column.replace(/_(\w)/g, (_, letter: string) => letter.toUpperCase())

const cell = (row: Row, column: string) => String(row[fieldOf(column) as keyof Row] ?? '')
