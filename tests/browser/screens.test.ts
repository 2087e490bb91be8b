import { expect, test } from 'vitest'
import { pagesConfig } from '@/pagesConfig'
import { buildRoutes } from '@/platform/routes'
import { phones, signIn } from './support/phone'

const newPhone = phones()

const screens = buildRoutes(pagesConfig).filter(({ meta }) => meta.windowTop !== undefined)

/** Screens that take their title from what they show. */
const ownTitles: Record<string, string> = {
  '/pages/index/serve/industryInformation': '产业资讯',
  '/pages/training/index': '教育培训',
  '/uni_modules/zv-news/pages/list': '平台公告',
  '/uni_modules/zv-publicbrand/pages/brandNews': '平台公告',
}

test('every address opens its titled screen without its parameters and throws nothing', async () => {
  const waiting = [...screens]
  const faults: string[] = []

  async function visitAll() {
    const page = await newPhone()
    // Who isn't signed in is led away from what belongs to members.
    await signIn(page, '13900000001')
    let current = ''
    page.on('pageerror', (error) => faults.push(`${current}: ${error.message}`))
    for (let screen = waiting.pop(); screen; screen = waiting.pop()) {
      current = screen.path
      await page.goto('about:blank')
      await page.goto(`./#${screen.path}`)
      const frame = page.locator(`.page[data-route="${screen.meta.pagePath}"]`)
      await frame.waitFor({ timeout: 10000 }).catch(() => faults.push(`${current}: no frame`))
      await page.waitForLoadState('networkidle')
      const title = await frame
        .locator('.title-bar h1')
        .textContent({ timeout: 1000 })
        .catch(() => undefined)
      const expected =
        ownTitles[screen.path] ?? (screen.meta.windowTop ? screen.frame.navigationBarTitleText : undefined)
      if (title !== expected) faults.push(`${current}: title "${title}" instead of "${expected}"`)
    }
  }

  await Promise.all(Array.from({ length: 8 }, visitAll))
  expect(screens).toHaveLength(376)
  expect(faults).toEqual([])
}, 240000)
