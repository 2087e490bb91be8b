/*
 * Drives the industry screen by taps and checks both what the user sees and what the back end was
 * asked. Before each test `installBackend` sets up a fresh back end and the screen is opened anew,
 * so recorded requests start with that opening. `page` picks a tab's content by position, while
 * `asked` lists the data sent to one path. Expectations wait for the screen to catch up, except
 * where a late change would be the mistake.
 */
import '@/pages/index/serve/industryInformation.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { areaConfig } from '@/api/areaConfig'
import { vavavor } from '@/api/modules/farmerServices'
import { newsApi } from '@/api/modules/news'
import { industryItems } from '../../backend/areas/farmer-services/industry'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { settled } from '../support/settled'

const backend = installBackend()
const app = await startApp()
const { news, pests, prices } = areaConfig.industryModules

/** The pages lie side by side; the one at this position. */
const page = (position: number) => app.screen().querySelectorAll('.swipe-page')[position]
const title = () => app.screen().querySelector('h1')!.textContent
/**
 * Keeps the order of sending, so `at(-1)` is the latest request to this path.
 */
const asked = (path: string) => backend.requests.filter((request) => request.path === path).map(({ data }) => data)

beforeEach(() => app.open('/pages/index/serve/industryInformation', '紫茎禾芷喜获丰收'))

test('each tab shows the news of its module in the style of that module', async () => {
  await vi.waitFor(() => expect(title()).toBe('产业资讯'))
  // The whole list is compared: one request for the first tab, and none ahead of time for the news
  // of the other tabs.
  expect(asked(newsApi.getNewsList)).toEqual([
    { pageNo: '1', moduleId: news, classificationId: '', sortType: 'publish_time' },
  ])
  for (const [position, name, style] of [
    [1, '病虫害技术', '.news-list-card'],
    [2, '价格行情', '.news-list-slide'],
    [4, '政策法规', '.news-waterfall'],
  ] as const) {
    app.tap(name)
    await vi.waitFor(() => expect(page(position).querySelector(style)).not.toBeNull())
    await vi.waitFor(() => expect(title()).toBe(name))
  }
  const item = page(4).querySelector<HTMLElement>('.news-waterfall [role=link]')!
  item.focus()
  expect(document.activeElement).toBe(item)
  item.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  await vi.waitFor(() => expect(app.route()).toMatch(/^\/uni_modules\/zv-news\/pages\/detail\?id=\d+$/))
})

test('news that failed to come are asked for again by their own tab, and only then', async () => {
  await vi.waitFor(() => expect(title()).toBe('产业资讯'))
  // Only one answer fails, so the second tap on the same tab can succeed.
  backend.fault(newsApi.getNewsList, { message: '系统繁忙', times: 1 })
  app.tap('病虫害技术')
  await vi.waitFor(() => expect(page(1).textContent).toContain('重新加载'))
  const before = asked(newsApi.getNewsList).length
  app.tap('病虫害技术')
  await vi.waitFor(() => expect(page(1).textContent).toContain('二化螟'))
  app.tap('病虫害技术')
  // Gives a needless third request time to go out; without this wait the count below could pass
  // too early.
  await settled()
  expect(asked(newsApi.getNewsList)).toHaveLength(before + 1)
})

test('a slow module neither shows its news nor its name under the tab chosen after it', async () => {
  await vi.waitFor(() => expect(title()).toBe('产业资讯'))
  // Each hold is used up by the first request that matches its path, so later requests for the
  // same path are answered at once.
  const answers = [newsApi.getNewsModule, newsApi.getNewsList].map(backend.hold)
  app.tap('病虫害技术')
  // The request for `pests` must have taken the hold before the next tap, or the one for `prices`
  // could be held instead.
  await vi.waitFor(() => expect(asked(newsApi.getNewsList).at(-1)).toMatchObject({ moduleId: pests }))
  app.tap('价格行情')
  await vi.waitFor(() => expect(title()).toBe('价格行情'))
  await Promise.all(answers.map((answer) => answer()))
  expect(title()).toBe('价格行情')
  expect(asked(newsApi.getNewsList).at(-1)).toMatchObject({ moduleId: prices })
  expect(page(2).textContent).toContain('批发均价')
  expect(page(2).textContent).not.toContain('二化螟')
})

test('supply is searched by text, kind and place together', async () => {
  const supply = page(5)
  await vi.waitFor(() => expect(supply.textContent).toContain('6.8元/千克'))
  expect(supply.textContent).toContain('产量：35吨/年')
  // Changed only after the list was shown, so the new title can reach the screen only through the
  // search.
  Object.assign(backend.rows(industryItems)[0], { title: '新单位', priceUnit: 'box' })
  app.tap('产业信息查询')
  await vi.waitFor(() => expect(asked(vavavor.industryScreenList)).toEqual([{ type: '1' }]))

  // Confirms without turning the wheels, so the choice is what the picker stands on when it opens.
  const choose = async (field: string, shown: string) => {
    app.tap(field)
    await app.shown(shown)
    app.tap('确定')
  }
  await choose('种类', '蔬菜')
  await choose('产地', '沧浦市')
  const search = supply.querySelector('input')!
  search.value = '新单位'
  // Setting `value` from code fires no event, so the field has to be told of the input.
  search.dispatchEvent(new Event('input'))
  app.tap('搜索')
  await vi.waitFor(() =>
    expect(asked(vavavor.industryList).at(-1)).toEqual({
      category: '蔬菜',
      cityCode: '380100',
      keyword: '新单位',
      pageNo: '1',
      pageSize: '10',
    }),
  )
  await vi.waitFor(() => expect(supply.querySelectorAll('article')).toHaveLength(1))
  expect(supply.querySelector('strong')!.textContent).toBe('6.8')
})
