import type { Component } from 'vue'
import { textsOf } from '@/utils/object'

/**
 * What takes or shows a value: a component with a two-way `value`. It is told the row's `title`, and may emit
 * "change" when the user has settled a value, also when it is the same again.
 */
export interface Control<Value = never> {
  component: Component
  props?: object
  /** Where the record keeps the value in another form than the component. */
  read?: (member: unknown) => unknown
  write?: (value: never) => unknown
  /** Never there: tells the compiler which members the control fits. */
  takes?(value: Value): void
}

type PropsOf<C> = C extends new (...given: never) => { $props: infer Props }
  ? Props
  : C extends (props: infer Props, ...rest: never) => unknown
    ? Props
    : object

type ValueOf<C> = PropsOf<C> extends { value?: infer Value } ? Value : never

type Settings<C> = Omit<PropsOf<C>, 'value' | 'title' | 'onUpdate:value'>

/** A component as the control of a row, with what it is told beside the value. */
export function use<C extends Component>(
  component: C,
  ...[props]: object extends Settings<C> ? [Settings<C>?] : [Settings<C>]
): Control<ValueOf<C>> {
  return { component, props }
}

/** For a record that keeps a list as one text, its entries joined by ",". */
export function joined({ component, props }: Control<string[]>): Control<string> {
  return {
    component,
    props,
    read: textsOf,
    write: (list: string[]) => list.join(),
  }
}
