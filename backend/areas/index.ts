import type { Area } from '../call'
import { chat } from '../chat/area'
import { account } from './account'
import { batches } from './batches'
import { codes } from './codes'
import { common } from './common'
import { home } from './home'
import { newsAreas } from './news'
import { outside } from './outside'
import { pictures } from './pictures'
import { places } from './places'
import { publicationAreas } from './publications'
import { records } from './records'
import { registration } from './registration'
import { services } from './services'
import { supervision } from './supervision'

/**
 * Every path that the back end answers. A new area is a record of its own, joined here; most of its
 * paths take one line, as in `'GET nj/njServiceInfo-api/list': page(machineServices)`.
 */
export const areas: Area = {
  ...common,
  ...pictures,
  ...places,
  ...outside,
  ...account,
  ...registration,
  ...home,
  ...newsAreas,
  ...publicationAreas,
  ...services,
  ...records,
  ...codes,
  ...supervision,
  ...batches,
  ...chat,
}
