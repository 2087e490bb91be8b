/*
 * Drives the built app in a phone-sized Chromium and checks what a reload, an ended sign-in, a
 * missing network or another tab does to open screens and half-filled forms. Each test takes its
 * own phone, so storage starts empty, while the server behind it is shared by the tests here.
 * `drawOverReload` and `choosePlaceOverReload` bring a page to the same awkward point: a map on
 * top, and beneath it a form whose running state a reload has ended. The tests then finish on the
 * map and look at what reaches the form or the back end.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { phones, signIn, thumb } from './support/phone'

/**
 * Registers the hooks that start and stop browser and server, so it has to run at the top of the
 * file and not inside a test.
 */
const newPhone = phones()

test('what a screen was told by the one beneath outlives a reload', async () => {
  const page = await newPhone()
  const { screen, tap, type } = thumb(page)
  const name = screen.getByLabel('姓名', { exact: true })
  await signIn(page, '13900000006')
  await page.goto('./#/pages/fill-in/farmer/family/farmerFamily')
  await screen.getByRole('button', { name: '编辑' }).first().tap()
  // The field is polled because `inputValue` gives whatever stands there at the moment, which may
  // still be empty while the record loads.
  await expect.poll(() => name.inputValue()).toBe('王建国')
  await page.reload()
  await expect.poll(() => name.inputValue()).toBe('王建国')
  await type('姓名', '王大国')
  await tap('确定')
  await screen.getByText('王大国').waitFor()
  // `count` doesn't wait, so the new name must be on screen first. Three buttons show that saving
  // changed a row of the list and added none.
  expect(await screen.getByRole('button', { name: '编辑' }).count()).toBe(3)

  await page.goto('./#/pages/index/index')
  await screen.locator('.floor-broadcast .title').first().tap()
  await screen.getByText('加固大棚').waitFor()
  await page.reload()
  await screen.getByText('加固大棚').waitFor()

  await page.goto('./#/pages/minePages/applicationHistory')
  await screen.getByText('已评价').first().tap()
  await tap('查看评价')
  // The wait in the second round proves the first reload; the second reload is proved by the
  // button and the list after the loop. What was handed over must therefore survive being
  // restored, not just one reading.
  for (let times = 0; times < 2; times++) {
    await screen.getByText('整体评价').waitFor()
    await page.reload()
  }
  await tap('返回')
  await screen.getByText('评分').waitFor()
  await screen.getByText('王建国').waitFor()
})

/** The back end takes the present sign-in no longer; the app learns of it by its next question. */
const endSession = (page: Page) =>
  page.evaluate(() => {
    // The token is stored as JSON, quotes included, so the header needs the parsed string. Calling
    // the address directly leaves the stored token in place, and the app still takes itself for
    // signed in.
    const token = JSON.parse(localStorage.token as string) as string
    return fetch('./api/module/default/member/portal/user-api/logout', { headers: { 'X-Access-Token': token } })
  })

/** Marks three corners on the map of a stored plot, whose form a reload ends then. */
async function drawOverReload(page: Page) {
  const { screen, type } = thumb(page)
  const name = screen.getByLabel('地块名称', { exact: true })
  await page.goto('./#/pages/fill-in/farmer/breed/add?id=7101')
  // Typing waits for the stored name, since an answer that came later could overwrite the new one.
  await expect.poll(() => name.inputValue()).not.toBe('')
  await type('地块名称', '东坡地')
  await screen.locator('.planting-region').tap()
  const map = screen.locator('.map-view')
  await map.locator('.leaflet-tile-loaded').first().waitFor()
  // An element that isn't visible has no box; without this wait the `!` below could hide a null.
  await expect.poll(() => map.boundingBox()).not.toBeNull()
  const { x, y, width, height } = (await map.boundingBox())!
  // The corners are shares of the map's box, so they fit whatever size it has. On a map 375 wide
  // that starts at x 0, they lie at 75, 262.5 and 225.
  for (const [corner, [right, down]] of [
    [0.2, 0.2],
    [0.7, 0.2],
    [0.6, 0.5],
  ].entries()) {
    const spot = [x + right * width, y + down * height] as const
    // Two taps on one spot set a single corner: three such pairs must end as exactly three points
    // in the saved plot. The marker is awaited before the next pair; `nth` counts from zero, so
    // corner 2 waits for the third.
    await page.touchscreen.tap(...spot)
    await page.touchscreen.tap(...spot)
    await map.locator('.leaflet-marker-icon').nth(corner).waitFor()
  }
  await page.reload()
  // The third marker shows that the map has its drawing back, which callers rely on when they
  // finish the selection at once.
  await map.locator('.leaflet-marker-icon').nth(2).waitFor()
}

test('a plot drawn on a map reaches the form that a reload had ended beneath it', async () => {
  const page = await newPhone()
  const { screen, tap } = thumb(page)
  const name = screen.getByLabel('地块名称', { exact: true })
  await signIn(page, '13900000006')
  await drawOverReload(page)
  await tap('框选区域')
  await tap('完成选择')
  // The draft name has to return, not the one the record was loaded with, so this also shows that
  // the form kept its unsaved text.
  await expect.poll(() => name.inputValue()).toBe('东坡地')
  // Listening starts before the tap, because a request already sent would not be noticed; the
  // promise is awaited only afterwards.
  const saved = page.waitForRequest(/plantEdit/)
  await tap('确定')
  const { massifName, plantingRegion } = (await saved).postDataJSON() as {
    massifName: string
    plantingRegion: object[]
  }
  // One region with exactly three points is required. Their coordinates stay open, as they depend
  // on the map's size and position.
  expect([massifName, plantingRegion]).toEqual(['东坡地', [{ points: Array(3).fill(expect.anything()) }]])
})

// The columns are the title's ending, who signs in afterwards, the plot name expected then, and
// the number of region pictures. The first row returns to the drawing's owner, the second brings
// in another member.
test.each([
  ['for the same member, in its own form', '13900000006', '东坡地', 1],
  ['for nobody else', '13900000007', '', 0],
])('where the sign-in has run out meanwhile it waits %s', async (_, phone, name, pictures) => {
  const page = await newPhone()
  const { screen, tap } = thumb(page)
  const plot = './#/pages/fill-in/farmer/breed/add?id='
  const picture = screen.locator('.planting-region > img')
  await signIn(page, '13900000006')
  await drawOverReload(page)
  await tap('框选区域')
  // The session ends with the drawing still on the map, so that handing it over is what runs into
  // the refusal and leads to the login.
  await endSession(page)
  await tap('完成选择')
  await page.waitForURL(/#\/pages\/login/)

  await signIn(page, phone)
  // The tab's session storage lasts through the login, so a drawing kept for its owner must still
  // be there, and for another member it must be gone. A count of 1 expects true, 0 expects false.
  expect(await page.evaluate(() => JSON.stringify(sessionStorage).includes('polygon'))).toBe(pictures > 0)
  // Another plot of the same kind is opened first: the waiting drawing must not land there, nor be
  // used up by the visit. Its region is awaited because `count` would give 0 on a screen not yet
  // drawn.
  await page.goto(`${plot}7102`)
  await screen.locator('.planting-region').waitFor()
  expect(await picture.count()).toBe(0)
  await page.goto(`${plot}7101`)
  await expect.poll(() => screen.getByLabel('地块名称', { exact: true }).inputValue()).toBe(name)
  await expect.poll(() => picture.count()).toBe(pictures)
})

test('a name given after a reload is saved once its owner has signed in again', async () => {
  const page = await newPhone()
  const { screen, tap } = thumb(page)
  const profile = './#/uni_modules/zv-account/pages/farmUserInfo'
  await signIn(page, '13900000006')
  await page.goto(profile)
  await screen.getByRole('button', { name: /^昵称/ }).tap()
  const name = screen.getByLabel('昵称', { exact: true })
  await name.waitFor()
  await page.reload()
  await name.fill('溪边老王')
  // Ending the session between typing and saving makes the save itself the refused request. The
  // name is never typed again, so its appearance on the profile can only come from what was kept.
  await endSession(page)
  await tap('确定')
  await page.waitForURL(/#\/pages\/login/)
  await signIn(page, '13900000006')
  await page.goto(profile)
  await screen.getByText('溪边老王').waitFor()
})

test('a screen that could not come opens on another try, once the network is back', async () => {
  const page = await newPhone()
  // It would come ahead of the tap.
  await page.route(/release-popup/, (route) => route.abort())
  await signIn(page, '13900000006')
  const again = page.getByRole('button', { name: '重试' })
  // Changing only the hash keeps the loaded document, which could not be fetched anew while
  // offline. `void` keeps the assigned text from being returned.
  const open = (path: string) => page.evaluate((path) => void (location.hash = path), path)

  await page.context().setOffline(true)
  await page.getByRole('button', { name: '发布', exact: true }).click()
  await thumb(page).says('没有打开，请检查网络')
  await open('/pages/marketPrice/user/index')
  await again.waitFor()
  await page.context().setOffline(false)
  await page.unroute(/release-popup/)
  await again.click()
  await page.getByText('新闻资讯').waitFor()
  await page.goBack()
  await page.getByRole('button', { name: '发布', exact: true }).click()
  await page.getByRole('dialog', { name: '发布' }).waitFor()

  // A newer version of the app has taken its files away.
  await page.route(/assets\/.*\.js/, (route) => route.fulfill({ status: 404 }))
  await open('/uni_modules/zv-weather/pages/index')
  await again.waitFor()
  await page.unroute(/assets\/.*\.js/)
  await again.click()
  await page.getByText('设备监测').waitFor()
  await again.waitFor({ state: 'detached' })

  // What a tap brings up is asked for ahead of it; where that has failed, the tap starts the app anew.
  const days = page.getByRole('button', { name: '开始日期' })
  await page.route(/day-calendar/, (route) => route.fulfill({ status: 404 }))
  // The listener must be in place before the screen is opened. Awaiting it here would hang, since
  // the event is only caused by the next line.
  const lost = page.evaluate(() => new Promise((heard) => addEventListener('vite:preloadError', () => heard(0))))
  await open('/pages/pestControl/farmer/noticeList')
  await lost
  await page.unroute(/day-calendar/)
  const calendar = page.waitForResponse(/day-calendar.*js/)
  // The wait for `load` is set up before the tap that causes it; the other way round, a quick
  // restart could be missed.
  await Promise.all([page.waitForEvent('load'), days.tap()])
  // The calendar's code must have arrived whole before scripts are blocked again. The dialog then
  // opens with no script to be had, which proves it was fetched ahead of the tap.
  await (await calendar).finished()
  await page.route(/assets\/.*\.js/, (route) => route.fulfill({ status: 404 }))
  await days.tap()
  await page.getByRole('dialog').getByText('取消').waitFor()
  await page.unroute(/assets\/.*\.js/)

  // Only what draws the floors of the home tab is missing, or the map of a page.
  for (const [part, path, retry] of [
    ['floor-broadcast', '/pages/index/index', '重新加载'],
    ['leaflet-tile', '/uni_modules/app-show/pages/suitability', '重试'],
  ]) {
    await page.route(/assets\/.*\.js/, async (route) => {
      // The real file is fetched and searched for the part's name, so the right chunk is found by
      // its content, whatever the build calls it. Other scripts pass unchanged.
      const response = await route.fetch()
      const isMissing = (await response.text()).includes(part)
      await route.fulfill(isMissing ? { status: 404 } : { response })
    })
    // Going from one hash to another would keep the document and its loaded modules, and nothing
    // would be requested. The blank page forces a fresh start.
    await page.goto('about:blank')
    await page.goto(`./#${path}`)
    const load = page.getByRole('button', { name: retry })
    await load.waitFor()
    // Files that are still on their way would otherwise be answered twice.
    await page.unrouteAll({ behavior: 'wait' })
    await load.click()
    await page.locator(`.${part}`).first().waitFor()
  }
})

test('an answer that was lost keeps no later visit waiting', async () => {
  const page = await newPhone()
  await signIn(page, '13900000006')
  const lost = { path: 'farmer/report/getLoginFarmer', silent: true, times: 1 }
  await page.request.post('./api/development/faults', { data: lost })
  const profile = './#/uni_modules/zv-account/pages/farmUserInfo'
  const asked = page.waitForRequest(/getLoginFarmer/)
  await page.goto(profile)
  // The first visit has to use up the single fault before it is left; otherwise the second visit
  // might meet it.
  await asked
  await page.goBack()
  await page.goto(profile)
  await page.getByText('380102197203152316').waitFor({ timeout: 10_000 })
})

test('tabs follow the one in which somebody else has signed in, and only then', async () => {
  const first = await newPhone()
  await signIn(first, '13900000006')
  // A page of the same context shares local storage with the first, as tabs of one browser do.
  const second = await first.context().newPage()
  await second.goto('./')
  const started: (typeof first)[] = []
  // Both tabs have loaded by now, so only later restarts are noted. The same member signing in
  // again must add none, another member exactly one, in the first tab.
  for (const tab of [first, second]) tab.on('load', () => started.push(tab))
  await signIn(second, '13900000006')
  await first.goto('./#/uni_modules/zv-account/pages/farmUserInfo')
  await first.getByText('380102197203152316').waitFor()

  await signIn(second, '13900000002')
  await first.waitForURL(/#\/pages\/index\/index/)
  await first.getByRole('button', { name: '我的', exact: true }).click()
  await first.getByText('鹤源禾芷技术股份有限公司').waitFor()
  expect(started).toEqual([first])

  // The browser reports a storage change to the other tabs, not to the one that made it, so the
  // first tab can learn of the removal without a request.
  await second.evaluate(() => ['token', 'userInfo', 'member'].forEach((key) => localStorage.removeItem(key)))
  await first.waitForURL(/#\/pages\/login/)
})

/**
 * The position alone isn't enough: without the permission the page would be refused it.
 */
const inTown = { geolocation: { longitude: 120, latitude: 30 }, permissions: ['geolocation'] }

/** Opens the map of a form, ends the form beneath by a reload, and chooses the first place. */
async function choosePlaceOverReload(page: Page) {
  const { screen, tap } = thumb(page)
  await tap('在地图上选择')
  await screen.locator('.place').first().waitFor()
  await page.reload()
  await screen.locator('.place').first().tap()
  await tap('确定')
}

test.each([
  ['workBridge/release', '姓名', '家庭住址'],
  ['inquiry/auctionRelease', '商品名称', '地址'],
  ['serve/release', '联系人', '位置'],
])('%s has its text and its place after a reload beneath the map', async (form, line, place) => {
  const page = await newPhone(inTown)
  const { screen, type } = thumb(page)
  await signIn(page, '13900000006')
  await page.goto(`./#/uni_modules/app-vavavor/pages/${form}`)
  await type(line, '溪边禾芷')
  await choosePlaceOverReload(page)
  // The lookahead rejects a field that still shows its prompt: 「地址 请选择…」 doesn't match, while 「地址
  // 」 followed by a place does.
  await screen.getByRole('button', { name: new RegExp(`^${place} (?!请选择)`) }).waitFor()
  expect(await screen.getByLabel(line, { exact: true }).inputValue()).toBe('溪边禾芷')
})

test('a place chosen over a reload lands in its field though rows above it have come and gone, and goes with the form', async () => {
  const page = await newPhone(inTown)
  const { screen, tap, type } = thumb(page)
  const place = screen.getByLabel('设备位置', { exact: true })
  await signIn(page, '13900000006')
  // Visiting the list first gives the form a screen to go back to, which 返回 needs further down.
  await page.goto('./#/pages/farmMachine/index')
  await page.goto('./#/pages/farmMachine/servicePublish')
  const mode = (name: string) => screen.getByRole('radio', { name }).tap()
  // Switching there and back changes the rows before the map opens. The switch to 预设 after the
  // reload does it again, now with hand-typed text that must stay in its field.
  await mode('预设')
  await mode('面议')
  await choosePlaceOverReload(page)
  await expect.poll(() => place.inputValue()).not.toBe('')
  await type('设备位置', '柳岸村村口')
  await mode('预设')
  await type('金额', '200')
  expect(await place.inputValue()).toBe('柳岸村村口')
  await tap('返回')
  await page.waitForURL(/farmMachine\/index/)
  await place.waitFor({ state: 'detached' })
  await page.goto('./#/pages/farmMachine/servicePublish')
  await place.waitFor()
  expect(await place.inputValue()).toBe('')
})

test('a form that the phone ends in the background without a word stays the form of its record', async () => {
  const page = await newPhone()
  const { screen, type } = thumb(page)
  const name = screen.getByLabel('姓名', { exact: true })
  // An init script runs before the app's own, so this listener comes first and keeps later
  // `pagehide` listeners on the window from being called. The app can't rely on that event to
  // store the draft.
  await page.addInitScript(() => addEventListener('pagehide', (event) => event.stopImmediatePropagation()))
  await signIn(page, '13900000006')
  await page.goto('./#/pages/fill-in/farmer/family/farmerFamily')
  await screen.getByRole('button', { name: '编辑' }).first().tap()
  await expect.poll(() => name.inputValue()).not.toBe('')
  await type('姓名', '王小国')
  // The event is only imitated and `visibilityState` doesn't change with it. It bubbles as the
  // real one does, so listeners on the window hear it too.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange', { bubbles: true })))
  await page.reload()
  await expect.poll(() => name.inputValue()).toBe('王小国')
  const saved = page.waitForRequest(/edit/i)
  await thumb(page).tap('确定')
  // The pattern needs at least one character, so an empty id fails: the restored form must change
  // its record and not create another.
  expect((await saved).postDataJSON()).toMatchObject({ id: expect.stringMatching(/./) as string, workName: '王小国' })
})

test('a form that a reload has closed beneath is as new once the user has left past it', async () => {
  const page = await newPhone(inTown)
  const { screen, tap, type } = thumb(page)
  const need = screen.getByLabel('需求描述', { exact: true })
  await signIn(page, '13900000006')
  await page.goto('./#/pages/farmMachine/needsPublish')
  await type('需求描述', '油菜直播八亩')
  await tap('在地图上选择')
  await screen.locator('.place').first().waitFor()
  await page.reload()
  await screen.locator('.place').first().waitFor()
  // The address leads straight from the map to the home tab, so the form beneath is never returned
  // to and its draft must not wait for the next visit.
  await page.goto('./#/pages/index/index')
  await screen.getByRole('button', { name: '我的', exact: true }).waitFor()
  await page.goto('./#/pages/farmMachine/needsPublish')
  await need.waitFor()
  expect(await need.inputValue()).toBe('')
})
