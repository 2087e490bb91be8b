/*
 * Builds the applications that members have made for loans, insurances and guarantees. Each record
 * starts from a common base without a contract, and the state decides whether contract and payment
 * details are laid over it. The helpers for those details are exported because the reviews use
 * them too when they grant an application.
 */
import type { GuaranteeApplication, InsuranceApplication, LoanApplication } from '@/uni_modules/zv-digitalfinance/api'
import { owner, pick, rows } from '../../data/sample'
import { find, type Row } from '../../operations'
import { pdf, picture, sampleVideo } from '../../pictures/address'
import { dateIn, daysAgo, monthsLater } from '../../time'
import { organizations } from './institutions'
import { guarantees, insurances, loans } from './products'

/**
 * One string holds all three attachments, parted by commas: the contract, a picture of the receipt
 * and a video.
 */
const accessories = (index: number) =>
  [pdf('合同'), picture('document', `receipt-${index}`, '收据'), sampleVideo].join()

/** As long as no institution has taken it up. */
export const untouched = { no: '', loanStartTime: '', loanEndTime: '', accessory: '' }

/**
 * Index 0 lies 3 days back, index 1 lies 9 and index 44 lies 267. Both the time of application and
 * the year inside the numbers come from here, so they agree.
 */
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

/**
 * By default the contract starts three days after the application: index 2 applied 15 days ago and
 * starts 12 days ago. The reviews pass 0 for ago, so that theirs starts today, and replace the
 * number.
 */
export const granted = (index: number, ago = index * 6, months = 12) => ({
  no: numbered('HT', index, 1000 + index * 37),
  loanStartTime: dateIn(-ago),
  loanEndTime: monthsLater(dateIn(-ago), months),
  accessory: accessories(index),
})

export const paid = (index: number, maxMoney: number, loanTime = 12) => ({
  accountCredited: `6230 **** **** ${4100 + index}`,
  bank: organizations[index % 2].name,
  maxMoney,
  loanTime,
})
/**
 * Has the same keys as the paid details, so a record keeps its shape whether or not money has
 * flowed.
 */
export const unpaid = { accountCredited: '', bank: '', maxMoney: null, loanTime: null }

/**
 * Loans hold only the id of their bank, so the name is looked up here; insurances carry the name
 * themselves.
 */
export const organizationOf = ({ organizationId }: { organizationId: string }) =>
  find(organizations, organizationId).name

const states = ['申请中', '已放款', '申请未通过', '即将到期', '已结清']
/**
 * Names the states without a contract, so any state added to the list counts as granted unless it
 * is added here as well.
 */
const isGranted = (state: string) => !['申请中', '申请未通过'].includes(state)

export const loanRecords: (Row & LoanApplication)[] = rows(45, (index) => {
  // Dividing by three gives three neighbouring records the same state while the owner moves on
  // with each record.
  const status = pick(states, Math.floor(index / 3))
  const money = pick([20, 8, 35, 50], index)
  const loan = pick(loans, index)
  // The base comes first because it sets the contract fields to empty; granted details must be
  // spread after it to replace them. The sum is null only for an application that was not granted:
  // index 6 was turned down and has none, while index 13 is settled and keeps its 8.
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

export const insuranceRecords: (Row & InsuranceApplication)[] = rows(18, (index) => {
  const status = pick(states, Math.floor(index / 3))
  const { name, organizationName } = pick(insurances, index)
  // Spreading false adds nothing, so without a grant both sums stay null and the contract fields
  // stay empty.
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
export const guaranteeStates: Record<string, string> = {
  '00': '待响应',
  '01': '已受理',
  '02': '拒绝受理',
  '11': '已担保',
  '12': '拒绝担保',
  '20': '已结清',
}

export const guaranteeRecords: (Row & GuaranteeApplication)[] = rows(24, (index) => {
  // The sort is needed because JavaScript lists whole-number keys such as '11' before '00' and
  // '01', whatever order they were written in. Sorted, indexes 0 to 2 get '00' and 3 to 5 get
  // '01'.
  const status = pick(Object.keys(guaranteeStates).sort(), Math.floor(index / 3))
  // These codes bring a guarantee number, a premium, a contract and a payment; the others leave
  // them empty. A reason exists for the two refusals alone.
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
