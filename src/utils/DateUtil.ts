import { $dialog } from './feedback'

export { isDateTime as checkDateTime } from './zvregular'

/** A date, milliseconds, seconds (exactly ten digits) or a date text such as the back end's "2024-03-05 09:07:00". */
export type Time = Date | number | string

const MINUTE = 60_000
const HOUR = 60 * MINUTE
const DAY = 24 * HOUR

/** Reads a date text in local time; only the ISO form with its "T" may say otherwise. */
export function readDate(text: string) {
  return new Date(text.includes('T') ? text : text.replaceAll('-', '/'))
}

function toDate(time: Time) {
  if (time instanceof Date) return time
  if (/^\d{10}$/.test(String(time))) return new Date(Number(time) * 1000)
  return typeof time === 'number' ? new Date(time) : readDate(time)
}

function digits(value: number, length = 2) {
  return Number.isNaN(value) ? '0' : String(value).padStart(length, '0')
}

/** Fills "{y}", "{m}", "{d}", "{h}", "{i}", "{s}" and "{a}" (the weekday); without a time there is no text. */
export function formatTime(time: Date | number, pattern?: string): string
export function formatTime(time?: Time | null, pattern?: string): string | undefined
export function formatTime(time?: Time | null, pattern = '{y}-{m}-{d} {h}:{i}:{s}') {
  if (time === undefined || time === null || time === '') return undefined
  const date = toDate(time)
  const fields: Record<string, string | undefined> = {
    y: digits(date.getFullYear(), 4),
    m: digits(date.getMonth() + 1),
    d: digits(date.getDate()),
    h: digits(date.getHours()),
    i: digits(date.getMinutes()),
    s: digits(date.getSeconds()),
    a: '日一二三四五六'[date.getDay()],
  }
  return pattern.replace(/\{[ymdhisa]*([ymdhisa])\}/g, (_, field: string) => fields[field] ?? '')
}

/** How long ago a moment was; after 15 days its date. */
export function beforeTime(milliseconds: number | string, now = Date.now()) {
  const time = parseInt(String(milliseconds), 10)
  if (Number.isNaN(time)) return ''
  const elapsed = now - time
  if (elapsed <= MINUTE) return '刚刚'
  if (elapsed <= HOUR) return `${Math.round(elapsed / MINUTE)}分钟前`
  if (elapsed <= DAY) return `${Math.round(elapsed / HOUR)}小时前`
  if (elapsed <= 15 * DAY) return `${Math.round(elapsed / DAY)}天前`
  const date = new Date(time)
  const year = date.getFullYear() === new Date(now).getFullYear() ? '' : '{y}-'
  return formatTime(date, `${year}${date.getMonth() + 1}-{d} {h}:{i}`)
}

/** The same for a date text of the back end; one that can't be read gives nothing. */
export function timeAgo(time?: Time | null) {
  return beforeTime(toDate(time ?? '').getTime())
}

function range(first: number, last: number) {
  return Array.from({ length: last - first + 1 }, (_, i) => first + i)
}

/** Day texts around a date: mode 1 the n days up to it, 2 the n days from it on, otherwise both. */
export function getDays(time: Time, n: number, mode?: number) {
  const date = toDate(time)
  return range(mode === 2 ? 0 : -n, mode === 1 ? 0 : n).map((offset) => {
    const day = new Date(date.getFullYear(), date.getMonth(), date.getDate() + offset)
    return `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`
  })
}

/** Month texts around a date: mode 1 the months before its own, 2 its own and the ones after it, otherwise all of them. */
export function getMonths(time: Time, count: number, mode?: number) {
  const date = toDate(time)
  return range(mode === 2 ? 0 : -count, mode === 1 ? -1 : count).map((offset) => {
    const month = new Date(date.getFullYear(), date.getMonth() + offset)
    return `${month.getFullYear()}-${month.getMonth() + 1}`
  })
}

/** A duration such as "1h1m40s"; up to an hour it counts in minutes. */
export function formatHMS(seconds: number) {
  const minutes = Math.floor(seconds / 60)
  const rest = `${seconds % 60}s`
  if (seconds > 3600) return `${Math.floor(minutes / 60)}h${minutes % 60}m${rest}`
  return minutes ? `${minutes}m${rest}` : rest
}

export function getMonthOfDay(time: Time) {
  const date = toDate(time)
  return new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate()
}

export function getYearOfDay(time: Time) {
  return getDayOfYear(new Date(toDate(time).getFullYear(), 11, 31))
}

export function getFirstDayOfYear(time: Time) {
  return `${toDate(time).getFullYear()}-01-01 00:00:00`
}

export function getLastDayOfYear(time: Time) {
  return `${toDate(time).getFullYear()}-12-31 23:59:59`
}

/** The day's place in its year, counted in UTC so that clock changes don't matter. */
export function getDayOfYear(time: Time) {
  const date = toDate(time)
  const year = date.getFullYear()
  return (Date.UTC(year, date.getMonth(), date.getDate()) - Date.UTC(year, 0, 0)) / DAY
}

export function getDayOfYearWeek(time: Time) {
  return Math.ceil(getDayOfYear(time) / 7)
}

/** Whether a span of dates can be; if not, the user is told why. */
export function checkTwoDate(start?: Time | null, end?: Time | null) {
  const from = toDate(start ?? '').getTime()
  const to = toDate(end ?? '').getTime()
  if (Number.isNaN(from)) return refuse('起始日期不正确!')
  if (Number.isNaN(to)) return refuse('终止日期不正确!')
  return from <= to || refuse('起始日期不能大于终止日期!')
}

function refuse(reason: string) {
  $dialog.showDialog(reason)
  return false
}
