/*
 * Has visitScreens go through the screens under four path prefixes, with extra addresses that
 * carry query data.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/pages/common/', '/pages/training/', '/pages/third-page/', '/uni_modules/zv-message/'], {
  '13900000002': ['/uni_modules/zv-message/pages/letterContent?data={"key":"PLATFORM"}'],
  '13900000001': ['/pages/third-page/third-page?title=基地风光&imgUrl=/api/static/picture/greenhouse/third.svg'],
})
