/*
 * Tests the components with which a user picks a value, and the dictionaries that supply their
 * options. Answers are set with backend.fault before a component is mounted or opened, and
 * backend.requests shows how often it asked. Components are then worked by taps and judged by
 * their text and emitted events. As answers and redraws come later, the tests wait with vi.waitFor
 * or flushPromises before they look.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { h, reactive } from 'vue'
import CusSelect from '@/components/choose/cus-select.vue'
import DigitalPickRegions from '@/components/choose/digital-pick-regions.vue'
import DropDownCoverView from '@/components/choose/drop-down-cover-view.vue'
import DropDownNormal from '@/components/choose/drop-down-normal.vue'
import PickField from '@/components/choose/pick-field.vue'
import type { FormConfigItem } from '@/components/form/formFrame'
import { choices } from '@/components/form/choices'
import SimpleRadios from '@/components/choose/simple-radios.vue'
import UniDataSelect from '@/components/choose/uni-data-select.vue'
import ZxFormGenerator from '@/components/form/zx-form-generator.vue'
import ZxMultipleSelect from '@/components/choose/zx-multiple-select.vue'
import type { DictItem } from '@/api/types'
import { dictMixin } from '@/mixins/dictMixin'
import { installBackend } from '../support/backend'

const backend = installBackend()

// A new Pinia for each test, so that nothing held in a store carries over and the counts of
// requests start from the same state.
beforeEach(() => setActivePinia(createPinia()))

describe('a dictionary', () => {
  const code = 'cx_ggpp_brand,name,id,status=1'
  const path = `sys/dict-api/getDictItems/${code}`

  test('is asked once, by its code as it stands', async () => {
    // The value b comes twice: its last text wins, but it keeps its first place, so the list reads
    // b 乙, then a 甲.
    backend.fault(path, {
      result: [
        { value: 'b', text: '旧' },
        { value: 'a', text: '甲' },
        { value: 'b', text: '乙' },
      ],
    })
    const { getDictText, getDictMap, getDictArray } = dictMixin()
    expect(await getDictText(code, 'b')).toBe('乙')
    expect(await getDictText(code, 'none')).toBe('')
    // toBe compares identity: a second dictMixin gets the very same map, not an equal copy.
    expect(await getDictMap(code)).toBe(await dictMixin().getDictMap(code))
    expect(await getDictArray(code)).toEqual([
      { value: 'b', text: '乙' },
      { value: 'a', text: '甲' },
    ])
    expect(backend.requests.map((request) => request.path)).toEqual([path])
  })

  // The list and the map are asked for in turn. An empty dictionary is a valid answer and is kept,
  // so one request serves both; a refusal or a null result is not kept, so the second call asks
  // again.
  test.each([
    ['an empty one', { result: [] }, 1],
    ['a refusal', { code: 500, message: '' }, 2],
    ['an answer without rows', { result: null }, 2],
  ])('%s gives nothing; only what failed is asked again', async (_name, fault, requests) => {
    backend.fault(path, fault)
    const { getDictArray, getDictMap } = dictMixin()
    expect(await getDictArray(code)).toEqual([])
    expect(await getDictMap(code)).toEqual({})
    expect(backend.requests).toHaveLength(requests)
  })
})

test('a drop-down select shows the dictionary that its field names, and its value can be cleared', async () => {
  backend.fault('sys/dict-api/getDictItems/town', { result: [{ value: '1', text: '禾塘镇' }] })
  // The value is the number 1 while the dictionary has the text 1; the two must still match.
  const select = mount(UniDataSelect, { props: { field: 'town', value: 1 } })
  await vi.waitFor(() => expect(select.text()).toBe('禾塘镇'))
  await select.get('[aria-label=清除]').trigger('click')
  expect(select.emitted()).toMatchObject({ 'update:value': [['']], change: [['']] })

  const empty = mount(UniDataSelect, { props: { value: '9' } })
  await empty.get('button').trigger('click')
  // The first three characters are the placeholder on the button, the rest is the note in the open
  // list. The value 9 has no entry, and its bare code is not shown.
  expect(empty.text()).toBe('请选择暂无选项')
})

test('what was chosen shows its text and no code, however late its dictionary comes', async () => {
  const path = 'sys/dict-api/getDictItems/town'
  backend.fault(path, { result: [{ value: '1', text: '禾塘镇' }] })
  const range = choices(path, {}, (item: DictItem) => item)
  const faces = [
    mount(PickField, { props: { range, value: '1' } }),
    mount(PickField, { props: { range, value: '白鹭镇' } }),
    mount(UniDataSelect, { props: { field: 'town', value: '1' } }),
  ]
  const texts = () => faces.map((face) => face.get('button').text())
  // Read straight after mounting, before the answer can arrive. A code that is still waiting for
  // its text shows an ellipsis; a value already in words shows at once.
  expect(texts()).toEqual(['…', '白鹭镇', '…'])
  await vi.waitFor(() => expect(texts()).toEqual(['禾塘镇', '白鹭镇', '禾塘镇']))
})

test('a drop-down select whose dictionary failed asks for it again as it opens', async () => {
  backend.fault('sys/dict-api/getDictItems/town', { result: [{ value: '1', text: '禾塘镇' }] })
  // This refusal applies to one request, after which the list set above answers.
  backend.fault('sys/dict-api/getDictItems/town', { code: 500, times: 1 })
  const select = mount(UniDataSelect, { props: { field: 'town' } })
  await vi.waitFor(() => expect(backend.requests).toHaveLength(1))
  // Lets the failure settle before the list is opened, so that opening it meets a finished request
  // and has to start another.
  await flushPromises()
  await select.get('button').trigger('click')
  await vi.waitFor(() => expect(select.text()).toContain('禾塘镇'))
})

describe('the multi-select', () => {
  // The value of each option equals its position, so 0 in the events below is 东湖田.
  const fields = () => ['东湖田', '西坡茶园', '南湖田'].map((label, value) => ({ label, value }))

  // Opens nothing by itself: it mounts the select, and show taps the field. The tests keep options
  // and datalist because the select changes these reactive lists in place, and that is what they
  // check.
  function open(chosen: number[] = [], props = {}) {
    const options = reactive(fields())
    // The chosen entries are the option objects themselves, not copies.
    const datalist = reactive(chosen.map((position) => options[position]))
    // Attached to the document, so that taps inside it bubble up to the body as on a real page.
    const select = mount(ZxMultipleSelect<{ label: string; value: number | string }>, {
      props: { options, datalist, ...props },
      attachTo: document.body,
    })
    // Looks the row up by its exact text at each tap, as the rows change with the search and with
    // added options.
    const tap = (text: string) =>
      select
        .findAll('ul button')
        .find((row) => row.text() === text)!
        .trigger('click')
    return { select, options, datalist, tap, show: () => select.get('.field').trigger('click') }
  }

  test('chooses, un-chooses and chooses anew at the end of the screen’s own list', async () => {
    const { select, datalist, tap, show } = open([0, 1])
    await show()
    await tap('东湖田')
    await tap('东湖田')
    // From 0, 1 the first tap removes 0 and the second appends it, which gives 1, 0 and not the
    // old order.
    expect(datalist.map(({ value }) => value)).toEqual([1, 0])
    // Both change events carry the same datalist object, which by now holds the final state; the
    // arrays of values beside it show what was chosen at each step.
    expect(select.emitted()).toMatchObject({
      del: [[0]],
      add: [[0]],
      change: [
        [datalist, [1]],
        [datalist, [1, 0]],
      ],
    })
  })

  test('takes the same option again as long as more are wanted', async () => {
    // With two wanted, a tap on a chosen option adds it once more. When the number is reached, the
    // next tap takes one away, so the length goes 1, 2, 1.
    const { datalist, tap, show } = open([0], { wanted: 2 })
    await show()
    const [option] = datalist
    await tap('东湖田')
    expect(datalist).toEqual([option, option])
    await tap('东湖田')
    expect(datalist).toHaveLength(1)
  })

  test('follows a list that the screen puts in place of the chosen one', async () => {
    const { select, options, tap, show } = open([0, 1])
    await select.setProps({ datalist: reactive([options[2], options[0]]) })
    await show()
    await tap('东湖田')
    // del carries the place in the new chosen list, where 东湖田 stands second, and not its value 0.
    expect(select.emitted('del')).toEqual([[1]])
  })

  test('clears all with one empty list', async () => {
    const { select } = open([0], { showClearIcon: true })
    await select.get('[aria-label=全部清除]').trigger('click')
    // One event with an empty list, and one change with no entries and no values. Clearing does
    // not report each removed option with del.
    expect(select.emitted()).toMatchObject({ 'update:datalist': [[[]]], change: [[[], []]] })
    expect(select.emitted('del')).toBeUndefined()
  })

  test('asks for more options where its list ends', async () => {
    const { select, show } = open([], { isPaging: true })
    await show()
    // jsdom has no layout and gives zero for each height, so any scroll event counts as having
    // reached the end.
    await select.get('ul').trigger('scroll')
    expect(select.emitted('scrolltolower')).toHaveLength(1)
  })

  test('searches, takes a new option into the screen’s list and closes at a tap elsewhere', async () => {
    vi.spyOn(console, 'info').mockReturnValue()
    const { select, options, show } = open()
    // Buttons with an aria-label, such as the one that adds an option, are not options and are
    // left out.
    const rows = () => select.findAll('ul button:not([aria-label])').map((row) => row.text())
    await show()
    await select.get('.search').setValue('湖')
    expect(rows()).toEqual(['东湖田', '南湖田'])
    // 北湖田 is new and goes to the front, with its label as its value. 东湖田 exists already and is not
    // added again.
    for (const text of ['北湖田', '东湖田']) {
      await select.get('ul input').setValue(text)
      await select.get('[aria-label=添加选项]').trigger('click')
    }
    expect(options.map(({ value }) => value)).toEqual(['北湖田', 0, 1, 2])
    await select.get('.search').setValue('山')
    expect(select.text()).toContain('没有结果...')
    // Leaving the search field drops the filter, so all four options are back, the added one
    // included.
    await select.get('.search').trigger('blur')
    expect(rows()).toHaveLength(4)
    document.body.click()
    await flushPromises()
    expect(select.find('.open').exists()).toBe(false)
  })
})

describe('a region', () => {
  const city = (id: string, districts: string[]) => ({
    id,
    name: `市${id}`,
    children: districts.map((district) => ({ id: district, name: `区${district}` })),
  })
  // The branches differ in depth on purpose: 大省 has three cities with two districts each, 小省 has
  // one city with a single district and one with none, and 特区 has no children member at all.
  const tree = [
    { id: '1', name: '大省', children: ['11', '12', '13'].map((id) => city(id, [`${id}1`, `${id}2`])) },
    { id: '2', name: '小省', children: [city('21', ['211']), city('22', [])] },
    { id: '3', name: '特区' },
  ]

  // Taps rows on the wheels in the given order, confirms, and returns the ids of province, city
  // and district. Each tap is flushed before the next, because it can replace the rows of the
  // wheels to its right.
  async function pick(taps: [column: number, row: number][]) {
    backend.fault('module/default/address/common/nl/all/data/tree', { result: tree })
    const picker = mount(DigitalPickRegions, { slots: { default: () => h('input', { disabled: true }) } })
    await picker.get('.field').trigger('click')
    await vi.waitFor(() => expect(picker.text()).toContain('大省'))
    for (const [column, row] of taps) {
      await picker.findAll('.van-picker-column')[column].findAll('li')[row].trigger('click')
      await flushPromises()
    }
    await picker.get('.van-picker__confirm').trigger('click')
    await flushPromises()
    // Takes the first argument of the first event, a list with an entry for each level; a level
    // without a choice has an empty id.
    return picker.emitted<[{ id: string }[]]>('getRegion')![0][0].map(({ id }) => id)
  }

  // In the third row the wheels stand at city 13 and district 132 when the province changes to 2.
  // That has two cities, so the third place does not exist and the wheel returns to 21; its single
  // district 211 likewise replaces the second place. In the second row the second place does
  // exist, so city 22 is kept.
  test.each([
    ['untouched: the first of each', [], ['1', '11', '111']],
    [
      'a wheel keeps its place in the new column',
      [
        [1, 1],
        [0, 1],
      ],
      ['2', '22', ''],
    ],
    [
      'a wheel beyond a shorter column stands at its start',
      [
        [1, 2],
        [2, 1],
        [0, 1],
      ],
      ['2', '21', '211'],
    ],
    ['a province without cities', [[0, 2]], ['3', '', '']],
  ] as [string, [number, number][], string[]][])('%s', async (_name, taps, ids) => {
    expect(await pick(taps)).toEqual(ids)
  })

  test('is not chosen before there is any', async () => {
    backend.fault('module/default/address/common/nl/all/data/tree', { code: 500, message: '' })
    const picker = mount(DigitalPickRegions)
    await picker.get('.field').trigger('click')
    await vi.waitFor(() => expect(picker.text()).toContain('加载失败'))
    // With the load failed there is nothing to choose, so confirming must not emit a region.
    await picker.get('.van-picker__confirm').trigger('click')
    expect(picker.emitted('getRegion')).toBeUndefined()
  })
})

test('a field picker reports the choice, and a cancel clears it', async () => {
  const list = [
    { label: '水果', value: 'fruit' },
    { label: '蔬菜', value: 'greens' },
  ]
  const field = mount(CusSelect, { props: { list, placeholder: '种类' } })
  await field.get('.field').trigger('click')
  await field.findAll('li')[1].trigger('click')
  // The tap marks the row on the wheel but emits nothing yet; the two events checked at the end
  // come from confirm and cancel.
  expect(field.get('[aria-pressed=true]').text()).toBe('蔬菜')
  await field.get('.van-picker__confirm').trigger('click')
  await flushPromises()
  expect(field.get('.field').text()).toBe('蔬菜')
  await field.get('.van-picker__cancel').trigger('click')
  expect(field.get('.field').text()).toBe('种类')
  // change carries a list with the chosen entry on confirm, but an empty text on cancel.
  expect(field.emitted()).toMatchObject({ 'update:value': [['greens'], ['']], change: [[[list[1]]], ['']] })
})

test('wheels beside each other open at the labels that the value joins', async () => {
  const column = (...texts: string[]) => texts.map((text) => ({ label: text, value: text }))
  const list = [column('1室', '2室'), column('0厅', '1厅')]
  // The value holds the labels with nothing between them, so it has to be matched column by
  // column. Both parts are second entries, and a wheel left at its start would be noticed.
  const field = mount(CusSelect<'mutil-column'>, { props: { mode: 'mutil-column', list, value: '2室1厅' } })
  await field.get('.field').trigger('click')
  await flushPromises()
  expect(field.findAll('.van-picker-column__item--selected').map((item) => item.text())).toEqual(['2室', '1厅'])
})

test('radios start with the stored value, keep their labels and ignore what is chosen already', async () => {
  const list = [
    { label: '待就业', value: 0 },
    { label: '就业中', value: 1 },
  ]
  // The stored value is the text 1 and must select the entry whose value is the number 1.
  const radios = mount(SimpleRadios, { props: { list, defaultValue: '1' } })
  expect(radios.get('[aria-checked=true]').text()).toBe('就业中')
  await radios.findAll('button')[1].trigger('click')
  await radios.findAll('button')[0].trigger('click')
  // update:value carries labels, not values, and includes the one for the stored value. change
  // comes once, for the radio that was really switched.
  expect(radios.emitted()).toMatchObject({ 'update:value': [['就业中'], ['待就业']], change: [[list[0]]] })
  // Without a list the component falls back on one of its own and selects its first entry.
  expect(mount(SimpleRadios).get('[aria-checked=true]').text()).toBe('一级 绿 (丛害率<1%)')
})

describe('drop-downs', () => {
  // Without a select prop one of the two taps meets the current choice and is not reported; with
  // null nothing is chosen yet, so both are.
  test.each([
    [{}, '面议', 1],
    [{ select: null }, '', 2],
  ])('a small one with %j shows "%s" and reports %i of two taps', async (props, shown, changes) => {
    const select = mount(DropDownNormal, { props })
    expect(select.text()).toBe(shown)
    for (const position of [0, 1]) {
      await select.get('button').trigger('click')
      await select.findAll('li button')[position].trigger('click')
      expect(select.find('ul').exists()).toBe(false)
    }
    expect(select.emitted('change')).toHaveLength(changes)
    // The text follows the prop, which the test leaves alone, so the taps do not change it.
    expect(select.text()).toBe(shown)
  })

  test('one over a map tells when it opens, and its neighbours close it', async () => {
    const select = mount(DropDownCoverView, { props: { id: 'item', list: [{ name: '收割机' }] } })
    const box = select.get('button')
    await box.trigger('click')
    await box.trigger('click')
    await box.trigger('click')
    // The three taps open, close and open again. Closing is not reported, so two events carry the
    // id.
    expect(select.emitted('open')).toEqual([['item'], ['item']])
    // The parent closes it through this exposed method, as it would when a neighbour opens.
    select.vm.hiddenList()
    await flushPromises()
    expect(select.find('ul').exists()).toBe(false)
  })
})

test('a form draws its groups with the slots and marks of the form', () => {
  // The child sets its own required and border, which go before those of the form: no star, but a
  // line beneath. The entry of type OTHER gets no frame.
  const formConfig: FormConfigItem[] = [
    { title: '姓名', type: 'INPUT', value: '林秀' },
    { title: '', type: '', children: [{ title: '备注', type: 'INPUT', value: '无', required: false, border: true }] },
    { title: '不在其列', type: 'OTHER' },
  ]
  const styleConfig = vi.fn()
  const form = mount(ZxFormGenerator<FormConfigItem>, {
    props: { formConfig, border: false, styleConfig },
    slots: { INPUTRight: ({ item }: { item: FormConfigItem }) => item.value },
  })
  expect(form.findAll('.frame').map((frame) => [frame.text(), frame.classes('underlined')])).toEqual([
    ['*姓名林秀', false],
    ['备注无', true],
  ])
  // styleConfig is called once for each list of items, first with the whole configuration and then
  // with the children of the group.
  expect(styleConfig.mock.calls).toEqual([[formConfig], [formConfig[1].children]])
})
