import { Refusal } from './refusal'

export type RequestData = Record<string, unknown> | unknown[] | undefined | null

export interface RequestCall {
  url: string
  method: string
  data?: RequestData
  header?: Record<string, string>
  timeout?: number
}

export interface Reply {
  statusCode: number
  header: Record<string, string>
  data: unknown
}

const DEFAULT_TIMEOUT = 60000

function encodeForm(data: RequestData) {
  const form = new URLSearchParams()
  for (const [key, value] of Object.entries(data ?? {})) {
    if (value === undefined || value === null) continue
    form.append(key, typeof value === 'object' ? JSON.stringify(value) : String(value))
  }
  return form.toString()
}

function bodyOf({ data, header = {} }: RequestCall) {
  if (data === undefined || data === null) return undefined
  const isForm = Object.entries(header).some(
    ([name, value]) => name.toLowerCase() === 'content-type' && value.includes('x-www-form-urlencoded'),
  )
  return isForm ? encodeForm(data) : JSON.stringify(data)
}

/**
 * What the back end leaves empty is missing, so that a reader's defaults stand in for it. Empty rows leave
 * a list of records; a list of numbers or texts keeps its places.
 */
function withoutNulls(_key: string, value: unknown) {
  const isRecords = Array.isArray(value) && value.some((item) => typeof item === 'object')
  return isRecords ? Object.values(value) : (value ?? undefined)
}

function parseBody(text: string): unknown {
  try {
    return JSON.parse(text, withoutNulls) ?? text
  } catch {
    return text
  }
}

/** Servers decode a path, and those before them may have done so already. */
function decodedWhole(path: string): string {
  const decoded = path.replace(/%([\da-f]{2})/gi, (_, code: string) => String.fromCharCode(parseInt(code, 16)))
  return decoded === path ? path : decodedWhole(decoded)
}

/** A value of somebody else's within an address must not lead the user's token to another path. */
const leadsElsewhere = (url: string) => /[\\/]\.\.([\\/]|$)/.test(decodedWhole(url.split(/[?#]/)[0]))

async function ask(url: string, question: RequestInit) {
  try {
    const response = await fetch(url, question)
    return { response, text: await response.text() }
  } catch (error) {
    throw new Refusal({ errMsg: `request:fail ${String(error)}` })
  }
}

/** Any status is a reply; the call is refused only when no answer came. */
export async function request(call: RequestCall): Promise<Reply> {
  if (leadsElsewhere(call.url)) throw new Refusal({ errMsg: 'request:fail unsafe path' })
  const method = call.method.toUpperCase()
  const query = method === 'GET' ? encodeForm(call.data) : ''
  const url = query ? call.url + (call.url.includes('?') ? '&' : '?') + query : call.url
  const { response, text } = await ask(url, {
    method,
    headers: call.header,
    body: method === 'GET' ? undefined : bodyOf(call),
    // Chrome holds a question back as long as the same one, asked by a screen that was left, may still fill its cache.
    cache: 'no-store',
    signal: AbortSignal.timeout(call.timeout ?? DEFAULT_TIMEOUT),
  })
  return { statusCode: response.status, header: Object.fromEntries(response.headers), data: parseBody(text) }
}

export interface UploadCall {
  url: string
  header?: Record<string, string>
  /** The file itself, or the local address of a chosen one. */
  file?: Blob
  filePath?: string
  name?: string
  fileType?: string
  timeout?: number
}

export interface UploadProgress {
  progress: number
}

async function fileOf({ file, filePath }: UploadCall) {
  return file ?? (await fetch(filePath ?? '')).blob()
}

export async function upload(
  call: UploadCall,
  onProgress?: (progress: UploadProgress) => void,
): Promise<{ statusCode: number; data: string }> {
  if (leadsElsewhere(call.url)) throw new Refusal({ errMsg: '上传失败' })
  const body = new FormData()
  const file = await fileOf(call).catch((): never => {
    throw new Refusal({ errMsg: '文件读取失败' })
  })
  body.append(call.name ?? 'file', file, file instanceof File ? file.name : `file.${file.type.split('/')[1] ?? 'bin'}`)
  if (call.fileType) body.append('fileType', call.fileType)

  return new Promise((resolve, reject) => {
    const xhr = new XMLHttpRequest()
    const begin = performance.now()
    const limit = call.timeout ?? DEFAULT_TIMEOUT
    const fail = (reason: string) => () => reject(new Refusal({ errMsg: reason }))
    xhr.open('POST', call.url)
    xhr.timeout = limit
    for (const [name, value] of Object.entries(call.header ?? {})) xhr.setRequestHeader(name, value)
    xhr.upload.onprogress = ({ loaded, total }) => {
      // A long video takes its time; only a standstill is too long.
      xhr.timeout = performance.now() - begin + limit
      onProgress?.({ progress: Math.round((loaded / total) * 100) })
    }
    xhr.onload = () => resolve({ statusCode: xhr.status, data: xhr.responseText })
    xhr.onerror = fail('上传失败，请检查网络')
    xhr.ontimeout = fail('上传超时，请重试')
    xhr.send(body)
  })
}
