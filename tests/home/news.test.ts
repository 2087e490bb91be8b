/*
 * Checks how a news record is prepared, filled into a template and drawn. Records go through
 * `prepareNews` and modules through `prepareModule` before `NewsItems` is mounted, so the drawing
 * tests cover preparation and component together. The style number picks the layout, and a
 * customised template counts only where that number leaves room for it.
 */
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import type { NewsBrief, NewsModule } from '@/api/modules/news'
import NewsItems from '@/components/news/news-items.vue'
import { getFliterRichText, prepareModule, prepareNews } from '@/components/news/newsItem'

const brief: NewsBrief = {
  id: '7',
  title: '<b>甲</b> {{id}}',
  cover: '/a.png,/b.png',
  createTime: '2020-03-05 09:07:00',
  publisherName: '',
  likeCount: 5,
  readCount: 9,
}

function draw(style: NewsModule['style'], supportOperation?: string, record = brief) {
  const module = prepareModule({ id: '1', name: '', style, supportOperation })
  return mount(NewsItems, { props: { records: [prepareNews(record)], module } })
}

// Just the first occurrence of a field is filled. The {{id}} inside the title stays as it is,
// since filled text isn't searched again, and '<' becomes '&#60;'. A name with spaces or an
// unknown one stays, whereas {{moduleName}} turns into nothing.
test.each([
  ['{{title}}|{{title}}', '&#60;b&#62;甲&#60;/b&#62; {{id}}|{{title}}'],
  ['{{ id }}{{none}}{{id}}', '{{ id }}{{none}}7'],
  ['{{moduleName}}{{title}}', '&#60;b&#62;甲&#60;/b&#62; {{id}}'],
  ['{{cover}} {{covers}} {{formatTime}}', '/a.png /a.png,/b.png 2020-3-05 09:07'],
])('the template "%s" takes each field once, as text', (template, text) => {
  expect(getFliterRichText(template, prepareNews(brief))).toBe(text)
})

test('the style number decides before the template, also as text', async () => {
  const own = { type: 'CUSTOMIZE', customizeContent: '<i>{{readCount}}</i>' }
  // Style '5' draws the waterfall although the module is customised, and '4' the list without
  // covers. Only with style 1 does the same template appear.
  expect(
    draw({ id: '5', ...own })
      .find('.news-waterfall')
      .exists(),
  ).toBe(true)
  const bare = draw({ id: '4', ...own })
  expect([bare.find('.news-list-normal').exists(), bare.find('.news-cover').exists()]).toEqual([true, false])
  const templated = draw({ id: 1, ...own })
  await vi.waitFor(() => expect(templated.find('i').text()).toBe('9'))
})

test.each([
  ['COLLECT LIKE', true],
  [undefined, false],
])('a module that allows "%s" shows its likes: %s', (operations, shown) => {
  for (const id of [1, 2, 3, 5]) {
    expect(draw({ id }, operations).find('[aria-label=点赞]').exists()).toBe(shown)
  }
})

test('an empty first cover stands for no picture, and a tapped item is handed on', async () => {
  // The covers split into '' and '/b.png'. The first one decides, so the second doesn't fill in
  // for it.
  const list = draw({ id: 1 }, '', { ...brief, cover: ',/b.png' })
  expect(list.text()).toContain('暂无图片')
  await list.get('article').trigger('click')
  // `emitted` holds one array of arguments per event, hence the double brackets.
  expect(list.emitted('onItem')).toMatchObject([[{ id: '7', cover: '', covers: ['', '/b.png'] }]])
})
