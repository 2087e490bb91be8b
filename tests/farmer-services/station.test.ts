/*
 * Covers the information station with its tabs, policies and subscriptions, and three pages around
 * it: rich text, the search for supplies and the register query. Several tests refuse one request
 * and then watch that the page neither shows data of another tab nor gives up asking. App and back
 * end are shared, and each test signs in again and clears the toast.
 */
import '@/uni_modules/app-vavavor/pages/broadcast/index.vue'
import '@/uni_modules/app-vavavor/pages/broadcast/randomDetail.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { setStorage } from '@/platform/storage'
import { useStore } from '@/store'
import { broadcasts, subscriptions } from '../../backend/areas/farmer-services/broadcasts'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { formRows } from '../support/formRows'

const backend = installBackend()
const app = await startApp()
const { fill, save } = formRows(app)
const folder = '/uni_modules/app-vavavor/pages'

beforeEach(() => {
  setStorage('token', backend.signIn('13900000001'))
  feedback.toast = undefined
})

/** A refusal's message comes late, which may be in the middle of the next test. */
const silently = { code: 500, message: '' }

/**
 * Before the list has come the query yields null and the click throws, which makes waitFor try
 * again until there is a record to tap.
 */
const first = () => vi.waitFor(() => app.screen().querySelector<HTMLElement>('article.record')!.click())

test('each tab of the station shows its own kind and opens it in the way of that kind', async () => {
  const station = `${folder}/broadcast/index`
  await app.open(station, '浏览量')
  await first()
  await vi.waitFor(() => expect(app.route()).toBe(`${folder}/broadcast/detail?id=12001`))

  // Read from the back end so that the expected source is that of the record itself.
  const policy = backend.rows(broadcasts).find(({ category }) => category === 'policy')!
  await app.open(`${station}?policy`, '浏览量')
  app.tap('政策推送')
  await app.shown('来源：澄溪市人民政府')
  await first()
  await app.shown('发布时间：')
  expect(app.screen().textContent).toContain(`来源：${policy.source}`)
  // A policy has no pictures, and the detail must not fill their place with the notice that there
  // are none.
  expect(app.screen().textContent).not.toContain('暂无图片')
})

test('notices never stand among policies, even if those do not come', async () => {
  await app.open(`${folder}/broadcast/index?notices`, '浏览量')
  // The subscriptions are opened in between, so notices are already loaded when the policies fail.
  // The failed tab has to stay empty and not keep showing those records.
  app.tap('订阅')
  await app.shown('教育培训信息')
  backend.fault('*policyList', { ...silently, times: 1 })
  app.tap('政策推送')
  await app.shown('加载失败')
  expect(app.screen().querySelectorAll('article.record')).toHaveLength(0)
})

test('subscriptions come in the order of the back end; all kinds show as long as it says nothing', async () => {
  const tiles = () => [...app.screen().querySelectorAll('.color-tile')].map(({ textContent }) => textContent)
  // Replaces the content of the table without replacing the array. The kind `unknown` has no tile,
  // so three rows give two tiles, in the order of the rows.
  backend
    .rows(subscriptions)
    .splice(0, Infinity, ...['workerBridge', 'unknown', 'education'].map((module) => ({ module, createBy: '101' })))
  await app.open(`${folder}/broadcast/index?subscriptions`, '浏览量')
  // The first answer is refused and all nine kinds appear; tapping the tab again asks anew and
  // leaves the two subscribed ones.
  backend.fault('*subscribeList', { ...silently, times: 1 })
  app.tap('订阅')
  await vi.waitFor(() => expect(tiles()).toHaveLength(9))
  app.tap('订阅')
  await vi.waitFor(() => expect(tiles()).toEqual(['打工桥信息', '教育培训信息']))
  app.tap('打工桥信息')
  await vi.waitFor(() => expect(app.route()).toBe(`${folder}/workBridge/index`))
})

test('information without a title names its publisher below the text', async () => {
  const item = { mType: 'information', title: '', content: '<p>正文</p>', publishName: '农业农村局', source: '日报' }
  // The page takes its content from the store, so the item must be put there before it is opened.
  useStore().SET_RICH(item)
  await app.open(`${folder}/broadcast/randomDetail`, '正文')
  // The pattern fixes the order of text, publisher, time and source. The item has no time, so
  // nothing but white space may follow that label.
  expect(app.screen().textContent).toMatch(/正文\s*发布人: 农业农村局\s*发布时间：\s*来源：日报/)
})

test('kinds of supplies that did not come are asked for again by their picker', async () => {
  // Uses up the request made when the page opens; opening the picker has to send another, or it
  // would stay without kinds.
  backend.fault('*screenList', { ...silently, times: 1 })
  await app.open(`${folder}/industry/search`, '产地：')
  app.tap('种类')
  await vi.waitFor(() => expect(app.screen().querySelector('.van-picker-column__item')?.textContent).toContain('蔬菜'))
})

// Each refusal is followed by changing just the field it names, so the test also fails if the form
// loses its other values. The number 3801 is refused while the code is still empty, so its form is
// checked first.
test('the register answers once the phone number is proved, and the form stays until then', async () => {
  await app.open(`${folder}/inquiry/threeCapitals`, '身份证号码')
  expect(await save('查询')).toBe('姓名不能为空')
  await fill('姓名', '周晓芸')
  await fill('联系电话', '13900000001')
  await fill('身份证号码', '3801')
  expect(await save('查询')).toBe('请输入正确的身份证号码')
  await fill('身份证号码', '380102197505111025')
  await fill('验证码', '000000')
  expect(await save('查询')).toBe('验证码错误或已过期')
  await fill('验证码', '123456')
  app.tap('查询')
  await app.shown('股权信息')
  // Compares all labels, so both the order and the absence of further rows are fixed.
  expect([...app.screen().querySelectorAll('dt')].map(({ textContent }) => textContent)).toEqual([
    '姓名',
    '性别',
    '出生日期',
    '身份证号码',
    '联系电话',
    '土地信息',
    '宅基地位置',
    '股权信息',
  ])
})
