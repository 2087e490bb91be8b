import { type Component, computed, ref, shallowReactive, shallowRef, watch } from 'vue'
import type { Query } from '../address'
import type { Opener } from '../channel'
import { feedback } from '../feedback'
import type { ShownRoute } from '../routes'

export type Moment = 'show' | 'hide' | 'reachBottom' | 'back'

/** How a page leads to another: what it is itself, and what it calls the way; see `wayTo`. */
export interface Way {
  from: string
  name: string
}

export interface Page {
  readonly id: number
  /** The page's path without a leading "/". */
  readonly route: string
  readonly fullPath: string
  readonly query: Query
  readonly frame: ShownRoute['frame']
  /** Speaks to the screen that opened this one. */
  readonly opener: Opener
  /** The page that listens to what this one reports back. */
  readonly listener?: Page
  /** How that page led here. */
  readonly way?: Way
  readonly load: () => Promise<Component>
  readonly hooks: Record<Moment, Set<() => void>>
  title: string
  /** Classes of the page's content; see `leaveRoom`. */
  readonly rooms: string[]
  /** Those of them that stay free while the page waits. */
  readonly waysOut: string[]
  /** The place of its entry in the browser's history. */
  place: number
  /** Whether a touch has just opened it, so that no browser takes its entry for a trap. */
  isTouched?: boolean
}

/** Who opened a page, and who listens to it. */
export type Asked = Partial<Pick<Page, 'opener' | 'listener' | 'way'>>

/** Open pages, the last one on screen. */
export const stack = shallowReactive<Page[]>([])
/** Tab pages that wait, as the user left them, while another tab is open. */
export const parkedTabs = shallowReactive<Page[]>([])

/** Where the user goes back to while the browser is still on its way there. */
export const destination = shallowRef<Page>()

/** How often something else has come to lie under the user's thumb. */
export const sceneChanges = ref(0)
export const topPage = computed(() => destination.value ?? stack.at(-1))
watch(
  topPage,
  (page) => {
    feedback.page = page
    sceneChanges.value++
  },
  { flush: 'sync' },
)
/** Every living page in the order of its opening, so that no element ever moves. */
export const livingPages = computed(() => [...parkedTabs, ...stack].sort((a, b) => a.id - b.id))

export function getPages(): readonly Page[] {
  return stack
}

/** Whether the user is still on this page: an answer that comes after he has left it leads him nowhere. */
export const isOnScreen = (page?: Page) => page === topPage.value

/** A title often comes with an answer, where it may be missing. */
export function setTitle(title?: string, page = topPage.value) {
  if (page) page.title = String(title ?? '')
}
