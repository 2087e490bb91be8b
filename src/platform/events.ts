/*
 * Calls listeners by event name, synchronously and in the order they were added.
 */
import { getCurrentScope, onScopeDispose } from 'vue'

type Listener<T> = (payload: T) => void

const listeners = new Map<string, Set<Listener<never>>>()

export function emitEvent(name: string, payload?: unknown) {
  // Runs over a copy: a listener removed meanwhile still hears this event, one added meanwhile
  // waits for the next.
  for (const listener of [...(listeners.get(name) ?? [])]) (listener as Listener<unknown>)(payload)
}

/** Listens to a global event; inside a component the listener goes with the component. */
export function onEvent<T = void>(name: string, listener: Listener<T>): () => void {
  const group = listeners.get(name) ?? new Set()
  listeners.set(name, group.add(listener))
  const stop = () => void group.delete(listener)
  if (getCurrentScope()) onScopeDispose(stop)
  return stop
}

export function onceEvent<T = void>(name: string, listener: Listener<T>): () => void {
  const stop = onEvent<T>(name, (payload) => {
    // Comes first, so that an emit within the listener doesn't call it again.
    stop()
    listener(payload)
  })
  return stop
}
