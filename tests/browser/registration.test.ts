/*
 * Registers a new farmer with two plots drawn on a map, then signs him in with the same identity
 * number. For each plot the helper taps the corners, and the resulting picture is checked pixel by
 * pixel. The request that carries the registration is caught and compared with what was entered,
 * before the sign-in goes on from the confirmation.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { phones } from './support/phone'

const newPhone = phones()

/**
 * Corners are fractions of the map's box, so they fit any size: on a map 300 px wide, an x of 0.2
 * lies 60 px from its left edge.
 */
async function drawPlot(page: Page, corners: [x: number, y: number][]) {
  const map = page.locator('.map-view')
  await map.locator('.leaflet-tile-loaded').first().waitFor()
  const { x: left, y: top, width, height } = (await map.boundingBox())!
  for (const [position, [x, y]] of corners.entries()) {
    const spot = [left + x * width, top + y * height] as const
    // It takes two taps on a spot to set a corner. Waiting for its marker keeps the corners in
    // order and the pairs of taps apart.
    await page.touchscreen.tap(...spot)
    await page.touchscreen.tap(...spot)
    await map.locator('.leaflet-marker-icon').nth(position).waitFor()
  }
  await page.getByRole('button', { name: '框选区域' }).tap()
  await page.getByRole('button', { name: '完成选择' }).tap()
  // The map must be gone before the form beneath it can be used again.
  await map.waitFor({ state: 'detached' })
}

/** How many colours a picture has, and whether the line around a plot is among them. */
function coloursOf(picture: HTMLImageElement) {
  const canvas = document.createElement('canvas')
  // The picture's own size is used, as scaling would blend neighbouring pixels into new colours.
  canvas.width = picture.naturalWidth
  canvas.height = picture.naturalHeight
  const context = canvas.getContext('2d')!
  context.drawImage(picture, 0, 0)
  // Seen as 32-bit numbers, the four bytes of a pixel become one value, so the set holds each
  // colour once.
  const colours = new Set(new Uint32Array(context.getImageData(0, 0, canvas.width, canvas.height).data.buffer))
  // The line's colour takes the same way from bytes to number, so the byte order of the machine
  // doesn't matter.
  const line = new Uint32Array(new Uint8Array([0xff, 0xb0, 0x20, 0xff]).buffer)[0]
  return { count: colours.size, line: colours.has(line) }
}

test('a farmer draws two plots with a finger, registers and signs in as a producer', async () => {
  const page = await newPhone({
    isMobile: true,
    permissions: ['geolocation'],
    geolocation: { longitude: 120.003, latitude: 30.004 },
  })
  await page.goto('./#/pages/login/loginProducer')
  await page.getByRole('tab', { name: '农户主体' }).tap()
  await page.getByRole('button', { name: '去注册' }).tap()
  await page.getByLabel('农户姓名').fill('周满仓')
  await page.getByLabel('联系方式').fill('13911112222')
  await page.getByLabel('身份证件号', { exact: true }).fill('380102197203152999')
  await page.keyboard.press('Enter')
  // Enter in a field must not submit the unfinished form, which would show up as an alert.
  expect(await page.getByRole('alert').count(), 'what "Enter" has set off').toBe(0)
  await page.getByText('请选择农户地址').tap()
  await page.getByRole('button', { name: '确定' }).tap()

  const plots: [string, [number, number][]][] = [
    [
      '村东大田',
      [
        [0.2, 0.2],
        [0.7, 0.2],
        [0.6, 0.5],
        [0.2, 0.6],
      ],
    ],
    [
      '屋后菜地',
      [
        [0.3, 0.3],
        [0.7, 0.3],
        [0.5, 0.6],
      ],
    ],
  ]
  for (const [position, [name, corners]] of plots.entries()) {
    // The form starts with one crop card; just the second plot needs another.
    if (position) await page.getByRole('button', { name: '添加种植作物' }).tap()
    const card = page.locator('.form-rows .form-rows').nth(position)
    await card.getByLabel('地块名称').fill(name)
    await card.getByText('请选择作物种类').tap()
    await page.getByRole('button', { name: '确定' }).tap()
    await card.getByText('点击框选种植区域').tap()
    await drawPlot(page, corners)
    const colours = await card.getByAltText('已框选的种植区域').evaluate(coloursOf)
    expect(colours.line).toBe(true)
    // The line alone could stand on an empty ground; more than 100 colours show that the map was
    // drawn beneath it.
    expect(colours.count).toBeGreaterThan(100)
  }

  // Waits from before the tap, so that the request can't slip by.
  const sent = page.waitForRequest(/farmerRegister/)
  await page.getByRole('button', { name: '提交审核' }).tap()
  const record = (await sent).postDataJSON()
  // The picker shows names, but a code of six digits is sent.
  expect(record.address).toMatch(/^\d{6}$/)
  // Further fields are allowed, but lists must agree in length: two crops, with four points and
  // three. The area needs two decimals and at least 1, so "12.50" passes and "0.80" doesn't.
  expect(record.farmerCropsBOS).toMatchObject(
    plots.map(([massifName, corners]) => ({
      massifName,
      plantingArea: expect.stringMatching(/^[1-9]\d*\.\d\d$/),
      plantingRegion: [{ points: corners.map(() => ({ lat: expect.any(Number), lng: expect.any(Number) })) }],
    })),
  )

  await page.getByText('提交成功，等待管理员审核').waitFor()
  await page.getByRole('button', { name: '返回' }).last().tap()
  await page.getByLabel('身份证件号码').fill('380102197203152999')
  await page.getByRole('button', { name: '验证身份证' }).tap()
  await page.getByLabel('验证码').fill('123456')
  // The app fills in the phone number after checking the identity number; signing in earlier would
  // send an empty field.
  await page.waitForFunction(() => document.querySelector<HTMLInputElement>('[aria-label=登录手机号]')?.value)
  await page.getByRole('button', { name: '登录', exact: true }).tap()
  await page.waitForURL(/#\/pages\/index\/index/)
})
