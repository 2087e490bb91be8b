import type { Choices } from './choices'

interface Titled {
  title: string
  /** Stands in grey beside the title. */
  tip?: string
  /** The control takes the whole width below the title. */
  below?: boolean
  border?: boolean
}

interface TextInput {
  placeholder?: string
  /** The keyboard that the phone shows. */
  inputmode?: 'decimal' | 'numeric' | 'tel'
  maxlength?: number
}

/** How a text is given; chosen batches, places and uploaded files are joined to one text too. */
type Control =
  | ({ type: 'INPUT'; notice?: string; onBlur?: () => unknown } & TextInput)
  | ({ type: 'TEXTAREA' } & TextInput)
  | { type: 'TEXT' }
  | { type: 'DATEPICKER' }
  | { type: 'PICKER'; range: Choices; listedBy?: string; disabled?: boolean; onChange?: () => unknown }
  | { type: 'SELECTZW'; range: Choices; onChange: () => unknown }
  | { type: 'REGIONS' }
  | { type: 'IMGPICKER' | 'VIDEO'; limit?: number }
  | { type: 'UPLOAD'; uploadType: 'img' | 'video'; limit?: number; size?: number }

/** Rows of a list in the form, each with fields of its own; `add` appends one, and the last one can be removed. */
interface Group<Row extends object, Field> {
  type: 'GROUP'
  rows: Row[]
  infoList(row: Row): Field[]
  add?(): unknown
}

type Members<Form, Kind> = { [Name in keyof Form]: Form[Name] extends Kind ? Name : never }[keyof Form] & string

type Groups<Form> = {
  [Name in keyof Form]: Form[Name] extends (infer Row extends object)[] ? Group<Row, FormRow<Row>> : never
}[keyof Form]

type Filled<Name, Grouped> = Titled & ((Control & { prop: Name }) | { type: 'TEXT'; value: string } | Grouped)

/** One row of a form: its title, how it is filled in, and the member of the form that takes the value. */
export type FormRow<Form> = Filled<Members<Form, string>, Groups<Form>>

/** The same where it doesn't matter what form it belongs to. */
export type AnyRow = Filled<string, Group<object, AnyRow>>
