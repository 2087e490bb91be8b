/*
 * Passes waiting test reports, turning status `0` into `1`.
 */
import { reviewOf } from '../../review'
import { testReports } from './trace'

export default [reviewOf(testReports, ({ status }) => status === '0' && { status: '1' })]
