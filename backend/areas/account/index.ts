/*
 * Answers what a member asks about his account: signing in, his profile, the enterprise or farm
 * behind him, and closing the account. Handlers take the sent input first and the call second,
 * which gives the signed-in member as `me` and the tables through `rows`. Those that use `asker`
 * also cope with nobody being signed in. Closing takes several calls in order: ask for a code,
 * then send it to `logOff`, which sets `leaving`. From then on login is refused, until `noLogOff`
 * clears the flag with another proof of the phone.
 */
import type { accountApi, Producer, SubjectEntry } from '@/api/modules/member'
import type { account } from '@/api/modules/account'
import { type Area, type Call, Refusal, Told } from '../../call'
import { cropTypes } from '../../data/crops'
import { enterprises, type Farmer, farmers } from '../../data/producers'
import { add, changeOnce, find } from '../../operations'
import { checkCode, people, type Person, roleNames, signIn, signOut } from '../../people'
import { picture } from '../../pictures/address'
import { asker, mySubject } from '../../subject'
import { agreements } from './agreements'
import { entries } from './entries'
import { login, type Proof, sendLoginCode } from './login'
import { registration } from './registration'

/**
 * Finds the person by the phone sent, not by the session, because a member who is leaving can't
 * sign in and must still be able to withdraw. An unknown number ends in a refusal, so callers get
 * a person or nothing at all.
 */
function personAt(phone: string, { rows }: Call): Person {
  const person = rows(people).find((person) => person.phone === phone)
  if (!person) throw new Refusal('该手机号尚未注册')
  return person
}

/** 1 enterprise, 2 farmer, 3 neither. */
function producerOf({ rows }: Call, person: Person): Producer {
  // The enterprise is looked at first, so a person with both ids counts as type 1. That can
  // happen: registration adds the second id without taking the first away.
  const { enterpriseId, farmerId } = person
  if (enterpriseId) {
    const { enterpriseName, creditId } = find(rows(enterprises), enterpriseId)
    // Name and number stand after the spread, so the producer's values win over fields of the same
    // name in the person.
    return { ...person, type: 1, name: enterpriseName, number: creditId }
  }
  if (farmerId) {
    const { farmerName, documentNumber } = find(rows(farmers), farmerId)
    return { ...person, type: 2, name: farmerName, number: documentNumber }
  }
  return { ...person, type: 3 }
}

export default {
  ...registration,

  'POST module/default/member/portal/nl/sms-api/send': sendLoginCode,
  'POST module/default/member/portal/nl/user-api/login': login,
  'GET module/default/member/portal/user-api/info': (_, call) => asker(call),
  'POST module/default/member/portal/user-api/update': (changes: Partial<Person>, { me }) => Object.assign(me, changes),
  'GET module/default/member/portal/user-api/logout': (_, { request, rows }) =>
    signOut(request.headers?.['x-access-token'] ?? '', rows),
  'GET user-api/callback/login': ({ ticket }: { ticket: string }, { rows }) => {
    if (!ticket) throw new Refusal('单点登录票据无效')
    // A ticket may name a sample person by the phone number.
    const { id, username, phone } = rows(people).find(({ phone }) => phone === ticket) ?? rows(people)[0]
    // The first character of the name and the fourth to seventh digits of the phone are hidden:
    // 13900000001 becomes 139****0001.
    const masked = { userNameEnc: `*${username.slice(1)}`, phoneEnc: phone.replace(/(...).{4}/, '$1****') }
    return { token: signIn(phone, rows), userId: id, userName: username, phone, idNo: '', idNoEnc: '', ...masked }
  },
  'GET module/default/member/portal/nl/wxAuth/login': () => new Told('授权成功'),
  'GET user-api/getUserRoles': (_, call) =>
    asker(call)?.memberRoles.map((roleCode) => ({ roleCode, roleName: roleNames[roleCode] })) ?? [],

  'POST module/default/basic/agreement/nl/index': ({ position }: { position: string }) => ({
    content: agreements[position] ?? '',
  }),
  'POST module/default/basic/feedback/feedback': () => new Told('提交成功'),
  'GET module/default/configCenter/portal/nl/get': () => ({
    portalLogo: picture('emblem', 'portal', '禾芷'),
    systemName: '紫茎禾芷',
  }),

  'GET nl/cyzt/CxProducer-api/login': (_, call) => {
    // With nobody signed in the answer is empty, not a refusal.
    const member = asker(call)
    return member && producerOf(call, member)
  },
  // The number that an enterprise shows may be anybody's; it signs in by its member's.
  'GET nl/cyzt/CxProducer-api/enterpriseList': (_, { rows }) =>
    rows(enterprises).map(({ id, enterpriseName, phone }) => {
      // An enterprise that no person is linked to falls back to its own phone.
      const member = rows(people).find(({ enterpriseId }) => enterpriseId === id)
      return { enterpriseName, phone: member?.phone ?? phone }
    }),
  'GET nl/cyzt/CxProducer-api/farmerPhone': ({ documentNumber }: { documentNumber: string }, { rows }) => {
    const farmer = rows(farmers).find((farmer) => farmer.documentNumber === documentNumber)
    if (!farmer) throw new Refusal('未查询到该身份证对应的农户')
    return farmer.phone
  },
  'GET nl/cyzt/CxProducer-api/typeList': () => enterpriseTypes,
  'GET nl/cyzt/CxProducer-api/cropType': () => cropTypes,

  'GET enterprise/report/getLoginEnterprise': (_, call) => {
    // Either step may come out undefined, with nobody signed in or a member without an enterprise;
    // `find` is then not called and the answer is empty.
    const enterpriseId = asker(call)?.enterpriseId
    return enterpriseId && find(call.rows(enterprises), enterpriseId)
  },
  'GET farmer/report/getLoginFarmer': (_, call) => {
    const farmerId = asker(call)?.farmerId
    return farmerId && find(call.rows(farmers), farmerId)
  },
  'PUT enterprise/report/edit': ({ id, ...changes }: { id?: string }, call) =>
    Object.assign(mySubject(call, id), changes),
  // Members without a farm send their picture here as well; there is nothing to keep then.
  'PUT farmer/report/edit': (changes: Partial<Farmer>, { me, rows }) => {
    if (!me.farmerId) return
    const farmer = find(rows(farmers), me.farmerId)
    // To other members a farm goes by its farmer's nickname.
    if (changes.farmerName && changes.farmerName !== farmer.farmerName) me.nickname = changes.farmerName
    // This has to follow the nickname check, which compares with the stored name. Assigned
    // earlier, the two names would be equal and the nickname would never change.
    return Object.assign(farmer, changes)
  },

  'POST source/cxSourceStoreReview-api/applyFor': add(entries, () => ({ state: 0 })),
  'GET source/cxSourceStoreReview-api/getApplyForState': ({ phone }: Proof, { rows }): SubjectEntry => ({
    state: rows(entries).find((entry) => entry.phone === phone)?.state ?? 3,
  }),

  'POST im/appraise': (_, { me }) => new Told(`感谢${me.nickname}的评价`),

  'POST account/number/logOffCode': ({ phone }: Proof, call) => {
    // Called for its refusal alone: a number that isn't registered gets no code.
    personAt(phone, call)
    return sendLoginCode({ phone }, call)
  },
  'POST account/number/logOff': ({ phone, code }: Proof, call) => {
    if (call.me.phone !== phone) throw new Refusal('只能注销本人账号')
    changeOnce(call.me, call, () => {
      // The code is checked before the flag is set, so a code that fails leaves the account as it
      // was.
      checkCode(phone, code, call.rows)
      call.me.leaving = true
    })
  },
  'POST account/number/noLogOff': ({ phone, code }: Proof, call) => {
    // `call.me` is no help here, since login turns away a leaving member; the phone and its code
    // are the proof instead.
    const person = personAt(phone, call)
    changeOnce(person, call, () => {
      checkCode(phone, code, call.rows)
      person.leaving = false
    })
  },
} satisfies Area<typeof account & typeof accountApi>

/**
 * Handlers read this when they are called, after the module has loaded, so it may stand below
 * them. The inner ids are the keys that registration looks up in `bulkTypes`: 1201 gives '3',
 * while 1101 has no entry there and gives '0'.
 */
const enterpriseTypes = [
  {
    id: '11',
    name: '种植类',
    categoryName: [
      { id: '1101', name: '蔬菜种植' },
      { id: '1102', name: '水果种植' },
      { id: '1103', name: '粮油种植' },
    ],
  },
  {
    id: '12',
    name: '加工类',
    categoryName: [
      { id: '1201', name: '蔬菜加工' },
      { id: '1202', name: '粮油加工' },
    ],
  },
  {
    id: '13',
    name: '流通类',
    categoryName: [
      { id: '1301', name: '电商销售' },
      { id: '1302', name: '冷链物流' },
      { id: '1303', name: '批发零售' },
    ],
  },
]
