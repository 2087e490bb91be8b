/*
 * Follows what people offer each other, from the release form through the halls to the list of
 * their own publications. The large table-driven test takes one kind of offer after another
 * through its whole life; the tests after it look at single points such as form resets, filters,
 * distance and list height. Device, location and picture choice are replaced by mocks with fixed
 * answers, so the bodies sent can be compared exactly. All tests share one app and one back end,
 * so rows published or changed by one test may still be there for the next.
 */
import '@/pages/index/publication.vue'
import '@/components/services/offer-hall.vue'
import '@/uni_modules/app-vavavor/offer-view.vue'
import '@/components/form/release-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { makePhoneCall } from '@/platform/device'
import { feedback } from '@/platform/feedback'
import { getLocation } from '@/platform/location'
import { chooseImages } from '@/platform/media'
import { goBack, openPage } from '@/platform/pages'
import { Refusal } from '@/platform/refusal'
import { setStorage } from '@/platform/storage'
import { auctions, leases, recruits, seekers, workshops } from '../../backend/areas/farmer-services/publications'
import { lifeServices, serviceApplications } from '../../backend/areas/farmer-services/services'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { pickDays } from '../support/days'
import { formRows, mapped, upload } from '../support/formRows'
import { settled } from '../support/settled'
import { told } from '../support/told'

// This factory replaces the whole media module, whereas the two below spread the original and
// exchange just the functions named.
vi.mock('@/platform/media', () => ({ chooseImages: vi.fn(), previewImages: vi.fn() }))
vi.mock(import('@/platform/device'), async (original) => ({ ...(await original()), makePhoneCall: vi.fn() }))
// The user's position and the place chosen on the map are the same point, 120.1 and 30.2. A
// service published with `mapped` therefore lies at no distance from the user, which the 1km
// filter below relies on.
vi.mock(import('@/platform/location'), async (original) => ({
  ...(await original()),
  getLocation: vi.fn(() => Promise.resolve({ longitude: 120.1, latitude: 30.2 })),
  // Hands over the place as soon as it is called, so no map has to be opened and operated.
  placeChoice: (take) => () => take({ name: '', address: '白鹭镇柳岸村', longitude: 120.1, latitude: 30.2 }) as never,
}))

const backend = installBackend()
const app = await startApp()
const { fill, save, row } = formRows(app)
const folder = '/uni_modules/app-vavavor/pages'
/**
 * A matcher typed as a string, so that it fits both shapes in which pictures are sent: inside an
 * array for auctions and as a plain string for leases.
 */
const stored: string = expect.stringContaining('/files/')
/**
 * The mocked place as request bodies carry it, with the coordinates turned into strings.
 */
const place = { address: '白鹭镇柳岸村', lat: '30.2', lon: '120.1' }

// Clearing the toast keeps a message of the previous test from being taken for one of the next.
beforeEach(() => {
  vi.mocked(chooseImages).mockResolvedValue([new File(['x'], 'x.jpg')])
  setStorage('token', backend.signIn('13900000001'))
  feedback.toast = undefined
})

/**
 * Queries the screen at each call; elements kept from an earlier call may be gone once the list is
 * drawn again.
 */
const cards = () => [...app.screen().querySelectorAll<HTMLElement>('article.record')]

/**
 * Submits the form around the search field and waits for exactly one card, so the text must fit a
 * single record of the hall.
 */
async function find(text: string) {
  const field = await app.type('搜索内容', text)
  field.form!.requestSubmit()
  await vi.waitFor(() => expect(cards()).toHaveLength(1))
}

const phone = '13800138000'

// Each case gives the titles and values to fill in, the refusal for an empty form, which names the
// first row, and the body expected from the filled one. Some values change on the way: a rent of
// 2500以上 is sent as price '2500' with rentMin 2500, and a wage of 2万以上 as '20000'. The optional
// `tab` and `hallTab` are tapped where a page holds more than one form or hall.
test.each([
  {
    release: 'inquiry/auctionRelease',
    rows: {
      商品名称: '老樟木箱',
      发布者: '周晓芸',
      起拍价格: '12.5',
      上传照片: upload,
      联系电话: '138-0013 8000',
      地址: mapped,
      商品描述: '祖上传下',
      结束时间: '2099-01-01',
    },
    empty: '商品名称不能为空',
    body: { ...place, price: '12.5', images: [stored], endTime: '2099-01-01 00:00:00' },
    table: auctions,
    hall: 'inquiry/auction',
    name: '老樟木箱',
    mine: '拍卖信息',
  },
  {
    release: 'inquiry/leaseRelease',
    rows: {
      标题: '溪边小楼',
      房屋面积: '85',
      户型: '3室',
      朝向: '南',
      楼层信息: '2层',
      出租金额: '2500以上',
      上传照片: upload,
      发布者: '周晓芸',
      联系电话: phone,
      街道: '白鹭镇',
      地址: mapped,
      房屋描述: '带院子',
    },
    empty: '标题不能为空',
    body: {
      ...place,
      images: stored,
      houseType: '3室0厅0卫',
      orientation: '3室0厅0卫|南',
      price: '2500',
      rentMin: 2500,
      street: '白鹭镇',
    },
    table: leases,
    hall: 'inquiry/lease',
    name: '溪边小楼',
    mine: '租赁信息',
  },
  {
    release: 'workBridge/release',
    rows: {
      姓名: '欧阳长河',
      工作经验: '二年',
      学历: '高中',
      联系电话: phone,
      期待月薪: '2万以上',
      生日: '1990-05-03 00:00:00',
      家庭住址: mapped,
      自我介绍: '会开收割机',
    },
    empty: '姓名不能为空',
    body: { salary: '20000', familyAddress: '白鹭镇柳岸村', lat: '30.2' },
    table: seekers,
    hall: 'workBridge/index',
    name: '欧阳长河',
    mine: '求职信息',
  },
  {
    release: 'workBridge/release',
    tab: '招聘信息发布',
    rows: {
      职位名称: '采茶能手',
      发布者: '云岭茶场',
      联系电话: phone,
      工资范围: '日结200',
      工作地点: mapped,
      职位介绍: '清明前后两周',
    },
    empty: '职位名称不能为空',
    body: { ...place, salaryRange: '日结200' },
    table: recruits,
    hall: 'workBridge/index',
    hallTab: '招聘区域',
    name: '采茶能手',
    mine: '招聘信息',
  },
  {
    release: 'workBridge/wealthRelease',
    rows: {
      发布者: '柳岸灯笼坊',
      联系电话: phone,
      产品类型: '灯笼',
      产品数量: '300',
      招聘人数: '12',
      工作地点: mapped,
      职位介绍: '计件',
    },
    empty: '发布者不能为空',
    body: { ...place, recruit: '12' },
    table: workshops,
    hall: 'workBridge/wealth',
    name: '柳岸灯笼坊',
    mine: '共富流动车间',
  },
])('$name is refused, published once, reviewed, found, liked, called and withdrawn', async (offer) => {
  // Looks the card up again at each use, since the page is opened a second time between the first
  // use and the last.
  const own = () => cards().find((card) => card.textContent.includes(offer.name))!
  await app.open(`${folder}/${offer.release}`, '发布')
  if (offer.tab) await vi.waitFor(() => app.tap(offer.tab))
  // The attempt is repeated until the expected refusal comes, because the form may not be ready,
  // or its tab not yet changed, at the first one.
  await vi.waitFor(async () => expect(await save('发布')).toBe(offer.empty))
  for (const [title, value] of Object.entries(offer.rows)) await fill(title, value)

  // Both counts are taken just before publishing, so that requests and rows which were there
  // already do not enter the comparisons.
  const asked = backend.requests.length
  const before = backend.rows<object>(offer.table).length
  // Refuses one single add, so the same form can be sent a second time with success.
  backend.fault('*-api/add', { code: 500, message: '稍后再试', times: 1 })
  expect(await save('发布')).toBe('稍后再试')
  // The button has to be enabled again before the second attempt.
  await vi.waitFor(() => expect(app.screen().querySelector('.common-btn')).toHaveProperty('disabled', false))
  expect(await save('发布')).toBe('发布成功')
  const posts = backend.requests.slice(asked).filter((request) => request.path.endsWith('-api/add'))
  expect(posts).toHaveLength(2)
  // A refusal must leave the filled form as it was: both attempts carry the same data. The row
  // count then shows that the refused one stored nothing.
  expect(posts[1].data).toEqual(posts[0].data)
  expect(posts[1].data).toMatchObject(offer.body)
  expect(backend.rows<object>(offer.table)).toHaveLength(before + 1)

  await app.open('/pages/index/publication', '删除')
  app.tap(offer.mine)
  await app.shown(offer.name)
  expect(own().textContent).toContain('审核中')
  // Sets the clock 32 seconds ahead, after which the offer counts as reviewed and turns from 审核中
  // to 审核通过. Just Date is faked; the timers stay real, so delays in the app still run out.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 32_000 })

  await app.open(`${folder}/${offer.hall}`, '搜索')
  if (offer.hallTab) app.tap(offer.hallTab)
  // The hall must first show several cards; otherwise the single card awaited by `find` would not
  // prove that the search narrowed anything.
  await vi.waitFor(() => expect(cards().length).toBeGreaterThan(1))
  await find(offer.name)
  cards()[0].click()
  await app.shown('立即联系')
  await app.shown(offer.name)
  app.tap('好评')
  // One pressed mark is expected besides the 好评 just given. For an auction it is 预览, set by
  // opening the offer, as marks.test.ts shows.
  await vi.waitFor(() => expect(app.screen().querySelectorAll('[aria-pressed=true]')).toHaveLength(2))
  app.tap('立即联系')
  // The number is called as bare digits, although the auction was filled in with 138-0013 8000.
  expect(makePhoneCall).toHaveBeenLastCalledWith(phone)

  // The query makes this address differ from the one opened before the clock was moved.
  await app.open('/pages/index/publication?passed', '删除')
  app.tap(offer.mine)
  await app.shown(offer.name)
  expect(own().textContent).toContain('审核通过')
  own().querySelector<HTMLElement>('footer button')!.click()
  // The confirmation appears some time after the tap on the card's button, hence the retry.
  await vi.waitFor(() => app.tap('确定'))
  await told('删除成功')
  expect(backend.rows<object>(offer.table)).toHaveLength(before)
  // Back to the real clock, from which the next case counts its own 32 seconds.
  vi.useRealTimers()
})

// Missing fields are reported one at a time in the order of the form. After name and publisher the
// price is due; once 3万5 is entered the complaint moves on to the pictures, which shows that a
// price need not be a plain number.
test('an auction may begin at any price, which is asked for in its turn', async () => {
  await app.open(`${folder}/inquiry/auctionRelease`, '起拍价格')
  await fill('商品名称', '老樟木箱')
  await fill('发布者', '周晓芸')
  expect(await save('发布')).toBe('起拍价格不能为空')
  await fill('起拍价格', '3万5')
  expect(await save('发布')).toBe('上传照片不能为空')
})

test('who was born long ago can say so when looking for work', async () => {
  await app.open(`${folder}/workBridge/release`, '生日')
  row('生日').querySelector('input')!.click()
  // The year column is read on each retry until the picker has been drawn. Its items carry
  // surrounding white space, so they are trimmed before the comparison.
  await vi.waitFor(() => {
    const years = [...row('生日').querySelectorAll('.van-picker-column__item')].map(({ textContent }) =>
      textContent.trim(),
    )
    expect(years).toContain('1958')
  })
})

// A successful publication leaves the user on the same screen, so the form has to empty itself,
// including the parts that are no plain text fields.
test('a form that stays open begins anew, pictures and house number included', async () => {
  const lease = `${folder}/inquiry/leaseRelease`
  await app.open(lease, '房屋信息')
  await vi.waitFor(() => app.tap('其他信息'))
  const item = { 标题: '冷库', 物品名称: '冷库', 租赁价格: '面议', 上传照片: upload, 发布者: '周晓芸', 联系电话: phone }
  // The rows are filled one after the other in the order of the keys, each awaited before the next
  // begins.
  for (const [title, value] of Object.entries({ ...item, 街道: '白鹭镇', 地址: mapped, 物品描述: '可短租' })) {
    await fill(title, value)
  }
  // The house number has its own input and is appended to the chosen place: 白鹭镇柳岸村 and 6号 are
  // stored as 白鹭镇柳岸村6号. A new record stands first in its table.
  await app.type('门牌号或详细地址', '6号')
  expect(await save('发布')).toBe('发布成功')
  expect(backend.rows(leases)[0]).toMatchObject({ address: '白鹭镇柳岸村6号', images: stored, type: '其他租赁' })

  // The emptied title is awaited as the sign of the reset; the checks after it run without
  // waiting.
  await vi.waitFor(() => expect(row('标题').querySelector('input')!.value).toBe(''))
  expect(app.route()).toBe(lease)
  expect(row('上传照片').querySelector('[aria-label=删除]')).toBeNull()
  expect(row('地址').textContent).toContain('请选择地址')
  expect(row('地址').querySelector('input')!.value).toBe('')
})

// Two forms share this page, each with an address row. A number typed under 家庭住址 must not turn up
// under 工作地点 when the tab changes, or a private address would go out with the job.
test('the house number of who looks for work stays out of an offer of work', async () => {
  await app.open(`${folder}/workBridge/release`, '家庭住址')
  await app.type('门牌号或详细地址', '5幢201')
  app.tap('招聘信息发布')
  await app.shown('工作地点')
  expect(row('工作地点').querySelector('input')!.value).toBe('')
})

test('the map calls a place what its record calls it', async () => {
  const [lease] = backend.rows(leases)
  // Changes the stored record itself, so that the detail page and the map heading can be compared
  // with a text no other source supplies.
  lease.address = '白鹭镇祠堂东侧'
  await app.open(`${folder}/inquiry/leaseDetail?id=${lease.id}`, lease.address)
  app.tap(lease.address)
  await app.shown('查看位置')
  expect(app.screen().querySelector('h2')!.textContent).toBe(lease.address)
})

test('the lease hall narrows by town and rent together and opens each kind in its own way', async () => {
  // Takes the newest list request at each call, so a retried expectation moves on to the next
  // request as soon as that is sent.
  const asked = () => backend.requests.findLast(({ path }) => path.endsWith('cxSzglLease-api/list'))!.data
  // A filter is found by the text it shows at the moment. Once a rent is chosen, that is the
  // chosen range, which is why 1000-1500 and then 2500以上 are tapped further down to open the same
  // picker.
  const choose = async (field: string, shown: string) => {
    app.tap(field)
    await app.pick(shown)
  }
  await app.open(`${folder}/inquiry/lease`, '元/月')
  await choose('请选择租金', '1000-1500')
  await choose('请选择地区', '白鹭镇')
  await vi.waitFor(() => expect(asked()).toMatchObject({ townName: '白鹭镇', rentMin: '1000', rentMax: '1500' }))
  await choose('1000-1500', '2500以上')
  await vi.waitFor(() => expect(asked()).toMatchObject({ townName: '白鹭镇', rentMin: '2500' }))
  // A range without upper end must drop the rentMax of the earlier choice; a leftover 1500 beside
  // rentMin 2500 could match nothing.
  expect(asked()).not.toHaveProperty('rentMax')
  app.tap('2500以上')
  await vi.waitFor(() => app.tap('取消'))
  // Cancelling the rent goes back to the open range, sent as '0' and an empty maximum, while the
  // town stays chosen.
  await vi.waitFor(() => expect(asked()).toMatchObject({ townName: '白鹭镇', rentMin: '0', rentMax: '' }))

  // The text awaited belongs to the detail page of that kind, and the route must end in the same
  // type, so a lease opened as the wrong kind fails twice.
  for (const [type, id, shown] of [
    ['home', '9202', '发布人'],
    ['other', '9302', '物品名称'],
  ]) {
    // The title comes from the record with the given id, so the search text follows the test data
    // if a title changes there.
    const { title } = backend.rows(leases).find((lease) => lease.id === id)!
    await app.open(`${folder}/inquiry/lease?${type}`, '元/月')
    const field = await app.type('搜索内容', title)
    field.form!.requestSubmit()
    await vi.waitFor(() => expect(cards().every((card) => card.textContent.includes(title))).toBe(true))
    cards()[0].click()
    await app.shown(shown)
    expect(app.route()).toMatch(new RegExp(`type=${type}$`))
  }
})

test('a search that was refused is made again with the same text', async () => {
  await app.open(`${folder}/inquiry/lease?again`, '元/月')
  // Set after the page has loaded, so that the search meets the refusal and not the first listing.
  backend.fault('vovi/cxSzglLease-api/list', { code: 500, message: '稍后再试', times: 1 })
  const field = await app.type('搜索内容', '冷库')
  field.form!.requestSubmit()
  await app.shown('加载失败')
  // The text is the same as before. A search that compared it with the last one sent, without
  // regard to the failure, would do nothing here.
  field.form!.requestSubmit()
  await vi.waitFor(() => expect(cards().every((card) => card.textContent.includes('冷库'))).toBe(true))
})

// The two rejections are used up in order, the first without a message and the second with one.
// After them the mock gives the fixed position again, so a further choice of distance can succeed.
test('who looks for services near him reads why his place is unknown, and finds them once it is known', async () => {
  vi.mocked(getLocation)
    .mockRejectedValueOnce(new Refusal({ errMsg: '' }))
    .mockRejectedValueOnce(new Refusal({ errMsg: '请允许使用定位' }))
  await app.open(`${folder}/serve/life`, '发布人')
  app.tap('距离筛选')
  await vi.waitFor(() => app.tap('1km以内'))
  await told('请允许使用定位')
  await app.shown('暂无内容')
  app.tap('1km以内')
  await vi.waitFor(() => app.tap('5km以外'))
  // Choosing another distance asks for the position once more. The request then has both the lower
  // bound, 5000 for 5km以外, and the coordinates.
  await vi.waitFor(() =>
    expect(backend.requests.at(-1)!.data).toMatchObject({ minDistance: '5000', lat: '30.2', lon: '120.1' }),
  )
})

test('a service is found by its distance from the user, and asked for on certain days', async () => {
  const asked = () => backend.requests.findLast(({ path }) => path.endsWith('cxVoviFwtjService-api/page'))!.data
  await app.open(`${folder}/serve/release`, '服务描述')
  const service = { 联系人: '周晓芸', 联系方式: phone, 服务分类: '水电维修', 服务描述: '通下水道', 价格: '面议' }
  for (const [title, value] of Object.entries({ ...service, 位置: mapped, 图片: upload })) await fill(title, value)
  expect(await save('发布')).toBe('发布成功')
  const [published] = backend.rows(lifeServices)

  await app.open(`${folder}/serve/life`, '发布人')
  expect(app.screen().textContent).not.toContain('开锁')
  // Compared as a whole, so coordinates would make it fail: the first page is asked for without
  // waiting for the position, over the full range from 0 to 1000000.
  expect(asked()).toEqual({
    keyword: '',
    category: '',
    minDistance: '0',
    maxDistance: '1000000',
    pageNo: '1',
    pageSize: '10',
  })
  const content = app.screen().querySelector('.content')!
  // With a content height of 1 the scroll event finds the list at its end, which makes it ask for
  // page 2. By then the coordinates are known and sent along.
  Object.defineProperty(content, 'scrollHeight', { value: 1 })
  content.dispatchEvent(new Event('scroll'))
  await vi.waitFor(() => expect(asked()).toMatchObject({ pageNo: '2', pageSize: '10', lat: '30.2', lon: '120.1' }))
  app.tap('距离筛选')
  await vi.waitFor(() => app.tap('1km以内'))
  await vi.waitFor(() => expect(asked()).toMatchObject({ maxDistance: '1000', lat: '30.2', lon: '120.1' }))
  // The service published above lies exactly where the user is, and it is the one card left within
  // 1km.
  await vi.waitFor(() => expect(cards()).toHaveLength(1))
  cards()[0].click()
  await vi.waitFor(() => app.tap('申请服务'))
  await app.shown('服务时间')

  await fill('申请人', '沈鹤年')
  await fill('联系方式', phone)
  expect(await save('申请服务')).toBe('服务时间不能为空')
  // The helper returns the days it picked, so the body is compared with the actual choice and no
  // date is written into the test.
  const [startTime, endTime] = await pickDays(app, 1, 2)
  await fill('服务地址', mapped)
  expect(await save('申请服务')).toBe('申请成功')
  const application = { name: '沈鹤年', phone, ...place, startTime, endTime }
  const sent = backend.requests.findLast(({ path }) => path.endsWith('toApply'))!.data
  // An exact comparison: apart from the form's values, the id of the service is sent and nothing
  // else.
  expect(sent).toEqual({ ...application, serviceId: published.id })
  // The description was not part of the request; the back end takes it from the service applied
  // for.
  expect(backend.rows(serviceApplications)[0]).toMatchObject({ serviceIntroduction: '通下水道', status: 'applyOk' })
  // The form closes a moment later.
  await vi.waitFor(() => expect(app.route()).toContain('serve/detail'))
})

// The style holds a number that grows with the measured head: 44 gives 220 and 54 gives 240, so
// ten pixels more count as twenty. A measurement of 0 on return, as from a head that is not there,
// must leave the former 220 in place.
test('a list takes what its head leaves of the window, measured anew on each return while the head is there', async () => {
  // Spying on the prototype gives every element the same height, so the head reports it whatever
  // element it is. This has to be in place before the page opens and measures.
  const height = vi.spyOn(Element.prototype, 'getBoundingClientRect')
  const listHeight = () => app.screen().querySelector<HTMLElement>('.list-view')!.style.height
  height.mockReturnValue({ height: 44 } as DOMRect)
  await app.open(`${folder}/inquiry/auction`, '搜索')
  await vi.waitFor(() => expect(listHeight()).toContain('(220 *'))
  for (const [measured, expected] of [
    [0, '(220 *'],
    [54, '(240 *'],
  ] as const) {
    openPage('./auctionRelease')
    await app.shown('商品名称')
    // The height changes while the other page is open, so a different result can come only from
    // measuring again on the way back.
    height.mockReturnValue({ height: measured } as DOMRect)
    void goBack()
    await vi.waitFor(() => expect(app.route()).toContain('auction'))
    await settled()
    expect(listHeight()).toContain(expected)
  }
})
