const day = 24 * 60 * 60 * 1000

/** The sample city's clocks are eight hours ahead of UTC, wherever the server runs. */
const ahead = 8 * 60 * 60 * 1000

/** "YYYY-MM-DD HH:mm:ss" in the city. */
export function timeText(moment = Date.now()) {
  return new Date(moment + ahead).toISOString().slice(0, 19).replace('T', ' ')
}

/** The moment at which the city's clocks show this. */
export const momentOf = (text: string) => Date.parse(`${text}Z`) - ahead

/** The date so many days from today, "YYYY-MM-DD". */
export function dateIn(days: number) {
  return timeText(Date.now() + days * day).slice(0, 10)
}

/** The same day so many months later, or that month's last one. */
export function monthsLater(date: string, months: number) {
  const [year, month, day] = date.split('-').map(Number)
  const last = new Date(Date.UTC(year, month + months, 0))
  return new Date(last.setUTCDate(Math.min(day, last.getUTCDate()))).toISOString().slice(0, 10)
}

/** From 1, Monday, to 7. */
export const weekdayOf = (date: string) => new Date(date).getUTCDay() || 7

/** A moment so many days ago; the sample rows stay recent that way, and none of today's lies ahead. */
export function daysAgo(days: number, time = '09:30:00') {
  const moment = `${dateIn(-days)} ${time}`
  const now = timeText()
  return days === 0 && moment > now ? now : moment
}
