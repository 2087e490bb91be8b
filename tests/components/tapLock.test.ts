/*
 * Drives a locked action on fake timers: of eight taps 250 ms apart only the first removes a row,
 * and a tap 950 ms after the last of them removes the next.
 */
import { expect, test, vi } from 'vitest'
import { tapLock } from '@/mixins/tapLock'

test('a finger that goes on tapping takes nothing away but what it began with', async () => {
  vi.useFakeTimers()
  const { locked, rest } = tapLock()
  const rows = ['一', '二', '三']
  const removeFirst = locked(() => rows.shift() && rest())
  for (let taps = 0; taps < 8; taps++) {
    void removeFirst()
    await vi.advanceTimersByTimeAsync(250)
  }
  expect(rows).toEqual(['二', '三'])
  await vi.advanceTimersByTimeAsync(700)
  void removeFirst()
  expect(rows).toEqual(['三'])
  vi.useRealTimers()
})
