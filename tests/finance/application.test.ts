/*
 * Takes loans, insurances and guarantees from the first form to the record of the application, for
 * a person and for a firm. Links carry the answers of each step into the app; the tests then walk
 * the steps, submit, and compare what the back end received. Much of it concerns going back,
 * double taps, late answers and interrupted sign-ins, where an application must neither be lost
 * nor sent twice. The last tests call the field checks and the store of begun applications
 * directly, without a screen.
 */
import '@/components/detail/detail-rows.vue'
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { withQuery } from '@/platform/address'
import { firstFault } from '@/components/form/checks'
import { goBack } from '@/platform/pages'
import { setStorage } from '@/platform/storage'
import { keepMember } from '@/utils/member'
import { applicationAt } from '@/uni_modules/zv-digitalfinance/application/answers'
import { checksOf } from '@/uni_modules/zv-digitalfinance/application/fields'
import { loan } from '@/uni_modules/zv-digitalfinance/application/loan'
import { people } from '../../backend/people'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()
const digital = '/uni_modules/zv-digitalfinance/pages/digital'

/**
 * Sets both the token and the stored user, since either alone would leave the app with a session
 * that does not match its person.
 */
function signIn(phone: string) {
  setStorage('token', backend.signIn(phone))
  setStorage(
    'userInfo',
    people.find((person) => person.phone === phone),
  )
}

beforeEach(() => {
  // Drops what an earlier test left in the session, so that a begun application does not fill the
  // forms of the next.
  sessionStorage.clear()
  signIn('13900000006')
})

/**
 * Matches the end of the path, so '/apply' leaves out '/applyBank/list'. The exact counts below
 * require that a test starts without posts from earlier ones.
 */
const sent = (path: string) =>
  backend.requests.filter((request) => request.method === 'POST' && request.path.endsWith(path))

/** The fields of a step as a link carries them. */
const list = (values: Record<string, string | string[]>, switches: Record<string, string> = {}) => [
  ...Object.entries(values).map(([key, value]) => ({ key, value, type: Array.isArray(value) ? 'IMGPICKER' : 'INPUT' })),
  ...Object.entries(switches).map(([key, value]) => ({ key, value, type: 'SWITCH' })),
]

/**
 * Also the number searched for in address and storage below, where it must not appear in plain
 * text.
 */
const idCard = '380102197203152316'
/**
 * The detailed address contains # and &, which would cut an address short or split its query if
 * they were not encoded. Its arrival in the body proves the whole way.
 */
const person = {
  name: '王建国',
  idCard,
  address: '云岚省澄溪市鹤源区',
  addressDetail: '下塘村#18号&东',
  phone: '13900000006',
}
const business = { businessType: '农业种植', scale: '12.5', year: '3年以上', work: '禾芷', financing: '0' }
const firm = { firmName: '鹤源禾芷技术股份有限公司', uniformSocialCode: '91380100MA2K2001XQ' }

/**
 * The guarantee names its fields differently from the loan and holds the area as JSON text, which
 * is sent on unchanged.
 */
const guaranteed = {
  contactName: '王建国',
  contactIdcard: idCard,
  area: '["38","3801","380102"]',
  address: '下塘村18号',
  contactMobileNumber: '13900000006',
  career: '种植户',
  maritalStatus: '20',
}
const guaranteedBusiness = { industry: '1', opScale: '30', opScaleUnit: '1', opExp: '3', opProgram: '禾芷' }
const wanted = {
  collaborateId: '20002',
  intendedBank: '20001',
  applicationAmount: '200000',
  applicationTerm: '12',
  loanUse: '购买种苗',
}
/**
 * Fields of a guarantee that the link does not contain under these names: it gives just the id
 * 20002 of the institution. The phone number follows the contact entered, not the account, as the
 * firm signs in with 13900000002.
 */
const banked = { collaborateName: '云岚村镇银行', collaborateMaxMoney: 300, isAuth: true, tel: '13900000006' }

// The bodies show how answers are turned into fields: switches '1' and '0' become true and false,
// and two pictures become '/a.png,/b.png'. A firm's name and code come from its account, and an
// empty `straight` becomes 企业 for loans. `absent` lists fields that do not apply, such as the
// spouse of an unmarried person or the picture of a switch that is off.
test.each([
  {
    who: 'a person',
    phone: '13900000006',
    kind: 'loans',
    product: { id: '21002', name: '惠农快贷&' },
    steps: [
      list({ ...person, marriage: '未婚', guaranteeId: '23002' }),
      list({ ...business, straight: '个体', mpjsFile: ['/a.png', '/b.png'] }, { mpjs: '1', csjz: '0' }),
      list({ loanMoney: '20', deadline: '3' }),
    ],
    body: {
      ...person,
      guaranteeId: '23002',
      mpjs: true,
      mpjsFile: '/a.png,/b.png',
      csjz: false,
      productName: '惠农快贷&',
    },
    absent: ['mateName', 'firmName', 'csjzFile'],
    record: '惠农快贷',
  },
  {
    who: 'a firm',
    phone: '13900000002',
    kind: 'loans',
    product: { id: '21001', name: '禾芷种植贷' },
    steps: [
      list({ ...person, marriage: '已婚', mateName: '李桂香', mateIdCard: idCard, matePhone: '13900000061' }),
      list({ ...business, straight: '' }),
      list({ loanMoney: '20.5', deadline: '24' }),
    ],
    body: { ...firm, straight: '企业', matePhone: '13900000061', loanMoney: '20.5' },
    absent: ['guaranteeId'],
    record: '禾芷种植贷',
  },
  {
    who: 'a person',
    phone: '13900000006',
    kind: 'insure',
    product: { id: '22002', name: '水稻产量保险' },
    steps: [list({ ...person, marriage: '未婚', occupation: '种植户' }), list({ ...business, straight: '个体' })],
    body: { occupation: '种植户', straight: '个体', productId: '22002' },
    absent: ['guaranteeId', 'farmingPledge', 'firmName'],
    record: '水稻产量保险',
  },
  {
    who: 'a firm',
    phone: '13900000002',
    kind: 'insure',
    product: { id: '22001', name: '禾芷种植成本保险' },
    steps: [
      list({ ...person, marriage: '未婚', occupation: '经理', guaranteeId: '23001' }),
      list({ ...business, straight: '' }),
    ],
    body: { ...firm, guaranteeId: '23001' },
    absent: ['loanMoney'],
    record: '禾芷种植成本保险',
  },
  {
    who: 'a person',
    phone: '13900000006',
    kind: 'ensure',
    product: { id: '23001', name: '政银担惠农保' },
    steps: [
      list(guaranteed),
      list({
        ...guaranteedBusiness,
        straight: '2',
        contactEnterpriseName: '王家农场',
        contactEnterpriseIdNumber: '9138',
      }),
      list(wanted),
    ],
    body: {
      ...guaranteed,
      ...banked,
      customerName: '王建国',
      certType: '0',
      idNumber: idCard,
      product: '政银担惠农保',
    },
    absent: ['spouseName'],
    record: '政银担惠农保',
  },
  {
    who: 'a firm',
    phone: '13900000002',
    kind: 'ensure',
    product: { id: '23001', name: '政银担惠农保' },
    steps: [
      list({ ...guaranteed, maritalStatus: '31', spouseName: '李桂香', spouseIdnumber: idCard }),
      list({ ...guaranteedBusiness, straight: '2' }),
      list(wanted),
    ],
    body: {
      ...banked,
      spouseName: '李桂香',
      customerName: firm.firmName,
      certType: 'b',
      idNumber: firm.uniformSocialCode,
    },
    absent: [],
    record: '政银担惠农保',
  },
])(
  '$who applies for $kind once, and finds among the own what becomes of it',
  async ({ phone, kind, product, steps, body, absent, record }) => {
    signIn(phone)
    const [infoList, sndList, trdList] = steps
    const address = withQuery(`${digital}/${kind}/${kind}FillInfoFst`, { idName: product, infoList, sndList, trdList })
    await app.open(address, '详细地址')
    // An insurance has two steps, so `trdList` is undefined and the screen with the term is left
    // out.
    const screens = ['主营业务', ...(trdList ? ['申请期限(月)'] : []), '提交']
    for (const text of screens) {
      // A tap has to wait until this layer has left the document, which may outlast the page
      // change.
      await vi.waitFor(() => expect(document.querySelector('.above-content')).toBeNull())
      app.tap('下一步')
      await app.shown(text)
      // The first address brings the answers in, but from the first step on they must travel
      // outside the address: neither the ID number nor a phone number may remain there.
      expect(location.hash).not.toMatch(new RegExp(`${idCard}|13900`))
    }
    // One step back and forward again must lead to the same end, with the answers kept.
    app.tap('上一步')
    await vi.waitFor(() => expect(app.screen().textContent).not.toContain('提交'))
    app.tap('下一步')
    await app.shown('提交')

    // Two taps without a pause between them, as from an impatient user; exactly one post may
    // result.
    app.tap('提交')
    app.tap('提交')
    await app.shown('机构已收到您的申请')
    const posts = sent('/apply')
    expect(posts).toHaveLength(1)
    expect(posts[0].data).toMatchObject(body)
    for (const key of absent) expect(posts[0].data).not.toHaveProperty(key)

    app.tap('查看申请记录')
    await app.shown('订单号')
    const newest = app.screen().querySelector('article')!
    // Checked after sending, when the answers have passed through all the steps.
    expect(JSON.stringify({ ...sessionStorage })).not.toContain(idCard)
    expect(newest.textContent).toContain(record)
    expect(newest.textContent).toMatch(/申请中|待响应/)

    // Moves the date 62 seconds ahead, by which time the back end has decided and the record
    // changes from 申请中 or 待响应 to 已放款 or 已担保. The same page is opened again to fetch it.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + 62_000 })
    await app.open(app.route(), record)
    expect(app.screen().querySelector('article')!.textContent).toMatch(/已放款|已担保/)
    vi.useRealTimers()
  },
)

/** What a farmer has filled in who asks for a loan. */
const loanOver = (loanMoney: string) => ({
  idName: { id: '21001', name: '禾芷种植贷' },
  infoList: list({ ...person, marriage: '未婚' }),
  sndList: list({ ...business, straight: '个体' }),
  trdList: list({ loanMoney, deadline: '3' }),
})

// Both cases end by passing the letter of consent again. After an expired sign-in the amount of 20
// must still be there; without one the user has left by himself, and the field is empty.
test.each([
  ['goes on where a run-out sign-in has interrupted it', 'run out', '20'],
  ['starts anew for whoever has left it half-way himself', '', ''],
])('over the letter an application %s', async (_, token, amount) => {
  const { idName, ...steps } = loanOver('20')
  await app.open(withQuery(`${digital}/loans/loansReviewInfo`, { idName, ...steps }), '贷款额度')
  if (token) {
    // The back end has not issued this token, so submitting leads to the login page. A fresh token
    // for the same phone number then stands for signing in again.
    setStorage('token', token)
    app.tap('提交')
    await vi.waitFor(() => expect(app.route()).toBe('/pages/login/roleSelect'))
    setStorage('token', backend.signIn('13900000006'))
  }
  await app.open(withQuery(`${digital}/loans/loansAuthBook`, idName), '用户隐私协议')
  app.tap('我已阅读，《用户隐私协议》')
  app.tap('同意并确认授权')
  await vi.waitFor(() => expect(app.route()).toContain('loansFillInfoFst'))
  // No answers are passed in this address, so an amount shown here can only come from what the app
  // has kept.
  await app.open(withQuery(`${digital}/loans/loansFillInfoTrd`, { idName }), '贷款额度')
  expect(app.screen().querySelector<HTMLInputElement>('[aria-label="贷款额度(万元)"]')!.value).toBe(amount)
})

// 9000 stands for 万元 and exceeds the limit of 30. A refused application does not count as sent:
// the second tap posts again, which makes two, and the amount stays on the screen.
test('a refused application stays, and says why', async () => {
  await app.open(withQuery(`${digital}/loans/loansReviewInfo`, loanOver('9000')), '9000')
  app.tap('提交')
  await told('申请金额超出产品最高额度30万元')
  app.tap('提交')
  await vi.waitFor(() => expect(sent('/apply')).toHaveLength(2))
  expect(app.screen().textContent).toContain('9000')
})

test('whoever leaves while his application is on its way learns that it has arrived', async () => {
  await app.open(withQuery(`${digital}/loans/loansFillInfoTrd`, loanOver('20')), '贷款额度')
  app.tap('下一步')
  await app.shown('提交')
  // Holds the answer back until the returned function is called, which leaves time to go away
  // while the post is under way.
  const answer = backend.hold('*/apply')
  app.tap('提交')
  await goBack()
  await answer()
  await told('机构已收到您先前提交的申请')
  // The news comes as a message; the user stays on the step he went back to and is not carried off
  // to the result.
  expect(app.route()).toContain('loansFillInfoTrd')
})

test('an application goes out once, however often the user comes to its end, until he changes something', async () => {
  // Lists the amounts of all posts in order, so one comparison covers both how many were sent and
  // what they said.
  const amounts = () => sent('/apply').map(({ data }) => (data as { loanMoney: string }).loanMoney)
  async function submit() {
    app.tap('下一步')
    await app.shown('提交')
    app.tap('提交')
  }
  const arrived = () => app.shown('机构已收到您的申请')

  await app.open(withQuery(`${digital}/loans/loansFillInfoTrd`, loanOver('21')), '贷款额度')
  // While this answer is held, the user goes back and submits again. The second submission must
  // join the first one and not send its own.
  const answer = backend.hold('*/apply')
  await submit()
  await goBack()
  await submit()
  await answer()
  await arrived()
  // From the result one page back lies the review, two pages back the last step. Submitting from
  // either must show the result again without another post.
  await goBack()
  app.tap('提交')
  await arrived()
  await goBack(2)
  await submit()
  await arrived()
  expect(amounts()).toEqual(['21'])

  await goBack(2)
  // A changed amount makes it a new application: 22 is posted after 21.
  await app.type('贷款额度(万元)', '22')
  await submit()
  await arrived()
  expect(amounts()).toEqual(['21', '22'])
})

test('who goes back to the first step after sending finds the later ones as they were', async () => {
  const { idName, infoList, sndList } = loanOver('20')
  // Starts at the second step and gives no answers for the third, which are then entered by hand.
  // So the amount found at the end was kept by the app and did not come from the link.
  await app.open(withQuery(`${digital}/loans/loansFillInfoSnd`, { idName, infoList, sndList }), '主营业务')
  const amount = () => app.screen().querySelector<HTMLInputElement>('[aria-label="贷款额度(万元)"]')!
  app.tap('下一步')
  await app.shown('贷款额度')
  await app.type('贷款额度(万元)', '20')
  app.tap('申请期限(月) 请选择')
  await app.pick('3')
  app.tap('下一步')
  await app.shown('提交')
  app.tap('提交')
  await app.shown('机构已收到您的申请')
  // Behind the result lie the review, the third and the second step, so three pages back lead to
  // where the test began.
  await goBack(3)
  await vi.waitFor(() => app.tap('下一步'))
  await app.shown('贷款额度')
  expect(amount().value).toBe('20')
})

test('a guarantee is entered once, though the way to its end asks for the banks anew', async () => {
  const steps = {
    infoList: list(guaranteed),
    sndList: list({
      ...guaranteedBusiness,
      straight: '2',
      contactEnterpriseName: '王家农场',
      contactEnterpriseIdNumber: '9138',
    }),
    trdList: list(wanted),
  }
  const idName = { id: '23001', name: '政银担惠农保' }
  await app.open(withQuery(`${digital}/ensure/ensureFillInfoSnd`, { idName, ...steps }), '主营业务')
  async function submit() {
    for (const text of ['申请期限(月)', '提交']) {
      await vi.waitFor(() => expect(document.querySelector('.above-content')).toBeNull())
      app.tap('下一步')
      await app.shown(text)
    }
    app.tap('提交')
    await app.shown('机构已收到您的申请')
  }
  await submit()
  await goBack(3)
  await submit()
  // The list of banks was loaded more than once, yet one application went out. Data fetched again
  // on the way must not pass for a change made by the user.
  expect(sent('/applyBank/list').length).toBeGreaterThan(1)
  expect(sent('/apply')).toHaveLength(1)
})

test('the sample institution gives way to the true ones as soon as they can be had', async () => {
  // The chosen id 1 belongs to the sample institution, which is shown while the true list is
  // missing.
  const lists = { idName: { id: '23001', name: '政银担惠农保' }, trdList: list({ ...wanted, collaborateId: '1' }) }
  backend.fault('*Guarantee-api/detail', { code: 500, message: '系统繁忙', times: 1 })
  await app.open(withQuery(`${digital}/ensure/ensureFillInfoTrd`, lists), '澄溪农村商业银行')
  await vi.waitFor(() => expect(document.querySelector('.above-content')).toBeNull())
  app.tap('意向机构 澄溪农村商业银行')
  // Opening the picker asks for the institutions again, this time with success, so the true ones
  // appear in it.
  await vi.waitFor(() =>
    expect(document.querySelector('.van-popup[aria-label=意向机构]')?.textContent).toContain('村镇银行'),
  )
  // The sample's id is not among the true institutions, so that choice is withdrawn and has to be
  // made again. The bank, chosen by its own id, keeps its name.
  expect(app.screen().querySelector('[aria-label="意向机构 请选择"]')).not.toBeNull()
  expect(app.screen().querySelector('[aria-label="意向银行 澄溪农村商业银行"]')).not.toBeNull()
})

/**
 * A complete married applicant; each case below changes a few fields of it.
 */
const filled = {
  ...person,
  idType: '身份证',
  marriage: '已婚',
  mateName: '李',
  mateIdCard: idCard,
  matePhone: '13900000061',
}

// Missing values are reported before malformed ones, and ID numbers before phone numbers: a blank
// address with the ID '1' yields the first message, a wrong spouse ID with the phone '1' the
// second. The spouse's fields count only for the married. An absent `guaranteeId` is accepted, but
// an empty one is incomplete.
test.each([
  [{}, undefined],
  [{ addressDetail: ' ', idCard: '1' }, '请填写完整信息'],
  [{ mateIdCard: '1', phone: '1' }, '请填写正确的证件号码'],
  [{ matePhone: '1390' }, '请填写正确的手机号码'],
  [{ marriage: '未婚', matePhone: '' }, undefined],
  [{ guaranteeId: '' }, '请填写完整信息'],
])('of an applicant with %j is said: %s', (change, fault) => {
  const values = { ...filled, ...change }
  // The values go into `fields` as well as into the check, because which fields a step has depends
  // on answers such as the marriage.
  expect(firstFault<object>(values, checksOf(loan.steps[0].fields({ values, choices: {}, masks: {} })))).toBe(fault)
})

// Decimals and a minus sign pass as numbers. 0x10 is refused, although JavaScript's own conversion
// would read it as 16.
test.each([
  ['12.5', undefined],
  ['-3', undefined],
  ['12亩', '请填写正确的数字'],
  ['0x10', '请填写正确的数字'],
])('an amount of %s is answered by %s', (loanMoney, fault) => {
  const values = { loanMoney, deadline: '3' }
  expect(firstFault<object>(values, checksOf(loan.steps[2].fields({ values, choices: {}, masks: {} })))).toBe(fault)
})

// Something kept for loan 1 must be found again there, but not under loan 2, under insurance 1 or
// by the next member to sign in. Each lookup calls `applicationAt` anew, so it sees the state for
// whoever is the member at that moment.
test('what is under way is kept for one member and one product', () => {
  const enter = (phone: string) => keepMember(phone, backend.signIn(phone))
  enter('13900000006')
  const at = (kind: string, id: string) => applicationAt(kind, { idName: JSON.stringify({ id, name: '' }) })
  at('loans', '1').keep(0, { values: { idCard }, choices: {}, masks: {} })
  expect(at('loans', '1').steps[0]?.values).toEqual({ idCard })
  expect(at('loans', '2').steps).toEqual([])
  expect(at('insure', '1').steps).toEqual([])
  enter('13900000002')
  expect(at('loans', '1').steps).toEqual([])
  // Whatever is stored beyond the session must not show the ID number in readable form.
  expect(JSON.stringify({ ...localStorage })).not.toContain(idCard)
})
