/*
 * Fills in the farmer's reports on plots, daily costs and business as a user would, and checks
 * both the lists and the data sent. Forms are opened from a list or by id, changed through their
 * labels and confirmed; `refused` covers a confirmation that validation stops. Planted failures
 * and a held answer show what happens when a list does not arrive. The app and the back end are
 * shared by the whole file.
 */
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import '@/components/map/area-drawing.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

// The picture of the map is replaced by a constant result, so drawing a region does not depend on
// rendering one.
vi.mock('modern-screenshot', () => ({ domToPng: () => Promise.resolve('data:image/png;base64,') }))

const backend = installBackend()
const app = await startApp()
const folder = '/pages/fill-in/farmer'

beforeEach(() => setStorage('token', backend.signIn('13900000006')))

const cards = () => [...app.screen().querySelectorAll('article')].map(({ textContent }) => textContent)
const sent = (path: string) => backend.requests.filter((request) => request.path.endsWith(path)).map(({ data }) => data)
/**
 * The first field with exactly this label is taken. While it is missing, reading its `value`
 * throws, which `vi.waitFor` treats as a reason to try again.
 */
const field = (label: string) => app.screen().querySelector<HTMLInputElement>(`[aria-label="${label}"]`)!

async function refused(fault: string) {
  app.tap('确定')
  await told(fault)
}

/**
 * Each double click on the map sets one corner. The markers must have appeared for all corners
 * before the region is closed and handed back to the form.
 */
async function drawRegion(corners: [x: number, y: number][]) {
  app.screen().querySelector<HTMLElement>('.planting-region')!.click()
  await app.shown('完成选择')
  const map = app.screen().querySelector('.leaflet-container')!
  for (const [clientX, clientY] of corners) {
    map.dispatchEvent(new MouseEvent('dblclick', { clientX, clientY, bubbles: true }))
  }
  await vi.waitFor(() => expect(map.querySelectorAll('.leaflet-marker-icon')).toHaveLength(corners.length))
  app.tap('框选区域')
  app.tap('完成选择')
  await app.shown('地块名称')
}

test('a plot takes its area from the map, is listed once, and stays one when it is edited', async () => {
  await app.open(`${folder}/breed/list`, '下塘水田')
  const before = cards().length
  app.tap('添加')
  await app.shown('点击框选种植区域')
  // One fault is told at a time, so the test mends them in turn: an empty name, the name "A12",
  // then the area "3", which has no decimals.
  await refused('地块名称不能为空')
  await app.type('地块名称', 'A12')
  await refused('地块名称格式不正确')
  await app.type('地块名称', '新开坡地')
  await app.type('种植作物', '柑橘')
  await app.type('种植面积', '3')
  await refused('种植面积应为小数')
  await drawRegion([
    [0, 0],
    [200, 0],
    [200, 200],
  ])
  // The typed 3 has been replaced by the area computed from the three corners, with two decimals
  // and at least 1.
  expect(field('种植面积').value).toMatch(/^[1-9]\d*\.\d\d$/)
  app.tap('确定')
  await app.shown(`地块名称 新开坡地`)
  expect(cards()).toHaveLength(before + 1)

  app.screen().querySelector('article')!.click()
  await vi.waitFor(() => expect(field('地块名称').value).toBe('新开坡地'))
  await app.type('地块名称', '东坡地')
  app.tap('确定')
  await app.shown('地块名称 东坡地')
  expect(cards()).toHaveLength(before + 1)
  // Adding and editing use the same path, so the first request is the new plot and the second its
  // correction. Renaming alone must send the region unchanged.
  const [added, edited] = sent('plantEdit') as { plantingRegion: { points: unknown[] }[]; varietyCode: string }[]
  // Only the crop's name was typed; its code has to be looked up and sent along.
  expect(added.varietyCode).toBe('ZW006')
  expect(added.plantingRegion[0].points).toHaveLength(3)
  expect(edited.plantingRegion).toEqual(added.plantingRegion)
})

test('a list that does not come after a change says so in its place alone', async () => {
  await app.open(`${folder}/breed/list`, '溪边禾芷田')
  app.screen().querySelector('article')!.click()
  await vi.waitFor(() => expect(field('地块名称').value).toBe('溪边禾芷田'))
  await app.type('地块名称', '上塘水田')
  backend.fault('farmer/report/plantList', { status: 500 })
  // Holding the list's answer lets the success message be read first. After the release, that
  // message must still stand, and the failure may appear only where the list would be.
  const answer = backend.hold('farmer/report/plantList')
  app.tap('确定')
  await told('添加成功!')
  await answer()
  expect(feedback.toast?.title).toBe('添加成功!')
  await app.shown('加载失败')
})

test('a form whose record did not come can send nothing', async () => {
  backend.fault('farmer/report/plantList', { code: 500, message: '系统维护中' })
  // The form gets its record from the list request that fails here, and without the record it must
  // not offer the confirm button.
  await app.open(`${folder}/breed/add?id=7101`, '加载失败')
  await told('系统维护中')
  expect(app.screen().textContent).not.toContain('确定')
})

test('faults name their entry; an edited day of work keeps the ids and codes of its entries', async () => {
  await app.open(`${folder}/cost/list`, '溪边禾芷田')
  const before = cards()
  app.screen().querySelectorAll<HTMLElement>('article')[1].querySelector('button')!.click()
  await vi.waitFor(() => expect(field('用工（人天）').value).toBe('2'))
  app.tap('添加数据')
  await vi.waitFor(() => expect(app.screen().querySelectorAll('[aria-label="用工（人天）"]')).toHaveLength(3))
  // Entries are counted from 1 in the message: two stored ones and the added one make the third.
  await refused('第3个子项：投入类型未选择')
  app.tap('删除数据')
  await app.type('用工（人天）', '1.5')
  await refused('第1个子项：用工应该为数字')
  await app.type('用工（人天）', '9')
  app.tap('确定')
  await app.shown('施药9155')
  expect(cards()).toHaveLength(before.length)
  // `toMatchObject` also compares the length of arrays, so exactly one request with two entries is
  // expected. The first entry keeps its id and its type as a number, although only its labour was
  // changed.
  expect(sent('produceEdit')).toMatchObject([
    { id: '7302', producePuts: [{ id: '74020', putIntoType: 2 }, { putIntoType: 3 }] },
  ])
})

test('a period that ends before it begins loses its end', async () => {
  await app.open(`${folder}/business/addEditBusiness?id=7501`, '截止时间')
  const end = await app.type('截止时间', '2020-01-01')
  await told('截止时间不能早于开始时间')
  // The refused end is emptied rather than put back to its stored value.
  expect(end.value).toBe('')
})
