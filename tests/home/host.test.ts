import '@/pages/index/index.vue'
import { expect, test, vi } from 'vitest'
import { areaConfig } from '@/api/areaConfig'
import { floorApi } from '@/api/modules/floor'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

vi.mock('@/api/config', async (original) => ({ ...(await original<object>()), $isZlb: true }))

const backend = installBackend()
const app = await startApp()

function answerFloors(title: string) {
  const tile = { type: 'horizontal_list', floor_data: [{ title }] }
  backend.fault(floorApi.getFloorList, { result: { title, content: JSON.stringify({ list: [tile] }) }, times: 1 })
}

test('inside the host the type size chooses the page, also while the other one is on its way', async () => {
  answerFloors('常规首页')
  await app.open('/pages/index/index', '常规首页')
  await app.shown(areaConfig.hotline)

  answerFloors('关爱首页')
  const answer = backend.hold(floorApi.getFloorList)
  app.tap('关爱版')
  await vi.waitFor(() => expect(app.screen().querySelector('.floor')).toBeNull())
  await app.shown('常规版')
  answerFloors('又是常规')
  app.tap('常规版')
  await app.shown('又是常规')
  await answer()
  expect(app.screen().textContent).not.toContain('关爱首页')

  const { host, hostElder } = areaConfig.homePositions
  const positions = backend.requests.filter(({ path }) => path === floorApi.getFloorList).map(({ data }) => data)
  expect(positions).toEqual([host, hostElder, host].map((positionId) => ({ positionId })))
})
