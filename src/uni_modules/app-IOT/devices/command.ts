import { $toast } from '@/utils/feedback'

/** Tells how a command to a device ended; why it failed the HTTP client says a moment later. */
export async function carryOut(name: string, command: Promise<unknown>) {
  const isDone = await command.then(
    () => true,
    () => false,
  )
  if (isDone) $toast.showSuccess(`${name}成功`)
  else $toast.showError(`${name}失败`)
  return isDone
}
