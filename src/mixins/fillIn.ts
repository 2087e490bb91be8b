import { toRaw } from 'vue'

/** The members of an object by their names, as JSON; "" for one without a value. */
export type Texts = Record<string, string>

/** A picture that has no address yet would take the room of all that waits. */
const withoutPictures = (_: string, value: unknown) =>
  typeof value === 'string' && value.startsWith('data:') ? '' : value

const textOf = (value: unknown) => JSON.stringify(value, withoutPictures) ?? ''
export const memberTexts = (values: object): Texts =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [name, textOf(value)]))

/** By the object that holds them: what stood there first, and what the screen has filled in. Anything else is the user's. */
const filledIn = new WeakMap<object, { first: Texts; known: Texts }>()
/** Stands there for what came back: whatever it says, it is the user's. */
const CAME_BACK = '?'

const isRecord = (value: unknown): value is object => value instanceof Object && !Array.isArray(value)

/** A form may hold a record that its screen knows too: that stays the same one. */
function put(values: object, name: string, text: string) {
  const value: unknown = text ? JSON.parse(text) : undefined
  const held: unknown = Reflect.get(values, name)
  if (isRecord(held) && isRecord(value)) Object.assign(held, value)
  else Reflect.set(values, name, value)
}

/** What stands there now is the screen's; what comes back into it is the user's. */
export function begin(values: object, back: Texts = {}) {
  const first = memberTexts(values)
  const known = { ...first }
  filledIn.set(toRaw(values), { first, known })
  for (const [name, text] of Object.entries(back)) {
    put(values, name, text)
    known[name] = CAME_BACK
  }
}

export const hasBegun = (values: object) => filledIn.has(toRaw(values))

/** What has been sent is the screen's from then on. */
export const noteSent = (values: object, sent: Texts) => void (filledIn.get(toRaw(values))!.known = sent)

/** What has been filled in since it stood there first, and whether any of that is the user's. */
export function changesIn(values: object, unkept: readonly string[]) {
  const { first, known } = filledIn.get(toRaw(values))!
  const texts = Object.entries(memberTexts(values)).filter(([name]) => !unkept.includes(name))
  const isUsers = ([name, text]: string[]) => text !== (known[name] ?? '')
  const changed = texts.filter((member) => isUsers(member) || member[1] !== first[member[0]])
  return { changes: Object.fromEntries(changed), isTouched: changed.some(isUsers) }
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
