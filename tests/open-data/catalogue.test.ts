/*
 * Walks through the open data catalogue in the running app: searching, applying, subscribing and
 * cancelling, with a simulated backend that records the requests. Cards are looked up by name on
 * each use, because the lists reload when something changes on a page above them. Several taps are
 * wrapped in waitFor, which repeats them until the button is there, as tap throws without one.
 */
import '@/zvmodules/zv-paging-list.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { setStorage } from '@/platform/storage'
import { shenongDataApi } from '@/uni_modules/zv-shenongdata/api'
import { $http } from '@/utils/http'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const folder = '/uni_modules/zv-shenongdata/pages'

beforeEach(() => setStorage('token', backend.signIn('13900000002')))

const newest = (path: string) => backend.requests.findLast((request) => request.path.endsWith(path))
const cards = () => [...app.screen().querySelectorAll('article')]
/**
 * Undefined when no card matches, despite the exclamation mark; the tests use this to see that a
 * card has gone.
 */
const cardOf = (name: string) => cards().find((card) => card.textContent.includes(name))!
const button = (name: string) => cardOf(name).querySelector('button')!

test('a data set is found, applied for and read among the own ones', async () => {
  await app.open(`${folder}/list`, '农产品抽检结果')
  const search = await app.type('搜索内容', '抽检')
  // Fires the submit event as the search key of a keyboard would, which form.submit() does not.
  search.form!.requestSubmit()
  await vi.waitFor(() => expect(cards()).toHaveLength(1))
  button('抽检').click()
  await app.shown('申请信息')

  app.tap('立即申请')
  await vi.waitFor(() => app.tap('获取验证码'))
  app.tap('提交申请')
  // The second of two quick taps was meant for what the button said before.
  expect(feedback.toast).toBeUndefined()
  const submit = () => {
    app.tap('提交申请')
    expect(feedback.toast?.title).toBe('请填写完整信息')
  }
  // Repeats the tap with pauses of 800 ms until one is taken as meant and the empty form is
  // refused.
  await vi.waitFor(submit, { interval: 800, timeout: 5000 })
  for (const title of ['申请人', '手机号', 'IP地址', '数据应用场景说明']) await app.type(title, `${title}甲`)
  app.tap('立即申请')
  await app.type('验证码', '12345六')
  await vi.waitFor(() => app.tap('提交申请'))
  await told('请输入正确的验证码')
  // Full-width digits, as a Chinese keyboard may produce them, are accepted; the Chinese numeral
  // above was not.
  await app.type('验证码', '１２３４５６')
  app.tap('提交申请')
  await vi.waitFor(() => expect(app.route()).toBe(`${folder}/myApply`))
  // Compared as a whole, so the verification code must not be part of the application.
  expect(newest('applyAsset')!.data).toEqual({
    unit: '申请人甲',
    phone: '手机号甲',
    ip: 'IP地址甲',
    scene: '数据应用场景说明甲',
    assetId: '8603',
  })
  await told('申请成功!')
  await app.shown('农产品抽检结果')
  button('抽检').click()
  await app.shown('https://data.chengxi.example/docs/8603')
})

test('a subscription ends only when the user agrees, and all lists behind the detail follow', async () => {
  await app.open(`${folder}/list`, '规模养殖场备案信息')
  app.tap('我的订阅')
  await vi.waitFor(() => expect(app.route()).toBe(`${folder}/mySub`))
  await app.shown('规模养殖场备案信息')
  cardOf('规模养殖场').click()
  await app.shown('数据项信息')
  app.tap('申请')
  await told('资源归集中')

  app.tap('取消订阅')
  await vi.waitFor(() => app.tap('取消'))
  // Declining the question must send nothing at all.
  expect(newest('subscribe')).toBeUndefined()
  app.tap('取消订阅')
  await vi.waitFor(() => app.tap('确定'))
  await told('取消订阅成功')
  app.tap('返回')
  await vi.waitFor(() => expect(app.route()).toBe(`${folder}/mySub`))
  // Both lists were loaded before the cancellation, so each has to be brought up to date when it
  // is reached again.
  await vi.waitFor(() => expect(cardOf('规模养殖场')).toBeUndefined())
  app.tap('返回')
  await vi.waitFor(() => expect(button('规模养殖场').textContent).toBe('订阅'))
})

test('a subscription that has ended elsewhere is not begun again', async () => {
  await app.open(`${folder}/mySub`, '农药经营门店基本信息')
  // Ends the subscription past the page, whose list still shows it. Confirming there must then
  // remove the card and not subscribe anew.
  await $http.get(shenongDataApi.dataServiceSubscribe, { id: '8602' })
  button('农药经营门店').click()
  await vi.waitFor(() => app.tap('确定'))
  await vi.waitFor(() => expect(cardOf('农药经营门店')).toBeUndefined())
})

test('a detail without a known data set asks nothing about it', async () => {
  await app.open(`${folder}/apiInfo`, '暂无内容')
  await app.open(`${folder}/detail?id=1`, '加载失败')
  // Neither a missing id nor one that fails to load may lead to this request.
  expect(newest('verify')).toBeUndefined()
})
