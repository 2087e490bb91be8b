import { test } from 'vitest'
import { phones, signIn, thumb } from './support/phone'

const newPhone = phones()

test('the board is narrowed down to what is near, and a new need joins the earlier ones', async () => {
  const page = await newPhone({ geolocation: { longitude: 120, latitude: 30 }, permissions: ['geolocation'] })
  await signIn(page, '13900000001')
  await page.goto('./#/pages/farmMachine/index')
  const { screen, tap, type, choose } = thumb(page)
  await choose('全部范围', '1~3km')
  await screen.locator('.pick-field').getByText('1~3km').waitFor()

  await screen.getByText('需求', { exact: true }).click()
  await tap('需求发布')
  await type('需求描述', '油菜直播八亩')
  await type('作业位置', '柳岸村村口')
  await tap('发布')
  await screen.getByText('需求发布记录').waitFor()
  await screen.getByText('油菜直播八亩').waitFor()
  await screen.getByText('水稻收割35亩').waitFor()
})

test('machines beyond the edge of the map come into view with the search that finds them', async () => {
  const page = await newPhone({ geolocation: { longitude: 120, latitude: 30 }, permissions: ['geolocation'] })
  await signIn(page, '13900000001')
  await page.goto('./#/pages/farmMachine/deviceSelected')
  const { screen, tap } = thumb(page)
  await screen.getByAltText('地点').first().waitFor()
  await tap('范围筛选')
  await screen.getByText('5km以外').click()
  await page.waitForFunction(() => {
    const places = [...document.querySelectorAll('[alt=地点]')].map((marker) => marker.getBoundingClientRect())
    return places.length < 5 && places.some(({ x, y }) => x > 0 && x < innerWidth && y > 0 && y < innerHeight)
  })
})
