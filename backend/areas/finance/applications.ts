/*
 * Takes applications for loans, insurance and guarantees and shows members their own. The apply
 * handlers share one path: find the product, check the amount for loans and guarantees, then let
 * addOnce store a row made of fresh, the product's fields and what was sent. Lists are limited by
 * mine, while ownDetail compares the owner itself. Loans and insurance keep their state as text;
 * guarantees keep a code that is translated for the list.
 */
import type { digitalFinanceApi } from '@/uni_modules/zv-digitalfinance/api'
import { type Area, type Call, Refusal } from '../../call'
import { addOnce, find, page, type Row } from '../../operations'
import { newId } from '../../store'
import { timeText } from '../../time'
import { organizations } from './institutions'
import { guarantees, insurances, loans } from './products'
import {
  guaranteeRecords,
  guaranteeStates,
  insuranceRecords,
  loanRecords,
  organizationOf,
  unpaid,
  untouched,
} from './records'

const ownDetail =
  <T extends Row>(sample: readonly T[]) =>
  ({ id }: { id: string }, { me, rows }: Call) => {
    const row = find(rows(sample), id)
    // Somebody else's record is answered with the words for one that was not found.
    if (row.createBy !== me.id) throw new Refusal('未找到对应数据')
    return row
  }

/** What every application is like on the day on which it is sent. */
const fresh = ({ me }: Call) => ({ ...untouched, id: newId(), createBy: me.id, applyTime: timeText() })
/**
 * The last ten characters of a new id, separate from the row's own id; a prefix such as DK tells
 * the kind.
 */
const orderNumber = () => newId().slice(-10)

interface Applied {
  productId: string
  /** In mu. */
  scale: string
  /**
   * Already in units of ten thousand yuan, unlike applicationAmount, which is in yuan.
   */
  loanMoney: string
  deadline: string
  applicationAmount: string
  applicationTerm: string
  collaborateName: string
}

function checkAmount(amount: number, limit: unknown) {
  // Written as a negation so that text which is no number is refused too: NaN > 0 is false, and
  // NaN <= 0 would be false as well.
  if (!(amount > 0)) throw new Refusal('申请金额须大于0')
  if (amount > Number(limit)) throw new Refusal(`申请金额超出产品最高额度${Number(limit)}万元`)
}

/**
 * One tab may cover several states: 3 finds both paid-out loans and those soon due. A tab without
 * an entry matches no record.
 */
const tabs: Record<string, string[]> = { 1: ['申请中'], 3: ['已放款', '即将到期'] }
const own = {
  mine: true,
  filters: { status: ({ status }: { status: string }, tab: string) => Boolean(tabs[tab]?.includes(status)) },
}

export const applications: Area<typeof digitalFinanceApi> = {
  'GET szjr/cxSzjrLoans-api/mine': page(loanRecords, own),
  'GET szjr/cxSzjrLoans-api/mine/detail': ownDetail(loanRecords),
  'POST szjr/cxSzjrLoans-api/apply': ({ productId, loanMoney, deadline }: Applied, call) => {
    const loan = find(call.rows(loans), productId)
    // Runs before anything is stored, so a refused amount leaves no record.
    checkAmount(Number(loanMoney), loan.maxMoney)
    addOnce(loanRecords, call, () => ({
      ...fresh(call),
      ...unpaid,
      orderId: `DK${orderNumber()}`,
      productName: loan.name,
      organizationName: organizationOf(loan),
      money: loanMoney,
      deadline,
      status: '申请中',
    }))
  },

  'GET szjr/cxSzjrInsurance-api/mine': page(insuranceRecords, own),
  'GET szjr/cxSzjrInsurance-api/mine/detail': ownDetail(insuranceRecords),
  'POST szjr/cxSzjrInsurance-api/apply': ({ productId, scale }: Applied, call) => {
    const { name, organizationName, premium, premiumLimit } = find(call.rows(insurances), productId)
    // The sum insured is divided by 10000 and the premium is not: for a limit of 1000, a premium
    // of 30 and 50 mu, money is 5 and insuranceMoney 1500.
    addOnce(insuranceRecords, call, () => ({
      ...fresh(call),
      orderId: `BX${orderNumber()}`,
      productName: name,
      organizationName,
      money: (Number(premiumLimit) * Number(scale)) / 10000,
      insuranceMoney: Number(premium) * Number(scale),
      status: '申请中',
    }))
  },

  'GET szjr/cxSzjrGuaranteeApplyNew-api/mine': page(guaranteeRecords, {
    mine: true,
    // Guarantee rows use other field names than loans, so the list adds the common ones. The
    // detail route returns the row as stored, with its code.
    more: ({ status, orderNo, product }) => ({
      status: guaranteeStates[status],
      orderId: orderNo,
      productName: product,
    }),
  }),
  'GET szjr/cxSzjrGuaranteeApplyNew-api/mine/detail': ownDetail(guaranteeRecords),
  'POST szjr/cxSzjrGuaranteeApplyNew-api/apply': (sent: Applied, call) => {
    const { name, maxMoney } = find(call.rows(guarantees), sent.productId)
    // An amount of '500000' becomes 50 before it is compared with the product's limit; both forms
    // are stored.
    const money = Number(sent.applicationAmount) / 10000
    checkAmount(money, maxMoney)
    // The callback's later fields win over fresh and unpaid, so insuranceMoney ends as null and
    // the status as '00', whatever those defaults hold.
    addOnce(guaranteeRecords, call, () => ({
      ...fresh(call),
      ...unpaid,
      orderNo: `DB${orderNumber()}`,
      product: name,
      organizationName: sent.collaborateName,
      money,
      applicationAmount: sent.applicationAmount,
      applicationTerm: sent.applicationTerm,
      guaranteeId: '',
      insuranceMoney: null,
      reason: '',
      status: '00',
    }))
  },
  'POST szjr/cxSzjrGuaranteeApplyNew-api/applyBank/list': () =>
    organizations.slice(0, 2).map(({ id: bankId, name: bankName }) => ({ bankId, bankName })),
}
