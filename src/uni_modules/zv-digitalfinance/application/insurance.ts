import { blankTexts } from '@/utils/object'
import { digitalFinanceApi } from '../api'
import { pickName, region } from './fields'
import type { ApplicationKind } from './kind'
import { fillApplicant } from './known'
import { businessStep, guaranteeField, offerGuarantees, productNamed } from './shared'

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
      fields: (answers) => [
        { title: '姓名', prop: 'name' },
        pickName('证件类型', 'idType', '身份证'),
        { title: '证件号码', prop: 'idCard', test: 'identity' },
        region('经营地址', 'address'),
        { title: '详细地址', prop: 'addressDetail' },
        pickName('婚姻情况', 'marriage', '未婚', '已婚'),
        { title: '联系方式', prop: 'phone', inputmode: 'tel', test: 'phone' },
        { title: '职业', prop: 'occupation' },
        ...guaranteeField(answers),
      ],
      open(answers, product, isNew) {
        if (isNew) void fillApplicant(answers, { name: 'name', number: 'idCard', phone: 'phone' })
        return offerGuarantees(answers, digitalFinanceApi.getInsureDetail, product)
      },
    },
    businessStep(),
  ],
}
