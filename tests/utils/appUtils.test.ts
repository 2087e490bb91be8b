/*
 * Covers the app-wide helpers for spans, enums, records, the stored user, the route's query,
 * shells and masking. Several of them read global state such as the hash, localStorage or objects
 * on window, so the tests set that state up first and take it down again. The host case also loads
 * the module afresh.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest'
import {
  activeState,
  createEnum,
  downloadFile,
  formatDate,
  getQuery,
  mergeKeys,
  mobileEvent,
  noMergeKeys,
  setUserInfo,
  TimeString,
} from '@/mixins/appUtils'
import { phoneDesensitization } from '@/utils/phoneMasks'
import { encForName, encForPhone } from '@/utils/zlbUtils'

afterEach(() => {
  location.hash = ''
})

// The first span is 25 hours, 1 minute and 1 second. The separate fields split it into 1 day and 1
// hour, while timeData1 keeps all 25 hours together. Parts of a second are cut off, and negative
// or unreadable spans show zeros.
it.each([
  [((25 * 60 + 1) * 60 + 1) * 1000, { day: '01', hour: '01', minute: '01', second: '01', timeData1: '25:01:01' }],
  [45_900, { day: '00', hour: '00', minute: '00', second: '45', timeData1: '00:00:45' }],
  [-1000, { second: '00', timeData1: '00:00:00' }],
  ['即将开始', { second: '00', timeData1: '00:00:00' }],
])('shows a span of %s', (span, clock) => expect(TimeString(span)).toMatchObject(clock))

it('tells whether a span is to come, running or over', () => {
  // Both limits are tested to the second: a start equal to now is still to come (-1), and an end
  // equal to now is already over (0).
  vi.useFakeTimers({ now: new Date(2024, 4, 20, 12) })
  expect(activeState('2024-05-20 12:00:00', '2024-05-21 00:00:00')).toBe(-1)
  expect(activeState('2024-05-20 11:00:00', '2024-05-20T12:00:01')).toBe(1)
  expect(activeState('2024-05-19 11:00:00', '2024-05-20 12:00:00')).toBe(0)
  expect(activeState(undefined, '2024-05-21 00:00:00')).toBe(-1)
  vi.useRealTimers()
})

it('writes a date by a pattern', () => {
  // Capital MM is the month and small mm the minutes, here 03 and 07.
  expect(formatDate(new Date(2024, 2, 5, 9, 7, 0), 'yyyy-MM-dd hh:mm:ss')).toBe('2024-03-05 09:07:00')
})

it('names values and describes them', () => {
  // OK and FINE share the value 1, so looking up by value gives the later description, 良好. Unknown
  // names and values give an empty text.
  const state = createEnum({ OK: [1, '正常'], FINE: [1, '良好'], BAD: [2, ''] })
  expect(state.OK).toBe(1)
  expect([state.getDesc('OK'), state.getDesc('BAD'), state.getDesc('NONE')]).toEqual(['正常', '', ''])
  expect([state.getDescFromValue(1), state.getDescFromValue(3)]).toEqual(['良好', ''])
})

it('takes over what a record holds, empty values too', () => {
  // Only undefined counts as not held; null and the empty string are carried over by both
  // functions.
  const source: { a?: number; b: null; c: string; d: number } = { a: undefined, b: null, c: '', d: 1 }
  expect(mergeKeys(['a', 'b', 'c'], source)).toEqual({ b: null, c: '' })
  expect(noMergeKeys(['c'], source)).toEqual({ b: null, d: 1 })
})

it('patches the stored user', () => {
  setUserInfo({ nickname: '小禾' })
  setUserInfo({ avatar: '/a.png' })
  expect(JSON.parse(localStorage.userInfo)).toEqual({ nickname: '小禾', avatar: '/a.png' })
})

it('reads the query of the route as it stands', () => {
  // "sources" comes first to show that the name is matched whole. The value stays encoded and
  // keeps its second equals sign, and a missing name gives false.
  location.hash = '#/pages/index?sources=1&source=a%20b=c'
  expect(getQuery('source')).toBe('a%20b=c')
  location.hash = '#/pages/index'
  expect(getQuery('source')).toBe(false)
})

const received = vi.fn()

it.each([
  ['android', { App: { appGoPage: (data: unknown) => received(data) } }],
  ['iOS', { webkit: { messageHandlers: { appGoPage: { postMessage: (data: unknown) => received(data) } } } }],
])('hands data to the %s shell', (source, shell) => {
  // This call has no source in the route and the next one has a source but no shell; both must
  // pass without an error and deliver nothing.
  mobileEvent('early')
  location.hash = `#/pages/index?source=${source}`
  mobileEvent('without a shell')
  Object.assign(window, shell)
  mobileEvent({ page: 'home' })
  expect(received.mock.calls).toEqual([[{ page: 'home' }]])
  // The shell objects sit on the shared window, so they are removed before the next case.
  for (const name of Object.keys(shell)) Reflect.deleteProperty(window, name)
  received.mockReset()
})

// Numbers are accepted like text. The two phone masks differ on short input: encForPhone leaves
// 123456 alone, while phoneDesensitization keeps the first three digits and adds four stars.
it.each([
  ['李', '*', '123456', '123456', '123****'],
  ['李小明', '*小明', '13912345678', '139****5678', '139****5678'],
  [12, '*2', 13912345678, '139****5678', '139****5678'],
  [undefined, '', undefined, '', ''],
])('masks %s', (name, maskedName, phone, maskedPhone, desensitized) => {
  expect(encForName(name)).toBe(maskedName)
  expect(encForPhone(phone)).toBe(maskedPhone)
  expect(phoneDesensitization(phone)).toBe(desensitized)
})

describe('inside the government-service host', () => {
  const openLink = vi.fn()

  beforeEach(() => {
    // Emptying the module cache makes the import inside the test evaluate appUtils again, now with
    // the environment and the bridge in place. The import at the top was evaluated before either
    // was set.
    vi.resetModules()
    localStorage.environment = 'zlb'
    window.ZWJSBridge = { openLink } as never
  })
  afterEach(() => {
    delete window.ZWJSBridge
  })

  it('opens documents through the host', async () => {
    const { downloadFile } = await import('@/mixins/appUtils')
    await downloadFile('https://a.cn/report.pdf')
    expect(openLink).toHaveBeenCalledWith({ url: 'https://a.cn/report.pdf' })
    await expect(downloadFile('https://a.cn/report.PDF')).rejects.toThrow()
  })
})

it('refuses what is no document', () => expect(downloadFile('https://a.cn/report.docx')).rejects.toThrow())
