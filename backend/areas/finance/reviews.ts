import { reviewOf } from '../../review'
import { entries, institutions } from './institutions'
import { granted, guaranteeRecords, insuranceRecords, loanRecords, paid } from './records'

/** What an institution adds when it takes up what a member has sent. */
const contract = (order: string, months = 12) => ({ ...granted(0, 0, months), no: `HT${order.slice(2)}` })

const lent = (order: string, money: unknown, months: number) => ({
  ...contract(order, months),
  ...paid(0, Number(money), months),
})

/** Institutions grant what is asked; a guarantee is taken up first. */
export default [
  reviewOf(
    loanRecords,
    ({ status, orderId, money, deadline }) =>
      status === '申请中' && { status: '已放款', ...lent(orderId, money, Number(deadline)) },
  ),
  reviewOf(
    insuranceRecords,
    ({ status, orderId }) => status === '申请中' && { status: '已放款', ...contract(orderId) },
  ),
  reviewOf(
    guaranteeRecords,
    ({ status, orderNo, money, applicationTerm }) =>
      status === '00' && {
        status: '01',
        guaranteeId: `BH${orderNo.slice(2)}`,
        insuranceMoney: 1500,
        ...lent(orderNo, money, Number(applicationTerm)),
      },
    ({ status }) => status === '01' && { status: '11' },
  ),
  // Whoever has passed gets an account, and stands among the institutions.
  reviewOf(entries, ({ id, status, institution }, _, rows) => {
    if (status !== 'AUDIT') return false
    rows(institutions).unshift(institution!)
    return { status: 'PASS', userName: `jg${id.slice(-6)}` }
  }),
]
