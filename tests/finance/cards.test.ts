/*
 * Mounts the loan, guarantee and insurance cards by themselves, with no app or backend, and
 * compares the text they render. Loan and guarantee get the same product, because they word a
 * missing figure differently: 暂无 on the one, a dash on the other. The names of insurance types are
 * checked directly through getTagName.
 */
import { mount } from '@vue/test-utils'
import { expect, test } from 'vitest'
import { nextTick } from 'vue'
import { emitEvent } from '@/platform/events'
import DigitalEnsureFloor from '@/uni_modules/zv-digitalfinance/components/digital-ensure-floor.vue'
import DigitalInsureFloor from '@/uni_modules/zv-digitalfinance/components/digital-insure-floor.vue'
import DigitalLoansFloor from '@/uni_modules/zv-digitalfinance/components/digital-loans-floor.vue'
import { getTagName } from '@/uni_modules/zv-digitalfinance/insureType'

/**
 * A maxMoney of 0 counts as not given, so the cards show 暂无万 and -万, not 0万. The markup in
 * introduction must be gone from the card, leaving 免抵押.
 */
const product = {
  name: '惠农贷',
  type: 'ONLINE' as const,
  introduction: '<p onclick="alert(1)">免<b>抵押</b></p>',
  maxMoney: 0,
  loansMaxDate: '36',
  minLoanRate: 3.45,
}

test.each([
  ['a loan', DigitalLoansFloor, product, ['线上', '免抵押', '暂无万', '36月', '3.45%起']],
  ['a loan that says nothing', DigitalLoansFloor, {}, ['线下', '暂无', '暂无万', '暂无月', '暂无%起']],
  ['a guarantee', DigitalEnsureFloor, product, ['线上', '免抵押', '-万', '36月', '3.45%起']],
  ['a guarantee that says nothing', DigitalEnsureFloor, undefined, ['线下', '-万', '-月', '-%起']],
])('%s shows its figures with their units', (_name, card, value, texts) => {
  const shown = mount(card, { props: { value } }).findAll('.cus-tag, p, dd')
  expect(shown.map((part) => part.text())).toEqual(texts)
})

test('in large type a guarantee leaves its introduction out', async () => {
  const card = mount(DigitalEnsureFloor, { props: { value: product } })
  emitEvent('isElder', true)
  await nextTick()
  expect(card.find('p').exists()).toBe(false)
  // The event is not bound to this card, so normal type is restored for whatever else listens.
  emitEvent('isElder', false)
})

test('an insurance shows its premium and what it pays', () => {
  const card = mount(DigitalInsureFloor, { props: { value: { type: 'CL', premium: 30 } } })
  expect(card.findAll('.kind, dd').map((part) => part.text())).toEqual(['农业产量保险', '30元/亩', '-元/亩'])
})

// An empty string and 0 mean the default, null and undefined the unknown, so a plain truthiness
// check would merge two cases.
test.each([
  ['ZS', '农业指数保险'],
  ['', '默认'],
  [0, '默认'],
  [null, '未知'],
  [undefined, '未知'],
  ['XX', '未知'],
])('an insurance of the type %j is called %s', (type, name) => expect(getTagName(type)).toBe(name))
