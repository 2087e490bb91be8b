import { onBeforeMount, onScopeDispose, watch } from 'vue'
import { feedback } from '@/platform/feedback'
import { onHide, ownName, subjectOf, takeResults, usePage } from '@/platform/pages'
import { getStorage, setTabStorage } from '@/platform/storage'
import { onLeave } from './onLeave'

/** The members of an object by their names, as JSON; "" for one without a value. */
type Texts = Record<string, string>

/** The forms that wait in this tab; like all that is stored they go with the member. */
const typedKey = 'typed'
const typedForms = () => getStorage<Record<string, Texts[]>>(typedKey) || {}

const textsOf = (values: object): Texts =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, JSON.stringify(value) ?? '']))

const without = (texts: Texts, isLeftOut: (name: string) => boolean) =>
  Object.fromEntries(Object.entries(texts).filter(([name]) => !isLeftOut(name)))

/** Some forms hold records that the screen knows too: those stay the same ones. */
function put(values: object, name: string, text: string) {
  const value: unknown = text ? JSON.parse(text) : undefined
  const held: unknown = Reflect.get(values, name)
  const isRecord = (one: unknown) => one instanceof Object && !Array.isArray(one)
  if (isRecord(held) && isRecord(value)) Object.assign(held as object, value)
  else Reflect.set(values, name, value)
}

/** What waits in this tab for the same member and the same subject. */
function waitingForm(about?: string) {
  const page = usePage()
  const member = getStorage('member')
  const form = JSON.stringify([ownName(page.route), about ?? subjectOf(page)])
  const found = typedForms()[form] ?? []
  /** Whether what waits is from here: he may have this form open a second time, untouched. */
  let isOwn = found.length > 0

  function keep(values: Texts[]) {
    // Somebody else may have signed in above.
    if (member !== getStorage('member')) return
    const hasAny = values.some((part) => Object.keys(part).length)
    if (isOwn || hasAny) setTabStorage(typedKey, { ...typedForms(), [form]: hasAny ? values : undefined })
    isOwn = hasAny
  }

  return { found, keep }
}

/** Whatever else changes a value back each time wins in the end. */
const MOST_FILLS = 20

interface Kept {
  /** Whether the screen has filled in what it begins with. */
  isFilled?: () => boolean
  unkept?: readonly string[]
  /** What it is about, where several ways lead there. */
  about?: string
}

/**
 * While a page is set up: what the user gives outlasts a reload and a sign-in that has run out. It waits in this tab
 * for the same member and the same subject, until it is sent or he leaves the page. What the screen fills in before
 * his first tap isn't his.
 */
export function keepTyped(held: () => object[], { isFilled = () => true, unkept = [], about }: Kept = {}) {
  const waiting = waitingForm(about)
  let { found } = waiting
  /** The values at his first tap, without those that he had typed before. */
  let before: Texts[] | undefined
  let stopFilling = () => {}

  const texts = () => held().map((values) => without(textsOf(values), (name) => unkept.includes(name)))

  function typed() {
    const known = before
    return known ? texts().map((now, part) => without(now, (name) => now[name] === known[part][name])) : found
  }

  function begin() {
    if (before || !isFilled()) return
    stopFilling()
    before = texts().map((now, part) => without(now, (name) => name in (found[part] ?? {})))
  }
  takeResults({ isReady: isFilled, begin })

  // A page that waits takes no taps.
  const tap = () => feedback.isAnswered && begin()

  function forget() {
    stopFilling()
    found = []
    before = undefined
    waiting.keep([])
  }

  function fill(values: Texts[]) {
    held().forEach((part, place) => {
      for (const [name, text] of Object.entries(found[place] ?? {}))
        if (values[place][name] !== text) put(part, name, text)
    })
  }

  onBeforeMount(() => {
    if (!found.length) return
    let fills = 0
    stopFilling = watch(
      () => isFilled() && texts(),
      (values) => values && fills++ < MOST_FILLS && fill(values),
      { immediate: true },
    )
  })

  const keep = () => waiting.keep(typed())
  onHide(keep)
  // Phones short of memory end a page in the background without another word.
  const heard = Object.entries({ click: tap, input: begin, pagehide: keep, visibilitychange: keep })
  for (const [event, listener] of heard) addEventListener(event, listener, true)
  onScopeDispose(() => {
    stopFilling()
    for (const [event, listener] of heard) removeEventListener(event, listener, true)
  })

  /** What stood here when he left. */
  let left: Texts[] = []
  function leave() {
    left = typed()
    forget()
  }
  onLeave((isLedAway) => (isLedAway ? keep() : leave()))

  return {
    /** All that changes from now on is his. */
    begin,
    forget,
    /** Has it wait after all where he left for good, in the belief that it was being saved. */
    takeBack: () => left.length && waiting.keep(left),
  }
}
