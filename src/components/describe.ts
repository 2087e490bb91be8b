// What the descriptions of lists, forms and details are made of.
export type { DetailDescription } from './detail/detail-screen.vue'
export { type DetailRow, readRows, textRows } from './detail/detailRow'
export { askAgain, type Choice, choices, type Choices, choicesOf, numbered, withAll } from './form/choices'
export { type Control, joined, use } from './form/control'
export type { FormDescription } from './form/form-screen.vue'
export type { FormRow } from './form/formRow'
export type { ListDescription } from './list/list-screen.vue'
