import { expect, test } from 'vitest'
import { findScreens } from '@/uni_modules/app-vavavor/voice/findScreens'

const titles = (text: string, userRole?: unknown) => findScreens(text, userRole).map(({ label }) => label)

test.each([
  ['打开打工桥', ['打工桥']],
  ['看看打工桥。', ['打工桥']],
  ['查看通知公告', ['通知公告详情']],
  ['打开车间。', ['共富流动车间', '共富流动车间', '共富流动车间发布']],
  // A title of which half fits is still offered, and the order is that of the menu.
  ['查找禾芷产业信息', ['产品信息', '产品信息', '产品信息', '产品信息', '产业信息']],
  ['', []],
  ['查看', []],
])('"%s" leads to %j', (text, labels) => expect(titles(text)).toEqual(labels))

test('a screen for one kind of login is offered to nobody else', () => {
  expect(titles('就业', '3')).toEqual([])
  expect(titles('就业', '2')).toEqual(['农村居民就业'])
  expect(findScreens('就业', 2)[0].path).toBe('/uni_modules/app-vavavor/pages/workBridge/employment')
})
