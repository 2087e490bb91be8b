/*
 * Mounts the fields a user types into and plays the events that a keyboard, an input method or a
 * paste would cause. The tests compare the text standing in the field with the value handed to the
 * parent, since the two may differ until the field is left. For an input method the order matters:
 * composition starts, letters arrive, composition ends, and only then may a value go out.
 */
import { mount } from '@vue/test-utils'
import { describe, expect, test } from 'vitest'
import { defineComponent, h, ref } from 'vue'
import PlaceField from '@/components/choose/place-field.vue'
import SuggestField from '@/components/choose/suggest-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import ZxMultipleSelect from '@/components/choose/zx-multiple-select.vue'
import GrowingLine from '@/components/form/growing-line.vue'
import { fieldFault } from '@/components/form/figures'
import type { TextLine as TextLineProps } from '@/components/form/formRow'
import TextLine from '@/components/form/text-line.vue'
import { pageKey } from '@/platform/pages'

const global = { provide: { [pageKey as symbol]: { route: '', query: {}, opener: { told: () => [] } } } }

describe('a field of figures', () => {
  /** A form with this field alone, whose figure has to be exact; it says what it refuses. */
  function formWith(props: TextLineProps) {
    const value = ref('')
    // Set during the parent's setup, before the `TextLine` below it is created, and called later
    // for the present fault.
    let wrong!: () => string | undefined
    const take = (text: string | number) => (value.value = String(text))
    const form = mount(
      defineComponent(() => {
        wrong = fieldFault()
        // `exact` stands before the spread so that a test can switch it off; `value` and its
        // handler stand after it and can't be replaced.
        return () => h(TextLine, { title: '面积', exact: true, ...props, value: value.value, 'onUpdate:value': take })
      }),
    )
    return { form, value, wrong: () => wrong(), field: form.get('input') }
  }

  // The columns are the keyboard, the keys, the value handed out and whether it is accepted.
  // Full-width signs become plain ones, so ２。５ means 2.5. What is no single figure, such as
  // 9.8-12.8, is handed out as typed but refused. The mobile number loses its separators, while
  // the number that begins with 0571 keeps them.
  test.each([
    ['decimal', '2.5', '2.5', true],
    ['decimal', '２。５', '2.5', true],
    ['decimal', '9.8-12.8', '9.8-12.8', false],
    ['decimal', '3万5', '3万5', false],
    ['decimal', '1e3', '1e3', false],
    ['decimal', '-3', '-3', false],
    ['decimal', '.', '.', false],
    ['numeric', '２０', '20', true],
    ['numeric', '2.5', '2.5', false],
    ['tel', '138-0000 0001', '13800000001', true],
    ['tel', '０571-8888 1234', '0571-8888 1234', true],
    ['text', '-5℃', '-5℃', true],
  ] as const)('with the keyboard "%s" takes "%s", key by key, for "%s"', async (inputmode, keys, meant, isTaken) => {
    const { value, wrong, field } = formWith({ inputmode })
    for (const key of keys) {
      // Each key is added to what the field shows now, so a field that rewrote itself between two
      // keys would fail below; the tidied text may appear only after the blur.
      field.element.value += key
      await field.trigger('input')
    }
    expect(field.element.value).toBe(keys)
    expect(value.value).toBe(meant)
    expect(wrong()).toBe(isTaken ? undefined : '请输入正确的面积')
    await field.trigger('blur')
    expect(field.element.value).toBe(meant)
  })

  test('may stay empty, and takes any text where its figure needn’t be exact', async () => {
    const { form, wrong, field } = formWith({ inputmode: 'decimal' })
    expect(wrong()).toBeUndefined()
    await field.setValue('3万5')
    expect(wrong()).toBe('请输入正确的面积')
    // The fault must go with its field, or a removed field would go on blocking the form.
    form.unmount()
    expect(wrong()).toBeUndefined()

    const free = formWith({ inputmode: 'decimal', exact: false })
    await free.field.setValue('约120㎡')
    expect([free.value.value, free.wrong()]).toEqual(['约120㎡', undefined])
  })

  test('lets an input method compose its text first', async () => {
    const { value, field } = formWith({ inputmode: 'numeric' })
    await field.trigger('compositionstart')
    field.element.value = 'san'
    // The letters "san" only lead to a sign: they have to stay in the field, and the value has to
    // stay empty.
    await field.trigger('input', { isComposing: true })
    expect([field.element.value, value.value]).toEqual(['san', ''])
    field.element.value = '３'
    await field.trigger('compositionend')
    expect(value.value).toBe('3')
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
  // "ya" occurs in neither text, yet both suggestions remain because composed letters don't
  // filter.
  expect([given, suggest.findAll('li').length]).toEqual([[], 2])
  field.element.value = '蚜'
  await field.trigger('compositionend')
  expect([given, suggest.findAll('li').length]).toEqual([['蚜'], 1])
})

// The first text only adds to 柳岸村 and still means that place; the second no longer contains it, so
// `change` has to be emitted.
test.each([
  ['柳岸村18号', false],
  ['白鹭湖', true],
])('"%s", written over a place from before a reload, is another place: %s', async (text, isAnother) => {
  const place = mount(PlaceField, { props: { typed: true, value: '柳岸村' }, global })
  await place.get('textarea').trigger('focus')
  await place.get('textarea').setValue(text)
  expect('change' in place.emitted()).toBe(isAnother)
})

test('Enter that confirms a word of the input method neither leaves a field nor adds an option', async () => {
  // Only an element attached to the document can hold the focus that `activeElement` is asked for
  // below.
  const line = mount(GrowingLine, { attachTo: document.body }).get('textarea')
  const options: object[] = []
  const select = mount(ZxMultipleSelect, { props: { options } })
  await select.get('.field').trigger('click')
  const option = select.get('ul input')
  await option.setValue('北湖田')
  line.element.focus()
  // Code 229 marks a key that the input method is handling, 13 a plain Enter. `key` is the same in
  // both, so it can't tell them apart.
  const enter = async (keyCode: number) => {
    for (const field of [line, option]) await field.trigger('keydown', { key: 'Enter', keyCode })
    return [document.activeElement === line.element, options.length]
  }
  expect(await enter(229)).toEqual([true, 0])
  expect(await enter(13)).toEqual([false, 1])
})

test('an address that is pasted with line breaks stays one line', async () => {
  const place = mount(PlaceField, { props: { typed: true }, global })
  await place.get('textarea').setValue('柳渡镇\r\n三号田\n')
  // Both breaks vanish without a space in their place, and the parent is told once.
  expect(place.emitted('update:value')).toEqual([['柳渡镇三号田']])
})

// A refused text falls back to the former 1985, while an empty one clears the value. 2030 lies
// beyond the end 2023, and February has no 30th; 2001年2月3日 is accepted and rewritten as
// 2001-02-03.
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
