import { reviewOf } from '../../review'
import { answers, siteQueries } from './sites'

/** The platform thinks about a question as long as people do. */
export default [reviewOf(siteQueries, ({ result }) => !result && answers[0])]
