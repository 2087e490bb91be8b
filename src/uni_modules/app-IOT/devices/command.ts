import { onRefusal } from '@/platform/refusal'
import { $toast } from '@/utils/feedback'

/** Tells how a command to a device ended; why it failed the HTTP client says a moment later. */
export async function carryOut<T>(name: string, command: Promise<T>) {
  const answer = await command.catch(onRefusal(() => $toast.showError(`${name}失败`)))
  $toast.showSuccess(`${name}成功`)
  return answer
}
