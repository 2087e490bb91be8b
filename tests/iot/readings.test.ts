/*
 * Checks the pure functions behind the environment charts and the device filter, without app or
 * backend. Readings are built from parallel lists that may have gaps, then narrowed by `passes`
 * and ordered by `charted`. Days are numbers made of month and day, so 4 March is 304, which is
 * why a week over New Year needs functions of its own for order and range.
 */
import { expect, test } from 'vitest'
import type { WlwWeather } from '@/uni_modules/app-IOT/api'
import { passes as worksWithin } from '@/uni_modules/app-IOT/devices/filter'
import { metrics } from '@/uni_modules/app-IOT/environment/metrics'
import { comingWeek, dayOf, isLater, isWithin, nearestTo } from '@/uni_modules/app-IOT/environment/days'
import {
  boundsOf,
  charted,
  type MetricFilter,
  passes,
  type Reading,
  readingsOf,
} from '@/uni_modules/app-IOT/environment/readings'

/**
 * The lists are uneven on purpose: one time is in milliseconds, '/' marks a gap, the directions
 * end one entry early, and the wind speed is absent altogether.
 */
const weather = {
  time: [new Date(2024, 2, 4, 8).getTime(), '2024-03-05 08:00:00', '2024-03-06 08:00:00', '2024-03-07 08:00:00'],
  temperature: [20, '/', '25', 3],
  windDirection: ['东风', '东南风', '东北风'],
} as Partial<WlwWeather>

const [temperature, windSpeed] = metrics
const days = (readings: Reading[]) => readings.map(({ time }) => dayOf(time) - 300)

// With the gap as 0, the temperatures are 20, 0, 25 and 3, and only 25 on the 6th falls outside 0
// to 20. The absent wind speeds all count as 0 and lie below 1. 东 matches 东风, but not 东南风.
test.each<[string, MetricFilter, number[]]>([
  ['a gap counts as 0', { series: 'temperature', range: [0, 20], isRising: true }, [4, 5, 7]],
  ['a list that ended early is one long gap', { series: 'windSpeed', range: [1, 9], isRising: true }, []],
  ['a direction is no part of another', { series: 'windDirection', direction: '东' }, [4]],
])('readings are narrowed: %s', (_, filter, left) => {
  expect(days(readingsOf(weather).filter((reading) => passes(reading, filter)))).toEqual(left)
})

test('only the chart of the filtered metric is narrowed and put in order', () => {
  const readings = readingsOf(weather)
  const filter: MetricFilter = { series: 'temperature', range: [0, 20], isRising: false }
  // Falling order gives 20, 3 and 0, hence the days 4, 7 and 5. The wind speed isn't the filtered
  // metric and keeps all four days. The last check shows that sorting left the original list
  // alone.
  expect(days(charted(readings, temperature, filter))).toEqual([4, 7, 5])
  expect(days(charted(readings, windSpeed, filter))).toEqual([4, 5, 6, 7])
  expect(days(readings)).toEqual([4, 5, 6, 7])
})

test('one gap leaves a metric without bounds of its own', () => {
  expect(boundsOf([3, '12.5', -2])).toEqual([-2, 12.5])
  expect(boundsOf([3, '/'])).toEqual([0, 100])
  const unsent = [3, 4, 5]
  // Deleting leaves a hole that `map` and `forEach` would pass over, yet it has to count as a gap.
  delete unsent[1]
  expect(boundsOf(unsent)).toEqual([0, 100])
})

test('the coming week reaches over New Year', () => {
  const week = comingWeek(new Date(2026, 11, 29))
  // The first day is the larger number, so a plain comparison would fail: 102 comes after 1230 in
  // this week.
  expect(week).toEqual([1229, 104])
  expect(isLater(102, 1230, week)).toBe(true)
  expect(isLater(1230, 102, week)).toBe(false)
  expect([1228, 1229, 101, 104, 105].map((day) => isWithin(day, week))).toEqual([false, true, true, true, false])
})

// A wheel turned to a month outside the week goes on to the week's other month if it has one: from
// 1229, 1129 becomes 101, and from 104, 204 becomes 1231. In a week within one month, 405 becomes
// its last day, 311. A day just past the edge goes back to the edge.
test.each([
  [[305, 311], 305, 304, 305],
  [[305, 311], 305, 405, 311],
  [[1229, 104], 1229, 1228, 1229],
  [[1229, 104], 1229, 1129, 101],
  [[1229, 104], 104, 105, 104],
  [[1229, 104], 104, 204, 1231],
] as const)('within %s the wheels turned from %s to %s stop at %s', (week, before, turned, day) => {
  expect(nearestTo(turned, before, week)).toBe(day)
})

// The hours are minutes since midnight, 480 for 8:00 and 1080 for 18:00. Both bounds are
// exclusive, and an empty time rules nothing out.
test.each([
  ['09:00', '17:00', true],
  ['08:00', '17:00', false],
  ['09:00', '18:00', false],
  ['', '17:00', true],
])('a device at work from %s to %s between 8 and 18: %s', (from, to, isShown) => {
  const moment = (time: string) => time && `2024-01-01 ${time}:00`
  const device = { id: '1', serialNumber: 'A', name: '', status: '' }
  const hours = { workStartTime: moment(from), workEndTime: moment(to) }
  expect(worksWithin({ ...device, ...hours }, { hours: [480, 1080], serialNumber: '' })).toBe(isShown)
})
