/*
 * Describes the insurance application as data: a step about the applicant, then one about the
 * business, with the addresses that load the product, take the application and list the member's
 * own. The helpers from `shared` supply the identity questions, the choice of a guarantee and the
 * whole second step.
 */
import { blankTexts } from '@/utils/object'
import { digitalFinanceApi } from '../api'
import { pickName } from './fields'
import type { ApplicationKind } from './kind'
import { businessStep, guaranteeField, identityFields, openApplicant, productNamed } from './shared'

export const insurance: ApplicationKind = {
  name: 'insure',
  product: digitalFinanceApi.getInsureDetail,
  apply: digitalFinanceApi.applyInsure,
  records: '/uni_modules/zv-digitalfinance/pages/digital/myInsure/myInsureList',
  beside: productNamed,

  steps: [
    {
      title: '基本资料',
      begin: () => ({
        ...blankTexts('name', 'idCard', 'address', 'addressDetail', 'marriage', 'phone', 'occupation'),
        idType: '身份证',
      }),
      // `guaranteeId` is not among the blanks above: its mere presence as a key makes
      // `guaranteeField` show the choice, and `open` adds it.
      fields: (answers, again) => [
        ...identityFields,
        pickName('婚姻情况', 'marriage', '未婚', '已婚'),
        { title: '联系方式', prop: 'phone', inputmode: 'tel', test: 'phone' },
        { title: '职业', prop: 'occupation' },
        ...guaranteeField(answers, again),
      ],
      open: openApplicant(digitalFinanceApi.getInsureDetail),
    },
    businessStep(),
  ],
}
