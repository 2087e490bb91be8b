/*
 * Tries the app against what surrounds it on a phone: the back button, the camera, hasty fingers,
 * low screens and keys alone. The browser starts with a pretended camera that plays a film drawn
 * by filmOf, so a QR code can be read without hardware. Many cases tap at measured coordinates and
 * not on elements, because what lies at a spot when the finger comes down is the very thing to be
 * checked.
 */
import { mkdtempSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Locator } from 'playwright-core'
import { encodeQR } from 'qr'
import { expect, test } from 'vitest'
import { phones, signIn, thumb } from './support/phone'

/** A film of a QR code, as the browser's pretended camera plays it. */
function filmOf(text: string) {
  const [width, height, cell] = [640, 480, 8]
  // One byte of brightness for each pixel. The light ground around the code serves as the quiet
  // margin that readers need.
  const light = Buffer.alloc(width * height, 200)
  encodeQR(text, 'raw').forEach((row, y) =>
    row.forEach((dark, x) => {
      // The first byte of a cell, 5 cells down and 20 to the right. For the first one this is 5 *
      // 8 * 640 + 20 * 8 = 25760, and the loop fills 8 pixels in each of the 8 lines from there.
      const corner = (y + 5) * cell * width + (x + 20) * cell
      for (let line = 0; line < cell; line++)
        light.fill(dark ? 20 : 235, corner + line * width, corner + line * width + cell)
    }),
  )
  // Two colour planes with a quarter of the pixels each, together 153600 bytes; 128 means no
  // colour.
  const colour = Buffer.alloc((width * height) / 2, 128)
  const frame = Buffer.concat([Buffer.from('FRAME\n'), light, colour])
  const file = join(mkdtempSync(join(tmpdir(), 'film-')), 'code.y4m')
  writeFileSync(file, Buffer.concat([Buffer.from(`YUV4MPEG2 W${width} H${height} F15:1\n`), frame, frame]))
  return file
}

/**
 * The film is written while these arguments are put together, so the file is there before a
 * browser starts. The second flag grants the camera without asking, as no one could answer the
 * question.
 */
const newPhone = phones({
  args: [
    '--use-fake-device-for-media-stream',
    '--use-fake-ui-for-media-stream',
    `--use-file-for-fake-video-capture=${filmOf('https://trace.example/7')}`,
  ],
})

test('the back button leaves a web page at once, however far the user went inside it', async () => {
  const page = await newPhone()
  // Each page links to its own address with one x more, so the clicks below lead from / to /x and
  // /xx.
  await page.route('https://outside.example/**', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<a href="${route.request().url()}x">next</a>` }),
  )
  await page.goto('./#/pages/login/loginPhone')
  await page.getByPlaceholder('请输入手机号').waitFor()
  // Changing the hash loads nothing anew, so the login screen remains in the history to come back
  // to.
  await page.evaluate(() => (location.hash = '/pages/common/web?url=https://outside.example/'))
  const inside = page.frameLocator('iframe')
  await inside.locator('[href$="/x"]').click()
  await inside.locator('[href$="/xx"]').click()
  await inside.locator('[href$="/xxx"]').waitFor()
  // Two steps inside the frame lie behind, yet this single press has to leave it.
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByPlaceholder('请输入手机号').waitFor()
  expect(page.url()).toContain('#/pages/login/loginPhone')
})

test('the camera screen closes by itself when it has read a code', async () => {
  const page = await newPhone()
  await page.goto('./#/pages/login/loginPhone')
  await page.getByPlaceholder('请输入手机号').waitFor()
  await page.evaluate(() => (location.hash = '/pages/common/scanForH5Code'))
  // Nothing is tapped after this; the code in the film alone has to end the camera screen.
  await page.locator('video').waitFor()
  await page.getByPlaceholder('请输入手机号').waitFor()
})

test.each([
  ['/uni_modules/app-suyuan/pages/index', '扫一扫', '该码非本产品溯源码'],
  [
    '/uni_modules/zv-floor/pages/home?positionId=1732590620037414999',
    '省级产品码',
    '该二维码不是紫茎禾芷的省级农产品码',
  ],
])('a code reaches the screen %s that a reload has ended beneath the camera', async (path, scan, answer) => {
  const page = await newPhone()
  const { screen, says } = thumb(page)
  await page.goto(`./#${path}`)
  await screen.getByText(scan).waitFor()
  // A promise that never settles keeps the camera from reading the film before the reload. The
  // reload also discards this replacement, so the film plays afterwards.
  await page.evaluate(() => (navigator.mediaDevices.getUserMedia = () => new Promise(() => {})))
  await screen.getByText(scan).tap()
  await page.getByText('相机扫描').tap()
  await page.waitForURL(/scanForH5Code/)
  // Callbacks held in memory are gone after this, so the code must find its way to the waiting
  // screen without them.
  await page.reload()
  // The film holds a code that neither screen accepts. Its refusal is the proof that the code has
  // arrived.
  await says(answer)
})

/** Each tap hits what lies there by then. */
async function tapTwice(target: Locator) {
  // A trial waits until the target is visible and still without touching it, so the place measured
  // next is not one in motion.
  await target.tap({ trial: true })
  // Both taps are made inside the page, so the trips between test and browser do not stretch the
  // 100 ms between them.
  await target.evaluate(async (element) => {
    const { x, y } = element.getBoundingClientRect()
    const tap = () => {
      const finger = { clientX: x + 20, clientY: y + 10, bubbles: true }
      const target = document.elementFromPoint(finger.clientX, finger.clientY)!
      target.dispatchEvent(new PointerEvent('pointerdown', finger))
      target.dispatchEvent(new MouseEvent('click', finger))
    }
    tap()
    await new Promise((resolve) => setTimeout(resolve, 100))
    tap()
  })
}

test('the second of two quick taps touches nothing that has come up meanwhile', async () => {
  const page = await newPhone()
  await page.goto('./#/pages/login/loginProducer')
  await tapTwice(page.getByRole('button', { name: '登录企业' }))
  // This needs the dialog to be open still. Had the second tap hit a button in it, there might be
  // nothing left to confirm.
  await page.getByRole('button', { name: '确定' }).tap()
  await page.getByRole('button', { name: '确定' }).waitFor({ state: 'hidden' })
})

test('the second of two quick taps does not take back what the first has done', async () => {
  const page = await newPhone()
  await signIn(page, '13900000006')
  const marks: string[] = []
  page.on('request', (request) => {
    const mark = /\/(cancelLike|like)$/.exec(request.url())?.[1]
    if (mark) marks.push(mark)
  })
  await page.goto('./#/uni_modules/zv-news/pages/detail?id=10002')
  const like = (pressed: boolean) => page.locator('.comment-bottom-bar').getByRole('button', { name: '点赞', pressed })
  await tapTwice(like(false))
  // Waits for the pressed state, which a second tap that counted would have taken back.
  await like(true).tap()
  await like(false).waitFor()
  // Three taps must make two requests: one like from the quick pair, and one cancelLike from the
  // single tap later.
  expect(marks).toEqual(['like', 'cancelLike'])
})

test('the tap that closes a list of suggestions does what it was meant for', async () => {
  const page = await newPhone()
  await signIn(page, '13900000006')
  await page.goto('./#/pages/fill-in/farmer/breed/add')
  await page.getByLabel('种植作物').fill('山药')
  // The filled field has opened its suggestions, so this tap has to close them and press the
  // button as well.
  await page.getByRole('button', { name: '点击框选种植区域' }).tap()
  await page.waitForURL(/mapCapture/)
})

test('the tap that closes a list above cards opens none of them', async () => {
  const page = await newPhone()
  await signIn(page, '13900000008')
  await page.goto('./#/pages/pestControl/worker1/workObject')
  const card = page.getByRole('link').last()
  await card.waitFor()
  const town = page.getByRole('combobox', { name: '选择乡镇' })
  await town.tap()
  await card.tap()
  await page.locator('.drop-list').waitFor({ state: 'hidden' })
  expect(page.url()).toContain('workObject')
  // The same tap again, now without a list above. It proves that the card does open, or the
  // unchanged address before would mean nothing.
  await card.tap()
  await page.waitForURL(/objectDetail/)
})

test('at the foot of a form on a low phone, several options are chosen where they stood when the list opened', async () => {
  const page = await newPhone({ viewport: { width: 360, height: 560 } })
  await signIn(page, '13900000003')
  await page.goto('./#/pages/fill-in/retailers/product/add')
  await page.getByRole('button', { name: '主销省份 展开选项' }).tap()
  const options = page.locator('.options [aria-pressed]')
  await options.last().tap({ trial: true })
  // The places are measured once, before the first choice. If the form grew with each chip and
  // moved the list, the later taps would miss their options.
  const places = await options.evaluateAll((all) =>
    all.map((option) => option.getBoundingClientRect().toJSON() as DOMRect),
  )
  for (const { x, y } of places) await page.touchscreen.tap(x + 20, y + 20)
  await expect.poll(() => page.locator('.chip').allTextContents()).toEqual(await options.allTextContents())
})

test('a sheet that is longer than a low phone keeps its buttons in view', async () => {
  const page = await newPhone({ viewport: { width: 360, height: 560 } })
  // Runs before the page's own scripts, so the setting is there from the first load.
  await page.addInitScript(() => localStorage.setItem('isElder', 'true'))
  await signIn(page, '13900000005')
  await page.goto('./#/uni_modules/app-suyuan/pages/firm/index')
  const save = page.getByRole('button', { name: '保存' })
  await save.waitFor()
  // Measured before the trial, which may scroll the button into view. Had it been out of sight,
  // the tap at these old coordinates would miss it.
  const { x, y, width, height } = (await save.boundingBox())!
  await save.tap({ trial: true })
  await page.touchscreen.tap(x + width / 2, y + height / 2)
  await page.getByRole('heading', { name: '承诺达标合格证' }).waitFor({ state: 'hidden' })
})

test('the days of a calendar are chosen by keys alone', async () => {
  const page = await newPhone()
  await signIn(page, '13900000010')
  await page.goto('./#/pages/pestControl/government/pestMonitorManage')
  await page.getByRole('button', { name: '开始日期' }).press('Enter')
  const day = (name: string) => page.getByRole('button', { name })
  await day('上个月').press('Enter')
  await day('月02日').focus()
  await page.keyboard.press('Enter')
  // From the second day, two tabs lead over the third to the fourth, where Enter sets the end of
  // the range.
  for (const key of ['Tab', 'Tab', 'Enter']) await page.keyboard.press(key)
  await page.getByRole('button', { name: '确定' }).press('Enter')
  await expect.poll(() => page.getByRole('group', { name: '日期' }).textContent()).toMatch(/-02至.*-04$/)
})
