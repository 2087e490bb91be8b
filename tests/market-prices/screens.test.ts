/*
 * Hands visitScreens the folder of the market price pages and, for two kinds of caller, the
 * addresses to open by phone number. The queries carry what the pages read: an id, a flag or a
 * whole model as JSON.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/pages/marketPrice/'], {
  '13900000001': ['/pages/marketPrice/user/detail?id=8801'],
  '13900000012': [
    '/pages/marketPrice/vip/priceDetail?model={"varietiesId":"8620","varietiesName":"紫茎禾芷","imgUrl":"/api/static/picture/sprout/variety-0-0.svg","introduction":"特色作物，本地当季采收，当日清晨入市。"}',
  ],
  '13900000011': [
    '/pages/marketPrice/vip/priceAnalyse?isCollector=true',
    '/pages/marketPrice/gatherPrice/reportedPrice?type=1',
    '/pages/marketPrice/gatherPrice/reportDetail?model={"id":"87000","userId":"1011","marketId":"8601","collectionTime":"2026-12-22"}',
  ],
})
