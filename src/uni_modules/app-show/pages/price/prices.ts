import type { Line } from '../../components/lines'

export const markets = ['中心批发市场', '鹤源农贸市场', '白鹭产地市场']

export const xDate = ['29日', '30日', '31日', '1日', '2日', '3日', '4日', '5日']

/** Yuan for a kilogram at each market. */
export const yDate: Line[] = [
  { name: '中心市场', data: [118, 119, 121, 120, 122, 124, 123, 125] },
  { name: '鹤源市场', data: [134, 133, 135, 138, 137, 139, 141, 140] },
  { name: '白鹭市场', data: [98, 99, 97, 101, 103, 102, 104, 106] },
]
