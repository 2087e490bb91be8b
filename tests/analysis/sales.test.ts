/*
 * Checks that the switches on the sales screen change the map and the first ring while the other
 * figures stay.
 */
import '@/uni_modules/app-show/pages/saleLayout/saleLayout.vue'
import { expect, test, vi } from 'vitest'
import { startApp } from '../support/app'

const app = await startApp()
const charts = () => [...app.screen().querySelectorAll('[role=img]')].map(({ ariaLabel }) => ariaLabel)

test('the map and the rings follow their switches; the cities keep their amounts', async () => {
  await app.open('/uni_modules/app-show/pages/saleLayout/saleLayout', '消费者画像')
  // The third chart is skipped; the fourth is kept to show below that the switch of age leaves it
  // alone.
  const [map, sexes, , mood] = charts()
  expect(map).toContain('浙江 246800，')
  // One entry for each of 34 regions.
  expect(map!.split('，')).toHaveLength(34)
  expect(sexes).toBe('男 42%，女 55%，未知 3%')

  app.tap('消费者数')
  app.tap('年龄')
  await vi.waitFor(() => expect(charts()[0]).toContain('浙江 21860，'))
  expect(charts()[1]).toContain('50岁以上 13%')
  expect(charts()[3]).toBe(mood)
  expect(app.screen().textContent).toContain('98600元')
})
