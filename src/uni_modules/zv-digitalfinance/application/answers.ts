import type { Choice } from '@/components/describe'
import { waiting } from '@/mixins/keepTyped'
import { fromJson, type Query } from '@/platform/address'
import { getPages } from '@/platform/pages'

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

/** The steps in their order, as addresses name them. */
const lists = ['infoList', 'sndList', 'trdList']

/** Where an application is filled in. */
const isUnderWay = () => getPages().some(({ route }) => /(FillInfo...|ReviewInfo)$/.test(route))

/**
 * The application that an address belongs to. It holds identity and phone numbers, so it waits in this tab and not in
 * addresses, which browsers keep, until the user leaves it. What the address itself says of the steps counts as said.
 */
export function applicationAt(kind: string, query: Query) {
  const product = fromJson<ChosenProduct>(query.idName) ?? { id: '', name: '' }
  const answered = waiting<Answers[]>(`application ${kind} ${product.id}`)

  function keep(step: number, answers: Answers) {
    const steps = answered.read() ?? []
    steps[step] = answers
    answered.write(steps)
  }

  lists.forEach((list, step) => {
    const items = fromJson<InfoListItem[]>(query[list])
    if (Array.isArray(items)) keep(step, answersOf(items))
  })

  /** The user has left this screen; whom a run-out sign-in has led away goes on later. */
  const leave = (isLedAway: boolean) => void (isLedAway || isUnderWay() || answered.forget())

  return { product, keep, steps: answered.read() ?? [], leave }
}

/** What can be chosen from now on; what was chosen among others has to be chosen anew. */
export function offer({ values, choices }: Answers, prop: string, offered: Answers['choices'][string]) {
  choices[prop] = offered
  if (!offered.some(({ value }) => String(value) === String(values[prop]))) values[prop] = ''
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
