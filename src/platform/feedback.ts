import { shallowReactive } from 'vue'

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

/** What floats above the pages at this moment; `FeedbackHost` draws it. */
export const feedback = shallowReactive({
  toast: undefined as ToastOptions | undefined,
  loading: undefined as string | undefined,
  modal: undefined as OpenModal | undefined,
  actionSheet: undefined as OpenActionSheet | undefined,
  preview: undefined as PreviewOptions | undefined,
})

let toastTimer: ReturnType<typeof setTimeout> | undefined

export function showToast(options: ToastOptions) {
  clearTimeout(toastTimer)
  feedback.toast = options
  toastTimer = setTimeout(hideToast, options.duration ?? 1500)
}

export function hideToast() {
  feedback.toast = undefined
}

/** One mask for the whole app: showing it again replaces its text. */
export function showLoading(title = '加载中') {
  feedback.loading = title
}

export function hideLoading() {
  feedback.loading = undefined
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
