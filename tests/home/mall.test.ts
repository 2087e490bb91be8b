/*
 * Opens the mall page while one answer fails and another comes late, and compares the first
 * picture on each tab with the sample page of that position.
 */
import '@/uni_modules/zv-floor/pages/mallIndex.vue'
import { expect, test, vi } from 'vitest'
import { floorApi } from '@/api/modules/floor'
import { mallPages } from '../../backend/areas/home/floors'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

const backend = installBackend()
const app = await startApp()

const banner = () => app.screen().querySelector<HTMLImageElement>('.floor img')?.getAttribute('src')
const firstPicture = (position: number) => mallPages[position].list[0].floor_data[0].img_url

test('each tab shows its own page, whatever the order of the answers; one that failed is empty', async () => {
  backend.fault(floorApi.getMallFloorDetail, { code: 500, message: '稍后再试', times: 1 })
  backend.fault(floorApi.getMallFloorDetail, { delay: 60, times: 1 })
  // 农资 is only the text waited for: the tab shown first is position 0, and 农资 itself is position
  // 2.
  await app.open('/uni_modules/zv-floor/pages/mallIndex', '农资')
  await vi.waitFor(() => expect(banner()).toBe(firstPicture(0)))
  app.tap('加工品')
  // The picture of the tab before must not stay when a tab has nothing to show.
  await vi.waitFor(() => expect(banner()).toBeUndefined())
  app.tap('农资')
  await vi.waitFor(() => expect(banner()).toBe(firstPicture(2)))
})
