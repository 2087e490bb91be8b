import type { CSSProperties } from 'vue'
import type { DetailRow } from '../detail/detailRow'
import type { Control } from './control'
import type { Keyboard } from './figures'

interface Row {
  title: string
  /** Stands in grey beside the title. */
  tip?: string
  /** A mark alone, where it doesn't follow from what the form refuses. */
  star?: boolean
  /** The control takes the whole width below the title. */
  below?: boolean
  /** Without it a line closes the row. */
  border?: boolean
  style?: CSSProperties
  /** Says below the control what is wrong with its value. */
  notice?: string
}

/** A line of text, the control of a row that names no other. */
export interface TextLine {
  placeholder?: string
  /** The keyboard that the phone shows; any text can be typed all the same. */
  inputmode?: Keyboard
  maxlength?: number
  readonly?: boolean
  /** Stands behind the value. */
  unit?: string
  /** The value drives a device or is reckoned with: the form refuses what is no number. */
  exact?: boolean
}

interface Settled {
  /** Runs when the user has settled a value, with what the control tells of it. */
  onChange?: (choice: never) => unknown
}

type Given<Form> = {
  [Name in keyof Form & string]: { prop: Name } & Settled &
    (
      | { control: Control<NonNullable<Form[Name]>> }
      | (NonNullable<Form[Name]> extends string | number ? TextLine & { control?: undefined } : never)
    )
}[keyof Form & string]

/** Rows of a list in the form, each with fields of its own. */
interface Group<Member extends object, Field> {
  rows: Member[]
  infoList(row: Member, position: number): Field[]
  /** Appends one; the last one can be removed then. */
  add?(): unknown
  /** Texts of the two buttons; without them they name the title, and an empty `removeText` lets every row stay. */
  addText?: string
  removeText?: string
}

type Groups<Form> = {
  [Name in keyof Form]: Form[Name] extends (infer Member extends object)[] ? Group<Member, FormRow<Member>> : never
}[keyof Form]

/** A text that stands fixed, rows to read, or what the form's owner draws in its slot of this name. */
type Shown = { value: string | number | undefined; bold?: boolean } | { details: DetailRow[] } | { slot: string }

/** The head of further rows for the same form. */
interface Head<Field> {
  children: Field[]
}

/** One row of a form: its title, the member of the form that takes the value, and the control that gives it. */
export type FormRow<Form> = Row & (Given<Form> | Shown | Groups<Form> | Head<FormRow<Form>>)

/** The same where it doesn't matter what form it belongs to. */
export type GivenRow = Row & Settled & TextLine & { prop: string; control?: Control }
export type AnyRow = GivenRow | (Row & (Shown | Group<object, AnyRow> | Head<AnyRow>))
