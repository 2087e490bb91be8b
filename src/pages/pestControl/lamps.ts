/*
 * Builds the lists, cards and detail pages for the records of three kinds of insect lamp. The
 * entries of `kinds` drive both lists and cards, so a card belongs to the list at the same
 * position. For the first kind, `pestCountCalc` works out totals and shares for the card as well
 * as the detail page, and it treats the rice stem borer differently from other pests. The other
 * two kinds show their counts as stored.
 */
import SuggestField from '@/components/choose/suggest-field.vue'
import { detailOf, type ListDescription, textRows, use } from '@/components/describe'
import { dayFilter, daysToQuery } from '@/components/list/dayFilter'
import { withUnit } from '@/utils/object'
import { bch, type LampRecord } from './api'
import { highStations, induceStations } from './config'
import type { NoteContent } from './note-card.vue'
import { browsed, pestTypes } from './reports'

/**
 * Missing, empty and non-numeric counts become 0, so one odd field can't turn a sum into NaN.
 * Digits in a text count as a number, '12' as 12, where a plain `+` would join the texts.
 */
const countOf = (value: unknown) => Number(value) || 0

/** Of the rice stem borer each station counts males and females by themselves. */
const isBorer = ({ diseaseType }: Partial<LampRecord>) => diseaseType === '二化螟'

/**
 * Adds up the fields whose names contain the sex in exactly this spelling. Case matters:
 * `heyuanFemale` contains "male" but not "Male", and `maleCount` matches neither. With
 * `heyuanMale` 3, `heyuanFemale` 1 and `hetangMale` '2', the males come to 5 and the females to 1.
 * Any further field with such a name joins the sum.
 */
const sumOf = (record: Partial<LampRecord>, sex: 'Male' | 'Female') =>
  Object.entries(record).reduce((sum, [name, count]) => sum + (name.includes(sex) ? countOf(count) : 0), 0)

/** The males and females of a record, each with its share. */
export function pestCountCalc(record: Partial<LampRecord>) {
  // Only a borer's record can be summed over its stations. For other pests a station's Male field
  // holds its whole catch, so the sexes come from the two count fields of the record.
  const [males, females] = isBorer(record)
    ? [sumOf(record, 'Male'), sumOf(record, 'Female')]
    : [countOf(record.maleCount), countOf(record.femaleCount)]
  const total = males + females
  // 5 males and 1 female give 83.33% and 16.67%. A total of 0 would make 0 / 0 and show NaN%,
  // hence the dashes.
  const shareOf = (count: number) => (total ? `${((count / total) * 100).toFixed(2)}%` : '--')
  return {
    maleTotalCount: males,
    maleTotalPercent: shareOf(males),
    femaleTotalCount: females,
    femaleTotalPercent: shareOf(females),
    totalCount: total,
  }
}

const caught = (count: string | number | undefined) => withUnit(count, ' 只')

/** What a tab's lamps are called, where their records are, and what a card says of one. */
const kinds = [
  {
    name: '诱虫灯记载表',
    url: bch.ycLightList,
    detailUrl: './pestMonitorDetail1',
    card(record: LampRecord): NoteContent {
      const { maleTotalCount, maleTotalPercent, femaleTotalCount, femaleTotalPercent } = pestCountCalc(record)
      return {
        title: record.diseaseType,
        time: record.createTime,
        lines: [
          [
            ['雄性数量', maleTotalCount],
            ['雄性占比', maleTotalPercent],
          ],
          [
            ['雌性数量', femaleTotalCount],
            ['雌性占比', femaleTotalPercent],
          ],
        ],
      }
    },
  },
  {
    name: '智能灯记载表',
    url: bch.znLightList,
    detailUrl: './pestMonitorDetail2',
    // A record of a smart lamp covers many pests at once, so the time serves as its title.
    card: (record: LampRecord): NoteContent => ({
      title: record.createTime,
      lines: [
        [['二化螟（雄性数量）', record.ehmMale]],
        [['二化螟（雌性数量）', record.ehmFemale]],
        [['备注信息', record.remark]],
      ],
    }),
  },
  {
    name: '高空灯记载表',
    url: bch.gkLightList,
    detailUrl: './pestMonitorDetail3',
    card: (record: LampRecord): NoteContent => ({
      title: record.diseaseType,
      time: record.createTime,
      lines: [[['备注', record.remark]]],
    }),
  },
]

export const lamps = {
  cards: kinds.map(({ card }) => card),

  /** The same list for each kind of lamp; smart lamps know no single pest. */
  lists(): ListDescription<LampRecord>[] {
    // Made when the lists are asked for and not on import, so the pest types aren't requested
    // earlier. The two lists that filter by pest share this object.
    const pest = {
      title: '病虫害类型',
      tip: '病虫害类型',
      below: true,
      prop: 'diseaseType',
      control: use(SuggestField, { range: pestTypes(), placeholder: '请选择病害类型' }),
    }
    return kinds.map(({ url, detailUrl }) => ({
      ...browsed,
      url,
      detailUrl,
      tabs: kinds,
      elderTabSize: 17,
      filters: url === bch.znLightList ? [dayFilter] : [dayFilter, pest],
      // `days` is taken out and replaced by what `daysToQuery` makes of it. The other choices pass
      // unchanged and, coming last, win over a term of the same name.
      toQuery: ({ days, ...chosen }) => ({ ...daysToQuery(days), ...chosen }),
    }))
  },

  induceDetail: () =>
    detailOf({
      url: bch.ycLightList,
      formConfig(record) {
        // Where there is no record, nobody has counted none.
        const counted = record.id ? pestCountCalc(record) : undefined
        // The whole catch of one station. For the borer, `heyuanMale` 3 and `heyuanFemale` 1 give
        // 4. For other pests the Male field is passed on as it is, so a missing count isn't turned
        // into 0.
        const atStation = (code: string) =>
          isBorer(record) ? countOf(record[`${code}Male`]) + countOf(record[`${code}Female`]) : record[`${code}Male`]
        // The stations become keys by their titles. Two stations with the same title would leave
        // one row, with the count of the later.
        return textRows({
          病虫害类型: record.diseaseType,
          ...Object.fromEntries(induceStations.map(({ title, code }) => [title, caught(atStation(code))])),
          雄性数量: caught(counted?.maleTotalCount),
          雄性占比: counted?.maleTotalPercent,
          雌性数量: caught(counted?.femaleTotalCount),
          雌性占比: counted?.femaleTotalPercent,
          合计: caught(counted?.totalCount),
          白天天气状况: record.daytimeWeather,
          白天风力: withUnit(record.daytimeWind, ' 级'),
          白天最高温度: withUnit(record.daytimeT, ' ℃'),
          夜间天气状况: record.nightWeather,
          夜间风力: withUnit(record.nightWind, ' 级'),
          夜间最低温度: withUnit(record.nightT, ' ℃'),
          记载时间: record.createTime,
          备注: record.remark,
        })
      },
    }),

  smartDetail: () =>
    detailOf({
      url: bch.znLightList,
      // The borer's total is the stored `ehmTotal`; it isn't worked out from the two counts above
      // it.
      formConfig: (record) =>
        textRows({
          记载时间: record.createTime,
          '二化螟（雄性）': caught(record.ehmMale),
          '二化螟（雌性）': caught(record.ehmFemale),
          '二化螟（合计）': caught(record.ehmTotal),
          大螟: caught(record.daming),
          卷叶螟: caught(record.jym),
          小菜蛾: caught(record.xce),
          斜纹夜蛾: caught(record.xwye),
          飞虱: caught(record.feishi),
          黑尾稻叶蝉: caught(record.hwdyc),
          电光叶蝉: caught(record.dgyc),
          其他: caught(record.other),
          备注: record.remark,
        }),
    }),

  highDetail: () =>
    detailOf({
      url: bch.gkLightList,
      // Here a station's count is stored under the bare code, with no Male or Female after it.
      formConfig: (record) =>
        textRows({
          病害类型: record.diseaseType,
          ...Object.fromEntries(highStations.map(({ title, code }) => [title, caught(record[code])])),
          备注: record.remark,
          记载时间: record.createTime,
        }),
    }),
}
