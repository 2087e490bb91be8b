/*
 * Sends click effects through `floorLink.clickFloor` and compares where they lead. The functions
 * that open or replace a page and the click on an anchor are replaced by spies, which append one
 * text per step to `happened`, so a case checks an ordered list of strings and nothing really
 * navigates. Hints are read from `feedback.toast` instead. The last test sends the sample floor
 * pages through the same call and holds the collected paths against the routes of the app.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { areaConfig } from '@/api/areaConfig'
import { pagesConfig } from '@/pagesConfig'
import { withQuery } from '@/platform/address'
import { feedback, hideToast } from '@/platform/feedback'
import * as pages from '@/platform/pages'
import { buildRoutes } from '@/platform/routes'
import type { ClickEffect } from '@/api/modules/floor'
import { floorLink } from '@/components/floor/floorLink'
import * as scan from '@/utils/scan'
import { floorPages } from '../../backend/areas/home/floors'

const code = (customPage: string): ClickEffect => ({ type: 'CUSTOM_PAGE', customPage })

let happened: string[]

beforeEach(() => {
  happened = []
  hideToast()
  // The address is noted before anything emitted to the opened page, so an expected list reads in
  // that order, such as '/pages/common/newWeb' followed by 'webData {...}'.
  vi.spyOn(pages, 'openPage').mockImplementation((url, { query } = {}) => {
    happened.push(withQuery(url, query))
    const emit = (event: string, data: unknown) => happened.push(`${event} ${JSON.stringify(data)}`)
    return { emit, on: () => () => {} }
  })
  vi.spyOn(pages, 'replacePage').mockImplementation(async (url, query) => {
    happened.push(`replace ${withQuery(url, query)}`)
  })
  // A plain `function` is needed here, because `this` has to be the anchor that was clicked.
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    happened.push(`leave ${this.href}`)
  })
})

const third = '/pages/third-page/third-page?title=%E6%A0%87%E9%A2%98&imgUrl=https%3A%2F%2Fa.cn%2Fb-c.png'

// What follows the effect in a row is the list of expected steps, so a row with the effect alone
// expects nothing to happen. The prefix is case-sensitive: 'kav-商城' leads nowhere.
test.each<[Partial<ClickEffect>, ...string[]]>([
  [{}],
  [{ type: 'NOT_CLICK', customPage: 'KAV-商城' }],
  [code('kav-商城')],
  [code('KAV-商城-x-y'), '/uni_modules/zv-floor/pages/mallIndex'],
  [code('KAV-工单')],
  [code('KAV-工单-工单记录'), '/uni_modules/zv-ticket/pages/ticket_record'],
  [code('KAV-三级页面-标题')],
  [code('KAV-三级页面-标题&https://a.cn/b-c.png&x'), third],
  [code('KAV-三级页面替换-标题&https://a.cn/b-c.png'), `replace ${third}`],
  [code('KAV-综合惠农服务-')],
  [code('KAV-综合惠农服务-12'), '/pages/index/corresponding?positionId=12'],
  [code('KAV-楼层替换-12'), 'replace /uni_modules/zv-floor/pages/home?positionId=12'],
  [code('KAV-外部链接-https://a.cn/?b=1&c=2'), 'leave https://a.cn/?b=1&c=2'],
  [code('KAV-外部链接-javascript:alert(1)')],
  [{ type: 'OUTER_LINK', outLink: 'https://a.cn' }, '/pages/common/newWeb', 'webData {"url":"https://a.cn"}'],
  [{ type: 'OUTER_LINK', outLink: `${location.origin}/#/pages/index/search?a=1` }, '/pages/index/search?a=1'],
  [{ type: 'OUTER_LINK', outLink: 'javascript:alert(1)' }],
  [
    { type: 'INNER_LINK', innerLinkType: 'MpLinkOption', innerLinkId: '3' },
    '/uni_modules/zv-travel/pages/handMap?mapId=3',
  ],
  [{ type: 'INNER_LINK', innerLinkType: 'Unknown', innerLinkId: '3' }],
])('%j leads to its place or nowhere', (effect, ...expected) => {
  floorLink.clickFloor(effect as ClickEffect)
  expect(happened).toEqual(expected)
})

test('a hint stays as long as it takes to read, and an empty one is none', () => {
  floorLink.clickFloor(code('KAV-提示-'))
  expect(feedback.toast).toBeUndefined()
  floorLink.clickFloor(code('KAV-提示-你好'))
  expect(feedback.toast).toMatchObject({ title: '你好', icon: 'none', duration: 1600 })
})

// The leading space shows that the text is trimmed before it is compared. The second text contains
// the prefix too, but further in, and that must not count.
test.each([
  [` ${areaConfig.provincialCodes}7`, true],
  [`https://elsewhere.cn/?to=${areaConfig.provincialCodes}7`, false],
])('the scanned text "%s" opens as a provincial code: %s', async (text, isProvincial) => {
  vi.spyOn(scan, 'scanQrCode').mockResolvedValue(text)
  floorLink.clickFloor(code('KAV-扫码溯源'))
  // The scan is answered asynchronously. The refused text adds no step, so for it only a hint can
  // end this wait.
  await vi.waitFor(() => expect(happened.length || feedback.toast).toBeTruthy())
  expect(happened).toEqual(isProvincial ? ['/pages/common/newWeb', `webData {"url":"${text.trim()}"}`] : [])
})

test('every target of the sample pages is a screen of the app', () => {
  vi.useFakeTimers()
  for (const { list } of Object.values(floorPages)) {
    for (const element of list.flatMap((floor) => floor.floor_data)) {
      // An element carries a click effect of its own, and its zones, where it has them, carry
      // more.
      for (const effect of [element, ...(element.zones ?? [])]) floorLink.clickFloor(effect)
    }
  }
  // Steps that a click has put off by a timer have to run before the list is read.
  vi.runAllTimers()
  vi.useRealTimers()
  const screens = new Set(buildRoutes(pagesConfig).map(({ path }) => path))
  // 'replace /a?b=1' becomes '/a', while 'leave ...' and 'webData ...' drop out because they don't
  // start with a slash.
  const opened = happened
    .map((step) => step.replace(/^replace /, '').split('?')[0])
    .filter((step) => step.startsWith('/'))
  // An empty list would pass the next check, so a fair number of distinct paths is required first.
  expect(new Set(opened).size).toBeGreaterThan(30)
  expect([...new Set(opened)].filter((path) => !screens.has(path))).toEqual([])
})
