import { type MaybeRefOrGetter, onBeforeMount, onScopeDispose, ref, toRaw, toValue, watch } from 'vue'
import { forgetResults, namePart, onHide, partName, placeOf, takeResults, usePage } from '@/platform/pages'
import { getStorage, removeStorage, setTabStorage } from '@/platform/storage'
import { isEnvelope } from '@/utils/reply'
import type { Answer } from './answer'
import { onLeave } from './onLeave'

/** The members of an object by their names, as JSON; "" for one without a value. */
type Texts = Record<string, string>

/** A picture that has no address yet would take the room of all that waits. */
const withoutPictures = (_: string, value: unknown) =>
  typeof value === 'string' && value.startsWith('data:') ? '' : value

const textOf = (value: unknown) => JSON.stringify(value, withoutPictures) ?? ''
const memberTexts = (values: object): Texts =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, textOf(value)]))

/** By the object that holds them: what stood there first, and what the screen has filled in. Anything else is the user's. */
const filledIn = new WeakMap<object, { first: Texts; known: Texts }>()
/** Stands there for what came back: whatever it says, it is the user's. */
const CAME_BACK = '?'

function note(values: object) {
  const first = memberTexts(values)
  const known = { ...first }
  filledIn.set(toRaw(values), { first, known })
  return known
}

/**
 * Fills in what the screen learns late: a profile, the weather, the present time. What the user has given, or what has
 * come back with his form, stays.
 */
export function fillIn<Form extends object>(form: Form, values: Partial<Form>) {
  const known = filledIn.get(toRaw(form))?.known
  for (const [name, value] of Object.entries(values)) {
    if (known && textOf(Reflect.get(form, name)) !== (known[name] ?? '')) continue
    Reflect.set(form, name, value)
    if (known) known[name] = textOf(value)
  }
}

const isRecord = (value: unknown): value is object => value instanceof Object && !Array.isArray(value)

/** A form may hold a record that its screen knows too: that stays the same one. */
function put(values: object, name: string, text: string) {
  const value: unknown = text ? JSON.parse(text) : undefined
  const held: unknown = Reflect.get(values, name)
  if (isRecord(held) && isRecord(value)) Object.assign(held, value)
  else Reflect.set(values, name, value)
}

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

/** What was left last of each form. */
const leftBehind = new Map<string, object>()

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

  const found = typed.read()
  const isFilled = ref(false)

  function fill() {
    held().forEach((values, part) => {
      const known = note(values)
      for (const [name, text] of Object.entries(found?.[part] ?? {})) {
        put(values, name, text)
        known[name] = CAME_BACK
      }
    })
    isFilled.value = true
  }

  // One that the screen has begun anew is as new.
  watch(held, (parts) => parts.forEach((values) => filledIn.has(toRaw(values)) || note(values)), { flush: 'sync' })

  const isThere = () => !stored || stored.state === 'there'
  onBeforeMount(() => (isThere() ? fill() : watch(isThere, fill, { once: true, flush: 'sync' })))
  takeResults(() => isFilled.value)

  /** If he has changed anything: all that has been filled in since the form stood first. */
  function given() {
    if (!isFilled.value) return found
    let hasChanged = false
    const form = held().map((values) => {
      const { first, known } = filledIn.get(toRaw(values))!
      const members = Object.entries(memberTexts(values)).filter(([name, text]) => {
        if (unkept.includes(name)) return false
        const isHis = text !== (known[name] ?? '')
        hasChanged ||= isHis
        return isHis || text !== first[name]
      })
      return Object.fromEntries(members)
    })
    return hasChanged ? form : undefined
  }

  /** He may have this form open a second time, untouched. */
  let isOwn = Boolean(found)
  function keep(form = given()) {
    if (form) typed.write(form)
    else if (isOwn) typed.forget()
    isOwn = Boolean(form)
  }

  /** Whether nobody knows if it has arrived: it goes out again as it was. */
  let isLost = false
  /** What stood here when he left in the belief that it was being sent. */
  let left: { form?: Texts[] } | undefined
  /** Since then he may have sent or typed something newer. */
  const isNewest = () => leftBehind.get(typed.key) === left && !typed.read()

  onLeave((isLedAway) => {
    if (isLedAway || isLost) return keep()
    left = { form: given() }
    leftBehind.set(typed.key, left)
    if (isOwn) typed.forget()
    forgetResults(placeOf(page))
  })

  /** Tells whether it was taken; what wasn't waits on. */
  async function send(save: () => Promise<{ success: boolean } | undefined>) {
    const sent = held().map(memberTexts)
    isLost = false
    let isTaken = false
    try {
      isTaken = Boolean((await save())?.success)
    } catch (reason) {
      isLost = !isEnvelope(reason)
      throw reason
    } finally {
      if (!isTaken && left?.form && isNewest()) typed.write(left.form)
      if (isTaken) leftBehind.delete(typed.key)
      if (isTaken && !left) {
        held().forEach((values, part) => (filledIn.get(toRaw(values))!.known = sent[part]))
        keep()
        forgetResults(placeOf(page))
      }
    }
    return isTaken
  }

  onHide(() => keep())
  // Phones short of memory end a page in the background without another word.
  for (const event of ['pagehide', 'visibilitychange']) {
    const listener = () => keep()
    addEventListener(event, listener)
    onScopeDispose(() => removeEventListener(event, listener))
  }

  return { send }
}
