import { config } from '@/api/config'
import type { Path } from '@/api/path'
import type { ApiResponse } from '@/api/types'
import { feedback } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { request, type RequestData } from '@/platform/request'
import { onRefusal, Refusal } from '@/platform/refusal'
import { getStorage } from '@/platform/storage'
import { $msg } from './feedback'
import { acceptedReply, isEnvelope, needsSignIn, signInAgain } from './reply'
import { joinUrl } from './UrlUtil'

type Header = Record<string, string>

const NO_ANSWER = '服务器错误,请稍后重试'
/** Their callers tell the user about a refusal. */
const QUIET_PATHS = ['/member/sms-api/send', '/seaarea/fishingBoat-api/list']

/** What the phone is, in the back end's words. */
function deviceKind() {
  if (/iPhone|iPad|iPod/.test(navigator.userAgent)) return 'IOS'
  return /Android/.test(navigator.userAgent) ? 'Android' : 'PC'
}

interface Call {
  url: string
  method: string
  data: RequestData
  kind?: string
  token: string
  header?: Header
}

async function bodyOf({ url, method, data, kind, token, header }: Call) {
  const isForm = kind === 'query' || method === 'GET'
  const reply = await request({
    url,
    method,
    data,
    header: header ?? {
      'content-type': isForm ? 'application/x-www-form-urlencoded' : 'application/json',
      'X-Access-Token': token,
      'User-Device': deviceKind(),
    },
  }).catch(onRefusal((refusal) => (refusal.message = NO_ANSWER)))
  return reply.data
}

/** Asks the back end without a loading indicator; the kind "query" sends a form. Resolves with accepted replies only. */
export async function apiRequest<T = unknown>(
  path: Path<T>,
  data: RequestData = {},
  method: string,
  kind?: string,
  header?: Header,
  quiet = false,
): Promise<ApiResponse<T>> {
  const { page } = feedback
  const call = { url: joinUrl(config.url, path), method, data, kind, token: getStorage('token'), header }
  const envelope = (await bodyOf(call).catch(onRefusal((failure) => quiet || $msg(failure)))) as ApiResponse<T>
  const answer = acceptedReply<T>(envelope)
  if (answer) return answer
  if (needsSignIn(envelope)) signInAgain({ token: call.token, page }, openPage)
  else if (!quiet && !QUIET_PATHS.includes(path)) $msg(isEnvelope(envelope) ? envelope.message : NO_ANSWER)
  throw new Refusal(envelope)
}

/**
 * Asks an outside host; resolves with the body of any reply. The host is handed the user's token, so name only one that may
 * have it.
 */
export function thirdRequest(
  base: string,
  path: string,
  data: RequestData = {},
  method: string,
  kind?: string,
  header?: Header,
): Promise<unknown> {
  const token = getStorage('token') || config.fallbackToken
  return bodyOf({ url: joinUrl(base, path), method, data, kind, token, header })
}
