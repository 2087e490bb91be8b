/*
 * Drives the device screens for water controllers, roll films and cameras against a mocked
 * backend. One backend and one app serve all tests, and a token is stored before each. The tests
 * type and tap as a grower would, then look at the recorded requests, at the messages told, or at
 * what a screen still holds after it was left and opened again. Answers are made to fail, get lost
 * or come late with `fault`, `loseAnswer` and `hold`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { closePage, getPages, goBack } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { withQuery } from '@/platform/address'
import { devices } from '../../backend/areas/iot/devices'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()

beforeEach(() => setStorage('token', backend.signIn('13900000002')))

const screen = (name: string, query: Record<string, object | string>) =>
  withQuery(`/uni_modules/app-IOT/pages/${name}`, query)
const device = (name: string) => devices.find((device) => device.name === name)!
const sent = (path: string) => backend.requests.filter((request) => request.path.endsWith(path))

test('a controller is told to water, and refuses what it can’t do', async () => {
  const item = device('1号水肥一体机')
  await app.open(screen('waterDeviceDetail', { item }), item.serialNumber)
  app.tap('任务')
  // `waitFor` repeats the tap as long as it throws, which covers the time until the form is drawn.
  await vi.waitFor(() => app.tap('确定'))
  await told('请选择阀组')
  expect(sent('createTask')).toHaveLength(0)

  app.tap('请选择阀组')
  await vi.waitFor(() => expect(app.route()).toContain('fazuGroup'))
  // The group is handed over as the group screen would do it: the event goes through `opener` to
  // the page below, which has to show the group after the return.
  getPages().at(-1)!.opener.emit('updateValve', { id: '1', name: '南侧滴灌', valveStr: 'f1.2,f12.8' })
  await goBack()
  await app.shown('南侧滴灌')
  app.tap('周期 一次性任务')
  await app.shown('请选择')
  app.tap('每周')
  await vi.waitFor(() => app.tap('周期 每周'))
  app.tap('日期 请选择日期')
  // 周三 is tapped twice and thereby deselected. The others keep the order of tapping, so the
  // request carries '5,1' and not '1,5'.
  for (const day of ['周五', '周一', '周三', '周三']) await vi.waitFor(() => app.tap(day))
  await app.shown('周五,周一')
  // A text that merely contains digits is refused. Further down '1e3' is refused as well, although
  // JavaScript would read it as 1000.
  await app.type('南侧滴灌', '3万5')
  app.tap('确定')
  await told('请输入正确的运行时间')
  await app.type('南侧滴灌', '2.5')
  await app.type('施肥延时(分钟）', '1e3')
  app.tap('确定')
  await told('请输入正确的施肥延时(分钟）')
  // The delay may be left empty: once cleared it no longer holds up the task.
  await app.type('施肥延时(分钟）', '')
  expect(sent('createTask')).toHaveLength(0)
  app.tap('确定')
  await told('新增任务失败')
  // No time of day was chosen in this form, so `taskTime` holds nothing but ':00'.
  expect(sent('createTask').at(-1)!.data).toEqual({
    cycle: 1,
    taskTime: ':00',
    weeks: '5,1',
    valveStr: 'f1.2,f12.8',
    valveTime: '2.5',
    sfType: '',
    deviceId: item.serialNumber,
    phone: item.phone,
  })
  // A failed request leaves the form as it was, so nothing has to be entered twice.
  expect(app.screen().textContent).toContain('南侧滴灌')
})

test('a valve group waits in its form when nobody knows whether it has been made', async () => {
  const form = screen('createFazu', { id: device('1号水肥一体机').serialNumber })
  await app.open(form, '分组名称')
  await app.type('分组名称', '南侧滴灌')
  // The app gets no answer here and can't tell whether the group was saved. It reports a failure
  // and has to keep the input.
  backend.loseAnswer('*valve/save')
  app.tap('保存')
  await told('创建阀组失败')
  // Going to another screen and back shows that the name outlives the page it was typed into.
  await app.open('/pages/index/release', '')
  await app.open(form, '分组名称')
  await vi.waitFor(() =>
    expect(app.screen().querySelector<HTMLInputElement>('[aria-label=分组名称]')?.value).toBe('南侧滴灌'),
  )
})

test('a fertiliser setting has to be a number', async () => {
  await app.open(screen('fertilizationSet', { type: '比例施肥' }), '倍数')
  await app.type('倍数', '1.5')
  await app.type('总量', '约20升')
  app.tap('保存')
  await told('请输入正确的总量')
})

test('a running task ends by itself or is stopped', async () => {
  // Only `Date` is faked. The real timers go on, so nothing that waits on them is held up.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-05-04T07:31:00+08:00') })
  const { serialNumber: deviceId } = device('2号水肥一体机')
  // Talks to the backend directly, without a screen: a GET carries its data in the query, other
  // methods carry it as a JSON body.
  const ask = async (method: string, path: string, data: object) => {
    const response = await fetch(withQuery(`/api/wlw/ctrl/${path}`, method === 'GET' ? { ...data } : {}), {
      method,
      headers: { 'content-type': 'application/json', 'x-access-token': backend.signIn('13900000002') },
      body: method === 'GET' ? undefined : JSON.stringify(data),
    })
    return (await response.json()) as { code: number; result: { records: { nextTime: string }[] } }
  }
  const newest = async () => (await ask('GET', 'task/list', { deviceId })).result.records[0]
  // Starting at 07:30 and running for 10 minutes, the task is under way at 07:31, ends at 07:40
  // and is done at 07:41.
  const task = { cycle: 0, taskTime: '2026-05-04 07:30:00', weeks: '', valveStr: 'f1.1', valveTime: '10', deviceId }

  await ask('POST', 'sf/createTask', task)
  expect((await newest()).nextTime).toBe('正在灌溉，07:40结束')
  vi.setSystemTime(new Date('2026-05-04T07:41:00+08:00'))
  expect((await newest()).nextTime).toBe('已完成')
  // The same start time was accepted at 07:31 but is refused at 07:41.
  expect((await ask('POST', 'sf/createTask', task)).code).not.toBe(200)

  // This task starts in the current minute, so it is running and can be stopped.
  await ask('POST', 'sf/createTask', { ...task, taskTime: '2026-05-04 07:41:00' })
  await ask('POST', 'sf/stopTask', await newest())
  expect((await newest()).nextTime).toBe('已停止')
  vi.useRealTimers()
})

test('a roll film keeps its settings until they have been read, and then what the grower sets', async () => {
  const item = device('3号棚卷膜机')
  const name = '下午预关棚风口大小（秒）'
  const last = () => app.screen().querySelector<HTMLInputElement>(`[aria-label="${name}"]`)
  const lastIs = (value: string) => vi.waitFor(() => expect(last()?.value).toBe(value))
  backend.fault('wlw/ctrl/jm/getCtr', { message: '读取失败', times: 1 })
  await app.open(screen('rollFilmDeviceDetail', { item }), item.serialNumber)
  app.tap('控制面板')
  await app.shown('重新加载')
  app.tap('基本信息')
  // Changing the tab normally saves the settings. While they haven't been read it must not, or
  // values the device never had would be written over its own.
  expect(sent('saveStr')).toHaveLength(0)

  app.tap('控制面板')
  await vi.waitFor(() => app.tap('重新加载'))
  await app.shown('上午预开棚风口大小（秒）')
  app.tap('增加')
  await lastIs('1')
  ;(await app.type(name, '')).dispatchEvent(new Event('blur'))
  await lastIs('1')
  await app.type(name, '2.5')
  // Leaving the tab checks the fields first. 2.5 is refused, nothing is sent, and the text stays
  // in place to be corrected.
  app.tap('环境信息')
  await told(`请输入正确的${name}`)
  await lastIs('2.5')
  expect(sent('saveStr')).toHaveLength(0)
  await app.type(name, '1')
  app.tap('环境信息')
  await vi.waitFor(() => expect(sent('saveStr')).toHaveLength(1))
  // The phone number of a roll film is taken from `createBy`, unlike that of the controller above,
  // which comes from `phone`.
  const { serialNumber: deviceId, createBy: phone } = item
  expect(sent('saveStr')[0].data).toMatchObject({ deviceId, phone, pm2CloseSV: 0, pm1MaxDistance: 1 })
  // Opening the screen anew shows that the value was really stored and not just left in the form.
  await app.open(screen('rollFilmDeviceDetail', { item }), item.serialNumber)
  app.tap('控制面板')
  await lastIs('1')
})

test('settings that a grower leaves while they are being saved wait for him if that fails', async () => {
  const item = device('3号棚卷膜机')
  const name = '上午关棚温度（℃）'
  await app.open(screen('rollFilmDeviceDetail', { item }), item.serialNumber)
  app.tap('控制面板')
  await app.shown(name)
  await app.type(name, '27')
  backend.fault('*saveStr', { code: 500, message: '设备离线', times: 1 })
  // The request stays open until `answer` is called. That leaves time to close the page, so the
  // refusal arrives when its screen is gone.
  const answer = backend.hold('*saveStr')
  app.tap('基本信息')
  await vi.waitFor(() => expect(sent('saveStr')).toHaveLength(1))
  await closePage(getPages().at(-1)!)
  await answer()
  await app.open(screen('rollFilmDeviceDetail', { item }), item.serialNumber)
  app.tap('控制面板')
  // The typed 27 comes back and not the value of the device, because the save failed.
  await vi.waitFor(() =>
    expect(app.screen().querySelector<HTMLInputElement>(`[aria-label="${name}"]`)?.value).toBe('27'),
  )
})

test('devices that stay because another kind didn’t come open their own screen, narrowed or not', async () => {
  await app.open('/uni_modules/app-IOT/pages/baseDetail?id=5101', '2号水肥一体机')
  app.tap('智能管控')
  // Waiting for the first three requests makes sure that the fault set next hits the one caused by
  // tapping 卷膜类.
  await vi.waitFor(() => expect(sent('getDevice')).toHaveLength(3))
  backend.fault('wlw/base/getDevice', { message: '服务忙', times: 1 })
  app.tap('卷膜类')
  await told('服务忙')
  app.tap('卷膜类')
  await vi.waitFor(() => app.tap('2号水肥一体机'))
  app.tap('完成')
  await vi.waitFor(() => expect(app.screen().querySelectorAll('.device-card')).toHaveLength(1))
  // 卷膜类 was the kind asked for, but the card that stayed is a water controller. It must open by
  // its own kind and not by the chosen one.
  app.screen().querySelector<HTMLElement>('.device-card')!.click()
  await vi.waitFor(() => expect(app.route()).toContain('waterDeviceDetail'))
})

// The two makers differ in more than the address: one takes the slash of the serial number into
// the path and calls its parameter accessToken, the other uses token and adds a record type.
test.each([
  ['1号棚球机', 'SXT5101/01', /^\/api\/live\/SXT5101\/01\.hd\.live\?accessToken=/],
  ['东门枪机', 'SXT5101_02', /^\/api\/live\/SXT5101_02\.m3u8\?token=.+&recordType=cloud$/],
])('the camera %s plays through its own maker’s cloud', async (name, number, address) => {
  await app.open(screen('cameraDeviceDetail', { cameraInfo: device(name) }), number)
  await vi.waitFor(() => expect(app.screen().querySelector('video')?.getAttribute('src')).toMatch(address))
})

test('a camera whose token is empty is played all the same, and its player says what is wrong', async () => {
  backend.fault('wlw/ctrl/video-token', { result: null })
  await app.open(screen('cameraDeviceDetail', { cameraInfo: device('东门枪机') }), '东门')
  await vi.waitFor(() => expect(app.screen().querySelector('video')).not.toBeNull())
  // The test raises the error event itself, since the message depends on the player's failure and
  // not on the empty token.
  app.screen().querySelector('video')!.dispatchEvent(new Event('error'))
  await app.shown('无法连接摄像头')
})

test('a camera of an unknown maker is asked for nothing, and none plays after its screen was left', async () => {
  await app.open(screen('cameraDeviceDetail', { cameraInfo: device('育苗室老式摄像头') }), '育苗室')
  expect(sent('video-token')).toHaveLength(0)

  // The token is held back until the screen has been left, so its late arrival must not bring up a
  // player.
  const answer = backend.hold('wlw/ctrl/video-token')
  await app.open(screen('cameraDeviceDetail', { cameraInfo: device('东门枪机') }), '东门')
  await vi.waitFor(() => expect(sent('video-token')).toHaveLength(1))
  await goBack()
  await answer()
  expect(document.querySelector('video')).toBeNull()
})

test('cameras and tasks are shown whose texts came as numbers', async () => {
  // The serial number is a number here, so text methods would fail on it unless it is converted
  // first.
  await app.open(screen('cameraDeviceDetail', { cameraInfo: { ...device('1号棚球机'), serialNumber: 5101 } }), '5101')
  await vi.waitFor(() => expect(app.screen().querySelector('video')?.getAttribute('src')).toContain('/5101.hd.live'))

  // The task has only three fields, and its time is a number that is shown as it came.
  const task = { id: 1, cycle: 0, taskTime: 20260504 }
  backend.fault('wlw/ctrl/task/list', { result: { records: [task], total: 1 } })
  await app.open(screen('waterDeviceDetail', { item: device('1号水肥一体机') }), '任务列表')
  app.tap('任务列表')
  await app.shown('日期：20260504')
})

test('a controller without valve groups shows the way to its first one and nothing else', async () => {
  await app.open(screen('fazuGroup', { id: device('2号水肥一体机').serialNumber }), '新建分组')
  await vi.waitFor(() => expect(sent('valve/list')).toHaveLength(1))
  // Comparing the whole text proves that nothing else is on the screen, neither a hint about an
  // empty list nor a further button.
  await vi.waitFor(() => expect(app.screen().textContent.trim()).toBe('分组列表新建分组'))
})

test.each(['waterDeviceDetail', 'rollFilmDeviceDetail', 'fazuGroup', 'intelligentDeviceDetail', 'cameraDeviceDetail'])(
  'without a device %s asks for nothing',
  async (name) => {
    // 'kein JSON' can't be parsed into a device. `fazuGroup` gets no id either, and it shows
    // another text to wait for.
    await app.open(screen(name, { item: 'kein JSON' }), name === 'fazuGroup' ? '新建分组' : '设备编号')
    // Only device requests count, as a screen may well ask for other things.
    expect(backend.requests.filter(({ path }) => path.startsWith('wlw/'))).toHaveLength(0)
  },
)
