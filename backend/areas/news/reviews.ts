/*
 * Hands the shared news rows to `publishing` for review.
 */
import { publishing } from '../../review'
import { news } from './news'

export default [publishing(news)]
