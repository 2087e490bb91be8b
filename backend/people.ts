import { randomUUID } from 'node:crypto'
import { type Call, Refusal } from './call'
import { picture } from './pictures/address'
import { newId } from './store'

/** A member of the platform. Everyone signs in with the phone number and the code sent to it. */
export interface Person {
  id: string
  phone: string
  username: string
  nickname: string
  avatar: string
  /** 1 male, 2 female */
  sex: 1 | 2
  birthday: string
  memberRoles: string[]
  /** The enterprise or farm that the person runs. */
  enterpriseId?: string
  farmerId?: string
  /** Has asked for the account to be closed. */
  leaving?: boolean
}

export const roleNames: Record<string, string> = {
  WLW_ENT: '企业',
  farmer: '农户',
  WLW_GOV_DISTRICT: '区县政府监管人员',
  bchServiceWorker: '飞手',
  bch_two_worker: '植保人员',
  bch_regulator: '病虫害监管人员',
  jgcjPerson: '价格填报员',
  jgcjVip: '会员用户',
}

function person(
  number: number,
  username: string,
  nickname: string,
  sex: 1 | 2,
  memberRoles: string[] = [],
  more: Partial<Person> = {},
): Person {
  return {
    id: `10${number}`,
    phone: `139000000${String(number).padStart(2, '0')}`,
    username,
    nickname,
    avatar: picture('portrait', `${sex === 2 ? 'woman' : 'man'}-${number}`),
    sex,
    birthday: `${1968 + ((number * 7) % 30)}-0${1 + (number % 9)}-1${number % 10}`,
    memberRoles,
    ...more,
  }
}

/** One sample person for each role, and the expert whom members consult. */
export const people: Person[] = [
  person(1, '周晓芸', '晓芸', 2),
  person(2, '沈鹤年', '鹤源老沈', 1, ['WLW_ENT'], { enterpriseId: '2001' }),
  person(3, '陆青禾', '青禾优选', 2, ['WLW_ENT'], { enterpriseId: '2002' }),
  person(4, '程远舟', '远舟冷链', 1, ['WLW_ENT'], { enterpriseId: '2003' }),
  person(5, '何素梅', '梅溪食品', 2, ['WLW_ENT'], { enterpriseId: '2004' }),
  person(6, '王建国', '白鹭镇老王', 1, ['farmer'], { farmerId: '3001', birthday: '1972-03-15' }),
  person(7, '方秀兰', '竹坞方家', 2, ['WLW_ENT', 'farmer'], {
    enterpriseId: '2005',
    farmerId: '3002',
    birthday: '1980-10-06',
  }),
  person(8, '赵一鸣', '飞手小赵', 1, ['bchServiceWorker']),
  person(9, '钱立春', '植保站钱工', 1, ['bch_two_worker']),
  person(10, '孙明哲', '测报监管孙明哲', 1, ['bch_regulator']),
  person(11, '李巧云', '菜场巧云', 2, ['jgcjPerson']),
  person(12, '吴文博', '行情通文博', 1, ['jgcjVip']),
  person(13, '郑国安', '农业农村局郑国安', 1, ['WLW_GOV_DISTRICT', 'bch_regulator']),
  person(14, '冯念秋', '念秋', 2, [], { leaving: true }),
  person(15, '许静宜', '惠农专家许静宜', 2),
  person(16, '许临风', '临风植保', 1, ['bchServiceWorker', 'bch_regulator']),
  person(17, '陆青山', '青禾优选梅溪店', 1, ['WLW_ENT'], { enterpriseId: '2006' }),
]

/** The code that always works, so that nobody has to look at the console. */
const usualCode = '123456'

const sentCodes: { phone: string; code: string }[] = []
const closedTokens: { token: string }[] = []

type Rows = Call['rows']

export function sendCode(phone: string, rows: Rows) {
  if (!/^1[2-9]\d{9}$/.test(phone)) throw new Refusal('手机号格式不正确')
  const code = String(Math.floor(Math.random() * 900_000) + 100_000)
  rows(sentCodes).unshift({ phone, code })
  console.info(`[短信] ${phone} 的验证码：${code}`)
}

/** A sent code works once, and only the newest one. */
export function checkCode(phone: string, code: string, rows: Rows) {
  const codes = rows(sentCodes)
  const sent = codes.find((sent) => sent.phone === phone)
  if (code !== usualCode && (!code || code !== sent?.code)) throw new Refusal('验证码错误或已过期')
  if (sent) codes.splice(0, codes.length, ...codes.filter((other) => other.phone !== phone))
}

/** A number that nobody has becomes a new member. */
export function memberAt(phone: string, rows: Rows) {
  const known = rows(people).find((person) => person.phone === phone)
  if (known) return known
  const member = newMember(phone)
  rows(people).push(member)
  return member
}

/** Gives a token. */
export function signIn(phone: string, rows: Rows) {
  return `${memberAt(phone, rows).phone}.${randomUUID()}`
}

export function signOut(token: string, rows: Rows) {
  rows(closedTokens).push({ token })
}

/** A token names its phone number, so that it outlives a restart of the server. A dead one belongs to nobody. */
export function personOf(token: string | undefined, rows: Rows) {
  if (!token || rows(closedTokens).some((closed) => closed.token === token)) return undefined
  return rows(people).find((person) => token.startsWith(`${person.phone}.`))
}

function newMember(phone: string): Person {
  const name = `用户${phone.slice(-4)}`
  return { id: newId(), phone, username: name, nickname: name, avatar: '', sex: 1, birthday: '', memberRoles: [] }
}
