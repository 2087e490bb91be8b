/*
 * Tests the measuring of plots and the map screen on which they are drawn. The first test calls
 * the area functions directly; the others open the screen with a `capture` listener and check what
 * it receives. Taking the picture is replaced, and the shared `tiles` decides whether the copied
 * map has its pieces.
 */
import '@/pages/login/farmerRegionMap.vue'
import { expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { areaInMu, calculateArea, type MapCaptureResult } from '@/utils/plantingArea'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

/** The pieces of the map that have come, as its copy holds them. */
let tiles = '<img class="leaflet-tile" src="data:image/png;base64,">'

// vi.mock is lifted above the imports, yet `tiles` is read only when a picture is taken, when it
// already has its value. The callback gets the copy first, as the screen inspects it before using
// the picture.
vi.mock('modern-screenshot', () => ({
  domToPng(_: unknown, { onCreateForeignObjectSvg }: { onCreateForeignObjectSvg(copy: Element): void }) {
    const copy = document.createElement('div')
    copy.innerHTML = tiles
    onCreateForeignObjectSvg(copy)
    return Promise.resolve('data:image/png;base64,')
  },
}))

installBackend()
const app = await startApp()

/**
 * A side of 0.001 degrees is about 111 m northward and, at latitude 30, about 96 m eastward, which
 * gives some 10,708 square metres.
 */
const square = [
  { lat: 30, lng: 120 },
  { lat: 30.001, lng: 120 },
  { lat: 30.001, lng: 120.001 },
  { lat: 30, lng: 120.001 },
]

test('an area is the same whichever way round it was marked, and rings add up', () => {
  expect(calculateArea(square)).toBeCloseTo(10707.78, 2)
  expect(calculateArea(square.toReversed())).toBeCloseTo(10707.78, 2)
  // One mu is about 666.67 square metres, so 10707.78 becomes 16.06. The reversed ring below must
  // add to the sum and not cancel the first.
  expect(areaInMu([{ points: square }]).toFixed(2)).toBe('16.06')
  expect(areaInMu([{ points: square }, { points: square.toReversed() }]).toFixed(2)).toBe('32.12')
  // Two points enclose nothing.
  expect(calculateArea(square.slice(2))).toBe(0)
})

test('corners are marked by double taps and taken back by a tap; only framed ones are handed over', async () => {
  const capture = vi.fn<(result: MapCaptureResult) => void>()
  openPage('/pages/login/farmerRegionMap', { events: { capture } })
  await app.shown('完成选择')
  const map = app.screen().querySelector('.leaflet-container')!
  const markers = () => app.screen().querySelectorAll<HTMLElement>('.leaflet-marker-icon')

  // Waits for the new marker, so the corners keep the order in which they were marked.
  async function mark(x: number, y: number) {
    const count = markers().length
    map.dispatchEvent(new MouseEvent('dblclick', { clientX: x, clientY: y, bubbles: true }))
    await vi.waitFor(() => expect(markers()).toHaveLength(count + 1))
  }

  await mark(0, 0)
  await mark(100, 0)
  app.tap('框选区域')
  expect(feedback.toast?.title).toBe('选取点数小于3')
  await mark(100, 100)
  // Takes back the second corner (100, 0). What is framed later is (0, 0), (100, 100) and (0,
  // 100).
  markers()[1].click()
  await vi.waitFor(() => expect(markers()).toHaveLength(2))
  await mark(0, 100)
  app.tap('框选区域')
  await vi.waitFor(() => expect(markers()).toHaveLength(0))
  // This corner is never framed, so the result must still have a single polygon.
  await mark(50, 50)

  app.tap('完成选择')
  await vi.waitFor(() => expect(capture).toHaveBeenCalledOnce())
  const [{ polygon, area }] = capture.mock.calls[0]
  const [first, third, fourth] = polygon[0].points
  expect(polygon).toHaveLength(1)
  expect(polygon[0].points).toHaveLength(3)
  // Screen y grows downward while latitude grows upward, so the corner at y 100 lies south of the
  // first.
  expect(third.lat).toBeLessThan(first.lat)
  expect(third.lng).toBeGreaterThan(first.lng)
  expect(fourth).toEqual({ lat: third.lat, lng: first.lng })
  expect(area).toBe(areaInMu(polygon))
  await vi.waitFor(() => expect(app.route()).toBe('/pages/index/release'), 2000)
})

test('a picture without its map is none, and the user can try again', async () => {
  const capture = vi.fn()
  openPage('/pages/login/farmerRegionMap', { events: { capture } })
  await app.shown('完成选择')
  // The piece of map is now an empty image. `tiles` is not set back, so a test added below that
  // needs a good picture must set it itself.
  tiles = '<img class="leaflet-tile" src="data:,">'
  app.tap('完成选择')
  await told('图片生成失败，请重试')
  expect(capture).not.toHaveBeenCalled()
})
