import type { Badge } from '@/components/show/corner-badge.vue'
import type { PriceReport } from '../api'

/** What has become of a report; whatever else the back end says counts as refused. */
const states: Record<number, Badge> = {
  0: { text: '待审核', tone: 'warning' },
  1: { text: '已通过', tone: 'success' },
  2: { text: '待审核', tone: 'warning' },
}

export const stateOf = ({ escalationStatus }: PriceReport): Badge =>
  states[Number(escalationStatus)] ?? { text: '已驳回', tone: 'danger' }

export const kindOf = ({ escalationType }: Partial<PriceReport>) =>
  Number(escalationType) === 0 ? '当日上报' : '7天内补报'
