/*
 * Taps notices in the message list and checks where they lead and whether their unread mark goes.
 * Before each test four PLATFORM rows of the sample get titles and click effects of their own, and
 * the list is opened for a signed-in user. The tests then find rows by title and count the
 * requests the backend has recorded.
 */
import '@/uni_modules/zv-message/pages/letterContent.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { messageApi } from '@/uni_modules/zv-message/api'
import { notices } from '../../backend/areas/home/notices'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()

const screen = '/uni_modules/zv-message/pages/letterContent'
const list = `${screen}?data=${encodeURIComponent('{"key":"PLATFORM"}')}`
/**
 * Recorded paths have no leading slash, the API's constants do.
 */
const asked = (path: string) =>
  backend.requests.filter((request) => request.path === path.slice(1)).map(({ data }) => data)
const rowOf = (title: string) =>
  [...app.screen().querySelectorAll<HTMLElement>('.notice')].find((row) => row.textContent.includes(title))!
const isUnread = (title: string) => Boolean(rowOf(title).querySelector('[aria-label=未读]'))

const effect = (value: object) => ({ relationInfo: { _clickEffect: JSON.stringify(value) } })

// The token must be stored before the list opens, as the rows are asked for as that user. The
// returned promise makes each test wait until the list is shown.
beforeEach(() => {
  setStorage('token', backend.signIn('13900000001'))
  const [mall, still, odd, old] = backend.rows(notices).filter(({ noticeTypeKey }) => noticeTypeKey === 'PLATFORM')
  Object.assign(mall, { title: '去商城', ...effect({ type: 'CUSTOM_PAGE', customPage: 'KAV-商城' }) })
  Object.assign(still, { title: '没有去处', isRead: false, ...effect({ type: 'NOT_CLICK' }) })
  // '{' is no valid JSON, so this notice has a target that can't be read.
  Object.assign(odd, { title: '读不懂', isRead: false, relationInfo: { _clickEffect: '{' } })
  Object.assign(old, { title: '早已读过', isRead: true, ...effect({ type: 'NOT_CLICK' }) })
  return app.open(list, '去商城')
})

test('a tapped notice leads to its target and is read from then on, by nobody else', async () => {
  expect(asked(messageApi.messageList)).toEqual([
    { noticeTypeKey: 'PLATFORM', terminalKey: 'APPLICATION', pageNo: '1', pageSize: '10' },
  ])
  // The row is held on to because the tap changes the screen, and its mark is looked up after the
  // mall has opened.
  const row = rowOf('去商城')
  row.click()
  await vi.waitFor(() => expect(app.route()).toBe('/uni_modules/zv-floor/pages/mallIndex'))
  await vi.waitFor(() => expect(row.querySelector('[aria-label=未读]')).toBeNull())

  await app.open(list, '去商城')
  expect(isUnread('去商城')).toBe(false)
  // Whether a notice is read is kept per user, so the second account still sees it as unread.
  setStorage('token', backend.signIn('13900000002'))
  await app.open(list, '去商城')
  expect(isUnread('去商城')).toBe(true)
})

test('only an unread notice whose target can be read is marked, and only when the back end agrees', async () => {
  // Neither tap may send a request: one notice is already read, the other has an unreadable
  // target.
  rowOf('早已读过').click()
  rowOf('读不懂').click()
  backend.fault(messageApi.messageRead, { code: 500, message: '稍后再试', times: 1 })
  rowOf('没有去处').click()
  await told('稍后再试')
  expect(isUnread('没有去处')).toBe(true)
  rowOf('没有去处').click()
  await vi.waitFor(() => expect(isUnread('没有去处')).toBe(false))
  expect(isUnread('读不懂')).toBe(true)
  // Both requests come from 没有去处, the refused one and its repetition.
  expect(asked(messageApi.messageRead)).toHaveLength(2)
})

test('without a readable notice type nothing is asked', async () => {
  backend.requests.length = 0
  // %7B decodes to '{', which can't be parsed as a notice type.
  await app.open(`${screen}?data=%7B`, '暂无内容')
  expect(backend.requests).toEqual([])
})
