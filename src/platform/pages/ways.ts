import { inject, type InjectionKey, onMounted, onScopeDispose, provide, watch } from 'vue'
import type { QueryValue } from '../address'
import { usePage } from './moments'
import { openPage } from './navigation'
import type { Page } from './openPages'
import { placeOf } from './place'
import { onResults, takeResultsOf } from './results'

const partKey: InjectionKey<string> = Symbol('part')

/** While a part of a page is set up: the name by which what belongs to it is found again after a reload. */
export const partName = () => inject(partKey, '')

/** Names this part for all that stands below it. */
export const namePart = (name: string) => provide(partKey, `${partName()}/${name}`)

const parts = new WeakMap<Page, Set<() => boolean>>()

/** While a page is set up: what other screens hand back waits until this part of the page holds what it shows first. */
export function takeResults(isReady: () => boolean) {
  const page = usePage()
  const group = parts.get(page) ?? new Set()
  parts.set(page, group.add(isReady))
  onScopeDispose(() => group.delete(isReady))
}

type Listeners = Record<string, (result: never) => void>

/**
 * While a page is set up: the way to another screen, with what that one hands back. Where the phone has ended this page
 * beneath the other one, the result waits until it stands again, over a sign-in that has run out as well. A part with
 * several ways to the same screen names each.
 */
export function wayTo(url: string, events: Listeners, name = '') {
  const page = usePage()
  const way = { from: placeOf(page), name: `${partName()} ${url} ${name}` }
  const isReady = () => [...(parts.get(page) ?? [])].every((isReady) => isReady())

  function takeWaiting() {
    if (!isReady()) return
    for (const [event, result] of takeResultsOf(way)) events[event]?.(result as never)
  }

  onMounted(() => {
    watch(isReady, takeWaiting, { immediate: true, flush: 'post' })
    onResults(way, takeWaiting)
  })

  return (query?: Record<string, QueryValue>) => openPage(url, { query, events, way })
}
