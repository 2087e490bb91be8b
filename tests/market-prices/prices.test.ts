/*
 * Covers reporting market prices and the screens that show them. The first tests go through a
 * report from choosing a market to withdrawing it, then through refused reports and answers that
 * fail, hang or belong to a market the gatherer no longer has. The rule behind them is that a
 * report is sent only once its varieties have been read. The last tests call the percent, chart
 * and axis functions directly.
 */
import '@/components/list/list-screen.vue'
import '@/pages/marketPrice/gatherPrice/reportDetail.vue'
import '@/pages/marketPrice/gatherPrice/reportedPrice.vue'
import '@/pages/marketPrice/gatherPrice/reportHistory.vue'
import '@/pages/marketPrice/user/index.vue'
import '@/pages/marketPrice/vip/priceAnalyse.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { reports } from '../../backend/areas/market-prices/prices'
import { nextTick } from 'vue'
import { goBack, openPage } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { type DailyPriceRow, marketPrice } from '@/pages/marketPrice/api'
import { toPercentText } from '@/pages/marketPrice/prices'
import { changeAxis, priceAxis, priceChart } from '@/pages/marketPrice/vip/priceSeries'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const folder = '/pages/marketPrice/gatherPrice'

beforeEach(() => {
  setStorage('token', backend.signIn('13900000011'))
  setStorage('userInfo', { id: '1011' })
})

/** One without reports: where it is still yesterday, the sample has one of the first market for today. */
async function chooseMarket() {
  app.tap('采集市场 请选择')
  await app.pick('白鹭镇菜市场')
  // The varieties arrive after the market is chosen, so having more than one shows that they have
  // come.
  await vi.waitFor(() => expect(app.screen().querySelectorAll('.variety').length).toBeGreaterThan(1))
}

/**
 * Works within one row, because the same label recurs for each variety. Setting `value` alone goes
 * unnoticed, so the input event is raised by hand, and the button has to be usable again before a
 * test goes on.
 */
async function type(row: Element, label: string, text: string) {
  const field = row.querySelector<HTMLInputElement>(`input[aria-label="${label}"]`)!
  field.value = text
  field.dispatchEvent(new Event('input'))
  await vi.waitFor(() =>
    expect(app.screen().querySelector<HTMLButtonElement>('.foot-bar button')!.disabled).toBe(false),
  )
}

test('a day is reported once, withdrawn, and reported again', async () => {
  await app.open(`${folder}/reportedPrice`, '采集产品')
  app.tap('上报')
  await told('请选择市场')
  await chooseMarket()
  while (app.screen().querySelectorAll('.variety').length > 1) {
    app.screen().querySelector<HTMLElement>('[aria-label^=移除]')!.click()
    // The list is redrawn only after the tick. Without it the loop would count the old cards.
    await nextTick()
  }
  const row = app.screen().querySelector('.variety')!
  app.tap('上报')
  await told('请输入最高价')
  await type(row, '最高价', '6.5')
  app.tap('上报')
  await told('请输入最低价')
  await type(row, '最低价', '4')
  // Two taps in a row must make one report, which the row count below confirms.
  app.tap('上报')
  app.tap('上报')
  await told('上报成功')
  // The newest report comes first. Unit and stock were never typed, so '克' and 0 are what the form
  // fills in.
  const [report] = backend.rows(reports)
  expect(report.prices).toMatchObject([{ maxPrice: 6.5, maxPriceUnit: '克', minPrice: 4, stock: 0 }])
  expect(backend.rows(reports)).toHaveLength(reports.length + 1)

  await app.open(`${folder}/reportHistory`, '共计1个')
  app.screen().querySelector<HTMLElement>('.report')!.click()
  await app.shown('撤销上报')
  app.tap('撤销上报')
  await vi.waitFor(() => app.tap('确定'))
  await told('撤销成功')
  expect(backend.rows(reports)).toHaveLength(reports.length)
  // Withdrawing also has to take the report out of the history that was opened before.
  await vi.waitFor(() => expect(app.screen().textContent).not.toContain('共计1个'))
})

test('a refused report that could not be read whole is not replaced by less', async () => {
  const refused = reports.find(({ escalationStatus }) => escalationStatus === 3)!
  // The prices are left out of the address, so the screen must ask for them, and that request is
  // made to fail.
  const { prices, ...model } = refused
  backend.fault(marketPrice.varietiesInfo, { code: 500, message: '系统繁忙', times: 1 })
  await app.open(`${folder}/reportedPrice?model=${encodeURIComponent(JSON.stringify(model))}`, '重新上报')
  await told('系统繁忙')
  // The first tap only reads the prices again and sends nothing, as the absent PUT shows. The
  // second one reports, with as many prices as before.
  app.tap('重新上报')
  await vi.waitFor(() => expect(app.screen().querySelectorAll('.variety')).toHaveLength(prices.length))
  expect(backend.requests.some(({ method }) => method === 'PUT')).toBe(false)
  app.tap('重新上报')
  await told('重新上报成功')
  expect(backend.rows(reports).find(({ id }) => id === refused.id)!.prices).toHaveLength(prices.length)
})

test('a market whose varieties did not come is asked for them again, not reported without prices', async () => {
  const refused = reports.find(({ escalationStatus }) => escalationStatus === 3)!
  const model = encodeURIComponent(JSON.stringify({ ...refused, prices: undefined }))
  // The loop covers a new report and a refused one. `JSON.stringify` drops `prices` because it is
  // undefined, so the second has none to show either.
  for (const address of ['', `?model=${model}`]) {
    backend.fault(marketPrice.varietiesInfo, { code: 500, message: '系统繁忙', times: 1 })
    backend.fault(marketPrice.varietieslist, { code: 500, message: '系统繁忙', times: 1 })
    await app.open(`${folder}/reportedPrice${address}`, '采集产品')
    // While the field isn't drawn, `click` on null throws, and `waitFor` tries again.
    await vi.waitFor(() => app.screen().querySelector<HTMLElement>('[aria-label^=采集市场]')!.click())
    await vi.waitFor(() => app.tap('确定'))
    await vi.waitFor(() => expect(backend.requests.at(-1)!.path).toContain('varietieslist'))
    await told('系统繁忙')
    // The tap asks for the varieties again instead of reporting. The last check of the test
    // confirms that nothing but GET requests went out.
    app.tap(address ? '重新上报' : '上报')
    await vi.waitFor(() => expect(app.screen().querySelectorAll('.variety').length).toBeGreaterThan(1))
    // Prices of another market have no place here.
    expect([...app.screen().querySelectorAll('input')].map(({ value }) => value).join('')).toBe('')
  }
  expect(backend.requests.filter(({ method }) => method !== 'GET')).toEqual([])
})

test('a market that was chosen just before a reload is asked for its varieties once more', async () => {
  const address = `${folder}/reportedPrice`
  await app.open(address, '采集产品')
  // The varieties are held back, so the market is chosen but has no rows yet when the page is
  // hidden.
  const answer = backend.hold('*varietieslist*')
  await vi.waitFor(() => app.screen().querySelector<HTMLElement>('[aria-label^=采集市场]')!.click())
  await vi.waitFor(() => app.tap('确定'))
  await vi.waitFor(() => expect(backend.requests.at(-1)!.path).toContain('varietieslist'))
  // Imitates a reload: after the pagehide event the session storage is copied, another screen is
  // opened, the late answer is let in, and the copy is put back before the form opens again.
  // Taking the copy later would include what the other screen writes.
  dispatchEvent(new Event('pagehide'))
  sessionStorage.removeItem('toldPages')
  const kept = { ...sessionStorage }
  await app.open('/pages/marketPrice/user/index', '资讯')
  await answer()
  Object.assign(sessionStorage, kept)
  await app.open(address, '采集产品')
  await vi.waitFor(() => expect(app.screen().querySelectorAll('.variety').length).toBeGreaterThan(1))
})

test('a refused report of a market that its gatherer no longer has shows no market and keeps it', async () => {
  const { prices, ...refused } = reports.find(({ escalationStatus }) => escalationStatus === 3)!
  // The market id is replaced by one that isn't among the gatherer's markets. The field then reads
  // as unchosen, but the id has to reach the stored report unchanged.
  const model = JSON.stringify({ ...refused, marketId: '8699' })
  await app.open(`${folder}/reportedPrice?model=${encodeURIComponent(model)}`, '重新上报')
  await vi.waitFor(() => expect(app.screen().querySelectorAll('.variety')).toHaveLength(prices.length))
  expect(app.screen().querySelector('[aria-label="采集市场 请选择"]')).toBeTruthy()
  app.tap('重新上报')
  const stored = () => backend.rows(reports).find(({ id }) => id === refused.id)!
  await vi.waitFor(() => expect(stored().marketId).toBe('8699'))
})

test('prices never stand under the name of another variety', async () => {
  await app.open('/pages/marketPrice/vip/priceAnalyse?isCollector=true', '市场均价')
  // When the prices of the newly chosen variety fail to come, the old ones have to disappear, or
  // they would stand under the new name.
  backend.fault(marketPrice.lastFiveDaysPrice, { code: 500, message: '系统繁忙', times: 1 })
  app.tap('品种选择 紫茎禾芷')
  await vi.waitFor(() => app.tap('确定'))
  await told('系统繁忙')
  expect(app.screen().textContent).not.toContain('市场均价')
  app.tap('重新加载')
  await app.shown('市场均价')
})

test('an article that comes late opens over no other screen', async () => {
  await app.open('/pages/marketPrice/user/newsList', '市场动态')
  openPage('./index')
  await app.shown('价格分析')
  const slide = await vi.waitUntil(() => app.screen().querySelector<HTMLElement>('.van-swipe-item'))
  // The article is requested by the tap but answered only after the return, so it must not open
  // over the list.
  const answer = backend.hold(marketPrice.newsList)
  slide.click()
  await goBack()
  await answer()
  expect(app.route()).toBe('/pages/marketPrice/user/newsList')
})

test('fractions read as percent without losing a digit', () => {
  // 0.29 times 100 is 28.999999999999996 in floating point, so simple multiplication would show a
  // wrong text. Object keys are strings, so the loop passes texts, and the line after it tries a
  // real number.
  const texts = { 0.0523: '5.23%', 0.5: '50%', 0.29: '29%', 1: '100%', 0: '0%', '12.34%': '12.34%' }
  for (const [value, text] of Object.entries(texts)) expect(toPercentText(value)).toBe(text)
  expect(toPercentText(-0.125)).toBe('-12.5%')
})

test('a change told as a percent text is drawn among the others, and what is no number is left out', () => {
  // '12.34%' is drawn as 0.1234 beside the plain fraction 0.05. What can't be read becomes null
  // and keeps its place, so the points after it don't move.
  const rows = [0.05, '12.34%', '暂无', undefined].map((riseAndFall) => ({ riseAndFall }) as DailyPriceRow)
  const { series, yAxis } = priceChart(rows, [
    { name: '涨跌幅', type: 'line', dataName: 'riseAndFall', isChange: true },
  ])
  expect(series).toMatchObject([{ data: [0.05, 0.1234, null, null] }])
  expect(yAxis).toMatchObject([{}, { min: 0, max: 1 }])
})

// The price axis starts at 0 even if the lowest price is 12.5. The change axis rounds outwards to
// whole numbers: -0.12 and 0.3 give -1 to 1, 2.5 and 3.2 give 2 to 4. Without values there are no
// bounds at all.
test.each([
  [priceAxis, [12.5, 14, 13.2], { min: 0, max: 14, interval: 3 }],
  [changeAxis, [0.05, -0.12, 0.3], { min: -1, max: 1, interval: 1 }],
  [changeAxis, [2.5, 3.2], { min: 2, max: 4, interval: 2 }],
  [changeAxis, [-3.5, -1.2], { min: -4, max: -1, interval: 1 }],
  [changeAxis, [], {}],
])('%o over %j runs as %j', (axis, values, bounds) => expect(axis(values)).toEqual(bounds))
