/*
 * Holds the parts from which the loan and insurance applications are built. `openApplicant` fills
 * in the person and finds out whether the product can go with a guarantee; if so it adds the key
 * `guaranteeId`, which `guaranteeField` takes as its sign to ask. `businessStep` makes the whole
 * step about the firm, from its blanks to the lookup of the firm signed in.
 */
import { type Choices, findRecord } from '@/components/describe'
import { fillIn } from '@/mixins/fillIn'
import { blankTexts } from '@/utils/object'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'
import { digitalFinanceApi, type InsuranceProduct, type LoanProduct } from '../api'
import { type Answers, type ChosenProduct, offer } from './answers'
import { type Field, pick, pickName, proven, region, yesOrNo } from './fields'
import type { Step } from './kind'
import { fillApplicant, ownFirm } from './known'

/* What applications for loans and insurance have in common. */

export const identityFields: Field[] = [
  { title: '姓名', prop: 'name' },
  pickName('证件类型', 'idType', '身份证'),
  { title: '证件号码', prop: 'idCard', test: 'identity' },
  region('经营地址', 'address'),
  { title: '详细地址', prop: 'addressDetail' },
]

/** Asked for only where the product can go with a guarantee of its institution. */
export function guaranteeField({ values, choices }: Answers, load: Choices['load']): Field[] {
  // Tests for the key, not its value: a blank `guaranteeId` still shows the field, with an empty
  // list until the choices have been offered. `load` lets the field ask for them again.
  return 'guaranteeId' in values ? [pick('担保产品', 'guaranteeId', choices.guaranteeId ?? [], { load })] : []
}

async function offerGuarantees(answers: Answers, url: string, { id }: ChosenProduct) {
  const product = await findRecord<LoanProduct | InsuranceProduct>(url, id)
  // A product that wasn't found gives NaN here and ends the matter too, which is why `product!`
  // below can't meet undefined.
  if (Number(product?.association) !== 1) return
  // Added before the list is requested, so the field is there even if that request fails. The
  // check keeps a guarantee already chosen when the step is opened again.
  if (!('guaranteeId' in answers.values)) fillIn(answers.values, { guaranteeId: '' })
  const { organizationId } = product!
  const { result } = await $http.get(digitalFinanceApi.getAssociationList, { organizationId })
  const guarantees = recordsIn(result).map(({ id, name }) => ({ value: id, text: name }))
  offer(answers, 'guaranteeId', guarantees)
}

export const openApplicant =
  (url: string): Step['open'] =>
  (answers, product, isNew) => {
    // Not waited for: the promise returned below covers the guarantees alone, and the person's
    // details may arrive before or after them. Someone who has been here before keeps the answers
    // already given.
    if (isNew) void fillApplicant(answers, { name: 'name', number: 'idCard', phone: 'phone' })
    return offerGuarantees(answers, url, product)
  }

/**
 * Question, key of the answer, and the limit handed to `proven`.
 */
const proofs = [
  ['是否有慈善捐赠记录', 'csjz', 3],
  ['是否有行政奖励记录', 'xzjl', 3],
  ['是否获得品牌商标', 'mpjs', 1],
  ['产品是否获得绿色食品有机食品、无公害产品等认定信息', 'cprz', 3],
  ['是否获得获省、市、县农业龙头企业或示范性农民专业合作社或家庭农场称号', 'zzdj', 3],
  ['通过GAP、HACCP、ISO等质量体系认证且在有效期内', 'zlrztx', 3],
] as const

/** The business of whoever applies; some products ask what could be pledged. */
export const businessStep = (pledges: Record<string, string> = {}): Step => ({
  title: '经营信息',

  // Every pledge and proof begins as false, the rest as blank text. With the two pledges of a loan
  // that makes 2 + 6 = 8 keys set to false; without pledges it is 6.
  begin: () => ({
    ...blankTexts('straight', 'firmName', 'uniformSocialCode', 'businessType', 'scale', 'year', 'work', 'financing'),
    ...Object.fromEntries([...Object.keys(pledges), ...proofs.map(([, prop]) => prop)].map((prop) => [prop, false])),
  }),

  fields: (answers) => [
    pickName('主体类型', 'straight', '企业', '个体'),
    ...(answers.values.straight === '企业'
      ? [
          { title: '企业名称', prop: 'firmName' },
          { title: '统一社会信用代码', prop: 'uniformSocialCode' },
        ]
      : []),
    pickName('行业分类', 'businessType', '农业种植'),
    { title: '经营规模(亩)', prop: 'scale', inputmode: 'decimal', test: 'number' },
    pickName('经营年限', 'year', '3年以下', '3年以上'),
    { title: '主营业务', prop: 'work' },
    { title: '已融资(万)', prop: 'financing', inputmode: 'decimal', test: 'number' },
    ...Object.entries(pledges).map(([prop, title]) => yesOrNo(title, prop)),
    ...proofs.flatMap(([title, prop, limit]) => proven(answers, title, prop, limit)),
  ],

  async open({ values }) {
    const firm = await ownFirm()
    // Where the answers already say '企业' the firm's name and code stay as they are, so opening the
    // step again doesn't undo what the user typed.
    if (!firm || values.straight === '企业') return
    fillIn(values, { straight: '企业', firmName: firm.name, uniformSocialCode: firm.number })
  },
})

export const productNamed = ({ id, name }: ChosenProduct) => ({ productId: id, productName: name })
