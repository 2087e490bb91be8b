/*
 * Turns a request into an answer without a server. The address is split first, and a fault may
 * then delay, withhold or replace the answer; otherwise the input is read, a handler is found, the
 * reviews run, and the result goes into an envelope or out as a file. Each back end has one store
 * and one list of faults, shared by its requests, while every handler gets a call object of its
 * own request. What is thrown on the way to the result becomes an answer too.
 */
import type { ApiResponse } from '@/api/types'
import { areas, reviews } from './areas'
import { type BackendRequest, type BackendResponse, type Call, Content, notSignedIn, Refusal, Told } from './call'
import { type Fault, Faults } from './faults'
import { readInput, splitAddress } from './input'
import { type Person, personOf, signIn } from './people'
import { Store } from './store'

export { attachChat } from './chat'
export { attachSpeech } from './speech'
export type { BackendRequest }

/** Where faults are added, listed and taken back. */
const FAULTS = 'development/faults'

export type Backend = ReturnType<typeof createBackend>

/** The back end without a server around it: takes a request, gives the answer. */
export function createBackend() {
  const store = new Store()
  const rows: Call['rows'] = (sample) => store.rows(sample)
  const faults = new Faults()

  async function handle(request: BackendRequest): Promise<BackendResponse> {
    const { path, query } = splitAddress(request)
    // The faults' own path is exempt, or a fault on "*" would also catch the request that takes it
    // back. Taking a fault uses up one of its `times`, even if it only delays.
    const fault = path === FAULTS ? undefined : faults.take(path)
    if (fault?.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay))
    if (fault?.silent) return new Promise(() => {})
    return (fault && faultyAnswer(fault)) ?? answer(request, path, query)
  }

  async function answer(request: BackendRequest, path: string, query: Record<string, string>) {
    try {
      const input = await readInput(request, query)
      if (path === FAULTS) return envelope(200, '', changeFaults(request.method, input as Fault))
      const { handler, rest } = findHandler(request.method, path)
      // The reviews come before the handler, so what they change in the rows already shows in this
      // answer.
      for (const review of reviews) review(rows)
      const result = await handler(input, callOf(request, rest))
      if (result instanceof Content) return contentAnswer(result, request)
      return result instanceof Told ? envelope(200, result.message, result.result) : envelope(200, '操作成功', result)
    } catch (error) {
      if (error instanceof Refusal) return envelope(error.code, error.message, null, error.status)
      console.error(`[后台] ${request.method} ${path}`, error)
      return envelope(500, '服务器内部错误', null, 500)
    }
  }

  function callOf(request: BackendRequest, rest: string): Call {
    return {
      request,
      rest,
      rows,
      get person() {
        return personOf(request.headers?.['x-access-token'], rows)
      },
      // Read only when a handler asks for it, so operations for guests work without a token.
      // Taking `me` out of the call in a parameter list is already such a reading and refuses a
      // guest before the handler's first line.
      get me(): Person {
        if (this.person) return this.person
        throw notSignedIn(request.headers?.['x-access-token'] ? 'Token失效，请重新登录' : 'Token缺失，请先登录')
      },
    }
  }

  // Any other method changes nothing and just lists the faults. One posted without a path applies
  // to every path.
  function changeFaults(method: string, { path = '*', ...fault }: Fault & { path?: string }) {
    if (method === 'DELETE') faults.list = []
    if (method === 'POST') faults.add(path, fault)
    return faults.list
  }

  return {
    handle,
    /** Makes the paths that match the pattern answer out of the ordinary. */
    fault: (path: string, fault: Fault) => faults.add(path, fault),
    /** Signs a sample person in by phone number and gives the token. */
    signIn: (phone: string) => signIn(phone, rows),
    /** The present rows of a table, which is named by its sample rows. */
    rows,
  }
}

function findHandler(method: string, path: string) {
  const name = `${method === 'HEAD' ? 'GET' : method} ${path}`
  if (Object.hasOwn(areas, name)) return { handler: areas[name], rest: '' }
  const open = Object.keys(areas).find((key) => key.endsWith('*') && name.startsWith(key.slice(0, -1)))
  if (open) return { handler: areas[open], rest: name.slice(open.length - 1) }
  console.warn(`[后台] 接口不存在：${name}`)
  throw new Refusal(`接口不存在：${name}`, 404)
}

/**
 * The order decides: a result goes before a body, and a body before code and message. `in` lets a
 * result of null count as well. A fault with only a delay gives undefined, upon which `handle`
 * goes on to the usual answer; { status: 404 } gives code 500 under HTTP status 404.
 */
function faultyAnswer(fault: Fault): BackendResponse | undefined {
  const { code, message, status, body } = fault
  if ('result' in fault) return envelope(200, '操作成功', fault.result)
  if (typeof body === 'string') return { status: status ?? 200, headers: { 'content-type': 'text/html' }, body }
  if (body !== undefined) return jsonAnswer(body, status)
  if (code === undefined && message === undefined && status === undefined) return undefined
  return envelope(code ?? 500, message ?? '操作失败', null, status)
}

/**
 * The code stands in the body, apart from the HTTP status, which stays 200 unless one is given. An
 * undefined result becomes null, since JSON would drop the field.
 */
function envelope(code: number, message: string, result: unknown, status = 200): BackendResponse {
  const body: ApiResponse = { success: code === 200, code, message, result: result ?? null, timestamp: Date.now() }
  return jsonAnswer(body, status)
}

function jsonAnswer(body: unknown, status = 200): BackendResponse {
  return {
    status,
    headers: { 'content-type': 'application/json; charset=utf-8', 'cache-control': 'no-store' },
    body: JSON.stringify(body),
  }
}

/** Gives a file whole, or the part a player asks for. */
function contentAnswer({ type, body, isDownload }: Content, { headers = {} }: BackendRequest): BackendResponse {
  const common = {
    'content-type': type,
    'x-content-type-options': 'nosniff',
    'access-control-allow-origin': '*',
    'accept-ranges': 'bytes',
    ...(isDownload && { 'content-disposition': 'attachment' }),
  }
  // Only one range with a start is understood; "bytes=-500" gets the whole file.
  const range = /^bytes=(\d+)-(\d*)$/.exec(headers.range ?? '')
  if (!range || typeof body === 'string') return { status: 200, headers: common, body }
  const start = Number(range[1])
  // Both ends are included: of 1000 bytes, "bytes=0-" ends at 999, and "bytes=0-1" gives two
  // bytes.
  const end = Math.min(range[2] ? Number(range[2]) : Infinity, body.length - 1)
  return {
    status: 206,
    headers: { ...common, 'content-range': `bytes ${start}-${end}/${body.length}` },
    body: body.subarray(start, end + 1),
  }
}
