import { account } from './modules/account'
import { bch } from './modules/bch'
import { marketPrice } from './modules/marketPrice'
import * as rkApi from './modules/rkApi'
import { shop } from './modules/shop'
import * as traceSource from './modules/traceSource'
import { vavavor } from './modules/vavavor'
import * as shopc from './shopc'

/** Every area's paths and requests in one place; a screen that needs one area imports its table alone. */
export const $api = { ...shopc, account, bch, vavavor, marketPrice, shop, traceSource, rkApi }
