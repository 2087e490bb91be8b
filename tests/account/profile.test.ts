/*
 * Opens the profile screens for different members and follows each change from the field to the
 * request and on to the back end's row. Much of it is about saves that are slow, refused or cut
 * off, and about what the screen, the row and storage hold afterwards. Before every test a farmer
 * is signed in; a test about someone else signs in again before opening its screen.
 */
import '@/pages/login/roleSelect.vue'
import '@/uni_modules/zv-account/pages/commonUserInfo.vue'
import '@/uni_modules/zv-account/pages/farmUserInfo.vue'
import '@/uni_modules/zv-account/pages/firmUserInfo.vue'
import '@/uni_modules/zv-account/pages/setNickname.vue'
import '@/uni_modules/zv-account/pages/userInfo.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { enterprises, farmers } from '../../backend/data/producers'
import { onceEvent } from '@/platform/events'
import { feedback } from '@/platform/feedback'
import { closePage, getPages, openPage, relaunch } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const pages = '/uni_modules/zv-account/pages'

const signIn = (phone: string) => setStorage('token', backend.signIn(phone))
/**
 * Looks the row up at each call, so an expectation sees what has been saved by then.
 */
const farmer = () => backend.rows(farmers)[0]
const asked = (path: string) => backend.requests.filter((request) => request.path.endsWith(path))
/**
 * The bodies of all edit requests so far, refused ones included, which is why their number tells
 * how often the screen tried.
 */
const saves = () => asked('farmer/report/edit').map(({ data }) => data)

beforeEach(() => signIn('13900000006'))

test('a new nickname is saved once and outlives a slow save, a reload and the next save', async () => {
  await app.open(`${pages}/farmUserInfo`, '王建国')
  app.tap('王建国')
  await vi.waitFor(() =>
    expect(app.screen().querySelector<HTMLInputElement>('[aria-label=昵称]')!.value).toBe('王建国'),
  )
  await app.type('昵称', '王大国')
  // Only the first save is slow. The new name must show, and exactly one request may have gone
  // out, carrying the whole record with the wife's name and not just the changed field.
  backend.fault('farmer/report/edit', { delay: 60, times: 1 })
  app.tap('确定')
  await app.shown('王大国')
  expect(saves()).toEqual([expect.objectContaining({ id: '3001', farmerName: '王大国', wifeName: '李桂香' })])

  ;(await app.type('详细地址', '下塘村五组1号')).dispatchEvent(new Event('blur'))
  // This second save sends the record again. Built from the data loaded at the start, it would put
  // 王建国 back.
  await vi.waitFor(() => expect(farmer()).toMatchObject({ farmerName: '王大国', address: '下塘村五组1号' }))
})

test('a refused choice is not shown; a refused text stays and goes with the next save', async () => {
  await app.open(`${pages}/farmUserInfo`, '配偶姓名')
  // Two refusals: the first meets the choice, the second the address. The third save goes through.
  backend.fault('farmer/report/edit', { code: 500, message: '保存失败', times: 2 })
  app.tap('已婚')
  feedback.actionSheet!.choose(0)
  await told('保存失败')
  // The field for the spouse disappears only for an unmarried farmer, so its presence shows that
  // the refused choice was not taken over.
  expect(app.screen().textContent).toContain('配偶姓名')

  const address = await app.type('详细地址', '新地址')
  address.dispatchEvent(new Event('blur'))
  // Waits for the second request so that the refusals are used up before the choice is made again.
  await vi.waitFor(() => expect(saves()).toHaveLength(2))
  app.tap('已婚')
  feedback.actionSheet!.choose(0)
  await vi.waitFor(() => expect(app.screen().textContent).not.toContain('配偶姓名'))
  expect(address.value).toBe('新地址')
  // The third save brings along the address that was refused before, and the wife's name stays in
  // the record although its field is hidden.
  expect(farmer()).toMatchObject({ maritalStatus: '未婚', wifeName: '李桂香', address: '新地址' })
})

test.each([
  ['the sign-in has run out', { code: 500, message: 'Token失效，请重新登录' }],
  ['the connection breaks', { status: 502 }],
])('a text that was left as %s is saved when its owner comes back', async (_, fault) => {
  await app.open(`${pages}/farmUserInfo`, '配偶姓名')
  // The answer is held back so that the page is already closed when the failure arrives. The text
  // then has to be kept outside the page until the owner opens the profile again.
  const answer = backend.hold('farmer/report/edit')
  backend.fault('farmer/report/edit', { ...fault, times: 1 })
  ;(await app.type('配偶姓名', '李晓兰')).dispatchEvent(new Event('blur'))
  await vi.waitFor(() => expect(saves()).toHaveLength(1))
  await closePage(getPages().at(-1)!)
  await answer()
  // Proves that the failed save changed nothing, so the new name found below can only come from a
  // later request.
  expect(farmer().wifeName).toBe('李桂香')
  signIn('13900000006')
  await app.open(`${pages}/farmUserInfo`, '配偶姓名')
  await vi.waitFor(() => expect(farmer().wifeName).toBe('李晓兰'))
  expect(app.screen().querySelector<HTMLTextAreaElement>('[aria-label=配偶姓名]')!.value).toBe('李晓兰')
})

test('who shows the role elsewhere hears of the closed profile only when its last save is done', async () => {
  await relaunch('/pages/index/release')
  openPage(`${pages}/farmUserInfo`)
  await app.shown('王建国')
  backend.fault('farmer/report/edit', { delay: 60, times: 1 })
  ;(await app.type('详细地址', '迟到的地址')).focus()
  // The address is read at the moment of the event. If the event came before the slow save was
  // done, this would give the old address. The field still has the focus, so leaving the page has
  // to save it.
  const heard = new Promise<string>((resolve) => onceEvent('updateRoleInfo', () => resolve(farmer().address)))
  history.back()
  expect(await heard).toBe('迟到的地址')
})

test('an enterprise that registered without a licence is told so', async () => {
  signIn('13900000002')
  backend.rows(enterprises)[0].photo = ''
  await app.open(`${pages}/firmUserInfo`, '点击预览')
  app.tap('点击预览')
  expect([feedback.preview, feedback.toast?.title]).toEqual([undefined, '暂无营业执照'])
})

test('the profile by role is empty for a member without one, who is remembered all the same', async () => {
  signIn('13900000012')
  await app.open(`${pages}/userInfo`, '用户资料')
  await vi.waitFor(() => expect(getStorage('userInfo')).toMatchObject({ type: 3, username: '吴文博' }))
  await app.shown('暂无内容')
  // Without a role there is no farmer to load, so that request must not be sent at all.
  expect(asked('getLoginFarmer')).toEqual([])
})

test('a member without a role changes the nickname in his own record', async () => {
  signIn('13900000012')
  await app.open(`${pages}/commonUserInfo`, '行情通文博')
  app.tap('行情通文博')
  await vi.waitFor(() => app.type('昵称', '文博'))
  app.tap('确定')
  await vi.waitFor(() => expect(getStorage('userInfo')).toMatchObject({ nickname: '文博', phone: '13900000012' }))
})

// The state is given as a number and, in the last row, as text; both 2 and '3' lead to the form,
// while 0 and 1 lead to a screen with title and message.
test.each([
  [0, '/subjectEnterStatus?title=审核中&message=由后台人员进行审核，审核通过会有信息提醒！'],
  [1, '/subjectEnterStatus?title=已入驻&message=恭喜您已经成功入驻！'],
  [2, '/subjectEnter'],
  ['3', '/subjectEnter'],
])('the entry state %j leads to %s', async (state, target) => {
  await app.open(`${pages}/commonUserInfo`, '13900000006')
  backend.fault('*/getApplyForState', { result: { state } })
  app.tap('查询是否已入驻')
  // The expected addresses are written in plain Chinese, so the route is decoded before it is
  // compared.
  await vi.waitFor(() => expect(decodeURIComponent(app.route())).toBe(pages + target))
})

test('a log-out forgets the member but not how he signed in; a lost connection logs nobody out', async () => {
  backend.fault('*/getLoginFarmer', { status: 502 })
  await app.open(`${pages}/farmUserInfo`, '加载失败')
  setStorage('redirect', '/pages/index/star')
  setStorage('ZVSearchKey', ['大棚出租'])
  setStorage('userRole', 4)
  const logout = (confirm: boolean) =>
    vi.waitFor(() => {
      app.tap('退出登录')
      feedback.modal!.answer({ confirm, cancel: !confirm })
    })
  await logout(false)
  expect(asked('/logout')).toEqual([])

  feedback.toast = undefined
  // A broken connection says nothing about the session, so the token stays. The refusal with code
  // 500 further down is a real answer from the back end and does end the login here.
  backend.fault('*/logout', { status: 502, times: 1 })
  await logout(true)
  await told('服务器出错，请稍后重试')
  expect(getStorage('token')).not.toBe('')

  backend.fault('*/logout', { code: 500, message: '会话已结束' })
  await logout(true)
  await told('退出登录成功')
  // The whole of storage is compared: token, redirect and search words are gone, and only the role
  // is left.
  expect({ ...localStorage }).toEqual({ userRole: '4' })
  // The way to the role screen may take longer than the one second that waitFor allows by default.
  await vi.waitFor(() => expect(app.route()).toBe('/pages/login/roleSelect'), 3000)
})
