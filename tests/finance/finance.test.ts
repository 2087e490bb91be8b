/*
 * Drives the finance screens in a running app against an installed backend: banners, visit
 * counting, applying, the states of an application and an institution's joining. App and backend
 * are started once and shared by the tests, and a fresh token is stored before each. Tests open a
 * route, tap by visible text, and then judge by the screen, the route or the requests the backend
 * has recorded. Held answers and faked timers decide what happens first where the order matters.
 */
import '@/components/detail/detail-rows.vue'
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { feedback, hideToast } from '@/platform/feedback'
import { goBack, openPage } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { floorJump } from '@/uni_modules/zv-digitalfinance/floorJump'
import { guaranteeState, stateNamed } from '@/uni_modules/zv-digitalfinance/records/states'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { settled } from '../support/settled'
import { told } from '../support/told'

vi.mock(import('@/platform/location'), async (original) => ({
  ...(await original()),
  // The chooser hands over a fixed place as soon as it is called, so the address row fills without
  // a map. The other exports of the module stay real.
  placeChoice: (take) => () =>
    take({ name: '大厦', address: '澄溪市城北街道1号', longitude: 120.1, latitude: 30.2 }) as never,
}))
vi.mock(import('@/platform/media'), async (original) => ({
  ...(await original()),
  chooseImages: async () => [new File(['a'], 'logo.png')],
}))

const backend = installBackend()
const app = await startApp()
const digital = '/uni_modules/zv-digitalfinance/pages/digital'

// A test that needs another member, or a visitor, overwrites this token in its own body before it
// opens a page.
beforeEach(() => setStorage('token', backend.signIn('13900000006')))
afterEach(() => {
  // Done here and not at the end of a test, so that a failing test can't leave its faked clock or
  // its message to the next one.
  vi.useRealTimers()
  hideToast()
})

/**
 * Gives the bodies of the matching requests in recorded order. Checks for an exact or empty list
 * count on the record starting afresh with each test.
 */
const asked = (path: string) =>
  backend.requests.filter((request) => request.path.endsWith(path)).map(({ data }) => data)

// Module numbers may come as text or number. Only an isJump of '0' or 0 forbids the jump; where it
// is absent, as with module 6, the banner still leads on. Module 7 and a missing module lead
// nowhere.
test.each([
  [{ jumpModule: '4', isJump: '1' }, '/loans/loansDetail?id=21001'],
  [{ jumpModule: 6 }, '/organ/organDetail?id=21001'],
  [{ jumpModule: '4', isJump: '0' }, undefined],
  [{ jumpModule: '4', isJump: 0 }, undefined],
  [{ jumpModule: 7 }, undefined],
  [{}, undefined],
])('a banner with %j leads to %s', async (banner, path) => {
  await app.open(`${digital}/loansEnsureSelect`, '点击了解')
  floorJump({ url: '', jumpTarget: '21001', ...banner })
  await vi.waitFor(() => expect(app.route()).toBe(digital + (path ?? '/loansEnsureSelect')))
})

test('the home lists what suits the member, who looked at insurance last', async () => {
  await app.open(`${digital}/digitalIndex`, '最高额度')
  await app.open(`${digital}/insure/insureDetail?id=22001`, '保险公司')
  await app.open(`${digital}/digitalIndex`, '我要参保')
  expect(asked('Insurance-api/list').at(-1)).toMatchObject({ type: '', organizationName: '', name: '' })
})

test('a visit counts only the seconds for which the product is on screen', async () => {
  // Only intervals are faked; setTimeout and Date go on in real time.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] })
  await app.open(`${digital}/loansEnsureSelect`, '点击了解')
  openPage(`${digital}/loans/loansDetail?id=21001`)
  await app.shown('最高额度')
  vi.advanceTimersByTime(5500)
  await vi.waitFor(() => expect(document.querySelector('.above-content')).toBeNull())
  app.tap('立即申请')
  await app.shown('开始授权')
  // These nine seconds pass while the authorisation page covers the product and must not count.
  // The 5.5 seconds before and the 2 after give the 7 expected below; with the nine it would be
  // 16.
  vi.advanceTimersByTime(9000)
  await goBack()
  // The return has to be finished before the clock moves, or the last two seconds would not fall
  // on the product page.
  await settled()
  vi.advanceTimersByTime(2000)
  await goBack()
  expect(document.querySelector('.above-content')).toBeNull()
  await vi.waitFor(() => expect(asked('browseDuration')).toEqual([{ id: '21001', duration: '7' }]))
  expect(asked('Browse-api/add')).toEqual([{ productId: '21001', type: 'MONEY', organizationId: '20001' }])
})

test('no visit is noted of a product that does not exist, or that comes when the user has left', async () => {
  // The empty result serves one request only, so the second opening below meets a product that
  // exists, and there only the late answer can prevent the note.
  backend.fault('*Loans-api/detail', { result: {}, times: 1 })
  await app.open(`${digital}/loans/loansDetail?id=21001`, '暂无')
  await app.open(`${digital}/loansEnsureSelect`, '点击了解')
  const answer = backend.hold('*Loans-api/detail')
  openPage(`${digital}/loans/loansDetail?id=21001`)
  await app.shown('立即申请')
  await goBack()
  await answer()
  expect(asked('Browse-api/add')).toEqual([])
})

test('whoever grows nothing can’t apply', async () => {
  setStorage('token', backend.signIn('13900000011'))
  await app.open(`${digital}/ensure/ensureDetail?id=23001`, '最高担保费率')
  await vi.waitFor(() => expect(document.querySelector('.above-content')).toBeNull())
  app.tap('立即申请')
  await told('您当前无资格进入')
})

test('whoever goes back before it is known whether he may apply stays where he is', async () => {
  await app.open(`${digital}/loansEnsureSelect`, '点击了解')
  openPage(`${digital}/loans/loansDetail?id=21001`)
  await app.shown('最高额度')
  await vi.waitFor(() => expect(document.querySelector('.above-content')).toBeNull())
  // Held only once the page is ready, so that the question put by the tap is the one kept waiting.
  const answer = backend.hold('*getUserRoles')
  app.tap('立即申请')
  await goBack()
  // The question must be under way before its answer is released, since the case is an answer that
  // arrives after the user has left. It may then neither open a page nor show a message.
  await vi.waitFor(() => expect(asked('getUserRoles')).toHaveLength(1))
  await answer()
  expect([app.route(), feedback.toast]).toEqual([`${digital}/loansEnsureSelect`, undefined])
})

test('a visitor who wants to apply signs in first', async () => {
  setStorage('token', '')
  await app.open(`${digital}/loans/loansDetail?id=21001`, '最高额度')
  await vi.waitFor(() => expect(document.querySelector('.above-content')).toBeNull())
  app.tap('立即申请')
  await vi.waitFor(() => expect(app.route()).toContain('/pages/login/'))
})

// guaranteeState takes a code or the text itself: '02' and 拒绝受理 give the same state. A code it
// doesn't know, such as '99', ends as 已结清 and counts as taken.
test.each([
  [stateNamed('申请未通过'), { isTaken: false, isRefused: true, color: '#FF4949' }],
  [stateNamed('已结清'), { text: '已结清', isTaken: true, color: '#828282' }],
  [guaranteeState('02'), { text: '拒绝受理', isRefused: true }],
  [guaranteeState('拒绝受理'), { text: '拒绝受理', isRefused: true }],
  [guaranteeState('99'), { text: '已结清', isTaken: true }],
])('the state %j is known', (state, expected) => expect(state).toMatchObject(expected))

test('a refused guarantee tells its reason, whatever the list said of its state', async () => {
  // The address still says 待响应, as an outdated list would, while the record says refused. The
  // record has to win.
  await app.open(`${digital}/myEnsure/myEnsureDetail?id=27108&status=待响应`, '借款信息')
  await vi.waitFor(() =>
    expect(document.querySelector('[aria-label=申请未通过]')?.textContent).toContain('土地流转合同'),
  )
  expect(app.screen().textContent).toContain('拒绝受理')
})

test('a refused loan says so even when its record can’t be had', async () => {
  // With the record failing, the status in the address is all the page has, so it falls back to a
  // general sentence instead of the particular reason.
  backend.fault('*/mine/detail', { code: 500, message: '系统繁忙' })
  await app.open(`${digital}/myLoans/myLoansDetail?id=25108&status=申请未通过`, '意向机构')
  await vi.waitFor(() =>
    expect(document.querySelector('[aria-label=申请未通过]')?.textContent).toContain('驳回您的申请'),
  )
})

test('an institution asks to join, is told how far that is, and stands among the others once it has passed', async () => {
  await app.open(`${digital}/digitalMine`, '机构入驻')
  app.tap('机构入驻')
  await app.shown('营业执照')
  for (const title of ['联系人', '机构名称', '统一社会信用代码', '服务范围', '服务产品', '服务对象', '企业简介']) {
    await app.type(title, '禾田')
  }
  // One digit short on purpose. The number is complained of only after the missing pictures have
  // been added, so completeness is checked before the form of the number.
  await app.type('联系方式', '1390000000')
  for (const [title, choice] of Object.entries({ 机构类型: '保险机构', 企业规模: '0~50' })) {
    app.tap(`${title} 请选择`)
    await vi.waitFor(() => expect(document.querySelector(`.van-popup[aria-label=${title}] button`)).not.toBeNull())
    app.tap('确定')
    await vi.waitFor(() => expect(app.screen().querySelector(`[aria-label="${title} ${choice}"]`)).not.toBeNull())
  }
  app.tap('机构地址 请选择')
  await app.shown('澄溪市城北街道1号')
  app.tap('提交')
  await told('请填写完整信息')

  // Two pictures are needed, and each one chosen takes an add button away: one is left after the
  // first round, none after the second.
  for (const missing of [1, 0]) {
    app.tap('添加')
    await vi.waitFor(() => expect(app.screen().querySelectorAll('[aria-label=添加]')).toHaveLength(missing))
  }
  app.tap('提交')
  await told('请填写正确的手机号码')
  await app.type('联系方式', '13900000006')
  app.tap('提交')
  await app.shown('申请成功')
  // Going back and submitting again shows success once more, yet the list below holds a single
  // application.
  await goBack()
  app.tap('提交')
  await app.shown('申请成功')
  expect(asked('Organization-api/apply')).toEqual([
    expect.objectContaining({ type: 'INSURANCE', ranges: 'ONE', latitude: 30.2, longitude: 120.1, introduce: '禾田' }),
  ])

  app.tap('返回')
  await app.shown('个人中心')
  app.tap('机构入驻')
  await app.shown('审核中')
  app.tap('返回')
  await app.shown('个人中心')

  // Only Date is moved, 32 seconds ahead, so timers keep running. The application that was still
  // 审核中 a moment ago has passed by then.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 32_000 })
  app.tap('机构入驻')
  await app.shown('申请已通过')
  await app.open(`${digital}/organ/organService`, '禾田')
})

test('a refused institution is told so above the form', async () => {
  setStorage('token', backend.signIn('13900000004'))
  await app.open(`${digital}/organEnter/enterForm`, '已拒绝')
  // Going back from the refusal leads to the form, so that the institution can apply again.
  app.tap('返回')
  await app.shown('信息登记')
})
