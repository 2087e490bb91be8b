/*
 * Lists the catches of three kinds of insect lamps. All numbers are computed from the record's
 * index, and `counts` turns a list of names into fields of one record. Station and pest names thus
 * serve as field names, and renaming one changes the shape of the answer.
 */
import type { bch, LampRecord } from '@/pages/pestControl/api'
import type { Area } from '../../call'
import { pick, rows } from '../../data/sample'
import { page } from '../../operations'
import { daysAgo } from '../../time'

/**
 * Stems only: the records hold each with `Male` and `Female` appended, so 8 stations give 16
 * fields.
 */
const induceStations = ['heyuan', 'hetang', 'bailu', 'zhuwu', 'shiqiao', 'liudu', 'meixi', 'yunling']
const highStations = ['bailuDqc', 'bailuXtp', 'meixiHtz', 'yunlingBsk', 'songpingNxy']
const caughtPests = ['二化螟', '稻飞虱', '斜纹夜蛾', '小菜蛾']

/** A count for each name, different from record to record. */
const counts = (names: string[], index: number, most = 12) =>
  Object.fromEntries(names.map((name, place) => [name, (index * 5 + place * 7) % most]))

/**
 * The parts that all three kinds of record share.
 */
const noted = (index: number) => ({
  createTime: daysAgo(index, '07:30:00'),
  remark: pick(['灯具正常', '夜间有阵雨，诱虫量偏低', '更换诱芯后首日记载', ''], index),
})

const induceLamps: LampRecord[] = rows(28, (index) => {
  const stations = induceStations.flatMap((station) => [`${station}Male`, `${station}Female`])
  // With the usual limit of 12, index 3 at place 4 gives (15 + 28) % 12 = 7. Counts run from 0 to
  // 11.
  const caught = counts(stations, index)
  return {
    id: String(5401 + index),
    diseaseType: pick(caughtPests, index),
    ...noted(index),
    ...caught,
    maleCount: 30 + ((index * 17) % 90),
    femaleCount: 25 + ((index * 23) % 110),
    daytimeWeather: pick(['晴', '多云', '阴'], index),
    daytimeWind: 1 + (index % 4),
    daytimeT: 24 + (index % 9),
    nightWeather: pick(['多云', '小雨', '晴'], index),
    nightWind: 1 + (index % 3),
    nightT: 15 + (index % 8),
  }
})

const smartLamps: LampRecord[] = rows(16, (index) => {
  // The two `ehm` counts are taken out so that their sum can be stored beside them. Index 1 gives
  // 5 and 12, hence a total of 17.
  const { ehmMale, ehmFemale, ...others } = counts(
    ['ehmMale', 'ehmFemale', 'daming', 'jym', 'xce', 'xwye', 'feishi', 'hwdyc', 'dgyc', 'other'],
    index,
    40,
  )
  return { id: String(5501 + index), ...noted(index), ehmMale, ehmFemale, ehmTotal: ehmMale + ehmFemale, ...others }
})

/**
 * The higher limit of 60 allows larger catches: index 14 at place 4 gives 98 % 60 = 38.
 */
const highLamps: LampRecord[] = rows(15, (index) => ({
  id: String(5601 + index),
  diseaseType: pick(['草地贪夜蛾', '稻纵卷叶螟', '粘虫'], index),
  ...noted(index),
  ...counts(highStations, index, 60),
}))

/**
 * Smart lamp records have no `diseaseType`, so that parameter goes under `others` there, not under
 * `search` as for the other two.
 */
export const lamps = {
  'GET bch/cxBchInduceLight-api/list': page(induceLamps, { search: ['diseaseType'] }),
  'GET bch/cxBchSmartLight-api/list': page(smartLamps, { others: ['diseaseType'] }),
  'GET bch/cxBchHighLight-api/list': page(highLamps, { search: ['diseaseType'] }),
} satisfies Area<typeof bch>
