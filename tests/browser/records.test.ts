/*
 * Keeps a firm's production records through the forms of its workbench. The first test hands one
 * batch on from harvest to processing to shipping, so its steps can't change places. The second
 * makes an upload and then the saving fail in different ways before it lets them succeed. The
 * others measure how forms and workbench are laid out on narrow and wide phones.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { phones, signIn, thumb } from './support/phone'

const newPhone = phones()

async function openWorkbench(page: Page) {
  await signIn(page, '13900000002')
  await page.goto('./#/uni_modules/app-suyuan/pages/firm/index')
  // The firm's name shows that the workbench has loaded its data and can be tapped.
  await page.getByText('鹤源禾芷技术股份有限公司').waitFor()
}

test('a harvest of 50 kg is processed and leaves in two shipments', async () => {
  const page = await newPhone()
  const { screen, card, tap, type, choose, upload, says } = thumb(page)
  await openWorkbench(page)

  await tap('采收管理')
  await tap('新增')
  await type('采收日期', '2026-06-01 08:00:00')
  await choose('生产基地', '云岭育苗基地')
  // 5000 is beyond the 3000 kg expected of this greenhouse and must bring up the warning; 50
  // replaces it before the record is stored.
  await type('采收数量', '5000')
  await choose('生产大棚', '二号大棚')
  await screen.getByText('采收数量超过该大棚预计产量3000kg，请核对').waitFor()
  await upload('harvest.mp4', 'video/mp4')
  await type('采收成本', '120')
  await type('采收数量', '50')
  await tap('记录')
  await says('记录成功')
  await screen.getByText('采收管理').waitFor()
  expect(await card.textContent()).toContain('50kg')
  // The app makes up the batch number, so it is read from the new card and used for choosing in
  // the later forms.
  const batch = (await card.locator('header span').textContent())!

  await page.goBack()
  await tap('加工管理')
  await tap('新增')
  await choose('原料来源', '自制原料')
  await type('加工日期', '2026-06-01 10:00:00')
  await choose('作业批次', batch)
  await choose('生产线', '净菜分拣线')
  await choose('生产产品', '紫茎禾芷净菜')
  await choose('加工工艺', '清洗')
  // 60 is more than the 50 kg harvested. The form complains and goes back to what is there, which
  // is why the stored card below says 50kg.
  await type('加工数量', '60')
  await says('输入加工数量超过本作业批次采收数量！')
  await type('称重包装', '每盒500克')
  await type('加工成本', '30')
  await tap('记录')
  await screen.getByText('加工管理').waitFor()
  expect(await card.textContent()).toContain('紫茎禾芷净菜 50kg')

  await page.goBack()
  await tap('流通管理')
  // The shipments use up the batch exactly: after the first 20 kg, the remaining 30 must still be
  // on offer for the second.
  for (const [weight, price] of [
    ['20', '400'],
    ['30', '600'],
  ] as const) {
    await tap('新增')
    await type('流通时间', '2026-06-02 09:00:00')
    await choose('流通类型', '线下批发')
    await choose('流通产品', '紫茎禾芷净菜')
    await choose('种植类型', '鲜菜')
    await tap('流通批次 展开选项')
    await tap(batch)
    await type('销售数量', weight)
    await type('流通金额', price)
    await tap('记录')
    await screen.getByText('流通管理').waitFor()
    expect(await card.textContent()).toContain(`${batch} ${weight}kg`)
  }
}, 120000)

test('what could not be stored stays in the form, and is stored once in the end', async () => {
  const page = await newPhone()
  const { screen, card, tap, type, choose, upload, says } = thumb(page)
  await openWorkbench(page)
  await tap('除草管理')
  await screen.locator('.record-card').first().waitFor()
  // Counting doesn't wait, so a first card has to be there before.
  const records = await screen.locator('.record-card').count()
  await tap('新增')
  await type('除草日期', '2026-06-03 07:30:00')
  await choose('生产基地', '下塘示范基地')
  await choose('生产大棚', '水培温室')

  // Just the first upload is refused with status 413; the same file sent again reaches the server.
  await page.route('**/upload', (route) => route.fulfill({ status: 413 }), { times: 1 })
  await upload('field.jpg', 'image/jpeg')
  await says('文件大小超出服务器限制')
  await upload('field.jpg', 'image/jpeg')
  await screen.getByRole('button', { name: '删除' }).waitFor()

  const save = '**/cxSourceApplyProductRecord-api/add'
  // This refusal comes with a successful HTTP status, so the app has to notice it in the body and
  // show its message.
  await page.route(save, (route) => route.fulfill({ json: { success: false, code: 500, message: '该大棚已停用' } }))
  await tap('记录')
  await says('该大棚已停用')
  // The made-up refusal must go before the next tries, or it would answer them too.
  await page.unroute(save)
  await page.context().setOffline(true)
  await tap('记录')
  await says('请求失败, 请稍后重试')
  await page.context().setOffline(false)
  expect(await screen.getByLabel('除草日期').inputValue()).toBe('2026-06-03 07:30:00')

  await tap('记录')
  await says('记录成功')
  await card.waitFor()
  expect(await card.textContent()).toContain('下塘示范基地-水培温室')
  // Of three tries one was refused, one had no network and one succeeded, so exactly one record
  // may be new.
  expect(await screen.locator('.record-card').count()).toBe(records + 1)
})

test('the values of a form begin in one column, whatever gives them, on a phone of any width', async () => {
  const page = await newPhone()
  await signIn(page, '13900000002')
  // Picks the first element on the right of each row, on the page in front; rows of tiles are left
  // out.
  const controls = page.locator(
    '.page:not(.covered) .card.form-rows > div > .frame > .title-row > .right > :first-child:not(.tiles)',
  )
  for (const [form, last] of [
    ['flow/flowAdd', '具体地址'],
    ['medicine/medicineAdd', '用药成本'],
  ]) {
    await page.goto(`./#/uni_modules/app-suyuan/pages/firm/${form}?subjectId=2001`)
    await page.getByText(last).waitFor()
    for (const width of [360, 430]) {
      await page.setViewportSize({ width, height: 812 })
      const beginnings = await controls.evaluateAll((all) => all.map((one) => one.getBoundingClientRect().left))
      // A single match would trivially agree with itself, so enough rows must be found for the
      // comparison to mean something.
      expect(beginnings.length).toBeGreaterThan(4)
      // The set holds each distinct left edge once: 120, 120, 121 would give 2 and fail.
      expect(new Set(beginnings).size, `${form} on ${width} px`).toBe(1)
    }
  }
})

test('the smallest phone shows all four columns of the workbench in large type', async () => {
  const page = await newPhone({ viewport: { width: 320, height: 640 } })
  // Stored before the app starts, so the first layout is already in large type.
  await page.addInitScript(() => localStorage.setItem('isElder', 'true'))
  await openWorkbench(page)
  const { x, width } = (await page.getByText('溯源码发放').boundingBox())!
  // The label's right edge, its left edge plus its width, must not pass the 320 px of the screen.
  expect(x + width).toBeLessThanOrEqual(320)
})
