/*
 * Checks the employment list against the test back end: what its rows show, when the name search
 * asks, and what becomes of the rates chart when its statistics fail. One app and one back end are
 * started at the top and shared by both tests, while the token is set afresh before each.
 */
import '@/uni_modules/app-vavavor/pages/workBridge/employment.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { residents } from '../../backend/areas/farmer-services/employment'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

const backend = installBackend()
const app = await startApp()
const address = '/uni_modules/app-vavavor/pages/workBridge/employment'

/**
 * Reads the table anew at each call, as one array of cell texts per row, so that a retried
 * expectation sees the rows as they are by then.
 */
const lines = () =>
  [...app.screen().querySelectorAll('tbody tr')].map((line) => [...line.children].map((cell) => cell.textContent))

beforeEach(() => setStorage('token', backend.signIn('13900000013')))

test('people are listed as asked for, once the user says so', async () => {
  const [first, second] = backend.rows(residents)
  // The rows are changed in place before the page opens. The first has a birthday, shown as
  // 1990/5/3; the second lacks birthday and status, which brings out the fallbacks 无 and 待就业.
  Object.assign(first, { realname: '王秀英', birthday: '1990-05-03', status: 'employmentIng' })
  Object.assign(second, { realname: '竹坞合作社', birthday: '', status: undefined })
  await app.open(address, '王秀英')
  expect(lines()[0].slice(0, 2)).toEqual(['王秀英', '1990/5/3'])
  expect([lines()[1][1], lines()[1][4]]).toEqual(['无', '待就业'])

  await app.type('名称查询', '合作社')
  // Typing does not narrow the list by itself: ten rows remain until 查询 is tapped.
  expect(lines()).toHaveLength(10)
  app.tap('查询')
  await vi.waitFor(() =>
    expect(lines().map(([name]) => name)).toEqual(['竹坞合作社', expect.stringContaining('合作社')]),
  )

  await app.type('名称查询', '没有这个人')
  app.tap('查询')
  await app.shown('暂无更多数据')
})

test('the rates are drawn in percent; without them there is no chart', async () => {
  await app.open(address, '居民就业信息展示')
  expect(app.screen().querySelector('[role=img]')!.ariaLabel).toContain('2025年1季度 57%')

  backend.fault('vovi/cxVoviDgqEmployment-api/statistics', { code: 500 })
  await app.open(`${address}?again`, '姓名/名称')
  // The ten rows are awaited first, so that the missing title is looked for on a page that has its
  // data.
  await vi.waitFor(() => expect(lines()).toHaveLength(10))
  expect(app.screen().textContent).not.toContain('居民就业信息展示')
})
