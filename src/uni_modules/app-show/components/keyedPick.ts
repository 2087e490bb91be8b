import { type GivenRow, use } from '@/components/describe'
import PickField from '@/components/choose/pick-field.vue'

/** A picker of which the first choice, `none`, takes the choice back; then it says what can be chosen. */
export function keyedPick(prop: string, title: string, none: string, ...names: string[]): GivenRow {
  const list = [
    { name: none, text: title, value: '' },
    ...names.map((name, index) => ({ name, text: name, value: String(index + 1) })),
  ]
  return { title, prop, control: use(PickField, { range: { list }, listedBy: 'name' }) }
}
