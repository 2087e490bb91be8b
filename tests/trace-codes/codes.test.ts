// Where the back end says that its results are.
// @vitest-environment-options { "url": "http://localhost/" }
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { account } from '@/api/modules/account'
import { feedback, hideToast } from '@/platform/feedback'
import { goBack, openPage } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'
import { suyuanApi } from '@/uni_modules/app-suyuan/api'
import { $http } from '@/utils/http'
import { scanQrCode } from '@/utils/scan'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

// The screens and this test get the same mock, so what a test puts into scanQrCode is what the
// next scan reads.
vi.mock('@/utils/scan', () => import('../support/scan'))

const backend = installBackend()
const app = await startApp()
const folder = '/uni_modules/app-suyuan/pages'
const printed = (query: string) => `https://h5.example.com/#${folder}/tabPage/scanJudge?${query}`

// The reset drops values left over from an earlier test and its count of calls, on which a check
// for no scan at all relies.
beforeEach(() => {
  vi.mocked(scanQrCode).mockReset()
  setStorage('token', backend.signIn('13900000002'))
})

async function toldBy(act: () => unknown) {
  // Without this, the wait below would be content with the message of the step before.
  hideToast()
  await act()
  await vi.waitFor(() => expect(feedback.toast).toBeDefined())
  return feedback.toast!.title
}

/**
 * Matches the beginning of the label only, so that a field is found with or without the number
 * that a scan adds to it, as in 扫描起始码 3.
 */
const label = (start: string) => app.screen().querySelector<HTMLElement>(`[aria-label^="${start}"]`)!

test('a blank code leads to the login of those who bind codes, and never back to the landing', async () => {
  await app.open(`${folder}/tabPage/scanJudge?sign=HZ7301`, '我已阅读并同意')
  expect(app.route()).toBe(`${folder}/tabPage/assignLogin`)
  // A single page in the document shows that the login took the place of the landing instead of
  // lying on top of it.
  expect(document.querySelectorAll('.page')).toHaveLength(1)
})

// The last address has a # as well, so a fragment alone must not pass for one of the printed
// codes.
test.each([
  [printed('sign=HZ7201'), '授权企业'],
  ['https://codes.example.com/1', '该码非本产品溯源码'],
  ['https://shop.example.com/tea#price', '该码非本产品溯源码'],
])('the centre opens what a scan of %s stands for', async (text, shown) => {
  await app.open(`${folder}/index`, '鹤源禾芷技术股份有限公司')
  vi.mocked(scanQrCode).mockResolvedValueOnce(text)
  app.tap('扫一扫')
  await vi.waitFor(() => expect(document.body.textContent).toContain(shown))
})

test('an enterprise is shown whose introduction came as a number', async () => {
  // The introduction is a number where a text belongs; a screen that called a text method on it
  // would fail before showing 2018.
  const subject = { id: '2001', enterpriseName: '鹤源禾芷', briefIntroduction: 2018 }
  backend.fault(suyuanApi.sourceSubjectList, { result: { records: [subject] } })
  await app.open(`${folder}/index`, '鹤源禾芷')
  app.screen().querySelector<HTMLElement>('.subject')!.click()
  await app.shown('2018')
})

test('an enterprise never shows the goods of others while its own fail to come', async () => {
  await app.open(`${folder}/index`, '鹤源禾芷技术股份有限公司')
  // Fails once only: the first request for the goods is refused, and the one after the tap on 重新加载
  // gets through.
  backend.fault(suyuanApi.productDics, { status: 502, times: 1 })
  app.screen().querySelector<HTMLElement>('.subject')!.click()
  await app.shown('重新加载')
  // A price sign would give away goods that belong to no answer for this enterprise.
  expect(app.screen().textContent).not.toContain('¥')
  app.tap('重新加载')
  await app.shown('紫茎禾芷净菜')
})

test('a run of blank codes is scanned from its first to its last and bound', async () => {
  await app.open(`${folder}/tabPage/assignCode`, '鹤源禾芷技术股份有限公司')
  // The value is laid ready before the click, since the click starts the scan. Nothing is awaited
  // here, so callers wait for a message or for the count.
  const scan = (field: string, text: string) => {
    vi.mocked(scanQrCode).mockResolvedValueOnce(text)
    label(`扫描${field}`).click()
  }
  // The button shows how many codes the run holds with both ends counted: from 3 to 3 it is 1,
  // from 4 to 6 it is 3.
  const count = (codes: number) => app.shown(`确定赋码(${codes})`)

  expect(await toldBy(() => label('扫描结束码').click())).toBe('请先扫描起始码')
  // The missing first code is told before the scanner opens, so no scan is wasted.
  expect(scanQrCode).not.toHaveBeenCalled()
  // A lone % can not be decoded as part of an address, and must end in a message rather than an
  // error.
  expect(await toldBy(() => scan('起始码', 'https://x.example/?a=100%'))).toBe('请扫描正确的二维码')
  expect(await toldBy(() => scan('起始码', printed('sign=HZ7309&number=B2026')))).toBe('请扫描空白二维码')
  scan('起始码', printed('number=B2026&sign=HZ7303'))
  // Waits until the first code has been taken in as number 3, because the next two scans are
  // judged against it: one is of another series, the other lies before it.
  await vi.waitFor(() => expect(label('扫描起始码 3')).not.toBeNull())
  expect(await toldBy(() => scan('结束码', printed('sign=HZ7304&number=C2026')))).toBe('请扫描同系列空白码')
  expect(await toldBy(() => scan('结束码', printed('sign=HZ7302&number=B2026')))).toBe('请按顺序扫描结束码')
  scan('结束码', printed('sign=HZ7303&number=B2026'))
  await count(1)
  // A new first code drops the last one, so the count falls back to 0 until the end is scanned
  // again.
  scan('起始码', printed('sign=HZ7304&number=B2026'))
  await count(0)
  scan('结束码', printed('sign=HZ7306&number=B2026'))
  await count(3)
  expect(await toldBy(() => app.tap('确定赋码(3)'))).toBe('请将必填项填写完整信息')

  label('农产品类别').click()
  await app.pick('蔬菜')
  // The choice must have arrived in the form, or the tap below would meet the same complaint about
  // required fields again.
  await vi.waitFor(() => expect(label('农产品类别').textContent).toContain('蔬菜'))
  expect(await toldBy(() => app.tap('确定赋码(3)'))).toBe('赋码成功!')
  // Checked before the wait for the next screen, whose own requests could otherwise be the last
  // ones. The signs HZ7304 and HZ7306 are sent as the numbers 4 and 6, and fields left open as
  // empty texts.
  expect(backend.requests.at(-1)!.data).toEqual({
    startSort: 4,
    endSort: 6,
    subjectId: '2001',
    type: '1',
    address: '',
    batchId: '',
    goodsId: '',
    number: 'B2026',
  })
  await vi.waitFor(() => expect(app.route()).toBe(`${folder}/firm/index`))
  const isBlank = async (sign: string) => (await $http.get(suyuanApi.scanQRCodeResult, { sign })).result?.isBlank
  // Both ends of the run are bound and its neighbours are not. HZ7303 was scanned as a first code
  // earlier but is still blank, since that run was never sent.
  expect(await Promise.all(['HZ7303', 'HZ7304', 'HZ7306', 'HZ7307'].map(isBlank))).toEqual([true, false, false, true])
})

test('whoever is signed out signs in before he binds codes', async () => {
  // Takes back the sign-in that is done before each test.
  setStorage('token', '')
  await app.open(`${folder}/tabPage/assignCode`, '获取验证码')
  expect(app.route()).toBe('/pages/login/loginPhone')
})

test('an application for codes names its base and goods, and asks for 5000 at most', async () => {
  await app.open(`${folder}/firm/qrcode/qrcodeAdd?subjectId=2001`, '溯源码申请数量')
  expect(backend.requests.map(({ path }) => path)).not.toContain(suyuanApi.greenHouseDics)
  expect(await toldBy(() => app.tap('发放'))).toBe('基地不能为空')
  const field = await app.type('溯源码申请数量', '6000')
  // The field is corrected once it is left: 6000 becomes 5000.
  field.dispatchEvent(new Event('blur'))
  await vi.waitFor(() => expect(field.value).toBe('5000'))
})

test('goods are registered for an enterprise that is known, and not before all that is required is there', async () => {
  backend.fault('*getMyInfo', { status: 502, times: 1 })
  await app.open(`${folder}/tabPage/productRecord`, '重新加载')
  app.tap('重新加载')
  await app.shown('鹤源禾芷技术股份有限公司')
  await app.type('商品标题', '禾芷嫩芽')
  expect(await toldBy(() => app.tap('添加'))).toBe('请将必填项填写完整信息')
  // Nothing but GET requests shows that the incomplete form was stopped before anything was sent.
  expect(backend.requests.every(({ method }) => method === 'GET')).toBe(true)
})

test('a member who neither grows nor sells signs in and binds nothing; a farmer learns what he lacks for it', async () => {
  // The centre is opened first as the enterprise's user, so that the way back at the end leads to
  // a screen drawn for somebody else.
  await app.open('/pages/index/center', '鹤源禾芷技术股份有限公司')
  openPage(`${folder}/tabPage/assignLogin`)
  await app.shown('我已阅读并同意')
  const [phone, code, agreement] = app.screen().querySelectorAll('input')
  const enter = (field: HTMLInputElement, value: string) => {
    field.value = value
    // Setting the value from a script raises no event, and the form learns of it only through this
    // one.
    field.dispatchEvent(new Event('input'))
  }
  expect(await toldBy(() => app.tap('登录'))).toBe('请阅读并同意用户协议')
  agreement.click()
  enter(phone, '13900000001')
  expect(await toldBy(() => app.tap('登录'))).toBe('请输验证码')
  enter(code, '123456')
  const refusal = '您登录的账号不是企业或农户,不可以进行赋码操作'
  expect(await toldBy(() => app.tap('登录'))).toBe(refusal)
  // A user record with nothing but an id must be refused in the same way as a member of the wrong
  // kind.
  backend.fault(account.getUserInfo, { result: { id: '1' }, times: 1 })
  expect(await toldBy(() => app.tap('登录'))).toBe(refusal)
  expect(app.route()).toBe(`${folder}/tabPage/assignLogin`)

  // The code and the agreement are still in the form from before; only the phone changes.
  enter(phone, '13900000006')
  app.tap('登录')
  await app.shown('暂无主体信息')
  // Chats and comments below ask the phone who he is.
  expect(getStorage('userInfo')).toMatchObject({ phone: '13900000006' })
  await goBack()
  await app.shown('王建国')
  // The centre must have been filled anew for the farmer, without a trace of the enterprise that
  // was signed in before.
  expect(app.screen().textContent).not.toContain('鹤源禾芷')
})
