/*
 * Merges the pest-control routes into one table and adds the pest list and fire-ant reports
 * directly. Where two parts used the same route key, the later one would replace the earlier
 * without notice.
 */
import type { bch } from '@/pages/pestControl/api'
import type { Area } from '../../call'
import { add, page } from '../../operations'
import { alienPests } from './alienPests'
import { epidemicReports } from './epidemicReports'
import { lamps } from './lamps'
import { notices } from './notices'
import { pests } from './pests'
import { redFireAntReports } from './redFireAnts'
import { work } from './work'

export default {
  ...work,
  ...alienPests,
  ...epidemicReports,
  ...notices,
  ...lamps,

  'GET bch/cxBchDisasterType-api/list': page(pests),

  'POST bch/cxBchSolenopsisNvicta-api/add': add(redFireAntReports),
  'GET bch/cxBchSolenopsisNvicta-api/list': page(redFireAntReports),
} satisfies Area<typeof bch>
