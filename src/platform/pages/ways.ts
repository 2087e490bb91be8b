import { onMounted, onScopeDispose, watch } from 'vue'
import type { QueryValue } from '../address'
import { usePage } from './moments'
import { openPage } from './navigation'
import type { Page } from './openPages'
import { onResults, takeResultsOf } from './visits'

/**
 * What a page is about. A record that was handed over counts by its id: the rest of it may have changed meanwhile. A map
 * for one plot is none for another.
 */
export const subjectOf = ({ query, opener, way }: Page) => [
  query,
  opener.told().map(([event, payload]) => [event, (payload as { id?: unknown } | undefined)?.id ?? payload]),
  way,
]

const names = new WeakMap<Page, Set<string>>()

/** While a page is set up: tells its equal parts from each other, in the same way after a reload. */
export function ownName(kind: string) {
  const page = usePage()
  const taken = names.get(page) ?? new Set()
  names.set(page, taken)
  let number = 0
  while (taken.has(`${kind} ${number}`)) number++
  const name = `${kind} ${number}`
  taken.add(name)
  onScopeDispose(() => taken.delete(name))
  return name
}

/** A part of a page that results change. */
interface Taker {
  /** Whether it holds what it shows first. */
  isReady(): boolean
  /** Runs before each result. */
  begin?(): void
}

const takers = new WeakMap<Page, Set<Taker>>()
const takersOf = (page: Page) => [...(takers.get(page) ?? [])]

/** While a page is set up: what other screens hand back waits until this part of the page is ready for it. */
export function takeResults(taker: Taker) {
  const page = usePage()
  const group = takers.get(page) ?? new Set()
  takers.set(page, group.add(taker))
  onScopeDispose(() => group.delete(taker))
}

type Listeners = Record<string, (result: never) => void>

/**
 * While a page is set up: the way to another screen, with what that one hands back. Where the phone has ended this page
 * beneath the other one, the result waits until it stands again, over a sign-in that has run out as well.
 */
export function wayTo(url: string, events: Listeners, kind = '') {
  const page = usePage()
  const way = JSON.stringify([ownName(`${page.route} ${url} ${kind}`), subjectOf(page)])

  const heard = Object.fromEntries(
    Object.entries(events).map(([event, listener]) => [
      event,
      (result: never) => {
        for (const taker of takersOf(page)) taker.begin?.()
        listener(result)
      },
    ]),
  )

  const isReady = () => takersOf(page).every((taker) => taker.isReady())

  function takeWaiting() {
    if (!isReady()) return
    for (const [event, result] of takeResultsOf(way)) heard[event]?.(result as never)
  }

  onMounted(() => {
    watch(isReady, takeWaiting, { immediate: true, flush: 'post' })
    onResults(takeWaiting)
  })

  return (query?: Record<string, QueryValue>) => openPage(url, { query, events: heard, way })
}
