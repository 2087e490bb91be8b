import { isEmpty } from '@/utils/object'
import type { Measured, WlwWeather } from '../api'
import { type Metric, metrics } from './metrics'

const MISSING = '/'

/** One moment with all its values. */
export type Reading = { [Series in keyof WlwWeather]: WlwWeather[Series][number] }

/** One metric's values within a range, which its chart shows in their order; or one direction of the wind. */
export type MetricFilter =
  { series: Metric['series']; range: number[]; isRising: boolean } | { series: 'windDirection'; direction: string }

const series = ['windDirection', ...metrics.map(({ series }) => series)] as const

export function readingsOf(weather: Partial<WlwWeather> = {}): Reading[] {
  const times = Array.isArray(weather.time) ? weather.time : []
  return times.map((time, position) => {
    const values = series.map((name) => [name, weather[name]?.[position] ?? MISSING])
    return { time, ...Object.fromEntries(values) } as Reading
  })
}

export const measuredText = (value: Measured, unit: string) => (value === MISSING ? MISSING : `${value}${unit}`)

/** Charts, ranges and orders count a missing value as 0. */
export const drawn = (value: Measured) => (value === MISSING ? '0' : value)
const numberOf = (value: Measured) => (isEmpty(value) ? NaN : Number(drawn(value)))

export function passes(reading: Reading, filter: MetricFilter) {
  if (filter.series === 'windDirection') return reading.windDirection === `${filter.direction}风`
  const [low = 0, high = 0] = filter.range
  const value = numberOf(reading[filter.series])
  return low <= value && value <= high
}

/** What the chart of a metric shows; only its own filter changes that. */
export function charted(readings: Reading[], { series }: Metric, filter?: MetricFilter) {
  if (filter?.series !== series || !('range' in filter)) return readings
  const direction = filter.isRising ? 1 : -1
  return readings
    .filter((reading) => passes(reading, filter))
    .sort((a, b) => direction * (numberOf(a[series]) - numberOf(b[series])))
}

/** Lowest and highest value; a series with a gap has none. */
export function boundsOf(values: Measured[]) {
  const numbers = Array.from(values, (value) => (isEmpty(value) ? NaN : Number(value)))
  const isWhole = numbers.length > 0 && numbers.every(Number.isFinite)
  return isWhole ? [Math.min(...numbers), Math.max(...numbers)] : [0, 100]
}
