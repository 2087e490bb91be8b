import { marketPrice } from '@/pages/marketPrice/api'
import { bch } from '@/pages/pestControl/api'
import * as rkApi from '@/utils/requests/rkApi'
import * as shopc from '@/utils/requests/shopc'
import * as traceSource from '@/utils/requests/traceSource'
import { account } from './modules/account'
import { vavavor } from './modules/farmerServices'
import { shop } from './modules/traceBatches'

/** Every area's paths and requests in one place; a screen that needs one area imports its table alone. */
export const $api = { ...shopc, account, bch, vavavor, marketPrice, shop, traceSource, rkApi }
