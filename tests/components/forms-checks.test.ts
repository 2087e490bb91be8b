/*
 * Tests the rules of a form from two sides. firstFault runs a list of checks over the values and
 * returns the text of the first that fails; FormRows reads the same list to decide which titles
 * get a star. Both tests share filled, a form without faults, and checks, which holds each form of
 * rule in use here.
 */
import { mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { expect, test } from 'vitest'
import { reactive } from 'vue'
import { type Check, firstFault, isPhone, needed } from '@/components/form/checks'
import FormRows from '@/components/form/form-rows.vue'

const filled = {
  name: '林秀',
  phone: '13900000007',
  from: 1,
  to: 2,
  sold: [{ weight: '3', price: '5' }],
  used: [{ amount: '1' }],
}

/**
 * A rule names a member, the text for an empty value and, if wanted, a test with its own text for
 * a wrong one; without that text the first serves for both. A function compares several members. A
 * nested list is applied to each entry, and a text after it replaces the entry's own message.
 */
const checks: Check<typeof filled>[] = [
  ['name', '姓名为空'],
  ['phone', '联系方式格式不正确', isPhone],
  ({ from, to }) => to < from && '结束早于开始',
  ['sold', [['weight', '销量为空', (text) => Number(text) > 0, '销量应为正数'], ...needed('请填写价格', 'price')]],
  ['used', [['amount', '用量为空']], '用料情况不能为空'],
]

// A name of one space counts as empty. Entries are numbered from 1, so a fault at index 1 reads
// 第2个子项.
test.each<[string, Partial<typeof filled>, string | undefined]>([
  ['nothing wrong', {}, undefined],
  ['the first of several faults', { phone: '', name: ' ' }, '姓名为空'],
  ['a wrong value with the only text', { phone: '139' }, '联系方式格式不正确'],
  ['members that contradict each other', { to: 0 }, '结束早于开始'],
  ['the entry at fault', { sold: [...filled.sold, { weight: '0', price: '' }] }, '第2个子项：销量应为正数'],
  ['one text for all entries', { used: [...filled.used, { amount: '' }] }, '用料情况不能为空'],
])('a form tells %s', (_name, change, fault) => {
  expect(firstFault({ ...filled, ...change }, checks)).toBe(fault)
})

test('a star marks what is refused when empty, in the entries of a list too, and what asks for one', () => {
  setActivePinia(createPinia())
  // The copy keeps the form from sharing the nested lists of filled.
  const form = reactive(structuredClone(filled))
  const infoList = [
    { title: '姓名', prop: 'name' },
    { title: '开始', prop: 'from' },
    { title: '企业', star: true, value: '青禾' },
    { title: '销售', rows: form.sold, infoList: () => [{ title: '价格', prop: 'price' }] },
    { title: '更多', children: [{ title: '电话', prop: 'phone' }] },
  ]
  const stars = (given: object) =>
    mount(FormRows, { props: { form, infoList, ...given } })
      .findAll('.left:has(> .star)')
      .map((title) => title.text())
  // 开始 has no star, because its member appears in a function alone, which names no member that
  // must be filled.
  expect(stars({ checks, starred: true })).toEqual(['*姓名', '*企业', '*价格', '*电话'])
  expect(stars({ checks })).toEqual(['*企业'])
})
