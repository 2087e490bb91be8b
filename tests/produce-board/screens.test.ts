/*
 * Names the board's path prefix and two detail addresses for one account.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/uni_modules/zv-changong/'], {
  '13900000001': [
    '/uni_modules/zv-changong/pages/supplyDetail?id=8903',
    '/uni_modules/zv-changong/pages/productDetail?id=8902',
  ],
})
