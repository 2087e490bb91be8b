import { showModal } from '@/platform/feedback'
import { closePage, goBack, isOnScreen, onBack, usePage } from '@/platform/pages'

/** A wrong tap on the way back must not cost the user what he has written. */
export function askBeforeLeaving(hasWritten: () => boolean, isUnderWay = () => false) {
  const page = usePage()
  onBack(async () => {
    const isPublishing = isUnderWay()
    const danger = isPublishing ? '内容正在发布，若未成功，离开后将丢失' : '内容尚未发布，离开后将丢失'
    const isAtRisk = isPublishing || hasWritten()
    if (isAtRisk && !(await showModal({ title: '提示', content: `${danger}，\n确定离开吗？` })).confirm) return
    // What is on its way leaves nothing to do in the step before it.
    if (isPublishing && isOnScreen(page)) await goBack(2)
    else await closePage(page)
  })
}
