import { $toast } from '@/utils/feedback'
import { ifAnswered } from '@/utils/reply'

/** Tells how a command to a device ended; why it failed the HTTP client says a moment later. */
export async function carryOut(name: string, command: Promise<unknown>) {
  const isDone = Boolean(await ifAnswered(command.then(() => true)))
  if (isDone) $toast.showSuccess(`${name}成功`)
  else $toast.showError(`${name}失败`)
  return isDone
}
