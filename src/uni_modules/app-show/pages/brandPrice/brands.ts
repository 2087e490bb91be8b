/*
 * Holds the fixed figures on brands: their sales, a daily price with its labels, and competing
 * products. The labels are derived from the prices, so both lists keep one length.
 */
import type { Share } from '../../components/share-ring.vue'
import { pictureOf } from '../../config'

/** What the brands sold. */
export const brandPriceList: Share[] = [
  { name: '鹤岩山禾芷', value: 241860, color: 'rgba(36, 143, 255, 1)' },
  { name: '云岭禾芷', value: 170340, color: 'rgba(255, 189, 19, 1)' },
  { name: '青澜禾芷', value: 118950, color: 'rgba(253, 78, 20, 1)' },
  { name: '石涧禾芷', value: 92480, color: 'rgba(36, 143, 255, 0.5)' },
  { name: '望峰禾芷', value: 67210, color: 'rgba(255, 119, 20, 1)' },
  { name: '竹里禾芷', value: 46320, color: 'rgba(128, 98, 172, 1)' },
  { name: '松风禾芷', value: 23236, color: 'rgba(18, 98, 72, 1)' },
]

/** Yuan for a kilogram of fresh stems in the shops, day by day. */
export const prices = [
  8.2, 8.25, 8.32, 8.28, 8.16, 8.09, 8.14, 8.26, 8.41, 8.55, 8.62, 8.58, 8.49, 8.42, 8.36, 8.44, 8.59, 8.73, 8.86, 8.92,
  8.88, 8.75, 8.64, 8.58, 8.66, 8.79, 8.94, 9.08, 9.15, 9.12, 9.03, 8.96, 9.01,
]

/**
 * Starts on 3 May: index 28 is 5月31日, index 29 is 6月1日, and the last of the 33 prices falls on
 * 6月4日. The sum knows no month after June, so it fits at most 59 prices.
 */
export const days = prices.map((_, index) => (index < 29 ? `5月${index + 3}日` : `6月${index - 28}日`))

export const competitors = [
  {
    img: pictureOf('bunch/4'),
    title: '云岭禾芷鲜条',
    price: '6',
    desc: '高山大棚种植，条形匀称，胶质饱满',
  },
  {
    img: pictureOf('jar/2'),
    title: '青澜仿野生禾芷',
    price: '7',
    desc: '附树仿野生栽培，三年采收，口感清甜',
  },
]
