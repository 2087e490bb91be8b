/*
 * Drives the supervision screens for emergencies, orders and enforcements in a started app and
 * checks both what they show and what they ask of the installed backend. The app and the backend
 * are shared by all tests here, while a token is stored anew before each one. Tests change the
 * backend's rows or set a fault before opening a screen, then read the recorded requests or the
 * rows to see the effect.
 */
import '@/components/detail/detail-screen.vue'
import '@/components/form/release-screen.vue'
import '@/components/list/list-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { emergencies, enforcements } from '../../backend/areas/trace-codes/events'
import { feedback, hideToast } from '@/platform/feedback'
import { chooseImages } from '@/platform/media'
import { goBack } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { suyuanApi } from '@/uni_modules/app-suyuan/api'
import { $http } from '@/utils/http'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

vi.mock('@/platform/media', () => ({ chooseImages: vi.fn(), previewImages: vi.fn() }))

const backend = installBackend()
const app = await startApp()
const folder = '/uni_modules/app-suyuan/pages/supervision'

beforeEach(() => setStorage('token', backend.signIn('13900000013')))

/**
 * Gives the data of the recorded requests for exactly this path, in recorded order, so at(-1) is
 * the latest one and an empty array means that nothing was asked.
 */
const asked = (path: string) => backend.requests.filter((request) => request.path === path).map(({ data }) => data)
const page = { pageNo: '1', pageSize: '10' }

// The emergency list sends the search text both as title and as keyword, the order list only as
// keyword. The whole query is compared, so an additional field with a value would fail the test.
test.each([
  ['emergency', suyuanApi.emergencyList, '已结束', '应急', { title: '应急', keyword: '' }],
  ['order', suyuanApi.orderList, '已结束', '鹤源', { keyword: '鹤源' }],
])(
  'the %s list is searched and narrowed at once, and asked for again after a detail',
  async (kind, path, tab, word, text) => {
    await app.open(`${folder}/${kind}/list`, '已结束')
    const search = await app.type('搜索内容', word)
    search.form!.requestSubmit()
    // One request comes from opening the list and the second from the search.
    await vi.waitFor(() => expect(asked(path)).toHaveLength(2))
    app.tap(tab)
    await vi.waitFor(() => expect(asked(path).at(-1)).toEqual({ ...page, ...text, status: '2' }))
    app.tap('全部')
    // The tab for everything sends an empty status instead of leaving the field out.
    await vi.waitFor(() => expect(asked(path).at(-1)).toEqual({ ...page, ...text, status: '' }))

    app.tap('已结束')
    const first = await vi.waitFor(() => app.screen().querySelector<HTMLElement>('[role=link]:has(.event-card)')!)
    first.click()
    await vi.waitFor(() => expect(app.route()).toMatch(/detail\?id=\d+$/))
    // The detail asks the same path as the list but sends nothing except an id, so the two are
    // told apart by their data.
    await vi.waitFor(() => expect(asked(path).at(-1)).toEqual({ id: expect.any(String) }))
    await goBack()
    // Looking at the last two requests together shows that going back asks for the list right
    // after the detail, with the search text and the chosen tab kept.
    await vi.waitFor(() =>
      expect(asked(path).slice(-2)).toEqual([{ id: expect.any(String) }, { ...page, ...text, status: '2' }]),
    )
  },
)

test('whatever is neither running nor named counts as over, and a code without its text is looked up', async () => {
  const [first, second] = backend.rows(emergencies)
  // These are the backend's own row objects, so changing them changes what the list receives.
  // Status 3 must read as 已结束, and a level of "unknown" must leave out the level element
  // altogether.
  Object.assign(first, { status: 3, level: 'unknown' })
  Object.assign(second, { level: 'high' })
  await app.open(`${folder}/emergency/list`, first.title)
  const [one, two] = app.screen().querySelectorAll('.event-card')
  expect(one.querySelector('.status')!.textContent).toBe('已结束')
  expect(one.querySelector('.level')).toBeNull()
  expect(two.querySelector('.level')!.textContent).toBe('高')

  // The record carries warnType "2" but no text for it, so 气象灾害 can appear only if the screen
  // finds the text by the code.
  const records = [{ id: '1', title: '寒潮', warnType: '2' }]
  backend.fault(suyuanApi.emergencyList, { result: { records } })
  await app.open(`${folder}/emergency/detail?id=1`, '气象灾害')
})

test('a detail without an id says so and asks for nothing', async () => {
  // The id is the word "undefined", which is what a missing value becomes when joined into an
  // address. It has to count as no id.
  await app.open(`${folder}/order/detail?id=undefined`, '召回原因')
  await told('暂无详情')
  expect(asked(suyuanApi.orderList)).toEqual([])
})

test('an enforcement is published with its photo, listed, and told to consumers', async () => {
  // The dictionary request fails once, and the list must open all the same.
  backend.fault('sys/dict-api/getDictItems/source_execute_type', { code: 500, times: 1 })
  await app.open(`${folder}/enforcement/list`, '查看详情')
  const paths = backend.requests.map(({ path }) => path)
  // The first place of the list request is also the last place of all, so it was asked once and
  // after everything else.
  expect(paths.indexOf(suyuanApi.enforcementList)).toBe(paths.length - 1)

  app.tap('新增')
  await app.shown('上传照片')
  /** A tap right after another one may count as part of it. */
  const publish = async (answer: string) => {
    await vi.waitFor(() => {
      app.tap('发布')
      expect(feedback.toast?.title).toBe(answer)
    })
    // Clears the answer, since two calls in a row expect the same title and the second could
    // otherwise pass on the toast of the first.
    hideToast()
  }
  const choose = async (text: string) => {
    app.tap('请选择')
    await app.shown(text)
    app.tap(text)
  }
  // The complaints come in a fixed order: the company is still missed after the type is chosen,
  // and the photo is named once company, type, reason and result are filled.
  await publish('企业名称不能为空')
  await choose('行政处罚')
  await publish('企业名称不能为空')
  await choose('鹤源禾芷技术股份有限公司')
  await app.type('执法原因', '抽检农残超标')
  await app.type('执法结果', '责令停售')
  await publish('上传照片不能为空')
  vi.mocked(chooseImages).mockResolvedValue([new File(['x'], 'x.jpg')])
  app.tap('添加')
  // The delete button shows that the photo has been taken in; publishing before that could still
  // meet the complaint about it.
  await vi.waitFor(() => expect(app.screen().querySelector('[aria-label=删除]')).not.toBeNull())
  await publish('发布成功')

  const [record] = backend.rows(enforcements)
  // The new record comes first among the rows. It holds codes for the chosen texts, and the
  // pattern without commas allows just one image.
  expect(record).toMatchObject({ subjectId: '2001', executeType: '3', image: expect.stringMatching(/^[^,]+$/) })
  await app.shown('执法原因: 抽检农残超标')
  const { result } = await $http.get(suyuanApi.scanResult, { code: '7201' })
  // Consumers get the type as text, though the row stores it as "3".
  expect(result?.executeList![0]).toMatchObject({ executeType: '行政处罚', image: record.image })
})

test('only regulators publish', async () => {
  setStorage('token', backend.signIn('13900000002'))
  const before = backend.rows(enforcements).length
  await expect($http.post(suyuanApi.enforcementRelease, { subjectId: '2001' })).rejects.toMatchObject({
    message: '仅监管人员可以发布执法记录',
  })
  expect(backend.rows(enforcements)).toHaveLength(before)
})
