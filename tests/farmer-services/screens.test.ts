/*
 * Hands the shared visitor the folder of this module together with addresses that need parameters,
 * all under one phone number. Most name a record by its id, while others choose a tab, a kind or a
 * chat. The address of `industry/mine` carries a whole JSON object in its query. Ids are written
 * out here, so they have to be kept in step with the records they point to.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/uni_modules/app-vavavor/'], {
  '13900000001': [
    '/uni_modules/app-vavavor/pages/workBridge/index?area=recruit',
    '/uni_modules/app-vavavor/pages/workBridge/recruitDetail?id=9403',
    '/uni_modules/app-vavavor/pages/workBridge/seekerDetail?id=9501',
    '/uni_modules/app-vavavor/pages/workBridge/wealthDetail?id=9601&type=wealth',
    '/uni_modules/app-vavavor/pages/inquiry/goodDetail?id=9100',
    '/uni_modules/app-vavavor/pages/inquiry/leaseDetail?id=9200&type=home',
    '/uni_modules/app-vavavor/pages/serve/detail?id=9702',
    '/uni_modules/app-vavavor/pages/serve/apply?id=9703',
    '/uni_modules/app-vavavor/pages/broadcast/detail?id=12002',
    '/uni_modules/app-vavavor/pages/industry/detail?id=12301',
    '/uni_modules/app-vavavor/pages/industry/productDetail?id=12401',
    '/uni_modules/app-vavavor/pages/broadcast/randomDetail?moduleId=1674961511291658241&classificationId=',
    '/uni_modules/app-vavavor/pages/industry/chat?cid=105',
    '/uni_modules/app-vavavor/pages/industry/mine?data={"id":"11501000","sourceId":"102","sourceName":"鹤源老沈","sourceHeadImage":"/api/static/picture/portrait/man-2.svg"}',
    '/uni_modules/app-vavavor/pages/industry/list?id=1628999051112296450',
    '/uni_modules/app-vavavor/pages/industry/chatDetail?id=11501&status=publication',
  ],
})
