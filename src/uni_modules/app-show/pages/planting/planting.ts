import type { Line } from '../../components/lines'
import type { Share } from '../../components/share-ring.vue'

export const xData = ['2013', '2014', '2015', '2016', '2017', '2018', '2019', '2020', '2021', '2022']

export const trend: Line[] = [
  {
    name: '全国历史产量',
    color: '#1CC6AC',
    data: [0.101, 0.114, 0.128, 0.146, 0.169, 0.193, 0.217, 0.241, 0.264, 0.287],
  },
  {
    name: '澄溪历史产量',
    color: '#428FFC',
    data: [0.026, 0.031, 0.037, 0.043, 0.051, 0.058, 0.065, 0.072, 0.079, 0.086],
  },
]

/** What the model works out for three years: an input of 50 万元 that sells for 99. */
export const forecast = { inOutRatio: '198', investProfit: '49', inputPrice: '50', inputCount: '7', inputUnit: '141' }

/** How the input of the forecast is spent, in yuan. */
export const pieDatasource: Share[] = [
  { name: '苗种采购', value: 185000, color: '#248FFF' },
  { name: '用肥用药', value: 65000, color: '#FFED51' },
  { name: '用工投入', value: 140000, color: '#FD4E14' },
  { name: '加工运输', value: 80000, color: '#1A77FE' },
  { name: '其他', value: 30000, color: '#FF7714' },
]

/** Yuan for a kilogram, from 2023 on. */
export const priceDatasource = [126, 132, 141, 149, 158]
