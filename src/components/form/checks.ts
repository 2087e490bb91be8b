import { isDateTime, isMobilePhone, isNumber } from '@/utils/zvregular'

/** What is wrong, or nothing. */
type Fault = string | false | undefined

type FieldCheckEntry<Name> = readonly [
  member: Name,
  whenEmpty: string,
  test?: (text: string) => boolean,
  whenWrong?: string,
]

type OfMember<Form> = {
  [Name in keyof Form & string]:
    | FieldCheckEntry<Name>
    | (NonNullable<Form[Name]> extends (infer Entry extends object)[]
        ? readonly [member: Name, entries: readonly Check<Entry>[], whenAny?: string]
        : never)
}[keyof Form & string]

/**
 * What a form refuses, in the order of testing: the member, the text when it is empty, and a test with the text when
 * it fails; without one that is the first text, too. A list in the form has checks of its own for each of its
 * entries, and may have one text for all their faults. What concerns several members is a function of the form.
 */
export type Check<Form> = [keyof Form] extends [never] ? AnyCheck : OfMember<Form> | ((form: Form) => Fault)

/** The same where it doesn't matter what form it belongs to. */
export type AnyCheck = FieldCheckEntry<string> | OfEntries | ((form: never) => Fault)
type OfEntries = readonly [member: string, entries: readonly AnyCheck[], whenAny?: string]

const isOfEntries = (check: AnyCheck): check is OfEntries => typeof check !== 'function' && typeof check[1] !== 'string'

/** Absent, a text of white space only, or a list without entries; no and 0 are values. */
export const isBlank = (value: unknown) => !String(value ?? '').trim()

/** Whether a record still lacks something. */
export const isIncomplete = (record: object) => Object.values(record).some(isBlank)

/** One text for whichever of these members is empty. */
export const needed = <Name extends string>(whenEmpty: string, ...members: Name[]) =>
  members.map((member) => [member, whenEmpty] as const)

/** The first fault, in the order of the checks. */
export function firstFault<Form extends object>(form: Form, checks: readonly Check<NoInfer<Form>>[]): string | undefined
export function firstFault(form: object, checks: readonly AnyCheck[]) {
  for (const check of checks) {
    const fault = faultOf(form, check)
    if (fault) return fault
  }
}

function faultOf(form: object, check: AnyCheck): Fault {
  if (typeof check === 'function') return check(form as never)
  const value: unknown = Reflect.get(form, check[0])
  if (isOfEntries(check)) return entryFault(value as object[], check)
  const [, whenEmpty, test, whenWrong = whenEmpty] = check
  if (test === blanksPass ? !value : isBlank(value)) return whenEmpty
  return test && !test(String(value)) && whenWrong
}

function entryFault(entries: object[], [, checks, whenAny]: OfEntries) {
  const faults = entries.map((entry) => firstFault(entry, checks))
  const position = faults.findIndex(Boolean)
  return position >= 0 && (whenAny ?? `第${position + 1}个子项：${faults[position]}`)
}

/** Whether a member is refused when it is empty. */
export const isNeeded = (checks: readonly AnyCheck[], member: string) =>
  checks.some((check) => typeof check !== 'function' && check[0] === member)

/** What is refused in each entry of a list that the form holds. */
export function entryChecks(checks: readonly AnyCheck[], form: object, entries: object[]) {
  return checks.filter(isOfEntries).find(([member]) => Reflect.get(form, member) === entries)?.[1]
}

// The tests get a text that isn't empty.

/** For a text that may be white space alone: only nothing at all is refused. */
export const blanksPass = () => true
/** Digits and nothing else. */
export const isWhole = isNumber
/** Digits, a point and digits. */
export const isFraction = (text: string) => /^\d+\.\d+$/.test(text)
/** Some character beyond the Latin ones, wherever it stands. */
export const hasChinese = (text: string) => /[^\0-\xff]/.test(text)
export const isPhone = isMobilePhone
/** "2023-01-01 12:00:00" */
export const isMoment = isDateTime
