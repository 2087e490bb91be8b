/*
 * Checks the member's centre: the name, groups and entries that different members get, where the
 * entries lead, and how the screen follows changes made elsewhere or recovers from a failed
 * request. openPage is a mock, so tapping an entry leaves the centre on screen and the route is
 * read from the mock's last call. switchTab stays real, because some tests leave the centre and
 * come back. Rows of the mock back end are edited in place to stand for changes made on other
 * screens.
 */
import '@/pages/index/center.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { enterprises } from '../../backend/data/producers'
import { people } from '../../backend/people'
import { pageChoices, popupChoices } from '@/components/home/releaseChoices'
import { authGroups, type Role } from '@/pages/index/center/authGroups'
import { pagesConfig } from '@/pagesConfig'
import { emitEvent } from '@/platform/events'
import { chooseImages } from '@/platform/media'
import { openPage, switchTab } from '@/platform/pages'
import { buildRoutes } from '@/platform/routes'
import { getStorage, setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

// This replaces the whole module, so chooseImages is the one export that exists during these
// tests. Vitest lifts vi.mock above the imports, which is why the centre gets the mock too.
vi.mock('@/platform/media', () => ({ chooseImages: vi.fn() }))
// Spreads the real module first and then replaces openPage alone; switchTab has to go on working.
vi.mock('@/platform/pages', async (original) => ({ ...(await original<object>()), openPage: vi.fn() }))

const backend = installBackend()
const app = await startApp()

// Forgets the calls of the test before, or opened could return a route from there.
beforeEach(() => void vi.mocked(openPage).mockClear())

/**
 * Signs in by the phone of the person with this username, then waits for shownName. The two differ
 * for a member whom the centre shows under his enterprise.
 */
async function openCentre(username: string, shownName = username) {
  setStorage('token', backend.signIn(people.find((person) => person.username === username)!.phone))
  await app.open('/pages/index/center', shownName)
}

const groups = () => [...app.screen().querySelectorAll('[role=tab]')].map(({ textContent }) => textContent)

/**
 * An entry that opens nothing yields the route of the previous tap in the same test, or undefined
 * if there was none.
 */
function opened(entry: string) {
  app.tap(entry)
  return vi.mocked(openPage).mock.lastCall?.[0]
}

const fillIn = '/pages/fill-in'

// The columns are the username, the name on screen, the group tabs in order, the prefix of the
// profile page and the routes by entry. For example, 'firm' expects a tap on the basic information
// to open firmUserInfo. An empty object checks no entries beyond that one.
test.each([
  ['周晓芸', '周晓芸', ['企业入驻', '农户入驻'], 'common', { 申请入驻: '/pages/login/registerCompany' }],
  [
    '沈鹤年',
    '鹤源禾芷技术股份有限公司',
    ['企业'],
    'firm',
    {
      产品信息填报: `${fillIn}/produce/product/list`,
      经营数据填报: `${fillIn}/produce/manage/list`,
      销售数据填报: `${fillIn}/produce/sell/list`,
    },
  ],
  [
    '何素梅',
    '梅溪食品加工有限公司',
    ['企业'],
    'firm',
    {
      产品信息填报: `${fillIn}/process/product/list`,
      经营数据填报: `${fillIn}/process/manage/list`,
      销售数据填报: `${fillIn}/process/sell/list`,
    },
  ],
  [
    '王建国',
    '王建国',
    ['农户个人'],
    'farm',
    { 经营数据填报: `${fillIn}/farmer/business/farmerBusiness`, 病虫害测报: '/pages/pestControl/index?role=farmer' },
  ],
  ['方秀兰', '竹坞方家生态农场', ['企业', '农户个人'], 'firm', { 信息填报: `${fillIn}/fillList?role=0` }],
  ['陆青山', '青禾优选电子商务有限公司', ['企业'], 'firm', { 产品信息填报: `${fillIn}/fillList?role=1` }],
  ['程远舟', '远舟冷链物流有限公司', ['企业'], 'firm', { 经营数据填报: `${fillIn}/fillList?role=2` }],
  ['吴文博', '吴文博', ['企业入驻', '农户入驻', '会员用户'], 'common', {}],
])('%s is shown as %s with the groups %j', async (username, name, expected, profile, entries) => {
  await openCentre(username, name)
  // The name may be on screen before the groups are, so they are waited for.
  await vi.waitFor(() => expect(groups()).toEqual(expected))
  for (const [entry, route] of Object.entries(entries)) expect(opened(entry)).toBe(route)
  expect(opened('基本信息')).toBe(`/uni_modules/zv-account/pages/${profile}UserInfo`)
})

test('a role record changed elsewhere counts at once, in the name and in the routes', async () => {
  await openCentre('沈鹤年', '鹤源禾芷技术股份有限公司')
  // The first enterprise row belongs to this member. With bulkType '3' the same entry leads to
  // process/product/list, where it led to produce/product/list before.
  Object.assign(backend.rows(enterprises)[0], { enterpriseName: '鹤源禾芷加工厂', bulkType: '3' })
  emitEvent('updateRoleInfo')
  await app.shown('鹤源禾芷加工厂')
  expect(opened('产品信息填报')).toBe(`${fillIn}/process/product/list`)
})

const allRoles = [
  'WLW_ENT',
  'farmer',
  'WLW_GOV_DISTRICT',
  'bchServiceWorker',
  'bch_two_worker',
  'jgcjPerson',
  'jgcjVip',
]
const holding = (...codes: string[]) => codes.map((roleCode) => ({ roleCode, roleName: '' }))

test('every entry and every publishing choice leads to a screen of the app', () => {
  // The configured page paths have no leading slash but the targets do, so one is added for the
  // comparison.
  const screens = new Set(buildRoutes(pagesConfig).map(({ meta }) => `/${meta.pagePath}`))
  // An entry's url may be a function of the role. Each such function is run for these four, among
  // them both sorts of enterprise, so that the branches for type and bulkType are tried.
  const members: Role[] = [{ type: 3 }, { type: 2 }, { type: 1, bulkType: '0' }, { type: 1, bulkType: '3' }]
  // Once without roles and once with all of them, because a visitor gets entries that a member
  // doesn't.
  const entries = [...authGroups([], false), ...authGroups(holding(...allRoles), false)].flatMap(({ auth }) => auth)
  const targets = [...popupChoices(false), ...pageChoices, ...entries].flatMap(({ url }) =>
    typeof url === 'string' ? url : members.map(url),
  )
  // The query is cut off before the lookup: '/pages/pestControl/index?role=farmer' is sought as
  // '/pages/pestControl/index'. Comparing with an empty list makes a failure name the wrong
  // targets.
  expect(targets.filter((target) => !screens.has(target.split('?')[0]))).toEqual([])
})

test('the government-service host shows a part of the entries, each time the same', () => {
  const shown = () =>
    authGroups(holding(...allRoles), true).map(({ name, auth }) => [name, ...auth.map((entry) => entry.name)].join(' '))
  expect(shown().slice(0, 4)).toEqual([
    '企业 惠农金融 区域品牌',
    '农户个人 惠农金融 病虫害测报',
    '政府监管人员 区块链溯源 病虫害测报',
    '飞手 病虫害测报',
  ])
  // Building the groups again must give the same result; filtering a shared list in place would
  // show up here.
  expect(shown()).toEqual(shown())
})

test('a new avatar goes to the member and to his enterprise; a refused one is not shown', async () => {
  await openCentre('沈鹤年', '鹤源禾芷技术股份有限公司')
  const picture = () => app.screen().querySelector('header img')!.getAttribute('src')
  const chooseAvatar = () => {
    // The mocked choice serves one tap, so chooseAvatar sets it up anew each time.
    vi.mocked(chooseImages).mockResolvedValueOnce([new File(['x'], 'me.png')])
    app.screen().querySelector<HTMLElement>('header .avatar')!.click()
  }
  // Changed after the centre has loaded the enterprise: saving the avatar must not write the old
  // contact back.
  Object.assign(backend.rows(enterprises)[0], { contacts: '沈新荷' })
  chooseAvatar()
  await vi.waitFor(() => expect(backend.rows(enterprises)[0].headPhoto).toContain('/files/'))
  expect(backend.rows(enterprises)[0].contacts, 'what another screen has saved meanwhile').toBe('沈新荷')
  const stored = backend.rows(enterprises)[0].headPhoto
  await vi.waitFor(() => expect(picture()).toBe(stored))
  expect(backend.rows(people).find(({ username }) => username === '沈鹤年')!.avatar).toBe(stored)
  expect(getStorage<{ avatar: string }>('userInfo')).toMatchObject({ avatar: stored })

  // The fault meets the member's own update, which comes before the enterprise's.
  backend.fault('*/user-api/update', { code: 500, message: '图片不合规' })
  const edits = () => backend.requests.filter(({ path }) => path === 'enterprise/report/edit').length
  chooseAvatar()
  await vi.waitFor(() => expect(backend.requests.at(-1)?.path).toContain('user-api/update'))
  await vi.waitFor(() => expect(picture()).toBe(stored))
  // The one edit is that of the first avatar; the refused picture must not reach the enterprise.
  expect(edits()).toBe(1)
})

test('a portrait changed among the basic information shows as soon as the member comes back', async () => {
  await openCentre('周晓芸')
  await switchTab('/pages/index/release')
  // Keeps the other stored fields and changes the portrait alone, as a save on another screen
  // would.
  setStorage('userInfo', { ...(getStorage<object>('userInfo') || {}), avatar: '/files/new.png' })
  await switchTab('/pages/index/center')
  await vi.waitFor(() => expect(app.screen().querySelector('header img')!.getAttribute('src')).toBe('/files/new.png'))
})

test('what a member may do is asked again when he comes back after a failure', async () => {
  // Both faults hit one request each, so the first visit fails and the requests made on coming
  // back succeed.
  backend.fault('user-api/getUserRoles', { status: 502, times: 1 })
  backend.fault('nl/cyzt/CxProducer-api/login', { status: 502, times: 1 })
  await openCentre('沈鹤年', '加载失败')
  await switchTab('/pages/index/release')
  await switchTab('/pages/index/center')
  await app.shown('鹤源禾芷技术股份有限公司')
  expect(opened('产品信息填报')).toBe(`${fillIn}/produce/product/list`)
})

test('the middle of the tab bar offers what can be published; a choice closes the offer', async () => {
  await openCentre('周晓芸')
  app.tap('发布')
  await app.shown('拍卖信息')
  // Kept from before the tap, so the same popup can be checked for having closed afterwards.
  const offer = app.screen().querySelector('.release')!
  expect([...offer.querySelectorAll('.choices button')].map(({ textContent }) => textContent.trim())).toEqual([
    '拍卖信息',
    '租赁信息',
    '农机供需',
    '服务发布',
    '共富车间',
  ])
  expect(opened('农机供需')).toBe('/pages/farmMachine/servicePublish')
  await vi.waitFor(() => expect(offer.closest<HTMLElement>('.van-popup')!.style.display).toBe('none'))
})
