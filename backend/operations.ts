import type { PageResult } from '@/api/types'
import { type Call, type Handler, Refusal } from './call'
import type { Person } from './people'
import { isSentAgain, noteKnown, noteSent } from './sent'
import { newId } from './store'
import { timeText } from './time'

export interface Row {
  id: string
  /** The person who added the row. */
  createBy?: string
  /** The enterprise to which the row belongs. */
  subjectId?: string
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

export interface Choice<T, Named extends keyof T & string = never, More extends object = object> {
  /** Only what belongs to the asking person or to the person's enterprise. */
  mine?: boolean
  /** A further condition. */
  where?: (row: T, input: Values, call: Call) => boolean
  /** Fields that hold the sent text somewhere. */
  search?: (keyof T & string)[]
  /** Sent values that mean something else than the field of their name. */
  filters?: Record<string, (row: T, wanted: string) => boolean>
  /** What else is sent: `where` reads it, or it says nothing about a row. */
  others?: string[]
  /** Fields that are answered with their text beside them, as `<field>_dictText`. */
  names?: Record<Named, Naming>
  /** What else the answer says about a row. */
  more?: (row: T, call: Call) => More
}

/** Sent with many lists: the page, the search text, and from where distances count. */
const commonFields = new Set(['pageNo', 'pageSize', 'keyword', 'lat', 'lon', 'longitude', 'latitude', 'dimension'])

/** Nothing sent, an empty text and null, also written out in a query, filter nothing. */
const isGiven = (value: unknown) => ![undefined, null, '', 'null'].includes(value as string)

/** A page of the rows that match the sent filters. */
export function page<T extends Row, Named extends keyof T & string = never, More extends object = object>(
  sample: readonly T[],
  choice: Choice<T, Named, More> = {},
) {
  return (input: Sent, call: Call) => pageOf(select(sample, choice, input, call), input)
}

/** The same without pages. */
export function list<T extends Row, Named extends keyof T & string = never, More extends object = object>(
  sample: readonly T[],
  choice: Choice<T, Named, More> = {},
) {
  return (input: Sent, call: Call) => select(sample, choice, input, call)
}

export function queryById<T extends Row, Named extends keyof T & string = never, More extends object = object>(
  sample: readonly T[],
  choice: Choice<T, Named, More> = {},
) {
  return ({ id }: Sent, call: Call) => shown(find(call.rows(sample), id), choice, call)
}

/**
 * Stores a new row, once: whoever misses the answer sends the very same again, or at least the same `content` where each
 * try has a code of its own from the phone.
 */
export function addOnce<T extends object>(sample: readonly T[], call: Call, build: () => T, content?: unknown) {
  const rows = call.rows(sample)
  const known = rows.find((row) => isSentAgain(row, call, content))
  if (known) return known
  const row = build()
  rows.unshift(row)
  noteSent(row, call, content)
  return row
}

/** Changes a row in a way that can't be repeated; whoever misses the answer may ask for it again. */
export function changeOnce(row: object, call: Call, change: () => void) {
  if (isSentAgain(row, call)) return
  change()
  noteSent(row, call)
}

/** Stores what was sent; `more` may refuse it, and gives the fields that the back end sets itself. */
export function add<T extends Row, const More extends Partial<T>>(
  sample: readonly T[],
  more?: (input: Sent, call: Call) => More | undefined,
) {
  return (input: Sent, call: Call, content?: unknown): T => {
    const createBy = call.me.id
    const build = () => ({ createTime: timeText(), ...input, ...more?.(input, call), id: newId(), createBy })
    return addOnce(sample, call, build, content)
  }
}

/** Lays the sent fields over the stored row; the others stay. */
export function edit<T extends Row>(sample: readonly T[]) {
  return (input: Sent, call: Call): T => {
    const row = findOwn(sample, input.id, call)
    return Object.assign(row, input, { id: row.id })
  }
}

/** Edits what is sent with an id, and adds the rest. */
export function save<T extends Row, const More extends Partial<T>>(
  sample: readonly T[],
  more?: (input: Sent, call: Call) => More,
) {
  return (input: Sent, call: Call) => (isGiven(input.id) ? edit(sample) : add(sample, more))(input, call)
}

/** Takes a row away unless `check` refuses it. What is gone stays gone: whoever misses the answer asks again. */
export function remove<T extends Row>(sample: readonly T[], check?: (row: T, call: Call) => void) {
  return ({ id }: Sent, call: Call) => {
    const rows = call.rows(sample)
    if (!rows.some((row) => row.id === String(id))) return
    const row = findOwn(sample, id, call)
    check?.(row, call)
    rows.splice(rows.indexOf(row), 1)
  }
}

/** A row to be changed: what belongs to somebody can't be changed by others. */
function findOwn<T extends Row>(sample: readonly T[], id: unknown, call: Call) {
  const row = find(call.rows(sample), id)
  if ((row.createBy || row.subjectId) && !isOwn(row, call.me)) throw new Refusal('没有操作权限')
  noteKnown(row, call)
  return row
}

const isOwn = ({ createBy, subjectId }: Row, me: Person) =>
  createBy === me.id || (!!subjectId && subjectId === me.enterpriseId)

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

function select<T extends Row, Named extends keyof T & string, More extends object>(
  sample: readonly T[],
  choice: Choice<T, Named, More>,
  input: Values,
  call: Call,
) {
  const rows = call.rows(sample)
  const { mine, where, others = [] } = choice
  const filters = Object.entries(input)
    .filter(([name, sent]) => isGiven(sent) && !commonFields.has(name) && !others.includes(name))
    .map(([name, sent]) => filterOf(name, String(sent), choice, rows, call))
  const matches = (row: T) =>
    filters.every((filter) => filter(row)) &&
    (!isGiven(input.keyword) || contains(answered(row, choice, call), String(input.keyword))) &&
    (!mine || isOwn(row, call.me)) &&
    (!where || where(row, input, call))
  return rows.filter(matches).map((row) => shown(row, choice, call))
}

function filterOf<T extends Row>(
  name: string,
  wanted: string,
  { filters = {}, search = [] }: Pick<Choice<T>, 'filters' | 'search'>,
  rows: T[],
  call: Call,
) {
  if (Object.hasOwn(filters, name)) return (row: T) => filters[name](row, wanted)
  const [field, bound] = name.split(/_(?=(?:begin|end)$)/) as [keyof T & string, string?]
  if (!rows.some((row) => field in row)) {
    if (rows.length) warnOf(name, call)
    return () => true
  }
  const text = search.includes(field) ? `*${wanted}*` : wanted
  return (row: T) => passes(String(row[field] ?? ''), text, bound)
}

const warned = new Set<string>()

/** What no row knows filters nothing: its name may be misspelt. */
function warnOf(name: string, { request: { method, path } }: Call) {
  const filter = `${method} ${path.replace(/^\/+|\?.*/g, '')} ${name}`
  if (warned.has(filter)) return
  warned.add(filter)
  console.warn(`[后台] 筛选项不存在：${filter}`)
}

/** A value is what was sent, holds it if "*" stand around it, or lies on the right side of a bound, the last day included. */
function passes(value: string, wanted: string, bound?: string) {
  if (bound === 'begin') return value >= wanted
  if (bound === 'end') return value !== '' && value.slice(0, wanted.length) <= wanted
  const part = /^\*(.*)\*$/.exec(wanted)?.[1]
  return part === undefined ? value === wanted : value.includes(part)
}

/** The answer about a row, which its sender knows from now on. */
function shown<T extends Row, Named extends keyof T & string, More extends object>(
  row: T,
  choice: Choice<T, Named, More>,
  call: Call,
) {
  noteKnown(row, call)
  return answered(row, choice, call)
}

function contains(row: object, keyword: string) {
  return Object.values(row).some((value) => typeof value === 'string' && value.includes(keyword))
}

/** The row with the names of its ids and whatever else is said about it. */
function answered<T extends Row, Named extends keyof T & string, More extends object>(
  row: T,
  { names, more }: Choice<T, Named, More>,
  call: Call,
): T & Record<`${Named}_dictText`, string> & More {
  const texts = Object.entries<Naming>(names ?? {}).map(([field, naming]) => {
    const value = row[field as keyof T]
    return [`${field}_dictText`, isGiven(value) ? (naming(String(value), call) ?? '') : '']
  })
  return Object.assign(
    { ...row },
    Object.fromEntries(texts) as Record<`${Named}_dictText`, string>,
    more?.(row, call) as More,
  )
}
