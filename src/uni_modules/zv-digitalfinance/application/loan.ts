/*
 * Describes the loan application as data in three steps: the applicant, the business, and the
 * amount with its term. The first two lean on the helpers from `shared`, to which this adds
 * questions about a spouse and two kinds of pledge. The last step has no `open`, as nothing is
 * looked up for it.
 */
import { blankTexts } from '@/utils/object'
import { digitalFinanceApi } from '../api'
import { months, pickName } from './fields'
import type { ApplicationKind } from './kind'
import { businessStep, guaranteeField, identityFields, openApplicant, productNamed } from './shared'

export const loan: ApplicationKind = {
  name: 'loans',
  product: digitalFinanceApi.getLoansDetail,
  apply: digitalFinanceApi.applyLoans,
  records: '/uni_modules/zv-digitalfinance/pages/digital/myLoans/myLoansList',
  beside: productNamed,

  steps: [
    {
      title: '基本资料',
      // The spouse's keys exist from the start, even while their fields are hidden.
      begin: () => ({
        ...blankTexts('name', 'idCard', 'address', 'addressDetail', 'phone', 'marriage'),
        ...blankTexts('mateName', 'mateIdCard', 'matePhone'),
        idType: '身份证',
      }),
      // Worked out from the answers as they stand: with `marriage` at '已婚' the three spouse fields
      // follow it, with '未婚' or a blank they are left out.
      fields: (answers, again) => [
        ...identityFields,
        { title: '联系方式', prop: 'phone', inputmode: 'tel', test: 'phone' },
        ...guaranteeField(answers, again),
        pickName('婚姻情况', 'marriage', '未婚', '已婚'),
        ...(answers.values.marriage === '已婚'
          ? ([
              { title: '配偶姓名', prop: 'mateName' },
              { title: '配偶证件号码', prop: 'mateIdCard', test: 'identity' },
              { title: '配偶联系方式', prop: 'matePhone', inputmode: 'tel', test: 'phone' },
            ] as const)
          : []),
      ],
      open: openApplicant(digitalFinanceApi.getLoansDetail),
    },
    businessStep({ farmingPledge: '农业设施抵押', landPledge: '土地经营权抵押' }),
    {
      title: '申请信息',
      // `deadline` is the term asked for in months, held as text like the amount.
      begin: () => blankTexts('loanMoney', 'deadline'),
      fields: () => [
        { title: '贷款额度(万元)', prop: 'loanMoney', inputmode: 'decimal', test: 'number' },
        months('申请期限(月)', 'deadline'),
      ],
    },
  ],
}
