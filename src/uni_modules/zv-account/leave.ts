import { forgetMember, startOver } from '@/utils/member'
import { pause } from '@/utils/pause'

/** Signs the member out; the message about it stays a moment. */
export async function leaveAccount() {
  forgetMember()
  const chats = import('@/platform/chat/database').then(({ forgetAll }) => forgetAll())
  await Promise.allSettled([chats, pause(1500)])
  await startOver()
}
