/*
 * Hands visitScreens three path prefixes and, under one phone number, the addresses that need an
 * id; the await ends the module with it.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/uni_modules/zv-gather/', '/uni_modules/zv-shenongdata/', '/uni_modules/zv-weather/'], {
  '13900000001': [
    '/uni_modules/zv-gather/pages/resourceEdit?id=9001',
    '/uni_modules/zv-gather/pages/resourceDetail?id=9001',
    '/uni_modules/zv-shenongdata/pages/detail?id=8601',
    '/uni_modules/zv-shenongdata/pages/apply?id=8602',
    '/uni_modules/zv-shenongdata/pages/apiInfo?id=8601',
  ],
})
