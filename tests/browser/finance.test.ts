/*
 * Takes one loan application from the offer to the list of applications on a single phone. Each
 * step of the form relies on the one before, and a step back, a reload and a step forward in the
 * middle show that the entries are kept. A listener gathers page addresses during the whole run
 * for the check at the end.
 */
import { expect, test } from 'vitest'
import { phones, signIn, thumb } from './support/phone'

const newPhone = phones()

test('an application outlives a reload and leads back to the list, with no identity number in any address', async () => {
  const page = await newPhone()
  const { screen, tap, type, choose } = thumb(page)
  const addresses: string[] = []
  // Listens from before the sign-in; the event also fires when just the part after "#" changes,
  // which is how the app's routes move.
  page.on('framenavigated', (frame) => addresses.push(frame.url()))
  await signIn(page, '13900000006')
  await page.goto('./#/uni_modules/zv-digitalfinance/pages/digital/loans/loansService')
  await screen.getByText('禾芷种植贷', { exact: true }).first().tap()
  await tap('立即申请')
  await tap('开始授权')
  await screen.getByRole('checkbox').tap()
  await tap('同意并确认授权')

  // The test doesn't type this value: the app fills it in after the consent, so the field may
  // stand there empty at first.
  await expect.poll(() => screen.getByLabel('证件号码', { exact: true }).inputValue()).toBe('380102197203152316')
  await screen.getByLabel('经营地址').tap()
  await page.locator('.wheel-picker:visible').getByRole('button', { name: '确定' }).tap()
  await type('详细地址', '下塘村18号')
  await choose('婚姻情况', '未婚')
  await tap('下一步')

  await choose('主体类型', '个体')
  await choose('行业分类', '农业种植')
  await type('经营规模(亩)', '30')
  await choose('经营年限', '3年以上')
  await type('主营业务', '紫茎禾芷')
  await type('已融资(万)', '0')
  await tap('上一步')
  await screen.getByLabel('详细地址').waitFor()
  await page.reload()
  await expect.poll(() => screen.getByLabel('详细地址').inputValue()).toBe('下塘村18号')
  await page.goForward()
  await expect.poll(() => screen.getByLabel('主营业务').inputValue()).toBe('紫茎禾芷')
  await tap('下一步')

  await type('贷款额度(万元)', '20')
  await choose('申请期限(月)', '3')
  await tap('下一步')
  await screen.getByRole('button', { name: '提交' }).dblclick()
  await tap('查看申请记录')
  await screen.getByText('申请中').first().waitFor()
  // One step back has to reach the service page, so the form's steps may no longer lie between in
  // the history.
  await page.goBack()
  await page.waitForURL(/loansService/)
  expect(addresses.filter((address) => /380102197203152316|13900000006/.test(address))).toEqual([])
})
