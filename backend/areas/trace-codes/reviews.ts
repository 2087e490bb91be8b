/*
 * Defines a review for workBatches whose rule answers status '0' with a change to '1', and other
 * statuses with false.
 */
import { reviewOf } from '../../review'
import { workBatches } from './batches'

export default [reviewOf(workBatches, ({ status }) => status === '0' && { status: '1' })]
