import { reviewOf } from '../../review'
import { brandApplications } from './brands'
import { GRANTED } from './grants'
import { materialApplications } from './materials'

/** Applications are granted, and materials then issued. */
export default [
  reviewOf(brandApplications, ({ status }) => status === 1 && { status: GRANTED }),
  reviewOf(
    materialApplications,
    ({ status }, passTime) => status === '1' && { status: '2', passTime },
    ({ status }, sendTime) => status === '2' && { status: '3', sendTime },
  ),
]
