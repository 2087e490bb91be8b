/*
 * Follows goods from their registration to a buyer's scan, with one browser page for the sample
 * codes, one for the producer and one for the buyer. The codes reach the app as screenshots handed
 * to its file choosers, so no camera is needed. The order is fixed: goods must exist before codes
 * are bound to them, and the codes be bound before the buyer opens one.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { phones } from './support/phone'

const newPhone = phones()

/** A picture of a code on the page of samples. */
async function photograph(samples: Page, text: string) {
  const code = samples.locator('li', { hasText: text }).first().locator('svg')
  return { name: 'code.png', mimeType: 'image/png', buffer: await code.screenshot() }
}

test('new goods are registered, bound to blank codes by their pictures, and told to whoever scans one', async () => {
  const samples = await newPhone()
  await samples.goto('./api/development/codes')
  const page = await newPhone()
  // Covered pages stay in the document, so without the filter a name could match on several.
  const screen = page.locator('.page:not(.covered)')
  const button = (name: string) => screen.getByRole('button', { name })
  const choose = async (title: string, text: string) => {
    await screen.locator(`.pick-field[aria-label^="${title}"]`).click()
    const wheel = screen.locator('.wheel-picker:visible')
    await wheel.getByText(text, { exact: true }).click()
    await wheel.getByRole('button', { name: '确定' }).click()
    // A wheel still closing could be mistaken for the next one.
    await wheel.waitFor({ state: 'hidden' })
  }
  const fromAlbum = async (open: () => Promise<unknown>, picture: string) => {
    // The wait starts before the click, since the event would be missed if it came first.
    const chooser = page.waitForEvent('filechooser')
    await open()
    await (await chooser).setFiles(await photograph(samples, picture))
  }
  const scan = (field: string, picture: string) =>
    fromAlbum(async () => {
      await button(`扫描${field}`).click()
      await page.getByText('相册选择').click()
    }, picture)

  await page.goto('./#/uni_modules/app-suyuan/pages/tabPage/scanJudge?sign=HZ7301')
  await page.getByPlaceholder('请输入手机号').fill('13900000002')
  await page.getByPlaceholder('请输入验证码').fill('123456')
  await page.getByLabel('我已阅读并同意').check()
  await button('登录').click()

  await button('新增产品').click()
  for (const [title, text] of [
    ['商品标题', '禾芷嫩芽'],
    ['净重', '1kg'],
    ['原价(元)', '19.9'],
  ]) {
    await screen.getByLabel(title).fill(text)
  }
  await choose('种植模式', '大棚种植')
  await fromAlbum(() => button('添加').first().click(), '空白码')
  await screen.getByRole('button', { name: '删除' }).waitFor()
  await button('添加').last().click()

  await scan('起始码', '第1枚')
  await button('扫描起始码 1').waitFor()
  await scan('结束码', '第5枚')
  await choose('农产品类别', '蔬菜')
  await choose('流通批次', '6511')
  await choose('产品名称', '禾芷嫩芽')
  // The codes 1 to 5 make the 5 on the button, and HZ7304, which the buyer opens, is among them.
  await button('确定赋码(5)').click()
  await screen.getByText('服务推荐').waitFor()

  const consumer = await newPhone()
  await consumer.goto('./#/uni_modules/app-suyuan/pages/tabPage/scanJudge?sign=HZ7304')
  await consumer.locator('.trace-card', { hasText: '商品信息' }).getByText('禾芷嫩芽').waitFor()
  expect(consumer.url()).toContain('code=7304')
})
