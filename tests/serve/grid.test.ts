/*
 * Checks which services the grid offers to whom, that their addresses lead to existing screens,
 * and that the service tab reacts to a login. The first two tests work on `homeList`,
 * `serviceGrid` and the route table without opening a screen; the last one counts cells in the
 * running app.
 */
import '@/pages/index/serve/index.vue'
import { expect, test, vi } from 'vitest'
import { homeList, isOutside } from '@/components/home/homeList'
import { serviceGrid } from '@/pages/index/serve/serviceGrid'
import { pagesConfig } from '@/pagesConfig'
import { switchTab } from '@/platform/pages'
import { buildRoutes } from '@/platform/routes'
import { setStorage } from '@/platform/storage'
import { lifeServices } from '../../backend/areas/farmer-services/services'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

const backend = installBackend()
const app = await startApp()

const upTo = (end: number) => Array.from({ length: end }, (_, position) => position)

// Position 28 is missing for role 1 alone, and nobody gets the same grid as a producer. With
// `isHw` false, `upTo(19)` fills in positions 0 to 18.
test.each([
  ['a phone login', 1, true, [0, 1, 2, 3, 5, 6, 8, 11, 17, 18, 29]],
  ['a producer login', 3, true, [0, 1, 2, 3, 5, 6, 8, 11, 17, 18, 28, 29]],
  ['nobody', '', true, [0, 1, 2, 3, 5, 6, 8, 11, 17, 18, 28, 29]],
  ['a phone login, with outside services', 1, false, [...upTo(19), 29]],
  ['a producer login, with outside services', 4, false, [...upTo(19), 28, 29]],
])('the grid for %s', (_name, userRole, isHw, positions) => {
  // `indexOf` compares by identity, so the grid must return the very entries of `homeList`; a copy
  // would give -1.
  expect(serviceGrid(userRole, isHw).map((entry) => homeList.indexOf(entry))).toEqual(positions)
})

test('every service but the one without a screen leads somewhere', () => {
  const screens = new Set(buildRoutes(pagesConfig).map(({ meta }) => `/${meta.pagePath}`))
  // The query is cut off before the lookup, since the routes are known by path alone.
  const lost = homeList.filter((entry) => !isOutside(entry) && !screens.has(entry.url.split('?')[0]))
  expect(lost.map(({ label }) => label)).toEqual(['产业监管'])
  expect(homeList.filter(isOutside)).toHaveLength(7)
})

test('the tab follows a new login, and keeps lock-opening services to itself', async () => {
  // One service gets a lock-opening text and must vanish from the tab, while the next has no
  // introduction at all and must not disturb the filter.
  Object.assign(backend.rows(lifeServices)[1], { introduction: '上门开锁' })
  Object.assign(backend.rows(lifeServices)[2], { introduction: null })
  await app.open('/pages/index/serve/index', '住家保姆')
  const entries = () => app.screen().querySelectorAll('.cell').length
  expect(entries()).toBe(12)
  expect(app.screen().querySelectorAll('.service-tile')).toHaveLength(8)
  expect(app.screen().textContent).not.toContain('开锁')

  setStorage('userRole', 1)
  await switchTab('/pages/index/release')
  await switchTab('/pages/index/serve/index')
  // The twelve entries seen without a role become eleven for role 1, matching the first cases of
  // the grid test. Leaving the tab and returning is what makes it look at the role again.
  await vi.waitFor(() => expect(entries()).toBe(11))
})
