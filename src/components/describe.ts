// What the descriptions of lists, forms and details are made of.
import type { DetailDescription } from './detail/detail-screen.vue'
import type { FormDescription } from './form/form-screen.vue'
import type { ListDescription } from './list/list-screen.vue'

export type { DetailDescription } from './detail/detail-screen.vue'
export { type DetailRow, readRows, textRows } from './detail/detailRow'
export { findRecord, isId, tellNoRecord } from './detail/findRecord'
export { askAgain, type Choice, choices, type Choices, choicesOf, numbered, withAll } from './form/choices'
export { type Control, joined, use } from './form/control'
export type { FormDescription } from './form/form-screen.vue'
export type { AnyRow, FormRow, GivenRow } from './form/formRow'
export { fill, storedRecord } from './form/storedRecord'
export type { Release } from './form/release-screen.vue'
export { type AskList, askPaged, askPlainly, askWhole } from './list/askList'
export type { ListDescription } from './list/list-screen.vue'

/** A list of what its path answers. */
export const listOf = <Row extends { id: string }>(list: ListDescription<Row>) => list

/** A form with the members of its `form`. */
export const formOf = <Form extends object>(form: FormDescription<NoInfer<Form>> & { form: Form }) => form

/** The detail of a record that its path answers. */
export const detailOf = <Row extends object>(detail: DetailDescription<Row>) => detail
