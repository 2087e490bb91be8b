/*
 * Tests the report pages with the flag $isZlb set, where a user's data come from zlbUserInfo. That
 * entry holds name and phone twice, in full and masked, and it is stored before each test together
 * with the token. The form must show the masked values and yet accept them as complete.
 */
import '@/components/detail/detail-screen.vue'
import '@/components/form/form-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { formRows } from '../support/formRows'

// Vitest hoists this above the imports, so the pages already load with the changed flag; the rest
// of the config stays real.
vi.mock(import('@/api/config'), async (original) => ({ ...(await original()), $isZlb: true }))

const backend = installBackend()
const app = await startApp()
const { control, fill, save } = formRows(app)

beforeEach(() => {
  setStorage('token', backend.signIn('13900000006'))
  setStorage('zlbUserInfo', { userName: '王建国', userNameEnc: '*建国', phone: '13900000006', phoneEnc: '139****0006' })
})

test("in the host app the user's own name stands masked and counts in full until he writes another", async () => {
  await app.open('/pages/pestControl/farmer/alienFeedBack', '提交')
  const shown = (title: string) => control(title, 'input')!.value
  expect([shown('上报人'), shown('联系电话')]).toEqual(['*建国', '139****0006'])
  expect(await save('提交')).toBe('所属乡镇为空')
  // A typed number with asterisks differs from the user's own masked one and is checked as it
  // stands.
  await fill('联系电话', '139****00')
  expect(await save('提交')).toBe('联系方式格式不正确')
  await fill('联系电话', '13900000006')
  expect(shown('联系电话')).toBe('13900000006')
})

test('farmers see the people of a report masked', async () => {
  await app.open('/pages/pestControl/farmer/alienPestComplete?id=4702', '处理结果')
  await app.shown('139****')
  expect(app.screen().textContent).not.toMatch(/139010\d{5}/)
})
