import '@/platform/map-view.vue'
import { expect, test, vi } from 'vitest'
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
  outlines()[0]!.dispatchEvent(new MouseEvent('click', { bubbles: true }))
  await vi.waitFor(() => expect(card()).toBe('鹤源街道'))

  backend.fault('static/map/towns.json', { status: 502 })
  await app.open(`${address}?again=1`, '乡镇名称')
  rowOf('梅溪镇').click()
  await vi.waitFor(() => expect(card()).toBe('梅溪镇'))
  expect(outlines()).toHaveLength(0)
})
