import { expect, vi } from 'vitest'
import { feedback, hideToast } from '@/platform/feedback'
import { isHidden, type startApp } from './app'

/** Stands for the file that the test's phone offers. */
export const upload = Symbol('a file of the phone')
/** Stands for the place that the test's map offers. */
export const mapped = Symbol('a place on the map')

/** Fills in the form on screen by the titles of its rows. */
export function formRows(app: Awaited<ReturnType<typeof startApp>>) {
  /** The last row with this title. */
  function row(title: string) {
    const rows = [...app.screen().querySelectorAll('.frame')].filter((frame) => !isHidden(frame))
    return rows.findLast((frame) =>
      frame.querySelector('.left')!.textContent.trim().replace(/^\*/, '').startsWith(title),
    )!
  }

  const control = (title: string, selector: string) => row(title).querySelector<HTMLInputElement>(selector)

  async function choose(title: string, text: string) {
    control(title, '.pick-field')!.click()
    await vi.waitFor(() => {
      const options = [...row(title).querySelectorAll<HTMLElement>('.van-picker-column__item')]
      options.find((option) => option.textContent.trim() === text)!.click()
    })
    control(title, '.van-picker__confirm')!.click()
    await vi.waitFor(() => expect(control(title, '.pick-field')!.textContent).toContain(text))
  }

  /** A list that drops down, or wheels where the other columns stay as they are. */
  async function select(title: string, text: string) {
    control(title, '.select button')!.click()
    await vi.waitFor(() => {
      const options = [...row(title).querySelectorAll<HTMLElement>('.van-picker-column__item, .list button')]
      options.find((option) => option.textContent.trim() === text)!.click()
    })
    control(title, '.van-picker__confirm')?.click()
    await vi.waitFor(() => expect(control(title, '.select button')!.textContent).toContain(text))
  }

  function type(title: string, text: string) {
    const field = control(title, 'input, textarea')!
    field.value = text
    for (const event of ['input', 'change', 'blur']) field.dispatchEvent(new Event(event))
  }

  /** Gives a field its value in the way of its control. */
  async function fill(title: string, value: string | symbol) {
    if (value === upload) {
      control(title, '[aria-label=添加]')!.click()
      await vi.waitFor(() => expect(control(title, '[aria-label=删除]')).not.toBeNull())
    } else if (typeof value === 'symbol') {
      control(title, '[aria-label=在地图上选择]')!.click()
      await vi.waitFor(() => expect(control(title, '.empty')).toBeNull())
    } else if (control(title, '.select')) {
      await select(title, value)
    } else if (control(title, '.pick-field')) {
      await choose(title, value)
    } else if (control(title, '.choice-boxes')) {
      const boxes = [...row(title).querySelectorAll('button')]
      boxes.find((box) => box.textContent.trim() === value)!.click()
    } else {
      type(title, value)
    }
  }

  /** What the user reads after a tap on the button. */
  async function save(button: string) {
    hideToast()
    app.tap(button)
    await vi.waitFor(() => expect(feedback.toast).toBeDefined())
    return feedback.toast!.title
  }

  return { row, control, choose, type, fill, save }
}
