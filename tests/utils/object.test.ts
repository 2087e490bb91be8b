/*
 * Covers the helpers that copy nested values, test for emptiness, turn values into lists of texts
 * and drop repeats.
 */
import { expect, it, vi } from 'vitest'
import { reactive } from 'vue'
import { deepCopy, isEmpty, noRepeat, textsOf } from '@/utils/object'

it('copies a template so that filling the copy leaves it as it was', () => {
  const check = vi.fn()
  const shared = { options: ['水稻'] }
  // The template holds one object in two places and also itself, so a copy must keep shared
  // references and survive the cycle.
  const template: Record<string, unknown> = { fields: [{ value: '', check }, shared], last: shared }
  template.self = template

  const copy = deepCopy(reactive(template)) as typeof template
  const fields = copy.fields as [{ value: string; check: unknown }, typeof shared]
  fields[0].value = '3'
  fields[1].options.push('小麦')

  expect(template.fields).toEqual([{ value: '', check }, { options: ['水稻'] }])
  // Functions are passed on as they are, not copied.
  expect(fields[0].check).toBe(check)
  expect(copy.last).toBe(fields[1])
  expect(copy.self).toBe(copy)
})

it.each([
  [undefined, true],
  ['　\n', true],
  [0, false],
  [' a ', false],
])('isEmpty(%j) is %s', (value, expected) => expect(isEmpty(value)).toBe(expected))

it.each([
  ['a.png,b.png', ['a.png', 'b.png']],
  [
    ['a.png', 7],
    ['a.png', '7'],
  ],
  [12345, ['12345']],
  ['', []],
  [null, []],
])('%j holds the texts %j', (value, texts) => expect(textsOf(value)).toEqual(texts))

it('keeps the first item of each key', () => {
  // Keys are compared with their type, so 1 and "1" both stay. Items without an id share the key
  // undefined, and only the first of them is kept.
  const list = [{ id: 1, name: 'a' }, { id: '1', name: 'a' }, { id: 1, name: 'b' }, { name: 'c' }, { name: 'd' }]
  expect(noRepeat(list)).toEqual([list[0], list[1], list[3]])
  expect(noRepeat(list, 'name')).toEqual([list[0], list[2], list[3], list[4]])
})
