import type { Area } from '../../call'
import { page } from '../../operations'
import { materialApplications } from './materials'

export default {
  'GET ggpp/cxGgppMaterialApply-api/listByMy': page(materialApplications, { mine: true }),
} satisfies Area
