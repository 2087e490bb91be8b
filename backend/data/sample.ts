import { towns, villageOf } from './region'

/** One of the list, always the same for the same index. */
export const pick = <T>(list: readonly T[], index: number) => list[index % list.length]

/** So many rows, built one by one. */
export const rows = <T>(count: number, build: (index: number) => T) => Array.from({ length: count }, (_, i) => build(i))

/** Gives a row what real tables hold in spite of its type: nulls, numbers for texts, names too long for their place. */
export function roughen<T extends object>(row: T, values: { [field in keyof T]?: unknown }) {
  Object.assign(row, values)
}

/** Where `placeNear` finds the same index. */
export function villageNear(index: number) {
  const town = pick(towns, index)
  return { town, village: villageOf(town, Math.floor(index / towns.length)) }
}

/** A place in the city; the higher the index, the further from its centre. */
export function placeNear(index: number) {
  const [angle, distance] = [index * 2.4, 0.007 * Math.sqrt(index + 1)]
  const { town, village } = villageNear(index)
  return {
    address: `澄溪市${town}${village}${(index % 60) + 1}号`,
    lat: (30 + distance * Math.sin(angle)).toFixed(6),
    lon: (120 + distance * Math.cos(angle)).toFixed(6),
  }
}

const surnames = '王李张陈沈周吴徐朱胡林何高罗郑梁'
/** Men's and women's take turns. */
const givenNames = [
  '国强',
  '秀英',
  '建军',
  '桂兰',
  '志明',
  '小燕',
  '永福',
  '春梅',
  '文斌',
  '美珍',
  '水根',
  '丽华',
  '大勇',
]

export const name = (index: number) => surnames[(index * 7) % surnames.length] + pick(givenNames, index * 5)

/** The sex that goes with the name of the same index. */
export const sex = (index: number): '男' | '女' => (givenNames.indexOf(pick(givenNames, index * 5)) % 2 ? '女' : '男')

export const phone = (index: number) => `139010${String(10000 + index * 37).slice(-5)}`

/** Everyone has something of their own among the samples of a list. */
export const owner = (index: number) => pick(['101', '102', '106'], index)
