/*
 * Sends calls through $http to an installed back end and checks both how each call settles and
 * what the user gets to see: a message, a waiting notice or the login. Time is faked in every
 * test, so delayed replies, postponed messages and time-outs come due only as a test advances the
 * clock. The outcome helper turns a failure into a value, which lets a test move time on while a
 * call is still open. Feedback, storage and the list of open pages are shared between tests, so
 * some of them tidy up at their end.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { change, noChange, path, pathTo } from '@/api/path'
import { withQuery } from '@/platform/address'
import { feedback, startWaiting } from '@/platform/feedback'
import { relaunch } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { $loading, $toast } from '@/utils/feedback'
import { $http, changesMade, HTTP } from '@/utils/http'
import { installBackend } from '../support/backend'

/**
 * Mock factories are lifted above the imports, so the list they use must be hoisted too. getPages
 * reads the property at each call, which lets a test either fill the array or put another in its
 * place.
 */
const open = vi.hoisted(() => ({ pages: [] as { route: string }[] }))
vi.mock('@/platform/pages', () => ({ relaunch: vi.fn(), openPage: vi.fn(), getPages: () => open.pages }))

const backend = installBackend()
const PATH = 'module/default/member/portal/user-api/info'

/**
 * The code alone would pass for success here; only the success flag tells of the refusal.
 */
const refusedSave = JSON.stringify({ success: false, code: 200, message: '该记录已锁定' })

beforeEach(() => {
  vi.useFakeTimers()
  vi.mocked(relaunch).mockClear()
})
afterEach(async () => {
  // Messages and replies still due are run off before the real clock returns, or they could reach
  // into the next test.
  await vi.runAllTimersAsync()
  vi.useRealTimers()
})

/** Settles the call and tells how, without letting any later message appear. */
async function outcome(call: Promise<unknown>) {
  // Both branches resolve, so a rejection that comes while the clock is being advanced is already
  // handled. One millisecond suffices for a reply without delay. For a delayed one the returned
  // promise stays open, so the caller must keep it and advance the clock before awaiting it.
  const settled = call.then(
    (value) => ({ resolved: value }),
    (reason: unknown) => ({ failed: reason }),
  )
  await vi.advanceTimersByTimeAsync(1)
  return settled
}

describe('a reply that is no success', () => {
  // The last two columns are the message right after the reply and the one 400 ms later. Failures
  // told by the HTTP status speak at once, those told by the body only later, and a refusal with
  // an empty text says nothing at all.
  test.each([
    ['a missing path', { status: 404 }, '请求的资源不存在', undefined],
    ['a broken server', { status: 500 }, '服务器出错，请稍后重试', undefined],
    ['a refusal', { code: 500, message: '余量不足' }, undefined, '余量不足'],
    ['a refusal under the code of success', { body: refusedSave }, undefined, '该记录已锁定'],
    ['a refusal without a text', { code: 500, message: '' }, undefined, undefined],
    ['a page of HTML', { body: '<html>' }, undefined, '请求失败, 请稍后重试'],
    ['nothing', { body: '' }, undefined, '请求失败, 请稍后重试'],
    ['small letters', { code: 500, message: 'bad token' }, undefined, 'bad token'],
  ])('%s fails the call and shows its message in time', async (_name, fault, atOnce, later) => {
    backend.fault(PATH, fault)
    expect(await outcome($http.get(PATH))).toHaveProperty('failed')
    expect(feedback.toast?.title).toBe(atOnce)
    await vi.advanceTimersByTimeAsync(400)
    // A message shown at once must still stand after the wait, hence the fallback to the earlier
    // column.
    expect(feedback.toast?.title).toBe(later ?? atOnce)
    expect(relaunch).not.toHaveBeenCalled()
  })

  test.each([
    { code: 500, message: 'Token失效，请重新登录' },
    { code: 201, message: '未登录' },
  ])('a sign-in refused by %j leads to the login without a message', async (fault) => {
    backend.fault(PATH, fault)
    expect(await outcome($http.get(PATH))).toHaveProperty('failed')
    // This is longer than the 400 ms within which other refusals appear, so a missing message is
    // really withheld and not merely late.
    await vi.advanceTimersByTimeAsync(500)
    expect(relaunch).toHaveBeenCalledWith('/pages/login/roleSelect')
    expect(feedback.toast).toBeUndefined()
  })

  test.each([
    ['who has signed in again meanwhile', () => setStorage('token', 'new')],
    ['who is about to', () => open.pages.push({ route: 'pages/login/loginPhone' })],
  ])('a late refusal does not disturb %s', async (_who, change) => {
    backend.fault(PATH, { delay: 300, code: 500, message: 'Token失效，请重新登录' })
    setStorage('token', 'old')
    const call = outcome($http.get(PATH))
    // The state changes while the call is still open, long before the refusal arrives at 300 ms. A
    // new token or a login page on top each make that refusal outdated.
    change()
    await vi.advanceTimersByTimeAsync(1000)
    expect(await call).toHaveProperty('failed')
    expect(relaunch).not.toHaveBeenCalled()
    open.pages.length = 0
  })

  test('who has left the login behind for a list of members is led to it again', async () => {
    // The login lies in the stack but beneath another page. Unlike a login on top, it must not
    // hold back the way to the login.
    open.pages = ['pages/login/loginPhone', 'pages/minePages/applicationHistory'].map((route) => ({ route }))
    feedback.page = open.pages[1]
    backend.fault(PATH, { code: 500, message: 'Token缺失，请先登录' })
    await outcome($http.get(PATH))
    expect(relaunch).toHaveBeenCalledWith('/pages/login/roleSelect')
    open.pages = []
    feedback.page = undefined
  })

  test('a record that can’t be written down is a fault of the program and none of the network', async () => {
    const record: Record<string, unknown> = {}
    // A record that contains itself makes JSON.stringify throw a TypeError, which has to reach the
    // caller unchanged and without a message about the request.
    record.itself = record
    expect(await outcome($http.post(PATH, record))).toEqual({ failed: expect.any(TypeError) })
    await vi.advanceTimersByTimeAsync(500)
    expect(feedback.toast).toBeUndefined()
  })

  test('silence ends after the time-out with a message', async () => {
    backend.fault(PATH, { silent: true })
    // The native time-out does not follow the faked clock, so it is rebuilt on setTimeout, which
    // does.
    vi.spyOn(AbortSignal, 'timeout').mockImplementation((time) => {
      const controller = new AbortController()
      setTimeout(() => controller.abort(new Error('timeout')), time)
      return controller.signal
    })
    const call = outcome($http.get(PATH))
    // The time-out and the delay of the message both have to fit into this span.
    await vi.advanceTimersByTimeAsync(30400)
    expect(await call).toHaveProperty('failed')
    expect(feedback.toast?.title).toBe('请求失败, 请稍后重试')
  })

  test('the caller can take a refusal as it came, and keep it from the user', async () => {
    backend.fault(PATH, { code: 500, message: '余量不足' })
    // With rawData the refusal resolves the call, code 500 included; with showError off the call
    // is merely kept quiet. The one check at the end covers both.
    expect(await outcome($http.get(PATH, {}, null, { rawData: true }))).toMatchObject({ resolved: { code: 500 } })
    await outcome($http.get(PATH, {}, null, { showError: false }))
    await vi.advanceTimersByTimeAsync(500)
    expect(feedback.toast).toBeUndefined()
  })
})

test('empty rows leave a list of records, while numbers keep their places and ids stay as they are', async () => {
  // The id has 19 digits, more than a JavaScript number can hold exactly, so it must remain a
  // string. The null among the records goes, whereas the null among the numbers becomes undefined,
  // so that 5 keeps index 2.
  const result = { rows: [null, { id: '1735689600000000001', note: null }], yields: [3, null, 5] }
  backend.fault(PATH, { result })
  const answer = await $http.get(path<typeof result>()(PATH))
  expect(answer.result?.rows).toEqual([{ id: '1735689600000000001' }])
  expect([...answer.result!.yields]).toEqual([3, undefined, 5])
})

test('every request carries the channel and the token of the moment', async () => {
  await outcome($http.get(PATH))
  // The token is stored between the two calls, so it must be read for each request and not once at
  // the start.
  setStorage('token', backend.signIn('13900000001'))
  await outcome($http.post(PATH, { a: 1 }, null, { formData: true }))
  const [before, after] = backend.requests.map(({ headers }) => headers)
  expect(before).toMatchObject({ 'user-channel': 'H5', 'content-type': 'application/json' })
  expect(before).not.toHaveProperty('authorization')
  expect(after).toMatchObject({ 'content-type': 'application/x-www-form-urlencoded' })
  expect(after?.authorization).toBe(after?.['x-access-token'])
})

test('the page takes taps from the last answer on, while its notice stays 200 ms, whatever a silent request does', async () => {
  backend.fault('slow', { delay: 300 })
  backend.fault('silent', { delay: 1000 })
  void outcome($http.get('slow'))
  void outcome($http.get('silent', {}, null, { showLoading: false }))
  // This reply comes within 1 ms, so the next check falls at about 251 ms, when the slow call is
  // still open. At 311 ms the slow reply of 300 ms is in, but the notice lasts until 500 ms; at
  // 511 ms it is gone although the silent call runs on to 1000 ms.
  await outcome($http.get(PATH))
  await vi.advanceTimersByTimeAsync(250)
  expect(feedback).toMatchObject({ loading: '加载中', isAnswered: false })
  await vi.advanceTimersByTimeAsync(60)
  expect(feedback).toMatchObject({ loading: '加载中', isAnswered: true })
  await vi.advanceTimersByTimeAsync(200)
  expect(feedback.loading).toBeUndefined()
})

test('who ends his wait takes nobody else’s away', () => {
  const uploaded = startWaiting('上传中')
  $loading.show('正在保存')
  $loading.hide()
  // The second hide has no notice of its own left to end, and must not end the upload's instead.
  $loading.hide()
  expect(feedback.loading).toBe('上传中')
  uploaded()
  expect(feedback.loading).toBeUndefined()
})

/**
 * Marks a path whose GET changes data. The mark has to hold for addresses built from it as well,
 * as with the appended '7' and the query further down.
 */
const visit = change(`${PATH}/visit`)

test.each([
  ['POST', PATH],
  ['GET', visit],
  ['GET', withQuery(pathTo(visit, '7'), { quick: true })],
])(
  'a change by %s %s that is asked for again before its answer goes out once, and another one by itself',
  async (method, url) => {
    // Two delayed replies are enough, since the first two equal orders share one request. The last
    // order then meets no delay, which it needs because nothing advances the clock for it beyond 1
    // ms.
    backend.fault(`${PATH}*`, { delay: 300, result: { id: '7' }, times: 2 })
    const order = (count: string) => outcome($http.request(method, url, { count }))
    const answers = [order('2'), order('2'), order('3')]
    await vi.advanceTimersByTimeAsync(400)
    expect(await Promise.all(answers)).toEqual(Array(3).fill({ resolved: expect.objectContaining({ success: true }) }))
    await order('2')
    // The first '2' stands for two calls. The '2' at the end went out again because the earlier
    // answer had arrived by then.
    expect(backend.requests.map(({ data }) => (data as { count: string }).count)).toEqual(['2', '3', '2'])
  },
)

test('only what the back end has changed makes an earlier save worth repeating', async () => {
  backend.fault(`${PATH}*`, { result: null })
  const before = changesMade()
  await $http.get(PATH)
  // A POST counts as a change unless its path is marked otherwise, and a GET counts only if
  // marked. Of the four calls here, the marked GET and the plain POST add one each.
  await $http.post(noChange(`${PATH}/question`))
  expect(changesMade()).toBe(before)
  await $http.get(visit)
  await $http.post(PATH)
  expect(changesMade()).toBe(before + 2)
})

test.each([
  ['about to be told', 300],
  ['still shown', 900],
])('the failure of a save, %s, does not stand over the success of the next try', async (_, time) => {
  backend.fault(PATH, { code: 500, message: '系统繁忙', times: 1 })
  await outcome($http.post(PATH))
  // After 300 ms the message of the failure is still waiting, after 900 ms it is on the screen.
  // The next try has to cancel the one and remove the other.
  await vi.advanceTimersByTimeAsync(time)
  backend.fault(PATH, { result: null })
  await outcome($http.post(PATH))
  expect(feedback.toast).toBeUndefined()
  $toast.showToast('上报投诉成功!')
  // A message of the first failure that was still waiting would replace the success within this
  // time.
  await vi.advanceTimersByTimeAsync(500)
  expect(feedback.toast?.title).toBe('上报投诉成功!')
})

describe('an upload', () => {
  const file = new File(['x'], 'x.png', { type: 'image/png' })

  test('gives the stored address, reports progress and goes where the back end takes files', async () => {
    const progress: number[] = []
    const call = $http.uploadFile(file, undefined, null, undefined, (step) => progress.push(step.progress))
    expect(await outcome(call)).toEqual({ resolved: expect.stringContaining('/') })
    expect(backend.requests[0]?.path).toBe('sys/common/upload')
    expect(progress.at(-1)).toBe(100)
    // A client made for another base sends its files to the upload path under that base, not to
    // the common one.
    await outcome(HTTP.create('/api/kav').uploadFile(file))
    expect(backend.requests[1]?.path).toBe('kav/upload')
  })

  test.each([
    [{ status: 413 }, '文件大小超出服务器限制'],
    [{ status: 500 }, '服务器出错，请稍后重试'],
    [{ code: 500, message: '格式不支持' }, '格式不支持'],
    [{ body: 'oops' }, '上传失败，请稍后重试'],
  ])('refused with %j says so and settles', async (fault, message) => {
    backend.fault('*upload', fault)
    expect(await outcome($http.uploadFile(file))).toHaveProperty('failed')
    // No time is advanced beyond the helper's 1 ms, so an upload tells its failure at once, also
    // where the body carries the refusal.
    expect(feedback.toast?.title).toBe(message)
    expect(feedback.loading).toBeUndefined()
  })

  test('leads to the login where the sign-in has run out', async () => {
    backend.fault('*upload', { code: 500, message: 'Token失效，请重新登录' })
    await outcome($http.uploadFile(file))
    expect(relaunch).toHaveBeenCalledWith('/pages/login/roleSelect')
  })

  test('may last as long as it moves', async () => {
    const upload = {} as { onprogress(progress: { loaded: number; total: number }): void }
    const line = { timeout: 0, upload, open() {}, setRequestHeader() {}, send() {} }
    // A constructor that returns an object makes new yield that object, so the test holds the very
    // request the upload uses. An arrow function could not be called with new.
    vi.stubGlobal('XMLHttpRequest', function () {
      return line
    })
    void $http.uploadFile(file, undefined, { showLoading: false })
    await vi.advanceTimersByTimeAsync(50_000)
    upload.onprogress({ loaded: 1, total: 2 })
    // The time-out of an XMLHttpRequest counts from its sending, not from the last progress. After
    // 50 s the limit must therefore be raised beyond the time already spent for the upload to go
    // on.
    expect(line.timeout).toBeGreaterThan(100_000)
  })
})

test('a value within a path leads nowhere else, however often servers decode it', async () => {
  const dictionary = path()('sys/dict-api/getDictItems/')
  await outcome($http.get(pathTo(dictionary, 'stores,name,id,subject=a/b..c')))
  expect(backend.requests[0]?.path).toMatch(/^sys\/dict-api\/getDictItems\/stores,name,id,subject=/)
  // Each of these becomes '/../' or its backslash form after at most two rounds of decoding.
  // '%252f%252E.%252F', for instance, gives '%2f%2E.%2F' first and '/../' second.
  const ways = ['/../', '/%2E%2e/', '%2F..%2F', '%5C..%5C', '%252f%252E.%252F', '%2F%25%32%65.%2F']
  const urls = [
    ...ways.map((way) => `sys${way}logout`),
    pathTo(dictionary, 'id=/../logout?x='),
    pathTo(dictionary, '..'),
  ]
  for (const url of urls) {
    // The address is passed as the message of the check, so that a failure names the one
    // concerned.
    expect(await outcome($http.get(url)), url).toHaveProperty('failed')
    expect(await outcome($http.uploadFile(new Blob(['x']), `/${url}`)), url).toHaveProperty('failed')
  }
  // The count still stands at the one dictionary request from above, so the other addresses were
  // refused before anything was sent.
  expect(backend.requests).toHaveLength(1)
})
