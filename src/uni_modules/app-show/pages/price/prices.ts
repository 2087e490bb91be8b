/*
 * Constant price series for three markets; each holds eight values, matched by position to the
 * eight days in `xDate`.
 */
import type { Line } from '../../components/lines'

export const markets = ['中心批发市场', '鹤源农贸市场', '白鹭产地市场']

export const xDate = ['29日', '30日', '31日', '1日', '2日', '3日', '4日', '5日']

/** Yuan for a kilogram at each market. */
export const yDate: Line[] = [
  { name: '中心市场', data: [6.5, 6.4, 6.6, 6.5, 6.7, 6.6, 6.9, 6.8] },
  { name: '鹤源市场', data: [7.4, 7.3, 7.5, 7.8, 7.7, 7.9, 8.1, 8] },
  { name: '白鹭市场', data: [4.9, 5, 4.8, 5.1, 5.4, 5.3, 5.5, 5.7] },
]
