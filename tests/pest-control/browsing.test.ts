/*
 * Tests the lists and reports of pest control as their readers filter and open them, and two
 * calculations behind them. The screen tests tap through the mounted app and compare the backend's
 * recorded requests with what was chosen. Faults replace single answers, so that failures, empty
 * reports and missing records can be seen. The tables at the end call pestCountCalc and
 * workedHours directly.
 */
import '@/components/detail/detail-screen.vue'
import '@/components/list/list-screen.vue'
import { flushPromises } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { feedback, hideToast } from '@/platform/feedback'
import { setStorage } from '@/platform/storage'
import { workedHours } from '@/pages/pestControl/reportRows'
import { pestCountCalc } from '@/pages/pestControl/lamps'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { pickDays } from '../support/days'

const backend = installBackend()
const app = await startApp()
const folder = '/pages/pestControl'

beforeEach(() => setStorage('token', backend.signIn('13900000010')))

/**
 * Gives undefined as long as the path has not been asked, which makes the expectation around it
 * fail and waitFor try again.
 */
const newest = (path: string) => backend.requests.findLast((request) => request.path === path)?.data

test('days and pest stay in force from tab to tab, each of which shows its own records alone', async () => {
  await app.open(`${folder}/government/pestMonitorManage`, '雄性数量')
  const [first, last] = await pickDays(app, -2, 2)
  await app.type('病虫害类型', '螟')
  const chosen = { createTime_begin: first, createTime_end: last, diseaseType: '螟' }
  await vi.waitFor(() => expect(newest('bch/cxBchInduceLight-api/list')).toMatchObject(chosen))

  // The second tab fails once, so its error page must show neither the records of the first tab
  // nor the pest field. The reload afterwards proves that the days and the pest are still sent,
  // though the field is out of sight.
  backend.fault('bch/cxBchSmartLight-api/list', { code: 500, message: '暂不可用', times: 1 })
  app.tap('智能灯记载表')
  await app.shown('加载失败')
  expect(app.screen().querySelector('article')).toBeNull()
  expect(app.screen().querySelector('[aria-label=病虫害类型]')).toBeNull()
  app.tap('重新加载')
  await app.shown('二化螟（雄性数量）')
  expect(newest('bch/cxBchSmartLight-api/list')).toMatchObject(chosen)
  app.screen().querySelector<HTMLElement>('article')!.click()
  await app.shown('黑尾稻叶蝉')
})

test('a word searched once more asks again after a failure, and only then', async () => {
  const path = 'bch/cxBchForeignBiology-api/list'
  const questions = () => backend.requests.filter((request) => request.path === path).map(({ data }) => data)
  await app.open(`${folder}/government/alienPestMonitor`, '状态：')
  backend.fault(path, { code: 500, message: '暂不可用', times: 1 })
  await app.type('搜索姓名/手机号', '139')
  app.tap('搜索')
  await app.shown('加载失败')
  app.tap('搜索')
  await vi.waitFor(() => expect(app.screen().textContent).not.toContain('加载失败'))
  app.tap('搜索')
  // Gives a needless third search the chance to go out before the requests are counted.
  await flushPromises()
  const page = { pageNo: '1', pageSize: '10' }
  // The digits 139 are taken for a phone number and wrapped in asterisks, while the name goes
  // along empty. Three taps make two searches: one that fails and one that repeats it.
  const search = { ...page, informer: '', phone: '*139*' }
  expect(questions()).toEqual([page, search, search])
})

test('the first of the monitored objects, which has the number 0, filters as well', async () => {
  const path = 'bch/cxBchBotanyEpidemic-api/list'
  await app.open(`${folder}/government/plantMonitorList`, '柑橘木虱')
  app.tap('监测对象')
  await vi.waitFor(() => app.tap('柑橘黄龙病'))
  // The number 0 is falsy, so a plain truth test on the choice would drop this filter. 全部 then
  // sends the page alone.
  await vi.waitFor(() => expect(newest(path)).toEqual({ monitorObject: '0', pageNo: '1', pageSize: '10' }))
  app.tap('全部')
  await vi.waitFor(() => expect(newest(path)).toEqual({ pageNo: '1', pageSize: '10' }))
})

test('one day alone is a span, and is given back at a tap', async () => {
  await app.open(`${folder}/farmer/noticeList`, '红色预警')
  await pickDays(app, 1, 1)
  await vi.waitFor(() => expect(app.screen().textContent).not.toContain('红色预警'))
  app.tap('清除')
  await app.shown('红色预警')
})

test.each(['plantMonitorDetail', 'redFireAntDetail'])(
  '%s answers no question that the report left open',
  async (name) => {
    // The record holds nothing but its id, so a ticked radio button could only come from a default
    // and would pass for an answer.
    backend.fault('*-api/list', { result: { records: [{ id: '1' }] } })
    await app.open(`${folder}/government/${name}?id=1`, '是否送检')
    expect(app.screen().querySelector('[aria-checked=true]')).toBeNull()
  },
)

test('a text in place of a report stands for none', async () => {
  backend.fault('*-api/list', { result: '查无此报' })
  await app.open(`${folder}/government/redFireAntDetail?id=1`, '是否送检')
})

test('a lamp record that is gone counts nothing, not even none', async () => {
  await app.open(`${folder}/government/pestMonitorDetail1?id=0`, '合计')
  expect(app.screen().textContent).not.toMatch(/0 只|--/)
})

// For 二化螟 the lamps are added up, 3 + 1 males and 2 + 0 females, and the stored counts of 9 are
// passed over; 4 of 6 is 66.67%. For 稻飞虱 the stored counts hold: 97 of 800 is 12.125%, shown as
// 12.13%, and the other share is rounded on its own to 87.88%. With no catch at all the share is
// "--" and not a division by zero.
test.each([
  {
    record: { diseaseType: '二化螟', aMale: 3, aFemale: 2, bMale: 1, bFemale: 0, maleCount: 9, femaleCount: 9 },
    caught: { maleTotalCount: 4, femaleTotalCount: 2, maleTotalPercent: '66.67%', femaleTotalPercent: '33.33%' },
  },
  {
    record: { diseaseType: '稻飞虱', aMale: 3, maleCount: 97, femaleCount: 703 },
    caught: { maleTotalCount: 97, femaleTotalCount: 703, maleTotalPercent: '12.13%', femaleTotalPercent: '87.88%' },
  },
  {
    record: { diseaseType: '稻飞虱', maleCount: 0, femaleCount: 0 },
    caught: { totalCount: 0, maleTotalPercent: '--' },
  },
])('lamps caught $caught', ({ record, caught }) => {
  expect(pestCountCalc(record)).toMatchObject(caught)
})

// Nine and a half hours count as 9, and equal times as 0. A hint concerns the side that was just
// settled: with "8点" as start and an empty end, settling the start brings one, settling the end
// none. An empty side gives no hours and no hint.
test.each([
  ['2023-05-01 08:00:00', '2023-05-01 17:30:00', 'end', 9],
  ['2023-05-01 08:00:00', '2023-05-01 08:00:00', 'start', 0],
  ['2023-05-01 08:00:00', '2023-05-01 07:50:00', 'start', '', '结束时间不能早于开始时间'],
  ['2023-05-01 08:00:00', '', 'start', ''],
  ['8点', '', 'start', '', '开始时间应为:年月日 时分秒'],
  ['8点', '9点', 'end', '', '结束时间应为:年月日 时分秒'],
  ['8点', '', 'end', ''],
] as const)('from "%s" to "%s", the %s just settled, are "%s" hours', (start, end, settled, hours, hint?: string) => {
  // A toast left by the row before would otherwise be read as the hint of this one.
  hideToast()
  expect(workedHours(start, end, settled)).toBe(hours)
  expect(feedback.toast?.title).toBe(hint)
})
