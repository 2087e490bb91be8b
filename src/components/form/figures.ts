import { inject, type InjectionKey, onScopeDispose, provide } from 'vue'
import { isMobilePhone } from '@/utils/zvregular'

/** The keyboard that the phone shows; all but the last have digits alone. */
export type Keyboard = 'decimal' | 'numeric' | 'tel' | 'text'

const numbers: Partial<Record<Keyboard, RegExp>> = { decimal: /^(\d+\.?\d*|\.\d+)$/, numeric: /^\d+$/ }

/** Whether a text is a number as its keyboard is for; nothing and other texts may be anything. */
export const isFigure = (text: string, keyboard: Keyboard = 'decimal') =>
  !text || (numbers[keyboard]?.test(text) ?? true)

/** What may stand between the digits of a phone number. */
export const gaps = /[\s\p{Pd}\p{Cf}]/gu

/** What a typed text means, however an input method or an address book writes its digits. */
export function readFigure(text: string, keyboard: Keyboard) {
  if (keyboard === 'text') return text
  const plain = text.replace(/[０-９]/g, (digit) => digit.normalize('NFKC'))
  if (keyboard !== 'tel') return plain.replace(/[。．]/g, '.')
  const phone = plain.replace(gaps, '')
  return isMobilePhone(phone) ? phone : plain
}

type Fault = () => string | false
const formKey: InjectionKey<Set<Fault>> = Symbol('form')

/** While a form is set up: tells what the fields below can't take, the first of them. */
export function fieldFault() {
  const faults = new Set<Fault>()
  provide(formKey, faults)
  return () => [...faults].map((fault) => fault()).find(Boolean) || undefined
}

/** While a field is set up: lets its form refuse what is wrong with it. */
export function refuse(fault: Fault) {
  const faults = inject(formKey, undefined)
  faults?.add(fault)
  onScopeDispose(() => faults?.delete(fault))
}
