/*
 * Gives visitScreens eight path prefixes and, for two phone numbers, the addresses with query
 * parameters to open.
 */
import { visitScreens } from '../support/visits'

// The await stands at the top level of the module, so loading ends only once the call has settled,
// and a rejection fails the whole module instead of a single test.
await visitScreens(
  [
    '/uni_modules/app-suyuan/pages/index',
    '/uni_modules/app-suyuan/pages/supervision/',
    '/uni_modules/app-suyuan/pages/tabPage/',
    '/uni_modules/app-suyuan/pages/scanSwitch',
    '/pages/traceSource/',
    '/pages/base-manage/',
    '/pages/batch-manage/',
    '/pages/unfinished/',
  ],
  {
    '13900000002': [
      '/pages/traceSource/tabPage/index?sourceCode=P20261001-0001',
      '/pages/unfinished/index?sourceCode=P20261001-0001',
      '/uni_modules/app-suyuan/pages/tabPage/index?code=7201',
      '/uni_modules/app-suyuan/pages/tabPage/productOpinion?code=7201',
      '/uni_modules/app-suyuan/pages/tabPage/productDetail?productId=4601',
      '/uni_modules/app-suyuan/pages/tabPage/scanJudge?sign=HZ7201',
    ],
    '13900000001': [
      '/uni_modules/app-suyuan/pages/supervision/emergency/detail?id=7410',
      '/uni_modules/app-suyuan/pages/supervision/enforcement/detail?id=7601',
      '/uni_modules/app-suyuan/pages/supervision/order/detail?id=7505',
    ],
  },
)
