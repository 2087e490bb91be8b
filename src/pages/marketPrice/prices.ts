import type { PriceUnit, VarietiesPrice } from './api'

type Member = 'maxPrice' | 'minPrice' | 'wholesale' | 'acquisition' | 'salesVolume' | 'stock'

/** What is gathered of a variety; the first four are prices. */
export const figures: { label: string; member: Member; whenEmpty?: string; isPrice: boolean }[] = [
  { label: '最高价', member: 'maxPrice', whenEmpty: '请输入最高价', isPrice: true },
  { label: '最低价', member: 'minPrice', whenEmpty: '请输入最低价', isPrice: true },
  { label: '批发价格', member: 'wholesale', isPrice: true },
  { label: '收购价格', member: 'acquisition', isPrice: true },
  { label: '销售量', member: 'salesVolume', isPrice: false },
  { label: '库存', member: 'stock', isPrice: false },
]

export const unitsOf: PriceUnit[] = ['克', '斤', '千克', '吨']

/** A variety on its way into a report: each figure as it is typed, with its unit. */
export interface GatheredVariety {
  id: string
  name: string
  imgUrl?: string
  introduction?: string
  entered: Record<Member, { text: string; unit: PriceUnit }>
}

export function newEntries(prices: Partial<VarietiesPrice> = {}): GatheredVariety['entered'] {
  const entry = ({ member }: (typeof figures)[0]) => {
    const value = prices[member]
    return [member, { text: value === undefined ? '' : String(value), unit: prices[`${member}Unit`] ?? '克' }]
  }
  return Object.fromEntries(figures.map(entry)) as GatheredVariety['entered']
}

/** As it is sent: an empty figure counts as zero. */
export function pricesOf({ id, entered }: GatheredVariety): VarietiesPrice {
  const sent = figures.flatMap(({ member }) => [
    [member, Number(entered[member].text)],
    [`${member}Unit`, entered[member].unit],
  ])
  return { varietiesId: id, ...Object.fromEntries(sent) } as VarietiesPrice
}

/** What a text amounts to; one in percent is a fraction. Nothing, and what is no number, amounts to nothing. */
export function amountOf(value: unknown) {
  const [, figure, percent] = /^\s*([-+.\d]+)\s*(%?)\s*$/.exec(String(value ?? '')) ?? []
  const amount = Number(percent ? `${figure}e-2` : (figure ?? NaN))
  return Number.isNaN(amount) ? null : amount
}

/** A fraction in percent, by moving the point of its text; what has its sign already stays, as does what is no number. */
export function toPercentText(value: unknown) {
  const text = String(value ?? 0)
  if (text.includes('%') || Number.isNaN(Number(text))) return text
  return `${Number((Number(text) * 100).toPrecision(12))}%`
}
