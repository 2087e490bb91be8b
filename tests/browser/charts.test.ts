/*
 * Opens pages of the app in a browser and touches their charts, which are found as images by their
 * names. Each case first waits for a text or a shape inside the chart, since nothing can be
 * measured or touched before it is drawn. Swipes start from the measured box, so they do not
 * depend on a fixed place on the screen.
 */
import { expect, test } from 'vitest'
import { phones, swipe } from './support/phone'

const newPhone = phones()

test('a map takes the width of its place and tells what a finger touches', async () => {
  const page = await newPhone({ viewport: { width: 360, height: 740 } })
  await page.goto('./#/uni_modules/app-show/pages/saleLayout/saleLayout')
  const map = page.getByRole('img', { name: '浙江' })
  await map.getByText('新疆').waitFor()
  const drawn = map.locator('svg')
  expect((await drawn.boundingBox())!.width).toBe((await map.boundingBox())!.width)

  await page.setViewportSize({ width: 420, height: 740 })
  // The drawing may follow the new size late, so its width is polled.
  await expect.poll(async () => (await drawn.boundingBox())!.width).toBe((await map.boundingBox())!.width)

  // Force skips the check that the label itself would receive the tap.
  await map.getByText('西藏').tap({ force: true })
  await map
    .locator('div', { hasText: /^数据西藏0$/ })
    .last()
    .waitFor()
})

test('a swipe across a chart leads to its other years, one along the page scrolls the page', async () => {
  const page = await newPhone()
  await page.goto('./#/uni_modules/app-show/pages/planting/plantingDecision')
  const chart = page.getByRole('img', { name: '全国历史产量' })
  await chart.getByText('2013').waitFor()
  const { x, y, width, height } = (await chart.boundingBox())!
  // Runs level from 80 to 10 percent of the width.
  await swipe(page, [x + width * 0.8, y + height / 2], [x + width * 0.1, y + height / 2])
  await chart.getByText('2022').waitFor()

  // The finger goes up by 100 pixels, and the page must follow by more than 50.
  await swipe(page, [x + width / 2, y + height / 2], [x + width / 2, y + height / 2 - 100])
  await expect.poll(async () => (await chart.boundingBox())!.y).toBeLessThan(y - 50)
})

test('a ring names in its middle what a finger touches', async () => {
  const page = await newPhone()
  await page.goto('./#/uni_modules/app-show/pages/planting/plantingDecision')
  const ring = page.getByRole('img', { name: /苗种采购/ })
  await ring.locator('path').first().waitFor()
  const { width, height } = (await ring.boundingBox())!
  await ring.tap({ position: { x: width * 0.9, y: height * 0.4 } })
  const name = ring.locator('svg text', { hasText: '苗种' })
  await name.waitFor()
  // Browsers write the same weight as bold or as 700.
  expect(await name.evaluate((text) => getComputedStyle(text).font)).toMatch(/^(bold|700) 30px/)
})
