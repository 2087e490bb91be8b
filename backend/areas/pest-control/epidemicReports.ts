/*
 * Serves four kinds of field reports: seedlings, plant epidemics, and control work on goldenrod
 * and on citrus greening. The samples are computed from their index, so the remainders decide
 * which of them lack photos or stay unhandled. `controlled` supplies the fields that the two
 * control reports share, and `reporter` the person for all four. New reports join the same arrays
 * that the lists read.
 */
import type {
  bch,
  CitrusGreeningReport,
  EpidemicReport,
  GoldenrodReport,
  SeedlingReport,
} from '@/pages/pestControl/api'
import type { Area } from '../../call'
import { towns } from '../../data/region'
import { name, phone, pick, placeNear, rows, villageNear } from '../../data/sample'
import { add, page } from '../../operations'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'
import dictionaries from './dictionaries'
import { pictureKind } from './pests'

/**
 * Joins the addresses with commas. A count of 0 gives an empty text, which is how samples without
 * photos come about. The running number in the seed sets the pictures of one report apart.
 */
const photosOf = (kind: string, count: number, seed: string, caption: string) =>
  rows(count, (index) => picture(kind, `${seed}-${index}`, caption)).join()

const reporter = (index: number) => ({ phone: phone(index + 5), informer: name(index + 5) })

/**
 * Sapling, place and purpose in this order; the seedling samples unpack them by position.
 */
const saplings = [
  ['柑橘苗', '云岚省临岚市石浦县', '果园新建'],
  ['红美人橘苗', '江澜省南澜市稻香县', '品种更新'],
  ['葡萄苗', '云岚省沧浦市长屿县', '采摘园扩种'],
  ['樱花苗', '江澜省远湖市芦洲县', '道路绿化'],
] as const

const seedlings: SeedlingReport[] = rows(21, (index) => {
  const { address, lat, lon } = placeNear(index)
  // One pick for all three keeps the sapling together with its own origin and purpose.
  const [saplingName, place, purpose] = pick(saplings, index)
  return {
    id: String(4801 + index),
    baseName: `${pick(towns, index)}${pick(['育苗基地', '果业合作社', '家庭农场'], index)}`,
    baseArea: String(8 + ((index * 11) % 90)),
    coord: `${lon},${lat}`,
    address,
    foldTime: daysAgo(index * 3, '14:20:00'),
    place,
    placeDetail: `苗圃路${index + 1}号`,
    saplingName,
    purpose,
    detectionResult: index % 6 === 5 ? '发现疑似病株，已隔离待检' : '未发现检疫对象',
    ...reporter(index),
  }
})

const epidemics: EpidemicReport[] = rows(27, (index) => {
  const { address, lat, lon } = placeNear(index + 4)
  // Decides both the yes-or-no field and the matching remark, so the two can't disagree. Indexes
  // 2, 5, 8 and so on stay unhandled.
  const isHandled = index % 3 !== 2
  // The name chooses the picture, while `monitorObject` stores the dictionary key as `index % 8`.
  // That 8 is the number of dictionary entries; if an entry is added, it has to change too, or
  // picture and disease drift apart.
  const monitored = pick(Object.values(dictionaries.bch_botany_object), index)
  // The affected area is at most 6 and the surveyed one at least 20, so the part never exceeds the
  // whole. The count is 12 per unit of area: index 5 gives 5 and 60, index 7 gives 0 and 0.
  return {
    id: String(4901 + index),
    monitorObject: index % 8,
    researchTime: daysAgo(index * 2, '09:05:00'),
    address,
    coord: '',
    latitude: Number(lat),
    longitude: Number(lon),
    weather: String(index % 3),
    researchArea: String(20 + ((index * 13) % 80)),
    attackArea: String(index % 7),
    attackCount: String((index % 7) * 12),
    scenePhoto: index % 5 === 3 ? '' : photosOf(pictureKind(monitored), 1 + (index % 4), `survey-${index}`, '现场调查'),
    isHandle: isHandled ? '是' : '否',
    handleDetail: isHandled ? '病株已挖除并撒施石灰' : '暂未处置，已通知农户',
    handlePhoto: photosOf('people', 1 + (index % 2), `treated-${index}`, '现场处置'),
    isDetection: index % 2 ? '否' : '是',
    ...reporter(index),
  }
})

/** What both kinds of control work say about the place. */
function controlled(index: number) {
  // Text and number forms of the position come from one place, so they agree. `address` follows
  // the spread and therefore wins over a field of the same name from `villageNear`.
  const { address, lat, lon } = placeNear(index + 7)
  return {
    createTime: daysAgo(index, '17:40:00'),
    ...villageNear(index + 7),
    address,
    latitude: Number(lat),
    longitude: Number(lon),
    crood: `${lon},${lat}`,
    happenArea: String(1 + ((index * 5) % 30)),
    ...reporter(index),
  }
}

/**
 * Photo counts use different remainders, so the gaps don't all fall together: index 2 has no
 * picture from before the work but three from after it.
 */
const goldenrods: GoldenrodReport[] = rows(24, (index) => ({
  id: String(5001 + index),
  ...controlled(index),
  envirType: pick(['公路用地（交通运输用地）', '旱地（耕地）,其他园地', '河流（水域及水利设施用地）'], index),
  startImage: photosOf('goldenrod', (index + 1) % 3, `goldenrod-${index}`, '防控前'),
  startTime: daysAgo(index, '08:00:00'),
  endImage: photosOf('field', (index + 1) % 4, `cleared-${index}`, '防控后'),
  endTime: daysAgo(index, '16:30:00'),
  userTime: 8,
  happenStatus: index % 2 ? '零星分布' : '连片分布',
  removeImage: photosOf('people', (index + 1) % 2, `removal-${index}`, '现场防除'),
  peopleCount: String(2 + (index % 6)),
}))

/**
 * The shift by 30 keeps the numbers passed to `controlled` apart from those of the 24 goldenrod
 * samples, which end at 23.
 */
const citrusGreenings: CitrusGreeningReport[] = rows(13, (index) => ({
  id: String(5101 + index),
  ...controlled(index + 30),
  envirType: '果园（耕地）',
  startPreventImage: photosOf('greening', 1 + (index % 2), `greening-${index}`, '防控前'),
  startPreventTime: daysAgo(index, '08:30:00'),
  endPreventImage: photosOf('field', (index + 1) % 2, `replanted-${index}`, '防控后'),
  removeCount: String(3 + (index % 20)),
  removeTime: daysAgo(index, '11:00:00'),
}))

/** The forms send the position as two numbers; officials read it as one text. */
const withPoint = ({ latitude, longitude }: { latitude: number; longitude: number }) => ({
  crood: `${longitude},${latitude}`,
})

/**
 * The two control forms get `crood` added on saving, longitude first: 120.5 and 30.2 become
 * "120.5,30.2", the same form that `controlled` gives the samples. The other two reports are added
 * without an extra step.
 */
export const epidemicReports = {
  'POST bch/cxBchSapling-api/add': add(seedlings),
  'GET bch/cxBchSapling-api/list': page(seedlings),

  'POST bch/cxBchBotanyEpidemic-api/add': add(epidemics),
  'GET bch/cxBchBotanyEpidemic-api/list': page(epidemics),

  'POST bch/cxBchJndyzhh-api/add': add(goldenrods, withPoint),
  'GET bch/cxBchJndyzhh-api/list': page(goldenrods),
  'POST bch/cxBchGjhlb-api/add': add(citrusGreenings, withPoint),
  'GET bch/cxBchGjhlb-api/list': page(citrusGreenings),
} satisfies Area<typeof bch>
