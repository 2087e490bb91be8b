/*
 * Opens the screens of the app's own page configuration one after another and gathers what is
 * wrong with them in a single list, which must end empty. Eight phones work side by side, taking
 * screens from a shared stack and adding to the shared faults, so one bad screen doesn't hide the
 * others. A second test asks for addresses that don't exist.
 */
import type axeCore from 'axe-core'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { pagesConfig } from '@/pagesConfig'
import { buildRoutes } from '@/platform/routes'
import { phones, signIn } from './support/phone'

/**
 * Only the type is declared here; the object itself exists in the page, where an init script puts
 * it.
 */
declare const axe: typeof axeCore

const newPhone = phones()

const screens = buildRoutes(pagesConfig).filter(({ meta }) => meta.windowTop !== undefined)

/** Screens that take their title from what they show. */
const ownTitles: Record<string, string> = {
  '/pages/index/serve/industryInformation': '产业资讯',
  '/pages/third-page/third-page': '',
  '/pages/training/index': '教育培训',
  '/uni_modules/zv-news/pages/list': '平台公告',
  '/uni_modules/zv-publicbrand/pages/brandNews': '平台公告',
}

/** An older address leads on to the screen that has taken its place. */
const movedTo: Record<string, string> = { '/pages/pestControl/roleSelect': '/pages/pestControl/index' }

/** What keeps people with a screen reader or a keyboard from using the screen; colours are given. */
async function findBarriers(page: Page) {
  const { violations } = await page.evaluate(() =>
    axe.run('.page:not(.covered)', { rules: { 'color-contrast': { enabled: false } }, resultTypes: ['violations'] }),
  )
  // A broken rule gives one line however many elements break it, with the start of the first
  // element's markup.
  return violations
    .filter(({ impact }) => impact === 'critical' || impact === 'serious')
    .map(({ id, nodes }) => `${id} ${nodes[0].html.slice(0, 150)}`)
}

test('every address opens its titled, accessible screen without its parameters and throws nothing', async () => {
  const waiting = [...screens]
  const faults: string[] = []

  async function visitAll() {
    const page = await newPhone()
    await page.addInitScript({ path: 'node_modules/axe-core/axe.min.js' })
    // A second after this login its screen closes by itself; a busy machine looks later.
    await page.route('**/wxAuth/login', (route) => route.abort())
    // Who isn't signed in is led away from what belongs to members.
    await signIn(page, '13900000001')
    let current = ''
    page.on('pageerror', (error) => faults.push(`${current}: ${error.message}`))
    for (let screen = waiting.pop(); screen; screen = waiting.pop()) {
      current = screen.path
      // Leaving the document makes the next address a full start, so no state or late error
      // carries over from the screen before.
      await page.goto('about:blank')
      await page.goto(`./#${screen.path}`)
      const shown = screens.find(({ path }) => path === movedTo[current]) ?? screen
      const frame = page.locator(`.page[data-route="${shown.meta.pagePath}"]`)
      await frame.waitFor({ timeout: 30000 }).catch(() => faults.push(`${current}: no frame`))
      await page.waitForLoadState('networkidle')
      // `??` keeps an empty title from the table, where `||` would pass over it. Without an entry
      // or a `windowTop`, undefined is expected, which matches a frame that has no heading.
      const expected = ownTitles[shown.path] ?? (shown.meta.windowTop ? shown.frame.navigationBarTitleText : undefined)
      const heading = frame.locator('.title-bar h1')
      if (expected)
        await heading
          .getByText(expected, { exact: true })
          .waitFor({ timeout: 10000 })
          .catch(() => {})
      const [title] = await heading.allTextContents()
      if (title !== expected) faults.push(`${current}: title "${title}" instead of "${expected}"`)
      faults.push(...(await findBarriers(page)).map((barrier) => `${current}: ${barrier}`))
    }
  }

  await Promise.all(Array.from({ length: 8 }, visitAll))
  // Guards against an empty or shrunken list, with which the check for faults would pass unseen.
  expect(screens.length).toBeGreaterThan(300)
  expect(faults).toEqual([])
}, 480000)

test('an address that nothing stands for says so, whatever it is called', async () => {
  // Plain objects inherit both names, so a careless lookup by address would find something instead
  // of nothing.
  for (const name of ['constructor', '__proto__']) {
    const page = await newPhone()
    const faults: Error[] = []
    page.on('pageerror', (fault) => faults.push(fault))
    await page.goto(`./#/${name}`)
    await page.getByText('没有找到这个页面').waitFor()
    expect(faults).toEqual([])
  }
})
