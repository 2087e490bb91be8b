/*
 * Mounts small display components one at a time and checks the markup they produce, the events
 * they emit and the screens they open. Most tests work from tables of input and expected result,
 * since the components accept loosely formed data such as lists in a text, null or numbers. Two
 * things outlive a single test, the calls recorded by the openPage mock and feedback.preview, so
 * both are reset before each one.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import CommonBtn from '@/components/page/common-btn.vue'
import WholeWords from '@/components/page/whole-words.vue'
import CusListImage from '@/components/picture/cus-list-image.vue'
import GridNav from '@/components/home/grid-nav.vue'
import PictureTile from '@/components/picture/picture-tile.vue'
import ZxStaticImg from '@/components/picture/zx-static-img.vue'
import { feedback } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { getStorage } from '@/platform/storage'
import ZvHtml from '@/zvmodules/zv-html.vue'
import ZvPopup from '@/zvmodules/zv-popup.vue'
import ZvSearchbar from '@/zvmodules/zv-searchbar.vue'
import ZvTabs from '@/zvmodules/zv-tabs.vue'

// The rest of the module stays real; openPage alone is replaced, so that a tap is recorded and no
// screen opens.
vi.mock('@/platform/pages', async (original) => ({ ...(await original<object>()), openPage: vi.fn() }))
beforeEach(() => {
  vi.mocked(openPage).mockClear()
  feedback.preview = undefined
})

describe('HTML from outside', () => {
  const shown = (content: string, htmlStyle = {}) => mount(ZvHtml, { props: { content, htmlStyle } }).element.innerHTML

  test.each([
    ['a script', '<p>甲<script>alert(1)</script></p>', '<p>甲</p>'],
    ['an event handler', '<img src="a.png" onerror="alert(1)">', '<img src="a.png" alt="">'],
    ['a frame', '<iframe src="https://a.cn"></iframe>乙', '乙'],
    ['a script address', '<a href="javascript:alert(1)">丙</a>', '<a>丙</a>'],
    ['a data address', '<a href="data:text/html,<script>alert(1)</script>">丙</a>', '<a>丙</a>'],
    ['a form', '<form action="https://a.cn"><input name="password">丁</form>', '丁'],
    ['styles for the whole app', '<style>.page { display: none }</style>戊', '戊'],
  ])('%s does nothing', (_name, content, expected) => {
    // The target and rel attributes of links are left out of the comparison, so the rows show just
    // what remains of the content.
    expect(shown(content).replace(/ (target|rel)="[^"]*"/g, '')).toBe(expected)
  })

  test.each([
    '<p style="text-align: center;"><strong>粗</strong><span style="color: red;">红</span></p>',
    '<table border="1"><tbody><tr><td colspan="2">格</td></tr></tbody></table>',
    '<video src="/a.mp4" controls="" poster="/a.png"></video>',
    '<a href="#/pages/index/index">首页</a>',
  ])('%s stays', (content) => {
    // An exact comparison: harmless markup must come back character for character, and the link
    // within the app gains no target or rel.
    expect(shown(content)).toBe(content)
  })

  test('takes a style for each tag', () => {
    // The style given for the tag must appear although the paragraph brings a font size of its
    // own.
    expect(shown('<p style="font-size: 12px">字</p>', { p: 'font-size: 20px !important' })).toContain('20px !important')
  })
})

// Each bar in the expected text is a place where the line may break. A number and its short unit
// stay together, as 9-12个月 does, and so does a date with its hyphens.
test.each([
  ['between places', '澄溪市柳渡镇渡头村7号', '澄溪市|柳渡镇|渡头村|7号'],
  ['between words', '澄溪市农业农村局', '澄溪市|农业|农村局'],
  ['after the kind of a place', '白鹭镇首批鲜菜', '白鹭镇|首批鲜菜'],
  ['not before a unit that is one character', '每9-12个月请检查', '每|9-12个月|请检查'],
  ['before a unit', '投入金额（元）', '投入金额|（元）'],
  ['not within a date', '自2026-12-03起', '自|2026-12-03起'],
  ['as a number', 4201, '4201'],
  ['missing', null, ''],
])('a text wraps only where it may: %s', (_name, text, expected) => {
  // Vue's placeholder comments are removed, and each wbr element becomes a bar.
  expect(
    mount(WholeWords, { props: { text } })
      .element.innerHTML.replace(/<!--.*?-->/g, '')
      .replace(/<wbr[^>]*>/g, '|'),
  ).toBe(expected)
})

describe('the pictures of a record', () => {
  // A comma at the end counts as a second, empty address and still gets its button, while a blank
  // text or a list with one empty entry counts as no picture.
  test.each([
    ['two addresses in one text', 'a.png,b.png', 2],
    ['a comma at the end', 'a.png,', 2],
    ['a list', ['a.png'], 1],
    ['a blank text', '  ', 0],
    ['a list of nothing', [''], 0],
    ['none', null, 0],
  ])('%s', (_name, images, count) => {
    const grid = mount(ZxStaticImg, { props: { images } })
    expect(grid.findAll('button')).toHaveLength(count)
    expect(grid.find('.none').exists()).toBe(!count)
  })

  test('tell when one fails, and open all at the tapped one without reaching the card', async () => {
    const openCard = vi.fn()
    // The wrapping div stands for a card that has a tap handler of its own; a tap on a picture
    // must not bubble up to it.
    const card = mount({
      components: { ZxStaticImg },
      setup: () => ({ openCard }),
      template: `<div @click="openCard"><zx-static-img images="a.png,b.png,c.png" /></div>`,
    })
    // jsdom loads no pictures by itself, so the failure is triggered by hand. The failed third
    // picture still appears in the preview's list below.
    await card.findAll('img')[2].trigger('error')
    expect(card.findAll('button')[2].text()).toBe('加载失败...')
    await card.findAll('button')[1].trigger('click')
    expect(feedback.preview).toEqual({ urls: ['a.png', 'b.png', 'c.png'], current: 1, loop: true, indicator: 'number' })
    expect(openCard).not.toHaveBeenCalled()
  })

  test('one that could not be had gives way to the next', async () => {
    const tile = mount(PictureTile, { props: { src: 'gone.png' } })
    await tile.get('img').trigger('error')
    // The failure belongs to the old address: with a new src the img element must be back and the
    // failure text gone.
    await tile.setProps({ src: 'new.png' })
    expect(tile.get('img').attributes('src')).toBe('new.png')
    expect(tile.text()).toBe('')
  })
})

// The first entry is taken from a list or from a JSON text of one. A text such as a.png,b.png is
// not split but used whole, and a broken JSON list such as [a.png counts as no picture.
test.each([
  ['["a.png","b.png"]', 'a.png'],
  [['a.png', 'b.png'], 'a.png'],
  ['a.png,b.png', 'a.png,b.png'],
  ['[]', undefined],
  ['[a.png', undefined],
  [[], undefined],
  ['', undefined],
])('the thumbnail of %j is %s', (src, shown) => {
  const image = mount(CusListImage, { props: { src } })
  expect(image.attributes('src')).toBe(shown)
  expect(image.text()).toBe(shown ? '' : '暂无图片')
})

describe('a tab strip', () => {
  const list = [{ name: '供给' }, { name: '需求' }, {}]

  test('reports the chosen tab with its entry, the current one included', async () => {
    // The value is the text 1 and still selects the tab at index 1. The third entry has no name
    // and shows an empty tab.
    const tabs = mount(ZvTabs, { props: { list, listKey: 'name', value: '1' } })
    const [supply, need, unnamed] = tabs.findAll('[role=tab]')
    expect([need.attributes('aria-selected'), unnamed.text()]).toEqual(['true', ''])
    await need.trigger('click')
    await supply.trigger('click')
    expect(tabs.emitted('change')).toEqual([
      [1, list[1]],
      [0, list[0]],
    ])
    // The value prop is still 1 here, so the strip has moved its own selection without waiting for
    // the parent.
    expect(supply.attributes('aria-selected')).toBe('true')
  })

  test('waits for the screen that wants to decide', async () => {
    // Keeps each answer function, so the test can decide after the tap. A refusal changes nothing,
    // and the same function may still agree later.
    const answers: ((change: boolean) => void)[] = []
    const onWillChange = (_index: number, answer: (change: boolean) => void) => void answers.push(answer)
    const tabs = mount(ZvTabs, { props: { list: ['甲', '乙'], onWillChange } })
    await tabs.findAll('button')[1].trigger('click')
    answers[0](false)
    expect(tabs.emitted('update:value')).toBeUndefined()
    answers[0](true)
    expect(tabs.emitted('update:value')).toEqual([[1]])
  })
})

test('a search takes its words as they were typed and keeps them, newest first and each once', async () => {
  const bar = mount(ZvSearchbar, { props: { value: '旧', keyStorage: 'history' } })
  const field = bar.get('input')
  // The value prop does not fill the field: it starts empty although 旧 was given.
  expect(field.element.value).toBe('')
  for (const words of ['稻', '茶', ' 稻 ', ' ']) {
    await field.setValue(words)
    await bar.trigger('submit')
  }
  await field.setValue('茶')
  await bar.get('.icon').trigger('click')
  // Spaces around words are passed on as typed, but a search of spaces alone is reported as an
  // empty text.
  expect(bar.emitted('confirm')).toEqual([['稻'], ['茶'], [' 稻 '], [''], ['茶']])
  // The history is trimmed: ' 稻 ' counts as 稻 again, the blank search leaves no entry, and the
  // last 茶 moves to the front.
  expect(getStorage('history')).toEqual(['茶', '稻'])
})

// The three numbers count the calls of openPage, callBack and onClick, in that order. A url takes
// the place of callBack, but onClick is called either way unless the button is disabled.
test.each([
  ['its screen before its function', { url: './add' }, [1, 0, 1]],
  ['its function', {}, [0, 1, 1]],
  ['nothing while disabled', { url: './add', disabled: true }, [0, 0, 0]],
])('a button calls %s', async (_name, props, calls) => {
  const callBack = vi.fn()
  const onClick = vi.fn()
  await mount(CommonBtn, { props: { ...props, callBack }, attrs: { onClick } }).trigger('click')
  expect([vi.mocked(openPage), callBack, onClick].map((called) => called.mock.calls.length)).toEqual(calls)
})

test('a grid opens the screen of its entry and reports it', async () => {
  const dataList = [
    { img: 'a.svg', label: '种植', to: '/a', url: '/b' },
    { img: 'b.svg', label: '隐藏', hide: true },
    { img: 'c.svg', label: '分类' },
  ]
  const grid = mount(GridNav, { props: { dataList } })
  expect(grid.text()).toBe('种植分类')
  for (const cell of grid.findAll('button')) await cell.trigger('click')
  // to goes before url, so /b is not opened. The entry with neither opens nothing but is still
  // reported, and the hidden one has no cell to tap.
  expect(vi.mocked(openPage).mock.calls).toEqual([['/a']])
  expect(grid.emitted('gChange')).toEqual([[dataList[0]], [dataList[2]]])
})

test('a popup shows its content between open and close', async () => {
  const popup = mount(ZvPopup, { slots: { default: '请选择' } })
  // Before the first opening the slot is not rendered at all; after closing, the dialog stays in
  // the document and is merely hidden.
  expect(popup.text()).toBe('')
  popup.vm.open()
  await flushPromises()
  expect(popup.get('[role=dialog]').isVisible()).toBe(true)
  popup.vm.close()
  await flushPromises()
  expect(popup.get('[role=dialog]').isVisible()).toBe(false)
})
