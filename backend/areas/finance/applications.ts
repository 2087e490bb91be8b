import type {
  digitalFinanceApi,
  GuaranteeApplication,
  InsuranceApplication,
  LoanApplication,
} from '@/uni_modules/zv-digitalfinance/api'
import { type Area, type Call, Refusal } from '../../call'
import { owner, pick, rows } from '../../data/sample'
import { find, page, type Row } from '../../operations'
import { pdf, picture, sampleVideo } from '../../pictures/address'
import { after, isReviewed } from '../../review'
import { newId } from '../../store'
import { dateIn, daysAgo, monthsLater, timeText } from '../../time'
import { organizations } from './institutions'
import { guarantees, insurances, loans } from './products'

/** Only what users have sent has a `createTime`, from which its review counts. */
type Kept<T> = T & Row & { createTime?: string }

const accessories = (index: number) =>
  [pdf('合同'), picture('document', `receipt-${index}`, '收据'), sampleVideo].join()

/** As long as no institution has taken it up. */
const untouched = { no: '', loanStartTime: '', loanEndTime: '', accessory: '' }

const daysSince = (index: number) => 3 + index * 6

/** Its kind, the year in which it was applied for, and a number. */
const numbered = (kind: string, index: number, number: number) =>
  kind + dateIn(-daysSince(index)).slice(0, 4) + String(number)

/** Sample applications of the three members who own something, in every state. */
const begun = (index: number, prefix: string) => ({
  id: `${prefix}${100 + index}`,
  createBy: owner(index),
  applyTime: daysAgo(daysSince(index), '10:24:08'),
  ...untouched,
})

const granted = (index: number, ago = index * 6, months = 12) => ({
  no: numbered('HT', index, 1000 + index * 37),
  loanStartTime: dateIn(-ago),
  loanEndTime: monthsLater(dateIn(-ago), months),
  accessory: accessories(index),
})

const paid = (index: number, maxMoney: number, loanTime = 12) => ({
  accountCredited: `6230 **** **** ${4100 + index}`,
  bank: organizations[index % 2].name,
  maxMoney,
  loanTime,
})
const unpaid = { accountCredited: '', bank: '', maxMoney: null, loanTime: null }

const organizationOf = ({ organizationId }: { organizationId: string }) => find(organizations, organizationId).name

const states = ['申请中', '已放款', '申请未通过', '即将到期', '已结清']
const isGranted = (state: string) => !['申请中', '申请未通过'].includes(state)

const loanRecords: Kept<LoanApplication>[] = rows(45, (index) => {
  const status = pick(states, Math.floor(index / 3))
  const money = pick([20, 8, 35, 50], index)
  const loan = pick(loans, index)
  return {
    ...begun(index, '25'),
    organizationName: organizationOf(loan),
    orderId: numbered('DK', index, 20000 + index * 131),
    productName: loan.name,
    status,
    money: index % 7 === 6 && !isGranted(status) ? null : money,
    deadline: 12,
    ...(isGranted(status) ? { ...granted(index), ...paid(index, money) } : unpaid),
  }
})

const insuranceRecords: Kept<InsuranceApplication>[] = rows(18, (index) => {
  const status = pick(states, Math.floor(index / 3))
  const { name, organizationName } = pick(insurances, index)
  return {
    ...begun(index, '26'),
    organizationName,
    orderId: numbered('BX', index, 30000 + index * 131),
    productName: name,
    status,
    money: null,
    insuranceMoney: null,
    ...(isGranted(status) && { ...granted(index), money: 6, insuranceMoney: 1440 }),
  }
})

/** What the codes of guarantees mean. */
const guaranteeStates: Record<string, string> = {
  '00': '待响应',
  '01': '已受理',
  '02': '拒绝受理',
  '11': '已担保',
  '12': '拒绝担保',
  '20': '已结清',
}

const guaranteeRecords: Kept<GuaranteeApplication>[] = rows(24, (index) => {
  const status = pick(Object.keys(guaranteeStates).sort(), Math.floor(index / 3))
  const isAccepted = ['01', '11', '20'].includes(status)
  return {
    ...begun(index, '27'),
    organizationName: organizations[index % 2].name,
    orderNo: numbered('DB', index, 40000 + index * 131),
    product: pick(guarantees, index).name,
    status,
    reason:
      { '02': '申请金额超出经营规模，请补充土地流转合同后重新申请。', '12': '征信记录存在逾期，暂不能提供担保。' }[
        status
      ] ?? '',
    money: 30,
    applicationAmount: 300000,
    applicationTerm: 12,
    guaranteeId: isAccepted ? numbered('BH', index, 1000 + index) : '',
    insuranceMoney: isAccepted ? 1500 : null,
    ...(isAccepted ? { ...granted(index), ...paid(index, 30) } : unpaid),
  }
})

const ownDetail =
  <T extends Row>(sample: readonly T[]) =>
  ({ id }: { id: string }, { me, rows }: Call) => {
    const row = find(rows(sample), id)
    if (row.createBy !== me.id) throw new Refusal('未找到对应数据')
    return row
  }

/** What every application is like on the day on which it is sent. */
function fresh({ me }: Call) {
  const now = timeText()
  return { ...untouched, id: newId(), createBy: me.id, applyTime: now, createTime: now }
}
const orderNumber = () => newId().slice(-10)

interface Applied {
  productId: string
  /** In mu. */
  scale: string
  loanMoney: string
  deadline: string
  applicationAmount: string
  applicationTerm: string
  collaborateName: string
}

function checkAmount(amount: number, limit: unknown) {
  if (!(amount > 0)) throw new Refusal('申请金额须大于0')
  if (amount > Number(limit)) throw new Refusal(`申请金额超出产品最高额度${Number(limit)}万元`)
}

/** What an institution adds when it takes up what a member has sent. */
const contract = (order: string, months = 12) => ({ ...granted(0, 0, months), no: `HT${order.slice(2)}` })

/** Institutions grant what is asked; a guarantee is taken up first. */
const reviewed = after(({ rows }) => {
  for (const one of rows(loanRecords)) {
    if (one.status !== '申请中' || !isReviewed(one)) continue
    const months = Number(one.deadline)
    Object.assign(one, { status: '已放款' }, contract(one.orderId, months), paid(0, Number(one.money), months))
  }
  for (const one of rows(insuranceRecords)) {
    if (one.status === '申请中' && isReviewed(one)) Object.assign(one, { status: '已放款' }, contract(one.orderId))
  }
  for (const one of rows(guaranteeRecords)) {
    if (one.status === '00' && isReviewed(one)) {
      const months = Number(one.applicationTerm)
      const taken = { status: '01', guaranteeId: `BH${one.orderNo.slice(2)}`, insuranceMoney: 1500 }
      Object.assign(one, taken, contract(one.orderNo, months), paid(0, Number(one.money), months))
    }
    if (one.status === '01' && isReviewed(one, 2)) one.status = '11'
  }
})

const tabs: Record<string, string[]> = { 1: ['申请中'], 3: ['已放款', '即将到期'] }
const own = {
  mine: true,
  filters: { status: ({ status }: { status: string }, tab: string) => Boolean(tabs[tab]?.includes(status)) },
}

export const applications: Area<typeof digitalFinanceApi> = {
  'GET szjr/cxSzjrLoans-api/mine': reviewed(page(loanRecords, own)),
  'GET szjr/cxSzjrLoans-api/mine/detail': reviewed(ownDetail(loanRecords)),
  'POST szjr/cxSzjrLoans-api/apply': ({ productId, loanMoney, deadline }: Applied, call) => {
    const loan = find(call.rows(loans), productId)
    checkAmount(Number(loanMoney), loan.maxMoney)
    call.rows(loanRecords).unshift({
      ...fresh(call),
      ...unpaid,
      orderId: `DK${orderNumber()}`,
      productName: loan.name,
      organizationName: organizationOf(loan),
      money: loanMoney,
      deadline,
      status: '申请中',
    })
  },

  'GET szjr/cxSzjrInsurance-api/mine': reviewed(page(insuranceRecords, own)),
  'GET szjr/cxSzjrInsurance-api/mine/detail': reviewed(ownDetail(insuranceRecords)),
  'POST szjr/cxSzjrInsurance-api/apply': ({ productId, scale }: Applied, call) => {
    const { name, organizationName, premium, premiumLimit } = find(call.rows(insurances), productId)
    call.rows(insuranceRecords).unshift({
      ...fresh(call),
      orderId: `BX${orderNumber()}`,
      productName: name,
      organizationName,
      money: (Number(premiumLimit) * Number(scale)) / 10000,
      insuranceMoney: Number(premium) * Number(scale),
      status: '申请中',
    })
  },

  'GET szjr/cxSzjrGuaranteeApplyNew-api/mine': reviewed(
    page(guaranteeRecords, {
      mine: true,
      more: ({ status, orderNo, product }) => ({
        status: guaranteeStates[status],
        orderId: orderNo,
        productName: product,
      }),
    }),
  ),
  'GET szjr/cxSzjrGuaranteeApplyNew-api/mine/detail': reviewed(ownDetail(guaranteeRecords)),
  'POST szjr/cxSzjrGuaranteeApplyNew-api/apply': (sent: Applied, call) => {
    const { name, maxMoney } = find(call.rows(guarantees), sent.productId)
    const money = Number(sent.applicationAmount) / 10000
    checkAmount(money, maxMoney)
    call.rows(guaranteeRecords).unshift({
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
    })
  },
  'POST szjr/cxSzjrGuaranteeApplyNew-api/applyBank/list': () =>
    organizations.slice(0, 2).map(({ id: bankId, name: bankName }) => ({ bankId, bankName })),
}
