/** The service answers at once; after so long without a word it doesn't hear us any more. */
const ANSWER = 10_000
/** It also speaks by itself, every 15 seconds. */
const SILENCE = 35_000
const LONGEST_DELAY = 10_000

interface Listener {
  /** What is said first on each new connection. */
  greeting(): string
  received(text: string): void
  lost(): void
  reconnecting(attempt: { retryCount: number; delay: number }): void
}

/** A WebSocket that comes back by itself until it is closed. */
export function createConnection(address: string, listener: Listener) {
  let socket: WebSocket | undefined
  let retryCount = 0
  /** Runs towards the next attempt, or towards the moment when the line counts as dead. */
  let timer: ReturnType<typeof setTimeout>
  let deadline = 0

  function open() {
    const opening = new WebSocket(address)
    socket = opening
    opening.onopen = () => socket === opening && opening.send(listener.greeting())
    opening.onclose = () => socket === opening && retry()
    opening.onmessage = ({ data }: MessageEvent<string>) => {
      if (socket !== opening) return
      retryCount = 0
      waitUntil(Date.now() + SILENCE)
      // An empty message only shows that the service is there.
      if (data) listener.received(data)
    }
    waitUntil(Date.now() + SILENCE)
  }

  function waitUntil(time: number) {
    clearTimeout(timer)
    deadline = time
    timer = setTimeout(retry, time - Date.now())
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

  /** Before the line is open nothing is lost: what has no answer is said again once it is. */
  function say(text: string) {
    if (!socket || socket.readyState === WebSocket.CONNECTING) return
    socket.send(text)
    waitUntil(Math.min(deadline, Date.now() + ANSWER))
  }

  /** The phone has a network again, or another one, on which an old connection may be dead without a sign. */
  function test() {
    if (socket?.readyState === WebSocket.OPEN) return say('')
    close()
    open()
  }

  return {
    open() {
      addEventListener('online', test)
      if (!socket) open()
    },
    close() {
      removeEventListener('online', test)
      close()
    },
    say,
  }
}
