/*
 * Drives the comments below a news article through the running app and checks both what the screen
 * shows and what reached the simulated backend. App and backend are shared by the tests, so the
 * reader is signed in again before each one and a test begins by opening its own page. Small
 * helpers look up comments, replies and the text field afresh on each call, because these come and
 * go. fault makes a request fail, hold delays an answer, and writeElsewhere lets a second person
 * write in between. Only the last test mounts the comment list by itself.
 */
import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import '@/components/article/news-article.vue'
import { setStorage } from '@/platform/storage'
import NewsComments from '@/components/article/news-comment.vue'
import { comments } from '../../backend/areas/news/comments'
import { people } from '../../backend/people'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { settled } from '../support/settled'

const backend = installBackend()
const app = await startApp()

beforeEach(() => {
  setStorage('token', backend.signIn('13900000001'))
  setStorage('userInfo', backend.rows(people)[0])
})

/**
 * Gives the first comment whose text contains the words. The exclamation mark only quiets the type
 * checker: without a match the result is undefined, which the deletion test relies on.
 */
const comment = (text: string) =>
  [...app.screen().querySelectorAll('.news-comment article')].find(({ textContent }) => textContent.includes(text))!
const replies = () => [...comment('叶尖发黄').querySelectorAll('.replies p')].map(({ textContent }) => textContent)
/**
 * Builds the line as the page prints it. The person answered is fixed, so this fits only replies
 * to that one.
 */
const asShown = ({ createBy, content }: (typeof comments)[number]) =>
  `${people.find(({ id }) => id === createBy)!.nickname}回复白鹭镇老王:${content}`
const field = () => app.screen().querySelector<HTMLTextAreaElement>('textarea')
/**
 * Matches by the end of the path, so 'comment' also finds reply-comment and page-comment, while
 * 'operation/comment' finds new comments alone.
 */
const newest = (path: string) => backend.requests.findLast((request) => request.path.endsWith(path))

/**
 * Opens the field by tapping the text of a comment and waits until the placeholder names its
 * writer. The name is fixed here, so it works only for comments of that person.
 */
function answer(text: string) {
  comment(text).querySelector<HTMLElement>('.said > p')!.click()
  return vi.waitFor(() => expect(field()!.placeholder).toBe('@白鹭镇老王'))
}

/** What somebody else writes on his own phone. */
function writeElsewhere(path: string, body: object) {
  // Goes past the app with the token of another number, so the open page learns nothing of it
  // until it asks the backend again.
  return fetch(`/api/module/default/news/portal/news-api/operation/${path}`, {
    method: 'POST',
    headers: { 'content-type': 'application/json', 'x-access-token': backend.signIn('13900000006') },
    body: JSON.stringify(body),
  })
}

/**
 * Expects the field to be open already, and returns after the tap without waiting for the backend.
 */
async function write(text: string) {
  await app.type('写评论', text)
  app.tap('发送')
}

test('replies come five at a time, each once, also when others answer meanwhile', async () => {
  await app.open('/uni_modules/zv-news/pages/detail?id=10001', '叶尖发黄')
  expect(replies()).toHaveLength(1)
  app.tap('展开更多回复')
  await vi.waitFor(() => expect(replies()).toHaveLength(5))

  // The id comes from the page's own request, so the replies below go to the very comment on
  // screen.
  const { commentId } = newest('page-comment-reply')!.data as { commentId: string }
  for (const content of ['一', '二', '三', '四', '五', '六'])
    await writeElsewhere('reply-comment', { commentId, content })
  // Newest replies come first, so the six new ones push the five already shown to places 6 to 10.
  // In pages of five, places 5 to 9 then bring nothing older, 10 to 14 repeat one and add four,
  // which makes 9, and 15 to 17 add the last three, which makes 12.
  for (const shown of [9, 12]) {
    app.tap(shown === 9 ? '展开更多回复' : '展开3条回复')
    await vi.waitFor(() => expect(replies()).toHaveLength(shown))
  }
  // The six written meanwhile are at the head of the rows and are skipped; the twelve older ones
  // must stand there in order, without gap or repetition.
  expect(replies()).toEqual(
    backend
      .rows(comments)
      .filter((reply) => reply.commentId === commentId)
      .slice(6)
      .map(asShown),
  )
})

test('a reply that could not be sent comes back into its field, still for the same comment', async () => {
  await app.open('/uni_modules/zv-news/pages/detail?id=10001', '叶尖发黄')
  await answer('叶尖发黄')
  backend.fault('*/reply-comment', { message: '评论过于频繁', times: 1 })
  // Only timeouts are faked, so that whatever the page has scheduled after the failure can be run
  // at once before the field is examined.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  await write('先排水')
  await vi.waitFor(() => expect(newest('reply-comment')).toBeDefined())
  await settled()
  // Runs the timeouts pending now, but not those which they set in turn.
  await vi.runOnlyPendingTimersAsync()
  vi.useRealTimers()
  expect(field()!.value).toBe('先排水')
  expect(field()!.placeholder).toBe('@白鹭镇老王')

  // The fault was good for one request, so the same text now goes through without being typed
  // again.
  app.tap('发送')
  await vi.waitFor(() => expect(replies()[0]).toBe('晓芸回复白鹭镇老王:先排水'))
  // This would also match the path of a plain comment, so it proves that the second attempt was
  // still a reply.
  expect(newest('comment')!.path).toMatch(/reply-comment$/)
})

test('two who write at the same moment both stand there', async () => {
  await app.open('/uni_modules/zv-news/pages/detail?id=10002', '共1条评论')
  app.tap('写评论')
  await vi.waitFor(() => expect(field()).not.toBeNull())
  // Holds back the app's own request only. The one from writeElsewhere goes to the same path and
  // is awaited before the release, so it must come second; were it the held one, the test would
  // hang.
  const commented = backend.hold('*/operation/comment')
  await write('我先写')
  await writeElsewhere('comment', { newsId: '10002', content: '他后写' })
  await commented()
  await app.shown('共3条评论')
  const texts = [...app.screen().querySelectorAll('.said > p')].map(({ textContent }) => textContent.trim())
  // Newest first: the comment of the other person was written later and stands on top, although
  // the page heard of its own later.
  expect(texts.slice(0, 2)).toEqual(['他后写', '我先写'])

  comment('我先写').querySelector<HTMLElement>('.said > p')!.click()
  await vi.waitFor(() => expect(field()).not.toBeNull())
  const replied = backend.hold('*/reply-comment')
  await write('我先答')
  // Read from the reply just sent, since the comment was created in this test and its id is not
  // known beforehand.
  const { commentId } = newest('reply-comment')!.data as { commentId: string }
  await writeElsewhere('reply-comment', { commentId, content: '他后答' })
  await replied()
  // One pattern checks that both replies are there and that the later one comes first.
  await vi.waitFor(() => expect(comment('我先写').textContent).toMatch(/:他后答.*:我先答/))
})

test('a word that the keyboard still composes is sent with the others', async () => {
  await app.open('/uni_modules/zv-news/pages/detail?id=10002', '共1条评论')
  app.tap('写评论')
  await vi.waitFor(() => expect(field()).not.toBeNull())
  await app.type('写评论', '排水 ')
  // No compositionend follows, so what write types falls into an open composition. Vue's v-model
  // skips input events during one, and a field relying on it alone would send only the part typed
  // before.
  field()!.dispatchEvent(new Event('compositionstart'))
  await write('排水 ok')
  await app.shown('共2条评论')
  expect(newest('operation/comment')!.data).toMatchObject({ content: '排水 ok' })
})

test('what is begun for one comment waits there, and goes to nobody else', async () => {
  await app.open('/uni_modules/zv-news/pages/detail?id=10001', '叶尖发黄')
  await answer('叶尖发黄')
  await app.type('写评论', '先排水')
  // Leaving the field closes it; the draft has to outlive the textarea.
  field()!.blur()
  await vi.waitFor(() => expect(field()).toBeNull())
  app.tap('写评论')
  // The field for a new comment opens empty, so the draft belongs to the comment it was begun for
  // and not to the page.
  await vi.waitFor(() => expect(field()?.value).toBe(''))
  await answer('叶尖发黄')
  expect(field()!.value).toBe('先排水')

  // Going back closes the field alone. Had the article been left as well, answer would find no
  // comment to tap.
  history.back()
  await vi.waitFor(() => expect(field(), 'the field goes first, the article stays').toBeNull())
  await answer('叶尖发黄')
  expect(field()!.value).toBe('先排水')
})

test('comments that failed to come are asked for again, with the article or alone', async () => {
  const count = () => app.shown('共1条评论')
  backend.fault('*/page-comment', { message: '系统繁忙', times: 1 })
  await app.open('/uni_modules/zv-news/pages/detail?id=10002', '评论加载失败')
  app.tap('重新加载')
  await count()

  backend.fault('*/page-comment', { message: '系统繁忙', times: 1 })
  // Now the article fails together with its comments, and a single tap on reload must bring both.
  backend.fault('*/news/detail', { message: '系统繁忙', times: 1 })
  await app.open('/uni_modules/zv-news/pages/detail?id=10002&again', '加载失败')
  app.tap('重新加载')
  await count()
})

test('a comment tapped twice in a hurry is liked once', async () => {
  await app.open('/uni_modules/zv-news/pages/detail?id=10001', '叶尖发黄')
  const like = comment('叶尖发黄').querySelector<HTMLElement>('.like')!
  const before = Number(like.textContent)
  // Nothing is awaited between the clicks, so the second comes before the first can have been
  // answered. Counting the requests as well shows that it sent nothing.
  like.click()
  like.click()
  await vi.waitFor(() => expect(Number(like.textContent)).toBe(before + 1))
  expect(backend.requests.filter(({ path }) => path.endsWith('/like-comment'))).toHaveLength(1)
})

test('whoever deletes his comment is no longer counted', async () => {
  await app.open('/uni_modules/zv-news/pages/detail?id=10002', '名副其实')
  app.tap('写评论')
  await vi.waitFor(() => expect(field()).not.toBeNull())
  await write('写错了')
  await app.shown('共2条评论')
  const held = comment('写错了').querySelector('.said > p')!
  // Stands for the long press that opens the menu.
  held.dispatchEvent(new MouseEvent('contextmenu', { cancelable: true }))
  // dispatchEvent returns false when a listener has prevented the default. Lifting the finger
  // after the long press must therefore cause no click on the menu that has just appeared beneath
  // it.
  const taps = held.dispatchEvent(new Event('touchend', { cancelable: true }))
  expect(taps, 'what lies below the lifted finger').toBe(false)
  await vi.waitFor(() => expect(document.body.textContent).toContain('举报'))
  app.tap('删除')
  await app.shown('共1条评论')
  expect(comment('写错了')).toBeUndefined()
})

// The same moment once as a number and once as text. Months count from 0, so 2 is March, and local
// parts give the same clock time in whatever zone the test runs. Month and day are shown without a
// leading zero, hours and minutes with one, and seconds are dropped.
test.each([[new Date(2024, 2, 5, 9, 7).getTime()], ['2024-03-05 09:07:00']])(
  'a comment written at %s tells the time',
  (createTime) => {
    const said = { id: '1', sourceId: '2', content: '好', createTime, likeCount: 0, isLike: false, replyNumber: 0 }
    const list = mount(NewsComments, { props: { commentData: [said], num: 1 } })
    expect(list.get('time').text()).toBe('2024-3-5 09:07')
  },
)
