/** The service says something every 15 seconds; after so long a silence the connection is dead. */
const SILENCE = 35_000
const LONGEST_DELAY = 10_000

interface Listener {
  opened(): void
  received(text: string): void
  lost(): void
  reconnecting(attempt: { retryCount: number; delay: number }): void
}

/** A WebSocket that comes back by itself until it is closed. */
export function createConnection(address: string, listener: Listener) {
  let socket: WebSocket | undefined
  let retryCount = 0
  /** Runs towards the next attempt, or towards the end of the service's silence. */
  let timer: ReturnType<typeof setTimeout>

  function open() {
    const opening = new WebSocket(address)
    socket = opening
    opening.onopen = () => socket === opening && listener.opened()
    opening.onclose = () => socket === opening && retry()
    opening.onmessage = ({ data }: MessageEvent<string>) => {
      if (socket !== opening) return
      retryCount = 0
      watch()
      // An empty message only shows that the service is there.
      if (data) listener.received(data)
    }
    watch()
  }

  function watch() {
    clearTimeout(timer)
    timer = setTimeout(retry, SILENCE)
  }

  function retry() {
    close()
    listener.lost()
    const delay = Math.min(500 * 2 ** retryCount, LONGEST_DELAY)
    retryCount += 1
    timer = setTimeout(open, delay)
    listener.reconnecting({ retryCount, delay })
  }

  function close() {
    clearTimeout(timer)
    const closing = socket
    socket = undefined
    closing?.close()
  }

  return {
    open: () => socket ?? open(),
    close,
    say: (text: string) => socket?.send(text),
  }
}
