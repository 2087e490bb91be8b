import { type Component, defineComponent, h, shallowRef } from 'vue'
import { showToast } from './feedback'

/** What has come, by the functions that fetch it: each instance of a component has its own, and all read the same. */
const fetched = new Set<string>()

/** The build's own word for code that has failed to come. */
let isLost = false
addEventListener('vite:preloadError', () => (isLost = true))

/**
 * Fetches a part of the app. Browsers never ask again for a script that has once failed to come, so a phone without a
 * network doesn't ask at all.
 */
export async function fetchCode<T>(load: () => Promise<T>): Promise<T> {
  if (!fetched.has(String(load)) && !navigator.onLine && !(await hasServer())) throw new Error('There is no network.')
  const code = await load()
  fetched.add(String(load))
  return code
}

/** A phone may be wrong about its network, and a developer's own server needs none. */
function hasServer() {
  return fetch(location.pathname, { method: 'HEAD', cache: 'no-store' }).then(
    () => true,
    () => false,
  )
}

/** Whether only a new start brings code that has failed to come, or that a newer version has replaced. */
export const needsRestart = async () => isLost && hasServer()

/** Fetches a part of the app whenever the user asks for it; where it has failed to come, he may start the app anew. */
export function codeOnDemand<T>(load: () => Promise<T>) {
  let isMissing = false

  return async () => {
    if (isMissing && (await needsRestart())) {
      location.reload()
      return new Promise<never>(() => {})
    }
    const question = fetchCode(load)
    question.then(
      () => (isMissing = false),
      () => (isMissing = true),
    )
    return question
  }
}

/** What only a tap brings up, until its code is asked for. */
const awaited = new Set<() => Promise<unknown>>()

/**
 * Fetches that code before the tap: by then the network may have gone, or a newer version have taken the files away. What
 * doesn't come now is asked for again then.
 */
export function fetchAhead() {
  for (const fetchIt of awaited) fetchIt().catch(() => {})
  awaited.clear()
}

/**
 * A component that a tap brings up. Where its code fails to come, the user is told, `lost` takes back what he has opened,
 * and the next time it is tried again.
 */
export function laterComponent<T extends Component>(load: () => Promise<{ default: T }>, lost = () => {}) {
  const code = shallowRef<Component>()
  const fetchIt = codeOnDemand(load)
  awaited.add(fetchIt)

  async function ask() {
    awaited.delete(fetchIt)
    try {
      code.value = (await fetchIt()).default
    } catch (error) {
      console.error(error)
      showToast({ title: '没有打开，请检查网络' })
      lost()
    }
  }

  return defineComponent({
    inheritAttrs: false,
    setup(_, { attrs, slots }) {
      if (!code.value) void ask()
      return () => code.value && h(code.value, attrs, slots)
    },
  }) as unknown as T
}
