import { onScopeDispose, shallowReactive, watch } from 'vue'

declare global {
  /** The system's own wish to close something, as the Escape key is; few browsers pass it on. */
  interface Window {
    CloseWatcher?: new () => { onclose: (() => void) | null; destroy(): void }
  }
}

/** Who hears of "back" before the page on screen does, the last one first. */
const layers = shallowReactive(new Set<() => void>())

export const countLayers = () => layers.size
export const closeLayer = () => [...layers].at(-1)?.()

/** While a page is set up: lets "back" call this function as long as something lies on top. */
export function hearBack(isOnTop: () => boolean, close: () => void) {
  let wish: InstanceType<NonNullable<Window['CloseWatcher']>> | undefined

  function expect() {
    layers.add(close)
    wish = window.CloseWatcher && new window.CloseWatcher()
    if (wish) wish.onclose = close
  }

  function forget() {
    layers.delete(close)
    wish?.destroy()
    wish = undefined
  }

  watch(isOnTop, (onTop) => (onTop ? expect() : forget()), { immediate: true, flush: 'sync' })
  onScopeDispose(forget)
}

/** Names what a tap beside a sheet does. */
export const besideSheet: object = { 'aria-label': '关闭' }
