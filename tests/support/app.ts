import { mount } from '@vue/test-utils'
import { expect, vi } from 'vitest'
import { nextTick } from 'vue'
import { getPages, relaunch, startPages } from '@/platform/pages'
import PageStack from '@/platform/PageStack.vue'
import { Refusal } from '@/platform/refusal'

function errorHandler(reason: unknown) {
  if (!(reason instanceof Refusal)) throw reason
}

/** On a screen below another one, or behind another tab. */
export const isHidden = (element: Element) => Boolean(element.closest('.covered, [style*="display: none"]'))

/** The whole app in the test's document; screens open, answer taps and lead on as for the user. */
export async function startApp(onError = errorHandler) {
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      unobserve() {}
      disconnect() {}
    },
  )
  location.hash = '#/pages/index/release'
  mount(PageStack, {
    props: { appName: '试验' },
    global: { config: { errorHandler: onError } },
    attachTo: document.body,
  })
  await startPages({ entry: '/pages/login/roleSelect', home: '/pages/index/index' })

  const screen = () => document.querySelector<HTMLElement>('.page:not(.covered)')!
  const shown = (text: string) => vi.waitFor(() => expect(screen().textContent).toContain(text))

  return {
    screen,
    shown,
    route: () => getPages().at(-1)!.fullPath,
    async open(address: string, text: string) {
      await relaunch(address)
      await shown(text)
    },
    /** Taps the button with this text or label; one in a dialog comes before those of the screen. */
    tap(name: string) {
      const buttons = [...document.querySelectorAll('button')].filter((button) => !isHidden(button))
      const button = buttons.findLast(({ textContent, ariaLabel }) => [textContent.trim(), ariaLabel].includes(name))
      expect(button, `${name} in ${screen().textContent}`).toBeDefined()
      button!.click()
    },
    /** Turns the wheels that come up to this text, and confirms it. */
    async pick(text: string) {
      await vi.waitFor(() => {
        const options = [...screen().querySelectorAll('.van-picker-column__item')].filter((option) => !isHidden(option))
        const option = options.find(({ textContent }) => textContent.trim() === text) as HTMLElement
        option.click()
        option.closest('.van-picker')!.querySelector<HTMLElement>('.van-picker__confirm')!.click()
      })
    },
    /** Types into the field with this label and settles it; it keeps the focus. */
    async type(label: string, text: string) {
      const field = screen().querySelector<HTMLInputElement>(`[aria-label="${label}"]`)!
      field.value = text
      for (const event of ['input', 'change']) field.dispatchEvent(new Event(event))
      await nextTick()
      return field
    },
  }
}
