/*
 * Offers the asset domains as a dictionary under its lookup key.
 */
import type { Dictionaries } from '../../dictionaries'
import { domains } from './assets'

export default { 'cx_dt_basic_data_domain,type,id': domains } satisfies Dictionaries
