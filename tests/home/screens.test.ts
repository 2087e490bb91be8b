/*
 * Visits the screens under the two prefixes and, as 13900000001, the listed ones that need an id
 * in their address.
 */
import { visitScreens } from '../support/visits'

await visitScreens(['/pages/index/', '/uni_modules/zv-floor/'], {
  '13900000001': [
    '/pages/index/corresponding?positionId=1588070904317714434',
    '/pages/index/serve/applicationDetail?id=9801',
    '/pages/index/serve/publicationDetail?id=9701',
    '/pages/index/serve/serviceApplicationDetail?id=9801',
    '/uni_modules/zv-floor/pages/home?positionId=1732590620037414999',
    '/uni_modules/zv-floor/pages/richText?id=10002',
  ],
})
