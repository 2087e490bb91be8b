/*
 * Shows the centre as it looks inside the government-service host, with $isZlb forced to true in
 * the configuration. The name's first character is masked, and switching the type size has to
 * reach both the storage and the class of the root element.
 */
import '@/pages/index/center.vue'
import { expect, test, vi } from 'vitest'
import { getStorage, setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

vi.mock('@/api/config', async (original) => ({ ...(await original<object>()), $isZlb: true }))

const backend = installBackend()
const app = await startApp()

test('inside the government-service host the centre hides the name and offers the large type', async () => {
  setStorage('token', backend.signIn('13900000002'))
  await app.open('/pages/index/center', '*源老沈')
  await app.shown('区域品牌')
  const buttons = [...app.screen().querySelectorAll('button')].map(({ textContent }) => textContent.trim())
  // The whole list is compared in order, so an additional button fails too.
  expect(buttons).toEqual(['企业', '惠农金融', '区域品牌', '关爱版', '首页', '我的'])

  app.tap('关爱版')
  await app.shown('常规版')
  expect([getStorage('isElder'), document.documentElement.className]).toEqual([true, 'elder'])
  app.tap('常规版')
  await app.shown('关爱版')
  expect([getStorage('isElder'), document.documentElement.className]).toEqual([false, ''])
})
