/*
 * Opens the analysis screens and checks figures, units and filters as the user sees them. No test
 * back end is installed here. Charts are read through their aria-label, which holds the drawn
 * values as text.
 */
import '@/uni_modules/app-show/pages/brandPrice/brandPrice.vue'
import '@/uni_modules/app-show/pages/businessOperation/businessList.vue'
import '@/uni_modules/app-show/pages/plantAnalysis.vue'
import '@/uni_modules/app-show/pages/plantAnalysisDetail.vue'
import '@/uni_modules/app-show/pages/planting/investmentDecision.vue'
import '@/uni_modules/app-show/pages/planting/plantingDecision.vue'
import { expect, test, vi } from 'vitest'
import { startApp } from '../support/app'

const app = await startApp()
const show = '/uni_modules/app-show/pages'
const charts = () => [...app.screen().querySelectorAll('[role=img]')].map(({ ariaLabel }) => ariaLabel!)
/**
 * Clicks the first button whose text contains the words, and throws if there is none.
 */
const tapRow = (text: string) =>
  [...app.screen().querySelectorAll('button')].find(({ textContent }) => textContent.includes(text))!.click()

async function choose(field: string, text: string) {
  app.screen().querySelector<HTMLElement>(`.pick-field[aria-label^="${field}"]`)!.click()
  await app.pick(text)
}

test('the prospect follows the chosen crop with its units, and a notice opens with its title', async () => {
  await app.open(`${show}/plantAnalysis`, '最新政策列表')
  // The first crop is counted in 吨 and 亩. Rice must change the units to 万吨 and 万亩 along with the
  // figures.
  expect(charts()[1]).toMatch(/^产量\(吨\)：2013 .*种植面积\(亩\)：.*价格\(元\/公斤\)：/)
  await choose('农产品品类', '水稻')
  await vi.waitFor(() => expect(charts()[1]).toMatch(/^产量\(万吨\)：2013 .*种植面积\(万亩\)：/))

  tapRow('政策性保险')
  await app.shown('保费由市财政补贴70%')
  expect(document.title).toContain('关于做好2023年特色农产品政策性保险工作的通知')

  // An id without a notice shows the empty state.
  await app.open(`${show}/plantAnalysisDetail?id=9`, '暂无内容')
})

test('the model answers without an area; its units stay', async () => {
  // Before the model has run, the ratio is shown as dashes and its percent sign is already there.
  await app.open(`${show}/planting/plantingDecision`, '投入产出率：--%')
  app.tap('模型测算')
  await app.shown('投入产出率：198%')
  expect(app.screen().textContent).toContain('投资净利润：49万元')
})

test('brand shares are cut to whole percents, not rounded', async () => {
  await app.open(`${show}/brandPrice/brandPrice`, '禾芷竟品')
  const shares = [...app.screen().querySelectorAll('.share-ring .value')].map(({ textContent }) => textContent)
  // The shares add up to 97 because the fractions are dropped; rounding could raise single values.
  expect(shares).toEqual(['31%', '22%', '15%', '12%', '8%', '6%', '3%'])
})

test('the list of enterprises keeps every row under its filter, and each opens the funds', async () => {
  await app.open(`${show}/businessOperation/businessList`, '禾芷企业')
  await choose('盈利情况', '只看盈利')
  // An enterprise with a loss is still listed although only profitable ones were chosen: the
  // filter changes no rows.
  await app.shown('今年盈利情况:亏损')
  tapRow('青澜山')
  await app.shown('历史资金投入明细')
  expect(app.screen().querySelector('table')!.textContent).toContain('销售金额395万560万720万865万1032万')
})
