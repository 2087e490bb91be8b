/*
 * Drives the older screens for work on a batch and for reading its codes, and checks both what
 * they show and what they send. One back end and one app serve all tests, and each test starts
 * with the same user signed in. A test prepares rows or faults in the back end, opens a screen,
 * acts on it through the app or the form helpers, and then looks at the screen or at the recorded
 * requests. The helpers build on each other: received() picks requests by path, and savedFields()
 * and stamped() read from it.
 */
import '@/components/form/form-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { savedWork, workBatches, workSteps } from '../../backend/areas/trace-codes/batches'
import { getAddress } from '@/pages/traceSource/getAddress'
import { shop } from '@/api/modules/traceBatches'
import { feedback } from '@/platform/feedback'
import { getLocation } from '@/platform/location'
import { getPages, goBack, openPage } from '@/platform/pages'
import { Refusal } from '@/platform/refusal'
import { getStorage, setStorage } from '@/platform/storage'
import { isHidden, startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { formRows } from '../support/formRows'

// Only getLocation is replaced; the rest of the module stays real. It gives undefined until a test
// says where the phone is.
vi.mock(import('@/platform/location'), async (original) => ({ ...(await original()), getLocation: vi.fn() }))

const backend = installBackend()
const app = await startApp()
const { choose, type, control, save } = formRows(app)

beforeEach(() => setStorage('token', backend.signIn('13900000002')))

/**
 * The requests are recorded without a leading slash, so one in the given path is cut off before
 * comparing.
 */
const received = (path: string) => backend.requests.filter((request) => request.path === path.replace(/^\//, ''))
const stamped = () => received('outside/chain/zorvanexuper/xuper/invokeEVMContract')
/**
 * While there is no picture yet, the click on null throws and waitFor tries again, so this waits
 * and taps in one.
 */
const tapPicture = () => vi.waitFor(() => app.screen().querySelector<HTMLElement>('.wide-picture')!.click())

/** The fields that were saved last. */
function savedFields() {
  // The fields travel as JSON text inside the request, hence the second reading. The last request
  // counts, as a test may save several times.
  const { workData } = received(shop.saveWorkData).at(-1)!.data as { workData: string }
  return JSON.parse(workData) as Record<string, string>[]
}

async function openWork() {
  // A code is the id of its batch with a number behind it. The bare id is returned, since saved
  // work is filed under it as batchCode.
  const { id } = backend.rows(workBatches)[0]
  await app.open(`/pages/unfinished/index?sourceCode=${id}-0001`, '禾芷鲜菜')
  return id
}

test('each field of a step is saved with a stamp of its own, and the next one goes on from there', async () => {
  const batchCode = await openWork()
  await choose('工艺路线', '鲜菜流程')
  await app.shown('采收重量（kg）')
  type('采收重量（kg）', '12')
  expect(await save('保存')).toBe('作业信息已保存')
  const fields = savedFields()
  // The step has three fields and only the weight was filled in; the others are sent all the same,
  // without a value.
  expect(fields.map(({ value }) => value)).toEqual([undefined, '12', undefined])
  // Three different hashes mean that no stamp is shared between fields.
  expect(new Set(fields.map(({ hashCode }) => hashCode)).size).toBe(3)
  expect(stamped()[0].data).toEqual({ key: expect.stringMatching(/^7711-\d{10}000-source$/), test: 'source' })
  expect(stamped()[0].headers).toMatchObject({ 'x-access-token': 'development' })
  // The chain is asked with a token header of its own, and the user's sign-in must not go out with
  // it.
  expect(stamped()[0].headers).not.toHaveProperty('authorization')

  await choose('当前工序', '分级')
  await choose('等级', '一级')
  expect(app.screen().textContent).not.toContain('内部编号')
  // The chain is down from here on. The work must be saved nevertheless, with an empty hash in
  // place of the stamp.
  backend.fault('outside/chain*', { status: 503 })
  expect(await save('保存')).toBe('作业信息已保存')
  expect(savedFields()).toEqual([expect.objectContaining({ name: '等级', value: '一级', hashCode: '' })])

  // Choosing the route again loads the steps anew, so the grade now comes from what was saved and
  // not from the form.
  await choose('工艺路线', '鲜菜流程')
  await vi.waitFor(() => expect(control('等级', '.pick-field')!.textContent).toContain('一级'))
  app.tap('当前工序 分级')
  await vi.waitFor(() => {
    const steps = [...app.screen().querySelectorAll('.van-picker-column__item')].map(({ textContent }) =>
      textContent.trim(),
    )
    // Only the end of the list is compared: the step just saved is still offered, followed by the
    // next one, while 清洗 is not offered at all.
    expect(steps.slice(-2)).toEqual(['分级', '包装'])
    expect(steps).not.toContain('清洗')
  })
  // Two saves have left two records, so the second step did not overwrite the first.
  expect(backend.rows(savedWork).filter((work) => work.batchCode === batchCode)).toHaveLength(2)
})

test('fields of one name get back what was saved in each of them', async () => {
  const fields = ['5', '6', '7'].map((id) => ({ id, name: '操作人', type: '3' }))
  // The middle field has no saved value. Matched by name alone, all three would get the same
  // person; the ids 5, 6 and 7 tell them apart.
  const workData = JSON.stringify([{ ...fields[0], value: '周禾生' }, fields[1], { ...fields[2], value: '沈月' }])
  const step = { id: '9', name: '清洗', flowItemList: fields, workData: { workData } }
  backend.fault(shop.workConf, { result: [step] })
  await openWork()
  await choose('工艺路线', '加工流程')
  await app.shown('清洗')
  expect(await save('保存')).toBe('作业信息已保存')
  expect(savedFields().map(({ value }) => value)).toEqual(['周禾生', undefined, '沈月'])
})

test('a step without fields is saved as such', async () => {
  // The step has no list of fields at all, not even an empty one, and must still be saved with
  // '[]' as its work.
  backend.fault(shop.workConf, { result: [{ id: '9', name: '静置', companyId: '7' }] })
  await openWork()
  await choose('工艺路线', '加工流程')
  await app.shown('静置')
  expect(await save('保存')).toBe('作业信息已保存')
  expect(received(shop.saveWorkData)[0].data).toMatchObject({ workData: '[]', companyId: '7', workTags: '静置' })
})

// Only the number 1 leads to the unfinished batch. The text '1' goes the other way, as do 0 and a
// missing status, so the comparison must stay strict.
test.each([
  [1, '/pages/unfinished/index?sourceCode=A'],
  [0, '/pages/traceSource/tabPage/index?sourceCode=B'],
  ['1', '/pages/traceSource/tabPage/index?sourceCode=C'],
  [undefined, '/pages/traceSource/tabPage/index?sourceCode=D'],
])('a code of the status %j leads to %s', async (sourceCodeStatus, path) => {
  backend.fault(shop.scanCode, { result: { sourceCodeStatus } })
  openPage(`/pages/traceSource/index/index?${path.split('?')[1]}`)
  await vi.waitFor(() => expect(app.route()).toBe(path))
  // A missing status is read back as an empty text.
  expect(getStorage('sourceCodeStatus')).toBe(sourceCodeStatus ?? '')
  // On the way back it would send the code again.
  expect(getPages().map(({ route }) => route)).not.toContain('pages/traceSource/index/index')
})

test('a code that nobody knows says so, and can be sent once more', async () => {
  await app.open('/pages/traceSource/index/index?sourceCode=gone', '未查询到该溯源码')
  // An answer without a status is enough to go on, so the second try leads to the screen for codes
  // that are not unfinished.
  backend.fault(shop.scanCode, { result: {} })
  app.tap('重新加载')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/traceSource/tabPage/index?sourceCode=gone'))
})

test('the work on a batch is told to whoever scans one of its codes', async () => {
  const { id } = backend.rows(workBatches).find(({ status }) => status === '3')!
  // The characters %, & and # would each break an address if left as they are. The check on the
  // request below shows that they arrive unchanged.
  const param = encodeURIComponent(JSON.stringify({ sourceCode: `${id}-1`, address: '50%&#' }))
  backend.fault(shop.scanCode, { status: 502, times: 1 })
  await app.open(`/pages/traceSource/sourceScan?param=${param}`, '重新加载')
  app.tap('重新加载')
  await app.shown('紫茎一号')
  expect(received(shop.scanCode)[0].data).toEqual({ sourceCode: `${id}-1`, address: '50%&#' })
  expect(getStorage('sourceCode')).toBe(`${id}-1`)
  await app.shown('高山番茄')
  app.tap('溯源信息')
  // The button belongs to the tab just chosen and may not be there yet, so the tap is repeated
  // until it succeeds.
  await vi.waitFor(() => app.tap('了解更多'))
  for (const { name } of workSteps) await app.shown(name)
})

test('an enterprise that can not be had is missing in its own tab only, and asked for again without a scan', async () => {
  const { id } = backend.rows(workBatches).find(({ status }) => status === '3')!
  backend.fault(shop.subjectById, { status: 502, times: 1 })
  await app.open(`/pages/traceSource/sourceScan?param=${JSON.stringify({ sourceCode: `${id}-1` })}`, '高山番茄')
  // Tabs that are not open may hold notices of their own in the document, so hidden ones are
  // passed over.
  const notice = () => [...app.screen().querySelectorAll('[role=alert]')].find((notice) => !isHidden(notice))
  expect(notice()).toBeUndefined()
  app.tap('其他产品')
  await vi.waitFor(() => expect(notice()).toBeDefined())
  app.tap('重新加载')
  await vi.waitFor(() => expect(notice()).toBeUndefined())
  // Only the enterprise was asked for twice; the scan and the goods were not sent again by the
  // reload.
  expect([shop.scanCode, shop.subjectById, shop.goodsById].map((path) => received(path).length)).toEqual([1, 2, 1])
})

test('a batch reaches its own screen with all that its card says', async () => {
  const [batch] = backend.rows(workBatches)
  // The row itself is changed, so the back end answers with it: a name full of special characters,
  // a status as a number and a step that has no name to show but its id 99.
  Object.assign(batch, { name: '50%&#"甲', currentWorkFlowId: '99', status: 3 })
  await app.open('/pages/enterprise/work', '禾芷鲜菜')
  await app.shown('已完成')
  // Read before the click, which leads away from the list.
  const text = app.screen().querySelector('.batch')!.textContent
  app.screen().querySelector<HTMLElement>('.batch')!.click()
  await vi.waitFor(() => expect(app.route()).toContain('workInfo'))
  await app.shown('50%&#"甲')
  expect(app.screen().querySelector('.detail-rows')!.textContent).toBe(text)
  expect(text).toContain('当前工序99')
})

test('pictures lead on by their titles, and back again', async () => {
  await app.open('/pages/traceSource/tabPage/companyLive', '企业监控')
  for (const title of ['企业监控', '监控详情', '禾芷的一生']) {
    await tapPicture()
    await vi.waitFor(() => expect(getPages().at(-1)!.query.title).toBe(title))
    await app.shown(title)
  }
  // The last picture leads nowhere and is therefore no button.
  expect(app.screen().querySelector('button.wide-picture')).toBeNull()
  await goBack()
  expect(getPages().at(-1)!.title).toBe('监控详情')
})

test('records are shown with their place in the chain', async () => {
  const opened = openPage('/uni_modules/app-suyuan/pages/tabPage/timeStamp')
  // The records are handed over by an event rather than in the address, and right after opening,
  // without waiting for the screen to be drawn.
  opened.emit('sourceInfo', {
    flowRecordList: [{ flowTime: '2026-01-02', hash: 'f'.repeat(64), flowTypeName: '批发' }],
    productRecordList: [
      {
        type: 'fertilizer',
        fertilizerDetail: [{ fertilizerName: '饼肥', brand: '青禾', weight: 5 }, { fertilizerName: '磷肥' }],
      },
      { type: 'pick', pickDetail: { cost: 30, weight: 900 } },
      { type: 'drug' },
    ],
  })
  await app.shown('由1个关键时间点组成')
  await app.shown('流通环节批发')
  app.tap('生产时间戳')
  await app.shown('由3个关键时间点组成')
  // What a record lacks leaves a gap: without a brand there are no brackets, and without a weight
  // there is neither a number nor a unit.
  expect(app.screen().textContent).toContain('用肥记录饼肥(青禾)总量5g用肥记录磷肥总量区块链')
  expect(app.screen().textContent).toContain('采收记录30总量900g')
})

test('the place of the phone has a name, or the user hears why not', async () => {
  vi.mocked(getLocation).mockResolvedValueOnce({ longitude: 120.1, latitude: 30.2 })
  // The numbers from the phone come back as texts.
  await expect(getAddress()).resolves.toMatchObject({
    longitude: '120.1',
    latitude: '30.2',
    detailAddress: '云岚省澄溪市',
  })
  vi.mocked(getLocation).mockRejectedValueOnce(new Refusal({ errMsg: '没有定位权限' }))
  await expect(getAddress()).rejects.toMatchObject({ errMsg: '没有定位权限' })
  // The caller gets the refusal and the user gets its text, so the one does not replace the other.
  expect(feedback.toast!.title).toBe('错误：没有定位权限')
})
