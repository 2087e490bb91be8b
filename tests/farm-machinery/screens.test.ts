/*
 * Hands the shared visitor two page folders and, for each of two phone numbers, the addresses that
 * need query parameters.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/pages/farmMachine/', '/pages/minePages/'], {
  '13900000002': [
    '/pages/farmMachine/deviceUseApplication?userId=106&needId=9901',
    '/pages/minePages/comment?applyId=9650&isCommented=0',
  ],
  '13900000001': ['/pages/minePages/applicationDetail?status=0&itemId=9650'],
})
