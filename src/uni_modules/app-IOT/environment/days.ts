import { formatTime, type Time } from '@/utils/DateUtil'

/** A day without its year: 305 is 5 March. */
export const dayOf = (time: Time) => Number(formatTime(time, '{m}{d}'))

/** The first and the last of the seven days that begin today. */
export function comingWeek(today = new Date()) {
  return [today, new Date(today.getFullYear(), today.getMonth(), today.getDate() + 6)].map(dayOf) as [number, number]
}

/** Whether a day comes later than another; in a week over New Year, January follows December. */
export function isLater(day: number, other: number, [first, last]: readonly [number, number]) {
  const place = (day: number) => (last < first && day < 700 ? day + 1200 : day)
  return place(day) > place(other)
}

/**
 * The day to which wheels that stood on `before` were turned, or the nearest one within the bounds. Over New Year these
 * reach from one end of the months' wheel to the other: whoever turns it away from one month means the other.
 */
export function nearestTo(turned: number, before: number, [first, last]: readonly [number, number]) {
  if (last < first && turned > 131 && turned < 1201) return before > last ? 101 : 1231
  if (isLater(first, turned, [first, last])) return first
  return isLater(turned, last, [first, last]) ? last : turned
}

/** Both ends included, also over New Year. */
export const isWithin = (day: number, [start, end]: readonly [number, number]) =>
  start <= end ? start <= day && day <= end : start <= day || day <= end
