import { hideToast, type ModalAnswer, showModal, showToast, startWaiting, type ToastOptions } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { changeUrl } from './UrlUtil'

type Answered = (answer: ModalAnswer) => void

/** A text stays longer the longer it is. */
function actualDuration(text: string) {
  return 50 * [...(text ?? '')].length + 1500
}

function toastWith(icon: ToastOptions['icon']) {
  return (title: string) => showToast({ title, icon, duration: actualDuration(title) })
}

export const Toast = {
  showToast: toastWith('none'),
  showSuccess: toastWith('success'),
  showError: toastWith('error'),
  hideToast,
  actualDuration,
}

export const Dialog = {
  showDialog(content: string) {
    void showModal({ content, showCancel: false })
  },
  showTwoBtnDialog(content: string, answered: Answered) {
    void showModal({ title: '温馨提示', content }).then(answered)
  },
  showEditDialog(title: string, placeholder: string, answered: Answered) {
    void showModal({ title, placeholder, editable: true }).then(answered)
  },
}

const shown: ReturnType<typeof startWaiting>[] = []

/** Each `hide` ends one `show`, and nobody else's wait. */
export const Loading = {
  show: (title?: string) => void shown.push(startWaiting(title)),
  hide: () => shown.pop()?.(),
}

export const $toast = Toast
export const $dialog = Dialog
export const $loading = Loading

/** Shows a text, or the text that a failure carries. */
export function $msg(value: unknown) {
  const { message, errMsg } = (value ?? {}) as { message?: unknown; errMsg?: unknown }
  const text = [value, message, errMsg].find((candidate) => typeof candidate === 'string' && candidate)
  if (text) showToast({ title: text as string })
}

/** Opens a screen by its route path, or by the short form below "/pages". */
export function $linkTo(path: string) {
  openPage(/^\/(pages|uni_modules)\//.test(path) ? path : changeUrl(path))
}
