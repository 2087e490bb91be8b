/*
 * Plays through news, map, service list and films as a thumb would, and checks that the screens
 * keep up. Where timing or content matters, the tests step in at the network: they count requests,
 * plant an answer in the back end or hold a file back.
 */
import { expect, test } from 'vitest'
import { phones, signIn, swipe } from './support/phone'

const newPhone = phones()

test('the industry news turn page by page under the thumb, and the tabs keep step', async () => {
  const page = await newPhone()
  await signIn(page, '13900000001')
  await page.goto('./#/pages/index/serve/industryInformation')
  // The locator fits only a selected tab, so waiting for it means waiting for the selection.
  const tab = (name: string) => page.getByRole('tab', { name, exact: true, selected: true })
  const heading = (name: string) => page.getByRole('heading', { name, exact: true, level: 1 })
  await heading('产业资讯').waitFor()
  await page.getByText('紫茎禾芷喜获丰收').filter({ visible: true }).waitFor()
  // A page that waits takes no swipe.
  await page.getByText('加载中').waitFor({ state: 'detached' })

  await swipe(page, [330, 500], [60, 500])
  await tab('病虫害技术').waitFor()
  await heading('病虫害技术').waitFor()

  // The tabs on the way to a far one load nothing.
  const modules: string[] = []
  // Listening starts after the swipe, so only the jump to the far tab is counted. From
  // `module/get?id=42` the pattern takes 42; other requests give undefined and are passed over.
  page.on('request', (request) => {
    const id = /module\/get\?id=(\d+)/.exec(request.url())?.[1]
    if (id) modules.push(id)
  })
  await page.getByRole('tab', { name: '政策法规' }).click()
  await heading('政策法规').waitFor()
  expect(modules).toHaveLength(1)
  await page.getByText('农业机械购置补贴实施细则').waitFor()
})

test('the nearby card closes when the user moves the map, and a marker opens it again', async () => {
  const page = await newPhone({ geolocation: { longitude: 119.995, latitude: 30.002 }, permissions: ['geolocation'] })
  await signIn(page, '13900000001')
  await page.goto('./#/pages/index/nearby')
  const card = page.locator('.nearby .card')
  await page.getByRole('button', { name: '水电维修' }).click()
  await card.getByText('水电维修').waitFor()
  await swipe(page, [190, 400], [190, 460])
  await card.waitFor({ state: 'detached' })
  await page.locator('.leaflet-marker-icon').first().click()
  await card.getByText('水电维修').waitFor()
})

test('services go on after a page that holds only what this edition leaves out', async () => {
  const page = await newPhone()
  // The planted first page is full but holds nothing to show, and `pages: 2` says that more
  // follows. A publisher can appear only if the list asks on by itself.
  const records = Array.from({ length: 10 }, (_, index) => ({ id: `${index}`, introduction: '上门开锁' }))
  const path = 'vovi/cxVoviFwtjService-api/page'
  await page.request.post('./api/development/faults', { data: { path, result: { records, pages: 2 }, times: 1 } })
  await page.goto('./#/uni_modules/app-vavavor/pages/serve/life')
  await page.getByText('发布人').first().waitFor()
})

test('a film that the user swipes past before it has come leaves the next one playing', async () => {
  const page = await newPhone()
  await signIn(page, '13900000001')
  // A handler that neither answers nor continues leaves the request open, so no film ever arrives.
  await page.route('**/*.mp4*', () => {})
  const counted = page.waitForResponse(/addPlay/)
  await page.goto('./#/uni_modules/zv-publicbrand/pages/nvueSwiper?initIndex=0')
  const films = page.locator('.player video')
  // A video counts as not paused once play has been asked for, even without data, so this works
  // although the films are held back.
  const plays = (place: number) =>
    expect.poll(() => films.nth(place).evaluate((film) => !Reflect.get(film, 'paused')), { timeout: 10000 })
  await plays(0).toBe(true)
  // Until the start has been counted, the screen takes no swipe.
  await counted
  await page.getByRole('status').waitFor({ state: 'detached' })
  await swipe(page, [150, 600], [150, 100])
  await plays(1).toBe(true)
  expect(await page.getByRole('button', { name: '播放' }).count()).toBe(0)
})
