/*
 * Holds the choices for yield, stock, price and town, and turns such a list into a lookup from
 * stored value to label.
 */
import { areaConfig } from '@/api/areaConfig'

export interface Option {
  label: string
  value: string
}

export const yieldOptions: Option[] = [
  { label: '千克/月', value: 'kgMonth' },
  { label: '千克/年', value: 'kgYear' },
  { label: '吨/月', value: 'tonMonth' },
  { label: '吨/年', value: 'tonYear' },
]

export const stockOptions: Option[] = [
  { label: '千克', value: 'kg' },
  { label: '吨', value: 'ton' },
]

export const priceOptions: Option[] = [
  { label: '元/千克', value: 'yuanKg' },
  { label: '元/吨', value: 'yuanTon' },
  { label: '万元/吨', value: 'millionYuanTon' },
]

/** The city's towns and subdistricts. */
export const cityOptions: Option[] = areaConfig.towns.map((town) => ({ label: town, value: town }))

/** Each option's label under its value. */
export function arrayToMap(options: unknown): Partial<Record<string, string>> {
  // `[{ label: '吨', value: 'ton' }]` becomes `{ ton: '吨' }`. The last of several equal values
  // wins, and whatever is no array gives an empty record.
  return Array.isArray(options) ? Object.fromEntries(options.map(({ value, label }: Option) => [value, label])) : {}
}
