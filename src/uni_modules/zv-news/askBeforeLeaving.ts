import { showModal } from '@/platform/feedback'
import { closePage, onBack, usePage } from '@/platform/pages'

/** A wrong tap on the way back must not cost the user what he has written. */
export function askBeforeLeaving(hasWritten: () => boolean) {
  const page = usePage()
  onBack(async () => {
    const answer =
      hasWritten() && (await showModal({ title: '提示', content: '内容尚未发布，离开后将丢失，\n确定离开吗？' }))
    if (!answer || answer.confirm) await closePage(page)
  })
}
