/*
 * Runs the page stack on a small set of made-up screens and compares three things that must agree:
 * the list of open pages, the browser's history and address, and the life events the screens
 * report. The screens come from a mocked module and share one component that writes to a common
 * log. The stack is mounted and started once; before each test a relaunch brings it back to the
 * home screen and the log is emptied. Since history events arrive later than the calls that cause
 * them, tests let the stack settle between steps.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { defineComponent, h, nextTick } from 'vue'
import { dismissDialogs, showModal, startWaiting } from '@/platform/feedback'
import PageStack from '@/platform/PageStack.vue'
import {
  closePage,
  finishAt,
  getPages,
  goBack,
  onBack,
  onHide,
  onLoad,
  onShow,
  onUnload,
  openPage,
  type Page,
  relaunch,
  replacePage,
  startPages,
  switchTab,
  usePage,
} from '@/platform/pages'

const log: string[] = []
/**
 * Hoisted because the mocked module below reads it, and an object so that a test can switch the
 * network while the module stays loaded.
 */
const network = vi.hoisted(() => ({ isThere: true }))

// Screens are grouped by package, and each package has its own loader. 'pages/a' is always there,
// while 'pages/b' depends on the network.
vi.mock('virtual:screens', () => {
  const screen = (pagePath: string, frame = {}) => ({
    route: {
      path: `/${pagePath}`,
      frame: { navigationBarTitleText: pagePath, ...frame },
      meta: { pagePath, ...frame },
    },
    // Probe is declared further down, which works because it is read only when a screen is loaded.
    load: async () => ({ default: Probe }),
  })
  const tab = { isTabBar: true }
  const screens = Object.fromEntries(
    [
      screen('pages/a/home', tab),
      screen('pages/a/mine', tab),
      screen('pages/a/list'),
      screen('pages/a/detail'),
      screen('pages/a/sub/form'),
    ].map((entry) => [entry.route.meta.pagePath, entry]),
  )
  const remote = async () => {
    // The flag is read at each try, so a later try can succeed after a first one has failed.
    if (!network.isThere) throw new Error('offline')
    return { default: { 'pages/b/list': screen('pages/b/list') } }
  }
  return { default: { 'pages/a': async () => ({ default: screens }), 'pages/b': remote } }
})

/** Writes its life to the log and keeps a typed text. */
const Probe = defineComponent(() => {
  const { route, query } = usePage()
  const name = route.split('/').at(-1)
  onLoad(() => log.push(`load ${name} ${JSON.stringify(query)}`))
  onShow(() => log.push(`show ${name}`))
  onHide(() => log.push(`hide ${name}`))
  onUnload(() => log.push(`unload ${name}`))
  // Listening for back is what holds a screen open, so only a screen opened with 'asks' does it.
  if (query.asks) onBack(() => log.push('asked'))
  // The input is not bound to any state. A typed text thus survives only as long as the element
  // itself is kept, which is how tests tell a kept screen from one built anew.
  return () => [h('input', { name }), h('video', { 'data-name': name })]
})

/**
 * Shortens 'pages/a/sub/form' to 'sub/form'; a route of another package stays whole.
 */
const routes = () => getPages().map(({ route }) => route.replace('pages/a/', ''))

async function settle() {
  // One step may set off another, such as a history event that changes the stack and then the
  // view. Several rounds of a timer and the pending promises let such chains run out.
  for (let i = 0; i < 5; i++) {
    await new Promise((resolve) => setTimeout(resolve))
    await flushPromises()
  }
}

const app = mount(PageStack, { props: { appName: '试验' }, attachTo: document.body })
await startPages({ entry: '/pages/a/home', home: '/pages/a/home' })

beforeEach(async () => {
  await relaunch('/pages/a/home')
  // The relaunch writes life events too, so the log is emptied only after they have come in.
  await settle()
  log.length = 0
})

test('a covered screen keeps what the user typed, and its life is told in order', async () => {
  openPage('/pages/a/list')
  await settle()
  app.find<HTMLInputElement>('[name=list]').element.value = '半句话'
  // The number reaches the screen as the string '7', and the undefined entry is left out of query
  // and address alike.
  openPage('./detail', { query: { id: 7, text: '100%&=你好', none: undefined } })
  await settle()
  expect(getPages().at(-1)?.query).toEqual({ id: '7', text: '100%&=你好' })
  // Without the encoding, the & within the text would begin another parameter and the = would
  // split it.
  expect(location.hash).toBe('#/pages/a/detail?id=7&text=100%25%26%3D%E4%BD%A0%E5%A5%BD')

  await goBack()
  await settle()
  expect(app.find<HTMLInputElement>('[name=list]').element.value).toBe('半句话')
  // The covered screen hides before the new one loads. On the way back the list shows without a
  // second load, after the detail has been unloaded.
  expect(log).toEqual([
    'hide home',
    'load list {}',
    'show list',
    'hide list',
    'load detail {"id":"7","text":"100%&=你好"}',
    'show detail',
    'unload detail',
    'show list',
  ])
})

test('what plays on a screen rests while another one lies on it, and only that goes on afterwards', async () => {
  openPage('/pages/a/list')
  await settle()
  const players = ['home', 'list'].map((name) => {
    const { element } = app.get<HTMLVideoElement>(`[data-name=${name}]`)
    // Each video gets a playing state of its own, so that pausing and resuming can be seen without
    // any media.
    let paused = true
    Object.defineProperty(element, 'paused', { get: () => paused })
    element.pause = () => (paused = true)
    element.play = async () => void (paused = false)
    return element
  })
  const playing = () => players.map(({ paused }) => !paused)

  await players[1].play()
  openPage('/pages/a/detail')
  await settle()
  expect(playing()).toEqual([false, false])
  await goBack()
  await settle()
  // The home video had not been playing when it was covered, so it must not start now.
  expect(playing()).toEqual([false, true])
  await goBack()
  await settle()
  // It had begun just before its screen went.
  players[1].dispatchEvent(new Event('play'))
})

test('the opener and the opened screen hear each other, also what was said before they listened', async () => {
  const heard: unknown[] = []
  // The channel is there as soon as openPage returns, before the screen has loaded. What is sent
  // by then has to be kept for a listener that comes later.
  openPage('/pages/a/detail', { events: { refresh: (value: string) => heard.push(value) } }).emit('webData', 'early')
  await settle()
  const opened = getPages().at(-1) as Page
  opened.opener.on('webData', (value: string) => heard.push(value))
  opened.opener.emit('refresh', 'saved')
  expect(heard).toEqual(['early', 'saved'])
})

// A relative target is resolved like a link: '../list' from 'pages/a/sub/form' gives
// 'pages/a/list'. The last two open nothing, since 'List' differs from 'list' by its capital and
// the other path is unknown.
test.each([
  ['../list', 'pages/a/sub/form', ['home', 'sub/form', 'list']],
  ['detail?id=1', 'pages/a/list', ['home', 'list', 'detail']],
  ['/pages/a/List', 'pages/a/list', ['home', 'list']],
  ['/nowhere/at/all', 'pages/a/list', ['home', 'list']],
])('the target %s, seen from %s, leads to %j', async (target, from, expected) => {
  openPage(`/${from}`)
  await settle()
  openPage(target)
  await settle()
  expect(routes()).toEqual(expected)
})

test('a second tap while a screen opens does not open it twice, and the same screen can lie on itself', async () => {
  openPage('/pages/a/detail?id=1')
  // The same address, query included, is ignored while the first call is still opening it. Once
  // that has settled, the route may be opened again on top of itself.
  openPage('/pages/a/detail?id=1')
  await settle()
  expect(routes()).toEqual(['home', 'detail'])
  openPage('/pages/a/detail?id=2')
  await settle()
  expect(routes()).toEqual(['home', 'detail', 'detail'])
})

test('the browser goes back and forth with the stack, also after several steps at once', async () => {
  for (const page of ['list', 'detail', 'sub/form']) {
    openPage(`/pages/a/${page}`)
    await settle()
  }
  history.back()
  await settle()
  expect(routes()).toEqual(['home', 'list', 'detail'])
  // Two entries are left in one call, and the stack already matches when the promise resolves,
  // without settling.
  await goBack(2)
  expect(routes()).toEqual(['home'])
  // The list was closed by going back, yet its entry remains in the history, so one step forward
  // opens it again.
  history.forward()
  await settle()
  expect(routes()).toEqual(['home', 'list'])
})

test('forth again, a screen speaks to its opener, and stays closed when that one has gone', async () => {
  const heard: unknown[] = []
  openPage('/pages/a/list')
  await settle()
  openPage('/pages/a/sub/form', { events: { drawn: (area: string) => heard.push(area) } }).emit('start', '城北')
  await settle()
  getPages()
    .at(-1)!
    .opener.on('start', (place: string) => heard.push(place))
  // Going back closes the form, and going forward builds it anew. The new one is told '城北' once
  // more, hence twice in the list, and its 'drawn' still reaches the handler given when it was
  // first opened.
  await goBack()
  history.forward()
  await settle()
  const { opener } = getPages().at(-1)!
  opener.on('start', (place: string) => heard.push(place))
  opener.emit('drawn', '12亩')
  expect(heard).toEqual(['城北', '城北', '12亩'])

  await goBack(2)
  // This jumps past the list straight to the form, whose opener was closed on the way back, so the
  // form must not open.
  history.go(2)
  await settle()
  expect(routes()).toEqual(['home'])
})

test.each([
  [
    'opened long after the last touch leads to the one beneath, though the browser passes over that',
    false,
    'home,list',
  ],
  ['that a touch has opened leads as far as the user has gone', true, 'home'],
])('the way back from a screen %s', async (_, isActive, left) => {
  // The same jump over two screens is judged by whether the user has just touched the page.
  // Without a touch only the top screen closes, with one both do.
  vi.stubGlobal('navigator', { userActivation: { isActive } })
  openPage('/pages/a/list')
  await settle()
  openPage('/pages/a/detail')
  await settle()
  history.go(-2)
  await settle()
  expect(routes().join()).toBe(left)
  vi.unstubAllGlobals()
})

test('after a relaunch nobody hears what a screen was told before', async () => {
  openPage('/pages/a/detail').emit('holder', '周晓芸')
  await settle()
  await relaunch('/pages/a/home')
  history.forward()
  await settle()
  expect(routes()).toEqual(['home', 'detail'])
  // The screen opens again from its history entry, but what its opener had told it is forgotten
  // with the relaunch. Without a relaunch it would be told again.
  expect(getPages().at(-1)!.opener.told()).toEqual([])
})

test('a screen that asks before it is left stays until it closes itself', async () => {
  openPage('/pages/a/detail?asks=1')
  await settle()
  history.back()
  await settle()
  // The browser's back and the button in the title bar must both ask, which makes two entries in
  // the log.
  app.find('[data-route="pages/a/detail"] [aria-label=返回]').trigger('click')
  await settle()
  expect(log.filter((entry) => entry === 'asked')).toHaveLength(2)
  expect(routes()).toEqual(['home', 'detail'])
  // closePage does not ask, which gives such a screen its way out once the user has answered.
  await closePage(getPages().at(-1)!)
  expect(routes()).toEqual(['home'])
})

test('back closes a dialog before the page beneath it, and on the first page instead of the app', async () => {
  for (const open of [['home', 'list'], ['home']]) {
    if (open.length > 1) openPage('/pages/a/list')
    await settle()
    const answer = showModal({ content: '确定要退出吗？' })
    await settle()
    history.back()
    // Back is an answer of its own, neither confirm nor cancel, so a caller must not take a
    // missing confirm for a cancel.
    expect(await answer).toEqual({ confirm: false, cancel: false })
    await settle()
    expect(routes()).toEqual(open)
    // With the dialog gone, this step takes the list away, so that the second round starts on the
    // home screen alone.
    history.back()
    await settle()
  }
})

test('a page waits for itself: who goes back is free, and a dialog leaves no trace in the way back', async () => {
  openPage('/pages/a/list')
  await settle()
  const saved = startWaiting('正在保存')
  const answer = showModal({ content: '确定要退出吗？' })
  await nextTick()
  const list = app.get('[data-route="pages/a/list"]')
  // The notice covers only the page that was open when the wait began; it is found within the
  // list's own element.
  expect(list.get('.mask').text()).toBe('正在保存')
  await list.get('.title-bar button').trigger('click')
  await settle()
  expect(routes()).toEqual(['home'])
  // The mask leaves with its page although the wait has not been ended. Ending it afterwards must
  // still be possible.
  expect(app.find('.mask').exists()).toBe(false)
  saved()
  dismissDialogs()
  await answer
  await settle()
  // Place 0 is the home screen's own entry, so neither the list nor the dialog has left one on top
  // of it.
  expect(history.state).toEqual({ place: 0 })
})

test.each(['#s2', '#'])('a link to %s within a text leads nowhere else', async (link) => {
  openPage('/pages/a/list')
  await settle()
  // Setting the hash changes the address like a tapped link, so the stack has to recognise that no
  // screen is meant and put its own address back.
  location.hash = link
  await settle()
  expect(routes()).toEqual(['home', 'list'])
  expect(location.hash).toBe('#/pages/a/list')
})

test('closing or replacing a page that the user has left closes nothing else', async () => {
  openPage('/pages/a/sub/form')
  await settle()
  const form = getPages().at(-1)!
  openPage('/pages/a/detail')
  // The detail has been called just before, without settling, so the form that would be replaced
  // is no longer the page on top. Neither this call nor closing the form later may take away the
  // detail.
  await replacePage('/pages/a/list')
  await settle()
  await closePage(form)
  expect(routes()).toEqual(['home', 'sub/form', 'detail'])
})

// In the first case the list already lies in the stack, and all above it closes. In the second it
// does not, so it takes the place of the form on which the task ends.
test.each([
  [
    ['list', 'detail', 'sub/form'],
    ['home', 'list'],
  ],
  [
    ['detail', 'sub/form'],
    ['home', 'detail', 'list'],
  ],
])('a task over %j that ends at the list leaves %j, with the list asked anew', async (opened, left) => {
  for (const page of opened) {
    openPage(`/pages/a/${page}`)
    await settle()
  }
  // Emptied here so that a load of the list can only come from finishAt, even where the list had
  // been open before.
  log.length = 0
  await finishAt('../list')
  await settle()
  expect(routes()).toEqual(left)
  expect(log).toContain('load list {}')
  await goBack()
  await settle()
  // One step back must close just the list, which shows that no leftover history entry lies
  // between it and the screen beneath.
  expect(routes()).toEqual(left.slice(0, -1))
})

test('a task also ends at its list after a reload, which has closed that beneath', async () => {
  for (const page of ['list', 'detail', 'sub/form']) {
    openPage(`/pages/a/${page}`)
    await settle()
  }
  dispatchEvent(new Event('pagehide'))
  ;(getPages() as Page[]).splice(0, 3)
  await finishAt('../list')
  await settle()
  expect(routes()).toEqual(['list'])
  await goBack()
  await settle()
  expect(routes()).toEqual(['home'])
})

test('a second tap on the way back closes nothing further', async () => {
  for (const page of ['list', 'detail', 'sub/form']) {
    openPage(`/pages/a/${page}`)
    await settle()
  }
  // The second call comes before the first has finished and must not count as another step.
  await Promise.all([goBack(), goBack()])
  expect(routes()).toEqual(['home', 'list', 'detail'])
})

test('tabs stay as they were left; a relaunch closes them', async () => {
  app.find<HTMLInputElement>('[name=home]').element.value = '记住'
  await switchTab('/pages/a/mine')
  openPage('/pages/a/detail')
  await settle()
  await switchTab('/pages/a/home')
  await settle()
  expect(routes()).toEqual(['home'])
  // The home tab was covered by another tab and by a screen opened from there, yet its element was
  // kept. The screen above the tabs is closed by the switch.
  expect(app.find<HTMLInputElement>('[name=home]').element.value).toBe('记住')

  await relaunch('/pages/a/mine')
  await nextTick()
  // A relaunch keeps no tab in the background, so the single page left is the new one.
  expect(app.findAll('.page')).toHaveLength(1)
})

test('a typed address opens above what is open, and back leads there again', async () => {
  openPage('/pages/a/list')
  openPage('/pages/a/sub/form')
  await settle()
  history.back()
  await settle()
  app.find<HTMLInputElement>('[name=list]').element.value = '半句话'
  // The form's entry still lies ahead in the history at this point. A typed address adds a new
  // entry above the list, and must neither bring the form back nor rebuild the list.
  location.hash = '#/pages/a/detail?id=9'
  await settle()
  expect(routes()).toEqual(['home', 'list', 'detail'])
  await goBack()
  expect(routes()).toEqual(['home', 'list'])
  expect(app.find<HTMLInputElement>('[name=list]').element.value).toBe('半句话')

  location.hash = '#//nowhere'
  await settle()
  // An unknown address that is typed opens a page with a notice, while openPage with an unknown
  // target opens nothing.
  expect(app.get('.page:not(.covered)').text()).toContain('页面不存在')
})

test('back from the only screen leads home', async () => {
  await relaunch('/pages/a/list')
  await goBack()
  expect(routes()).toEqual(['home'])
})

test('the address names the screen that is shown, however fast the user goes', async () => {
  for (const id of [1, 2, 3, 4]) {
    openPage(`/pages/a/detail?id=${id}`)
    // The steps follow one another without waiting, so some calls meet a stack that is still
    // moving. Which screen wins is left open; the check is only that the address and the top of
    // the stack agree.
    void goBack()
    openPage('/pages/a/list')
    openPage(`/pages/a/sub/form?id=${id}`)
    await settle()
    history.back()
    openPage('/pages/a/detail')
    void replacePage('/pages/a/list', { id })
    await settle()
    expect(location.hash).toBe(`#${getPages().at(-1)?.fullPath}`)
  }
})

test('without the network a screen opens with a notice, and another try fetches it alone', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  vi.spyOn(console, 'warn').mockReturnValue()
  openPage('/pages/a/sub/form')
  await settle()
  app.find<HTMLInputElement>('[name=form]').element.value = '半句话'
  network.isThere = false
  openPage('/pages/b/list')
  await settle()
  expect(app.get('[data-route="pages/b/list"]').text()).toContain('请检查网络')

  network.isThere = true
  // The button sits on the failed screen and loads that one again, so 'load list {}' appears in
  // the log only now.
  await app.get('.page-notice button').trigger('click')
  await settle()
  expect(log).toContain('load list {}')
  await goBack()
  // The typed text is still there, so the second try has not rebuilt the screen beneath, as
  // reloading the whole app would.
  expect(app.find<HTMLInputElement>('[name=form]').element.value).toBe('半句话')
})
