import type { ObjectDirective } from 'vue'

type OutClick = (event: MouseEvent) => void

const listeners = new WeakMap<HTMLElement, OutClick>()

/** Calls its function at every tap outside the element, also where the tap goes no further. */
export const outClick: ObjectDirective<HTMLElement, OutClick> = {
  mounted(element, binding) {
    const listener: OutClick = (event) => {
      if (!event.composedPath().includes(element)) binding.value(event)
    }
    listeners.set(element, listener)
    document.addEventListener('click', listener, true)
  },
  unmounted(element) {
    document.removeEventListener('click', listeners.get(element)!, true)
  },
}
