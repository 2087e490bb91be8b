/*
 * Fills in the record forms of the tracing pages in a started app and compares what reaches the
 * simulated backend. The long table saves before each answer, so it fixes both the wording and the
 * order of the refusals, then the whole record. Later tests cover what the forms do by themselves:
 * entries added and removed, amounts compared with a harvest, batches split into shares. Many of
 * them make one request fail, or hold it back, to show that the form recovers and sends nothing
 * twice. Camera and gallery are replaced, while the uploads go to the backend.
 */
import '@/components/form/form-screen.vue'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { enterprises } from '../../backend/data/producers'
import { feedback } from '@/platform/feedback'
import { chooseImages, chooseVideo } from '@/platform/media'
import { goBack, openPage, relaunch } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { suyuanApi } from '@/uni_modules/app-suyuan/api'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { formRows, upload } from '../support/formRows'
import { settled } from '../support/settled'

vi.mock('@/platform/media', () => ({ chooseImages: vi.fn(), chooseVideo: vi.fn() }))

const backend = installBackend()
const app = await startApp()

const moment = '2026-05-08 09:30:00'
/**
 * A matcher, not a real text: it equals whatever string contains this folder. The type lets it
 * stand in the expected bodies for the address of an uploaded file.
 */
const stored: string = expect.stringContaining('/files/')

beforeEach(() => {
  const file = new File(['x'], 'x.jpg')
  vi.mocked(chooseImages).mockResolvedValue([file])
  vi.mocked(chooseVideo).mockResolvedValue(file)
  setStorage('token', backend.signIn('13900000002'))
})

const openForm = (path: string, title: string) =>
  app.open(`/uni_modules/app-suyuan/pages/firm/${path}?subjectId=2001`, title)

const { row, control, choose, type, fill, save } = formRows(app)

/**
 * The newest request that changes something; loading choices by GET after a save does not hide it.
 */
const sent = () => backend.requests.findLast(({ method }) => method !== 'GET')

const timeFault = '时间格式应为：2023-01-01 12:00:00'
const place = { handleDate: moment, baseId: '4102', greenhouseId: '4202' }

/**
 * The first three steps shared by the field records. Each step holds the refusal expected
 * beforehand, the title of the row and the value that cures it.
 */
const placeSteps = (time: string) =>
  [
    [timeFault, time, moment],
    ['基地不能为空', '生产基地', '云岭育苗基地'],
    ['大棚不能为空', '生产大棚', '二号大棚'],
  ] as const

// The steps stand in the order in which the form checks its rows. A refusal may repeat: the four
// fertilizer rows share one message, which has to stay until the last of them, the picture, is
// filled. The bodies also list what no step enters, such as the maker of the medicine, which comes
// with the chosen material, and the empty image and video of a processing record.
test.each([
  {
    path: 'fat/fatAdd',
    steps: [
      ...placeSteps('用肥日期'),
      ['用肥情况不能为空', '肥料名称', '有机菜籽饼肥'],
      ['用肥情况不能为空', '用量（kg）', '12'],
      ['用肥情况不能为空', '比例', '1:200'],
      ['用肥情况不能为空', '图片', upload],
    ],
    url: suyuanApi.produceAdd,
    body: {
      type: 'fertilizer',
      ...place,
      expendList: [{ materialId: '4401', amount: '12', proportion: '1:200', image: stored }],
    },
  },
  {
    path: 'medicine/medicineAdd',
    steps: [
      ...placeSteps('用药日期'),
      ['病害不能为空', '病害名称', '霜霉病'],
      ['症状不能为空', '主要症状', '叶片发黄'],
      ['用药情况不能为空', '农药名称', '苦参碱水剂'],
      ['用药情况不能为空', '用药批次', '20260501'],
      ['用药情况不能为空', '用量（kg）', '3'],
      ['用药情况不能为空', '图片', upload],
    ],
    url: suyuanApi.produceAdd,
    body: {
      type: 'drug',
      ...place,
      diseaseName: '霜霉病',
      symptom: '叶片发黄',
      expendList: [
        {
          materialId: '4411',
          image: stored,
          batch: '20260501',
          rest: '根据用药进显示',
          amount: '3',
          firm: '云岚生物科技有限公司',
        },
      ],
    },
  },
  {
    path: 'weed/weedAdd',
    steps: [...placeSteps('除草日期'), ['图片未上传', '图片', upload]],
    url: suyuanApi.produceAdd,
    body: { type: 'weed', ...place, image: stored },
  },
  {
    path: 'water/waterAdd',
    steps: [...placeSteps('浇水日期'), ['图片未上传', '图片', upload]],
    url: suyuanApi.produceAdd,
    body: { type: 'water', ...place, image: stored },
  },
  {
    path: 'gather/gatherAdd',
    steps: [
      ...placeSteps('采收日期'),
      ['采收数量不能为空', '采收数量(kg)', '50'],
      ['视频未上传', '采收视频', upload],
      ['采收成本不能为空', '采收成本', '120'],
    ],
    url: suyuanApi.produceAdd,
    body: { type: 'pick', ...place, pickDetail: { weight: '50', videoUrl: stored, cost: '120' } },
  },
  {
    path: 'process/processAdd',
    steps: [
      ['原料来源不能为空', '原料来源', '自制原料'],
      [timeFault, '加工日期', moment],
      ['作业批次不能为空', '作业批次', '6511'],
      ['生产线不能为空', '生产线', '真空包装线'],
      ['产品不能为空', '生产产品', '紫茎禾芷净菜'],
      ['加工工艺不能为空', '加工工艺', '清洗'],
      ['加工数量不能为空', '加工数量（kg）', '300'],
      ['称重包装不能为空', '称重包装', '每盒500克'],
      ['加工成本不能为空', '加工成本', '80'],
    ],
    url: suyuanApi.processAdd,
    body: {
      materialSource: '1',
      processDate: moment,
      batchId: '6511',
      lineId: '4302',
      goodsId: '4601',
      weight: '300',
      cost: '80',
      image: '',
      currentStep: '清洗',
      pack: '每盒500克',
      video: '',
    },
  },
  {
    path: 'product/productAdd',
    steps: [
      ['产品类型不能为空', '产品类型', '净菜'],
      ['产品不能为空', '产品名称', '紫茎禾芷净菜'],
      [timeFault, '检验时间', moment],
      ['检测文件不能为空', '检测文件名称', '农残检测'],
      ['报告编号不能为空', '报告编号', 'CX-1'],
      ['检测证书不能为空', '检验证书', upload],
    ],
    url: suyuanApi.productAdd,
    body: {
      subjectId: '2001',
      productType: '2',
      goodsId: '4601',
      fileName: '农残检测',
      reportNumber: 'CX-1',
      monitorTime: moment,
      image: stored,
    },
  },
] as const)(
  '$path names what is missing, one after the other, and sends the record',
  async ({ path, steps, url, body }) => {
    await openForm(path, steps[0][1])
    for (const [fault, title, value] of steps) {
      // Saving comes before filling: the refusal must name the row that this step is about to
      // fill, not an earlier or a later one.
      expect(await save('记录')).toBe(fault)
      await fill(title, value)
    }
    expect(await save('记录')).toBe('记录成功')
    expect(sent()).toMatchObject({ method: 'POST', path: url })
    // Compares the whole body, so an additional field with a value fails as well as a missing one.
    expect(sent()!.data).toEqual(body)
  },
)

const titles = () => [...app.screen().querySelectorAll('.left')].map(({ textContent }) => textContent.trim())
const value = (title: string) => control(title, 'input')!.value

/**
 * Waits for an exact number of rows with this title; 0 waits until the row is gone.
 */
async function count(title: string, expected: number) {
  await vi.waitFor(() => expect(titles().filter((shown) => shown === title)).toHaveLength(expected))
}

test('pests that didn’t come are asked for again as soon as one is to be chosen', async () => {
  // The list fails while the form opens. Choosing can then succeed only if the form asks a second
  // time.
  backend.fault(suyuanApi.disasterDics, { status: 502, times: 1 })
  await openForm('medicine/medicineAdd', '病害名称')
  await choose('病害名称', '霜霉病')
})

test('materials are added one by one and taken away from the end; a choice names the maker', async () => {
  await openForm('medicine/medicineAdd', '农药名称')
  // Written by hand first, to show that choosing a material replaces it with that material's
  // maker.
  type('生产厂商', '手写厂商')
  await choose('农药名称', '印楝素乳油')
  expect(value('生产厂商')).toBe('沧浦农资有限公司')

  // One request for materials fails, and of the two taps that follow just one adds an entry: the
  // title is expected twice, not three times.
  backend.fault('source/cxSourceFarmingMaterial-api/list', { code: 500, message: '暂不可用', times: 1 })
  app.tap('添加用药')
  app.tap('添加用药')
  await count('农药名称', 2)
  // Two entries now share this title, and the one read is the added one, as the first still has
  // its maker.
  expect(value('生产厂商')).toBe('')
  app.tap('删除用药')
  await count('农药名称', 1)
  expect(row('农药名称').textContent).toContain('印楝素乳油')
  // With a single entry left, the button to remove one is gone, so the record keeps at least one.
  expect(app.screen().textContent).not.toContain('删除用药')
})

test('the harvest is compared with its greenhouse as soon as both are known; the answer stops nothing', async () => {
  // Keeps just the data of each comparison, in the order asked, so that the number of questions
  // can be checked too.
  const checks = () => backend.requests.filter(({ path }) => path === suyuanApi.checkPickNumber).map(({ data }) => data)
  await openForm('gather/gatherAdd', '采收数量')
  type('采收数量(kg)', '5000')
  await choose('生产基地', '白鹭标准化基地')
  // Amount and base are known, but without a greenhouse there is nothing to compare with.
  expect(checks()).toEqual([])
  await choose('生产大棚', '一号大棚')
  await app.shown('采收数量超过该大棚预计产量3000kg，请核对')
  // A corrected amount is compared again: 50 is below the expected 3000, so the warning must go.
  type('采收数量(kg)', '50')
  await vi.waitFor(() => expect(app.screen().textContent).not.toContain('请核对'))
  expect(checks()).toEqual([
    { greenhouseId: '4201', pick: '5000' },
    { greenhouseId: '4201', pick: '50' },
  ])
})

test('no more is processed than its batch gave; bought material has no batch', async () => {
  await openForm('process/processAdd', '作业批次')
  type('加工数量（kg）', '5000')
  // One request for the harvest fails, which is why the same batch is chosen twice: the second
  // choice can get the answer that the first missed.
  backend.fault(suyuanApi.produceList, { code: 500, message: '暂不可用', times: 1 })
  await choose('作业批次', '6511')
  await choose('作业批次', '6511')
  // The 5000 was typed before the batch was known, and the choice clears it.
  await vi.waitFor(() => expect(value('加工数量（kg）')).toBe(''))
  // Typed again on each try, because the limit applies only once the batch's harvest has arrived.
  await vi.waitFor(() => {
    type('加工数量（kg）', '900')
    expect(feedback.toast?.title).toBe('输入加工数量超过本作业批次采收数量！')
  })
  // 900 is more than the 860 harvested, so the field falls back to 860.
  await vi.waitFor(() => expect(value('加工数量（kg）')).toBe('860'))

  // Bought material drops the batch row and its limit with it: 5000 now stays as typed and is sent
  // with an empty batch id.
  await choose('原料来源', '外购原料')
  await count('作业批次', 0)
  type('加工数量（kg）', '5000')
  await fill('加工日期', moment)
  await choose('生产线', '净菜分拣线')
  await choose('生产产品', '紫茎禾芷净菜')
  await choose('加工工艺', '沥干')
  await fill('称重包装', '散装')
  await fill('加工成本', '10')
  expect(await save('记录')).toBe('记录成功')
  expect(sent()!.data).toMatchObject({ materialSource: '2', batchId: '', weight: '5000' })
})

test('what a batch gave is still known after a reload', async () => {
  // Starts from an empty store, so that what is kept below stems from this form alone.
  sessionStorage.clear()
  await openForm('process/processAdd', '作业批次')
  await choose('作业批次', '6511')
  await settled()
  // Plays the moment of a reload at which a page can still store its state. The copy has to be
  // taken after it and before leaving the form.
  dispatchEvent(new Event('pagehide'))
  const kept = { ...sessionStorage }
  await relaunch('/pages/index/release')
  // Put back after the move to another page, so that whatever leaving changed in the store does
  // not matter.
  Object.assign(sessionStorage, kept)
  // The batch is already there on opening. It is not chosen again, so the limit of 860 must come
  // from what was kept.
  await openForm('process/processAdd', '6511')
  type('加工数量（kg）', '900')
  await vi.waitFor(() => expect(value('加工数量（kg）')).toBe('860'))
})

test('each batch of a shipment is asked for its share; another choice of batches starts them anew', async () => {
  backend.fault(suyuanApi.getBatchList, { result: [{ id: 6511 }, { id: 6509 }] })
  // Registered after the lasting answer and good for one request: the first attempt fails, and
  // later ones get the two batches.
  backend.fault(suyuanApi.getBatchList, { code: 500, message: '暂不可用', times: 1 })
  await openForm('flow/flowAdd', '流通批次')
  const steps = [
    [timeFault, '流通时间', moment],
    ['流通类型不能为空', '流通类型', '线下批发'],
    ['流通产品不能为空', '流通产品', '禾芷嫩叶'],
    ['种植类型不能为空', '种植类型', '鲜菜'],
  ] as const
  for (const [fault, title, text] of steps) {
    expect(await save('记录')).toBe(fault)
    await fill(title, text)
  }
  expect(await save('记录')).toBe('流通批次不能为空')
  // Opens the list of options, in which each tap adds a batch or takes it out again.
  control('流通批次', '[aria-label$=展开选项]')!.click()
  await app.shown('6511')
  app.tap('6511')
  await count('批次-6511', 1)
  await fill('销售数量(kg）', '20')
  app.tap('6509')
  await count('批次-6509', 1)
  // Adding 6509 has emptied both shares, including the 20 already typed for 6511.
  expect(
    [...app.screen().querySelectorAll<HTMLInputElement>('[aria-label^=销售数量]')].map((field) => field.value),
  ).toEqual(['', ''])
  app.tap('6511')
  await count('批次-6511', 0)

  await fill('销售数量(kg）', '30')
  // A share needs both weight and money; with the weight alone it still counts as missing.
  expect(await save('记录')).toBe('批次详情不能为空')
  await fill('流通金额(元）', '600')
  expect(await save('记录')).toBe('记录成功')
  // Only 6509 is left, both in the list of batches and in the details. The ids came as numbers and
  // go out as text.
  expect(sent()).toMatchObject({
    path: suyuanApi.flowAdd,
    data: {
      flowTime: moment,
      flowType: '2',
      goodsId: '4603',
      plantType: '1',
      pack: '',
      batchId: '6509',
      batchDetail: [{ batchId: '6509', sellWeight: '30', flowPrice: '600' }],
    },
  })
})

describe('the public profile', () => {
  const path = 'subjectInfo/subjectInfo'
  // Hides the matcher of the same name above: in this group it reads the current row of the
  // backend.
  const stored = () => backend.rows(enterprises)[0]

  test('shows what is stored and saves it whole', async () => {
    await openForm(path, '企业相册')
    // Waits for the stored profile, which could otherwise arrive later and overwrite what is
    // typed.
    await vi.waitFor(() => expect(value('展示页联系人')).toBe('沈鹤年'))
    const faults = [
      ['展示页联系人', '十一个字的联系人姓名啊', '展示页联系人长度不能超过10'],
      ['展示页联系人', '沈小鹤', '手机号格式不正确'],
      ['联系人联系方式', '13900000009', '记录成功'],
    ] as const
    // A malformed number is set first but reported second: the name of 11 characters is over the
    // limit of 10 and is checked earlier. Once the name is short enough, the number is refused,
    // and with a proper one the profile is saved.
    type('联系人联系方式', '10900000002')
    for (const [title, text, expected] of faults) {
      type(title, text)
      expect(await save('记录')).toBe(expected)
    }
    // Checks the names of the fields and their order; pictures that were not touched must be sent
    // along too.
    expect(Object.keys(sent()!.data as object)).toEqual([
      'briefIntroduction',
      'contacts',
      'phone',
      'enterprisePhoto',
      'id',
      'honor',
      'credit',
      'authentication',
    ])
  })

  test('never wipes pictures that it could not load', async () => {
    // Remembered before the failed load, to be compared with the row after saving.
    const { honor } = stored()
    backend.fault(suyuanApi.getMySubjectInfo, { status: 500, times: 1 })
    await openForm(path, '企业相册')
    type('企业简介', '新的介绍')
    type('展示页联系人', '沈鹤年')
    type('联系人联系方式', '13900000002')
    // The album is unknown after the failed load, so saving is refused until a new one is given.
    // The honor pictures are not asked for, yet must survive the save.
    expect(await save('记录')).toBe('企业相册不能为空')
    await fill('企业相册', upload)
    expect(await save('记录')).toBe('记录成功')
    expect(stored()).toMatchObject({ briefIntroduction: '新的介绍', honor })
  })
})

test('a problem is reported with its pictures and videos', async () => {
  await openForm('feedback', '溯源投诉')
  expect(await save('立刻上报')).toBe('情况描述不能为空')
  // A single space is enough as a description and is sent as typed.
  type('描述', ' ')
  await fill('视频', upload)
  expect(await save('立刻上报')).toBe('上报投诉成功!')
  expect(sent()).toMatchObject({ path: suyuanApi.addFeedBack, data: { describle: ' ', image: '', video: stored } })
})

test('codes that are slow to come are issued once, also to whoever goes back and asks for them again', async () => {
  await openForm('qrcode/qrcodeList', '溯源码发放')
  // Holds back the answer, so that the first request is still open while the same one is made
  // again.
  const answer = backend.hold(suyuanApi.sendCode)
  const asked = () => backend.requests.filter(({ path }) => path === suyuanApi.sendCode)
  async function ask() {
    openPage('./qrcodeAdd', { query: { subjectId: '2001' } })
    await app.shown('所属基地')
    await choose('所属基地', '白鹭标准化基地')
    await choose('产品名称', '紫茎禾芷净菜')
    type('溯源码申请数量', '3')
    app.tap('发放')
    // Waits for the first request to go out. In the second round it is already recorded, so this
    // passes at once.
    await vi.waitFor(() => expect(asked()).not.toEqual([]))
  }
  await ask()
  await goBack()
  await ask()
  await answer()
  // Gives a late second request the time to show up before they are counted.
  await settled()
  expect(asked()).toHaveLength(1)
})
