/*
 * Checks what a form does after a save and how a record is fetched by its id, by calling the two
 * mixins directly. Three stub screens run in a real page stack, and their setup puts the current
 * mixin instance into `form` or `record`, so these variables hold whatever screen was set up last.
 * The stack is mounted once, and before each test it is brought back to the list with the form
 * open above it. Time is faked, so toasts and page changes come only when a test moves the clock
 * with `pass`.
 */
import { mount } from '@vue/test-utils'
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest'
import { type Component, defineComponent, h } from 'vue'
import { detailMixin } from '@/mixins/detailMixin'
import { formShared } from '@/mixins/formShared'
import { feedback, hideToast } from '@/platform/feedback'
import { getPages, goBack, openPage, relaunch, startPages } from '@/platform/pages'
import PageStack from '@/platform/PageStack.vue'
import { Refusal } from '@/platform/refusal'
import { installBackend } from '../support/backend'

let form: ReturnType<typeof formShared>
let record: ReturnType<typeof detailMixin<{ name: string }>>
/**
 * The detail screen reads this variable through a function, so a test can change the address
 * between two questions of one mounted record. The set-up before each test does not reset it.
 */
let detailUrl = 'new/record'
const getAfter = vi.fn()

const screens: Record<string, Component> = {
  'pages/a/list': defineComponent(() => () => h('p', '列表')),
  'pages/a/form': defineComponent(() => ((form = formShared()), () => h('p', '表单'))),
  'pages/a/detail': defineComponent(
    () => ((record = detailMixin({ detailUrl: () => detailUrl, idAlias: 'recordId', getAfter })), () => h('p', '详情')),
  ),
}

// Vitest lifts this call above the imports, so the factory may run before `screens` has a value.
// That is why `screens` is read only inside `load`, which runs when a page is opened.
vi.mock('virtual:screens', () => {
  const entry = (pagePath: string) => ({
    route: { path: `/${pagePath}`, frame: {}, meta: { pagePath } },
    load: async () => ({ default: screens[pagePath] }),
  })
  const paths = ['pages/a/list', 'pages/a/form', 'pages/a/detail']
  const group = Object.fromEntries(paths.map((path) => [path, entry(path)]))
  return { default: { 'pages/a': async () => ({ default: group }) } }
})

const backend = installBackend()
const refresh = vi.fn()
const routes = () => getPages().map(({ route }) => route.replace('pages/a/', ''))
/**
 * The async variant also lets promises settle, so even `pass(0)` gives pending answers a chance to
 * arrive.
 */
const pass = (time: number) => vi.advanceTimersByTimeAsync(time)

mount(PageStack, { props: { appName: '试验' }, attachTo: document.body })
await startPages({ entry: '/pages/a/list', home: '/pages/a/list' })

beforeEach(async () => {
  vi.useFakeTimers()
  hideToast()
  backend.fault('new/record', { result: { name: '新', lat: '30.5', lon: null } })
  // Not awaited, because the clock is already faked and only the `pass` after it moves time on.
  void relaunch('/pages/a/list')
  await pass(50)
  openPage('/pages/a/form', { events: { refresh } })
  await pass(50)
  // Cleared last, so that calls caused by the set-up do not count in the test.
  refresh.mockClear()
  getAfter.mockClear()
})
afterEach(() => vi.useRealTimers())

test('a save is sent once, tells the list at once and closes the form in its time', async () => {
  const send = vi.fn(() => pass(0))
  const insure = form.locked(async () => {
    await send()
    form.goBackAndUpdatePage('refresh', { id: 1 }, '添加成功!')
  })
  void insure()
  // The second call comes while the first is still sending and must be swallowed.
  void insure()
  await pass(1)
  expect(refresh).toHaveBeenCalledWith({ id: 1 })
  await pass(20)
  expect(feedback.toast?.title).toBe('添加成功!')
  // By now the save has succeeded and the form is only waiting to close. The lock must still hold,
  // or `send` would run twice.
  void insure()
  // 1 + 20 + 750 = 771 ms after the save the form is still open; 100 ms later it must be gone
  // along with its toast.
  await pass(750)
  expect(routes()).toEqual(['list', 'form'])
  await pass(100)
  expect(feedback.toast).toBeUndefined()
  expect(routes()).toEqual(['list'])
  expect(send).toHaveBeenCalledTimes(1)
})

test('a refused save can be sent again; a fault of the program stays visible', async () => {
  const send = vi
    .fn()
    .mockRejectedValueOnce(new Refusal({ code: 500, message: '余量不足' }))
    .mockRejectedValueOnce(new Error('bug'))
  // The first call ends in a `Refusal`, which is absorbed and frees the lock. The second ends in
  // an ordinary error, which has to reach the caller.
  const insure = form.locked(send)
  await insure()
  expect(form.busy.value).toBe(false)
  await expect(insure()).rejects.toThrow('bug')
})

// The actions are functions because `form` is set only once the screen is up, and the second half
// of the test needs the newer instance.
test.each([
  ['goes back', () => form.goBackAndRefreshPage('', '记录成功'), ['list']],
  ['opens a screen', () => form.goToAndRefreshPage('', '申请成功', '/pages/a/detail?id=1'), ['list', 'form', 'detail']],
  ['is replaced', () => form.goRedirectAndRefreshPage('', '处理成功', '/pages/a/detail?id=1'), ['list', 'detail']],
])('a saved form %s after 1500 ms, but nothing happens to what the user went to', async (_name, finish, expected) => {
  finish()
  // The toast is due at 500 ms: absent at 499, there at 500. Another 1100 ms lead to 1600, past
  // the page change.
  await pass(499)
  expect(feedback.toast).toBeUndefined()
  await pass(1)
  expect(feedback.toast?.title).toMatch('成功')
  await pass(1100)
  expect(routes()).toEqual(expected)

  void relaunch('/pages/a/list')
  await pass(50)
  openPage('/pages/a/form')
  await pass(50)
  finish()
  // The user leaves before the delay is over. The pending step must then not touch the page he
  // opened instead.
  void goBack()
  await pass(50)
  openPage('/pages/a/detail?id=2')
  await pass(1600)
  expect(getPages().map(({ fullPath }) => fullPath)).toEqual(['/pages/a/list', '/pages/a/detail?id=2'])
  // The first form was opened with a `refresh` listener, but an empty event name calls none.
  expect(refresh).not.toHaveBeenCalled()
})

test('a phone number shows its last four digits only', () => {
  expect(['13812345678', 13812345678, '1381234', undefined].map(form.hidePhone)).toEqual([
    '*******5678',
    '*******5678',
    '*******',
    '*******',
  ])
})

describe('a record found by its id', () => {
  async function open(query: string) {
    openPage(`/pages/a/detail${query}`)
    await pass(50)
  }

  // The alias wins over `id`, and the question carries the alias as its key in either case. An
  // empty value and the text "undefined" count as no id: nothing is asked and a toast says so.
  test.each([
    ['?recordId=7&id=8', [{ recordId: '7' }]],
    ['?id=8', [{ recordId: '8' }]],
    ['?recordId=', []],
    ['?id=undefined', []],
  ])('%s asks %j', async (query, questions) => {
    await open(query)
    expect(backend.requests.map(({ data }) => data)).toEqual(questions)
    expect(feedback.toast?.title).toBe(questions.length ? undefined : '暂无详情')
    expect(getAfter).toHaveBeenCalledTimes(questions.length)
  })

  test('the answer to an older question never replaces a newer one, nor does a refusal', async () => {
    backend.fault('old/record', { result: { name: '旧' }, delay: 100 })
    detailUrl = 'old/record'
    // `open` lets only 50 ms pass, so the answer that takes 100 ms is still on its way when the
    // newer question is put.
    await open('?id=1')
    detailUrl = 'new/record'
    await record.getDetail()
    await pass(100)
    expect(record.detail.value?.name).toBe('新')

    backend.fault('new/record', { code: 500, message: '记录不存在' })
    await record.getDetail()
    expect(record.detail.value?.name).toBe('新')
  })

  test('a place that is only half known opens no map', async () => {
    // The record has a latitude but its longitude is null.
    await open('?id=1')
    record.openLocation()
    await pass(50)
    expect(feedback.toast?.title).toBe('暂无地址')
    expect(routes().at(-1)).toBe('detail')
  })
})
