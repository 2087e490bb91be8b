/*
 * Follows one user through picking, confirming and giving up kinds of broadcasts, on two screens
 * that show the same subscriptions. `chosen` reads what is marked on screen, `kept` what the back
 * end holds; between a pick and its confirmation the two differ.
 */
import '@/components/services/broadcast-subscriptions.vue'
import '@/uni_modules/app-vavavor/pages/broadcast/subscribe.vue'
import { expect, test, vi } from 'vitest'
import { vavavor } from '@/api/modules/farmerServices'
import { setStorage } from '@/platform/storage'
import { subscriptions } from '../../backend/areas/farmer-services/broadcasts'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()

const chosen = () =>
  [...app.screen().querySelectorAll('[aria-pressed=true]')].map(({ textContent }) => textContent.trim())
const kept = () =>
  backend
    .rows(subscriptions)
    .filter(({ createBy }) => createBy === '101')
    .map(({ module }) => module)

test('kinds are picked and confirmed together; a standing one is given up by itself', async () => {
  setStorage('token', backend.signIn('13900000001'))
  // A module the screen does not know must neither show up nor get lost.
  backend.rows(subscriptions).push({ module: 'unknown', createBy: '101' })
  const before = kept()
  await app.open('/pages/index/subscribe', '确认订阅')
  await vi.waitFor(() => expect(chosen()).toEqual(['教育培训信息', '市场价格信息', '气象信息']))

  backend.requests.length = 0
  // 打工桥信息 is tapped twice and so ends up not picked.
  for (const kind of ['惠农项目信息', '打工桥信息', '金融保险信息', '打工桥信息']) app.tap(kind)
  expect(backend.requests).toEqual([])
  app.tap('市场价格信息')
  await told('取消订阅成功')
  // Only the standing kind is gone; the open picks are not stored yet.
  expect(kept()).toEqual(before.filter((module) => module !== 'marketPrice'))
  await vi.waitFor(() => expect(chosen()).toEqual(['教育培训信息', '气象信息', '惠农项目信息', '金融保险信息']))

  // After a failed confirmation the picks remain, so a second tap sends them.
  backend.fault(vavavor.broadcastSubscribe, { code: 500, message: '稍后再试', times: 1 })
  app.tap('确认订阅')
  await told('稍后再试')
  app.tap('确认订阅')
  await told('订阅成功')
  // Only the new kinds are sent, not those already standing.
  expect(backend.requests.at(-1)!.data).toEqual({ moduleList: ['vavavorProject', 'financialAndInsurance'] })

  app.tap('惠农项目信息')
  await told('取消订阅成功')
  await app.open('/uni_modules/app-vavavor/pages/broadcast/subscribe', '确认订阅')
  await vi.waitFor(() => expect(chosen()).toEqual(['教育培训信息', '气象信息', '金融保险信息']))
})
