/*
 * Follows one fire ant report from the empty form through the list to its detail page. The form is
 * sent again after each entry, so every refusal shows which field is checked next. The request
 * that is finally recorded is compared with the entries, and the same report is then searched for
 * by name.
 */
import '@/components/detail/detail-screen.vue'
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

// Replaces the map by a choice that answers at once: placeChoice takes the receiver and gives back
// the function to call on a tap.
vi.mock(import('@/platform/location'), async (original) => ({
  ...(await original()),
  placeChoice: (take) => () => take({ name: '柳岸村监测点', address: '', longitude: 120.1, latitude: 30.2 }) as never,
}))

const backend = installBackend()
const app = await startApp()
const folder = '/pages/pestControl'

beforeEach(() => setStorage('token', backend.signIn('13900000009')))

const newest = (path: string) => backend.requests.findLast((request) => request.path.endsWith(path))

test('a report is refused field by field, filed once, and found by a part of the name', async () => {
  await app.open(`${folder}/worker2/redFireAnt`, '送检地信息')
  const refused = async (text: string) => {
    app.tap('提交')
    await told(text)
  }
  await refused('发生乡镇为空')
  await app.type('地点（乡镇街道+村/基地名称）', '白鹭镇柳岸村')
  await app.type('监测面积（亩）', '3.5')
  // An area of 3.5 is refused in this form, the whole number 3 is taken.
  await refused('监测面积请输入数字')
  await app.type('监测面积（亩）', '3')
  await refused('时间不能为空')
  await app.type('调查时间', '2026-02-28 10:00:00')
  await refused('定位不能为空')

  app.tap('地址位置 请选择地址')
  await app.shown('柳岸村监测点')
  for (const title of ['调查面积（亩）', '投放诱集瓶（个）', '回收诱集瓶（个）', '疑似蚁瓶（个）', '发现蚁巢（个）']) {
    await app.type(title, '0')
  }
  await app.type('填报人联系方式', '13800138000')
  await app.type('填报人签名', 'Lin')
  await refused('填报人格式不正确')
  await app.type('填报人签名', '林望舒')
  app.tap('否')
  app.tap('提交')
  await told('提交成功!')
  // The place goes out as longitude before latitude, joined by a comma. 否 is sent as 1, and the
  // detail page at the end must turn it back into 否. A photo that was not given is an empty text.
  expect(newest('api/add')!.data).toMatchObject({
    crood: '120.1,30.2',
    isDetection: 1,
    scecePhoto: '',
    address: '',
    informant: '林望舒',
  })

  await app.open(`${folder}/government/redFireAntList`, '地址：')
  const search = await app.type('搜索姓名/手机号', '望舒')
  search.form!.requestSubmit()
  // A word that is no number is searched as a name, between asterisks, with the phone left empty.
  await vi.waitFor(() => expect(newest('api/list')!.data).toMatchObject({ informant: '*望舒*', phone: '' }))
  await vi.waitFor(() => expect(app.screen().querySelectorAll('.report-card')).toHaveLength(1))
  app.screen().querySelector<HTMLElement>('.report-card')!.click()
  await app.shown('填报人签名')
  expect(app.screen().querySelector('[aria-checked=true]')!.textContent).toBe('否')
})
