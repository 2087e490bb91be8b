/*
 * Runs the farm-machinery screens inside the started app against the test backend: booking and
 * withdrawing devices, publishing and cancelling needs, the board and the map of machines. Tests
 * open a route, tap and type, then look at the screen, the newest request or the backend's rows,
 * which some of them also change directly to set up a case. The app is started once for all of
 * them, while sign-in, user and position are set anew before each test. The imports without a name
 * load the screens' modules before any test runs.
 */
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import '@/pages/farmMachine/deviceSelected.vue'
import '@/pages/farmMachine/deviceUseAdd.vue'
import '@/pages/farmMachine/deviceUseApplication.vue'
import '@/pages/farmMachine/index.vue'
import '@/pages/farmMachine/needsPublish.vue'
import '@/pages/farmMachine/servicePublish.vue'
import '@/pages/farmMachine/useApplicationDetail.vue'
import '@/pages/index/mine.vue'
import '@/pages/minePages/applicationDetail.vue'
import '@/pages/minePages/applicationHistory.vue'
import '@/pages/minePages/needsDetail.vue'
import '@/pages/minePages/needsHistory.vue'
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { deviceApplications, machineModels, machineNeeds } from '../../backend/areas/farm-machinery/machines'
import { getDateString } from '@/mixins/appUtils'
import { feedback } from '@/platform/feedback'
import { getLocation } from '@/platform/location'
import { Refusal } from '@/platform/refusal'
import { setStorage } from '@/platform/storage'
import { interfaces } from '@/api/modules/machinery'
import { distanceText, priceText } from '@/components/machinery/records'
import { $http } from '@/utils/http'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { settled } from '../support/settled'
import { told } from '../support/told'

/**
 * `vi.mock` is moved above the imports, so the function its factory uses has to be hoisted as
 * well.
 */
const openMap = vi.hoisted(() => vi.fn())
vi.mock(import('@/platform/location'), async (original) => ({
  ...(await original()),
  getLocation: vi.fn(),
  // Stands in for the map: a click hands `take` a fixed place at once, and the calls of `openMap`
  // tell how often a map would have opened.
  placeChoice: (take) => () =>
    openMap(take({ name: '柳岸村', address: '', longitude: 120.1, latitude: 30.2 })) as never,
}))

const backend = installBackend()
const app = await startApp()

/**
 * The data of the latest request to this path, or undefined if there was none.
 */
const newest = (path: string) => backend.requests.findLast((request) => request.path === path)?.data

beforeEach(() => {
  setStorage('token', backend.signIn('13900000001'))
  setStorage('userInfo', { id: '101', username: '周晓芸', phone: '13900000001' })
  // The standing answer; a test that needs a failing position lays a one-time answer over it,
  // after which this one applies again.
  vi.mocked(getLocation).mockResolvedValue({ longitude: 120, latitude: 30 })
})

test('a device is booked once, takes its place among the applications, and is free again after the withdrawal', async () => {
  await app.open('/pages/farmMachine/deviceUseApplication?userId=106&needId=9901', '1台空闲')
  const model = (text: string) =>
    [...app.screen().querySelectorAll('button')].find((row) => row.textContent.includes(text))!
  model('0台空闲').click()
  await told('无空闲设备')
  model('1台空闲').click()
  await app.shown('提交申请')

  // Sent first without a place and then with an end in the past, so that each refusal is seen
  // before a valid form goes out.
  app.tap('提交申请')
  await told('位置为空')
  await app.type('作业位置', '白鹭镇柳岸村')
  await app.type('作业面积', '12')
  await app.type('预计结束时间', '2020-01-01')
  app.tap('提交申请')
  await told('结束时间早于开始时间!')
  // 864e5 ms are one day, so the end is tomorrow whenever the test runs.
  await app.type('预计结束时间', getDateString(new Date(Date.now() + 864e5)))
  // Two taps with no wait between them may lead to one application only, which the count of the
  // backend's rows confirms.
  app.tap('提交申请')
  app.tap('提交申请')
  await app.shown('申请使用1台')
  // The chosen devices travel as a JSON text inside the data, not as an array.
  expect(newest('nj/njDeviceInfo-api/apply')).toMatchObject({
    needId: '9901',
    provideUserId: '106',
    unit: 0,
    deviceChoose: expect.stringMatching(/^\[\{"modelId":"\d+","modelName":".+","needNum":1\}\]$/),
  })
  expect(backend.rows(deviceApplications).filter(({ workPosition }) => workPosition === '白鹭镇柳岸村')).toHaveLength(1)

  app.screen().querySelector<HTMLElement>('.machine-card')!.click()
  await app.shown('撤销申请')
  app.tap('撤销申请')
  await told('撤销成功')
  await app.open('/pages/farmMachine/deviceUseApplication?userId=106', '1台空闲')
})

test('who cancels one of his needs on the second page finds it there, cancelled', async () => {
  let reachEnd!: () => void
  // Keeps the callback of the latest observer, so that `reachEnd` can report the end of the list
  // as visible without any scrolling.
  vi.stubGlobal(
    'IntersectionObserver',
    class {
      constructor(notify: (entries: object[]) => void) {
        reachEnd = () => notify([{ isIntersecting: true }])
      }
      observe() {}
      disconnect() {}
    },
  )
  const needs = backend.rows(machineNeeds)
  const [own] = needs.filter(({ createBy }) => createBy === '101')
  // Eleven copies of one of his needs, numbered 0 to 10, so that 翻地10亩 comes last and appears only
  // after `reachEnd`.
  needs.push(
    ...Array.from({ length: 11 }, (_, place) => ({ ...own, id: `own-${place}`, needDetail: `翻地${place}亩` })),
  )
  const cards = () => [...app.screen().querySelectorAll<HTMLElement>('.machine-card')]

  await app.open('/pages/minePages/needsHistory', '翻地0亩')
  reachEnd()
  await app.shown('翻地10亩')
  cards().at(-1)!.click()
  await app.shown('需求取消')
  app.tap('需求取消')
  await told('取消成功')
  // The last card has to be the same one as before: a list that began afresh with its first page
  // would end earlier.
  await vi.waitFor(() => expect(cards().at(-1)?.textContent).toMatch('翻地10亩'))
  expect(cards().at(-1)!.textContent).toContain('已取消')
})

test('a device that others took meanwhile can be left out of an application, but not put back', async () => {
  await app.open('/pages/farmMachine/deviceUseApplication?userId=106', '1台空闲')
  const model = () => [...app.screen().querySelectorAll('button')].find((row) => row.textContent.includes('101型'))!
  model().click()
  await app.shown('修改设备')
  // The last free device goes to others while this application still holds it.
  backend.rows(machineModels).find(({ name }) => name.includes('101型'))!.count = 0
  app.tap('修改设备')
  await app.shown('已选择1台')
  // The first click gives the held device up, from 1 to 0; the second would have to take it from a
  // stock of 0 and is refused.
  model().click()
  await app.shown('已选择0台')
  model().click()
  await told('暂无设备')
})

test('machines that could not be listed leave the application with those it has', async () => {
  await app.open('/pages/farmMachine/deviceUseApplication?userId=106', '1台空闲')
  ;[...app.screen().querySelectorAll('button')].find((row) => row.textContent.includes('101型'))!.click()
  await app.shown('修改设备')
  // Only the next listing fails, so the reload after it succeeds.
  backend.fault(interfaces.getEnterpriseDevices, { code: 500, message: '系统繁忙', times: 1 })
  app.tap('修改设备')
  await app.shown('重新加载')
  // Without a list no count is shown, but the choice itself must survive: after the reload it is
  // again one device.
  expect(app.screen().textContent).not.toContain('已选择')
  app.tap('重新加载')
  await app.shown('已选择1台')
})

test('a need stays answered while one of its applications stands, and stays given up', async () => {
  const need = backend.rows(machineNeeds)[0]
  need.createBy = '101'
  const deviceChoose = JSON.stringify([{ modelId: backend.rows(machineModels)[0].id, needNum: 1 }])
  const application = { deviceChoose, needId: need.id, endTime: '2999-01-01' }
  const apply = () => $http.post(interfaces.postApplicationDevices, application)
  const change = (path: string, data: Record<string, string>) => $http.put(path, data, null, { formData: true })
  // Enough machines for both applications, so that no refusal below can come from a lack of them.
  backend.rows(machineModels)[0].count = 9
  await apply()
  await apply()
  // The newest application stands first in the rows, hence the reversed names.
  const [second, first] = backend.rows(deviceApplications)
  // With one of two applications withdrawn the need keeps status 1 and can't be cancelled. Once
  // the second is withdrawn it returns to 0; cancelling then sets 2, and a later application is
  // refused and leaves that 2 in place.
  await change(interfaces.cancelApplication, { applyId: first.id })
  expect(need.status).toBe(1)
  await expect(change(interfaces.cancelNeeds, { id: need.id })).rejects.toMatchObject({ message: '该需求已申请设备' })
  await change(interfaces.cancelApplication, { applyId: second.id })
  expect(need.status).toBe(0)
  await change(interfaces.cancelNeeds, { id: need.id })
  await expect(apply()).rejects.toMatchObject({ message: '该需求已取消' })
  expect(need.status).toBe(2)
})

test("one's own needs load once on the way back from a withdrawal", async () => {
  Object.assign(backend.rows(machineNeeds)[0], { createBy: '101', releaseId: '101', status: 0 })
  const questions = () => backend.requests.filter(({ path }) => path === interfaces.getFarmMachineNeeds)
  await app.open('/pages/minePages/needsHistory', backend.rows(machineNeeds)[0].needDetail)
  // Counted once the list is on the screen, so that what is added later belongs to the way back.
  // No further question would mean an outdated list, two would mean a double load.
  const asked = questions().length
  app.screen().querySelector<HTMLElement>('[role=link]')!.click()
  await app.shown('需求取消')
  app.tap('需求取消')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/minePages/needsHistory'))
  // Gives a second question the time to be sent before they are counted.
  await flushPromises()
  expect(questions()).toHaveLength(asked + 1)
})

// 柳岸村18号 only adds to the chosen name, so the map's longitude 120.1 still holds. 白鹭湖 is another
// place, and sending the old position with it would be false, so 0 goes out.
test.each([
  { text: '柳岸村18号', longitude: 120.1 },
  { text: '白鹭湖', longitude: 0 },
])('a need at $text, written over a place chosen on the map, has the longitude $longitude', async (expected) => {
  // The mock is shared by the whole file, so calls from earlier tests have to go before they are
  // counted.
  openMap.mockClear()
  await app.open('/pages/farmMachine/needsPublish', '作业位置')
  const place = app.screen().querySelector<HTMLInputElement>('[aria-label=作业位置]')!
  place.click()
  await vi.waitFor(() => expect(place.value).toBe('柳岸村'))
  // Once the field holds a place, a click is for typing and must not open the map again.
  place.click()
  expect(openMap).toHaveBeenCalledOnce()
  await app.type('作业位置', expected.text)
  await app.type('使用者', '周晓芸')
  const details = app.screen().querySelector('textarea')!
  details.value = '耕地'
  // Setting `value` from code fires no event, so the field has to be told by hand.
  details.dispatchEvent(new Event('input'))
  // Clears the last message, so that it can't be taken for the one awaited below.
  feedback.toast = undefined
  app.tap('发布')
  await told('发布成功')
  expect(newest('nj/njNeedInfo-api/release')).toMatchObject({
    workPosition: expected.text,
    longitude: expected.longitude,
  })
})

test('the board asks around the user, and another kind begins with its own filters', async () => {
  await app.open('/pages/farmMachine/index', '元/天')
  expect(newest('nj/njServiceInfo-api/list')).toMatchObject({
    dimension: '30',
    longitude: '120',
    day: '1000000',
    startDistance: '0',
    endDistance: '1000000',
  })
  app.tap('需求')
  await app.shown('需求发布')
  await vi.waitFor(() => expect(newest('nj/njNeedInfo-api/list')).toMatchObject({ day: '1000000' }))
})

/** The phone says later that nobody knows where it is. */
function seekInVain() {
  let giveUp: (reason: object) => void
  // The promise stays open until the returned function is called, which lets a test act while the
  // position is still being sought. The executor runs at once, so `giveUp` is set by then. Only
  // one request is held up like this; later ones get the standing answer.
  vi.mocked(getLocation).mockReturnValueOnce(new Promise((_, reject) => (giveUp = reject)))
  return () => {
    giveUp(new Refusal({ errMsg: '无法获取位置' }))
    return settled()
  }
}

test('the board works while the position is sought, and lists what there is without one', async () => {
  const giveUp = seekInVain()
  await app.open('/pages/farmMachine/index', '正在获取当前位置')
  app.tap('全部时间')
  await app.shown('最近7天内')
  app.tap('全部范围')
  await app.shown('3~5km')
  // Opening the second filter has to close the first.
  expect(app.screen().textContent).not.toContain('最近7天内')
  app.tap('3~5km')
  expect(app.screen().textContent).toContain('服务发布')
  // Laid ready before the first refusal is let through, because the board, now with a range
  // chosen, asks for the position once more.
  vi.mocked(getLocation).mockRejectedValueOnce(new Refusal({ errMsg: '仍然无法获取位置' }))
  await giveUp()
  await told('无法获取位置')
  await told('仍然无法获取位置')
  await app.shown('暂无数据')
  // The filter now bears the name of the chosen range, so this tap opens it. The full range needs
  // no position: the list is asked for with empty coordinates and shows its entries.
  app.tap('3~5km')
  await vi.waitFor(() => app.tap('全部范围'))
  await app.shown('发布人：')
  expect(newest(interfaces.getFarmMachineServices)).toMatchObject({ dimension: '', longitude: '', startDistance: '0' })
  // Would match 1.01km as well as 350.00m, distances that nobody can know without a position.
  expect(app.screen().textContent).not.toMatch(/\.\d\dk?m/)

  // Choosing a range asks for the position again, and now the standing answer 120/30 applies.
  app.tap('全部范围')
  await vi.waitFor(() => app.tap('1km以内'))
  const around = { dimension: '30', longitude: '120', endDistance: '1' }
  await vi.waitFor(() => expect(newest(interfaces.getFarmMachineServices)).toMatchObject(around))
})

test('a position that can not be had is no news for the screen to which the user has gone on', async () => {
  const giveUp = seekInVain()
  await app.open('/pages/farmMachine/index', '正在获取当前位置')
  // Emptied before the user leaves, so that any message found at the end must come from the late
  // refusal.
  feedback.toast = undefined
  app.tap('我的主页')
  await app.shown('申请历史')
  await giveUp()
  expect(feedback.toast).toBeUndefined()
})

test.each([
  ['tab', () => app.tap('服务')],
  [
    'filter',
    async () => {
      const entry = () => app.screen().querySelector<HTMLElement>('.drop-field li button')
      // The entries are there only while the filter is open, so it is opened first if need be.
      if (!entry()) app.screen().querySelector<HTMLElement>('.drop-field button')!.click()
      await flushPromises()
      entry()!.click()
    },
  ],
])('the board asks again when its present %s is chosen after a failure, and only then', async (_, choose) => {
  const questions = () => backend.requests.filter(({ path }) => path === interfaces.getFarmMachineServices).length
  backend.fault(interfaces.getFarmMachineServices, { code: 500, message: '系统繁忙', times: 1 })
  await app.open('/pages/farmMachine/index', '重新加载')
  const before = questions()
  await choose()
  await vi.waitFor(() => expect(questions()).toBe(before + 1))
  await settled()
  // The same choice again, but after a success, so it may cost no request; the wait below gives a
  // needless one time to show up.
  await choose()
  await settled()
  expect(questions()).toBe(before + 1)
})

test('the map of machines shows them without a position, and asks for it again with the next search', async () => {
  vi.mocked(getLocation).mockRejectedValueOnce(new Refusal({ errMsg: '无法获取位置' }))
  await app.open('/pages/farmMachine/deviceSelected', '范围筛选')
  await told('无法获取位置')
  const machines = () => app.screen().querySelectorAll('[alt=地点]').length
  await vi.waitFor(() => expect(machines()).toBeGreaterThan(5))
  vi.mocked(getLocation).mockRejectedValueOnce(new Refusal({ errMsg: '仍然无法获取位置' }))
  app.tap('范围筛选')
  await vi.waitFor(() => app.tap('1km以内'))
  await told('仍然无法获取位置')
  // A range can't be measured without a position, so nothing is shown rather than machines from
  // everywhere.
  await vi.waitFor(() => expect(machines()).toBe(0))
  // No refusal is waiting any more, so this search obtains the position and sends it along.
  app.tap('搜索')
  await vi.waitFor(() => expect(newest(interfaces.getMains)).toMatchObject({ dimension: '30', longitude: '120' }))
})

test('prices and distances are told with their units', () => {
  // 0 is a price like any other, while null, an empty text and a missing price all read 面议.
  const prices = [{ price: 0 }, { price: null }, { price: '' as never }, {}]
  expect(prices.map(priceText)).toEqual(['0元/天', '面议', '面议', '面议'])
  const away = (distance?: number) => distanceText({ distance, longitude: 120, dimension: 30 })
  // Up to and including 1 the distance is told in metres, above that in kilometres: 0.35 gives
  // 350.00m, 1.01 stays 1.01km. A missing distance counts as 0. With false as the second argument,
  // 0.35 stays in kilometres.
  expect([1, 1.01, 0.35, undefined].map(away)).toEqual(['1000.00m', '1.01km', '350.00m', '0.00m'])
  expect(distanceText({ distance: 0.35, longitude: 120, dimension: 30 }, false)).toBe('0.35km')
  // A record at 0/0 has no known place, so its distance is left out although a number is given.
  expect(distanceText({ distance: 12028.75, longitude: 0, dimension: 0 })).toBe('')
})
