import type { BarSeriesOption, LineSeriesOption, MapSeriesOption, PieSeriesOption } from 'echarts/charts'
import type {
  DataZoomComponentOption,
  GridComponentOption,
  TooltipComponentOption,
  VisualMapComponentOption,
} from 'echarts/components'
import type { ComposeOption } from 'echarts/core'
import type { CallbackDataParams } from 'echarts/types/dist/shared'
import { chartColors } from './chartLook'

export type ChartSettings = ComposeOption<
  | BarSeriesOption
  | LineSeriesOption
  | MapSeriesOption
  | PieSeriesOption
  | DataZoomComponentOption
  | GridComponentOption
  | TooltipComponentOption
  | VisualMapComponentOption
>

/** How a value reads, with its unit. */
export type ValueText = (value: unknown, series: string) => string

interface Series {
  name?: string
  color?: string
  data?: unknown[]
}

const seriesOf = ({ series }: ChartSettings) => [series ?? []].flat() as Series[]

/** The series with their names and colours; each keeps its colour while others are away. */
export function coloredSeries(settings: ChartSettings) {
  return seriesOf(settings).map((series, index) => ({
    name: '',
    color: chartColors[index % chartColors.length],
    ...series,
  }))
}

type Entry = { name?: string; value?: unknown }

const isEntry = (item: unknown): item is Entry => typeof item === 'object' && item !== null && !Array.isArray(item)

export const withSeries = (settings: ChartSettings, series: Series[]) => ({ ...settings, series }) as ChartSettings

/** Axes write a category without a name as it comes: as "undefined". */
export function withNames(settings: ChartSettings): ChartSettings {
  const axis = settings.xAxis as { data?: unknown[] } | undefined
  return axis?.data
    ? ({ ...settings, xAxis: { ...axis, data: axis.data.map((name) => name ?? '') } } as ChartSettings)
    : settings
}

/** Everything that a chart shows, as a text. */
export function chartText(settings: ChartSettings, valueText: ValueText = (value) => String(value ?? '')) {
  const [axis] = [settings.xAxis].flat() as { data?: unknown[] }[]
  const textOf = ({ name = '', data = [] }: Series) => {
    const points = data.map((item, index) => {
      const entry = isEntry(item) ? item : { name: axis?.data?.[index], value: item }
      return [entry.name, valueText(entry.value, name)].join(' ')
    })
    return [name, points.join('，')].filter(Boolean).join('：')
  }
  return seriesOf(settings).map(textOf).join('；')
}

/** The values under the finger, with their names where there are several. No text of them can be HTML. */
function readout(points: CallbackDataParams[], valueText: ValueText, withCategory?: boolean) {
  const lines = points.map(({ seriesName = '', color, value }) => {
    const line = document.createElement('div')
    if (points.length > 1) {
      const mark = document.createElement('span')
      mark.style.cssText = `display: inline-block; width: 10px; height: 10px; margin-right: 6px; border-radius: 5px; background: ${String(color)}`
      line.append(mark, `${seriesName} `)
    }
    line.append(valueText(value, seriesName))
    return line
  })
  if (!withCategory) return lines
  const category = document.createElement('div')
  category.textContent = points[0]?.name ?? ''
  return [category, ...lines]
}

/** Lets a finger on the chart read its values; a plot with axes shows those of the whole category. */
export function withReadout(settings: ChartSettings, valueText: ValueText, withCategory?: boolean): ChartSettings {
  const tooltip: TooltipComponentOption = settings.xAxis
    ? { trigger: 'axis', formatter: (points) => readout([points].flat(), valueText, withCategory) }
    : { formatter: (points) => readout([points].flat(), valueText, true) }
  return { ...settings, tooltip: { ...tooltip, ...settings.tooltip } }
}
