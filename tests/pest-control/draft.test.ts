/*
 * Tests the draft behind the work form without mounting a screen. A stored record becomes a draft
 * through draftOf, and the body of each step turns the draft back into what is saved, so most
 * tests here go through one or both. The others check the sums of a mixture, the step at which a
 * record is taken up, and the order in which missing entries are named.
 */
import { expect, test } from 'vitest'
import { firstFault } from '@/components/form/checks'
import { draftOf, newDraft, zblCalculate } from '@/pages/pestControl/work/draft'
import { stepLeft, steps } from '@/pages/pestControl/work/steps'
import type { Drug, WorkRecord } from '@/pages/pestControl/work/records'

const mixture = (content: string[], amount: string[]) => ({ ...newDraft().main, content, amount })

// Each content is multiplied by its dose: 40 × 100 and 20 × 60 give 4000% and 1200%, together
// 5200.00%. The single products stay unrounded, as 0.1 × 3 shows, and the total has two decimals.
// Two contents with one dose give no products at all, and a content in words gives an empty one.
test.each([
  [['40%', '20'], ['100', '60'], ['4000%', '1200%'], '5200.00%'],
  [['0.1'], ['3'], ['0.30000000000000004%'], '0.30%'],
  [['40', '20'], ['100'], [], ''],
  [['浓'], ['100'], [''], ''],
])('contents %j with doses %j are worth %j, %s in all', (content, amount, drugs, total) => {
  expect(zblCalculate(mixture(content, amount))).toEqual({ drugs, total })
})

/**
 * Two drugs with three pictures between them, and numbers where the draft holds text; the space
 * after 袋 has to survive as well.
 */
const record: Partial<WorkRecord> = {
  owner: '王建国',
  plantType: '早稻',
  drugDetail: [
    { drugId: '吡蚜酮', pack: '袋 ', dosage: 10, amount: 12, image: 'a.png' } as Drug,
    { drugId: '三环唑', recipeName: '', image: 'b.png,c.png' } as Drug,
  ],
  dosageImage: 'd.png',
  riskDetail: [{ pestId: '稻飞虱', level: 3, image: '' }],
  updateTime: '2026-06-01 09:00:05',
}

test('a stored step comes back as it was, the pictures that are more than the ingredients too', () => {
  const draft = draftOf(record as WorkRecord)
  // The record has no workTime, so updateTime takes its place. A dosage that is lacking becomes an
  // empty text, which keeps the columns equally long.
  expect(draft).toMatchObject({ workTime: '2026-06-01 09:00:05', main: { name: '配方2', dosage: ['10', ''] } })
  expect(steps[0].body(draft).riskDetail).toEqual(record.riskDetail)
  expect(steps[1].body(draft).drugDetail).toMatchObject([
    { drugId: '吡蚜酮', pack: '袋 ', amount: '12', image: 'a.png' },
    { drugId: '三环唑', image: 'b.png,c.png' },
  ])
})

test('pictures of drugs that nobody named are kept, and bring no nameless drug back', () => {
  const draft = newDraft()
  draft.minor.image = ['a.png', 'b.png']
  const saved = steps[1].body(draft)
  // Pictures without a drug are stored under an entry with an empty drugId; read back, that entry
  // must yield the pictures and no drug.
  expect(saved).toMatchObject({ drugDetail: [], helpDrugDetail: [{ drugId: '', image: 'a.png,b.png' }] })
  expect(draftOf(saved as WorkRecord).minor).toEqual(draft.minor)
})

// growStage shows that the first step is saved, dosageImage the second, userTime the third. A
// record that has all of them opens at the first step again.
test.each([
  [{}, 0],
  [{ growStage: '孕期' }, 1],
  [{ growStage: '孕期', dosageImage: 'd.png' }, 2],
  [{ growStage: '孕期', dosageImage: 'd.png', userTime: '2' }, 0],
])('a record that holds %j is taken up at step %i', (saved, step) => {
  expect(stepLeft(saved as WorkRecord)).toBe(step)
})

test('a job that was left before its first step goes on with what a new one begins with', () => {
  const { isMix, growStatus } = newDraft()
  expect(draftOf({ plantType: '早稻' } as WorkRecord)).toMatchObject({ isMix, growStatus })
})

test('each step names the first thing that is missing', () => {
  const draft = newDraft()
  const faults = () => steps.map(({ checks }) => firstFault(draft, checks))
  expect(faults()).toEqual(['请输入农田信息', '请上传配药照片!', '总工作时间不能为空'])
  // Two drugs stand against a single spec, which is reported before anything else about the
  // mixture.
  Object.assign(draft.main, {
    drugId: ['吡蚜酮', '三环唑'],
    shape: ['水剂', '乳油'],
    content: ['20', '75'],
    spec: ['克'],
  })
  expect(faults()[1]).toBe('药剂规格和农药有效成分不符')
  // The dosage "2瓶" is still there when the fault is gone, so it was not the cause; a content may
  // carry its percent sign or go without.
  Object.assign(draft.main, { spec: ['克', '克'], pack: ['瓶', '瓶'], dosage: ['2瓶', '1.5'], amount: ['100', 'abc'] })
  expect(faults()[1]).toBe('请输入正确的亩用量(m/亩)')
  Object.assign(draft.main, { content: ['20%', '75'], amount: ['100', '0.5'] })
  expect(faults()[1]).toBe('请上传配药照片!')
})
