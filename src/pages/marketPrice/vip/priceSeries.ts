import { chartColors } from '@/components/chart/chartLook'
import type { ChartSettings } from '@/components/chart/chartSettings'
import type { PriceTrendRow } from '../api'
import { amountOf, toPercentText } from '../prices'

export interface PriceLegend {
  name: string
  type: 'bar' | 'line'
  dataName: keyof PriceTrendRow
  /** Changes have an axis of their own at the right. */
  isChange?: boolean
}

/** The third colour comes twice: for the highest prices and for the changes. */
const priceColors = [...chartColors.slice(0, 3), ...chartColors.slice(2)]

const numbersIn = (rows: readonly PriceTrendRow[], legend: readonly PriceLegend[]) =>
  rows.flatMap((row) => legend.map(({ dataName }) => amountOf(row[dataName]))).filter((amount) => amount !== null)

/** From zero to the highest price in five steps. */
export function priceAxis(values: number[]) {
  if (!values.length) return {}
  const max = Math.max(...values)
  return { min: 0, max, interval: Math.ceil(max / 5) }
}

/** Whole numbers around the changes. */
export function changeAxis(values: number[]) {
  if (!values.length) return {}
  const [min, max] = [Math.floor(Math.min(...values)), Math.ceil(Math.max(...values))]
  return { min, max, interval: Math.ceil((min < 0 ? max - min : max + min) / 5) }
}

/** The highest price goes unnamed where the step below it leaves no room for two labels. */
function namedAxis(axis: ReturnType<typeof priceAxis>) {
  const { max = 0, interval = 1 } = axis
  const above = max % interval
  return { ...axis, axisLabel: { showMaxLabel: above && above < max / 7 ? false : undefined } }
}

/** Days of prices as a chart: a series for each entry of the legend. */
export function priceChart(rows: readonly PriceTrendRow[], legend: readonly PriceLegend[]): ChartSettings {
  const changes = legend.filter(({ isChange }) => isChange)
  const prices = legend.filter(({ isChange }) => !isChange)
  return {
    xAxis: { type: 'category', data: rows.map(({ collectionTime }) => collectionTime), axisLabel: { rotate: 60 } },
    yAxis: changes.length
      ? [
          { type: 'value', alignTicks: true, ...namedAxis(priceAxis(numbersIn(rows, prices))) },
          { type: 'value', alignTicks: true, ...changeAxis(numbersIn(rows, changes)) },
        ]
      : { type: 'value' },
    series: legend.map(({ name, type, dataName, isChange }, position) => ({
      name,
      color: priceColors[position],
      type,
      data: rows.map((row) => amountOf(row[dataName])),
      yAxisIndex: isChange ? 1 : 0,
      ...(changes.length > 0 && type === 'bar' && { barWidth: 5 }),
    })) as ChartSettings['series'],
  }
}

/** How a value under the finger reads. */
export const priceReading =
  (legend: readonly PriceLegend[]) =>
  (value: unknown, series: string): string =>
    legend.some(({ name, isChange }) => isChange && name === series) ? toPercentText(value) : `${value ?? ''}元/斤`
