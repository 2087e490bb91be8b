/*
 * Tests the machinery board and the map of machines from a fixed position that the browser may
 * already give away. The distance filters depend on that position, so each phone gets it at its
 * creation. On the map, the mark of the user serves as the measure of what part is in view.
 */
import { expect, test, vi } from 'vitest'
import { phones, signIn, swipe, thumb } from './support/phone'

const newPhone = phones()

test('the board is narrowed down to what is near, and a new need joins the earlier ones', async () => {
  const page = await newPhone({ geolocation: { longitude: 120, latitude: 30 }, permissions: ['geolocation'] })
  await signIn(page, '13900000001')
  await page.goto('./#/pages/farmMachine/index')
  const { screen, tap, type } = thumb(page)
  await tap('发布时间 全部时间')
  await tap('距离 全部范围')
  await tap('1~3km')
  // Collapsed and labelled with the choice, the button shows that the list has closed and the
  // filter holds.
  await screen.getByRole('button', { name: '1~3km', expanded: false }).waitFor()

  await screen.getByText('需求', { exact: true }).click()
  await tap('需求发布')
  await type('需求描述', '油菜直播八亩')
  await type('作业位置', '柳岸村村口')
  await tap('发布')
  await screen.getByText('需求发布记录').waitFor()
  await screen.getByText('油菜直播八亩').waitFor()
  await screen.getByText('旋耕整地35亩').waitFor()
})

test('the map of machines stays with the user when a filter changes, and leads back to him', async () => {
  const page = await newPhone({ geolocation: { longitude: 120, latitude: 30 }, permissions: ['geolocation'] })
  await signIn(page, '13900000001')
  await page.goto('./#/pages/farmMachine/deviceSelected')
  const { screen, tap } = thumb(page)
  const user = screen.locator('.leaflet-shadow-pane path')
  // Checking the upper edge is enough here, since the swipe from 700 to 200 pushes the map upwards
  // and the mark out at the top.
  const isInView = async () => (await user.boundingBox())!.y > 0
  await screen.getByAltText('地点').first().waitFor()
  await tap('农机类目')
  await tap('范围筛选')
  await tap('5km以外')
  // Fewer than five markers mean that the filter has worked; looking earlier would test the map
  // before its change.
  await page.waitForFunction(() => document.querySelectorAll('[alt=地点]').length < 5)
  await screen.locator('.mask').waitFor({ state: 'detached' })
  expect(await isInView()).toBe(true)
  await swipe(page, [180, 700], [180, 200])
  await vi.waitFor(async () => expect(await isInView()).toBe(false))
  await tap('定位到我的位置')
  // The map may still be moving after the tap, so the check is repeated until it holds.
  await vi.waitFor(async () => expect(await isInView()).toBe(true))
})
