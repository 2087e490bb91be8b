import type { Call } from '../../call'
import { isReviewed } from '../../review'
import { timeText } from '../../time'
import { brandApplications } from './brands'
import { materialApplications } from './materials'

const GRANTED = 2

/** Applications are granted, and materials then issued. */
export function review({ rows }: Call) {
  for (const one of rows(brandApplications)) if (one.status === 1 && isReviewed(one)) one.status = GRANTED
  for (const one of rows(materialApplications)) {
    if (one.status === '1' && isReviewed(one)) Object.assign(one, { status: '2', passTime: timeText() })
    if (one.status === '2' && isReviewed(one, 2)) Object.assign(one, { status: '3', sendTime: timeText() })
  }
}

/** The application by which an enterprise may use a brand. */
export function grantOf(subjectId: string | undefined, brandId: string, call: Call) {
  review(call)
  return call
    .rows(brandApplications)
    .find((one) => one.subjectId === subjectId && one.brandId === brandId && Number(one.status) === GRANTED)
}
