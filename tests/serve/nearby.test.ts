/*
 * Tests the map of what lies around the user, with a faked geolocation and a spied `openPage`.
 * Opening the screen takes the position and then asks four sources; choosing a category asks for
 * its points again. The tests read the outcome from the card, the number of Leaflet markers and
 * the recorded requests. The toast and the stored position live outside the screen, so tests set
 * or clear them before they rely on them.
 */
import '@/pages/index/nearby.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { configureMaps } from '@/platform/maps'
import { openPage } from '@/platform/pages'
import { useStore } from '@/store'
import { machineNeeds } from '../../backend/areas/farm-machinery/machines'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

// Only `openPage` is replaced. The rest of the module stays real, because `app.open` needs its
// `relaunch` to show the screen.
vi.mock('@/platform/pages', async (original) => ({ ...(await original<object>()), openPage: vi.fn() }))

type Need = (typeof machineNeeds)[number]

const backend = installBackend()
configureMaps({ streetTiles: '', satelliteTiles: '', places: '' })
const app = await startApp()

const needs = 'nj/njNeedInfo-api/list'
const machines = 'nj/njServiceInfo-api/list'
const leases = 'vovi/cxSzglLease-api/list'
const services = 'vovi/cxVoviFwtjService-api/page'

/**
 * The answer comes synchronously, within the call. `configurable` lets the property be defined
 * again, which happens before each test and once more in `refuse`.
 */
function locateAt(answer: (found: PositionCallback, failed: PositionErrorCallback) => void) {
  Object.defineProperty(navigator, 'geolocation', { configurable: true, value: { getCurrentPosition: answer } })
}

/**
 * `code` equals `PERMISSION_DENIED`, as in a browser's own error when the user says no.
 */
const refuse = () => locateAt((_, failed) => failed({ code: 1, PERMISSION_DENIED: 1 } as GeolocationPositionError))

/**
 * Is undefined without a card, which the tests use to prove that none is left.
 */
const card = () => app.screen().querySelector('.card')?.textContent
const pins = () => app.screen().querySelectorAll('.leaflet-marker-icon').length

beforeEach(() => {
  locateAt((found) => found({ coords: { longitude: 119.995, latitude: 30.002 } } as GeolocationPosition))
  feedback.toast = undefined
})

test('all that lies around the user is shown, the needs first, and his place is known to other maps', async () => {
  await app.open('/pages/index/nearby', '发布人')
  expect(backend.requests.map(({ path }) => path)).toEqual([needs, machines, leases, services])
  expect(card()).toContain('农机需求')
  expect(pins()).toBeGreaterThan(40)

  // One decimal leaves room for a small shift of the coordinates: 119.995 becomes 120.0 and 30.002
  // becomes 30.0. The request below must carry exactly the stored numbers, with the latitude under
  // the name `dimension`.
  const [longitude, latitude] = useStore().position
  expect([longitude.toFixed(1), latitude.toFixed(1)]).toEqual(['120.0', '30.0'])
  expect(backend.requests[0].data).toMatchObject({ longitude: String(longitude), dimension: String(latitude) })
})

test('without a place the map works from where it starts, and says why', async () => {
  refuse()
  // A place known from before must neither be used for the request nor be overwritten by the map's
  // starting point.
  useStore().SET_POSITION([120, 30])
  await app.open('/pages/index/nearby', '发布人')
  expect(feedback.toast?.title).toBe('获取地址失败, 请检查是否开启定位权限')
  expect(backend.requests[0].data).toMatchObject({ longitude: '116.397625', dimension: '39.908637' })
  expect(useStore().position).toEqual([120, 30])
})

test('a slow answer never puts its points under the category chosen after it', async () => {
  await app.open('/pages/index/nearby', '发布人')
  backend.requests.length = 0
  // Set after the screen has opened, so that it holds the answer to the tap on 房屋出租. The category
  // tapped next uses another path and is answered first.
  const answer = backend.hold(leases)
  app.tap('房屋出租')
  app.tap('农贸市场')
  await vi.waitFor(() => expect(card()).toContain('农贸市场'))
  const shown = pins()
  await answer()
  expect(card()).toContain('农贸市场')
  expect(pins()).toBe(shown)
  // The late answer sets off no further request either.
  expect(backend.requests.map(({ path }) => path)).toEqual([leases, services])
  await vi.waitFor(() => expect(feedback.loading).toBeUndefined())
})

test('a source that fails leaves the points of the others; a category without points says so', async () => {
  backend.fault(needs, { code: 500, message: '稍后再试' })
  // Waits for a text that comes from another source, since the needs fail here.
  await app.open('/pages/index/nearby', '200元/天农机服务')
  await vi.waitFor(() => expect(feedback.toast?.title).toBe('稍后再试'))
  // This answer succeeds but is empty, unlike the failure above; the points of the earlier
  // categories must go all the same.
  backend.fault(services, { result: { records: [] } })
  app.tap('家政服务')
  await told('该种类暂无服务点')
  expect([card(), pins()]).toEqual([undefined, 0])
})

test('a category that did not come leaves no card of the one before', async () => {
  await app.open('/pages/index/nearby', '发布人')
  backend.fault(services, { code: 500, message: '稍后再试' })
  app.tap('家政服务')
  await told('稍后再试')
  expect([card(), pins()]).toEqual([undefined, 0])
})

test('offers at one address are reached one after the other', async () => {
  const [first, second, third] = backend.rows(machineNeeds) as [Need, Need, Need]
  // Moved before the screen opens, because the points are placed from the answers to that opening.
  for (const need of [second, third]) Object.assign(need, { longitude: first.longitude, dimension: first.dimension })
  await app.open('/pages/index/nearby', first.needDetail)
  await vi.waitFor(() => expect(pins()).toBeGreaterThan(3))
  // Needs come first among the markers, so index 2 is the third need, the last one added at the
  // shared address.
  const top = app.screen().querySelectorAll<HTMLElement>('.leaflet-marker-icon')[2]
  // The card starts with the first need. Clicking the same marker each time must lead on to the
  // second, the third and round to the first again.
  for (const need of [second, third, first]) {
    top.click()
    await vi.waitFor(() => expect(card()).toContain(need.needDetail))
  }
})

test('applying calls whoever has machinery and opens the screen of everything else', async () => {
  const calls: string[] = []
  // A phone call is a click on a `tel:` link; the spy notes its address and keeps the test's
  // document from following it.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    calls.push(this.href)
  })
  await app.open('/pages/index/nearby', '发布人')
  app.tap('申请')
  expect(calls).toEqual([`tel:${machineNeeds[0].releasePhone}`])

  Object.assign(backend.rows(machineNeeds)[0], { releasePhone: '' })
  // Choosing the category again fetches the changed row; the card on screen still has the old
  // number.
  app.tap('农机需求')
  await vi.waitFor(() => expect(feedback.loading).toBeUndefined())
  app.tap('申请')
  expect(feedback.toast?.title).toBe('当前发布无联系方式')

  for (const [category, route] of [
    ['房屋出租', 'inquiry/leaseDetail'],
    ['水电维修', 'serve/apply'],
  ] as const) {
    app.tap(category)
    await vi.waitFor(() => expect(card()).toContain(category))
    app.tap('申请')
    expect(openPage).toHaveBeenLastCalledWith(`/uni_modules/app-vavavor/pages/${route}`, {
      query: { id: expect.stringMatching(/^9/) },
    })
  }
})
