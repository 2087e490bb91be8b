/*
 * Runs the home tab as it behaves inside the host, with the host flag on and a bridge object that
 * each test equips as it needs. One part switches between normal and large type while floors are
 * still loading; the other lets the host's sign-in come late, after the user has already moved on
 * or signed in himself. The late answers are released by hand, so their order is certain.
 */
import '@/pages/index/index.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { areaConfig } from '@/api/areaConfig'
import { account } from '@/api/modules/account'
import { floorApi } from '@/api/modules/floor'
import { homePositions } from '@/pages/index/config'
import type { HostBridge } from '@/platform/hosts'
import { getStorage } from '@/platform/storage'
import { signIn } from '@/utils/phoneLogin'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { settled } from '../support/settled'

vi.mock('@/api/config', async (original) => ({ ...(await original<object>()), $isZlb: true }))

const backend = installBackend()
const app = await startApp()

let host: Partial<HostBridge>
beforeEach(() => {
  sessionStorage.clear()
  host = {}
  // The window holds the same object as host, so a method a test adds later is seen by the app.
  window.ZWJSBridge = host as HostBridge
})

/**
 * Each answer serves one request, so it must be set before the tap that asks for it.
 */
function answerFloors(title: string) {
  const tile = { type: 'horizontal_list', floor_data: [{ title }] }
  backend.fault(floorApi.getFloorList, { result: { title, content: JSON.stringify({ list: [tile] }) }, times: 1 })
}

test('inside the host the type size chooses the page, also while the other one is on its way', async () => {
  answerFloors('常规首页')
  await app.open('/pages/index/index', '常规首页')
  await app.shown(areaConfig.hotline)

  answerFloors('关爱首页')
  // Keeps the large-type floors back until the normal page is shown again; coming last, they may
  // not replace it.
  const answer = backend.hold(floorApi.getFloorList)
  app.tap('关爱版')
  await vi.waitFor(() => expect(app.screen().querySelector('.floor')).toBeNull())
  await app.shown('常规版')
  answerFloors('又是常规')
  app.tap('常规版')
  await app.shown('又是常规')
  await answer()
  expect(app.screen().textContent).not.toContain('关爱首页')

  const { host, hostElder } = homePositions
  const positions = backend.requests.filter(({ path }) => path === floorApi.getFloorList).map(({ data }) => data)
  expect(positions).toEqual([host, hostElder, host].map((positionId) => ({ positionId })))
})

/** The host keeps its ticket back until it is told to give one for this number. */
async function openBeforeLogin() {
  // Does nothing until the app asks for a ticket and the promise puts its own resolver here. That
  // is why the function returns only after ssoTicket has been called.
  let give: (ticket: { result: boolean; ticketId: string }) => void = () => {}
  const ssoTicket = vi.fn(() => new Promise<Parameters<typeof give>[0]>((resolve) => (give = resolve)))
  Object.assign(host, { ssoTicket })
  await app.open('/pages/index/index', areaConfig.hotline)
  await vi.waitFor(() => expect(ssoTicket).toHaveBeenCalled())
  return { ssoTicket, giveTicket: (ticketId: string) => give({ result: true, ticketId }) }
}

test('whoever looks at the centre before the host has signed him in sees what he may do, not a visitor', async () => {
  const { giveTicket } = await openBeforeLogin()
  app.tap('我的')
  await app.shown('个人中心')
  await settled()
  // While the host's sign-in is open, the member's roles aren't known, so the invitation to join
  // must not appear yet.
  expect(app.screen().textContent).not.toContain('申请入驻')
  giveTicket('13900000002')
  await app.shown('区域品牌')
})

test('whoever signs in by himself stays who he is, although the host answers at last', async () => {
  const { ssoTicket, giveTicket } = await openBeforeLogin()
  await signIn('13900000006', '123456')
  giveTicket('13900000002')
  // The ticket has to reach the backend, and its answer be dealt with, before the stored member
  // proves anything.
  await vi.waitFor(() => expect(backend.requests.map(({ path }) => path)).toContain(account.zlbCallback))
  await settled()
  await app.open('/pages/index/index', '溯源查询')
  expect(getStorage('member')).toBe('13900000006')
  expect(ssoTicket).toHaveBeenCalledOnce()
})
