/*
 * Checks how producers, processors, retailers and carriers report, each signed in by phone number.
 * The usual path goes from a list through `edit` into a filled form, then through `submit` to the
 * expected message, and ends with the list and the requests from `saved`. Failures are planted
 * just before the step they concern. A producer is signed in before each test, and tests for other
 * roles sign in again.
 */
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { setStorage } from '@/platform/storage'
import { $http } from '@/utils/http'
import { type FirmSellReport, produceSellApi } from '@/pages/fill-in/api'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

vi.mock('@/platform/media', async (original) => ({
  ...(await original<object>()),
  // No file dialog can be used here, so choosing a file yields a small PDF at once; the other
  // exports of the module stay real.
  chooseFile: () => Promise.resolve(new File(['%PDF'], '运输许可.pdf')),
}))

const backend = installBackend()
const app = await startApp()
const folder = '/pages/fill-in'
const [PRODUCER, RETAILER, CARRIER, PROCESSOR] = ['13900000002', '13900000003', '13900000004', '13900000005']

const signIn = (phone: string) => setStorage('token', backend.signIn(phone))
beforeEach(() => signIn(PRODUCER))

const cards = () => [...app.screen().querySelectorAll('article')]
/**
 * The pattern ignores case because the paths end in words such as `shopEdit` and `logisticsAdd`.
 */
const saved = () => backend.requests.filter(({ path }) => /add|edit/i.test(path))
const field = (label: string) => app.screen().querySelector<HTMLInputElement>(`[aria-label="${label}"]`)!

/** Opens the form of the first report. */
async function edit(filled: string) {
  const button = [...cards()[0].querySelectorAll('button')].find(({ textContent }) => textContent.trim() === '编辑')!
  button.click()
  // The form is ready once the named field has a value; typing starts only on a loaded record. The
  // field may not exist yet, hence the optional access.
  await vi.waitFor(() => expect(field(filled)?.value).toBeTruthy())
}

async function submit(answer: string) {
  app.tap('确定')
  await told(answer)
}

test.each([
  ['isEnterprise=2&role=1', '家庭劳动力'],
  ['role=0', '地块种植填报'],
  ['role=1', '店铺信息填报'],
  ['role=2', '物流资质'],
  ['', '产品信息填报'],
])('the hub opened with "%s" offers %s', async (query, text) => {
  // The account is the same in all cases, so the offer can differ only through the query.
  signIn(CARRIER)
  await app.open(`${folder}/fillList?${query}`, text)
})

test("a producer's edit corrects the stored month, and a further report of that month leaves it as it is", async () => {
  await app.open(`${folder}/produce/sell/list`, '年月')
  const months = cards().length
  await edit('产品名称')
  // A single blank must count as not filled in.
  await app.type('产品品牌', ' ')
  await submit('请填写完整信息')
  await app.type('产品品牌', '新牌子')
  app.tap('确定')
  await app.shown('新牌子')
  expect(cards()).toHaveLength(months)

  const data = saved()[0].data as FirmSellReport
  // The sales are sent on without their ids, so that they count as new ones of the same month. The
  // list must grow by one report and keep the corrected one.
  const sellVOS = data.sellVOS.map((sale) => ({ ...sale, id: undefined, brand: '另一牌子' }))
  await $http.post(produceSellApi.productSellAdd, { month: data.month, sellVOS })
  await app.open(`${folder}/produce/sell/list`, '另一牌子')
  expect(cards()).toHaveLength(months + 1)
  await app.shown('新牌子')
})

test("a processor's edit adds another report", async () => {
  signIn(PROCESSOR)
  await app.open(`${folder}/process/sell/list`, '年月')
  // `edit` cannot be used here, since it waits for a filled field and this form is expected to
  // open empty.
  cards()[0].querySelector('button')!.click()
  await vi.waitFor(() => expect(field('产品名称').value).toBe(''))
})

test('a stored year is corrected in place', async () => {
  await app.open(`${folder}/produce/manage/list`, `年份：${new Date().getFullYear() - 1}`)
  const years = cards().length
  await edit('生产量（吨）')
  // "12.5" is refused, whereas "0" passes and is stored: zero is a value and must not be taken for
  // a missing one.
  await app.type('生产量（吨）', '12.5')
  await submit('生产量应为数字')
  await app.type('生产量（吨）', '0')
  await submit('修改成功!')
  await app.shown('生产量: 0')
  expect(cards()).toHaveLength(years)
  expect(saved()).toMatchObject([{ method: 'PUT', data: { id: '8201', type: 'manage', output: '0' } }])
})

test('a year that is stored as a number can be chosen anew', async () => {
  await app.open(`${folder}/produce/manage/add?id=8202`, '年份')
  field('年份').click()
  // The picker has to open and offer years even when the stored one is not a text.
  await app.shown('2021')
})

test('a plot keeps its crop where two of them bear the same name', async () => {
  await app.open(`${folder}/produce/breed/list`, '育苗大棚区（2期）')
  cards()[8].click()
  await vi.waitFor(() => expect(field('种植作物').value).toBe('水稻'))
  await submit('修改成功!')
  // The form shows only the name 水稻, which two crops share. Finding the code again by name could
  // pick the wrong crop, so an untouched crop must send its stored code.
  expect(saved()).toMatchObject([{ data: { varietyCode: 'ZW009' } }])
  await app.shown('育苗大棚区（2期）')
})

test('a refused edit leaves the list as it is stored', async () => {
  signIn(RETAILER)
  await app.open(`${folder}/retailers/info/list`, '青禾鹤源')
  await edit('店铺简称')
  // The fault is planted after the form has loaded, so only the saving fails.
  backend.fault('enterprise/report/shopEdit', { code: 500, message: '店铺已停业' })
  await app.type('店铺简称', '改了名')
  await submit('店铺已停业')
  expect(field('店铺简称').value).toBe('改了名')
  app.tap('取消')
  await app.shown('青禾鹤源')
  // What was typed stays in the form but must not reach the list's own record, or cancelling would
  // show a name that was never stored.
  expect(app.screen().textContent).not.toContain('改了名')
})

test('a shop whose area was told in words keeps it when its phone number is corrected', async () => {
  signIn(RETAILER)
  await app.open(`${folder}/retailers/info/list`, '青禾鹤源')
  await edit('联系电话')
  // The area is free text here, unlike the amounts elsewhere that must be numbers.
  await app.type('店铺面积（平方米）', '约120㎡')
  await submit('编辑成功')
  await app.shown('面积：约120㎡')
  await edit('联系电话')
  await app.type('联系电话', '138 0000 0009')
  app.tap('确定')
  await vi.waitFor(() => {
    // Only the two PUT requests are compared. The second must equal the first in everything but
    // the phone number, from which the blanks are removed: "138 0000 0009" becomes "13800000009".
    const [before, after] = saved().flatMap(({ method, data }) => (method === 'PUT' ? [data as object] : []))
    expect(after).toEqual({ ...before, phone: '13800000009' })
  })
})

test('an edit is not undone by the next one when the list could not be had anew', async () => {
  signIn(RETAILER)
  await app.open(`${folder}/retailers/info/list`, '青禾鹤源')
  await edit('店铺简称')
  await app.type('店铺简称', '改了名')
  // The edit itself succeeds; only the list fetched after it fails, and only once.
  backend.fault('enterprise/report/shopList', { code: 500, times: 1 })
  app.tap('确定')
  await app.shown('加载失败')
  cards()[0].querySelector('button')!.click()
  await app.shown('改了名')
  await edit('店铺简称')
  // Were the form filled from the old list, the next save would bring back the former name.
  expect(field('店铺简称').value).toBe('改了名')
})

test('what a form offers is asked for again until it has come', async () => {
  // The crops fail to arrive once, yet the form must end up with the crop's name and later find
  // the code for 小麦.
  backend.fault('farmer/report/cropType', { code: 500, times: 1 })
  await app.open(`${folder}/produce/breed/add?id=8101`, '种植作物')
  await vi.waitFor(() => expect(field('种植作物').value).toBe('紫茎禾芷'))
  await app.type('种植作物', '小麦')
  await submit('修改成功!')
  expect(saved()).toMatchObject([{ data: { cropType: '小麦', varietyCode: 'ZW003' } }])

  signIn(RETAILER)
  // The same holds for the shops that the trade form offers.
  backend.fault('enterprise/report/shopList', { code: 500, times: 1 })
  await app.open(`${folder}/retailers/business/add`, '店铺名称')
  field('店铺名称').click()
  await app.shown('青禾优选')
})

test('the trade of a month has each shop once, and keeps only the shops that were left in it', async () => {
  signIn(RETAILER)
  await app.open(`${folder}/retailers/business/list`, '年月')
  const lines = cards()[0].querySelectorAll('tbody tr').length
  await edit('店铺名称')
  const [first, second] = app.screen().querySelectorAll<HTMLInputElement>('[aria-label="店铺名称"]')
  // The first entry gets the name of the second, which makes a duplicate that the form must
  // refuse.
  await app.type('店铺名称', second.value)
  await submit('店铺名称不可重复!')
  await app.type('店铺名称', '河埠头新店')
  expect(first.value).toBe('河埠头新店')
  app.tap('删除数据')
  app.tap('确定')
  await app.shown('河埠头新店')
  expect(cards()[0].querySelectorAll('tbody tr')).toHaveLength(lines - 1)
  // The empty object matches whatever the other shop holds, but the array's length still counts:
  // two shops remain, the first with its stored id.
  expect(saved()).toMatchObject([
    { path: 'enterprise/report/shopBusinessEdit', data: { shops: [{ id: '92010' }, {}] } },
  ])
})

test("a carrier's new paper joins the others, and a stored one is replaced in its place", async () => {
  async function handIn(button: string) {
    app.tap(button)
    await vi.waitFor(() => expect(feedback.actionSheet?.items).toEqual(['添加照片', '添加PDF']))
    // The choice is counted from zero, so 1 picks "添加PDF".
    feedback.actionSheet!.choose(1)
  }

  signIn(CARRIER)
  await app.open(`${folder}/logistics/list`, '上传时间')
  const papers = cards().length
  await handIn('添加')
  await told('添加成功')
  await handIn('编辑')
  await told('编辑成功')
  expect(cards()).toHaveLength(papers + 1)
  // The matcher stands for a file address that is known only after the upload; the type lets it be
  // used as a string property.
  const qualityInspectionReport: string = expect.stringMatching(/\/files\/.+\.pdf$/)
  // The order matters: the added paper comes first, then the replacement, which has to name the
  // stored paper's id.
  expect(saved()).toMatchObject([
    { path: 'enterprise/report/logisticsAdd', data: { qualityInspectionReport, type: 'logistics' } },
    { path: 'enterprise/report/logisticsEdit', data: { id: '8803', qualityInspectionReport, type: 'logistics' } },
  ])
})
