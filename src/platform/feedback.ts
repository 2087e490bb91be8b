import { shallowReactive } from 'vue'
import { Refusal } from './refusal'

export interface ToastOptions {
  title: string
  icon?: 'none' | 'success' | 'error'
  duration?: number
}

export interface ModalOptions {
  title?: string
  content?: string
  /** Lets the user type a text, which comes back as `content`. */
  editable?: boolean
  placeholder?: string
  showCancel?: boolean
  confirmText?: string
  confirmColor?: string
  cancelText?: string
}

export interface ModalAnswer {
  confirm: boolean
  cancel: boolean
  content?: string
}

export interface PreviewOptions {
  urls: string[]
  /** Position of the picture to begin with. */
  current?: number
  loop?: boolean
  /** How the user sees which picture it is: "2 / 5" or a row of dots. */
  indicator?: 'number' | 'dots'
}

interface OpenModal extends ModalOptions {
  answer: (answer: ModalAnswer) => void
}

interface OpenActionSheet {
  items: string[]
  choose: (index: number | undefined) => void
}

/** A page that waits for an answer takes no taps meanwhile. */
interface Wait {
  title: string
  page: object | undefined
  isOver: boolean
}

const waits = shallowReactive(new Set<Wait>())

/** What floats above the pages at this moment; `FeedbackHost` draws it. */
export const feedback = shallowReactive({
  /** The page on screen. */
  page: undefined as object | undefined,
  /** What it waits for; the other pages wait for themselves. */
  get loading() {
    return waitsOnScreen().at(-1)?.title
  },
  get isAnswered() {
    return waitsOnScreen().every(({ isOver }) => isOver)
  },
  toast: undefined as ToastOptions | undefined,
  modal: undefined as OpenModal | undefined,
  actionSheet: undefined as OpenActionSheet | undefined,
  preview: undefined as PreviewOptions | undefined,
})

const waitsOnScreen = () => [...waits].filter(({ page }) => page === feedback.page)

let toastTimer: ReturnType<typeof setTimeout> | undefined

export function showToast(options: ToastOptions) {
  clearTimeout(toastTimer)
  feedback.toast = options
  toastTimer = setTimeout(hideToast, options.duration ?? 1500)
}

export function hideToast() {
  feedback.toast = undefined
}

/** What was asked for, or nothing: the page that asked says why then, and no other to which the user has gone on. */
export async function orNotice<T>(question: Promise<T>, notice?: string): Promise<T | undefined> {
  const { page } = feedback
  try {
    return await question
  } catch (reason) {
    if (!(reason instanceof Refusal)) throw reason
    if (feedback.page === page) showToast({ title: notice ?? reason.errMsg ?? reason.message, duration: 3000 })
  }
}

/**
 * Lets the page on screen wait: it takes no taps until the result is called. The notice may stay longer, so that it doesn't
 * flicker between questions that follow one another.
 */
export function startWaiting(title = '加载中') {
  const wait: Wait = shallowReactive({ title, page: feedback.page, isOver: false })
  waits.add(wait)
  return (longer = 0) => {
    wait.isOver = true
    if (longer) setTimeout(() => waits.delete(wait), longer)
    else waits.delete(wait)
  }
}

export function showModal(options: ModalOptions): Promise<ModalAnswer> {
  feedback.modal?.answer({ confirm: false, cancel: false })
  return new Promise((resolve) => {
    feedback.modal = {
      ...options,
      answer(answer) {
        feedback.modal = undefined
        resolve(answer)
      },
    }
  })
}

/** The index of the chosen item, or nothing when the user closed the sheet. */
export function showActionSheet(items: string[]): Promise<number | undefined> {
  feedback.actionSheet?.choose(undefined)
  return new Promise((resolve) => {
    feedback.actionSheet = {
      items,
      choose(index) {
        feedback.actionSheet = undefined
        resolve(index)
      },
    }
  })
}

export function dismissDialogs() {
  feedback.modal?.answer({ confirm: false, cancel: false })
  feedback.actionSheet?.choose(undefined)
  feedback.preview = undefined
}
