const day = 24 * 60 * 60 * 1000

/** "YYYY-MM-DD HH:mm:ss" in local time. */
export function timeText(date = new Date()) {
  const local = new Date(date.getTime() - date.getTimezoneOffset() * 60_000)
  return local.toISOString().slice(0, 19).replace('T', ' ')
}

/** The date so many days from today, "YYYY-MM-DD". */
export function dateIn(days: number) {
  return timeText(new Date(Date.now() + days * day)).slice(0, 10)
}

/** A moment so many days ago; the sample rows stay recent that way, and none of today's lies ahead. */
export function daysAgo(days: number, time = '09:30:00') {
  const moment = `${dateIn(-days)} ${time}`
  const now = timeText()
  return days === 0 && moment > now ? now : moment
}
