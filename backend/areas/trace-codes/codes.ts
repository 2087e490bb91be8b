import type { CodeIssuance } from '@/uni_modules/app-suyuan/api'
import { pick, rows } from '../../data/sample'
import { daysAgo } from '../../time'
import { batches, type Kept } from '../records/trace'

/** A printed trace code: blank until it is bound to goods. */
export interface TraceCode {
  id: string
  sign: string
  /** The pre-printed series it belongs to, and its place in it. */
  number: string
  sort: number
  subjectId?: string
  goodsId?: string
  batchId?: string
  baseId?: string
  /** 1 recalled, 2 under observation */
  color?: number
  recallTime?: string
}

const filled = { subjectId: '2001', goodsId: '4601', batchId: '6511', baseId: '4101' }

export const traceCodes: TraceCode[] = [
  { id: '7201', sign: 'HZ7201', number: 'A2026', sort: 1, ...filled },
  { id: '7202', sign: 'HZ7202', number: 'A2026', sort: 2, ...filled, color: 1, recallTime: '2026-08-12 09:00:00' },
  {
    id: '7203',
    sign: 'HZ7203',
    number: 'A2026',
    sort: 3,
    ...filled,
    subjectId: '2004',
    goodsId: '4611',
    batchId: '6603',
  },
  ...rows(12, (index) => ({
    id: String(7301 + index),
    sign: `HZ${7301 + index}`,
    number: 'B2026',
    sort: index + 1,
    ...(index === 8 && filled),
  })),
]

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
