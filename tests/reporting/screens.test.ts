/*
 * Hands the reporting folder to `visitScreens`, with extra routes that carry a query, grouped by
 * the phone number of an account.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/pages/fill-in/'], {
  '13900000002': [
    '/pages/fill-in/produce/product/add?id=8301',
    '/pages/fill-in/produce/manage/add?id=8201',
    '/pages/fill-in/process/manage/add?id=8221',
  ],
  '13900000006': [
    '/pages/fill-in/fillList?type=farmer',
    '/pages/fill-in/farmer/business/addEditBusiness?id=7501',
    '/pages/fill-in/farmer/breed/add?id=7101',
    '/pages/fill-in/farmer/cost/add?id=7301',
  ],
})
