/*
 * Offers market price reports for review; a waiting one becomes passed.
 */
import { reviewOf } from '../../review'
import { reports } from './prices'

const [PASSED, WAITING] = [1, 2]

export default [
  reviewOf(reports, ({ escalationStatus }) => escalationStatus === WAITING && { escalationStatus: PASSED }),
]
