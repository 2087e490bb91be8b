/*
 * Checks that what a user typed into a form survives a reload of the tab, and that it disappears
 * once it was sent, left behind or belongs to another member. The whole app runs once against a
 * faked back end, and fields are found by their labels. The app writes typed values to
 * `sessionStorage` on `pagehide`, so a test raises that event before it looks there. Most tests
 * open a form, type, leave or reload, and then read what the reopened form shows.
 */
import '@/components/form/form-screen.vue'
import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, reactive } from 'vue'
import { keepTyped } from '@/mixins/keepTyped'
import { closePage, getPages, openPage, pageKey, relaunch } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { followOtherTabs, keepMember } from '@/utils/member'
import { plots } from '../../backend/areas/reporting/farmers'
import { isHidden, startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()

const form = '/pages/fill-in/farmer/breed/add'
/**
 * The back end names this plot 溪边禾芷田, so that name in the field means that nothing typed was put
 * back.
 */
const stored = `${form}?id=7101`

/**
 * Gives undefined when the field is not on the screen, as opposed to an empty string for an empty
 * field.
 */
const field = (label: string) => app.screen().querySelector<HTMLInputElement>(`[aria-label="${label}"]`)?.value
const shows = (label: string, text: string) => vi.waitFor(() => expect(field(label)).toBe(text))

const enter = (phone: string) => keepMember(phone, backend.signIn(phone))

async function open(address: string, text = '地块名称') {
  openPage(address)
  await app.shown(text)
}

/** All that lives on is what the browser keeps for the tab. */
async function reload(address: string, text?: string) {
  // The order matters: the event makes the app write, the copy is taken next, and only then does
  // the relaunch leave the form, which discards what was typed. Putting the copy back restores
  // what a reloaded tab would find.
  dispatchEvent(new Event('pagehide'))
  // The app lives on here, with a history of its own.
  sessionStorage.removeItem('toldPages')
  const kept = { ...sessionStorage }
  await relaunch('/pages/index/release')
  Object.assign(sessionStorage, kept)
  await open(address, text)
}

beforeEach(async () => {
  sessionStorage.clear()
  await relaunch('/pages/index/release')
  enter('13900000006')
})

test('what was typed into a stored record outlasts a reload, and the rest of it is up to date', async () => {
  await open(stored)
  await app.type('地块名称', '东坡地')
  // Changed behind the open form. After the reload the area must come from the back end and the
  // name from the user, so typed fields are kept singly and not as a whole record.
  backend.rows(plots).find(({ id }) => id === '7101')!.plantingArea = '7.50'
  await reload(stored)
  await shows('地块名称', '东坡地')
  await shows('种植面积', '7.50')
  await app.type('种植面积', '8.25')
  // This reload must carry over the name from the first visit as well as the area typed in the
  // second.
  await reload(stored)
  expect([field('地块名称'), field('种植面积')]).toEqual(['东坡地', '8.25'])
  // Another id is another record, so nothing typed for 7101 may appear.
  await reload(`${form}?id=7102`)
  expect(field('地块名称')).not.toBe('东坡地')
})

test('what was sent, or left by the user, is gone', async () => {
  await open(form)
  await app.type('地块名称', '新坡地')
  // Closing the page is the user's own decision to leave, unlike a reload.
  await closePage(getPages().at(-1)!)
  await open(form)
  await shows('地块名称', '')

  await relaunch('/pages/index/release')
  await open(stored)
  await app.type('地块名称', '东坡地')
  app.tap('确定')
  await told('添加成功!')
  // Would write anything still waiting. The search covers the whole storage, so it does not depend
  // on the key used.
  dispatchEvent(new Event('pagehide'))
  expect(JSON.stringify({ ...sessionStorage })).not.toContain('东坡地')
})

test.each([
  ['the same member', '13900000006', '东坡地'],
  ['nobody else', '13900000015', ''],
])('after a sign-in that ran out it waits for %s', async (_, phone, name) => {
  await open(stored)
  await app.type('地块名称', '东坡地')
  // Spoils the token, so that the save sends the user to the sign-in instead of storing anything.
  setStorage('token', 'run out')
  app.tap('确定')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/login/roleSelect'))
  enter(phone)
  await relaunch('/pages/index/release')
  await open(stored)
  await shows('地块名称', name)
})

test('who leaves while it is being saved finds it again if that fails, and only then', async () => {
  // Both answers leave the stored row as it was, the second because it only pretends success. The
  // old name after it therefore shows that the typed one was dropped.
  for (const [fault, name] of [
    [{ code: 500, message: '系统维护中' }, '东坡地'],
    [{ result: null }, '溪边禾芷田'],
  ] as const) {
    await open(stored)
    await app.type('地块名称', '东坡地')
    backend.fault('*plantEdit', fault)
    // The answer is held back so that the form can be closed and opened again while the save is
    // under way. `answer()` then releases it during the second visit, and the third visit shows
    // what is left.
    const answer = backend.hold('*plantEdit')
    app.tap('确定')
    await vi.waitFor(() => expect(backend.requests.at(-1)!.path).toContain('plantEdit'))
    await closePage(getPages().at(-1)!)
    await open(stored)
    await answer()
    await closePage(getPages().at(-1)!)
    await open(stored)
    await shows('地块名称', name)
    await relaunch('/pages/index/release')
  }
})

test('who leaves after an answer that never came finds what he sent, until he leaves that too', async () => {
  // Each round starts with what the one before left. The first types and loses its answer, the
  // second finds the typed name and leaves without a change, and the third sees the back end's
  // name again.
  for (const [name, isLost] of [
    ['溪边禾芷田', true],
    ['东坡地', false],
    ['别人的名字', false],
  ] as const) {
    await open(stored)
    await shows('地块名称', name)
    if (isLost) {
      await app.type('地块名称', '东坡地')
      backend.loseAnswer('*plantEdit')
      app.tap('确定')
      await told('请求失败, 请稍后重试')
      // A third name in the row proves that the next round shows the kept text and not a value
      // read from the back end.
      backend.rows(plots).find(({ id }) => id === '7101')!.massifName = '别人的名字'
    }
    await closePage(getPages().at(-1)!)
  }
})

test('what stands on the screen while somebody else signs in does not wait for him', async () => {
  await open(stored)
  await app.type('地块名称', '东坡地')
  // The member changes while the form is still open, so the text on it belongs to the one before.
  enter('13900000015')
  dispatchEvent(new Event('pagehide'))
  expect(JSON.stringify({ ...sessionStorage })).not.toContain('东坡地')
})

test('a drawn region waits without its picture, which would take the room of all others', async () => {
  const crop = reactive({ region: '', img: '' })
  // The form is mounted outside the page stack, so it is given a page of its own through
  // `pageKey`, with an empty set of `hide` hooks.
  const page = { ...getPages().at(-1)!, hooks: { hide: new Set() } }
  const form = defineComponent(() => (keepTyped([crop]), () => null))
  mount(form, { global: { provide: { [pageKey as symbol]: page } } })
  Object.assign(crop, { region: '三个角', img: 'data:image/png;base64,AAAA' })
  dispatchEvent(new Event('pagehide'))
  const kept = JSON.stringify({ ...sessionStorage })
  expect([kept.includes('三个角'), kept.includes('base64')]).toEqual([true, false])
})

test('nobody else finds it where the phone had ended the tab before he signed in elsewhere', async () => {
  await open(stored)
  await app.type('地块名称', '东坡地')
  dispatchEvent(new Event('pagehide'))
  // The first call finds the same member and must leave the kept text alone; only the second meets
  // a changed one.
  followOtherTabs()
  expect(JSON.stringify({ ...sessionStorage })).toContain('东坡地')
  // Written straight to the storage, as another tab would do it, without going through
  // `keepMember` here. The value is JSON, hence the inner quotes.
  localStorage.setItem('member', '"13900000015"')
  followOtherTabs()
  expect(JSON.stringify({ ...sessionStorage })).not.toContain('东坡地')
})

test('two forms on one page keep what belongs to each, and the one in view stays there', async () => {
  const both = '/pages/pestControl/worker2/plantPrevetion'
  // Both forms have a field with this label, so they can be told apart only by their order.
  const villages = () => [...app.screen().querySelectorAll<HTMLInputElement>('[aria-label="发生地点（村名）"]')]
  const write = (texts: string[]) =>
    villages().forEach((field, form) => {
      field.value = texts[form]
      field.dispatchEvent(new Event('input', { bubbles: true }))
    })
  openPage(both)
  await vi.waitFor(() => expect(villages()).toHaveLength(2))
  write(['柳岸村', '塔下村'])
  app.tap('柑橘黄龙病')
  await reload(both, '加拿大一枝花')
  await vi.waitFor(() => expect(villages().map(({ value }) => value)).toEqual(['柳岸村', '塔下村']))
  // The second form was in view before the reload, so it must be the visible one again.
  expect(villages().map(isHidden)).toEqual([true, false])
})

test('what the screen learns late fills in only what neither the user nor his earlier visit has filled in', async () => {
  const profile = '/uni_modules/app-suyuan/pages/firm/subjectInfo/subjectInfo?subjectId=2001'
  enter('13900000002')
  // Holds the profile back, so the user types before it arrives. The late answer may fill the
  // phone number but not the contact's name.
  const first = backend.hold('*getMySubjectInfo')
  await open(profile, '企业简介')
  await app.type('展示页联系人', '老王')
  await first()
  await vi.waitFor(() => expect(field('联系人联系方式')).not.toBe(''))
  expect(field('展示页联系人')).toBe('老王')
  // Emptying a field counts as typing: after the reload it must stay empty although the back end
  // has a number for it.
  await app.type('联系人联系方式', '')

  const second = backend.hold('*getMySubjectInfo')
  await reload(profile, '企业简介')
  await second()
  expect([field('展示页联系人'), field('联系人联系方式')]).toEqual(['老王', ''])
})

test('what may have arrived goes out again as it was, from whichever visit', async () => {
  const auction = '/uni_modules/app-vavavor/pages/inquiry/auctionRelease'
  const start = () => field('开始时间')
  await open(auction, '开始时间')
  await app.type('商品名称', '紫茎禾芷')
  await vi.waitFor(() => expect(start()).toMatch(/\d/))
  const opened = start()
  // Only `Date` is faked, so the real timers behind `waitFor` keep running. With the clock a
  // minute on, a start time set afresh would differ from the first one.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 60_000 })
  await reload(auction, '开始时间')
  vi.useRealTimers()
  // The start time was never typed but set by the screen, and it is kept too, so a repeated send
  // matches the first.
  expect([field('商品名称'), start()]).toEqual(['紫茎禾芷', opened])
})

test('a record that was handed over counts by its number, whatever else of it has changed', async () => {
  // The whole record travels in the address. A changed `state` gives another address but the same
  // `serialNumber`, so the text comes back; S2 starts empty.
  const film = (state: string) =>
    `/uni_modules/app-IOT/pages/waterDeviceDetail?item=${encodeURIComponent(JSON.stringify({ serialNumber: 'S1', state }))}`
  await open(film('1'), '基本信息')
  await app.type('施肥延时(分钟）', '15')
  await reload(film('0'), '基本信息')
  await shows('施肥延时(分钟）', '15')
  await reload(film('0').replace('S1', 'S2'), '基本信息')
  await shows('施肥延时(分钟）', '')
})

test("of a record that its list hands over, what the user left alone is the newer one's", async () => {
  // The record arrives by an event and not by the address. `reload` cannot send that event, so its
  // steps are repeated by hand below.
  const shop = (shopName: string) =>
    openPage('/pages/fill-in/retailers/info/add').emit('editData', { id: '1', shopName, phone: '13900000031' })
  shop('鹤源店')
  await vi.waitFor(() => expect(field('联系电话')).toBe('13900000031'))
  await app.type('联系电话', '13900000032')
  dispatchEvent(new Event('pagehide'))
  sessionStorage.removeItem('toldPages')
  const kept = { ...sessionStorage }
  await relaunch('/pages/index/release')
  Object.assign(sessionStorage, kept)
  shop('白鹭店')
  await vi.waitFor(() => expect(field('联系电话')).toBe('13900000032'))
  // The name was not touched, so the newer record supplies it, while the typed phone number stays.
  expect(field('店铺名称')).toBe('白鹭店')
})

test('a save that fails late puts nothing old over what was saved since', async () => {
  const answer = backend.hold('*plantEdit')
  // Only the first save is refused, and its answer is held until the second has gone through.
  backend.fault('*plantEdit', { code: 500, message: '系统维护中', times: 1 })
  for (const name of ['旧名地', '新名地']) {
    await open(stored)
    await shows('地块名称', '溪边禾芷田')
    await app.type('地块名称', name)
    app.tap('确定')
    await vi.waitFor(() => expect(backend.requests.at(-1)!.path).toContain('plantEdit'))
    // The first form is closed by hand during its save. The second closes itself on success, which
    // the undefined field shows below.
    if (name === '旧名地') await closePage(getPages().at(-1)!)
  }
  await vi.waitFor(() => expect(field('地块名称')).toBeUndefined())
  // The refusal arrives now and must not bring 旧名地 back over the newer name.
  await answer()
  await open(stored)
  await shows('地块名称', '新名地')
})

test('a tab without room for one form keeps the others', async () => {
  await open(stored)
  await app.type('地块名称', '东坡地')
  dispatchEvent(new Event('pagehide'))
  // Taken before the spy replaces it, so that the other writes still reach the real storage.
  const { setItem } = Storage.prototype
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, key, text) {
    if (text.includes('柳岸')) throw new DOMException('full', 'QuotaExceededError')
    setItem.call(this, key, text)
  })
  openPage(`${form}?id=7102`)
  await vi.waitFor(() => expect(app.route()).toContain('7102'))
  await vi.waitFor(() => expect(field('地块名称')).toBeTruthy())
  await app.type('地块名称', '柳岸')
  // Both forms are open when the tab is hidden. The failed write of the second must not cost the
  // first its text.
  await reload(stored)
  await shows('地块名称', '东坡地')
})
