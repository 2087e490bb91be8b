/*
 * Tests the weather pages from the warning list to the tiles of a single device. Helpers read a
 * tile by its label and the chart by its aria-label, so the tests compare what the user is told.
 * Faults set on the backend show what a failed reading leaves behind.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const folder = '/uni_modules/zv-weather/pages'

beforeEach(() => setStorage('token', backend.signIn('13900000002')))

const tile = (label: string) =>
  [...app.screen().querySelectorAll('dl > div')]
    .find((entry) => entry.querySelector('dt')!.textContent === label)
    ?.querySelector('dd')!.textContent
const chart = () => app.screen().querySelector('[role=img]')?.ariaLabel

test('a warning reaches its own screen whole', async () => {
  await app.open(`${folder}/index`, '大风黄色预警')
  // The text of this second warning holds & and #, which would cut a query value short if it went
  // into an address unencoded.
  app.screen().querySelectorAll<HTMLElement>('.alarm')[1].click()
  await app.shown('概率80%以上')
  expect(app.screen().textContent).toContain('A&B区大棚，梅溪水库#3闸口')
})

test('a warning without a level is named by its kind alone', async () => {
  const alarm = JSON.stringify({ signalType: '大风', issueContent: '阵风7级' })
  await app.open(`${folder}/weatherEarlyWarningDetail?detail=${encodeURIComponent(alarm)}`, '大风预警：')
})

test('the tiles follow the chosen device, and what it cannot measure is no value', async () => {
  await app.open(`${folder}/index`, '低温蓝色预警')
  app.tap('设备监测')
  await vi.waitFor(() => expect(tile('风速')).toBe('2级'))
  // A station with 0级 stands in the chart like the others; zero is a reading, not a gap.
  expect(chart()).toContain('鹤源气象站 2级，白鹭镇气象站 3级')
  expect(chart()).toContain('云岭镇气象站 0级')

  const choose = async (name: string) => {
    app.screen().querySelector<HTMLElement>('.pick-field')!.click()
    await app.pick(name)
  }
  await choose('云岭镇气象站')
  await vi.waitFor(() => expect(tile('空气温度')).toBe('--'))
  backend.fault('zlbyy/weather-api/property', { code: 500, message: '设备离线', times: 1 })
  await choose('白鹭镇气象站')
  await told('设备离线')
  // A failed request leaves "-", while "--" stands for a value that the device does not give. The
  // fault lasts for one answer, so leaving the tab and coming back asks again and gets 13.6°C.
  expect(tile('空气温度')).toBe('-')
  app.tap('气象数据')
  await app.shown('低温蓝色预警')
  app.tap('设备监测')
  await vi.waitFor(() => expect(tile('空气温度')).toBe('13.6°C'))
  await choose('梅溪水库监测点')
  await vi.waitFor(() => expect(tile('空气温度')).toBe('12.9°C'))
  expect(tile('PM2.5')).toBe('--')
})
