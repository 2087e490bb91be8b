import { type MaybeRefOrGetter, onBeforeMount, onScopeDispose, ref, toValue, watch } from 'vue'
import { forgetResults, namePart, onHide, partName, placeOf, takeResults, usePage } from '@/platform/pages'
import { getStorage, removeStorage, setTabStorage } from '@/platform/storage'
import { isEnvelope } from '@/utils/reply'
import type { Answer } from './answer'
import { begin, changesIn, hasBegun, memberTexts, noteSent, type Texts } from './fillIn'
import { onLeave } from './onLeave'

/** What waits in this tab under a name, for the member who is signed in now; like all that is stored it goes with him. */
export function waiting<T>(key: string) {
  const member = getStorage('member')
  return {
    key,
    read: () => getStorage<T>(key) || undefined,
    /** Somebody else may have signed in above. */
    write: (value: T) => void (member === getStorage('member') && setTabStorage(key, value)),
    forget: () => removeStorage(key),
  }
}

/** The forms on their way to the back end: whoever opens one meanwhile begins anew. */
const underWay = new Set<string>()

interface Kept {
  /** The record that is edited: it fills the form first, and what the user leaves alone is always its own. */
  stored?: Answer<unknown>
  /** Members that don't wait. */
  unkept?: readonly string[]
  /** What it is about, where several ways lead there. */
  about?: string
}

/**
 * While a page is set up: what the user gives waits until it is sent or he leaves, also over a reload and a sign-in that
 * has run out. It waits as he saw it, with all that the screen had filled in, and comes back once; where he has changed
 * nothing, nothing waits.
 */
export function keepTyped(parts: MaybeRefOrGetter<object>[], { stored, unkept = [], about }: Kept = {}) {
  const page = usePage()
  const held = () => parts.map((part) => toValue(part))
  const name = Object.keys(held()[0]).join()
  const typed = waiting<Texts[]>(`${about ?? placeOf(page)} typed ${partName()} ${name}`)
  namePart(name)

  const found = underWay.has(typed.key) ? undefined : typed.read()
  const isFilled = ref(false)

  function fill() {
    held().forEach((values, part) => begin(values, found?.[part]))
    isFilled.value = true
  }

  // One that the screen has begun anew is as new.
  watch(held, (parts) => parts.forEach((values) => hasBegun(values) || begin(values)), { flush: 'sync' })

  const isThere = () => !stored || stored.state === 'there'
  onBeforeMount(() => (isThere() ? fill() : watch(isThere, fill, { once: true, flush: 'sync' })))
  takeResults(() => isFilled.value)

  function given() {
    if (!isFilled.value) return found
    const parts = held().map((values) => changesIn(values, unkept))
    return parts.some(({ isTouched }) => isTouched) ? parts.map(({ changes }) => changes) : undefined
  }

  /** He may have this form open a second time, untouched. */
  let isOwn = Boolean(found)
  function keep() {
    const form = given()
    if (form) typed.write(form)
    else if (isOwn) typed.forget()
    isOwn = Boolean(form)
  }

  /** Whether it may still arrive, or has without an answer: it waits as it was, to go out again. */
  let isUnsettled = false

  onLeave((isLedAway) => {
    if (isLedAway || isUnsettled) return keep()
    if (isOwn) typed.forget()
    forgetResults(placeOf(page))
  })

  /** Tells whether it was taken; what wasn't waits on. */
  async function send(save: () => Promise<{ success: boolean } | undefined>) {
    const sent = held().map(memberTexts)
    isUnsettled = true
    underWay.add(typed.key)
    try {
      const isTaken = Boolean((await save())?.success)
      isUnsettled = false
      if (isTaken) {
        held().forEach((values, part) => noteSent(values, sent[part]))
        typed.forget()
        forgetResults(placeOf(page))
      }
      return isTaken
    } catch (reason) {
      isUnsettled = !isEnvelope(reason)
      throw reason
    } finally {
      underWay.delete(typed.key)
    }
  }

  onHide(keep)
  // Phones short of memory end a page in the background without another word.
  for (const event of ['pagehide', 'visibilitychange']) {
    addEventListener(event, keep)
    onScopeDispose(() => removeEventListener(event, keep))
  }

  return { send }
}
