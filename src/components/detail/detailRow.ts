import type { Component } from 'vue'
import type { Control } from '../form/control'
import type { AnyRow } from '../form/formRow'

declare module 'vue' {
  interface ComponentCustomOptions {
    /** A control that shows a stored value as well, when it is disabled. */
    showsValue?: boolean
  }
}

/** One row of a record: a text, pictures, or whatever its control shows; or the head of the rows below it. */
export interface DetailRow {
  title: string
  value?: unknown
  /** Stands back where the value is missing. */
  placeholder?: string
  /** Their addresses, joined by "," or in a list. */
  pictures?: string | string[]
  control?: Control
  /** Takes the whole width below the title. */
  below?: boolean
  children?: DetailRow[]
}

/** Rows of text by their titles. */
export function textRows(texts: Record<string, string | number | undefined>): DetailRow[] {
  return Object.entries(texts).map(([title, value]) => ({ title, value }))
}

const showsValue = (component: Component) => 'showsValue' in component && component.showsValue

/** The rows of a form with what a stored record says; controls that show a value are disabled, others read as text. */
export function readRows(rows: readonly AnyRow[], record: object): DetailRow[] {
  return rows.map((row) => {
    const { title } = row
    if ('children' in row) return { title, children: readRows(row.children, record) }
    if (!('prop' in row)) return { title, ...('value' in row && { value: row.value }) }
    // Controls know what to show for a member that is missing, but not for null.
    const value: unknown = Reflect.get(record, row.prop) ?? undefined
    const { control } = row
    if (!control || !showsValue(control.component)) return { title, value }
    return { title, value, control: { ...control, props: { ...control.props, disabled: true } }, below: true }
  })
}
