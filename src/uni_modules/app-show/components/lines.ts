import type { ChartSettings } from '@/components/chart/chartSettings'

export interface Line {
  name: string
  data: number[]
  color?: string
}

/** Smooth lines over years or days; the labels of both axes find their room in any type size. */
export const linesOver = (categories: string[], lines: Line[]): ChartSettings => ({
  grid: { left: 0, top: 12, right: 10, bottom: 0, outerBoundsMode: 'same' },
  xAxis: { data: categories },
  yAxis: {},
  series: lines.map((line) => ({ type: 'line', ...line })),
})
