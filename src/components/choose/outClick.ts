import type { ObjectDirective, Ref } from 'vue'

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

/** For `outClick` of an open list: the tap closes it and goes on to what it hits, but opens no card. */
export const leaveList = (open: Ref<boolean>) => (event: MouseEvent) => {
  if (!open.value) return
  open.value = false
  if (!(event.target as Element).closest('[tabindex]:is([role=button], [role=link])')) return
  event.preventDefault()
  event.stopPropagation()
}
