/*
 * Picks two days in the calendar by stepping through the years, and returns them as text to
 * compare with.
 */
import { expect, vi } from 'vitest'
import { nextTick } from 'vue'
import { formatTime } from '@/utils/DateUtil'
import type { startApp } from './app'

/** Chooses the first day of this month so many years away, then the same day of another year. */
export async function pickDays(app: Awaited<ReturnType<typeof startApp>>, ...years: [number, number]) {
  const calendar = () => document.querySelector('.van-calendar')
  const tap = (part: string) => calendar()!.querySelector<HTMLElement>(part)!.click()
  app.tap('开始日期')
  await vi.waitFor(() => expect(calendar()).not.toBeNull())
  // The year now on show, counted from this one. It carries over: for 2 and then -1, two taps lead
  // forward and three back.
  let shown = 0
  for (const year of years) {
    for (; shown !== year; shown += Math.sign(year - shown)) {
      tap(year > shown ? '.van-calendar__header-action:last-child' : '.van-calendar__header-action')
      // The calendar has to redraw before the next tap.
      await nextTick()
    }
    tap('.van-calendar__day:not(.van-calendar__day--disabled)')
    await nextTick()
  }
  app.tap('确定')
  const today = new Date()
  return years.map((year) => formatTime(new Date(today.getFullYear() + year, today.getMonth()), '{y}-{m}-{d}'))
}
