/*
 * Supplies constant sales figures and shapes them for a map, a ranking and ring charts. `mapOf`
 * picks one measure by its index and returns the value of each region with the coloured bands,
 * built afresh on each call. The ring lists are computed once, when the module loads, and pair
 * shares with colours by position.
 */
import type { Share } from '../../components/share-ring.vue'

/** What the map can show: yuan spent, and how many people spent them. */
const measures = ['amount', 'consumers'] as const

/**
 * The largest figures, 246800 and 21860, stay below the last ends in `bands`; a higher one would
 * fall outside the map's colours.
 */
const regions: Record<string, Record<(typeof measures)[number], number>> = {
  浙江: { amount: 246800, consumers: 21860 },
  广东: { amount: 158300, consumers: 16940 },
  江苏: { amount: 112400, consumers: 12730 },
  上海: { amount: 98600, consumers: 9820 },
  北京: { amount: 74300, consumers: 8460 },
  福建: { amount: 41200, consumers: 5240 },
  四川: { amount: 35600, consumers: 4670 },
  湖北: { amount: 32500, consumers: 4120 },
  山东: { amount: 28900, consumers: 3580 },
  安徽: { amount: 24600, consumers: 2960 },
}

/**
 * Regions without figures, shown as 0. Exactly one space must part the names, as a second one
 * would yield an empty name.
 */
const otherRegions =
  '天津 河北 山西 内蒙古 辽宁 吉林 黑龙江 江西 河南 湖南 广西 海南 重庆 贵州 云南 西藏 陕西 甘肃 青海 宁夏 新疆 台湾 香港 澳门'

/** The upper ends of the map's bands, and their colours: the more, the darker. */
const bands = {
  amount: [30000, 60000, 100000, 150000, 200000, 300000],
  consumers: [4000, 8000, 12000, 16000, 20000, 24000],
}
/**
 * One colour for each band, by position, so both lists in `bands` need as many ends as there are
 * colours here.
 */
const bandColors = ['#DBF6D1', '#ADEAA9', '#8EEB94', '#7EDE7C', '#6ADC66', '#62D552']

/** The figures of every region, and the bands that colour them. */
export function mapOf(measureIndex: number) {
  // Only 0 and 1 are valid; any other index leaves `ends` undefined, and the `map` below throws.
  const measure = measures[measureIndex]
  const ends = bands[measure]
  // Each band begins where the one before ends, and the first at 0: for index 0 they run 0 to
  // 30000, 30000 to 60000 and so on up to 300000, so 浙江 with 246800 gets the darkest.
  return {
    data: [
      ...Object.entries(regions).map(([name, figures]) => ({ name, value: figures[measure] })),
      ...otherRegions.split(' ').map((name) => ({ name, value: 0 })),
    ],
    pieces: ends.map((max, index) => ({ min: ends[index - 1] ?? 0, max, color: bandColors[index] })),
  }
}

/** The cities that spend most, in yuan. */
export const areaList = [
  { name: '上海', value: 98600 },
  { name: '杭州', value: 86420 },
  { name: '北京', value: 74300 },
  { name: '广州', value: 52180 },
  { name: '深圳', value: 47650 },
  { name: '宁波', value: 38900 },
  { name: '南京', value: 33120 },
  { name: '苏州', value: 28450 },
  { name: '成都', value: 19800 },
  { name: '武汉', value: 15800 },
]

export const userPortrayal = {
  age: '30~49岁',
  sex: '女性居多',
  occupation: '公司职员、个体经营者',
  input: '年收入10~20万元',
  area: '长三角及珠三角城市',
  desc: '注重养生，习惯线上选购，常作节日礼品，复购率高。',
}

/**
 * Colours go by the order in which the keys are written; an entry beyond the end of `colors` gets
 * none.
 */
function sharesOf(values: Record<string, number>, colors: string[]): Share[] {
  return Object.entries(values).map(([name, value], index) => ({ name, value, color: colors[index] }))
}

const [blue, yellow, green] = ['rgba(36, 143, 255, 1)', 'rgba(255, 189, 19, 1)', 'rgba(28, 198, 172, 1)']
const [purple, pine, orange] = ['rgba(128, 98, 172, 1)', 'rgba(18, 98, 72, 1)', 'rgba(255, 119, 20, 1)']
const firstColors = [blue, yellow, green]

const sexes = sharesOf({ 男: 42, 女: 55, 未知: 3 }, firstColors)
const ages = sharesOf({ '18~24岁': 6, '25~29岁': 13, '30~34岁': 21, '35~39岁': 24, '40~49岁': 23, '50岁以上': 13 }, [
  ...firstColors,
  purple,
  pine,
  orange,
])
/**
 * The same six colours as for the ages, but in another order from the fourth on.
 */
const occupations = sharesOf(
  { '个体经营/服务人员': 27, 工人: 11, 公司职员: 34, 农林牧渔从业人员: 8, 教职工: 12, 其他: 8 },
  [...firstColors, orange, purple, pine],
)
const incomes = sharesOf({ '0~10万': 31, '10~20万': 48, '20以上万': 21 }, firstColors)

export const sexAgeLists = [sexes, ages]
export const occInputLists = [occupations, incomes]
export const emotionList = sharesOf({ 积极: 76, 中立: 19, 消极: 5 }, firstColors)
