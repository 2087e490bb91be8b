/*
 * Tests the town map with its ranking, and the recolouring of an icon. The first test works on the
 * mounted app and reads the card's heading, the outlines and the ranking rows from the screen. The
 * second touches no screen: it calls changeImageColor with a faked canvas and compares bytes.
 */
import '@/platform/map-view.vue'
import { expect, test, vi } from 'vitest'
import { changeImageColor } from '@/uni_modules/app-show/pages/suitability/suitabilityUtils'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

const backend = installBackend()
const app = await startApp()
const address = '/uni_modules/app-show/pages/suitability'

const card = () => app.screen().querySelector('aside h3')?.textContent
const outlines = () => app.screen().querySelectorAll('path.leaflet-interactive')
const rowOf = (name: string) =>
  [...app.screen().querySelectorAll<HTMLElement>('button.row')].find((row) => row.textContent.includes(name))!

test('towns show their figures by a tap on the map or in the ranking, which also works without outlines', async () => {
  await app.open(address, '乡镇名称')
  await vi.waitFor(() => expect(outlines()).toHaveLength(17))
  expect(card()).toBeUndefined()
  outlines()[0].dispatchEvent(new MouseEvent('click', { bubbles: true }))
  await vi.waitFor(() => expect(card()).toBe('鹤源街道'))

  // Without its outlines the map has nothing to tap, so the row alone must bring up the card.
  backend.fault('static/map/towns.json', { status: 502 })
  await app.open(`${address}?again=1`, '乡镇名称')
  rowOf('梅溪镇').click()
  await vi.waitFor(() => expect(card()).toBe('梅溪镇'))
  expect(outlines()).toHaveLength(0)
})

test('an icon turns red and loses its white ground, but not its soft edge', async () => {
  // Four bytes a pixel: opaque white, opaque black, white at alpha 128. The first keeps its colour
  // and gets alpha 0, the other two turn red and keep their alpha, which leaves the edge soft.
  const pixels = { data: new Uint8ClampedArray([255, 255, 255, 255, 0, 0, 0, 255, 255, 255, 255, 128]) }
  const pen = { drawImage() {}, getImageData: () => pixels }
  Object.assign(HTMLImageElement.prototype, { decode: () => Promise.resolve() })
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(pen as never)
  const icon: { selicon?: ImageData } = {}
  await changeImageColor('icon.png', '#FF0000', icon)
  expect([...icon.selicon!.data]).toEqual([255, 255, 255, 0, 255, 0, 0, 255, 255, 0, 0, 128])
  vi.restoreAllMocks()
})
