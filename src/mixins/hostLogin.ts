import { startWaiting } from '@/platform/feedback'
import { getStorage } from '@/platform/storage'
import { askMember } from '@/utils/member'
import { ifAnswered } from '@/utils/reply'
import { elderMode } from './elderMode'

let login: Promise<void> | undefined

async function signIn() {
  const { styleStored, zlbLogin } = await import('@/utils/hostBridge')
  await Promise.all([getStorage('ownLogin') || zlbLogin().catch(console.log), styleStored()])
  // The start was too early for it.
  elderMode()
}

/** Lets the page on screen wait while the government-service host says who the user is. */
export async function afterHostLogin() {
  const answered = login && startWaiting('登录中...')
  await login
  answered?.()
}

/** Whether the host has signed the user in once more. */
export async function signedInByHost() {
  try {
    const { zlbLogin } = await import('@/utils/hostBridge')
    await zlbLogin()
    // The screen to which he comes back may know him only from there.
    if (!getStorage('userInfo')) await ifAnswered(askMember({ quiet: true }))
    return true
  } catch (reason) {
    console.log(reason)
    return false
  }
}

/** Takes over the user and his type size from that host; whoever has signed in by himself stays who he is. */
export function hostLogin() {
  login = signIn().catch(console.log)
  return afterHostLogin()
}
