/*
 * Moves entries from state 0 to 1; others yield false.
 */
import { reviewOf } from '../../review'
import { entries } from './entries'

export default [reviewOf(entries, ({ state }) => state === 0 && { state: 1 as const })]
