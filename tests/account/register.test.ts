/*
 * Fills in the registration forms of an enterprise and a farmer and compares the request sent with
 * the row stored. The choice of a place and the lookup of its division are replaced, so a test
 * decides which place is taken and when, or whether, the lookup answers. The map screen is really
 * opened, but its result is handed over by the test.
 */
import '@/pages/login/farmerRegionMap.vue'
import '@/pages/login/registerCompany.vue'
import '@/pages/login/registerFarmer.vue'
import { afterEach, expect, test, vi } from 'vitest'
import { plots } from '../../backend/areas/reporting/farmers'
import { enterprises } from '../../backend/data/producers'
import { feedback } from '@/platform/feedback'
import { jsonp } from '@/platform/jsonp'
import type { Place } from '@/platform/location'
import { getPages, goBack } from '@/platform/pages'
import { Refusal } from '@/platform/refusal'
import type { MapCaptureResult } from '@/utils/plantingArea'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

vi.mock('@/platform/jsonp', () => ({ jsonp: vi.fn() }))
/**
 * Hoisted because the mock below is lifted above ordinary declarations. The mocked choice reads
 * `place` at the tap, so it must be set before.
 */
const map = vi.hoisted(() => ({ place: {} as Place }))
vi.mock('@/platform/location', () => ({ placeChoice: (take: (place: Place) => void) => () => take(map.place) }))

const backend = installBackend()
const app = await startApp()

afterEach(() => void (feedback.toast = undefined))

async function fill(texts: Record<string, string>) {
  for (const [title, text] of Object.entries(texts)) await app.type(title, text)
}

async function choosePlace(field: string, name: string) {
  map.place = { name, address: `白鹭镇${name}路`, latitude: 30.01, longitude: 120.02 }
  app.tap(field)
  // Waiting for the address makes sure that this choice has arrived before the next step.
  await app.shown(map.place.address)
}

async function choose(field: string, text: string) {
  app.tap(field)
  // Only confirms what the picker opens on, so `text` must be the preselected entry. The button is
  // missing until the picker is open, hence the retry.
  await vi.waitFor(() => app.tap('确定'))
  await app.shown(text)
}

/** The next request reaches the back end, its answer never comes back. */
function loseConnection() {
  const send = globalThis.fetch
  globalThis.fetch = async (...request) => {
    // The real fetch is put back first, so just one request is affected. That one is carried out
    // before the error is thrown: the back end has the enterprise, but the screen believes it
    // failed.
    globalThis.fetch = send
    await send(...request)
    throw new TypeError('Failed to fetch')
  }
}

test('an enterprise whose connection breaks sends the same form again and is registered once', async () => {
  await app.open('/pages/login/registerCompany', '企业名称')
  app.tap('提交审核')
  await told('手机格式不正确')
  await fill({
    企业名称: '丰收合作社',
    统一社会信用代码: '91380100MA2K9999X0',
    联系人: '丰年',
    联系方式: '13933334444',
  })
  await choosePlace('请选择企业地址', '稻香')
  await app.type('详细地址', '稻香路8号')
  app.tap('提交审核')
  await told('请填写必要的完整信息')
  await choose('请选择企业类型', '蔬菜种植')

  loseConnection()
  app.tap('提交审核')
  await told('请求失败, 请稍后重试')
  app.tap('提交审核')
  await app.shown('提交成功，等待管理员审核')
  // The address sent is the chosen one followed by the typed detail: 白鹭镇稻香路 and 稻香路8号. The detail
  // thus repeats the road.
  expect(backend.requests.at(-1)?.data).toEqual({
    contacts: '丰年',
    creditId: '91380100MA2K9999X0',
    enterpriseAddress: '白鹭镇稻香路稻香路8号',
    enterpriseName: '丰收合作社',
    enterpriseType: '11',
    categoryName: '1101',
    latitude: 30.01,
    longitude: 120.02,
    phone: '13933334444',
    photo: '',
  })
  // The lost first request already made the row; the second must end in success without adding
  // another.
  expect(backend.rows(enterprises).filter(({ phone }) => phone === '13933334444')).toHaveLength(1)
})

test('a farmer is registered with the plots as drawn, and never with the division of an earlier address', async () => {
  const region = [{ points: [1, 2, 3].map((n) => ({ lat: 30 + n, lng: 120 - n })) }]
  // The lookup for the first place stays open until the test answers it, and the one for the
  // second place fails.
  let answerFirst: (answer: object) => void = () => {}
  vi.mocked(jsonp)
    .mockReturnValueOnce(new Promise((resolve) => (answerFirst = resolve)))
    .mockRejectedValueOnce(new Refusal({ errMsg: 'jsonp:fail' }))

  await app.open('/pages/login/registerFarmer', '农户姓名')
  await fill({ 农户姓名: '周满仓', 联系方式: '13911112222', 身份证件号: '380102197203152999', 地块名称: '村东大田' })
  await choosePlace('请选择农户地址', '稻香')
  // The field now shows the first address, so it is found by that text.
  await choosePlace('白鹭镇稻香路', '麦浪')
  // The late answer belongs to the place that was given up. If it were taken, `address` below
  // would be 380102 instead of empty.
  answerFirst({ result: { ad_info: { adcode: '380102' } } })

  app.tap('提交审核')
  await told('请填写完整的种植作物信息')
  await choose('请选择作物种类', '紫茎禾芷')
  app.tap('点击框选种植区域')
  await app.shown('完成选择')
  const drawn: MapCaptureResult = { img: 'data:image/png;base64,', polygon: region, area: 12.3456 }
  // Sends the result through the opener of the map page, the way by which the form listens for it,
  // so no drawing is needed here.
  getPages().at(-1)!.opener.emit('capture', drawn)
  await goBack()

  app.tap('提交审核')
  await app.shown('提交成功，等待管理员审核')
  // The area 12.3456 is sent as the text 12.35, and the region goes out unchanged.
  expect(backend.requests.at(-1)?.data).toEqual({
    address: '',
    contactPhone: '13911112222',
    contacts: '周满仓',
    documentNumber: '380102197203152999',
    enterpriseAddress: '白鹭镇麦浪路麦浪',
    farmerAddress: '麦浪',
    farmerMinutely: '白鹭镇麦浪路麦浪',
    farmerCropsBOS: [
      {
        cropType: '紫茎禾芷',
        plantingArea: '12.35',
        plantingRegion: region,
        varietyCode: 'ZW001',
        massifName: '村东大田',
      },
    ],
  })
  expect(backend.rows(plots).at(-1)).toMatchObject({ massifName: '村东大田', plantingRegion: region })
})
