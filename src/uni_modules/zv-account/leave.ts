import { forgetMember, startOver } from '@/utils/member'

/** Signs the member out; the message about it stays a moment. */
export async function leaveAccount() {
  forgetMember()
  const chats = import('@/platform/chat/database').then(({ forgetAll }) => forgetAll())
  await Promise.allSettled([chats, new Promise((resolve) => setTimeout(resolve, 1500))])
  await startOver()
}
