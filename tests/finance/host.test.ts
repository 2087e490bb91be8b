/*
 * Follows an applicant's identity from storage into the answers and on into the rows for filling
 * in and for review, with the host flag switched on. The answers keep the full values, while the
 * rows show masked ones.
 */
import { expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { fillRows, reviewRows } from '@/uni_modules/zv-digitalfinance/application/fields'
import { fillApplicant } from '@/uni_modules/zv-digitalfinance/application/known'
import { installBackend } from '../support/backend'

vi.mock('@/api/config', async (original) => ({ ...(await original<object>()), $isZlb: true }))

const backend = installBackend()

test('inside the host the identity stands masked and fixed, and is kept as it is', async () => {
  const idNo = '380102197203152316'
  setStorage('token', backend.signIn('13900000006'))
  setStorage('zlbUserInfo', { idNo, idNoEnc: '3****6', userNameEnc: '*建国' })

  // fillApplicant writes into this object, and both row builders read it afterwards.
  const answers = { values: {}, choices: {}, masks: {} }
  await fillApplicant(answers, { name: 'name', number: 'idCard', phone: 'phone' })
  expect(answers.values).toEqual({ name: '王建国', idCard: idNo, phone: '13900000006' })

  const fields = ['name', 'idCard', 'phone', 'work'].map((prop) => ({ title: prop, prop }))
  const fixed = [
    { title: 'name', value: '*建国' },
    { title: 'idCard', value: '3****6' },
    { title: 'phone', value: '139****0006' },
  ]
  // Known rows come without a prop; work, of which nothing is known, keeps its own and stays open
  // to input.
  expect(fillRows(fields, answers)).toEqual([...fixed, { title: 'work', prop: 'work' }])
  expect(reviewRows(fields, answers)).toEqual([...fixed, { title: 'work', value: undefined }])
})
