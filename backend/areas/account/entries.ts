import type { SubjectEntry } from '@/api/modules/member'
import type { Row } from '../../operations'

/** Who has asked to take part as an enterprise. */
export const entries: (Row & { phone: string; state: SubjectEntry['state'] })[] = [
  { id: '1', phone: '13900000010', state: 1 },
  { id: '2', phone: '13900000011', state: 0 },
  { id: '3', phone: '13900000012', state: 2 },
]
