/*
 * Opens the home tab and single floor pages in a running app and checks what becomes of the floors
 * that the backend names. A page's content is a JSON text with a list of floors, which most tests
 * here replace by a fault on the floor request before opening the page. Taps are then followed to
 * a message, a preview, a route or the store.
 */
import '@/pages/index/index.vue'
import '@/components/floor/floor-home.vue'
import { expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { getStorage, setStorage } from '@/platform/storage'
import { useStore } from '@/store'
import { floorApi } from '@/api/modules/floor'
import { news } from '../../backend/areas/news/news'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()

const asked = () => backend.requests.map(({ path }) => path)
/**
 * The list is turned into text inside the result, because the page parses its content itself. It
 * is typed unknown so that broken lists can be passed too.
 */
const page = (list: unknown) => ({ result: { title: '试验', content: JSON.stringify({ list }) } })

const floor = (type: string, ...floor_data: object[]) => ({ type, floor_data, top: 0, bottom: 0, left: 0, right: 0 })
/**
 * Tapping an element with such a customPage shows the last part as a message, here 收到, which tells
 * a test which element was hit.
 */
const notice = { title: '提示我', type: 'CUSTOM_PAGE', customPage: 'KAV-提示-收到' }
const openFloors = (...list: unknown[]) => {
  backend.fault(floorApi.getFloorList, page(list))
  // The random number gives each call an address of its own.
  return app.open(`/uni_modules/zv-floor/pages/home?positionId=${Math.random()}`, '试验')
}

test('the home tab asks for its floors and the user, then at once for all that the floors name', async () => {
  setStorage('token', backend.signIn('13900000001'))
  // Left without an answer, these requests can all appear only if none of them waits for another.
  for (const path of ['zlbyy/*', 'vovi/*', 'module/default/news/*']) backend.fault(path, { silent: true })
  await app.open('/pages/index/index', '溯源查询')
  expect(asked().slice(0, 2)).toEqual([floorApi.getFloorList, 'module/default/member/portal/user-api/info'])
  // Sorted, since the order within the second wave doesn't matter; that of the first two requests
  // does.
  expect(asked().slice(2).sort()).toEqual([
    ...Array<string>(4).fill(floorApi.getNewsDetail),
    'vovi/cxVoviGbjBroadcast-api/random',
    'zlbyy/weather-api/day7',
  ])
  await vi.waitFor(() => expect(getStorage('userInfo')).toMatchObject({ phone: '13900000001' }))
})

test('what nobody knows or can read leaves the rest of the page standing', async () => {
  // Each entry fails in its own way: no floor at all, an unknown id, no data, an article that is
  // gone. KAV-constructor names something every plain object inherits, so a careless lookup would
  // find it. The last tile must still answer.
  await openFloors(
    null,
    floor('carousel', notice),
    floor('special', { specialId: 'KAV-UNKNOWN' }),
    { type: 'horizontal_list' },
    floor('image', { type: 'NOT_CLICK' }),
    floor('portrait_list', { templateId: '1', innerLinkId: 'gone' }),
    floor('horizontal_list', { title: '没人认识', type: 'CUSTOM_PAGE', customPage: 'KAV-constructor' }, notice),
  )
  app.tap('没人认识')
  app.tap('提示我')
  await told('收到')
})

test.each([
  ['text that is no JSON', { result: { title: '试验', content: '{"list":[' } }],
  ['a page without content', { result: { title: '试验' } }],
  ['a list that is none', page({ 0: notice })],
])('%s shows no floor', async (_name, fault) => {
  backend.fault(floorApi.getFloorList, fault)
  await app.open('/uni_modules/zv-floor/pages/home', '试验')
  expect(app.screen().querySelector('.floor')).toBeNull()
})

test('the user waits for the floors alone, and can ask again for a page that did not come', async () => {
  backend.fault(floorApi.getFloorList, { status: 500, times: 1 })
  // The floor answer is held while the user request goes out, so the loading message seen after
  // 250 ms can be due to the floors alone.
  const answer = backend.hold(floorApi.getFloorList)
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const opened = app.open('/pages/index/index', '加载失败')
  await vi.waitFor(() => expect(asked()).toContain('module/default/member/portal/user-api/info'))
  await vi.advanceTimersByTimeAsync(250)
  expect(feedback.loading).toBe('加载中')
  await answer()
  await opened
  vi.useRealTimers()
  expect(feedback.loading).toBeUndefined()
  // The failure was set for one request only, so asking again brings the real floors.
  app.tap('重新加载')
  await app.shown('溯源查询')
})

test('a picture hands on the zone that was tapped', async () => {
  // Zones are measured in fractions of the picture: leftPer 0.5 becomes left: 50%, and heightPer 1
  // the full height.
  const half = { topPer: 0, widthPer: 0.5, heightPer: 1 }
  const right = { ...notice, customPage: 'KAV-提示-右边', zone: { ...half, leftPer: 0.5 } }
  await openFloors(floor('image', { type: 'NOT_CLICK', zones: [{ ...notice, zone: { ...half, leftPer: 0 } }, right] }))
  const zones = app.screen().querySelectorAll<HTMLElement>('.floor-image button')
  expect(zones[1].style).toMatchObject({ left: '50%', top: '0%', width: '50%', height: '100%' })
  zones[1].click()
  await told('右边')
})

test('articles show their pictures, which can be looked at without opening the article', async () => {
  const [article] = backend.rows(news)
  // Three covers in one comma-separated text, a month with a leading zero and no likes: the page
  // shows 2020-3-05 09:07 and no like mark.
  Object.assign(article, { cover: '/a.png,/b.png,/c.png', createTime: '2020-03-05 09:07:00', likeNum: 0 })
  const element = (templateId: string) => ({
    templateId,
    type: 'CUSTOM_PAGE',
    customPage: 'KAV-商城',
    innerLinkId: article.id,
  })
  // Template 1 shows the first cover only, 3 lets each be opened, and 2 stands for one the page
  // doesn't know, which must still lead to its target. The order here is that of the elements
  // picked out below.
  await openFloors(floor('portrait_list', element('1'), element('3'), element('2')))
  await app.shown('2020-3-05 09:07')
  const [plain, slide, unknown] = app.screen().querySelectorAll<HTMLElement>('.floor-news > *')
  expect([...plain.querySelectorAll('img')].map((img) => img.getAttribute('src'))).toEqual(['/a.png'])
  expect(plain.querySelector('[aria-label=点赞]')).toBeNull()
  // The second picture opens the preview at 2 / 3, and the route must stay, as the tap may not
  // reach the article.
  slide.querySelectorAll('img')[1].click()
  await vi.waitFor(() => expect(document.querySelector('.van-image-preview__index')?.textContent).toBe('2 / 3'))
  expect(app.route()).toContain('/zv-floor/pages/home')
  unknown.click()
  await vi.waitFor(() => expect(app.route()).toBe('/uni_modules/zv-floor/pages/mallIndex'))
})

test('the weather strip tells a day without a night temperature, and a broadcast is kept for its screen', async () => {
  const day = (date: string, rest = {}) => ({ date, dayPic: '/sun.svg', dayWeather: '晴', dayTemperature: 8, ...rest })
  // A night temperature of 0 is a value and gives 0~8, while a missing one leaves the place before
  // the ~ empty.
  const list = [day('2024-05-01 08:00:00'), day('2024-05-02'), day('2024-05-03', { nightTemperature: 0 })]
  backend.fault('zlbyy/weather-api/day7', { result: { list } })
  await openFloors(floor('special', { specialId: 'KAV-WEATHER' }), floor('special', { specialId: 'KAV-broadcast' }))
  await app.shown('05-02')
  const days = [...app.screen().querySelectorAll('.floor-weather .days > *')].map(({ textContent }) => textContent)
  expect(days).toEqual(['晴', '~8 ℃05-02', '0~8 ℃05-03'])

  const title = '禾芷种苗补贴申领今日开始，截止本月底'
  await app.shown(title)
  app.tap(title)
  // The address holds only ids, so the broadcast itself has to reach its screen through the store.
  expect(useStore().richDetail).toMatchObject({ title })
  await vi.waitFor(() => expect(app.route()).toMatch(/randomDetail\?moduleId=\d+&classificationId=$/))
})
