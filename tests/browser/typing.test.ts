/*
 * Types, pastes and inserts text into fields of a page in a real browser and checks what the
 * fields make of it. One test follows two figures into the request that a form sends, the other
 * reads a phone number back from its field.
 */
import { expect, test } from 'vitest'
import { phones, signIn, thumb } from './support/phone'

const newPhone = phones()

test('a figure goes out as it was typed', async () => {
  const page = await newPhone()
  const { screen, tap, type, says } = thumb(page)
  await signIn(page, '13900000003')
  await page.goto('./#/pages/fill-in/retailers/business/add')
  await type('日期', '2026-05')
  await type('店铺名称', '河埠头新店')

  const reports: unknown[] = []
  // Listening starts before the form goes out, and the comparison below also fails if a second
  // request follows.
  page.on('request', (request) => request.url().includes('shopBusinessAdd') && reports.push(request.postDataJSON()))
  await screen.getByLabel('交易额（万元）').pressSequentially('２。５')
  await screen.getByLabel('交易量（单）').pressSequentially('约1,200.5')
  await tap('确定')
  await says('添加成功')
  expect(reports).toMatchObject([{ shops: [{ businessMoney: '2.5', number: '约1,200.5' }] }])
})

test('a phone number may come with its blanks and hyphens, even where there is room for its digits alone', async () => {
  const page = await newPhone()
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  await page.goto('./#/pages/login/loginPhone')
  const field = page.getByPlaceholder('请输入手机号')
  await page.evaluate(() => navigator.clipboard.writeText('138-0000-0001'))
  await field.press('Control+V')
  expect(await field.inputValue()).toBe('13800000001')
  await field.clear()
  await page.keyboard.insertText('139 0000 0077')
  expect(await field.inputValue()).toBe('13900000077')
  await field.clear()
  // Twelve digits are typed here, so the last one, 7, finds no room.
  await field.pressSequentially('139 0000 0006 7')
  await page.getByPlaceholder('请输入验证码').focus()
  expect(await field.inputValue()).toBe('13900000006')
})
