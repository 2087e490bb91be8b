type Listener = (payload: never) => void

export interface Channel {
  emit(event: string, payload?: unknown): void
  on<T = void>(event: string, listener: (payload: T) => void): () => void
}

export type Told = [event: string, payload: unknown]

export interface Opener extends Channel {
  /** For a screen that opens once more: nobody listens yet, and it is told everything again. */
  restart(): void
  /** All that it has been told. */
  told(): Told[]
  /** Whether the other side has heard what it wanted and listens no more. */
  isAnswered(): boolean
}

interface Message {
  event: string
  payload: unknown
  isHeard: boolean
}

class End implements Opener {
  other!: End
  private listeners = new Map<string, Set<Listener>>()
  private messages: Message[] = []

  emit(event: string, payload?: unknown) {
    this.other.receive(event, payload)
  }

  on<T>(event: string, listener: (payload: T) => void) {
    const group = this.listeners.get(event) ?? new Set()
    this.listeners.set(event, group.add(listener))
    for (const message of this.messages.filter((message) => message.event === event && !message.isHeard)) {
      message.isHeard = true
      listener(message.payload as T)
    }
    return () => void group.delete(listener)
  }

  restart() {
    this.listeners.clear()
    for (const message of this.messages) message.isHeard = false
  }

  told() {
    return this.messages.map(({ event, payload }): Told => [event, payload])
  }

  isAnswered() {
    const groups = [...this.other.listeners.values()]
    return groups.length > 0 && groups.every(({ size }) => !size)
  }

  private receive(event: string, payload: unknown) {
    const group = this.listeners.get(event)
    this.messages.push({ event, payload, isHeard: Boolean(group?.size) })
    for (const listener of [...(group ?? [])]) listener(payload as never)
  }
}

/** Two ends between a screen and the one it opened; what is sent before the other side listens is kept for it. */
export function createChannel(): [Opener, Opener] {
  const [a, b] = [new End(), new End()]
  a.other = b
  b.other = a
  return [a, b]
}
