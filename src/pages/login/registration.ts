import type { FormDescription } from '@/components/describe'
import { isOnScreen, replacePage, usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'

/** What the registrations have in common: an administrator reviews them. */
export function registration(): Pick<FormDescription, 'stacked' | 'action' | 'warn' | 'finish'> {
  const page = usePage()
  return {
    stacked: true,
    action: '提交审核',
    warn: $toast.showToast,
    finish: () =>
      void (isOnScreen(page) ? replacePage('/pages/login/registerWait') : $toast.showToast('提交成功，等待管理员审核')),
  }
}

/** Beside the phone number of whoever registers. */
export const loginNote = '(审核通过后作为登录方式)'
