import {
  type AnyRow,
  type Choice,
  type Choices,
  choicesOf,
  type DetailRow,
  type GivenRow,
  joined,
  use,
} from '@/components/describe'
import PickField from '@/components/choose/pick-field.vue'
import RegionField from '@/components/choose/region-field.vue'
import SwitchBox from '@/components/choose/switch-box.vue'
import { type AnyCheck, needed } from '@/components/form/checks'
import { pictures } from '@/components/form/uploads'
import { isIdentityCard, isMobilePhone } from '@/utils/zvregular'
import type { Answers } from './answers'
import ProofPictures from './proof-pictures.vue'

/** What fields are tested for, in this order, once all are filled. */
const tests = {
  identity: [isIdentityCard, '请填写正确的证件号码'],
  phone: [isMobilePhone, '请填写正确的手机号码'],
  number: [(text: string) => /^[+-]?(\d+\.?\d*|\.\d+)$/.test(text), '请填写正确的数字'],
} as const

/** One thing that a step asks for; all of them are required. */
export interface Field extends GivenRow {
  test?: keyof typeof tests
  /** How the answer reads on the review, where not as it is. */
  reads?: (value: string) => Partial<DetailRow>
}

export const checksOf = (fields: Field[]): AnyCheck[] => [
  ...needed('请填写完整信息', ...fields.map(({ prop }) => prop)),
  ...Object.entries(tests).flatMap(([name, [passes, fault]]) =>
    fields.filter(({ test }) => test === name).map(({ prop }) => [prop, fault, passes] as const),
  ),
]

/** A value with a mask stands fixed. */
export const fillRows = (fields: Field[], { masks }: Answers): AnyRow[] =>
  fields.map((field) => (masks[field.prop] ? { title: field.title, value: masks[field.prop] } : field))

export function reviewRows(fields: Field[], { values, masks }: Answers): DetailRow[] {
  return fields.map(({ title, prop, reads }) => {
    const value = values[prop]
    if (typeof value === 'boolean') return { title, value: value ? '是' : '否' }
    return { title, value: masks[prop] || value, ...reads?.(value ?? '') }
  })
}

export const pick = (title: string, prop: string, list: Choice[], more?: Omit<Choices, 'list'>): Field => ({
  title,
  prop,
  control: use(PickField, { range: { list, ...more } }),
  reads: (value) => ({ value: list.find((choice) => String(choice.value) === String(value))?.text ?? value }),
})

/** Choices that are kept by their names. */
export const pickName = (title: string, prop: string, ...names: string[]) => pick(title, prop, choicesOf(...names).list)

export const months = (title: string, prop: string) =>
  pickName(title, prop, ...Array.from({ length: 24 }, (_, month) => String(month + 1)))

export const region = (title: string, prop: string): Field => ({
  title,
  prop,
  control: use(RegionField, { between: '', placeholder: '省/市/区地址选择' }),
})

export const yesOrNo = (title: string, prop: string): Field => ({ title, prop, control: use(SwitchBox) })

/** A yes that pictures have to prove; without it there are none. */
export function proven({ values }: Answers, title: string, prop: string, limit: number): Field[] {
  const file = `${prop}File`
  const question = { ...yesOrNo(title, prop), onChange: () => (values[file] = '') }
  const proof = {
    title: limit > 1 ? '上传对应凭证照片\n最多上传三张' : '上传对应凭证照片',
    prop: file,
    style: { whiteSpace: 'pre-line' },
    below: true,
    control: joined(pictures(limit)),
    reads: () => ({ control: use(ProofPictures) }),
  } satisfies Field
  return values[prop] ? [question, proof] : [question]
}
