/*
 * Drives scanQrCode through the action sheet that it opens and settles it by hand, with the events
 * of the camera screen or a mocked reader for album pictures. Pages, QR reading and the picture
 * chooser are mocked and the clock is fake, so the half second of delay can be checked to the
 * millisecond. The scan helper returns while the promise may still be pending; its outcome object
 * fills in later, as a test emits events and moves the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { emitEvent } from '@/platform/events'
import { feedback } from '@/platform/feedback'
import { openPage, wayTo } from '@/platform/pages'
import { readQrCode } from '@/platform/qr'
import { codeScan, decodeStr, scanQrCode } from '@/utils/scan'

vi.mock('@/platform/pages')
vi.mock('@/platform/qr')
vi.mock('@/platform/media', () => ({ chooseImages: async () => [{ file: new File([], 'code.png') }] }))

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

/**
 * Gives one character for each UTF-8 byte, so é becomes Ã©.
 */
const bytes = (text: string) => String.fromCharCode(...new TextEncoder().encode(text))

/** Starts a scan, chooses its way and gives what has come of it so far. */
async function scan(way: '相机扫描' | '相册选择', transform?: (text: string) => unknown) {
  // Both members stay undefined while the scan is pending, and toEqual ignores undefined members,
  // so toEqual({}) means neither answered nor failed.
  const outcome = { value: undefined as unknown, failure: undefined as unknown }
  scanQrCode(undefined, transform).then(
    (value) => (outcome.value = value),
    (failure) => (outcome.failure = failure),
  )
  const { items, choose } = feedback.actionSheet!
  choose(items.indexOf(way))
  // Moving the clock by nothing still lets waiting promises run, so the chosen way has begun
  // before a test emits an event.
  await vi.advanceTimersByTimeAsync(0)
  return outcome
}

test('the camera answers half a second after its screen has closed', async () => {
  const outcome = await scan('相机扫描', (text) => text.length)
  expect(openPage).toHaveBeenCalledWith('/pages/common/scanForH5Code')
  emitEvent('scan-h5-code', 'abc')
  await vi.advanceTimersByTimeAsync(499)
  expect(outcome.value).toBeUndefined()
  await vi.advanceTimersByTimeAsync(1)
  expect(outcome.value).toBe(3)
})

test('a scan that was given up hears nothing of the next one', async () => {
  const abandoned = await scan('相机扫描')
  const second = await scan('相机扫描')
  emitEvent('scan-fail', '没有相机权限')
  const third = await scan('相机扫描')
  emitEvent('scan-h5-code', '第三次')
  await vi.advanceTimersByTimeAsync(500)
  expect(abandoned).toEqual({})
  expect(second).toMatchObject({ failure: { message: '没有相机权限' } })
  expect(third).toEqual({ value: '第三次' })

  // The same holds when the next scan starts elsewhere: codeScan opens a sheet of its own, and its
  // code must not settle the scan begun before it.
  vi.mocked(wayTo).mockReturnValue(vi.fn())
  const home = await scan('相机扫描')
  void codeScan(() => {})()
  feedback.actionSheet!.choose(0)
  await vi.advanceTimersByTimeAsync(0)
  emitEvent('scan-h5-code', '防控码')
  await vi.advanceTimersByTimeAsync(500)
  expect(home).toEqual({})
})

test('a picture from the album is read, or refused', async () => {
  vi.mocked(readQrCode).mockResolvedValueOnce(bytes('溯源码 abc'))
  expect(await scan('相册选择')).toEqual({ value: '溯源码 abc' })
  vi.mocked(readQrCode).mockRejectedValueOnce(new Error('No finder'))
  expect(await scan('相册选择')).toMatchObject({ failure: { message: '识别失败' } })
  expect(feedback.toast?.title).toBe('识别失败')
})

// Four-byte characters are dropped, and a missing third byte counts as zero bits: E6 B5 alone
// gives U+6D40.
test.each([
  ['æµ\x8B', '测'],
  ['Ã©', 'é'],
  [bytes('a😀b'), 'ab'],
  ['æµ', '浀'],
])('the bytes %j read %j', (text, decoded) => expect(decodeStr(text)).toBe(decoded))
