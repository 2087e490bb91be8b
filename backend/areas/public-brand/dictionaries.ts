/*
 * Offers the brands as a dictionary, named by id.
 */
import type { Dictionaries } from '../../dictionaries'
import { brands } from './brands'

export default { 'cx_ggpp_brand,name,id': brands } satisfies Dictionaries
