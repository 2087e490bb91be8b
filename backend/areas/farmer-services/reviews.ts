/*
 * Turns each table of posts into its review entry, in this order.
 */
import { publishing } from '../../review'
import { auctions, leases, recruits, seekers, workshops } from './publications'

export default [auctions, leases, recruits, seekers, workshops].map(publishing)
