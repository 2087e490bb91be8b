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
import { services } from './services'
import { supervision } from './supervision'

export const areas: Area = {
  ...common,
  ...pictures,
  ...places,
  ...outside,
  ...account,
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
