import { config } from '@/api/config'
import { isChange, type Path } from '@/api/path'
import type { ApiResponse } from '@/api/types'
import { feedback, startWaiting } from '@/platform/feedback'
import { relaunch } from '@/platform/pages'
import {
  type Reply,
  request,
  type RequestCall,
  type RequestData,
  upload,
  type UploadCall,
  type UploadProgress,
} from '@/platform/request'
import { onRefusal, Refusal } from '@/platform/refusal'
import { getStorage } from '@/platform/storage'
import { Toast } from './feedback'
import { acceptedReply, type Asker, isEnvelope, needsSignIn, signInAgain } from './reply'
import { joinUrl } from './UrlUtil'

export interface RequestOptions {
  showLoading?: boolean
  showError?: boolean
  /** Tells the user of no failure at all, for work that goes on without the answer. */
  quiet?: boolean
  formData?: boolean
  rawData?: boolean
  timeout?: number
  /** Keeps the user's token from a service of others. */
  anonymous?: boolean
}

type Header = Record<string, string> | null

/** What the user reads when nothing came that could be understood. */
export const NO_ANSWER = '请求失败, 请稍后重试'
const UPLOAD_FAILED = '上传失败，请稍后重试'

const DEFAULTS: RequestOptions = {
  showLoading: true,
  showError: true,
  formData: false,
  rawData: false,
  timeout: 30000,
}

function statusMessage(status: number) {
  if (status >= 500) return '服务器出错，请稍后重试'
  return status >= 400 ? '请求的资源不存在' : undefined
}

let untold: ReturnType<typeof setTimeout> | undefined
/** The failure that the user was told last. */
let told: typeof feedback.toast

function tell(message: string) {
  Toast.showToast(message)
  told = feedback.toast
}

function showLater(message: unknown) {
  if (typeof message === 'string' && message) untold = setTimeout(tell, 400, message)
}

/** Who tries again is told of the new try alone. */
function forgetFailure() {
  clearTimeout(untold)
  if (feedback.toast === told) Toast.hideToast()
}

/** Changes on their way, and the one answer for all who ask for the same: a second tap, or who goes back and tries again. */
const underWay = new Map<string, Promise<Reply>>()

function sendOnce(call: RequestCall) {
  const change = JSON.stringify(call)
  const answer = underWay.get(change) ?? request(call).finally(() => underWay.delete(change))
  underWay.set(change, answer)
  return answer
}

let taken = 0

/** Grows with each change that the back end has taken: what was sent before the newest may have been undone by it. */
export const changesMade = () => taken

export class HTTP {
  private constructor(
    private baseURL: string,
    private defaultConfig: RequestOptions,
  ) {}

  static create(baseURL: string, options = DEFAULTS) {
    return new HTTP(baseURL, options)
  }

  get<T = unknown>(url: Path<T>, data?: RequestData, header?: Header, options?: RequestOptions) {
    return this.request<T>('GET', url, data, header, options)
  }

  post<T = unknown>(url: Path<T>, data?: RequestData, header?: Header, options?: RequestOptions) {
    return this.request<T>('POST', url, data, header, options)
  }

  put<T = unknown>(url: Path<T>, data?: RequestData, header?: Header, options?: RequestOptions) {
    return this.request<T>('PUT', url, data, header, options)
  }

  delete<T = unknown>(url: Path<T>, data?: RequestData, header?: Header, options?: RequestOptions) {
    return this.request<T>('DELETE', url, data, header, options)
  }

  /** With `rawData` the answer is the body as it came. */
  async request<T>(
    method: string,
    url: Path<T>,
    data?: RequestData,
    header?: Header,
    options?: RequestOptions | null,
  ): Promise<ApiResponse<T>> {
    const { showLoading, showError, quiet, formData, rawData, timeout, anonymous } = {
      ...this.defaultConfig,
      ...options,
    }
    const changes = isChange(method, url)
    const token = anonymous ? '' : getStorage('token')
    const { page } = feedback
    const answered = showLoading && startWaiting()
    if (showLoading && changes) forgetFailure()
    try {
      const reply = await (changes ? sendOnce : request)({
        method,
        url: joinUrl(this.baseURL, url),
        data,
        timeout,
        header: {
          'content-type': formData ? 'application/x-www-form-urlencoded' : 'application/json',
          'User-Channel': 'H5',
          ...(token && { Authorization: token, 'X-Access-Token': token }),
          ...header,
        },
      }).catch(onRefusal(({ message }) => quiet || showLater(message || NO_ANSWER)))
      const answer = settle<T>(reply, { token, page }, { showError, quiet, rawData })
      if (changes) taken++
      return answer
    } finally {
      if (answered) answered(200)
    }
  }

  /** The address under which the back end keeps the file from now on. */
  async uploadFile(
    /** The file itself, or its local address. */
    file: Blob | string,
    url = '/upload',
    options?: RequestOptions | null,
    extras?: Partial<UploadCall>,
    onProgress?: (progress: UploadProgress) => void,
  ): Promise<string> {
    const { showLoading, showError, rawData } = { ...this.defaultConfig, ...options }
    const path = url === '/upload' && !this.baseURL.includes(config.uploadMark) ? '/sys/common/upload' : url
    const token = getStorage('token')
    const { page } = feedback
    const answered = showLoading && startWaiting('上传中...')
    try {
      const { statusCode, data } = await upload(
        {
          url: path.startsWith('http') ? path : joinUrl(this.baseURL, path),
          header: token ? { 'X-Access-Token': token } : {},
          ...(typeof file === 'string' ? { filePath: file } : { file }),
          name: 'file',
          ...extras,
        },
        onProgress,
      ).catch(onRefusal(({ errMsg = '' }) => Toast.showToast(errMsg)))
      const refusal = statusCode === 413 ? '文件大小超出服务器限制' : statusMessage(statusCode)
      if (refusal) {
        Toast.showToast(refusal)
        throw new ServerFault(data)
      }
      return rawData ? data : storedAddress(data, { token, page }, showError)
    } finally {
      if (answered) answered()
    }
  }

  showToast(text: string) {
    Toast.showToast(text)
  }
}

/** The server itself has failed: by its HTTP status, or by an answer that can't be read. */
export class ServerFault extends Refusal {}

/** Sorts a reply into success and failure, and tells the user about a failure. */
function settle<T>({ statusCode, data: body }: Reply, asker: Asker, { showError, quiet, rawData }: RequestOptions) {
  const refusal = statusMessage(statusCode)
  if (refusal) {
    if (!quiet) tell(refusal)
    throw new ServerFault(body)
  }
  if (rawData) return body as ApiResponse<T>
  const answer = acceptedReply<T>(body)
  if (answer) return answer
  if (needsSignIn(body)) signInAgain(asker, relaunch)
  else if (!quiet && !isEnvelope(body)) showLater(NO_ANSWER)
  else if (!quiet && showError) showLater((body as ApiResponse).message)
  if (typeof body === 'string') console.warn('The back end answered with a text; is its address right?', config.url)
  throw typeof body === 'string' ? new ServerFault(body) : new Refusal(body)
}

function storedAddress(text: string, asker: Asker, showError?: boolean) {
  const reply = parseReply(text)
  const accepted = ['0', '200'].includes(String(reply.code))
  const address = reply.result?.absolutePath
  if (accepted && address) return address
  const message = accepted ? UPLOAD_FAILED : reply.message
  if (!accepted && needsSignIn(reply)) signInAgain(asker, relaunch)
  else if (showError && message) Toast.showToast(message)
  throw new Refusal(reply)
}

function parseReply(text: string): Partial<ApiResponse<{ absolutePath?: string }>> {
  try {
    return (JSON.parse(text) as ApiResponse<{ absolutePath?: string }> | null) ?? {}
  } catch {
    return { message: UPLOAD_FAILED }
  }
}

export const $http = HTTP.create(config.url)
