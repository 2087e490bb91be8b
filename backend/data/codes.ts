import { rows } from './sample'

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
