/*
 * Slows down pictures and news on the home tab, records layout shifts meanwhile and expects none
 * among the page's floors.
 */
import { expect, test } from 'vitest'
import { phones } from './support/phone'

const newPhone = phones()

test('the home tab takes its shape before its pictures and news arrive, so nothing jumps', async () => {
  const page = await newPhone({ viewport: { width: 375, height: 1500 } })
  await page.route(/static\/picture|news-api/, async (route) => {
    // The delay lets the page be laid out before the content comes; a fast answer could hide a
    // jump.
    await new Promise((resolve) => setTimeout(resolve, 300))
    await route.continue()
  })
  // Installed ahead of the app's own scripts, so that the earliest shifts are recorded too.
  await page.addInitScript(() => {
    const jumps: string[] = []
    Object.assign(window, { jumps })
    const observer = new PerformanceObserver((list) => {
      for (const { sources } of list.getEntries() as (PerformanceEntry & { sources: { node?: Node }[] })[]) {
        // A shift can name text or removed nodes; these and elements other than floors add nothing
        // to the list.
        jumps.push(
          ...sources.flatMap(({ node }) => (node instanceof Element && node.matches('.floor') ? node.className : [])),
        )
      }
    })
    observer.observe({ type: 'layout-shift', buffered: true })
  })
  await page.goto('./#/pages/index/index')
  await page.getByText('高质量发展三年行动方案').waitFor()
  await page.waitForFunction(() => [...document.images].every((image) => image.complete))
  // Gives the observer time to report shifts caused by the last picture.
  await page.waitForTimeout(300)
  expect(await page.evaluate(() => Reflect.get(window, 'jumps') as string[])).toEqual([])
})
