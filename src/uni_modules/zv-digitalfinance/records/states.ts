/** What the state of an application means for its screens. */
export interface State {
  text: string
  color: string
  /** The institution has taken it up: there is a contract. */
  isTaken: boolean
  isRefused?: boolean
}

const BLUE = '#258FFF'
const RED = '#FF4949'
const GREEN = '#41D359'
const ORANGE = '#FF9525'
const GREY = '#828282'

const named: State[] = [
  { text: '申请中', color: BLUE, isTaken: false },
  { text: '申请未通过', color: RED, isTaken: false, isRefused: true },
  { text: '已放款', color: GREEN, isTaken: true },
  { text: '即将到期', color: ORANGE, isTaken: true },
]

/** Loans and insurance name their states by texts. */
export const stateNamed = (text = ''): State =>
  named.find((state) => state.text === text) ?? { text, color: GREY, isTaken: true }

const coded: Record<string, State> = {
  '00': { text: '待响应', color: BLUE, isTaken: false },
  '01': { text: '已受理', color: ORANGE, isTaken: true },
  '02': { text: '拒绝受理', color: RED, isTaken: false, isRefused: true },
  '11': { text: '已担保', color: GREEN, isTaken: true },
  '12': { text: '拒绝担保', color: RED, isTaken: false, isRefused: true },
}

/** Guarantees have a code, of which lists show the text. */
export const guaranteeState = (status = ''): State =>
  coded[status] ??
  Object.values(coded).find(({ text }) => text === status) ?? { text: '已结清', color: GREY, isTaken: true }

export const getStatusName = (code: string) => guaranteeState(code).text
