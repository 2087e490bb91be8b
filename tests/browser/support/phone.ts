import { execFileSync } from 'node:child_process'
import { type Browser, type BrowserContextOptions, chromium, type LaunchOptions, type Page } from 'playwright-core'
import { preview, type PreviewServer } from 'vite'
import { afterAll, beforeAll, inject } from 'vitest'
import { developmentBackend } from '../../../backend/vite'

function chromiumPath() {
  return process.env.CHROMIUM ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim()
}

/** Notes what the app tells its user: a busy machine may look only after the message has gone. */
function noteAlerts() {
  const told: string[] = []
  let shown: string[] = []
  new MutationObserver(() => {
    const present = [...document.querySelectorAll('[role=alert]')].map(({ textContent }) => textContent)
    told.push(...present.filter((text) => !shown.includes(text)))
    shown = present
  }).observe(document, { childList: true, subtree: true, characterData: true })
  Object.assign(window, { told })
}

/** Each message is heard once. */
const hears = (text: string) => {
  const told = Reflect.get(window, 'told') as string[]
  const place = told.findIndex((message) => message.includes(text))
  return place >= 0 && told.splice(0, place + 1).length > 0
}

/** The built app with a back end of its own. */
export const serveApp = (outDir = inject('app')) =>
  preview({
    configFile: false,
    plugins: [developmentBackend()],
    build: { outDir },
    preview: { port: 0 },
    logLevel: 'error',
  })

/**
 * A browser and a server of the built app for this file's tests, so that no other file signs its people out or changes
 * their records; each call of the result is a new phone with its own storage. `build` gives the folder of another build.
 */
export function phones(options: LaunchOptions = {}, build?: () => Promise<string>) {
  let browser: Browser
  let server: PreviewServer
  beforeAll(async () => {
    server = await serveApp(await build?.())
    browser = await chromium.launch({ executablePath: chromiumPath(), ...options })
  }, 120000)
  afterAll(() => Promise.all([browser.close(), server.close()]))

  return async (options: BrowserContextOptions = {}) => {
    const context = await browser.newContext({
      viewport: { width: 375, height: 812 },
      hasTouch: true,
      locale: 'zh-CN',
      timezoneId: 'Asia/Shanghai',
      reducedMotion: 'reduce',
      baseURL: server.resolvedUrls!.local[0],
      ...options,
    })
    await context.addInitScript(noteAlerts)
    return context.newPage()
  }
}

/** Signs a sample person in by the phone login and waits for the home tab. */
export async function signIn(page: Page, phone: string) {
  await page.goto('./#/pages/login/loginPhone')
  const screen = page.locator('[data-route$=loginPhone]:not(.covered)')
  await screen.getByPlaceholder('请输入手机号').fill(phone)
  await screen.getByPlaceholder('请输入验证码').fill('123456')
  await screen.getByLabel('我已阅读并同意').check()
  await screen.getByRole('button', { name: '登录' }).click()
  await page.waitForURL(/#\/pages\/index\/index/)
}

/** Draws a finger over the screen, no sooner than a hand does after its last tap. */
export async function swipe(page: Page, [x, y]: [number, number], [toX, toY]: [number, number]) {
  await page.locator('.second-tap').waitFor({ state: 'hidden' })
  const client = await page.context().newCDPSession(page)
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', way = 0) =>
    client.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: type === 'touchEnd' ? [] : [{ x: x + (toX - x) * way, y: y + (toY - y) * way }],
    })
  await touch('touchStart')
  for (let step = 1; step <= 10; step++) {
    await touch('touchMove', step / 10)
    await page.waitForTimeout(16)
  }
  await touch('touchEnd')
}

/** What a thumb does on the screen that lies on top. */
export function thumb(page: Page) {
  const screen = page.locator('.page:not(.covered)')
  const button = (name: string) => screen.getByRole('button', { name, exact: true })

  return {
    screen,
    card: screen.locator('.record-card').first(),
    tap: (name: string) => button(name).tap(),
    type: (title: string, text: string) => screen.getByLabel(title).fill(text),
    async choose(title: string, text: string) {
      await screen.locator(`.pick-field[aria-label^="${title}"]`).click()
      await screen.locator('.wheel-picker:visible').getByText(text, { exact: true }).click()
      await screen.locator('.wheel-picker:visible').getByRole('button', { name: '确定' }).click()
      await screen.locator('.wheel-picker:visible').waitFor({ state: 'hidden' })
    },
    async upload(name: string, mimeType: string) {
      const chooser = page.waitForEvent('filechooser')
      await button('添加').last().click()
      await (await chooser).setFiles({ name, mimeType, buffer: Buffer.alloc(100) })
    },
    says: (text: string) => page.waitForFunction(hears, text),
  }
}
