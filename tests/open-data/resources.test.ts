/*
 * Edits a stored resource through the app and inspects the saved request, then checks the district
 * field and the naming of districts directly on the region data. Lists inside a resource travel as
 * JSON text, and a district is kept by its id alone, so both have to survive the way through the
 * form.
 */
import '@/components/form/form-rows.vue'
import '@/components/list/list-screen.vue'
import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import type { RegionNode } from '@/api/modules/common'
import DigitalPickRegions from '@/components/choose/digital-pick-regions.vue'
import { setStorage } from '@/platform/storage'
import DistrictField from '@/uni_modules/zv-gather/district-field.vue'
import { getNameForAreaCode } from '@/uni_modules/zv-gather/staticResource'
import type { StaticResource } from '@/uni_modules/zv-gather/api'
import { regions } from '../../backend/data/region'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'

const backend = installBackend()
const app = await startApp()
const folder = '/uni_modules/zv-gather/pages'

beforeEach(() => setStorage('token', backend.signIn('13900000002')))

test('an edited resource keeps its lists as text and shows its new values', async () => {
  await app.open(`${folder}/resourceList`, '冷链仓储设施')
  app.screen().querySelectorAll<HTMLElement>('article')[1].click()
  await app.shown('云岚省/澄溪市/禾塘区')
  expect(app.screen().textContent).toContain('26000立方米')
  app.tap('编辑')
  await app.shown('提交')

  await app.type('冷库总库容', '9')
  const names = () => app.screen().querySelectorAll<HTMLInputElement>('[aria-label=名称]')
  app.tap('删除第1条')
  await vi.waitFor(() => expect(names()).toHaveLength(1))
  app.tap('添加冷库名单')
  await vi.waitFor(() => expect(names()).toHaveLength(2))
  // Setting the value fires no event by itself; the form notices it only through the input event
  // dispatched next.
  names()[1].value = '白鹭冷库'
  names()[1].dispatchEvent(new Event('input'))
  app.tap('提交')
  await vi.waitFor(() => expect(app.route()).toBe(`${folder}/resourceList`), 3000)

  const saved = backend.requests.findLast(({ method }) => method === 'PUT')!.data as StaticResource
  expect(saved).toMatchObject({ id: '9002', remark: '农产品流通专题 & 调度看板共用' })
  // The second value is a list written as text. The deleted entry is gone, the untouched one keeps
  // its area and amount, and the added one has empty strings where nothing was entered.
  expect(saved.staticDataItems.map(({ value }) => value)).toEqual([
    '9',
    JSON.stringify([
      { area: '380181', name: '松坪果蔬保鲜库', value: '9800' },
      { area: '', name: '白鹭冷库', value: '' },
    ]),
  ])
})

test('a city without districts takes nothing from the place where only these are kept', () => {
  const [province, city] = [regions[0], regions[0].children![0]]
  const field = mount(DistrictField, { props: { value: '380102', regions } })
  // Emits the picker's event directly, with the three levels it reports.
  const pick = (district: RegionNode) =>
    field.getComponent(DigitalPickRegions).vm.$emit('getRegion', [province, city, district])
  pick({ id: '', name: '' })
  // An empty district id must leave the stored 380102 alone, so nothing is reported.
  expect(field.emitted('update:value')).toBeUndefined()
  pick({ id: '380181', name: '禾塘区' })
  expect(field.emitted('update:value')).toEqual([['380181']])
})

// Three names are joined by slashes. An empty id gives an empty text, whereas an unknown one such
// as '1' leaves three empty names and thus just the two slashes.
test.each([
  ['380102', '云岚省/澄溪市/鹤源区'],
  ['', ''],
  ['1', '//'],
])('the district %j reads %j', (id, names) => expect(getNameForAreaCode(id, regions)).toBe(names))
