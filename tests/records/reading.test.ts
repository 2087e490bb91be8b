/*
 * Opens the record lists and detail screens against an installed test back end and compares the
 * text they show. A test opens a route with `app.open`, naming a text to expect, then reads cards
 * or rows through `texts`; planted faults replace single answers where odd data is needed. The
 * requests kept by the back end tell which filters a list really sent. App and back end are
 * created once and shared by all tests here, so the account is set again before each one.
 */
import '@/components/detail/detail-screen.vue'
import '@/components/list/list-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { getPages } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { suyuanApi } from '@/uni_modules/app-suyuan/api'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

// The stub takes no callback and so never reports an element as visible: nothing that waits for
// scrolling into view is set off. It has to be in place before `startApp` runs below.
vi.stubGlobal(
  'IntersectionObserver',
  class {
    observe() {}
    disconnect() {}
  },
)

const backend = installBackend()
const app = await startApp()
const firm = '/uni_modules/app-suyuan/pages/firm'

// Signing in again before each test also undoes a token that a test has replaced, as the last one
// does.
beforeEach(() => setStorage('token', backend.signIn('13900000002')))

/** What each matching element says, its parts with a blank between them and moments as "时间". */
const texts = (selector: string) =>
  [...app.screen().querySelectorAll(selector)].map((element) =>
    [element, ...element.querySelectorAll('*')]
      .filter(
        ({ children, textContent }) => [...children].every(({ tagName }) => tagName === 'WBR') && textContent.trim(),
      )
      .map(({ textContent }) => textContent.trim().replace(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/, '时间'))
      .join(' '),
  )

/**
 * Two rows that several detail screens have in common. The weeding and watering cases leave them
 * out, because their screens are expected to show only the date and the picture row.
 */
const place = ['生产基地 白鹭标准化基地', '生产大棚 一号大棚']

// A row with a label alone, such as "图片", has no text in its value, since `texts` drops empty
// parts. Entries such as "用肥1" come from the group headings, which the selector `.head > dt` adds
// to the plain rows. `foot` is given only where the list has further pages to offer.
test.each([
  {
    list: 'fat/fatList',
    card: '6114 时间 用肥记录 白鹭标准化基地-一号大棚 有机菜籽饼肥:12kg;',
    foot: '上拉显示更多',
    rows: [
      '用肥日期 时间',
      ...place,
      '用肥1',
      '肥料名称 有机菜籽饼肥',
      '生产商 澄溪绿野肥业有限公司',
      '用量（kg） 12',
      '比例 1:200',
      '图片',
      '用肥成本 根据用量计算',
    ],
  },
  {
    list: 'medicine/medicineList',
    card: '6212 时间 用药记录 白鹭标准化基地-一号大棚 苦参碱水剂:12kg; 苏云金杆菌悬浮剂:15kg;',
    rows: [
      '用药日期 时间',
      ...place,
      '病害名称 小菜蛾',
      '主要症状 叶片出现孔洞',
      '用药1',
      '农药名称 苦参碱水剂',
      '生产厂商 云岚生物科技有限公司',
      '用药批次 2026101',
      '用量（kg） 12',
      '休药期 7天',
      '图片',
      '用药2',
      '农药名称 苏云金杆菌悬浮剂',
      '生产厂商 江澜植保有限公司',
      '用药批次 2026102',
      '用量（kg） 15',
      '休药期 7天',
      '图片',
      '用药成本 125元',
    ],
  },
  {
    list: 'weed/weedList',
    card: '6305 时间 除草记录 白鹭标准化基地-一号大棚',
    rows: ['除草日期 时间', '图片'],
  },
  {
    list: 'water/waterList',
    card: '6406 时间 浇水记录 白鹭标准化基地-一号大棚',
    rows: ['浇水日期 时间', '图片'],
  },
  {
    list: 'gather/gatherManage',
    card: '6511 时间 采收记录 白鹭标准化基地-一号大棚 860kg',
    rows: ['采收日期 时间', ...place, '采收数量 860', '采收视频', '采收成本 420'],
  },
  {
    list: 'process/processList',
    card: '6824 时间 加工记录 白鹭标准化基地-一号大棚 紫茎禾芷净菜 300kg',
    rows: [
      '原料来源 自制原料',
      '加工日期 时间',
      '作业批次 6511',
      '生产线 净菜分拣线',
      '生产产品 紫茎禾芷净菜',
      '加工工艺 真空包装',
      '加工数量（kg） 300',
      '称重包装 每盒500克，真空封装',
      '图片',
      '视频',
      '加工成本 180元',
    ],
  },
  {
    list: 'flow/flowList',
    card: '6901 时间 流通记录 6511 120kg',
    rows: [
      '流通编号 LT20261200',
      '流通时间 时间',
      '流通类型 线上销售',
      '流通批次 6511',
      '流通产品 紫茎禾芷净菜',
      '种植类型 鲜菜',
      '使用包装名称',
      '使用包装数量',
      '使用标识名称',
      '使用标识数量',
      '物流配送方式 自行配送',
      '仓储渠道 白鹭镇一号冷库',
      '接货方 城北生鲜市场',
      '销往地址 云岚省/澄溪市/鹤源区',
      '具体地址 农批路6号',
      '交易照片',
      '批次1',
      '流通批次 6511',
      '销售数量（kg） 120',
      '流通金额（元） 980',
    ],
  },
  { list: 'product/productList', card: '待审核 7001 时间 紫茎禾芷净菜 鲜菜', rows: [] },
])('$list shows its newest record and leads to it', async ({ list, card, rows, foot = '没有更多数据了' }) => {
  await app.open(`${firm}/${list}?subjectId=2001`, foot)
  expect(texts('.record-card')[0]).toBe(card)
  expect(texts('.record-card').length).toBeLessThanOrEqual(10)
  app.screen().querySelector<HTMLElement>('.record-card')!.click()
  // An empty `rows` stands for a card that leads nowhere, so the page stack must still hold the
  // list alone.
  if (rows.length) await vi.waitFor(() => expect(texts('.row:not(.head), .head > dt')).toEqual(rows))
  else expect(getPages()).toHaveLength(1)
})

// A record that cannot be found, whether its id is 0 or absent, still shows its labels: "除草日期"
// stands without the "时间" that a loaded record would add.
test.each([
  ['process/processDetail?id=6804', ['原料来源 外购原料', '加工日期 时间', '生产线 真空包装线']],
  ['weed/weedDetail?id=0', ['除草日期', '图片']],
  ['weed/weedDetail', ['除草日期', '图片']],
])('%s begins with %j', async (path, rows) => {
  // The text to wait for is the last word of the last expected row: "生产线 真空包装线" gives "真空包装线",
  // while "图片" is its own last word.
  await app.open(`${firm}/${path}`, rows.at(-1)!.split(' ').at(-1)!)
  await vi.waitFor(() => expect(texts('.row:not(.head), .head > dt').slice(0, rows.length)).toEqual(rows))
})

test.each([
  [1, ['原料来源 自制原料', '作业批次 6511']],
  [2, ['原料来源 外购原料']],
])('a material source sent as the number %i is read like its text', async (materialSource, rows) => {
  // Both numbers arrive with the same `batchId`, yet the batch row is expected for 1 only. With 2
  // the batch must stay hidden although the answer contains it.
  backend.fault(suyuanApi.processList, { result: { records: [{ id: '1', materialSource, batchId: '6511' }] } })
  await app.open(`${firm}/process/processDetail?id=1`, rows.at(-1)!.split(' ')[1])
  expect(texts('.row:not(.head), .head > dt').filter((row) => /原料来源|作业批次/.test(row))).toEqual(rows)
})

test('fields that the back end left empty take nothing else from the list', async () => {
  // The record has neither expenses nor place names, so the card keeps its id, time and title, and
  // a single dash where others show base and greenhouse.
  const record = { id: '1', handleDate: '2026-05-08 09:30:00', expendList: null, baseId_dictText: null }
  backend.fault(suyuanApi.produceList, { result: { records: [record] } })
  await app.open(`${firm}/fat/fatList?subjectId=2001`, '没有更多数据了')
  expect(texts('.record-card')).toEqual(['1 时间 用肥记录 -'])
})

test('chosen places narrow the list and stay when a new record reloads it', async () => {
  const questions = () =>
    backend.requests.filter(({ path }) => path === suyuanApi.produceList).map(({ data }) => data as object)
  const choose = async (title: string, place: string) => {
    app.screen().querySelector<HTMLElement>(`[aria-label^=${title}]`)!.click()
    await app.pick(place)
    // Waiting until the filter bar shows the chosen place keeps the second choice from starting
    // before the first has taken effect.
    await vi.waitFor(() => expect(texts('.list-filters')[0]).toContain(place))
  }
  await app.open(`${firm}/medicine/medicineList?subjectId=2001`, '没有更多数据了')
  await choose('生产基地', '云岭育苗基地')
  await choose('生产大棚', '二号大棚')
  await vi.waitFor(() => expect(texts('.record-card')).toHaveLength(2))
  // The names picked on the screen have to reach the back end as ids, next to the type and the
  // enterprise from the address.
  const filtered = {
    type: 'drug',
    subjectId: '2001',
    baseId: '4102',
    greenhouseId: '4202',
    pageNo: '1',
    pageSize: '10',
  }
  expect(questions().at(-1)).toEqual(filtered)

  // The count is taken before the form opens, so exactly one more request proves the reload.
  const asked = questions().length
  app.tap('新增')
  await app.shown('农药名称')
  expect(app.route()).toBe(`${firm}/medicine/medicineAdd?subjectId=2001`)
  // No record is saved here: the test sends the `refresh` event itself, through the opener of the
  // form's page. The list must then ask with the same filters as before.
  getPages().at(-1)!.opener.emit('refresh')
  await vi.waitFor(() => expect(questions()).toHaveLength(asked + 1))
  expect(questions().at(-1)).toEqual(filtered)
})

test('whoever comes without naming an enterprise, as the voice does, finds his own things only', async () => {
  setStorage('token', backend.signIn('13900000007'))
  await app.open(`${firm}/product/productList`, '暂无内容')
  app.screen().querySelector<HTMLElement>('[aria-label^=产品名称]')!.click()
  // Without a `subjectId` in the address, the product filter may offer only what belongs to the
  // account signed in above.
  await vi.waitFor(() => expect(texts('.van-picker-column__item')).toEqual(['竹坞小番茄', '方家坞柠檬']))
})
