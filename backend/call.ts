import type { Answers } from '@/api/path'
import type { Person } from './people'

export interface BackendRequest {
  method: string
  /** Below the back end's own address; may carry a query. */
  path: string
  query?: Record<string, string>
  headers?: Record<string, string | undefined>
  body?: string | Uint8Array | FormData
}

export interface BackendResponse {
  status: number
  headers: Record<string, string>
  body: string | Uint8Array
}

/** What a handler gets beside the values that were sent. */
export interface Call {
  request: BackendRequest
  /** What the "*" of the handler's path stands for. */
  rest: string
  /** The present rows of a table, which is named by its sample rows. */
  rows<T extends object>(sample: readonly T[]): T[]
  /** Who asks; nobody without a living token. */
  readonly person?: Person
  /** Who asks; a request without a living token is refused. */
  readonly me: Person
}

/** Takes the sent values, query and body together, and returns the `result`. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each handler names the values it expects
export type Handler<Answer = unknown> = (input: any, call: Call) => Answer

/**
 * Handlers by method and path, as in "GET news/list"; a path may end in "*". With the app's table of paths they answer
 * what it says.
 */
export type Area<Table = object> = Record<string, Handler> & {
  [Address in keyof Answers<Table> & string as `${'GET' | 'POST' | 'PUT'} ${Address}`]?: Handler<
    Awaitable<Answers<Table>[Address]>
  >
}

type Awaitable<Answer> = Answer | Promise<Answer> | Told | Content | null | undefined | void

/** A result that is not what the caller wanted to hear. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly code = 500,
    readonly status = 200,
  ) {
    super(message)
  }
}

/** Leads to the login. */
export const notSignedIn = (message: string) => new Refusal(message, 10000)

/** A result with a message that the app shows. */
export class Told {
  constructor(
    readonly message: string,
    readonly result: unknown = null,
  ) {}
}

/** An answer that is a file, not an envelope. */
export class Content {
  constructor(
    readonly type: string,
    readonly body: string | Uint8Array,
    /** To be kept by the user, never shown. */
    readonly isDownload = false,
  ) {}
}
