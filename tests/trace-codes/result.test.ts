// Where the back end says that its results are.
// @vitest-environment-options { "url": "http://localhost/" }
import { beforeEach, expect, test, vi } from 'vitest'
import { traceCodes } from '../../backend/areas/trace-codes/codes'
import { feedback } from '@/platform/feedback'
import { getLocation } from '@/platform/location'
import { Refusal } from '@/platform/refusal'
import { setStorage } from '@/platform/storage'
import { suyuanApi, type TraceResult } from '@/uni_modules/app-suyuan/api'
import { shopAddress } from '@/uni_modules/app-suyuan/shopAddress'
import { divisionAt } from '@/utils/geocoder'
import { $http } from '@/utils/http'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

// These factories replace the modules entirely: nothing but the named function exists in them, and
// whatever else a screen came to import from there would have to be added.
vi.mock('@/platform/location', () => ({ getLocation: vi.fn() }))
vi.mock('@/utils/geocoder', () => ({ divisionAt: vi.fn() }))

const backend = installBackend()
const app = await startApp()
const folder = '/uni_modules/app-suyuan/pages/tabPage'

beforeEach(() => {
  // By default the phone refuses to tell its place. A test that needs one lays it ready for a
  // single call, after which the refusal holds again.
  vi.mocked(getLocation).mockRejectedValue(new Refusal({ errMsg: '' }))
})

const asked = () => backend.requests.findLast(({ path }) => path.endsWith('getScanResult'))!.data
/**
 * Gives undefined where no card has exactly this title, which is how the tests check that a card
 * is missing. Each card must have a heading, or the search itself fails.
 */
const card = (title: string) =>
  [...app.screen().querySelectorAll('.trace-card')].find((card) => card.querySelector('h2')!.textContent === title)
    ?.textContent

test('a code tells of the very harvest that it was issued for, and of its recall', async () => {
  setStorage('token', backend.signIn('13900000002'))
  const place = { baseId: '4102', greenhouseId: '4205' }
  const pick = {
    type: 'pick',
    handleDate: '2026-06-02 07:00:00',
    ...place,
    pickDetail: { weight: '50', videoUrl: 'a.mp4' },
  }
  // Sprayed before the harvest in the same base and greenhouse, so it belongs to the history of
  // the code.
  const spraying = { type: 'drug', handleDate: '2026-05-12 08:00:00', ...place, expendList: [{ materialId: '4412' }] }
  await $http.post(suyuanApi.produceAdd, spraying)
  // The same spraying in another greenhouse and with another material. It must stay out of the
  // records, and the check for 印楝素乳油 below would find it.
  await $http.post(suyuanApi.produceAdd, { ...spraying, greenhouseId: '4202', expendList: [{ materialId: '4413' }] })
  const { result: harvest } = await $http.post(suyuanApi.produceAdd, pick)
  // The harvest just registered is the batch: its id ties the processing and the codes to this one
  // picking.
  const bound = { subjectId: '2001', batchId: harvest!.id, goodsId: '4602' }
  await $http.post(suyuanApi.processAdd, { ...bound, currentStep: '手工捆扎', processDate: '2026-06-02 10:00:00' })
  await $http.get(suyuanApi.sendCode, { ...bound, baseId: place.baseId, sendCount: 2 })
  const [code] = backend.rows(traceCodes)

  // From here on the reader is a buyer who is not signed in.
  setStorage('token', '')
  await app.open(`${folder}/scanJudge?sign=${code.sign}`, '紫茎禾芷礼盒装')
  // The landing takes the printed sign, while the result is opened by the id of the code.
  expect(app.route()).toBe(`${folder}/index?code=${code.id}`)
  const records = card('生产加工记录')
  for (const text of ['2026-06-02 07:00:00', '苏云金杆菌悬浮剂', '手工捆扎']) expect(records).toContain(text)
  expect(records).not.toContain('印楝素乳油')
  expect(card('责令召回')).toBeUndefined()

  // Has the back end recall the code. The screen is then opened again, because the card comes with
  // a new answer.
  await $http.post('development/codes', { id: code.id }, null, { rawData: true })
  await app.open(`${folder}/index?code=${code.id}`, '紫茎禾芷礼盒装')
  expect(card('责令召回')).toContain('责令召回: 20')
})

test('the place of the scan goes with the question, and whoever keeps it to himself is told all the same', async () => {
  vi.mocked(getLocation).mockResolvedValueOnce({ longitude: 120.1, latitude: 30.2 })
  // The names are joined without anything between them into one address, and the coordinate puts
  // the longitude first.
  vi.mocked(divisionAt).mockResolvedValueOnce({ adcode: '', province: '云岚省', city: '澄溪市', district: '鹤源区' })
  await app.open(`${folder}/index?code=7201`, '授权企业')
  expect(asked()).toEqual({ code: '7201', address: '云岚省澄溪市鹤源区', coordinate: '120.1,30.2' })

  await app.open(`${folder}/index?code=7203`, '禾芷酱菜')
  // After a refusal the question has neither address nor coordinate, not even empty ones.
  expect(asked()).toEqual({ code: '7203' })
})

test('whoever leaves the question for his place open reads the result all the same', async () => {
  // Only setTimeout is faked, and it runs on with real time as well, so that whatever else waits
  // in the app does not stand still.
  vi.useFakeTimers({ toFake: ['setTimeout'], shouldAdvanceTime: true })
  vi.mocked(getLocation).mockReturnValueOnce(new Promise(() => {}))
  // Not awaited yet: the place never comes, and the screen goes on only when the clock is moved
  // below.
  const opened = app.open(`${folder}/index?code=7203`, '禾芷酱菜')
  await vi.waitFor(() => expect(feedback.loading).toBeDefined())
  await vi.advanceTimersByTimeAsync(4000)
  await opened
  await vi.waitFor(() => expect(feedback.loading).toBeUndefined())
  vi.useRealTimers()
})

test('an unknown code is told as such, and nothing good is said of anybody', async () => {
  await app.open(`${folder}/index?code=1`, '未查询到该溯源码')
  // An unknown code has no record of offences either, and that must not be read as good conduct.
  expect(app.screen().textContent).not.toContain('该企业表现良好')
})

/**
 * An empty end of the term shows as dashes: 授权时间: 2023.01.01----.
 */
const brand = { logo: '', name: '禾芷', authTime: '2023-01-01', expirtTime: '' }
/**
 * Each report brings two pictures in one text, so four reports make eight, of which the grid may
 * show six. The first report has no number.
 */
const report = (n: number) => ({
  image: `${n}a.png,${n}b.png`,
  reportNumber: n === 1 ? '' : String(n),
  brand: '样品甲',
})

// Each row gives its name, the fields of the answer, the texts that must be shown and those that
// must not. The fields may be of any type, as in color with '2' and 0. A price of '0.00' counts as
// none, so the original 9 becomes the 销售价 and no 活动价 appears.
test.each<[string, Partial<Record<keyof TraceResult, unknown>>, string[], string[]]>([
  ['the regional brand', { type: 'ZJHZ', brand }, ['授权时间: 2023.01.01----'], []],
  ['a brand without a type', { type: '', brand }, ['授权企业'], []],
  ['another brand', { type: 'OTHER', brand }, [], ['授权企业', '查看大图']],
  ['a recall without a code', { color: '2' }, ['召回提示', '暂无溯源码'], ['责令召回']],
  ['no recall', { color: 0, recallTime: '2026-01-01' }, [], ['责令召回', '召回提示']],
  ['only one price', { price: '0.00', originalPrice: 9 }, ['销售价:9'], ['活动价']],
  ['field work without processing', { productRecordList: [{ type: 'weed' }] }, [], ['生产加工记录']],
  ['reports', { monitorReport: [1, 2, 3, 4].map(report) }, ['样品甲'], ['报告编号']],
  [
    'nothing at all',
    { subjectInfo: null, executeList: null, goodsList: [null] },
    ['该企业表现良好,暂无执法记录'],
    ['企业商品'],
  ],
])('%s', async (_, result, shown, hidden) => {
  backend.fault('*getScanResult', { result })
  // The answer comes from the fault, whatever code the address names. The wait is for a text that
  // is shown in all of these cases.
  await app.open(`${folder}/index?code=${shown.join()}`, '本服务由')
  for (const text of shown) expect(app.screen().textContent).toContain(text)
  for (const text of hidden) expect(app.screen().textContent).not.toContain(text)
  if (result.monitorReport) expect(app.screen().querySelectorAll('.picture-grid img')).toHaveLength(6)
})

test.each([
  ['https://shop.example.com/tea?id=1', 'https://shop.example.com/tea?id=1'],
  ['www.example.com/tea', 'https://www.example.com/tea'],
  ['【商城】http://m.example.com/h.5x 「禾芷净菜」点击打开', 'http://m.example.com/h.5x'],
  ['https://shop.example.com/tea，也可到店自提。', 'https://shop.example.com/tea'],
  ['门店自提，每斤9.9元', undefined],
  [null, undefined],
])('goods whose shop was given as %s are bought at %s', (given, address) => {
  expect(shopAddress(given)).toBe(address)
})
