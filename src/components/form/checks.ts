import { isMobilePhone, isNumber } from '@/utils/zvregular'
import { checkDateTime } from '@/utils/DateUtil'

/**
 * What a form refuses, in the order of testing: the member, the text when it is empty, and a test with the text
 * when it fails. A list in the form has checks of its own for each of its entries.
 */
export type Check<Form> = {
  [Name in keyof Form & string]:
    | readonly [member: Name, whenEmpty: string, test?: (text: string) => boolean, whenWrong?: string]
    | (NonNullable<Form[Name]> extends (infer Entry extends object)[]
        ? readonly [member: Name, entries: readonly Check<Entry>[]]
        : never)
}[keyof Form & string]

/** The same where it doesn't matter what form it belongs to. */
export type AnyCheck =
  | readonly [member: string, whenEmpty: string, test?: (text: string) => boolean, whenWrong?: string]
  | readonly [member: string, entries: readonly AnyCheck[]]

/** Absent, a text of white space only, or a list without entries; no and 0 are values. */
export const isBlank = (value: unknown) => !String(value ?? '').trim()

/** Whether a record still lacks something. */
export const isIncomplete = (record: object) => Object.values(record).some(isBlank)

/** The first fault, in the order of the checks. */
export function firstFault(form: object, checks: readonly AnyCheck[]): string | undefined {
  for (const [member, rule, test, whenWrong] of checks) {
    const value: unknown = Reflect.get(form, member)
    const fault = typeof rule === 'string' ? textFault(value, rule, test, whenWrong) : entryFault(value, rule)
    if (fault) return fault
  }
}

function textFault(value: unknown, whenEmpty: string, test?: (text: string) => boolean, whenWrong?: string) {
  if (isBlank(value)) return whenEmpty
  return test && !test(String(value)) ? whenWrong : undefined
}

function entryFault(entries: unknown, checks: readonly AnyCheck[]) {
  const faults = (entries as object[]).map((entry) => firstFault(entry, checks))
  const position = faults.findIndex(Boolean)
  return position < 0 ? undefined : `第${position + 1}个子项：${faults[position]}`
}

// The tests get a text that isn't empty.

/** Digits and nothing else. */
export const isWhole = isNumber
/** Digits, a point and digits. */
export const isFraction = (text: string) => /^\d+\.\d+$/.test(text)
/** Some character beyond the Latin ones, wherever it stands. */
export const hasChinese = (text: string) => /[^\0-\xff]/.test(text)
export const isPhone = isMobilePhone
/** "2023-01-01 12:00:00" */
export const isMoment = checkDateTime
