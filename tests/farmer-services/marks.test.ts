/*
 * Checks the marks below an offer or a notice, that is views, opinions and collecting, together
 * with the loading of the detail they belong to and the picture formats a record may hold. The
 * tests compare the pressed marks on the screen with the operations sent to the back end. Since
 * each test reads the whole request log, it is emptied before each one and again where only later
 * requests count.
 */
import '@/uni_modules/app-vavavor/pages/broadcast/detail.vue'
import '@/uni_modules/app-vavavor/pages/inquiry/goodDetail.vue'
import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import PictureSlides from '@/components/show/picture-slides.vue'
import { feedback } from '@/platform/feedback'
import { setStorage } from '@/platform/storage'
import SwiperImage from '@/uni_modules/app-vavavor/swiper-image.vue'
import { auctions } from '../../backend/areas/farmer-services/publications'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const address = '/uni_modules/app-vavavor/pages/inquiry/goodDetail'
const operations = 'vovi/cxVoviUserOperation-api/'
const [offer] = auctions

/**
 * A mark's text goes on with its count, so the first two characters are taken as its name.
 */
const marked = () =>
  [...app.screen().querySelectorAll('[aria-pressed=true]')].map((mark) => mark.textContent.slice(0, 2))
/**
 * Turns the log into pairs of operation and data. Requests to other paths become an empty array,
 * which flatMap drops.
 */
const sent = () =>
  backend.requests.flatMap(({ path, data }) =>
    path.startsWith(operations) ? [[path.slice(operations.length), data]] : [],
  )

beforeEach(() => {
  // Empties the log in place; the back end goes on writing to the same array.
  backend.requests.length = 0
  setStorage('token', backend.signIn('13900000001'))
  feedback.toast = undefined
})

test('opening an offer counts one view; good and bad opinions exclude each other', async () => {
  await app.open(`${address}?id=${offer.id}`, offer.productName)
  await vi.waitFor(() => expect(marked()).toEqual(['预览']))
  const record = { otherId: offer.id, otherType: 'AUCTION' }
  // Just the reads are compared, because opening can send other operations as well, such as
  // questions about earlier marks.
  expect(sent().filter(([operation]) => operation === 'read')).toEqual([['read', record]])

  backend.requests.length = 0
  // The view is no button for the user: this tap must leave no trace in the list of operations
  // below.
  app.tap(`预览 ${offer.previewCount}`)
  app.tap('差评')
  await vi.waitFor(() => expect(marked()).toEqual(['预览', '差评']))
  app.tap('好评')
  await vi.waitFor(() => expect(marked()).toEqual(['预览', '好评']))
  app.tap('好评')
  await vi.waitFor(() => expect(marked()).toEqual(['预览']))
  const { otherId } = record
  // Going from 差评 to 好评 sends two requests, first the cancellation and then the new opinion, while
  // tapping 好评 again sends one cancellation. Cancellations carry the id without the type.
  expect(sent()).toEqual([
    ['disgust', record],
    ['cancelDisgust', { otherId }],
    ['like', record],
    ['cancelLike', { otherId }],
  ])
})

test('a refused mark is not shown; the next try is', async () => {
  await app.open(`${address}?id=${offer.id}&again`, offer.productName)
  await vi.waitFor(() => expect(marked()).toEqual(['预览']))
  // Refuses a single collect. The mark must wait for the answer, or it would show as set although
  // nothing was stored.
  backend.fault(`${operations}collect`, { code: 500, message: '稍后再试', times: 1 })
  app.tap('收藏')
  await told('稍后再试')
  expect(marked()).toEqual(['预览'])
  app.tap('收藏')
  await vi.waitFor(() => expect(marked()).toEqual(['预览', '收藏']))
})

test('an offer that did not come is asked for again; without an id there is none', async () => {
  backend.fault('vovi/cxSzglAuction-api/detail', { code: 500, times: 1 })
  await app.open(`${address}?id=${offer.id}&third`, '加载失败')
  app.tap('重新加载')
  await app.shown(offer.productName)

  // Emptied so that the detail requests of the first half do not count. Without an id no detail
  // may be asked for.
  backend.requests.length = 0
  await app.open(address, '暂无详情')
  await told('暂无详情')
  expect(backend.requests.some(({ path }) => path.endsWith('detail'))).toBe(false)
})

test('a notice counts its view even when it does not come', async () => {
  backend.fault('vovi/cxVoviGbjBroadcast-api/detail', { code: 500, times: 1 })
  await app.open('/uni_modules/app-vavavor/pages/broadcast/detail?id=12002', '加载失败')
  // The view is sent first, and the questions about like and collect follow, all without regard to
  // the failed detail.
  await vi.waitFor(() => expect(sent().map(([operation]) => operation)).toEqual(['read', 'isLike', 'isCollected']))
  expect(sent()[0][1]).toEqual({ otherId: '12002', otherType: 'JOB' })
})

// Records hold pictures as a bare list, a bracketed list, a JSON array or a true array. Empty
// text, an empty list and null all lead to the notice 暂无图片 in place of slides.
test.each([
  ['a.png,b.png', ['a.png', 'b.png']],
  ['[a.png,b.png]', ['a.png', 'b.png']],
  ['["a.png","b.png"]', ['a.png', 'b.png']],
  [['a.png'], ['a.png']],
  ['', undefined],
  ['[]', undefined],
  [null, undefined],
])('the pictures in %j are %j', (src, pictures) => {
  const carousel = mount(SwiperImage, { props: { src } })
  const slides = carousel.findComponent(PictureSlides)
  // The slides are absent when there are no pictures, so their props are read only after the
  // check.
  expect(slides.exists() ? slides.props('pictures') : undefined).toEqual(pictures)
  expect(carousel.text().includes('暂无图片')).toBe(!pictures)
})
