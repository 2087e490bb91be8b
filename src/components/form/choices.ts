import { shallowReactive } from 'vue'
import type { RowsPath } from '@/api/path'
import type { ApiResponse, DictItem } from '@/api/types'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'

export interface Choice {
  text: string
  value: string | number
}

/** What a picker offers; each entry may hold more than its text and value. */
export interface Choices<Entry extends Choice = Choice> {
  list: Entry[]
  /** Asks the back end anew; a picker that opens without entries does so. */
  load?: () => Promise<void>
  /** The entries only stand in for those that the back end has yet to tell. */
  standsIn?: boolean
}

/** Choices that couldn't be had before get another try; every picker that opens gives them one. */
export function askAgain({ list, standsIn, load }: Choices) {
  if (!list.length || standsIn) void load?.()
}

/** Choices from whoever knows the rows: none until they come. */
export function choicesFrom<Row extends object>(
  askRows: () => Promise<readonly Row[]>,
  toItem: (row: Row) => DictItem,
  /** Asks nothing until it is told to load. */
  later = false,
) {
  const range = shallowReactive({
    list: [] as (Row & DictItem)[],
    async load() {
      range.list = (await askRows()).map((row) => ({ ...row, ...toItem(row) }))
    },
  })
  if (!later) void range.load()
  return range
}

/** Choices from a path that answers a page or a plain list. */
export const choices = <Row extends object>(
  url: RowsPath<Row>,
  query: Record<string, unknown>,
  toItem: (row: Row) => DictItem,
  later = false,
  /** Hears each whole answer. */
  callback?: (answer: ApiResponse) => unknown,
) =>
  choicesFrom(
    async () => {
      const answer = await $http.get(url, query)
      callback?.(answer)
      return recordsIn(answer.result)
    },
    toItem,
    later,
  )

/** Choices of a filter, after an entry that takes it back. */
export const withAll = (text: string, range: Choices): Choices => ({
  get list() {
    return [{ text, value: '' }, ...range.list]
  },
  get standsIn() {
    return !range.list.length
  },
  load: range.load,
})

/** Texts that stand for themselves, or for their place in the list. */
export const choicesOf = (...texts: string[]): Choices => ({ list: texts.map((text) => ({ text, value: text })) })
export const numbered = (...texts: string[]): Choices => ({ list: texts.map((text, value) => ({ text, value })) })
