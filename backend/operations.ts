import type { PageResult } from '../src/api/types'
import { type Call, type Handler, Refusal } from './call'
import { newId } from './store'
import { timeText } from './time'

export interface Row {
  id: string
  /** The person who added the row. */
  createBy?: string
}

type Values = Record<string, unknown>

/** What a handler is sent; each names the values it expects. */
type Sent = Parameters<Handler>[0]

/** Gives the text that is shown for a stored value. */
export type Naming = (value: string, call: Call) => string | undefined

/** Names an id after the row that it stands for. */
export function nameIn<T extends Row>(sample: readonly T[], field: keyof T = 'name' as keyof T): Naming {
  return (id, { rows }) => {
    const row = rows(sample).find((row) => row.id === id)
    return row && String(row[field])
  }
}

export interface Choice<T> {
  /** Only what the asking person added. */
  mine?: boolean
  /** A further condition. */
  where?: (row: T, input: Values, call: Call) => boolean
  /** Sent values that don't simply equal the field of their name. */
  filters?: Record<string, (row: T, wanted: string) => boolean>
  /** Fields that are answered with their text beside them, as `<field>_dictText`. */
  names?: Partial<Record<keyof T & string, Naming>>
  /** What else the answer says about a row. */
  more?: (row: T, call: Call) => object
}

/** Sent with many lists: the page, the search text, and from where distances count. */
const commonFields = new Set(['pageNo', 'pageSize', 'keyword', 'lat', 'lon', 'longitude', 'latitude', 'dimension'])

/** Nothing sent, an empty text and null, also written out in a query, filter nothing. */
const isGiven = (value: unknown) => ![undefined, null, '', 'null'].includes(value as string)

/** A page of the rows that match the sent filters. */
export function page<T extends Row>(sample: readonly T[], choice: Choice<T> = {}): Handler {
  return (input, call) => pageOf(select(sample, choice, input, call), input)
}

/** The same without pages. */
export function list<T extends Row>(sample: readonly T[], choice: Choice<T> = {}): Handler {
  return (input, call) => select(sample, choice, input, call)
}

export function queryById<T extends Row>(sample: readonly T[], choice: Choice<T> = {}): Handler {
  return ({ id }, call) => answered(find(call.rows(sample), id), choice, call)
}

/** Stores what was sent; `more` gives the fields that the back end sets itself. */
export function add<T extends Row, const More extends Partial<T>>(
  sample: readonly T[],
  more?: (input: Sent, call: Call) => More,
): Handler {
  return (input, call) => {
    const row = { createTime: timeText(), ...input, ...more?.(input, call), id: newId(), createBy: call.me.id }
    call.rows(sample).unshift(row)
    return row
  }
}

/** Lays the sent fields over the stored row; the others stay. */
export function edit<T extends Row>(sample: readonly T[]): Handler {
  return (input, call) => Object.assign(findOwn(sample, input.id, call), input)
}

export function remove<T extends Row>(sample: readonly T[]): Handler {
  return ({ id }, call) => {
    const rows = call.rows(sample)
    rows.splice(rows.indexOf(findOwn(sample, id, call)), 1)
  }
}

/** A row to be changed: what somebody added can't be changed by others. */
function findOwn<T extends Row>(sample: readonly T[], id: unknown, { me, rows }: Call) {
  const row = find(rows(sample), id)
  if (row.createBy && row.createBy !== me.id) throw new Refusal('没有操作权限')
  return row
}

export function find<T extends Row>(rows: T[], id: unknown): T {
  const row = rows.find((row) => row.id === String(id))
  if (!row) throw new Refusal('未找到对应数据')
  return row
}

export function pageOf<T>(rows: T[], { pageNo = 1, pageSize = 10 }: { pageNo?: number; pageSize?: number }) {
  const [current, size] = [Number(pageNo) || 1, Number(pageSize) || 10]
  return {
    records: rows.slice((current - 1) * size, current * size),
    total: rows.length,
    current,
    pages: Math.ceil(rows.length / size),
  } satisfies PageResult<T>
}

function select<T extends Row>(sample: readonly T[], choice: Choice<T>, input: Values, call: Call) {
  const rows = call.rows(sample)
  const { filters: own = {}, mine, where } = choice
  const filters = Object.entries(input)
    .filter(([field, wanted]) => isGiven(wanted) && !commonFields.has(field))
    .filter(([field]) => field in own || rows.some((row) => field in row))
    .map(
      ([field, wanted]) =>
        (row: T) =>
          (own[field] ?? equals(field))(row, String(wanted)),
    )
  const matches = (row: T) =>
    filters.every((filter) => filter(row)) &&
    (!isGiven(input.keyword) || contains(row, String(input.keyword))) &&
    (!mine || row.createBy === call.person?.id) &&
    (!where || where(row, input, call))
  return rows.filter(matches).map((row) => answered(row, choice, call))
}

const equals = (field: string) => (row: object, wanted: string) =>
  String(row[field as keyof typeof row] ?? '') === wanted

function contains(row: object, keyword: string) {
  return Object.values(row).some((value) => typeof value === 'string' && value.includes(keyword))
}

/** The row with the names of its ids and whatever else is said about it. */
function answered<T extends Row>(row: T, { names = {}, more }: Choice<T>, call: Call): T {
  const texts = Object.entries<Naming | undefined>(names).map(([field, naming]) => {
    const value = row[field as keyof T]
    return [`${field}_dictText`, isGiven(value) ? (naming?.(String(value), call) ?? '') : '']
  })
  return { ...row, ...Object.fromEntries(texts), ...more?.(row, call) }
}
