import { account } from './modules/account'
import { bch } from '@/pages/pestControl/api'
import { marketPrice } from '@/pages/marketPrice/api'
import * as rkApi from './modules/rkApi'
import { shop } from '@/pages/traceSource/api'
import * as traceSource from './modules/traceSource'
import { vavavor } from '@/uni_modules/app-vavavor/api'
import * as shopc from './shopc'

/** Every area's paths and requests in one place; a screen that needs one area imports its table alone. */
export const $api = { ...shopc, account, bch, vavavor, marketPrice, shop, traceSource, rkApi }
