/*
 * Checks the material and brand screens of a started app against a simulated backend, whose rows
 * the tests read and also change directly to play other users or lost answers. The order tests
 * share one material, 8201, and count on a stock of 40 for its combination 1,22 when they begin.
 * Much of the rest is about repetition: double taps, orders given again and likes tapped twice
 * must have one effect. Other tests cover playback in the background, choices that failed to load
 * and withdrawing an application.
 */
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import '@/uni_modules/zv-publicbrand/pages/applicationHistory.vue'
import '@/uni_modules/zv-publicbrand/pages/nvueSwiper.vue'
import '@/uni_modules/zv-publicbrand/pages/packageDetail.vue'
import '@/uni_modules/zv-publicbrand/pages/packageHistory.vue'
import '@/uni_modules/zv-publicbrand/pages/packages.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { computed } from 'vue'
import { brandApplications, brandVideos } from '../../backend/areas/public-brand/brands'
import { materialApplications, materials } from '../../backend/areas/public-brand/materials'
import { common } from '@/api/modules/common'
import { feedback } from '@/platform/feedback'
import { goBack, openPage } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { type MaterialItem, publicBrandApi } from '@/uni_modules/zv-publicbrand/api'
import { specification } from '@/uni_modules/zv-publicbrand/specification'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const folder = '/uni_modules/zv-publicbrand/pages'

beforeEach(() => setStorage('token', backend.signIn('13900000002')))

/** Sizes 1, 5 and 11 in the stuffs 21 and 22; what isn't named is in stock. */
function material(soldOut: string[]) {
  const groups = [
    ['1', '5', '11'],
    ['21', '22'],
  ].map((ids, place) => ({ name: String(place), props: ids.map((id) => ({ id, name: id })) }))
  // Joins an id of the first group with one of the second, in that order: "1,21", "1,22", "5,21"
  // and so on, six keys in all. A swapped key such as "21,1" would match nothing in the stock.
  const keys = groups[0].props.flatMap((a) => groups[1].props.map((b) => `${a.id},${b.id}`))
  const priceData = Object.fromEntries(keys.map((key) => [key, { storage: soldOut.includes(key) ? 0 : 7 }]))
  return { propGroups: groups, priceData } as unknown as MaterialItem
}

// With 21 taken, the sold-out "1,21" and "11,21" rule out 1 and 11, while "5,22" leaves 5 open
// because "5,21" is still in stock. In the last row the second tap on 22 takes it back, so 5
// stands alone and the sold-out "5,22" rules out 22.
test.each([
  { chosen: [], soldOut: ['1,21'], out: [] },
  { chosen: ['1'], soldOut: ['1,21'], out: ['21'] },
  // "1" is no part of "11".
  { chosen: ['1'], soldOut: ['11,21'], out: [] },
  { chosen: ['21'], soldOut: ['1,21', '11,21', '5,22'], out: ['1', '11'] },
  { chosen: ['5', '22'], soldOut: ['1,21'], out: ['1', '21'] },
  { chosen: ['5', '22', '22'], soldOut: ['5,22'], out: ['22'] },
])('with $chosen taken and $soldOut sold out, $out can not be chosen', ({ chosen, soldOut, out }) => {
  const item = material(soldOut)
  const { labelClick, isDisabled } = specification(computed(() => item))
  const labels = item.propGroups.flatMap((group) => group.props.map(({ id }) => ({ group, id })))
  // Ids are unique across both groups, so the first match also gives the right group for the tap.
  for (const wanted of chosen) {
    const { group, id } = labels.find(({ id }) => id === wanted)!
    labelClick(group, id)
  }
  // The result follows the order of the labels, first group before second, and the expected lists
  // must be written in that order.
  expect(labels.filter(({ group, id }) => isDisabled(group, id)).map(({ id }) => id)).toEqual(out)
})

test('labels are ordered against the stock, once, and stand among the own applications', async () => {
  await app.open(`${folder}/packageDetail?itemId=8201`, '立即申请')
  app.tap('立即申请')
  await app.shown('确认选择')
  // Confirming too early goes through the refusals in turn: no combination, then an amount of 0,
  // then more than the 40 in stock.
  app.tap('确认选择')
  await told('请补全规格')
  app.tap('小号')
  app.tap('覆膜卡纸')
  await app.shown('库存40件')
  app.tap('确认选择')
  await told('申请数量为0')
  await app.type('数量', '500')
  app.tap('确认选择')
  await told('库存不足')
  for (const amount of ['-3', '1e3', '2.5']) {
    // The field keeps what was typed, even if it is no valid amount; the refusal comes on
    // confirming.
    expect((await app.type('数量', amount)).value).toBe(amount)
    app.tap('确认选择')
    await told('请输入正确的数量')
  }
  // Back to 0, so that two steps up give exactly 2.
  expect((await app.type('数量', '0')).value).toBe('0')
  app.tap('增加')
  app.tap('增加')
  await vi.waitFor(() => expect(app.screen().querySelector<HTMLInputElement>('.number-box input')!.value).toBe('2'))
  // The second tap must not order again: 40 less one order of 2 leaves 38, whereas two orders
  // would leave 36.
  app.tap('确认选择')
  app.tap('确认选择')
  await app.shown('提交成功')
  expect(backend.rows(materials).find(({ id }) => id === '8201')!.priceData['1,22'].storage).toBe(38)
  // The new application is expected at the head of the rows, named after both chosen labels.
  expect(backend.rows(materialApplications)[0]).toMatchObject({
    subjectName: '小号 覆膜卡纸',
    applyCount: 2,
    status: '1',
  })
  app.tap('查看我的申请')
  await app.shown('共计2件商品')
})

test('a slow order that its buyer gives again after going back goes out once', async () => {
  await app.open(`${folder}/packages`, '包装')
  // Holds back the answer until it is released below. The order itself is already booked, which is
  // why the second round finds 39 in stock.
  const answer = backend.hold(publicBrandApi.postPackageApply)
  for (const [from, stock] of [
    [undefined, '库存40件'],
    ['1', '库存39件'],
  ] as const) {
    // The first round passes no origin and the second passes 1, so the same order is given from
    // two differently opened pages.
    openPage(`${folder}/packageDetail`, { query: { itemId: '8201', from } })
    await app.shown('选择规格')
    app.tap('选择规格')
    await app.shown('确认选择')
    app.tap('小号')
    app.tap('覆膜卡纸')
    await app.shown(stock)
    app.tap('增加')
    await vi.waitFor(() => expect(app.screen().querySelector<HTMLInputElement>('.number-box input')!.value).toBe('1'))
    app.tap('确认选择')
    // Leaves the page while the first order is still unanswered; the second round stays to see the
    // outcome.
    if (!from) await goBack()
  }
  await answer()
  await app.shown('工作人员将在15个工作日内完成审批')
  // Still 39 after two confirmations: the second joined the first order instead of taking another
  // piece.
  expect(backend.rows(materials).find(({ id }) => id === '8201')!.priceData['1,22'].storage).toBe(39)
})

async function chooseBox() {
  await app.open(`${folder}/packageDetail?itemId=8201`, '立即申请')
  app.tap('立即申请')
  await app.shown('确认选择')
  app.tap('小号')
  app.tap('覆膜卡纸')
  await app.shown('库存40件')
}

test('a stock that others have emptied meanwhile is told after the refusal', async () => {
  await chooseBox()
  app.tap('增加')
  await vi.waitFor(() => expect(app.screen().querySelector<HTMLInputElement>('.number-box input')!.value).toBe('1'))
  // Changed behind the page's back after it has shown 40. An amount of 1 therefore passes on the
  // page and is refused by the backend, and the page must then fetch the stock anew to show 0.
  backend.rows(materials).find(({ id }) => id === '8201')!.priceData['1,22'].storage = 0
  app.tap('确认选择')
  await told('库存不足')
  await app.shown('库存0件')
})

test('an order whose answer was lost is given again, though it has taken from the stock', async () => {
  await chooseBox()
  await app.type('数量', '30')
  // The order for 30 is booked, but the buyer sees a failure and has to try again.
  backend.loseAnswer(publicBrandApi.postPackageApply)
  app.tap('确认选择')
  await told('请求失败, 请稍后重试')
  app.tap('立即申请')
  // Tapping throws until the button is there, and waitFor repeats it until it succeeds.
  await vi.waitFor(() => app.tap('确认选择'))
  await app.shown('提交成功')
  // 40 less 30 leaves 10. A second booking of 30 would no longer fit, so success together with 10
  // shows that the repeat was taken for the same order.
  expect(backend.rows(materials).find(({ id }) => id === '8201')!.priceData['1,22'].storage).toBe(10)
})

test('a like that arrived although its answer was lost is not taken back by the next tap', async () => {
  const video = backend.rows(brandVideos)[1]
  await app.open(`${folder}/nvueSwiper?initIndex=1`, video.title)
  // Looked up afresh at each use, as the element may be replaced when the page redraws.
  const heart = () => app.screen().querySelector<HTMLElement>('[aria-label^=点赞]')!
  expect(heart().ariaPressed).toBe('false')
  // Puts the like of the signed-in user into the backend while the page still shows the heart as
  // empty. The tap must state the wish to like, not flip the stored state, or it would remove this
  // entry.
  video.likes.push('102')
  heart().click()
  await told('点赞成功')
  expect(video.likes).toEqual(['102'])
  expect(heart().textContent).toBe(String(video.otherLikes + 1))
  heart().click()
  await told('取消点赞')
  expect(video.likes).toEqual([])
})

test('the first like of a video that nobody has counted yet is one', async () => {
  const { id, title } = brandVideos[0]
  // The answer carries neither likes nor a count, and a missing count has to be taken as 0 for the
  // first like to give 1.
  backend.fault(`${publicBrandApi.getVideos}*`, { result: { records: [{ id, title }], pages: 1 } })
  await app.open(`${folder}/nvueSwiper`, title)
  app.tap('点赞')
  await told('点赞成功')
  expect(app.screen().querySelector('[aria-label^=点赞]')!.textContent).toBe('1')
})

test('a film rests while the app is in the background', async () => {
  const began = vi.spyOn(HTMLMediaElement.prototype, 'play')
  const rested = vi.spyOn(HTMLMediaElement.prototype, 'pause')
  const background = vi.spyOn(document, 'hidden', 'get')
  const turn = (hidden: boolean) => {
    background.mockReturnValue(hidden)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  await app.open(`${folder}/nvueSwiper?initIndex=0`, backend.rows(brandVideos)[0].title)
  const film = app.screen().querySelector('video')
  // The contexts are the elements on which the method was called, so this proves that this film
  // was started, once, and no other.
  await vi.waitFor(() => expect(began.mock.contexts).toEqual([film]))
  // Forgets pauses from opening the page; from here on a pause can come from the change of
  // visibility.
  rested.mockClear()
  turn(true)
  await vi.waitFor(() => expect(rested.mock.contexts).toEqual([film]))
  turn(false)
  await vi.waitFor(() => expect(began.mock.contexts).toEqual([film, film]))
  // Otherwise the replaced document.hidden would stay in force for the tests that follow.
  vi.restoreAllMocks()
})

test('a filter without its choices asks for them when it opens', async () => {
  // Fails one request, so the choices are missing at first and must be asked for again when the
  // filter opens.
  backend.fault(`${common.dictionaries}*`, { code: 500, message: '系统繁忙', times: 1 })
  await app.open(`${folder}/applicationHistory`, '申请中')
  await told('系统繁忙')
  app.tap('全部品牌')
  await vi.waitFor(() => app.tap('云岭茶芽'))
})

test('without the right to its brand a material stays closed', async () => {
  await app.open(`${folder}/packages`, '绿色食品标识')
  const cards = [...app.screen().querySelectorAll<HTMLElement>('.material')]
  cards.find(({ textContent }) => textContent.includes('绿色食品标识'))!.click()
  await app.shown('前往申请')
})

test('an application under review is withdrawn after a question; a refusal stays readable', async () => {
  await app.open(`${folder}/applicationHistory`, '申请中')
  const cards = [...app.screen().querySelectorAll<HTMLElement>('.application')]
  cards.find(({ textContent }) => textContent.includes('申请中'))!.click()
  await app.shown('修改申请')
  async function withdraw() {
    app.tap('撤销申请')
    await vi.waitFor(() => app.tap('确定'))
  }
  // The code says 200 but success is false: the flag decides, and the page shows its own wording
  // instead of the message sent.
  backend.fault(publicBrandApi.cancelBrandApply, { body: { code: 200, success: false, message: '处理完成' }, times: 1 })
  // Only setTimeout is replaced, so that the half second below passes at once. If the refusal were
  // cleared or covered within that time, the check after it would fail.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  await withdraw()
  await told('撤销失败')
  vi.advanceTimersByTime(500)
  expect(feedback.toast?.title).toBe('撤销失败')
  // The second attempt runs on real time again; the fault has been used up, so it reaches the
  // backend and sets the status to 5.
  vi.useRealTimers()
  await withdraw()
  await told('撤销成功')
  expect(backend.rows(brandApplications).find(({ id }) => id === '8401')!.status).toBe(5)
})
