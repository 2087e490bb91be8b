/*
 * Tests a separate build of the app against a made-up host object placed in the page. That object
 * appears late and answers slowly, so the app must wait for it to learn the reading style and the
 * user. The second test also lets a session run out while a form holds changes, and follows the
 * way through the new sign-in back to the form.
 */
import { rm } from 'node:fs/promises'
import { afterAll, expect, test } from 'vitest'
import { build } from './support/build'
import { phones, thumb } from './support/phone'

/**
 * Set when the edition is built, and needed afterwards to delete that build.
 */
let folder = ''

/** The edition for the government-service host. */
const newPhone = phones({}, async () => (folder = await build({ VITE_IS_ZLB: 'true' })))
afterAll(() => rm(folder, { recursive: true }))

/** Runs in the page: a host in its elder style, without a title bar, which comes late and takes its time. */
function startHost(ticketId: string) {
  const calls: string[] = []
  // The third argument of setTimeout is handed to resolve, so the answer arrives after one second.
  const later = <T>(answer: T) => new Promise<T>((resolve) => setTimeout(resolve, 1000, answer))
  const ZWJSBridge = {
    onReady: (ready: () => void) => void setTimeout(ready, 100),
    getUiStyle: () => later({ uiStyle: 'elder' }),
    ssoTicket: () => later({ result: true, ticketId }),
    phoneCall: async ({ corpId }: { corpId: string }) => void calls.push(corpId),
  }
  setTimeout(() => Object.assign(window, { ZWJSBridge }), 300)
  // Published at once, unlike the bridge, so the test can read the list at any time.
  Object.assign(window, { calls })
}

test('the government-service host says who the user is and how large he reads, and calls the hotline', async () => {
  const page = await newPhone()
  const faults: Error[] = []
  page.on('pageerror', (fault) => faults.push(fault))
  // The phone number serves as the ticket by which the development server knows the account.
  await page.addInitScript(startHost, '13900000002')
  const client = await page.context().newCDPSession(page)
  await client.send('Emulation.setSafeAreaInsetsOverride', { insets: { bottom: 34 } })

  await page.goto('./#/pages/index/index')
  await page.getByText('扫码溯源').waitFor()
  // The two styles label the same page differently, so the wording before and after this tap tells
  // which one is on.
  await page.getByRole('button', { name: '常规版' }).tap()
  await page.getByText('溯源查询').waitFor()
  await page.getByRole('button', { name: '12316' }).tap()
  // Joining also checks the number of calls: a second one would give "12316,12316" and not match.
  await page.waitForFunction(() => Reflect.get(window, 'calls').join() === '12316')

  await page.getByRole('button', { name: '我的' }).tap()
  await page.getByText('*源老沈').waitFor()
  await page.getByText('区域品牌').waitFor()
  expect(faults).toEqual([])
})

test('a sign-in that runs out interrupts nobody for long: he saves his form, and is back on the list', async () => {
  const page = await newPhone()
  const { screen, tap, type } = thumb(page)
  await page.addInitScript(startHost, '13900000006')
  await page.goto('./#/pages/index/index')
  await screen.getByText('扫码溯源').waitFor()
  await page.goto('./#/pages/fill-in/farmer/breed/list')
  await screen.getByText('溪边禾芷田').tap()
  await expect.poll(() => screen.getByLabel('地块名称').inputValue()).toBe('溪边禾芷田')
  await type('地块名称', '东坡地')

  await page.evaluate(() => {
    localStorage.setItem('token', 'run out')
    // The page's clock jumps an hour ahead and then stands still, while the stored token is
    // replaced as well.
    const hourLater = Date.now() + 3_600_000
    Date.now = () => hourLater
  })
  await tap('确定')
  // Nothing is tapped between these two addresses: the app has to pass the role page and return to
  // the form by itself.
  await page.waitForURL(/roleSelect/)
  await page.waitForURL(/breed\/add/)
  await expect.poll(() => screen.getByLabel('地块名称').inputValue()).toBe('东坡地')
  await tap('确定')
  await page.waitForURL(/breed\/list/)
  await screen.getByText('东坡地').waitFor()
})
