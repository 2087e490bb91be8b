type Listener = (payload: never) => void

export interface Channel {
  emit(event: string, payload?: unknown): void
  on<T = void>(event: string, listener: (payload: T) => void): () => void
}

class End implements Channel {
  other!: End
  private listeners = new Map<string, Set<Listener>>()
  private waiting = new Map<string, unknown[]>()

  emit(event: string, payload?: unknown) {
    this.other.receive(event, payload)
  }

  on<T>(event: string, listener: (payload: T) => void) {
    const group = this.listeners.get(event) ?? new Set()
    this.listeners.set(event, group.add(listener))
    for (const payload of this.waiting.get(event) ?? []) listener(payload as T)
    this.waiting.delete(event)
    return () => void group.delete(listener)
  }

  private receive(event: string, payload: unknown) {
    const group = this.listeners.get(event)
    if (group?.size) {
      for (const listener of [...group]) listener(payload as never)
    } else {
      this.waiting.set(event, [...(this.waiting.get(event) ?? []), payload])
    }
  }
}

/** Two ends between a screen and the one it opened; what is sent before the other side listens is kept for it. */
export function createChannel(): [Channel, Channel] {
  const [a, b] = [new End(), new End()]
  a.other = b
  b.other = a
  return [a, b]
}
