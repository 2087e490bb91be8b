/*
 * Drives the login screens in the running app against the test back end: producers as enterprise
 * or farmer, members by phone, and the login of the account module. One app and one back end serve
 * the whole file, so a test opens its own screen and sets up its own faults first. Success is read
 * from the route and from storage, a refusal from the toast.
 */
import '@/pages/login/loginPhone.vue'
import '@/pages/login/loginProducer.vue'
import '@/uni_modules/zv-account/pages/loginPhone.vue'
import { afterEach, expect, test, vi } from 'vitest'
import { feedback } from '@/platform/feedback'
import { getStorage, setStorage } from '@/platform/storage'
import { enterprises } from '../../backend/data/producers'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()

/**
 * The field must be on the screen, otherwise reading its value throws; inside vi.waitFor that just
 * means another attempt.
 */
const shownNumber = () => app.screen().querySelector<HTMLInputElement>('[aria-label=登录手机号]')!.value

// The toast is module state and would outlive the test that raised it, so a later test could find
// an old text.
afterEach(() => void (feedback.toast = undefined))

async function openProducer() {
  await app.open('/pages/login/loginProducer', '鹤源禾芷技术股份有限公司')
  expect(shownNumber()).toBe('139****0002')
}

test('an enterprise signs in with the code sent to its number, whatever contact it shows; a wrong code leaves everything as it was', async () => {
  // The contact in the row now differs from the number that signs in. The screen must still show
  // 139****0002, and the stored member must have 13900000002, not 13988887777.
  backend.rows(enterprises)[0].phone = '13988887777'
  await openProducer()
  await app.type('验证码', '1')
  app.tap('登录')
  await told('验证码错误或已过期')
  expect(getStorage('token')).toBe('')

  // The second attempt starts only when the loading notice of the refused one is gone.
  await vi.waitFor(() => expect(feedback.loading).toBeUndefined())
  await app.type('验证码', '123456')
  app.tap('登录')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/index/index'))
  expect(getStorage('userRole')).toBe(3)
  expect(getStorage('userInfo')).toMatchObject({ phone: '13900000002' })
})

test('a member hears that the code was wrong', async () => {
  await app.open('/pages/login/loginPhone', '登录')
  await app.type('手机号', '13900000007')
  await app.type('验证码', '1')
  app.screen().querySelector<HTMLElement>('[type=checkbox]')!.click()
  app.tap('登录')
  await told('验证码错误或已过期')
  expect(getStorage('token')).toBe('')
})

test('who has signed in is known before the home tab has asked', async () => {
  const info = 'module/default/member/portal/user-api/info'
  // Both the login and the home tab ask for the member under this path. The first answer is
  // released so that the login can finish; the second stays held while userInfo is checked, so
  // what storage holds cannot have come from the home tab.
  const [answerLogin, answerHome] = [backend.hold(info), backend.hold(info)]
  await app.open('/pages/login/loginPhone', '登录')
  await app.type('手机号', '13900000007')
  await app.type('验证码', '123456')
  app.screen().querySelector<HTMLElement>('[type=checkbox]')!.click()
  app.tap('登录')
  await answerLogin()
  await vi.waitFor(() => expect(app.route()).toBe('/pages/index/index'))
  expect(getStorage('userInfo')).toMatchObject({ phone: '13900000007' })
  await answerHome()
})

test('a farmer is known by the identity card', async () => {
  await openProducer()
  app.tap('农户主体')
  await vi.waitFor(() => expect(shownNumber()).toBe(''))
  // Fourteen digits instead of eighteen: the login refuses the form of the number, the check finds
  // no farmer for it, and without a farmer there is no phone to send a code to.
  await app.type('身份证件号码', '38010219720315')
  app.tap('登录')
  await told('请输入正确的身份证')
  app.tap('验证身份证')
  await told('未查询到该身份证对应的农户')
  app.tap('获取验证码')
  await told('手机号不能为空')

  await app.type('身份证件号码', '380102197203152316')
  app.tap('验证身份证')
  await vi.waitFor(() => expect(shownNumber()).toBe('139****0006'))
  app.tap('获取验证码')
  await app.shown('60s')
  await app.type('验证码', '123456')
  app.tap('登录')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/index/index'))
  expect(getStorage('userRole')).toBe(4)
})

test('of two enterprises with one name the chosen one signs in', async () => {
  // With equal names only the phone tells the two apart. A lookup by name would end at the first,
  // 0001, while the test picks the second, 0002.
  const list = ['13911110001', '13911110002'].map((phone) => ({ enterpriseName: '丰收合作社', phone }))
  backend.fault('*/enterpriseList', { result: list })
  await app.open('/pages/login/loginProducer', '请选择登录企业')
  app.tap('请选择登录企业')
  // Until the picker has drawn its second item the index gives undefined and the click throws, so
  // waitFor tries again.
  await vi.waitFor(() => document.querySelectorAll<HTMLElement>('.van-picker-column__item')[1].click())
  app.tap('确定')
  await vi.waitFor(() => expect(shownNumber()).toBe('139****0002'))
})

test('the number of one kind of producer never serves the other', async () => {
  // The enterprise side has no number of its own here. After the farmer's 139****0006 was found,
  // going back must show an empty field.
  backend.fault('nl/cyzt/CxProducer-api/enterpriseList', { result: null })
  await app.open('/pages/login/loginProducer', '请选择登录企业')
  app.tap('农户主体')
  await vi.waitFor(() => expect(app.screen().querySelector('[aria-label=身份证件号码]')).not.toBeNull())
  await app.type('身份证件号码', '380102197203152316')
  app.tap('验证身份证')
  await vi.waitFor(() => expect(shownNumber()).toBe('139****0006'))
  app.tap('企业主体')
  await vi.waitFor(() => expect(shownNumber()).toBe(''))
})

// A plain address stays as it is, even with "100%", which decodeURIComponent would reject. An
// encoded one is decoded once, so %2526 becomes %26 and not "&". A missing leading slash is added,
// and an empty redirect leads home.
test.each([
  ['/pages/index/search?name=100%&text=a%26b', '/pages/index/search?name=100%&text=a%26b'],
  ['pages/index/search', '/pages/index/search'],
  ['%2Fpages%2Findex%2Fsearch%3Ftext%3Da%2526b', '/pages/index/search?text=a%26b'],
  ['', '/pages/index/index'],
])('the account module returns to the screen that asked for the login: "%s"', async (redirect, route) => {
  setStorage('redirect', redirect)
  setStorage('userRole', 4)
  await app.open('/uni_modules/zv-account/pages/loginPhone', '紫茎禾芷')
  await app.type('手机号', '13900000001')
  await app.type('验证码', '123456')
  app.tap('登录')
  await vi.waitFor(() => expect(app.route()).toBe(route))
  expect(getStorage('userInfo')).toMatchObject({ phone: '13900000001' })
  // The role was stored before the login and must survive it.
  expect(getStorage('userRole')).toBe(4)
})
