/*
 * Runs two screens with `$isHw` set to false, a mock that holds for this whole file. One test
 * follows a service of others out to the Android app or into a frame; the other checks that the
 * map shows no card by itself.
 */
import '@/pages/index/nearby.vue'
import '@/pages/index/serve/index.vue'
import { expect, test, vi } from 'vitest'
import { areaConfig } from '@/api/areaConfig'
import { configureMaps } from '@/platform/maps'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

vi.mock('@/api/config', async (original) => ({ ...(await original<object>()), $isHw: false }))

installBackend()
configureMaps({ streetTiles: '', satelliteTiles: '', places: '' })
const app = await startApp()

test('services of others open in the Android app around the web view, else inside this one', async () => {
  await app.open('/pages/index/serve/index', '服务推荐')
  const told: string[] = []
  // The page finds the Android app through this global, so setting it to undefined below is enough
  // to switch to the frame.
  vi.stubGlobal('AndroidInterface', { onMessageReceived: (address: string) => told.push(address) })
  app.tap('农贸批发')
  expect(told).toEqual([areaConfig.outsideServices.wholesale])

  vi.stubGlobal('AndroidInterface', undefined)
  app.tap('农贸批发')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/common/newWeb'))
  await vi.waitFor(() => expect(app.screen().querySelector('iframe')?.src).toBe(areaConfig.outsideServices.wholesale))
})

test('the nearby map waits for a tap on a marker before it shows a card', async () => {
  await app.open('/pages/index/nearby', '门锁服务')
  // `vi.waitFor` hands back what its callback returns, so the marker is taken only once some
  // exist.
  const pin = await vi.waitFor(() => {
    const pins = app.screen().querySelectorAll<HTMLElement>('.leaflet-marker-icon')
    expect(pins.length).toBeGreaterThan(0)
    return pins[1]
  })
  expect(app.screen().querySelector('.card')).toBeNull()
  pin.click()
  await app.shown('发布人')
})
