/*
 * Calls five choice loaders of the record form mixin with a listener and checks both results: the
 * listener gets the whole answer once, and the returned object's list fills with texts. The
 * expected query shows what each loader sends for subject 2001.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { recordFormMixin } from '@/uni_modules/app-suyuan/recordFormMixin'
import { installBackend } from '../support/backend'

const backend = installBackend()
beforeEach(() => setStorage('token', backend.signIn('13900000002')))

test.each([
  ['batchDics', { pageNo: '1', pageSize: '999', subjectId: '2001' }],
  ['fatBrandDics', { type: '3' }],
  ['getBaseAreaDicsAdd', { subjectId: '2001' }],
  ['getFarmlandDicsAdd', { subjectId: '2001' }],
  ['processMaterials', {}],
] as const)('%s offers choices with a text each, and hands the whole answer on', async (name, query) => {
  const heard = vi.fn()
  const choices = recordFormMixin('2001')[name](heard)
  await vi.waitFor(() => expect(heard).toHaveBeenCalledOnce())
  expect(heard.mock.lastCall![0]).toMatchObject({ success: true, result: expect.anything() })
  expect(backend.requests.at(-1)!.data).toEqual(query)
  // Read after the listener was called, since the list is filled by the answer. An empty list
  // fails, and so does a single empty text.
  const texts = choices.list.map(({ text }) => text)
  expect(texts).not.toEqual([])
  expect(texts).toEqual(texts.filter(Boolean))
})
