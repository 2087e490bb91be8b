/*
 * Checks two ways in which a chart's figures become words: chartText puts the whole chart into one
 * sentence, and the formatter from withReadout gives the lines for the touched points. Both take a
 * function that adds the unit to a value.
 */
import { expect, test } from 'vitest'
import { type ChartSettings, chartText, withReadout } from '@/components/chart/chartSettings'

const percent = (value: unknown) => `${value}%`
const years = { data: ['2025年', '2026年'] }

// A year without a figure is left out: 均价 has one value for two years and names 2025年 alone.
test.each<[string, ChartSettings, string]>([
  ['a line', { xAxis: years, series: { type: 'line', data: [12, '13.5'] } }, '2025年 12%，2026年 13.5%'],
  [
    'bars beside a line',
    {
      xAxis: years,
      series: [
        { type: 'bar', name: '均价', data: [1] },
        { type: 'line', name: '涨跌', data: [2, 3] },
      ],
    },
    '均价：2025年 1%；涨跌：2025年 2%，2026年 3%',
  ],
  ['a ring', { series: { type: 'pie', data: [{ name: '男', value: 42 }] } }, '男 42%'],
  ['a chart without figures', {}, ''],
])('%s can be read', (_name, settings, text) => {
  expect(chartText(settings, percent)).toBe(text)
})

test('names and units from outside stay texts under the finger', () => {
  const evil = '<img src=x onerror=alert(1)>'
  const { tooltip } = withReadout({ xAxis: years }, (value) => `${value}${evil}`, true)
  const { formatter } = tooltip as { formatter: (points: object[]) => HTMLElement[] }
  const lines = formatter([
    { name: evil, seriesName: evil, value: 1 },
    { name: evil, seriesName: '乙', value: 2 },
  ])
  // The first line is the name that the points share, then comes one line for each point. The
  // markup must survive as text, which proves that it was not parsed.
  expect(lines.map(({ textContent }) => textContent)).toEqual([evil, `${evil} 1${evil}`, `乙 2${evil}`])
  expect(lines.some((line) => line.querySelector('img'))).toBe(false)
})
