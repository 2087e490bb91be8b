/*
 * Follows an author through writing, publishing and his own lists, and a reader through liking and
 * collecting, in one running app with a simulated backend. The tests are about timing: an answer
 * is made to fail or is held back, the user goes on or leaves, and then the screen, the route and
 * the recorded requests must still agree. Messages are checked with told, also after the page that
 * caused them has gone.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import '@/components/form/form-screen.vue'
import { openPage } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const folder = '/uni_modules/zv-news/pages'

beforeEach(() => setStorage('token', backend.signIn('13900000006')))

test('an article that failed to come is neither lost nor asked about on the way back', async () => {
  await app.open(`${folder}/minePublish`, '大棚番茄')
  // Good for two loads: the one after the tap on edit, and the one when the editor is opened by
  // its address further down.
  backend.fault('*/news/detail', { message: '系统繁忙', times: 2 })
  app.tap('编辑')
  await app.shown('加载失败')
  app.tap('返回')
  await app.shown('大棚番茄')

  await app.open(`${folder}/editor?newsId=11503&title=a`, '加载失败')
  // tap throws when it finds nothing to tap, so this proves that no publish button is offered
  // while the text is missing, even though the title came with the address.
  expect(() => app.tap('发布'), 'it would be stored without its text').toThrow()
})

test('who leaves while his article is on its way is told so, and has nothing more to do for it', async () => {
  await app.open(`${folder}/minePublish`, '大棚番茄')
  // Opened on top of the author's list, which is therefore where leaving the form leads.
  openPage(`${folder}/publish?moduleId=1628999051112296450`)
  await app.shown('下一步')
  await app.type('标题', '种苗')
  app.tap('下一步')
  await vi.waitFor(() => expect(app.screen().querySelector('[role=textbox]')).not.toBeNull())
  const answer = backend.hold('*/news/add')
  app.tap('发布')
  // Going back while the request is held raises a question first; only the confirmation really
  // leaves.
  app.tap('返回')
  await vi.waitFor(() => expect(document.body.textContent).toContain('内容正在发布'))
  app.tap('确定')
  await app.shown('大棚番茄')
  await answer()
  await told('发布成功')
  // The late success must report itself without moving the user to another page.
  expect(app.route()).toBe(`${folder}/minePublish`)
})

test('what is published never stands among what is under review', async () => {
  await app.open(`${folder}/minePublish`, '大棚番茄')
  // Set after the first tab has loaded, so it strikes the list of the second. The articles of the
  // first must not remain below the error.
  backend.fault('*/pageNewsBriefForMyself', { message: '系统繁忙', times: 1 })
  const tabs = app.screen().querySelectorAll<HTMLElement>('[role=tab]')
  tabs[1].click()
  await app.shown('加载失败')
  expect(app.screen().textContent).not.toContain('大棚番茄')
})

const like = () => app.screen().querySelector<HTMLElement>('.comment-bottom-bar [aria-label^=点赞]')!

test('a reader whose like can not be confirmed is counted once', async () => {
  await app.open(`${folder}/detail?id=10002`, '写评论')
  const asked = () => backend.requests.filter(({ path }) => path.endsWith('/isLike')).length
  const before = like().textContent
  // The fault may be set only after the question asked on opening is through; otherwise that one
  // would use it up instead of the one following the like.
  await vi.waitFor(() => expect(asked()).toBe(1))
  backend.fault('*/operation/isLike', { message: '系统繁忙', times: 1 })
  like().click()
  await vi.waitFor(() => expect(like().textContent).not.toBe(before))
  await vi.waitFor(() => expect(asked()).toBe(2))
  // The second tap has to take the like back. Had the failed confirmation reset the state, it
  // would be counted as another like.
  like().click()
  await vi.waitFor(() => expect(like().textContent).toBe(before))
})

test('who has liked an article before is not counted again, however early he taps', async () => {
  await app.open(`${folder}/detail?id=10002&first`, '写评论')
  like().click()
  await vi.waitFor(() => expect(like().ariaPressed).toBe('true'))
  const count = like().textContent

  // Empties the recorded list in place, so the like given in the first half does not count below.
  backend.requests.length = 0
  const answer = backend.hold('*/isLike')
  await app.open(`${folder}/detail?id=10002&second`, '写评论')
  const asked = (path: string) => backend.requests.filter((request) => request.path.endsWith(path))
  await vi.waitFor(() => expect(asked('/isLike')).toHaveLength(1))
  // Tapped while the page does not yet know that the article is liked; the decision must wait for
  // the held answer.
  like().click()
  await answer()
  await vi.waitFor(() => expect(like().ariaPressed).toBe('true'))
  expect(like().textContent).toBe(count)
  // The slash matters: '/isLike' does not end with '/like', so only real likes are counted.
  expect(asked('/like')).toEqual([])
})

test('who leaves while an article is taken out of his collection goes undisturbed', async () => {
  // Supplies the collection directly, with one article on a single page.
  backend.fault('*/operation/page*', { result: { records: [{ id: '10001', title: '叶尖发黄' }], pages: 1 } })
  await app.open(`${folder}/collect`, '叶尖发黄')
  const answer = backend.hold('*/cancelCollect')
  app.tap('取消收藏')
  await app.open(`${folder}/minePublish`, '大棚番茄')
  // The collection has been left by now; the message is still shown.
  await answer()
  await told('已取消收藏')
})
