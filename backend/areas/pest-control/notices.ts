/*
 * Serves work notices and disaster warnings, both read-only here. The samples are computed from
 * their index and share one list of pests and diseases.
 */
import type { bch, DisasterWarning, WorkNotice } from '@/pages/pestControl/api'
import type { Area } from '../../call'
import { towns } from '../../data/region'
import { name, pick, rows, villageNear } from '../../data/sample'
import { find, page, pageOf } from '../../operations'
import { daysAgo } from '../../time'

const diseases = ['二化螟', '稻飞虱', '柑橘木虱', '霜霉病', '草地贪夜蛾']

const workNotices: WorkNotice[] = rows(17, (index) => ({
  id: String(5201 + index),
  disasterType: pick(diseases, index),
  level: 1 + (index % 4),
  createBy: '澄溪市植保检疫站',
  createTime: daysAgo(index * 3, '08:00:00'),
  address: `${pick(towns, index)}沿江片区`,
}))

/**
 * The smallest area stays below the largest for every index: 10 and 50 at first, 75 and 206 at
 * index 13. The record is created two minutes after the reported time.
 */
const disasterWarnings: DisasterWarning[] = rows(14, (index) => ({
  id: String(5301 + index),
  reportMan: name(index),
  orgName: `${pick(towns, index)}农业服务中心`,
  disasterType: pick(diseases, index + 2),
  disasterLevel: pick(['一级', '二级', '三级'], index),
  ...villageNear(index),
  minArea: 10 + index * 5,
  maxArea: 50 + index * 12,
  continueTime: 3 + (index % 7),
  step: '及时清沟排水，清除受害植株；选用对口药剂统一防治，七天后复查。',
  reportTime: daysAgo(index * 4, '16:10:00'),
  createTime: daysAgo(index * 4, '16:12:00'),
}))

export const notices = {
  'GET bch/cxBchWorkWarning-api/list': page(workNotices, { others: ['noticeTypeKey'] }),
  'GET bch/cxBchDisasterWarning-api/list': page(disasterWarnings, { others: ['noticeTypeKey'] }),
  // A page that holds the one record.
  'GET bch/cxBchDisasterWarning-api/queryDetailById': ({ id }: { id: string }, { rows }) => {
    const warning = find(rows(disasterWarnings), id)
    // The spread makes a new object, so the stored warning doesn't gain the extra field.
    // `reportMan` already holds a name, which is why it can serve as its own display text.
    return pageOf([{ ...warning, reportMan_dictText: warning.reportMan }], {})
  },
} satisfies Area<typeof bch>
