import { $isZlb } from '@/api/config'
import type { ApiResponse } from '@/api/types'
import { getPages, interrupt, type openPage, type relaunch } from '@/platform/pages'
import { Refusal } from '@/platform/refusal'
import { getStorage } from '@/platform/storage'

/** Whether the back end has spoken at all; what stands between may answer with a page of its own, or with nothing. */
export function isEnvelope(body: unknown) {
  return typeof body === 'object' && body !== null && 'code' in body
}

/**
 * An answer that says yes. Some leave out whether all went well; one that denies it is a refusal, whatever its code says.
 */
export function acceptedReply<T>(body: unknown): ApiResponse<T> | undefined {
  const reply = body as ApiResponse<T> | null | undefined
  return Number(reply?.code) === 200 && reply!.success !== false ? { ...reply!, success: true } : undefined
}

/** Whether the back end wants a sign-in, or a new one: some of its services say so by a code, others by their text alone. */
export function needsSignIn(reply: unknown) {
  const { code, message } = (reply ?? {}) as Partial<ApiResponse>
  return [10000, 201].includes(Number(code)) || String(message).includes('Token')
}

/** What was asked for, or nothing where it was refused or never came. A fault of the program goes on to be heard. */
export async function ifAnswered<T>(question: Promise<T>): Promise<T | undefined> {
  try {
    return await question
  } catch (reason) {
    if (!(reason instanceof Refusal)) throw reason
  }
}

/** Has a fault of the program heard where the work goes on all the same. */
export const reportFault = (reason: unknown) => void Promise.reject(reason)

const logins = /\/(login\/roleSelect|(login|assignLogin)\w*)$/

export const isLogin = (route: string) => logins.test(route)

export interface Asker {
  token: string
  /** Where the user was when he asked. */
  page?: object
}

/** When the government-service host last answered who the user is; asked again at once it would do no better. */
let hostAnswered = -Infinity
export const noteHostAnswer = () => void (hostAnswered = Date.now())

/** Leads to the login, and back to where the user was if the host signs him in there. */
export const signInByHost = () => interrupt('/pages/login/roleSelect').emit('signInByHost')

/**
 * Leads to the login after the back end has refused a token. A late refusal neither throws out whoever has signed in
 * since nor disturbs the one who is about to; a login beneath the page that asked is one that he has left behind.
 */
export function signInAgain({ token, page }: Asker, open: typeof openPage | typeof relaunch) {
  const asked = getPages().findIndex((one) => one === page)
  const isSigningIn = getPages().some(({ route }, place) => place >= asked && isLogin(route))
  if (token !== getStorage('token') || isSigningIn) return
  if ($isZlb && !getStorage('ownLogin') && Date.now() - hostAnswered > 60_000) signInByHost()
  else void open('/pages/login/roleSelect')
}
