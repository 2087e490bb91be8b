/*
 * Names the path prefix of the brand screens and, for two accounts, the addresses that need a
 * query, such as an item id or the page they were opened from.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/uni_modules/zv-publicbrand/'], {
  '13900000002': [
    '/uni_modules/zv-publicbrand/pages/packageDetail?from=1&itemId=8101',
    '/uni_modules/zv-publicbrand/pages/packageApplicationDetail?id=20011',
  ],
  '13900000001': [
    '/uni_modules/zv-publicbrand/pages/brandApplication?from=0&itemId=8301',
    '/uni_modules/zv-publicbrand/pages/applicationSuccess?from=1',
    '/uni_modules/zv-publicbrand/pages/brandNews?id=1602491326987608065',
  ],
})
