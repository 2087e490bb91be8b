import type { Line } from '../../components/lines'
import { pictureOf } from '../../config'

/** This year of the whole industry, in 亿元. */
export const industry = {
  results: [
    { label: '今年整体盈亏：', value: '盈利' },
    { label: '今年平均产出率：', value: '118%' },
  ],
  figures: [
    ['今年总投入金额', 15.6, '亿元'],
    ['今年总销售金额', 18.4, '亿元'],
    ['今年总净利润', 2.8, '亿元'],
  ] as const,
}

export const dataList = [
  {
    img: pictureOf('greenhouse/3'),
    title: '鹤源禾芷技术股份有限公司',
    profit: '盈利',
    address: '云岚省澄溪市鹤源区白鹭镇青竹路18号',
  },
  {
    img: pictureOf('building/5'),
    title: '澄溪云岭生态农业有限公司',
    profit: '盈利',
    address: '云岚省澄溪市云岭乡石桥村66号',
  },
  {
    img: pictureOf('field/8'),
    title: '青澜山禾芷种植专业合作社',
    profit: '亏损',
    address: '云岚省澄溪市青澜镇松风村2组',
  },
]

/** One enterprise, whose figures agree with its last year below. */
export const enterprise = {
  imgSrc: pictureOf('greenhouse/3'),
  title: '鹤源禾芷技术股份有限公司',
  createdTime: '2018.03.16',
  results: ['盈利', '120%'],
  /** Invested, sold and earned, in 万元. */
  figures: [860, 1032, 172],
}

export const xDate = ['2018', '2019', '2020', '2021', '2022']

/** Where the enterprise's money came from and went to, in 万元. */
export const funds: Line[] = [
  { name: '生产投入', data: [420, 510, 640, 730, 860] },
  { name: '政府补贴', data: [48, 60, 72, 84, 96] },
  { name: '金融贷款', data: [150, 180, 260, 230, 200] },
  { name: '销售金额', data: [395, 560, 720, 865, 1032] },
]
