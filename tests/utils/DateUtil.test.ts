/*
 * Checks the date helpers against a clock frozen at noon on 20 May 2024, local time. Faking the
 * clock gives the relative texts a fixed present, and clearing the shared modal before each test
 * keeps one complaint from being read as that of the next.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import {
  beforeTime,
  checkDateTime,
  checkTwoDate,
  formatHMS,
  formatTime,
  getDayOfYear,
  getDays,
  getMonthOfDay,
  getMonths,
  getYearOfDay,
} from '@/utils/DateUtil'

/**
 * Months count from 0 in this constructor, so 4 is May.
 */
const now = new Date(2024, 4, 20, 12, 0, 0)
const SECOND = 1000
const HOUR = 3600 * SECOND
const DAY = 24 * HOUR

beforeEach(() => {
  vi.useFakeTimers({ now })
  feedback.modal = undefined
})
afterEach(() => {
  vi.useRealTimers()
})

describe('formatTime', () => {
  // A date without a time reads as local midnight, text that is no date fills the pattern with
  // zeros, and undefined comes back as it is.
  it.each([
    [new Date(2024, 2, 5, 9, 0, 7), undefined, '2024-03-05 09:00:07'],
    ['2024-03-05 09:00:07', '{yyyy}年{mm}月{d}日 {h}:{i}', '2024年03月05日 09:00'],
    ['2024-03-05', undefined, '2024-03-05 00:00:00'],
    [new Date(2024, 2, 3), '周{a}', '周日'],
    ['昨天', '{y}-{m}-{d}', '0-0-0'],
    [undefined, undefined, undefined],
  ])('writes %s as %s', (time, pattern, text) => expect(formatTime(time, pattern)).toBe(text))

  it('takes exactly ten digits for seconds', () => {
    const milliseconds = now.getTime()
    // The same moment is given as thirteen digits of milliseconds and as ten digits of seconds,
    // the latter as number and as text.
    for (const time of [milliseconds, milliseconds / 1000, String(milliseconds / 1000)])
      expect(formatTime(time)).toBe('2024-05-20 12:00:00')
  })
})

// A moment in the future reads as just now. 90 seconds are 1.5 minutes and round up to 2, and a
// full hour still counts as 60 minutes. After 15 days a date takes over, with the year once it
// differs: 365 days back is 21 May 2023, because 29 February 2024 lies between.
it.each([
  [-5 * SECOND, '刚刚'],
  [59 * SECOND, '刚刚'],
  [90 * SECOND, '2分钟前'],
  [HOUR, '60分钟前'],
  [HOUR + SECOND, '1小时前'],
  [15 * DAY, '15天前'],
  [16 * DAY, '5-04 12:00'],
  [365 * DAY, '2023-5-21 12:00'],
])('%d ms ago reads %s', (elapsed, text) => expect(beforeTime(now.getTime() - elapsed)).toBe(text))

it('lists the days and months around a date', () => {
  expect(getDays('2024-03-02', 3, 1)).toEqual(['2024-2-28', '2024-2-29', '2024-3-1', '2024-3-2'])
  expect(getDays('2023-12-31', 1, 2)).toEqual(['2023-12-31', '2024-1-1'])
  expect(getDays('2024-03-02', 1)).toHaveLength(3)
  // Counting starts from a 31st, yet February and April must each appear once and not spill over
  // into the month after.
  expect(getMonths('2024-03-31', 2)).toEqual(['2024-1', '2024-2', '2024-3', '2024-4', '2024-5'])
})

it('knows leap years', () => {
  expect([1900, 2000, 2023, 2024].map((year) => getMonthOfDay(new Date(year, 1, 10)))).toEqual([28, 29, 28, 29])
  expect([2023, 2024].map((year) => getYearOfDay(new Date(year, 5, 1)))).toEqual([365, 366])
  expect([new Date(2024, 0, 1), new Date(2024, 0, 1, 12), new Date(2024, 11, 31, 23)].map(getDayOfYear)).toEqual([
    1, 1, 366,
  ])
})

// Hours appear only above 3600 seconds: 3700 is 3600 + 60 + 40, hence 1h1m40s.
it.each([
  [59, '59s'],
  [3600, '60m0s'],
  [3700, '1h1m40s'],
])('%d seconds last %s', (seconds, text) => expect(formatHMS(seconds)).toBe(text))

it.each([
  [undefined, '2024-03-05', '起始日期不正确!'],
  ['2024-03-05', '', '终止日期不正确!'],
  ['2024-03-06', '2024-03-05', '起始日期不能大于终止日期!'],
  ['2024-03-05', '2024-03-05', undefined],
])('checks the span from %s to %s', (start, end, fault) => {
  expect(checkTwoDate(start, end)).toBe(!fault)
  expect(feedback.modal?.content).toBe(fault)
})

// The text is checked for its form and not against the calendar, so 31 February passes, while hour
// 24 and a year starting with 0 do not.
it.each([
  ['2023-01-01 12:00:00', true],
  ['2023-02-31  23:59:59', true],
  ['2023-1-01 12:00:00', false],
  ['2023-01-01T12:00:00', false],
  ['2023-01-01 12:00', false],
  ['2023-01-01 24:00:00', false],
  ['0999-01-01 12:00:00', false],
  ['', false],
])('"%s" as a moment to the second: %s', (text, expected) => {
  expect(checkDateTime(text)).toBe(expected)
})
