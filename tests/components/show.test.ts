/*
 * Mounts display components one at a time and checks what a reader gets from them: texts, classes,
 * styles and emitted events. Where a value goes both ways, the test plays the parent and writes
 * each update back with `setProps`. The answers that the asking components wait for are queued
 * beforehand, so every new request meets the next one in line.
 */
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { h, markRaw } from 'vue'
import { pageKey } from '@/platform/pages'
import { Refusal } from '@/platform/refusal'
import { use } from '@/components/describe'
import DetailRows from '@/components/detail/detail-rows.vue'
import DetailScreen from '@/components/detail/detail-screen.vue'
import AnswerView from '@/components/page/answer-view.vue'
import VideoCover from '@/components/picture/video-cover.vue'
import NumberBox from '@/components/show/number-box.vue'
import SimpleListItem from '@/components/show/simple-list-item.vue'
import SlideSwiper from '@/components/show/slide-swiper.vue'
import StripedTable from '@/components/show/striped-table.vue'
import { answerTo } from '@/mixins/answer'
import InfiniteScroll from '@/pages/marketPrice/vip/infinite-scroll.vue'

test('a table shows members and made texts, and says when it is empty', async () => {
  // A column pairs its title with a member's name or with a function of the row: the total 3
  // becomes the text 1.5.
  const columns = [
    ['产品名称', 'name'] as const,
    ['销售额（万元）', ({ total }: { total: number }) => total / 2] as const,
  ]
  const table = mount(StripedTable<{ name: string; total: number }>, {
    props: { columns, rows: [{ name: '禾芷', total: 3 }] },
  })
  expect(table.findAll('td').map((cell) => cell.text())).toEqual(['禾芷', '1.5'])
  await table.setProps({ rows: [] })
  expect(table.text()).toContain('暂无更多数据')
})

test('a number stays within bounds that change', async () => {
  const box = mount(NumberBox, { props: { value: 0, max: 5, 'onUpdate:value': (value) => box.setProps({ value }) } })
  const more = box.get('[aria-label=增加]')
  // Seven taps against a maximum of 5, so the last two must change nothing.
  for (let tap = 0; tap < 7; tap++) await more.trigger('click')
  expect(box.props('value')).toBe(5)
  // Lowering `max` has to pull the value down without a tap, and a maximum of 0 is a real bound,
  // not a missing one.
  await box.setProps({ max: 2 })
  expect(box.props('value')).toBe(2)
  await box.setProps({ max: 0 })
  expect(box.props('value')).toBe(0)
})

// The columns are the keys, further props, the number held after the blur and the text then shown.
// Unjudged, 9 is cut to the maximum 5 and -3 to 0, whereas `judged` lets 9 through and leaves the
// text -3 standing over the number 0. A text such as 2.5 stays visible while the number falls to
// 0, or to 1 with `refills`.
test.each([
  ['2', {}, 2, '2'],
  ['2.5', {}, 0, '2.5'],
  ['1e3', {}, 0, '1e3'],
  ['9', {}, 5, '5'],
  ['-3', {}, 0, '0'],
  ['-3', { judged: true }, 0, '-3'],
  ['9', { judged: true }, 9, '9'],
  ['', {}, 0, '0'],
  ['', { judged: true, refills: true }, 1, '1'],
  ['2.5', { judged: true, refills: true }, 1, '2.5'],
])('a box with 1 in it, into which "%s" is typed (%j), holds %i and shows "%s"', async (keys, given, number, shown) => {
  // The handler uses `box` before the line that assigns it, which works as long as nothing is
  // emitted during mounting.
  const props = { value: 1, max: 5, 'onUpdate:value': (value?: number) => box.setProps({ value }), ...given }
  const box = mount(NumberBox, { props })
  const field = box.get('input')
  await field.setValue('')
  // Key by key, the box also meets unfinished texts such as "1e" or "-" and must leave them alone
  // until the blur.
  for (const key of keys) await field.setValue(field.element.value + key)
  expect(field.element.value).toBe(keys)
  await field.trigger('blur')
  expect([box.props('value'), field.element.value]).toEqual([number, shown])
  // A tap brings text and number together again, even where a text like 2.5 had been left
  // standing.
  await box.get('[aria-label=增加]').trigger('click')
  expect(field.element.value).toBe(String(box.props('value')))
})

test.each([
  ['its own look', {}, '1px solid'],
  ['the given look alone', { itemStyle: { color: 'red' } }, ''],
  ['no line without a border', { itemStyle: { borderBottom: '2px solid red' }, border: false }, ''],
])('a list item has %s', (_name, props, line) => {
  const item = mount(SimpleListItem, { props: { leftText: '农田位置', ...props } })
  expect(item.get<HTMLElement>('.line').element.style.borderBottom).toContain(line)
  // Every string contains the empty one, so the check above proves nothing when `line` is empty;
  // this one does.
  expect(item.get<HTMLElement>('.line').element.style.borderBottom === '').toBe(line === '')
})

test('a tapped slide is told with its record', async () => {
  const swiperList = [
    { id: '1', imgUrl: 'a.png' },
    { id: '2', imgUrl: 'b.png' },
  ]
  const slides = mount(SlideSwiper<(typeof swiperList)[number]>, { props: { swiperList } })
  await slides.findAll('.van-swipe-item')[1].trigger('click')
  expect(slides.emitted('handlerChange')).toEqual([[swiperList[1]]])
})

test('a price says how it has changed, and nothing when nobody knows', () => {
  // A change of 0 is known and shown as 0, whereas the missing `riseAndFall` leaves the average
  // price 11 bare.
  const scrollList = [
    { collectionTime: '12-01', distribution: 12, distributionUpdown: 0.5, avgPrice: 11, riseAndFall: -0.5 },
    { collectionTime: '12-02', distribution: 12, distributionUpdown: 0, avgPrice: 11 },
  ]
  const prices = mount(InfiniteScroll, { props: { scrollList, navList: ['日期', '上报价格', '市场均价'] } })
  const lines = prices
    .findAll('.entry')
    .map((line) => line.findAll('span').map((cell) => cell.text().replace(/\s+/, ' ')))
  expect(lines.slice(1)).toEqual([
    ['12-01', '12 +0.5', '11 -0.5'],
    ['12-02', '12 0', '11'],
  ])
  expect(prices.findAll('.up')).toHaveLength(1)
})

test('an answer that fails after an empty one can be had anew', async () => {
  const question = vi.fn<() => Promise<string[]>>().mockResolvedValueOnce([]).mockRejectedValueOnce(new Refusal({}))
  const answer = answerTo(question.mockResolvedValueOnce(['禾芷']))
  const view = mount(AnswerView<string[]>, { props: { answer }, slots: { default: ({ value }) => value.join() } })
  await answer.ask()
  expect(view.text()).toBe('暂无内容')
  // `ask` resolves even though the question is refused here; a rejection would end the test before
  // the button is tried.
  await answer.ask()
  await view.get('button').trigger('click')
  await vi.waitFor(() => expect(view.text()).toBe('禾芷'))
})

test('a button below a record shows what it has changed', async () => {
  const states = ['在场', '已离场']
  // The first request takes 在场 and the second 已离场, so the new text proves that `reload` asked
  // again.
  vi.stubGlobal('fetch', async () => new Response(JSON.stringify({ code: 200, result: { state: states.shift() } })))
  const detail = mount(DetailScreen<{ state: string }>, {
    props: { url: 'visits/queryById', formConfig: ({ state }) => [{ title: '状态', value: state }] },
    slots: { foot: ({ reload }) => h('button', { onClick: reload }) },
    global: { provide: { [pageKey as symbol]: { query: { id: '1' } } } },
  })
  await vi.waitFor(() => expect(detail.text()).toContain('在场'))
  await detail.get('button').trigger('click')
  await vi.waitFor(() => expect(detail.text()).toContain('已离场'))
})

test('a long text stands below its title, a video of a long address beside it', () => {
  // Both rows get the same value of over 90 characters, so only the control can account for the
  // different layout.
  const value = `https://videos.example/${'2026-12-24'.repeat(9)}.mp4`
  const rows = [
    { title: '采收说明', value },
    { title: '采收视频', control: markRaw(use(VideoCover)), value },
  ]
  const drawn = mount(DetailRows, { props: { rows } }).findAll('.row')
  expect(drawn.map((row) => row.classes('below'))).toEqual([true, false])
})
