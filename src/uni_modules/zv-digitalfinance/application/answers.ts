import type { Choice } from '@/components/describe'
import { fromJson, type Query } from '@/platform/address'
import { getStorage, removeStorage, setTabStorage } from '@/platform/storage'
import { ownInfo } from '@/utils/member'

/** What the user has said in one step. */
export interface Answers {
  /** By the names under which they are sent. */
  values: Record<string, string | boolean>
  /** What the back end offered, by field; it goes along, so that a later screen can name what was chosen. */
  choices: Record<string, (Choice & { maxMoney?: unknown })[]>
  /** What the screen shows in place of a value. */
  masks: Record<string, string>
}

/** The product that is applied for, as it travels in the address. */
export interface ChosenProduct {
  id: string
  name: string
}

interface Draft {
  owner: string
  /** Kind and product. */
  subject: string
  steps: Answers[]
  /** Its sign-in has run out: whoever begins anew goes on from here. */
  isInterrupted?: boolean
}

/**
 * The application under way. It holds identity and phone numbers, so it travels beside the address, which browsers
 * keep: in this tab, for this member, until it has been sent.
 */
export const draftKey = 'financeApplication'

const ownerId = () => ownInfo().id ?? ''

function draftOf(subject: string): Draft {
  const draft = getStorage<Draft>(draftKey)
  const owner = ownerId()
  return draft && draft.owner === owner && draft.subject === subject ? draft : { owner, subject, steps: [] }
}

/** The steps in their order, as addresses name them. */
const lists = ['infoList', 'sndList', 'trdList']

/** The application that an address belongs to. What the address itself says of the steps counts as said. */
export function applicationAt(kind: string, query: Query) {
  const product = fromJson<ChosenProduct>(query.idName) ?? { id: '', name: '' }
  const subject = `${kind} ${product.id}`

  let { steps } = draftOf(subject)

  function keep(step: number, answers: Answers) {
    const draft = draftOf(subject)
    // Who goes back after sending may send once more; what the earlier steps said is still known here.
    if (!draft.steps.length) draft.steps = [...steps]
    draft.steps[step] = answers
    setTabStorage(draftKey, draft)
  }

  lists.forEach((list, step) => {
    const items = fromJson<InfoListItem[]>(query[list])
    if (Array.isArray(items)) keep(step, answersOf(items))
  })
  steps = draftOf(subject).steps

  /** The user leaves it; whom a run-out sign-in has led away goes on with it later. */
  function leave(isLedAway: boolean) {
    const draft = draftOf(subject)
    if (isLedAway && draft.steps.length) setTabStorage(draftKey, { ...draft, isInterrupted: true })
  }

  /** It has been sent; what the user has changed since then has not. */
  function forget() {
    const valuesOf = (said: Answers[]) => JSON.stringify(said.map(({ values }) => values))
    if (valuesOf(draftOf(subject).steps) === valuesOf(steps)) forgetApplication()
  }

  return { product, keep, steps, leave, forget }
}

/** What can be chosen from now on; what was chosen among others has to be chosen anew. */
export function offer({ values, choices }: Answers, prop: string, offered: Answers['choices'][string]) {
  choices[prop] = offered
  if (!offered.some(({ value }) => String(value) === String(values[prop]))) values[prop] = ''
}

const forgetApplication = () => removeStorage(draftKey)

/** Who left one half-way by himself starts anew. */
export function beginApplication() {
  const draft = getStorage<Draft>(draftKey)
  if (draft && draft.isInterrupted) setTabStorage(draftKey, { ...draft, isInterrupted: false })
  else forgetApplication()
}

/** A field as links name it. */
interface InfoListItem {
  key: string
  type: string
  value: string | string[]
  enc?: string
  range?: { name: string; key: string }[]
}

function answersOf(items: InfoListItem[]): Answers {
  const answers: Answers = { values: {}, choices: {}, masks: {} }
  for (const { key, type, value, enc, range } of items) {
    answers.values[key] = type === 'SWITCH' ? value === '1' : String(value ?? '')
    if (enc) answers.masks[key] = enc
    if (range?.length)
      answers.choices[key] = range.map(({ name, key, ...rest }) => ({ ...rest, text: name, value: key }))
  }
  return answers
}
