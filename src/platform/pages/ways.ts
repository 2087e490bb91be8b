import { onMounted, onScopeDispose, watch } from 'vue'
import type { QueryValue } from '../address'
import type { Channel } from '../channel'
import { usePage } from './moments'
import { openPage } from './navigation'
import type { Page } from './openPages'
import { reopened } from './visits'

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
 * beneath the other one, the result waits until it stands again.
 */
export function wayTo(url: string, events: Listeners, kind = '') {
  const page = usePage()
  const way = ownName(`${page.route} ${url} ${kind}`)

  const heard = Object.entries(events).map(([event, listener]) => {
    function take(result: never) {
      for (const taker of takersOf(page)) taker.begin?.()
      listener(result)
    }
    return [event, take] as const
  })

  function listen(channel: Channel) {
    const stops = heard.map(([event, take]) => channel.on(event, take))
    return () => stops.forEach((stop) => stop())
  }

  onMounted(() => {
    const above = reopened.get(page.place + 1)
    if (above?.way !== way) return
    watch(
      () => takersOf(page).every(({ isReady }) => isReady()),
      (isReady, _, onCleanup) => isReady && onCleanup(listen(above.channel)),
      { immediate: true, flush: 'post' },
    )
  })

  return (query?: Record<string, QueryValue>) => openPage(url, { query, events: Object.fromEntries(heard), way })
}
