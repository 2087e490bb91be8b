import type { Area } from '../../call'
import { page } from '../../operations'
import { pests } from './pests'

export default {
  'GET bch/cxBchDisasterType-api/list': page(pests),
} satisfies Area
