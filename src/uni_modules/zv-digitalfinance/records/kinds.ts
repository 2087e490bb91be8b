/*
 * Describes the member's own loan, insurance and guarantee applications, so that the same screens
 * can serve all three. Each kind names its addresses, the tabs that filter its list, and the rows
 * of its detail. `stateOf` turns a record's status into a `State`, whose `isTaken` tells which of
 * the two sets of rows applies.
 */
import { digitalFinanceApi, type GuaranteeApplication, type InsuranceApplication, type LoanApplication } from '../api'
import { getStatusName, guaranteeState, type State, stateNamed } from './states'

/**
 * Pairs of a heading and the field shown under it. `keyof` makes the compiler refuse a field that
 * the record type lacks.
 */
type Rows<Record> = readonly (readonly [title: string, field: keyof Record & string])[]

/** One kind of the member's applications. */
export interface RecordKind {
  url: string
  detailUrl: string
  detail: string
  /**
   * An empty query asks for everything; otherwise `status` is the filter sent along with the list
   * request.
   */
  tabs: readonly { name: string; query: { status?: string | number } }[]
  /**
   * Must answer for a missing or unknown status as well; both functions used below fall back to a
   * grey state that counts as taken.
   */
  stateOf(status?: string): State
  /** Whose record tells its state by a code of its own, and why it was refused. */
  tellsItself?: boolean
  /** Whether cards and detail begin with an amount. */
  hasAmount: boolean
  /** What the detail shows before and after the institution has taken it up. */
  short: Rows<LoanApplication & InsuranceApplication & GuaranteeApplication>
  /**
   * Checked against the three record types together, so a field belonging to another kind also
   * compiles here.
   */
  long: Rows<LoanApplication & InsuranceApplication & GuaranteeApplication>
}

/**
 * Shared by loans and insurance, which filter by number although `stateNamed` reads their states
 * as texts.
 */
const tabs = [
  { name: '全部', query: {} },
  { name: '进行中', query: { status: 3 } },
  { name: '申请中', query: { status: 1 } },
]

export const loans: RecordKind = {
  url: digitalFinanceApi.getMyLoansList,
  detailUrl: digitalFinanceApi.getMyLoansDetail,
  detail: './myLoansDetail',
  tabs,
  stateOf: stateNamed,
  hasAmount: true,
  short: [
    ['订单号', 'orderId'],
    ['意向机构', 'organizationName'],
    ['意向产品', 'productName'],
    ['申请金额（万元）', 'money'],
    ['申请期限（月）', 'deadline'],
  ],
  long: [
    ['订单号', 'orderId'],
    ['意向机构', 'organizationName'],
    ['意向产品', 'productName'],
    ['合同编号', 'no'],
    ['申请金额（万元）', 'money'],
    ['申请期限（月）', 'deadline'],
    ['收款账户', 'accountCredited'],
    ['收款银行', 'bank'],
    ['贷款金额（万元）', 'maxMoney'],
    ['贷款期限（月）', 'loanTime'],
    ['放款时间', 'loanStartTime'],
    ['到期时间', 'loanEndTime'],
    ['附件', 'accessory'],
  ],
}

/**
 * No amount heads these records, and `short` has none either; `money` appears only in `long`, as
 * the sum insured.
 */
export const insurance: RecordKind = {
  url: digitalFinanceApi.getMyInsure,
  detailUrl: digitalFinanceApi.getMyInsureDetail,
  detail: './myInsureDetail',
  tabs,
  stateOf: stateNamed,
  hasAmount: false,
  short: [
    ['订单号', 'orderId'],
    ['意向机构', 'organizationName'],
    ['意向产品', 'productName'],
  ],
  long: [
    ['订单号', 'orderId'],
    ['意向机构', 'organizationName'],
    ['意向产品', 'productName'],
    ['合同编号', 'no'],
    ['保险额度（万元）', 'money'],
    ['保费（元）', 'insuranceMoney'],
    ['起保时间', 'loanStartTime'],
    ['到期时间', 'loanEndTime'],
    ['附件', 'accessory'],
  ],
}

/**
 * Differs from the other two in its field names (`orderNo`, `product`, `applicationAmount`) and
 * its unit: the amount applied for is in 元, not 万元.
 */
export const guarantees: RecordKind = {
  url: digitalFinanceApi.myNewEnsureList,
  detailUrl: digitalFinanceApi.myNewEnsureDetail,
  detail: './myEnsureDetail',
  tabs: [
    { name: '全部', query: {} },
    ...['00', '01', '02', '11', '12'].map((status) => ({ name: getStatusName(status), query: { status } })),
  ],
  stateOf: guaranteeState,
  tellsItself: true,
  hasAmount: true,
  short: [
    ['订单号', 'orderNo'],
    ['意向机构', 'organizationName'],
    ['意向产品', 'product'],
    ['申请金额（元）', 'applicationAmount'],
    ['申请期限（月）', 'applicationTerm'],
  ],
  long: [
    ['订单号', 'orderNo'],
    ['意向机构', 'organizationName'],
    ['意向产品', 'product'],
    ['合同编号', 'no'],
    ['担保编号', 'guaranteeId'],
    ['申请金额(元)', 'applicationAmount'],
    ['申请期限（月）', 'applicationTerm'],
    ['收款账户', 'accountCredited'],
    ['收款银行', 'bank'],
    ['贷款额度（万元）', 'maxMoney'],
    ['贷款期限（月）', 'loanTime'],
    ['担保费用（元）', 'insuranceMoney'],
    ['放款时间', 'loanStartTime'],
    ['到期时间', 'loanEndTime'],
    ['附件', 'accessory'],
  ],
}
