import type { PageResult } from './types'

declare const answer: unique symbol

interface Answering<Answer, Address> {
  /** Never there: tells the compiler what comes back from where. */
  readonly [answer]?: { answer: Answer; address: Address }
}

/** A path of the back end that knows what it answers. */
export type Path<Answer = unknown, Address extends string = string> = string & Answering<Answer, Address>

/** Writes a path into its table: `path<PageResult<Visit>>()('visits/page')`. Whoever asks it knows the answer's type. */
export const path =
  <Answer>() =>
  <const Address extends string>(address: Address) =>
    address as Path<Answer, Address>

/** What paths say of themselves; it holds for whatever continues them, too. */
const marks: [start: string, isChange: boolean][] = []
const withSlash = (address: string) => address.replace(/^\/|\/?(\?.*)?$/g, '') + '/'

const mark =
  (isChange: boolean) =>
  <const Marked extends string>(path: Marked) => {
    marks.push([withSlash(path), isChange])
    return path
  }

/** Marks a path that changes something by GET: `change('visits/leave')`. */
export const change = mark(true)

/** Marks a path that changes nothing of what users save, though not asked by GET: a question, a view that is counted. */
export const noChange = mark(false)

/** Whether a request changes something: its path says so, or else its method. */
export function isChange(method: string, path: string) {
  const asked = withSlash(path)
  return marks.find(([start]) => asked.startsWith(start))?.[1] ?? method !== 'GET'
}

/** Answers records: page by page, or all at once. */
export type RowsPath<Row> = Path<PageResult<Row> | Row[]>

/** Answers one record by its id: alone, or as the first of a page. */
export type RecordPath<Row> = Path<PageResult<Row> | Row>

/**
 * Continues a path by values, which can't lead anywhere else: `pathTo(dictionaries, 'sys_area,name,id')`. Commas and
 * equals signs stay readable.
 */
export const pathTo = <Answer>(base: Path<Answer>, ...values: (string | number)[]): Path<Answer> =>
  values.map(asSegment).reduce((start, segment) => `${start.replace(/\/$/, '')}/${segment}`, base as string)

const asSegment = (value: string | number) => encodeURIComponent(value).replace(/%2C/g, ',').replace(/%3D/g, '=')

type AnswerOf<P> = P extends Answering<infer Answer, string> ? Answer : never
type AddressOf<P> = P extends Answering<unknown, infer Address extends string> ? Address : never
type Bare<Address> = string extends Address ? never : Address extends `/${infer Rest}` ? Rest : Address

/** What the paths of a table answer, by their addresses without a leading "/". */
export type Answers<Table> = { [P in Table[keyof Table] as Bare<AddressOf<P>>]: AnswerOf<P> }
