import { afterEach, beforeEach } from 'vitest'
import { type Backend, type BackendRequest, createBackend } from '../../backend'
import { matches } from '../../backend/faults'
import { readInput, splitAddress } from '../../backend/input'
import { settled } from './settled'

const root = '/api'

export interface Received {
  method: string
  /** Without the leading "/". */
  path: string
  /** Query and body together. */
  data: unknown
  headers: Record<string, string>
}

/**
 * Puts the development back end behind `fetch` and `XMLHttpRequest`, fresh for every test.
 * `requests` holds what the app asked for.
 */
export function installBackend() {
  const originals = { fetch: globalThis.fetch, XMLHttpRequest: globalThis.XMLHttpRequest }
  const requests: Received[] = []
  let holds: { path: string; released: Promise<void> }[] = []
  let lost: string | undefined
  let backend: Backend

  async function send(request: BackendRequest) {
    const { path, query } = splitAddress(request)
    const data = await readInput(request, query)
    requests.push({ method: request.method, path, data, headers: request.headers as Record<string, string> })
    const hold = holds.find((hold) => matches(hold.path, path))
    holds = holds.filter((other) => other !== hold)
    const answer = await backend.handle(request)
    await hold?.released
    if (lost && matches(lost, path)) {
      lost = undefined
      throw new TypeError('Failed to fetch')
    }
    return answer
  }

  /** Holds the next answer of this path back. The result lets it go, and waits until the app has dealt with it. */
  function hold(path: string) {
    let release = () => {}
    holds.push({ path, released: new Promise((resolve) => (release = resolve)) })
    return () => {
      release()
      return settled()
    }
  }

  beforeEach(() => {
    backend = createBackend()
    requests.length = 0
    holds = []
    lost = undefined
    globalThis.fetch = (input, init = {}) => {
      const path = pathOf(String(input))
      return path ? answerFetch(send, path, init) : originals.fetch(input, init)
    }
    globalThis.XMLHttpRequest = uploadRequest(send) as unknown as typeof XMLHttpRequest
  })
  afterEach(() => Object.assign(globalThis, originals))

  return {
    requests,
    hold,
    /** Does what this path is asked for next, but its answer gets lost. */
    loseAnswer: (path: string) => void (lost = path),
    fault: (...fault: Parameters<Backend['fault']>) => backend.fault(...fault),
    signIn: (phone: string) => backend.signIn(phone),
    rows: <T extends object>(sample: readonly T[]) => backend.rows(sample),
  }
}

type Send = (request: BackendRequest) => ReturnType<Backend['handle']>

/** The part of an address that the back end answers, if it does. */
function pathOf(address: string) {
  const { origin, pathname, search } = new URL(address, location.href)
  return origin === location.origin && pathname.startsWith(`${root}/`) && pathname.slice(root.length) + search
}

async function answerFetch(send: Send, path: string, { method = 'GET', headers, body, signal }: RequestInit) {
  const aborted = new Promise<never>((_, reject) =>
    signal?.addEventListener('abort', () => reject(signal.reason as Error)),
  )
  const request = {
    method,
    path,
    headers: Object.fromEntries(new Headers(headers)),
    body: body as BackendRequest['body'],
  }
  const answer = await Promise.race([send(request), aborted])
  return new Response(answer.body as BodyInit, answer)
}

/** As much of a request with progress as an upload needs. */
function uploadRequest(send: Send) {
  return class {
    status = 0
    responseText = ''
    timeout = 0
    upload: { onprogress?: (progress: { loaded: number; total: number }) => void } = {}
    onload?: () => void
    onerror?: () => void
    ontimeout?: () => void
    #request = { method: '', path: '', headers: {} as Record<string, string> }

    open(method: string, address: string) {
      Object.assign(this.#request, { method, path: pathOf(address) || '' })
    }

    setRequestHeader(name: string, value: string) {
      this.#request.headers[name.toLowerCase()] = value
    }

    async send(body: FormData) {
      const timer = this.timeout ? setTimeout(() => this.ontimeout?.(), this.timeout) : undefined
      this.upload.onprogress?.({ loaded: 1, total: 2 })
      const answer = await send({ ...this.#request, body })
      clearTimeout(timer)
      this.upload.onprogress?.({ loaded: 2, total: 2 })
      this.status = answer.status
      this.responseText = String(answer.body)
      this.onload?.()
    }
  }
}
