/*
 * Holds the fixed figures on public support: yearly output and subsidies, the crops' shares and a
 * ranking of recipients. The figures depend on each other: the shares add up to 2847 times 100,000
 * yuan, which is the last subsidy of 28470 万元.
 */
import type { Line } from '../../components/lines'
import type { RankedBody } from '../../components/scrollChart.vue'
import type { Share } from '../../components/share-ring.vue'

/**
 * Each series below needs one value for each of these seven years, in the same order.
 */
export const xDate = ['2016', '2017', '2018', '2019', '2020', '2021', '2022']

/** Public money for the industry, in 万元. */
const subsidies = [11800, 14200, 16900, 19600, 22300, 25100, 28470]

export const yDate: Line[] = [
  { name: '禾芷产业产值', data: [70200, 87600, 103800, 121200, 139200, 161800, 184000] },
  { name: '政府补贴投入', data: subsidies },
]

/**
 * Shares its array with the second line above, so a change in place would show in both.
 */
export const yDate1: Line[] = [{ name: '', color: '#4969DF', data: subsidies }]

/** What the crops received of the last year's subsidies, in 100,000 yuan. */
export const progressList: Share[] = [
  { name: '禾芷', value: 1048, color: '#FF7714' },
  { name: '水稻', value: 735, color: '#FFED51' },
  { name: '茶叶', value: 580, color: '#248FFF' },
  { name: '杨梅', value: 484, color: '#4969DF' },
]

/**
 * In the order of the members of a row in `scrollList`.
 */
export const navList = ['排名', '主体名称', '法人姓名', '主体类型', '补贴金额']

/**
 * Ranks are written by hand, so keep them in step with the falling amounts.
 */
export const scrollList: RankedBody[] = [
  { ranking: 1, name: '鹤源禾芷', legalPerson: '陈望川', type: '种植', money: '960000元' },
  { ranking: 2, name: '云岭农业', legalPerson: '林晓溪', type: '加工', money: '840000元' },
  { ranking: 3, name: '青澜合作', legalPerson: '周立秋', type: '种植', money: '720000元' },
  { ranking: 4, name: '白鹭农贸', legalPerson: '沈知禾', type: '销售', money: '650000元' },
  { ranking: 5, name: '松风农场', legalPerson: '吴满仓', type: '种植', money: '580000元' },
  { ranking: 6, name: '石桥冷链', legalPerson: '许青禾', type: '物流', money: '490000元' },
]
