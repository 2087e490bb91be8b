import { $isZlb } from '@/api/config'
import type { Choices } from '@/components/describe'
import type { Answers, ChosenProduct } from './answers'
import type { Field } from './fields'

export interface Step {
  title: string
  begin: () => Answers['values']
  /** What is asked for as the answers stand; `again` opens the step once more, for choices that did not come. */
  fields(answers: Answers, again?: Choices['load']): Field[]
  /** Fills in what the platform knows; `isNew` says that the user has not been here before. */
  open?(answers: Answers, product: ChosenProduct, isNew: boolean): unknown
}

/** One kind of application: everything in which it differs from the others. */
export interface ApplicationKind {
  /** The folder of its screens, whose names begin with it. */
  name: 'loans' | 'insure' | 'ensure'
  /** Answers the product by its id. */
  product: string
  apply: string
  /** The screen of the member's own applications. */
  records: string
  steps: readonly Step[]
  /** What is sent beside the answers. */
  beside(product: ChosenProduct, body: Answers['values'], steps: readonly Answers[]): object
}

export const stepsArr = ['授权认证', '填写资料', '审核']
/** Above every screen on the way. */
export const progress = { steps: stepsArr, color: '#428FFC', unmarked: $isZlb }
