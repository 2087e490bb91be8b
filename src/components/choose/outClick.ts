import type { ObjectDirective } from 'vue'

type OutClick = (event: MouseEvent) => void

const listeners = new WeakMap<HTMLElement, OutClick>()

/** An iPhone makes no click of a tap on plain ground, unless something within the page's body listens for it. */
const ground = () => document.querySelector('#app') ?? document

/** Calls its function at every tap outside the element, also where the tap goes no further. */
export const outClick: ObjectDirective<HTMLElement, OutClick> = {
  mounted(element, binding) {
    const listener: OutClick = (event) => {
      if (!event.composedPath().includes(element)) binding.value(event)
    }
    listeners.set(element, listener)
    ground().addEventListener('click', listener as EventListener, true)
  },
  unmounted(element) {
    ground().removeEventListener('click', listeners.get(element) as EventListener, true)
  },
}
