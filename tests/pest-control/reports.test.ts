/*
 * Tests the report forms of pest control from the first refusal to the page that shows the filed
 * report. One table describes the forms and a single test runs through each of its rows: fill and
 * save in turn, file, sign in as another user, search, open. Two further tests follow the handling
 * of an alien pest, the second with two workers on the same record. Pictures and places come from
 * mocks, because neither a file dialog nor a map can be used here.
 */
import '@/components/detail/detail-screen.vue'
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { bch } from '@/pages/pestControl/api'
import { chooseImages } from '@/platform/media'
import { setStorage } from '@/platform/storage'
import { $http } from '@/utils/http'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { formRows, mapped, upload } from '../support/formRows'

// The whole module is replaced, and the bare mock returns undefined until beforeEach gives it a
// picture to hand out.
vi.mock('@/platform/media', () => ({ chooseImages: vi.fn() }))
// Each field that is filled by way of the map gets this place; the other exports of the module
// stay real.
vi.mock(import('@/platform/location'), async (original) => ({
  ...(await original()),
  placeChoice: (take) => () => take({ name: '柳岸村', address: '', longitude: 120.1, latitude: 30.2 }) as never,
}))

const backend = installBackend()
const app = await startApp()
const { fill, save, control } = formRows(app)
const folder = '/pages/pestControl'
const signIn = (phone: string) => setStorage('token', backend.signIn(phone))

beforeEach(() => {
  vi.mocked(chooseImages).mockResolvedValue([new File(['x'], 'x.jpg')])
  signIn('13900000009')
})

/**
 * Matches any text with /files/ in it, since the test cannot know the name an upload is stored
 * under. It is typed as a string so that it can stand among the plain values of a body.
 */
const stored: string = expect.stringContaining('/files/')
const moment = '2026-05-08 08:00:00'
const cards = () => app.screen().querySelectorAll<HTMLElement>('article')
/**
 * Compares the end of the path, so the callers need not know what the backend puts before it.
 */
const asked = (path: string) => backend.requests.filter((request) => request.path.endsWith(path))

/**
 * Submits the form of the search field and waits until the newest request carries the expected
 * query; older requests to the same path do not count.
 */
async function search(text: string, path: string, query: object) {
  const field = await app.type('搜索姓名/手机号', text)
  field.form!.requestSubmit()
  await vi.waitFor(() => expect(asked(path).at(-1)!.data).toMatchObject(query))
}

/** What the form refuses, and the field that is given then. */
type Step = [fault: string, title: string, value: string | typeof upload | typeof mapped]

/**
 * One row of the table: a form, what it refuses on the way, and what it sends in the end.
 */
interface Family {
  form: string
  /**
   * Tapped after opening both the form and the list, for pages that hold more than one kind of
   * report.
   */
  tab?: string
  /**
   * Stands in the paths of both requests, as in cxBchSapling-api/add and cxBchSapling-api/list.
   */
  entity: string
  /**
   * The order is that of the form's own checks. A field may come twice, first with a value that
   * brings the next fault and then with a good one.
   */
  steps: Step[]
  /** Choices that nothing asks for. */
  more?: [title: string, choice: string][]
  /**
   * Compared with toEqual, so a field that the form sends beyond these fails the test too.
   */
  body: object
  list: string
}

/**
 * The number 11800138000 is refused and 12800138000 accepted, and a name in Latin letters is
 * refused. The title of the name field is passed in because the forms call it differently.
 */
const reporter = (signature: string): Step[] => [
  ['联系方式不能为空', '填报人联系方式', '11800138000'],
  ['联系方式格式不正确', '填报人联系方式', '12800138000'],
  ['填报人不能为空', signature, 'Lin'],
  ['填报人格式不正确', signature, '林望舒'],
]
const reported = { phone: '12800138000', informer: '林望舒' }

/**
 * A town that is not on the list is taken as typed.
 */
const place: Step[] = [
  ['发生乡镇不能为空', '发生乡镇', '不在名单上的镇'],
  ['地点不能为空', '发生地点（村名）', '柳岸村'],
]
/**
 * The chosen place gives the coordinates as two numbers here, where other forms send them as one
 * text.
 */
const placed = { town: '不在名单上的镇', village: '柳岸村', address: '柳岸村', latitude: 30.2, longitude: 120.1 }

/**
 * Some values probe the limits of a check: an area of "0" passes, "3亩" does not, and "citrus橘"
 * counts as Chinese though "citrus" is refused. Ticked habitats are sent in a fixed order: 其他水域 is
 * ticked first and still comes second. From 08:00 to 17:30 the form reckons a userTime of 9 by
 * itself. Where the address is written by hand, the coordinates are sent empty.
 */
const families: Family[] = [
  {
    form: 'farmer/alienFeedBack',
    entity: 'cxBchForeignBiology',
    steps: [
      ['上报人不能为空', '上报人', 'Lin'],
      ['上报人格式不正确', '上报人', '林望舒'],
      ['联系电话不能为空', '联系电话', '1280013800'],
      ['联系方式格式不正确', '联系电话', '12800138000'],
      ['所属乡镇为空', '所属乡镇', '白鹭镇'],
      ['地址不能为空', '定点地址', mapped],
      ['病虫害类型不能为空', '病害类型', '福寿螺'],
      ['危害面积不能为空', '危害面积', '3亩'],
      ['危害面积请输入数字', '危害面积', '3'],
      ['反馈照片不能为空', '反馈照片', upload],
      ['反馈详情不能为空', '反馈详情', 'snails'],
      ['反馈详情请输入中文', '反馈详情', '田埂有卵块'],
      ['环境类型为空', '生境类型', '其他水域'],
    ],
    more: [['生境类型', '水田（耕地）']],
    body: {
      ...reported,
      town: '白鹭镇',
      address: '柳岸村',
      crood: '120.1,30.2',
      type: '福寿螺',
      findArea: '3',
      photo: stored,
      detail: '田埂有卵块',
      distributeStatus: '连片分布',
      envir: '水田（耕地）,其他水域',
    },
    list: 'alienPestMonitor',
  },
  {
    form: 'worker2/newTree',
    entity: 'cxBchSapling',
    steps: [
      ['基地不能为空', '基地名称', '白鹭育苗基地'],
      ['基地面积不能为空', '面积（亩）', '12.5'],
      ['基地面积请输入数字', '面积（亩）', '0'],
      ['地址不能为空', '地址位置', mapped],
      ['时间不能为空', '调入时间', '2026-02-28 10:00:00'],
      ['产地不能为空', '产地（省市区）', '云岚省'],
      ['详细地址不能为空', '详细地址', '1号'],
      ['植物名称不能为空', '植物名称', 'citrus'],
      ['植物名称请输入中文', '植物名称', 'citrus橘'],
      ['用途不能为空', '用途', '种植'],
      ['复检结果不能为空', '复检结果', '未见异常'],
      ...reporter('填报人签名'),
    ],
    body: {
      ...reported,
      baseName: '白鹭育苗基地',
      baseArea: '0',
      coord: '120.1,30.2',
      address: '柳岸村',
      foldTime: '2026-02-28 10:00:00',
      place: '云岚省',
      placeDetail: '1号',
      saplingName: 'citrus橘',
      purpose: '种植',
      detectionResult: '未见异常',
    },
    list: 'newTreeList',
  },
  {
    form: 'worker2/plantMonitor',
    entity: 'cxBchBotanyEpidemic',
    steps: [
      ['时间不能为空', '调查时间', moment],
      ['天气不能为空', '天气', '晴'],
      ['地址不能为空', '地址位置', '手写的地名'],
      ['调查面积不能为空', '调查面积', '12'],
      ['发病面积不能为空', '发病面积', '0'],
      ['发病株数不能为空', '发病株数', '0'],
      ['调查现场照片不能为空', '现场调查照片', upload],
      ['处置情况不能为空', '处置情况', '尚未处置'],
      ['现场处置照片不能为空', '现场处置照片', upload],
      ...reporter('填报人签名'),
    ],
    more: [
      ['监测对象', '黄瓜绿斑驳花叶病毒（3-10月，一个月调查一次）'],
      ['有无处置', '否'],
    ],
    body: {
      ...reported,
      monitorObject: 3,
      researchTime: moment,
      address: '手写的地名',
      coord: '',
      latitude: '',
      longitude: '',
      weather: '1',
      researchArea: '12',
      attackArea: '0',
      attackCount: '0',
      scenePhoto: stored,
      isHandle: '否',
      handleDetail: '尚未处置',
      handlePhoto: stored,
      isDetection: '是',
    },
    list: 'plantMonitorList',
  },
  {
    form: 'worker2/plantPrevetion',
    entity: 'cxBchJndyzhh',
    steps: [
      ...place,
      ['生境类型未选择', '生境类型', '果园（耕地）'],
      ['定位不能为空', '定位', mapped],
      ['发生面积不能为空', '发生面积', '12'],
      ['开始防控时间不能为空', '开始防控时间', moment],
      ['防控结束时间不能为空', '防控结束时间', '2026-05-08 17:30:00'],
      ['人工数不能为空', '投入人工', '3'],
      ...reporter('填报人姓名'),
    ],
    body: {
      ...reported,
      ...placed,
      envirType: '果园（耕地）',
      happenArea: '12',
      startImage: '',
      startTime: moment,
      endImage: '',
      endTime: '2026-05-08 17:30:00',
      userTime: 9,
      happenStatus: '连片分布',
      removeImage: '',
      peopleCount: '3',
    },
    list: 'plantPrevetionList',
  },
  {
    form: 'worker2/plantPrevetion',
    tab: '柑橘黄龙病',
    entity: 'cxBchGjhlb',
    steps: [
      ...place,
      ['环境类型未选择', '生境类型', '果园（耕地）'],
      ['定位不能为空', '定位', mapped],
      ['发生面积不能为空', '发生面积', '12'],
      ['开始防控时间不能为空', '开始防控时间', moment],
      ['挖除株数不能为空', '挖除株数', '若干'],
      ['挖除株数不是数字', '挖除株数', '4'],
      ['挖除时间不能为空', '病株挖除时间', moment],
      ...reporter('填报人姓名'),
    ],
    body: {
      ...reported,
      ...placed,
      envirType: '果园（耕地）',
      happenArea: '12',
      startPreventImage: '',
      startPreventTime: moment,
      endPreventImage: '',
      removeCount: '4',
      removeTime: moment,
    },
    list: 'plantPrevetionList',
  },
]

test.each(families)(
  '$entity: refused field by field, kept through a lost connection, filed once, found and read',
  async ({ form, tab, entity, steps, more = [], body, list }) => {
    await app.open(`${folder}/${form}`, '提交')
    if (tab) app.tap(tab)
    // Saving comes before filling, so each fault is seen while its field is still wrong; the last
    // value completes the form.
    for (const [fault, title, value] of steps) {
      expect(await save('提交')).toBe(fault)
      await fill(title, value)
    }
    for (const [title, value] of more) await fill(title, value)

    // The request fails once before it reaches the backend. The second save must therefore send
    // everything again without a new entry by the user.
    vi.spyOn(globalThis, 'fetch').mockRejectedValueOnce(new TypeError('Failed to fetch'))
    expect(await save('提交')).toBe('请求失败, 请稍后重试')
    expect(await save('提交')).toBe('提交成功!')
    // A tap after the success must not file the report twice; the list of requests below holds
    // exactly one body.
    app.tap('提交')
    expect(asked(`${entity}-api/add`).map(({ data }) => data)).toEqual([body])

    signIn('13900000010')
    await app.open(`${folder}/government/${list}`, '搜索')
    if (tab) app.tap(tab)
    await search('望舒', `${entity}-api/list`, { informer: '*望舒*', phone: '' })
    await vi.waitFor(() => expect(cards()).toHaveLength(1))
    // The digits lie in the middle of 12800138000, so the search has to match parts of a number,
    // not its beginning alone.
    await search('80013', `${entity}-api/list`, { informer: '', phone: '*80013*' })
    await vi.waitFor(() => expect(cards()).toHaveLength(1))
    cards()[0].click()
    await vi.waitFor(() => expect(app.route()).toContain('id='))
    await app.shown('12800138000')
  },
)

test('a worker handles an alien pest; the report keeps its place and tells everybody', async () => {
  await app.open(`${folder}/worker2/plantDiseaseList`, '未处理')
  cards()[0].click()
  await app.shown('病害类型图鉴选择')
  app.tap('去处理')
  await app.shown('处理前照片')
  await fill('处理人员', '钱立春')
  await fill('联系电话', '13900000009')
  await fill('开始时间', '2026-05-01 08:00:00')
  // An end before the start gives no hours, and the form then reports the missing total instead of
  // the wrong time.
  await fill('结束时间', '2026-05-01 07:30:00')
  expect(await save('提交')).toBe('总工作时间为空')
  await fill('结束时间', '2026-05-01 17:30:00')
  expect(control('工作时长', 'input')!.value).toBe('9')
  await fill('防治方法', '人工摘除卵块')
  expect(await save('提交')).toBe('处理成功')
  // The page goes back by itself some time after the message, so the wait is longer than the usual
  // second.
  await vi.waitFor(() => expect(app.route()).toBe(`${folder}/worker2/plantDiseaseList`), 3000)

  // The list may still be empty or hold the old state right after the return, hence the optional
  // access and the retry.
  await vi.waitFor(() => expect(cards()[0]?.textContent).toContain('已处理'))
  cards()[0].click()
  await app.shown('9小时')
  expect(app.screen().textContent).toContain('澄溪市鹤源街道')
  expect(app.screen().textContent).not.toContain('去处理')
})

test('a second worker overwrites nothing, and reads below his own entries what the first one did', async () => {
  await app.open(`${folder}/worker2/plantDiseaseHandle?id=4704`, '处理前照片')
  await fill('处理人员', '钱立春')
  await fill('联系电话', '13900000009')
  await fill('开始时间', moment)
  await fill('结束时间', moment)
  await fill('防治方法', '人工摘除卵块')

  // While the first worker's form is open, another account files its result for the same record.
  // The token is put back before the save, so the refusal comes from the record and not from the
  // sign-in.
  signIn('13900000016')
  await $http.put(bch.alienPestHandle, { id: '4704', handler: '何守田', way: '剪除网幕' })
  signIn('13900000009')
  expect(await save('提交')).toBe('该虫情已由何守田处理')
  await app.shown('剪除网幕')
  // What the first worker typed stays in his fields, although the other result is now shown as
  // well.
  expect(control('处理人员', 'input')!.value).toBe('钱立春')
})
