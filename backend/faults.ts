/** An answer out of the ordinary, for trying how the app takes it. */
export interface Fault {
  /** Refuses with this code and message. */
  code?: number
  message?: string
  /** Answers with this HTTP status. */
  status?: number
  /** Answers with this result, as if nothing were wrong. */
  result?: unknown
  /** Answers with this text, or with anything else as JSON, instead of an envelope. */
  body?: unknown
  /** Waits so many milliseconds; without another field the usual answer follows. */
  delay?: number
  /** Never answers. */
  silent?: boolean
  /** Applies to so many requests, then no more. */
  times?: number
}

interface PathFault extends Fault {
  path: string
}

/** The faults in force; a path may hold "*" for any text, and "*" alone means every path. */
export class Faults {
  list: PathFault[] = []

  add(path: string, fault: Fault) {
    this.list.unshift({ ...fault, path })
  }

  take(path: string): Fault | undefined {
    const fault = this.list.find((fault) => fault.times !== 0 && matches(fault.path, path))
    if (fault?.times) fault.times -= 1
    return fault
  }
}

export function matches(pattern: string, path: string) {
  const escaped = pattern.replace(/^\/+/, '').replace(/[.+?^${}()|[\]\\]/g, '\\$&')
  return new RegExp(`^${escaped.replaceAll('*', '.*')}$`).test(path)
}
