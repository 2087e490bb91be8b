import type { CodeIssuance } from '@/uni_modules/app-suyuan/api'
import type { Call } from '../../call'
import { pick, rows } from '../../data/sample'
import { daysAgo } from '../../time'
import { batches, type Kept } from '../records/trace'

/** A printed trace code: blank until it is bound to goods. */
export interface TraceCode {
  id: string
  sign: string
  /** The pre-printed series it belongs to, if any, and its place in it. */
  number: string
  sort: number
  subjectId?: string
  goodsId?: string
  /** The harvest that the goods come from. */
  batchId?: string
  baseId?: string
  /** Marks this one code, as a recall marks all codes of a harvest: 1 recalled, 2 under observation. */
  color?: number
  recallTime?: string
}

const fresh = { subjectId: '2001', goodsId: '4601', batchId: '6511', baseId: '4101' }
const pickled = { subjectId: '2004', goodsId: '4611', batchId: '6603', baseId: '4111' }
const tomatoes = { subjectId: '2005', goodsId: '4621', batchId: '6704', baseId: '4121' }

const bound = (sort: number, goods: Partial<TraceCode>): TraceCode => ({
  id: String(7200 + sort),
  sign: `HZ${7200 + sort}`,
  number: 'A2026',
  sort,
  ...goods,
})

export const traceCodes: TraceCode[] = [
  bound(1, fresh),
  bound(2, { ...fresh, batchId: '6505' }),
  bound(3, pickled),
  bound(4, { ...fresh, goodsId: '4603', batchId: '6507' }),
  bound(5, { ...fresh, color: 2, recallTime: daysAgo(2, '10:20:00') }),
  bound(6, tomatoes),
  ...rows(12, (index) => ({
    id: String(7301 + index),
    sign: `HZ${7301 + index}`,
    number: 'B2026',
    sort: index + 1,
    ...(index === 8 && fresh),
  })),
]

export const isBlank = (code: TraceCode) => !code.subjectId

/** The public address of one of the app's screens; a server in front names the app's folder, if it has one. */
export function screenAddress(path: string, query: Record<string, string>, { request: { headers = {} } }: Call) {
  const site = `${headers['x-forwarded-proto'] ?? 'http'}://${headers.host ?? 'localhost'}`
  return `${site}${headers['x-forwarded-prefix'] ?? ''}/#/${path}?${new URLSearchParams(query)}`
}

const folder = 'uni_modules/app-suyuan/pages/tabPage'

/** Where a filled code shows its result. */
export const resultAddress = ({ id }: TraceCode, call: Call) => screenAddress(`${folder}/index`, { code: id }, call)

/** The text of a printed code; those of a pre-printed series name it. */
export const printedText = ({ sign, number }: TraceCode, call: Call) =>
  screenAddress(`${folder}/scanJudge`, number ? { sign, number } : { sign }, call)

/** How many codes one application may ask for. */
export const largestIssue = 5000

export const codeIssuances: Kept<CodeIssuance>[] = rows(12, (index) => ({
  id: String(7101 + index),
  subjectId: '2001',
  baseId: pick(['4101', '4102', '4103'], index),
  batchId: pick(batches('2001'), index).id,
  goodsId: pick(['4601', '4602'], index),
  sendCount: 200 + index * 100,
  handleDate: daysAgo(index * 5 + 1, '11:30:00'),
}))
