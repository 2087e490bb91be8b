/*
 * Covers the lists of a user's own publications and of his favourites: their states, deletion,
 * reloading, signing in and the way to the detail screens. Each test starts signed in at a fresh
 * back end, whose rows are changed directly to set up a case. Rows have to be changed before the
 * request that should show them. Deleting takes two steps: `remove` only brings up the question,
 * and the test then answers it through `feedback.modal`.
 */
import '@/pages/index/publication.vue'
import '@/pages/index/serve/applications.vue'
import '@/pages/index/serve/publication.vue'
import '@/pages/index/star.vue'
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { type JobSeeker, vavavor } from '@/api/modules/farmerServices'
import JobCard from '@/components/cards/job-card.vue'
import { feedback } from '@/platform/feedback'
import { goBack, relaunch } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { auctions, leases, recruits, seekers } from '../../backend/areas/farmer-services/publications'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const farmerServices = '/uni_modules/app-vavavor/pages'

/**
 * Reads the screen anew at each call, so an index may mean another record after a deletion or a
 * change of tab.
 */
const cards = () => [...app.screen().querySelectorAll<HTMLElement>('.record')]
const titles = () => cards().map((card) => card.querySelector('h3')?.textContent)
/**
 * Compares the whole address with its query, so a missing or additional parameter fails too.
 */
const opened = (route: string) => vi.waitFor(() => expect(app.route()).toBe(`${farmerServices}/${route}`))

/**
 * The text should be one that the former tab lacks, or the wait ends before the new records are
 * there.
 */
async function chooseTab(name: string, shown: string) {
  app.tap(name)
  await app.shown(shown)
}

function remove(card: HTMLElement) {
  card.querySelector<HTMLElement>('footer button')!.click()
}

beforeEach(() => {
  // Needs the back end that the hook of `installBackend` creates; that hook is registered earlier
  // and so runs first.
  setStorage('token', backend.signIn('13900000006'))
  feedback.toast = undefined
})

test('a record opens once it has passed; its state says what it waits for', async () => {
  // The four cases: waiting, refused, passed by `reviewStatus` while `status` is empty, and a
  // state the screen has no words for. The fourth also lacks a title.
  const [first, second, third, fourth] = backend.rows(recruits).filter(({ createBy }) => createBy === '106')
  Object.assign(first, { status: 'wait' })
  Object.assign(second, { status: 'refuse' })
  Object.assign(third, { status: '', reviewStatus: 'pass' })
  Object.assign(fourth, { status: 'new', title: null, publisher: null })
  await app.open('/pages/index/publication', '审核中')
  const states = cards().map((card) => card.querySelector<HTMLElement>('footer span')!)
  expect(states.slice(0, 4).map(({ textContent }) => textContent)).toEqual(['审核中', '审核失败', '审核通过', ''])

  remove(cards()[3])
  // Without a title the question names nothing, where it otherwise holds the title of the record.
  await vi.waitFor(() => expect(feedback.modal?.content).toBe('确认删除吗?'))
  feedback.modal!.answer({ confirm: false, cancel: true })

  cards()[0].click()
  await told('内容审核中')
  cards()[1].click()
  await told('内容审核失败')
  expect(app.route()).toBe('/pages/index/publication')
  cards()[2].click()
  await opened(`workBridge/recruitDetail?id=${third.id}&status=publication`)
})

test('a deleted record goes, the next one moves up; a refused deletion keeps it', async () => {
  const [auction] = backend.rows(auctions).filter(({ createBy }) => createBy === '106')
  // Ten copies make the list longer than what is first shown, so there is a record to move up.
  // They share one product name, so it does not matter which of them comes.
  const more = Array.from({ length: 10 }, (_, position) => ({ ...auction, id: `more-${position}` }))
  backend.rows(auctions).push(...more)
  await app.open('/pages/index/publication', '审核通过')
  await chooseTab('拍卖信息', '联系电话')
  const before = titles()
  backend.requests.length = 0
  remove(cards()[2])
  await vi.waitFor(() => expect(feedback.modal?.content).toBe(`确认删除${before[2]}吗?`))
  feedback.modal!.answer({ confirm: false, cancel: true })
  // Saying no must not reach the back end at all.
  expect(backend.requests).toEqual([])

  remove(cards()[2])
  feedback.modal!.answer({ confirm: true, cancel: false })
  await told('删除成功')
  await vi.waitFor(() =>
    expect(titles()).toEqual([...before.filter((_, position) => position !== 2), auction.productName]),
  )
  expect(backend.requests[0].path).toBe(vavavor.auctionDel)
  expect(backend.rows(auctions)).toHaveLength(auctions.length + more.length - 1)

  await chooseTab('产业交流', '大棚番茄')
  const posts = titles()
  backend.fault(vavavor.delNewsMyself, { code: 500, message: '没有操作权限' })
  remove(cards()[0])
  feedback.modal!.answer({ confirm: true, cancel: false })
  await told('删除失败请联系管理员')
  expect(titles()).toEqual(posts)
  // The refused deletion is the last request, so the list was not asked for again.
  expect(backend.requests.at(-1)).toMatchObject({ method: 'DELETE', path: vavavor.delNewsMyself })
})

test('a list that can not be had anew after a deletion says so in its place alone', async () => {
  await app.open('/pages/index/publication', '审核通过')
  const before = titles()
  // The deletion has a path of its own and succeeds; the single fault hits the reload that follows
  // it.
  backend.fault(vavavor.zpPublishPage, { code: 500, message: '系统繁忙', times: 1 })
  remove(cards()[0])
  feedback.modal!.answer({ confirm: true, cancel: false })
  await app.shown('加载失败')
  // The failed reload must not replace the message about the deletion.
  expect(feedback.toast?.title).toBe('删除成功')
  expect(titles()).toEqual(before.slice(1))
})

test('a kind never shows the records of the one before, and a return asks again for what was shown', async () => {
  await app.open('/pages/index/publication', '审核通过')
  // The delay leaves a moment in which the old cards are gone and the new ones have not come; it
  // must not be taken for an empty list.
  backend.fault(vavavor.leasePublishPage, { delay: 50 })
  app.tap('租赁信息')
  await vi.waitFor(() => expect(cards()).toEqual([]))
  expect(app.screen().textContent).not.toContain('暂无内容')
  await app.shown('/月')

  const [lease] = backend.rows(leases).filter(({ createBy }) => createBy === '106')
  cards()[0].click()
  await opened(`inquiry/leaseDetail?id=${lease.id}&status=publication`)
  // Changed while the detail screen lies on top, so only a new request after the return can show
  // it.
  lease.title = '改过的标题'
  await goBack()
  await app.shown('改过的标题')

  const item = backend.rows(leases).find(({ createBy, type }) => createBy === '106' && type === '其他租赁')!
  cards()
    .find(({ textContent }) => textContent.includes(item.title))!
    .click()
  await opened(`inquiry/leaseDetail?id=${item.id}&status=publication&type=other`)
})

test.each(['publication', 'star', 'serve/applications', 'serve/publication'])(
  '"back" from the login leaves who is not signed in on %s, which asks again when he scrolls',
  async (name) => {
    // Stands for scrolling: it tells the screen whether the observed element is in view. It
    // belongs to the observer built last.
    let see!: (isIntersecting: boolean) => void
    vi.stubGlobal(
      'IntersectionObserver',
      class {
        constructor(notify: (entries: object[]) => void) {
          see = (isIntersecting) => notify([{ isIntersecting }])
        }
        observe() {}
        disconnect() {}
      },
    )
    setStorage('token', '')
    const onLogin = () => vi.waitFor(() => expect(app.route()).toMatch('/pages/login/'))
    // `app.open` would wait for a text of this screen, but the login comes up over it.
    await relaunch(`/pages/index/${name}`)
    await onLogin()
    see(false)
    const asked = backend.requests.length
    await goBack()
    // Coming back into view by the return alone must show the failure and ask for nothing, or the
    // login would open again at once.
    see(true)
    await app.shown('加载失败')
    await flushPromises()
    expect(backend.requests).toHaveLength(asked)
    // Leaving the view and entering it again counts as scrolling, and this does ask anew.
    see(false)
    see(true)
    await onLogin()
  },
)

test('only the owner of a passed record says whether he still looks for work', async () => {
  await app.open('/pages/index/publication', '审核通过')
  await chooseTab('求职信息', '期望薪资')
  const own = backend.rows(seekers).filter(({ createBy }) => createBy === '106')
  const choices = () => cards().map((card) => card.querySelectorAll('[role=radio]').length)
  // A passed record offers two choices, any other none. The cards follow the order of the rows.
  expect(choices()).toEqual(own.map(({ status }) => (status === 'pass' ? 2 : 0)))

  // Takes the choice that does not stand yet, so that the tap has something to change.
  const other = own[0].jobStatus === 'employmentIng' ? ['待就业', 'employmentWait'] : ['就业中', 'employmentIng']
  const radios = [...cards()[0].querySelectorAll<HTMLElement>('[role=radio]')]
  radios.find(({ textContent }) => textContent.includes(other[0]))!.click()
  await vi.waitFor(() => expect(own[0].jobStatus).toBe(other[1]))
  expect(app.route()).toBe('/pages/index/publication')

  await app.open('/pages/index/star', '招聘信息')
  await chooseTab('求职信息', '期望薪资')
  expect(choices().every((count) => count === 0)).toBe(true)
})

test.each([
  ['', '无岁'],
  [365, '1岁'],
  [366, '2岁'],
])('a birthday %s days ago counts as %s', (days, age) => {
  // The clock stands still, so the ages do not depend on the day of the run. A month of 5 is June.
  vi.useFakeTimers({ now: new Date(2026, 5, 1) })
  // 365 days back gives 2025-6-1, a full year, and counts as 1; 366 gives 2025-5-31, and the year
  // just begun makes it 2.
  const day = new Date(2026, 5, 1 - Number(days))
  // An empty `days` is passed on as an empty birthday.
  const birthday = days && `${day.getFullYear()}-${day.getMonth() + 1}-${day.getDate()}`
  expect(mount(JobCard, { props: { item: { birthday } as JobSeeker } }).text()).toContain(age)
  vi.useRealTimers()
})

test.each([
  ['招聘信息', '元/', 'workBridge/recruitDetail', ''],
  ['租赁信息', '3室2厅2卫', 'inquiry/leaseDetail', '&type=home'],
  ['共富流动车间信息', '招聘人数', 'workBridge/wealthDetail', '&type=wealth'],
])('a favourite among %s opens as what it is', async (tab, shown, route, type) => {
  await app.open('/pages/index/star', '元/')
  await chooseTab(tab, shown)
  cards()[0].click()
  // The `$` makes the type count: with an empty one, nothing may follow the id.
  await vi.waitFor(() => expect(app.route()).toMatch(new RegExp(`/${route}\\?id=\\d+${type}$`)))
})
