/*
 * Keeps sightings of invasive species and lets a worker record how one was treated. A report is
 * added with status 1, and an edit merges the handling into that same record and sets status 2.
 * The sample records follow the same two states, so handling fields appear on them only with
 * status 2. `handledBy` remembers who sent the handling and decides whether a later edit is
 * accepted.
 */
import type { AlienPestHandling, AlienPestReport, bch } from '@/pages/pestControl/api'
import { type Area, Refusal } from '../../call'
import { towns } from '../../data/region'
import { name, phone, pick, placeNear, rows } from '../../data/sample'
import { add, find, page, queryById } from '../../operations'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'
import { pictureKind } from './pests'

/** What was seen, where, and how it was treated. */
const sightings = [
  [
    '福寿螺',
    '水田（耕地）,渠沟（水域及水利设施用地）',
    '田埂与渠壁发现大量粉红色卵块，秧苗被啃食。',
    '人工摘除卵块，排水后撒施茶籽饼。',
  ],
  [
    '加拿大一枝黄花',
    '其他园地,公路用地（交通运输用地）',
    '路边荒地成片生长，已开花，高约一米五。',
    '连根挖除后集中晒干焚烧。',
  ],
  ['草地贪夜蛾', '旱地（耕地）', '玉米心叶有虫孔和虫粪，百株有虫三十余头。', '傍晚喷施苏云金杆菌，三天后复查。'],
  ['美国白蛾', '公园绿地（城镇村及工矿用地）', '悬铃木上发现三处网幕。', '剪除网幕并喷药，树干围草诱蛹。'],
  [
    '水葫芦',
    '河流（水域及水利设施用地）,坑塘（水域及水利设施用地）',
    '河面覆盖约两百米，影响行船。',
    '机械打捞后运至堆肥场处理。',
  ],
] as const

/**
 * The handling fields are optional because an open report has none of them yet.
 */
interface Stored extends AlienPestReport, Partial<AlienPestHandling> {
  /** The person who sent the handling. */
  handledBy?: string
}

const reports: Stored[] = rows(26, (index) => {
  const { address, lat, lon } = placeNear(index)
  const [type, envir, detail, way] = pick(sightings, index)
  // Every third sample, beginning with index 0, is still open.
  const status = index % 3 ? 2 : 1
  // Ties the end of the work to its length: index 4 gives 6 hours, so it ends at 19:20 and
  // `userTime` is 6. The hour stays between 15 and 19, so the time text needs no padding.
  const hours = 2 + (index % 5)
  return {
    id: String(4701 + index),
    createTime: daysAgo(index, '10:15:00'),
    informer: name(index + 3),
    phone: phone(index + 3),
    town: pick(towns, index),
    address,
    crood: `${lon},${lat}`,
    type,
    findArea: String(1 + ((index * 3) % 24)),
    photo: index % 6 === 4 ? '' : picture(pictureKind(type), `alien-${index}`, type),
    detail,
    distributeStatus: index % 2 ? '零星分布' : '连片分布',
    envir,
    status,
    ...(status === 2 && {
      handler: name(index + 9),
      handlerPhone: phone(index + 9),
      startHandleTime: daysAgo(index, '13:00:00'),
      startHandleImage: picture(pictureKind(type), `before-${index}`, '处理前'),
      endHandleTime: daysAgo(index, `${13 + hours}:20:00`),
      endHandleImage: index % 5 ? picture('field', `after-${index}`, '处理后') : '',
      userTime: hours,
      way,
    }),
  }
})

export const alienPests = {
  'POST bch/cxBchForeignBiology-api/add': add(reports, () => ({ status: 1 })),
  'GET bch/cxBchForeignBiology-api/list': page(reports),
  'GET bch/cxBchForeignBiology-api/queryById': queryById(reports),
  // The worker who handles a report isn't the one who filed it. Whoever misses the answer sends his handling again.
  'PUT bch/cxBchForeignBiology-api/edit': (sent: AlienPestReport & AlienPestHandling, { me, rows }) => {
    // `rows` is the one from the call here, hiding the imported helper that builds the samples.
    const report = find(rows(reports), sent.id)
    // The same worker may send again and overwrite his own handling. Samples that start with
    // status 2 carry no `handledBy`, so they refuse everyone. The check must come before the
    // merge, which replaces `handler` and `handledBy`.
    if (report.status === 2 && report.handledBy !== me.id) throw new Refusal(`该虫情已由${report.handler}处理`)
    // The fixed fields come last, so a sent `id`, `status` or `handledBy` can't win over them.
    Object.assign(report, sent, { id: report.id, status: 2, handledBy: me.id })
  },
} satisfies Area<typeof bch>
