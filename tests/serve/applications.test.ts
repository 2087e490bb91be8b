/*
 * Plays both sides of a service application: one account applies, the other publishes, answers or
 * cancels. Before each test a new application is posted over HTTP, and `application` reads it back
 * from the stored rows. The tests switch sides with `signIn`, move through the screens by tapping
 * cards, and compare the buttons, ribbons and messages with the stored state. Planted faults show
 * that a failure leaves the user a way on.
 */
import '@/pages/index/serve/applicationDetail.vue'
import '@/pages/index/serve/applications.vue'
import '@/pages/index/serve/publication.vue'
import '@/pages/index/serve/publicationDetail.vue'
import '@/pages/index/serve/serviceApplicationDetail.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { type ServiceApplication, vavavor } from '@/api/modules/farmerServices'
import { configureMaps } from '@/platform/maps'
import { setStorage } from '@/platform/storage'
import { $http } from '@/utils/http'
import { lifeServices, serviceApplications } from '../../backend/areas/farmer-services/services'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { settled } from '../support/settled'
import { told } from '../support/told'

const backend = installBackend()
configureMaps({ streetTiles: '', satelliteTiles: '', places: '' })
const app = await startApp()

const [applicant, publisher] = ['13900000001', '13900000006']
const wanted = { name: '晓芸', phone: applicant, startTime: '2026-05-01', endTime: '2026-05-03', address: '白鹭镇1号' }

const signIn = (phone: string) => setStorage('token', backend.signIn(phone))
const buttons = () =>
  [...app.screen().querySelectorAll('.foot-bar button')].map(({ textContent }) => textContent.trim())
/**
 * The row is read anew at each call, so it shows the current state. It relies on the newly posted
 * application being first among the rows.
 */
const application = () => backend.rows(serviceApplications)[0]

async function tapCard(text: string) {
  // The card's text must be on the screen before the search, as the result of `find` is used
  // without a check.
  await app.shown(text)
  const cards = [...app.screen().querySelectorAll<HTMLElement>('.record, .application')]
  cards.find(({ textContent }) => textContent.includes(text))!.click()
}

/** The applicant asks for a service of the publisher. */
beforeEach(async () => {
  signIn(applicant)
  // The service must belong to the publisher's account, whose id is 106, or that account would not
  // find the application in its own list.
  const service = lifeServices.find(({ createBy }) => createBy === '106')!
  await $http.post(vavavor.serveApply, { ...wanted, serviceId: service.id })
})

/** The publisher opens the application from the service that received it. */
async function openAsPublisher() {
  signIn(publisher)
  await app.open('/pages/index/serve/publication', '上架中')
  // The way leads through two cards: the service first, then the applicant's entry within it.
  await tapCard(application().serviceIntroduction)
  await tapCard('申请人：晓芸')
  await app.shown('接受申请')
}

test.each([
  ['接受申请', '接受成功', { acceptStatus: 'accept', status: 'inService' }],
  ['拒绝申请', '拒绝成功', { acceptStatus: 'refuse', status: 'refuse' }],
])('the publisher answers with %s once, and the applicant can still take it back', async (answer, message, state) => {
  await openAsPublisher()
  expect(buttons()).toEqual(['接受申请', '拒绝申请'])
  app.tap(answer)
  await told(message)
  expect(application()).toMatchObject(state)
  // Once answered, the application offers the publisher no buttons, so it cannot be answered
  // twice.
  await vi.waitFor(() => expect(buttons()).toEqual([]))

  signIn(applicant)
  await app.open('/pages/index/serve/applications', '2026-05-01-2026-05-03')
  await tapCard('2026-05-01-2026-05-03')
  await app.shown('撤销申请')
  app.tap('撤销申请')
  await told('撤销成功')
  expect(application().status).toBe('revoke')
  await vi.waitFor(() => expect(buttons()).toEqual(['联系发布者', '重新申请']))
  app.tap('重新申请')
  // Applying again starts from the service, so the address has the service's id and not that of
  // the revoked application.
  await vi.waitFor(() =>
    expect(app.route()).toBe(`/uni_modules/app-vavavor/pages/serve/apply?id=${application().serviceId}`),
  )
})

test('who applied is asked again after a failure, which is not taken for nobody', async () => {
  signIn(publisher)
  backend.fault(vavavor.serveDetailApplyList, { code: 500, message: '稍后再试', times: 1 })
  await app.open(`/pages/index/serve/publicationDetail?id=${application().serviceId}`, '加载失败')
  // An empty list and a failed request must look different, or the publisher would believe that
  // nobody had applied.
  expect(app.screen().textContent).not.toContain('暂无申请')
  app.tap('重新加载')
  await app.shown('申请人：晓芸')
})

test('a refused answer leaves the choice open', async () => {
  await openAsPublisher()
  backend.fault(vavavor.serveApplyAgree, { code: 500, message: '申请已撤销' })
  app.tap('接受申请')
  await told('申请已撤销')
  // After a failure both buttons must still be there, in contrast to the accepted answer above.
  expect(buttons()).toEqual(['接受申请', '拒绝申请'])
})

test.each([
  ['cancelled', undefined, '服务已结束'],
  ['that can no longer be cancelled', { code: 500, message: '服务已下架' }, '上架中'],
])('a publication %s leads back to the list, which tells its state', async (_name, fault, ribbon) => {
  signIn(publisher)
  await app.open('/pages/index/serve/publication', '上架中')
  const ribbons = () => [...app.screen().querySelectorAll('.ribbon')].map(({ textContent }) => textContent.trim())
  await tapCard(application().serviceIntroduction)
  await app.shown('取消发布')
  // Only the second case plants a fault. In both cases the user returns to the list, where the
  // first ribbon tells whether the service ended or is still offered.
  if (fault) backend.fault(vavavor.serveCancel, fault)
  app.tap('取消发布')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/index/serve/publication'))
  await vi.waitFor(() => expect(ribbons()[0]).toBe(ribbon))
  expect(ribbons().slice(-2)).toEqual(['服务已结束', ''])

  if (fault) return
  await tapCard('服务已结束')
  // The route is already the expected one, so the test lets pending work finish first; a late
  // change of page would otherwise go unnoticed.
  await settled()
  expect(app.route()).toBe('/pages/index/serve/publication')
})

test('an application is shown by its state, and one in an unknown state without any', async () => {
  const known = ['applyWait', 'applyOk', 'inService', 'serviceEnd', 'revoke']
  // Six applications of the applicant, whose id is 101, get one state each; the sixth gets "new",
  // which is not among the known ones.
  const own = backend.rows(serviceApplications).filter(({ createBy }) => createBy === '101')
  ;[...known, 'new'].forEach((status, index) => (own[index].status = status as ServiceApplication['status']))
  await app.open('/pages/index/serve/applications', '待申请')
  const cards = [...app.screen().querySelectorAll('.record')].slice(0, 6)
  expect(cards.map((card) => card.querySelector('strong')?.textContent)).toEqual([
    '待申请',
    '已申请',
    '服务中',
    '已结束',
    '已撤销',
    undefined,
  ])
  // The unknown state hides the service category as well as the label.
  expect(cards[5].textContent).not.toContain(own[5].serviceCategory)
})

test('an application without a place, or a screen without an application, says so', async () => {
  Object.assign(application(), { lat: '', lon: '' })
  await app.open(`/pages/index/serve/applicationDetail?id=${application().id}`, '联系发布者')
  app.screen().querySelector<HTMLElement>('[aria-label=查看地图]')!.click()
  await told('暂无地址')
  // The message may come while the screen is still opening, so both are awaited together. The id
  // is the word "undefined", as a query built from a missing value would have it.
  await Promise.all([app.open('/pages/index/serve/applicationDetail?id=undefined', '申请记录'), told('暂无详情')])
})
