/*
 * Tests how a question about a site is put together on the map page and then read again from the
 * list. App and backend are set up once for the file, while the sign-in is stored afresh before
 * each test. Refusals are read from the messages, the accepted question from the requests that the
 * backend has recorded.
 */
import '@/components/list/list-screen.vue'
import '@/components/map/area-drawing.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const folder = '/uni_modules/app-show/pages/suitability'

beforeEach(() => {
  setStorage('token', backend.signIn('13900000002'))
  setStorage('userInfo', { id: '102' })
})

async function refused(text: string) {
  app.tap('上报查询')
  await told(text)
}

/**
 * Expects exactly as many markers as corners given, so it counts on a map without older ones: the
 * second call finds two after the first had set three.
 */
async function mark(...corners: [number, number][]) {
  const map = app.screen().querySelector('.leaflet-container')!
  for (const [clientX, clientY] of corners) {
    map.dispatchEvent(new MouseEvent('dblclick', { clientX, clientY, bubbles: true }))
  }
  const markers = () => map.querySelectorAll('.leaflet-marker-icon')
  await vi.waitFor(() => expect(markers()).toHaveLength(corners.length))
}

test('a question about a site needs a crop and a closed area, sends only these and is listed', async () => {
  await app.open(`${folder}/list`, '查询结果:')
  await app.open(`${folder}/regionMap`, '完成查询')
  await refused('请选择作物类型')
  app.tap('请选择作物种类')
  await vi.waitFor(() => app.tap('茶叶'))
  await mark([0, 0], [90, 0], [90, 80])
  await refused('请框选区域')
  app.tap('框选区域')
  await mark([10, 10], [20, 10])
  app.tap('上报查询')
  await told('上报成功')
  const { data } = backend.requests.findLast(({ path }) => path.endsWith('add'))!
  // Three points in one place are the corners set before 框选区域 was tapped; the two later ones are
  // not sent.
  expect(data).toMatchObject({ type: '茶叶', uid: '102', place: [{ points: [{}, {}, {}] }] })
  expect((data as { place: [] }).place).toHaveLength(1)

  await app.open(`${folder}/list`, '查询结果:')
  app.screen().querySelector('article')!.click()
  await app.shown('查询描述:')
  expect(app.screen().textContent).toContain('作物种类:茶叶')
  expect(app.screen().textContent).toContain('查询结果:暂无')
})
