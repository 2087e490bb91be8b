import { mount } from '@vue/test-utils'
import { describe, expect, test } from 'vitest'
import PlaceField from '@/components/choose/place-field.vue'
import SuggestField from '@/components/choose/suggest-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import TextLine from '@/components/form/text-line.vue'
import { pageKey } from '@/platform/pages'

const global = { provide: { [pageKey as symbol]: { route: '' } } }

describe('a field of figures', () => {
  const lineOf = (props: object) => {
    const line = mount(TextLine, { props: { 'onUpdate:value': (value) => line.setProps({ value }), ...props } })
    return line
  }

  test.each([
    ['decimal', 'abc', ''],
    ['decimal', '1.2.3亩abc', '1.2'],
    ['decimal', '-5', '5'],
    ['decimal', '１，２００．５ 元', '1200.5'],
    ['decimal', '12-15', '12'],
    ['numeric', '30分钟', '30'],
    ['text', '-5℃', '-5℃'],
  ] as const)('with the keyboard "%s" makes of "%s" "%s"', async (inputmode, given, kept) => {
    const line = lineOf({ inputmode })
    await line.get('input').setValue(given)
    expect(line.props('value')).toBe(kept)
    expect(line.get('input').element.value).toBe(kept)
  })

  test('keeps what stands behind a letter in its midst, and all of it where the form says what is wrong', async () => {
    const line = lineOf({ inputmode: 'decimal', value: '12.5' })
    const field = line.get('input').element
    field.value = '1a2.5'
    field.setSelectionRange(2, 2)
    await line.get('input').trigger('input')
    expect([field.value, field.selectionStart]).toEqual(['12.5', 1])
    await line.setProps({ judged: true })
    await line.get('input').setValue('-3')
    expect(line.props('value')).toBe('-3')
  })

  test('lets an input method compose its text first', async () => {
    const line = lineOf({ inputmode: 'numeric' })
    const field = line.get('input')
    await field.trigger('compositionstart')
    field.element.value = 'san'
    await field.trigger('input', { isComposing: true })
    expect(field.element.value).toBe('san')
    field.element.value = '３'
    await field.trigger('compositionend')
    expect(line.props('value')).toBe('3')
  })
})

test('suggestions follow what an input method has composed, not its letters', async () => {
  const list = [
    { text: '稻飞虱', value: '1' },
    { text: '蚜虫', value: '2' },
  ]
  const given: string[] = []
  const suggest = mount(SuggestField, { props: { range: { list }, 'onUpdate:value': (value) => given.push(value) } })
  const field = suggest.get('input')
  await field.trigger('click')
  await field.trigger('compositionstart')
  field.element.value = 'ya'
  await field.trigger('input')
  expect([given, suggest.findAll('li').length]).toEqual([[], 2])
  field.element.value = '蚜'
  await field.trigger('compositionend')
  expect([given, suggest.findAll('li').length]).toEqual([['蚜'], 1])
})

test.each([
  ['柳岸村18号', false],
  ['白鹭湖', true],
])('"%s", written over a place from before a reload, is another place: %s', async (text, isAnother) => {
  const place = mount(PlaceField, { props: { typed: true, value: '柳岸村' }, global })
  await place.get('textarea').trigger('focus')
  await place.get('textarea').setValue(text)
  expect('change' in place.emitted()).toBe(isAnother)
})

test('an address that is pasted with line breaks stays one line', async () => {
  const place = mount(PlaceField, { props: { typed: true }, global })
  await place.get('textarea').setValue('柳渡镇\r\n三号田\n')
  expect(place.emitted('update:value')).toEqual([['柳渡镇三号田']])
})

test.each([
  ['year', '明年', '1985'],
  ['year', '2030', '1985'],
  ['year', '2020', '2020'],
  ['year', '', ''],
  ['day', '1985-2-30', '1985'],
  ['day', '2001年2月3日', '2001-02-03'],
] as const)('a typed time (%s) "%s" leaves "%s"', async (kind, given, left) => {
  const field = mount(TimeField, {
    props: { kind, start: '1000', end: '2023', value: '1985', 'onUpdate:value': (value) => field.setProps({ value }) },
  })
  await field.get('input').setValue(given)
  await field.get('input').trigger('change')
  expect(field.props('value')).toBe(left)
  expect(field.get('input').element.value).toBe(left)
})
