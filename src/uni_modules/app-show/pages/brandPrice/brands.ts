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
  132, 132.5, 133.2, 132.8, 131.6, 130.9, 131.4, 132.6, 134.1, 135.5, 136.2, 135.8, 134.9, 134.2, 133.6, 134.4, 135.9,
  137.3, 138.6, 139.2, 138.8, 137.5, 136.4, 135.8, 136.6, 137.9, 139.4, 140.8, 141.5, 141.2, 140.3, 139.6, 140.1,
]

export const days = prices.map((_, index) => (index < 29 ? `5月${index + 3}日` : `6月${index - 28}日`))

export const competitors = [
  {
    img: pictureOf('bunch/4'),
    title: '云岭禾芷鲜条',
    price: '118',
    desc: '高山大棚种植，条形匀称，胶质饱满',
  },
  {
    img: pictureOf('jar/2'),
    title: '青澜仿野生禾芷',
    price: '126',
    desc: '附树仿野生栽培，三年采收，口感清甜',
  },
]
