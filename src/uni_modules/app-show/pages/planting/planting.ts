import type { Line } from '../../components/lines'
import type { Share } from '../../components/share-ring.vue'
import { foregroundData } from './crops'

export const xData = ['2013', '2014', '2015', '2016', '2017', '2018', '2019', '2020', '2021', '2022']

/** Where it grows, in 万亩. */
export const trend: Line[] = [
  {
    name: '全国历史产量',
    color: '#1CC6AC',
    data: [14.8, 16.7, 18.7, 21.4, 24.7, 28.2, 31.7, 35.2, 38.6, 42],
  },
  {
    name: '澄溪历史产量',
    color: '#428FFC',
    data: foregroundData[0].area.map((area) => area / 10_000),
  },
]

/** What the model works out for three years: an input of 50 万元 that sells for 99. */
export const forecast = { inOutRatio: '198', investProfit: '49', inputPrice: '50', inputCount: '110', inputUnit: '9' }

/** How the input of the forecast is spent, in yuan. */
export const pieDatasource: Share[] = [
  { name: '苗种采购', value: 185000, color: '#248FFF' },
  { name: '用肥用药', value: 65000, color: '#FFED51' },
  { name: '用工投入', value: 140000, color: '#FD4E14' },
  { name: '加工运输', value: 80000, color: '#1A77FE' },
  { name: '其他', value: 30000, color: '#FF7714' },
]

/** Yuan for a kilogram, from 2023 on. */
export const priceDatasource = [7, 8, 9, 9, 10]
