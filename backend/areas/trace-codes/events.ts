/*
 * Builds sample emergencies, recalls and enforcement visits, newest first. Columns picked with the
 * same index belong together, so their lists must keep the same order.
 */
import { pick, roughen, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'

const events = [
  ['低温冰冻灾害应急响应', '2', '受强冷空气影响，全市气温骤降，设施大棚存在积雪压塌风险。'],
  ['蔬菜农残超标事件', '1', '例行抽检发现一批次叶菜农药残留超标，已锁定来源。'],
  ['斜纹夜蛾集中暴发预警', '3', '多个监测点虫口密度超过防治指标，需立即组织统防统治。'],
  ['暴雨内涝应急响应', '2', '低洼田块积水严重，需抢排积水、抢收成熟作物。'],
] as const

/**
 * Four events against three levels, so the pairs repeat only after twelve rows. The nine newest
 * have status 1.
 */
export const emergencies = rows(25, (index) => {
  const [title, warnType, remark] = pick(events, index)
  return {
    id: String(7401 + index),
    title,
    publishTime: daysAgo(index * 3),
    level: pick(['high', 'middle', 'low'] as const, index),
    status: index < 9 ? 1 : 2,
    warnType,
    commandOrg_dictText: '澄溪市农业农村局',
    responseOrg_dictText: pick(['白鹭镇人民政府', '竹坞镇人民政府', '市植保站'], index),
    remark,
    orgDuty: '统一指挥调度，及时上报灾情，组织专家和物资到位。',
    warnAct: '发布预警信息，逐户通知种植户，开展现场核查。',
    browseCount: 36 + index * 11,
  }
})

// Row 6 is among those with status 1, so missing values turn up there too.
roughen(emergencies[6], { level: null, responseOrg_dictText: null, remark: null, browseCount: null })

/**
 * Enterprise, goods and batch share one index: 2001 goes with batch 6505.
 */
export const recalls = rows(13, (index) => ({
  id: String(7501 + index),
  recallTime: daysAgo(index * 9 + 1, '09:00:00'),
  subjectId: pick(['2001', '2004', '2005'], index),
  goods: pick(['紫茎禾芷净菜', '禾芷酱菜', '竹坞小番茄'], index),
  batchId: pick(['6505', '6602', '6701'], index),
  recallCount: 80 + index * 15,
  reason: pick(['抽检农药残留超标', '包装标签信息有误', '冷链断链导致品质下降'], index),
  status: index < 4 ? 1 : 2,
  createTime: daysAgo(index * 9 + 1),
}))

/**
 * Type and reason both repeat every three rows, so "2" always comes with the second reason.
 */
export const enforcements = rows(14, (index) => ({
  id: String(7601 + index),
  subjectId: pick(['2001', '2004', '2005', '2003'], index),
  executeType: String((index % 3) + 1),
  executeReason: pick(['例行检查生产记录', '群众举报农药包装随意丢弃', '节前专项抽检'], index),
  executeResult: pick(['记录完整，未发现问题', '责令限期整改，已复查合格', '抽样送检，结果合格'], index),
  image: picture('people', `enforcement-${index}`),
  executeTime: daysAgo(index * 7 + 1, '15:10:00'),
}))
