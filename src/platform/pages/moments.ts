import { inject, type InjectionKey, nextTick, onBeforeMount, onBeforeUnmount, onMounted, onScopeDispose } from 'vue'
import type { Query } from '../address'
import { type Moment, type Page, stack } from './openPages'

let shown: Page | undefined

export function run(page: Page | undefined, moment: Moment) {
  for (const hook of [...(page?.hooks[moment] ?? [])]) hook()
}

/** Tells the pages which of them is on screen now; a page that is still loading hears it when it is mounted. */
export async function announce() {
  const top = stack.at(-1)
  if (top === shown) return
  run(shown, 'hide')
  await nextTick()
  shown = top
  run(top, 'show')
}

export function reachedBottom(page: Page) {
  run(page, 'reachBottom')
}

export const pageKey: InjectionKey<Page> = Symbol('page')

/** While a page is set up: the page that this component stands on. */
export function usePage(): Page {
  const page = inject(pageKey, undefined)
  if (!page) throw new Error('Only a component that is being set up can ask for its page.')
  return page
}

export function onMoment(page: Page, moment: Moment, handler: () => void) {
  page.hooks[moment].add(handler)
  onScopeDispose(() => page.hooks[moment].delete(handler))
}

export function onLoad(handler: (query: Query) => void) {
  const { query } = usePage()
  onBeforeMount(() => handler(query))
}

/** Runs each time the page comes on screen, the first time included. */
export function onShow(handler: () => void) {
  const page = usePage()
  onMoment(page, 'show', handler)
  onMounted(() => page === shown && handler())
}

export const onHide = (handler: () => void) => onMoment(usePage(), 'hide', handler)
export const onReachBottom = (handler: () => void) => onMoment(usePage(), 'reachBottom', handler)
export const onUnload = onBeforeUnmount
