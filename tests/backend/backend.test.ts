/*
 * Sends requests through the app's own request and upload functions to a backend installed for the
 * tests, and checks the answers that come back. Most cases go through ask, which puts /api/ before
 * the path and the token in a header; signIn on the backend turns a phone number into such a
 * token. Where an answer would show too little, a case reads the tables with rows, and where a
 * failure is wanted it plants one with fault. Ids and phones such as 2001 and 13900000002 return
 * in many cases, so a change to that data reaches far beyond one of them.
 */
import { afterEach, describe, expect, it, vi } from 'vitest'
import { request, upload } from '@/platform/request'
import type { ApiResponse } from '@/api/types'
import { createBackend } from '../../backend'
import { join } from '../../backend/join'
import { brandApplications } from '../../backend/areas/public-brand/brands'
import { holders } from '../../backend/areas/pest-control/holders'
import { workRecords } from '../../backend/areas/pest-control/workRecords'
import { enterprises, farmers } from '../../backend/data/producers'
import { installBackend } from '../support/backend'

const backend = installBackend()

/**
 * Gives back the body alone, so a case that needs the status or the headers has to call request
 * itself. The body is cast and not checked, which means a wrong shape shows only at the
 * expectation that reads it.
 */
async function ask(method: string, path: string, data?: Record<string, unknown>, token = '') {
  const reply = await request({ method, url: `/api/${path}`, data, header: { 'X-Access-Token': token } })
  return reply.data as ApiResponse<any> // eslint-disable-line @typescript-eslint/no-explicit-any
}

describe('signing in', () => {
  // Hands on the whole envelope, because the cases look at success, code and message as well as at
  // the token in the result.
  const login = (phone: string, code: string) =>
    ask('POST', 'module/default/member/portal/nl/user-api/login', { phone, code })

  it('takes the sent code once and registers an unknown number', async () => {
    // The code is read from what the backend writes with console.info, so the spy has to be in
    // place before the code is sent. Inside this case the name console means the spy.
    const console = vi.spyOn(globalThis.console, 'info').mockImplementation(() => {})
    const phone = '13812345678'
    await ask('POST', 'module/default/member/portal/nl/sms-api/send', { phone })
    // The logged text must end with the six digits. If nothing was logged, the code is undefined
    // and the login with it fails below.
    const code = console.mock.lastCall?.[0].slice(-6)

    // The wrong try comes before the right one, so the case also proves that a failed login does
    // not use up the code.
    expect(await login(phone, '000000')).toMatchObject({ success: false, message: '验证码错误或已过期' })
    const { result } = await login(phone, code)
    // Nobody registered this number beforehand; that its profile can be read with the new token
    // shows that the login itself did so.
    expect((await ask('GET', 'module/default/member/portal/user-api/info', {}, result.tokenValue)).result.phone).toBe(
      phone,
    )
    expect((await login(phone, code)).success).toBe(false)
  })

  it('refuses a person who is leaving until the request is withdrawn', async () => {
    const phone = '13900000014'
    // This refusal has a code of its own, 2000, by which it can be told from other failures.
    expect((await login(phone, '123456')).code).toBe(2000)
    // No code was sent in this case, yet 123456 is taken for the withdrawal and again for the
    // login after it. The rule of one use, checked above for a sent code, does not hold for it.
    await ask('POST', 'account/number/noLogOff', { phone, code: '123456' })
    expect((await login(phone, '123456')).success).toBe(true)
  })

  it('answers a visitor quietly and names the token only where one is wrong or needed', async () => {
    const info = 'module/default/member/portal/user-api/info'
    const token = backend.signIn('13900000001')
    // One of the app's clients leads to the login by the word, the other by the code.
    const toLogin = { code: 10000, message: expect.stringContaining('Token') as string }
    expect((await ask('GET', info)).success).toBe(true)
    // The call before this one succeeded on the same path without a token given. A token that is
    // not known must be refused even there, so the backend has to tell a visitor from a person
    // whose login has run out.
    expect(await ask('GET', info, {}, 'stale')).toMatchObject(toLogin)
    // No token is given here either, but this path needs a person, so the visitor gets the same
    // answer as the holder of a stale token.
    expect(await ask('GET', 'vovi/cxVoviDgqJob-api/publishPage')).toMatchObject(toLogin)
    // Logging out ends the token at once: the next call sends the one that worked until now and is
    // led to the login.
    await ask('GET', 'module/default/member/portal/user-api/logout', {}, token)
    expect(await ask('GET', info, {}, token)).toMatchObject(toLogin)
    // What is there for everybody stays open.
    const { result } = await ask('GET', 'source/cxSourceCode-api/getScanResult', { code: '7201' }, token)
    // The request above carried the token that was just logged out. On a path that asks for no
    // person, a dead token must not stand in the way of the answer.
    expect(result).toHaveProperty('goodsName')
  })

  it('lets nobody take over a firm or a farm by registering its number again', async () => {
    const [firm, farmer] = [backend.rows(enterprises)[0], backend.rows(farmers)[0]]
    // The copy has to be deep and taken before the requests. Otherwise a change made in place
    // would alter both sides of the last comparison, and the case would pass in spite of it.
    const before = structuredClone([firm, farmer])
    const { creditId, phone } = firm
    const sent = { creditId, enterpriseName: '冒名公司', contacts: '冒名', categoryName: '1101' }
    const farm = { documentNumber: farmer.documentNumber, contacts: '冒名', contactPhone: '13877776666' }
    // The three tries are the firm's number with its own phone, the same number with a foreign
    // phone, and the farmer's document number with a foreign phone. Even the phone on record does
    // not allow a second registration.
    for (const [path, data] of [
      ['enterpriseRegister', { ...sent, phone }],
      ['enterpriseRegister', { ...sent, phone: '13877776666' }],
      ['farmerRegister', { ...farm, farmerCropsBOS: [] }],
    ] as const)
      expect(await ask('POST', `nl/cyzt/CxProducer-api/${path}`, data)).toMatchObject({
        success: false,
        message: '该主体已注册，请使用登记的手机号登录',
      })
    expect([firm, farmer]).toEqual(before)
  })
})

describe('lists', () => {
  const path = 'source/cxSourceApplyProductRecord-api/listMy'
  // A function and not a value, so that signing in happens while a case runs and not while the
  // cases are being collected.
  const token = () => backend.signIn('13900000002')

  it('answer page by page, and filter by what is given only', async () => {
    // Three of these filters carry no real value and must not narrow the list. The total stays 12,
    // which pages of 10 split into 10 and 2 records, so pages is 2.
    const query = { type: 'drug', baseId: '', greenhouseId: null, keyword: undefined }
    const first = (await ask('GET', path, { ...query, pageNo: 1, pageSize: 10 }, token())).result
    const last = (await ask('GET', path, { ...query, pageNo: 2, pageSize: 10 }, token())).result
    expect(first).toMatchObject({ total: 12, current: 1, pages: 2 })
    expect([first.records.length, last.records.length]).toEqual([10, 2])

    const { baseId } = first.records[0]
    const { records } = (await ask('GET', path, { ...query, baseId }, token())).result
    expect(records.length).toBeLessThan(12)
    expect(records.every((record: { baseId: string }) => record.baseId === baseId)).toBe(true)
  })

  it('show what was saved, first and with the names behind its ids', async () => {
    const record = { type: 'weed', handleDate: '2026-05-01 08:00:00', baseId: '4102', greenhouseId: '4203', image: 'a' }
    await ask('POST', 'source/cxSourceApplyProductRecord-api/add', record, token())
    // Taking the first record is the check of the order: what was just saved must stand ahead of
    // older rows. The names are not part of what was sent, so the backend has to look up 4102 and
    // 4203 when it answers.
    const [saved] = (await ask('GET', path, { type: 'weed' }, token())).result.records
    expect(saved).toMatchObject({ ...record, baseId_dictText: '云岭育苗基地', greenhouseId_dictText: '三号大棚' })
  })

  it('keep people from what belongs to others', async () => {
    const other = backend.signIn('13900000005')
    // The id is taken from the owner's own list, so the row surely exists. A total of 0 for the
    // other person therefore means that it is hidden from them.
    const [{ id }] = (await ask('GET', path, {}, token())).result.records
    expect((await ask('GET', path, { id }, other)).result.total).toBe(0)
    const run = { subjectId: '2001', number: 'B2026', startSort: 1, endSort: 3 }
    // A read of foreign rows gives an empty list, but a write for a foreign firm is refused
    // outright.
    expect((await ask('POST', 'source/cxSourceCode-api/fillQRCode', run, other)).success).toBe(false)
  })
})

it.each(['2001', '2002', '2003', '2004', '2005'])(
  'lets enterprise %s find what its records ask for',
  async (subjectId) => {
    // The phone is looked up by the id, so an id in the list above that enterprises lacks ends in
    // a TypeError here and not in a failed expectation.
    const token = backend.signIn(enterprises.find(({ id }) => id === subjectId)!.phone)
    const found = async (path: string, query = {}) => {
      const { result } = await ask('GET', path, { subjectId, ...query }, token)
      // Some of these paths answer with a page that holds records, others with a plain array; the
      // fallback counts both.
      return (result.records ?? result).length as number
    }
    for (const place of ['Base', 'Greenhouse', 'Line', 'Goods']) {
      // The second argument names the list in the failure, which would otherwise not tell at which
      // turn of the loop it came.
      expect(await found(`source/cxSource${place}-api/list`), place).toBeGreaterThan(0)
    }
    expect(await found('source/cxSourceApplyProductRecord-api/getBatch')).toBeGreaterThan(0)
    for (const named of [subjectId, '']) {
      const warehouses = `sys/dict-api/getDictItems/cx_source_wearhouse,name,id,subject_id=${named}`
      expect(await found(warehouses)).toBeGreaterThan(0)
    }
    expect(await found('ggpp/cxGgppMaterialApply-api/listByMy', { status: 3, type: '2' })).toBeGreaterThan(0)
  },
)

it('shows the result of a blank code once its run is filled', async () => {
  const scan = async (sign: string) => (await ask('GET', 'source/cxSourceCode-api/scanQRCodeResult', { sign })).result
  // The run goes from 2 to 4 and both ends belong to what is asked for. HZ7302 has the sort 2, so
  // it must be filled, while HZ7305 lies outside and has to stay blank.
  const run = { subjectId: '2001', number: 'B2026', startSort: 2, endSort: 4, goodsId: '4601', batchId: '6511' }
  expect(await scan('HZ7302')).toMatchObject({ isBlank: true, sort: 2 })
  await ask('POST', 'source/cxSourceCode-api/fillQRCode', run, backend.signIn('13900000002'))

  const { isBlank, fillQrCodeUrl } = await scan('HZ7302')
  // Takes what follows code= in the address, so the code must be its last parameter, or the rest
  // would be sent along with it.
  const code = fillQrCodeUrl.split('code=')[1]
  // Goes out without a token, since whoever scans a product need not be signed in.
  const { result } = await ask('GET', 'source/cxSourceCode-api/getScanResult', { code })
  expect({ isBlank, goods: result.goodsName }).toEqual({ isBlank: false, goods: '紫茎禾芷净菜' })
  expect((await scan('HZ7305')).isBlank).toBe(true)
})

describe('a save whose answer was lost', () => {
  // An empty phone is passed on as it is and nobody is signed in, so the visitor's row can run
  // through the same steps as the others.
  const tokenOf = (phone: string) => phone && backend.signIn(phone)
  const news = 'module/default/news/portal/news-api/operation'
  const work = { workId: '1910270000000004907', comment: '防效好', manner: 5, result: 5, workpieceRatio: 5, source: 1 }
  // This entry travels inside an array of the report, so one of the repeats below has a nested
  // body that must be recognised as equal too.
  const entry = { putIntoType: 1, userWork: '2', money: '80', recovery: '0' }
  const task = { cycle: 1, taskTime: '05:00:00', weeks: '1', valveStr: 'f1.1', valveTime: '10', deviceId: 'SF5101_01' }

  // A row holds the name for the title, the phone, the save as method and path, its body, and a
  // path whose answer grows by one with each stored save. Issued codes are stored by a GET, so the
  // method alone does not tell which requests need protection from repeats.
  it.each([
    [
      'a rating',
      '13900000006',
      'POST bch/cxBchWorkerRecordComment-api/add',
      work,
      `bch/cxBchWorkerRecord-api/queryDetailById?id=${work.workId}`,
    ],
    [
      'a comment',
      '13900000001',
      `POST ${news}/comment`,
      { newsId: '10002', content: '支持' },
      `${news}/page-comment?newsId=10002`,
    ],
    [
      'a loan',
      '13900000006',
      'POST szjr/cxSzjrLoans-api/apply',
      { productId: '21001', loanMoney: '5', deadline: '24' },
      'szjr/cxSzjrLoans-api/mine',
    ],
    [
      'an order',
      '13900000002',
      'POST ggpp/cxGgppMaterialApply-api/apply',
      { materialId: '8101', skuId: '81011', applyCount: 20 },
      'ggpp/cxGgppMaterialApply-api/listByMy',
    ],
    [
      'a report with entries',
      '13900000006',
      'POST farmer/report/produceEdit',
      { massif: '三组承包田', producePuts: [entry] },
      'farmer/report/produceList',
    ],
    ['a task', '13900000002', 'POST wlw/ctrl/sf/createTask', task, `wlw/ctrl/task/list?deviceId=${task.deviceId}`],
    [
      'issued codes',
      '13900000002',
      'GET source/cxSourceSend-api/sendCode',
      { goodsId: '4601', batchId: '6511', sendCount: '3' },
      'source/cxSourceSend-api/list',
    ],
    [
      'an offer by a visitor',
      '',
      'POST farm/cxFarmProductSupply-api/add',
      { type: 'need', name: '新米' },
      'farm/cxFarmProductSupply-api/page',
    ],
  ])(
    'is stored once when it comes again, and anew when its sender has seen it: %s',
    async (_, phone, save, data, list) => {
      const token = tokenOf(phone)
      const [method, path] = save.split(' ')
      // The repeat has to report success as well, because its sender does not know that the first
      // one was stored.
      const send = async () => expect((await ask(method, path, data, token)).success).toBe(true)
      const count = async () => {
        const { result } = await ask('GET', list, {}, token)
        // Pages give a total, and other lists are plain arrays. A rating has no list of its own
        // but appears in the detail of its work record, where farmlandComment holds it.
        return (result.total ?? result.farmlandComment?.length ?? result.length) as number
      }
      const before = await count()
      await send()
      await send()
      // This count is more than a check: reading the list is what tells the backend that the
      // sender has seen the save. With 4 rows before, two sends make 5, and only because of this
      // read does the third send make 6. Another count between the first two sends would change
      // what the case proves.
      expect(await count()).toBe(before + 1)
      await send()
      expect(await count()).toBe(before + 2)
    },
  )

  it.each([
    [
      'an application for a brand',
      '13900000002',
      'POST ggpp/cxGgppAuth-api/apply',
      { brandId: '8301', subjectName: '鹤源禾芷', verificationCode: '123456' },
      { verificationCode: '654321' },
      brandApplications,
    ],
    [
      'an agreement on a job',
      '13900000008',
      'POST bch/cxBchWorkerRecord-api/add',
      { perventCode: holders[0].id, ownerPhone: '13900000006', code: '123456' },
      { code: '654321' },
      workRecords,
    ],
  ])('is stored once though it comes again with another code: %s', async (_, phone, save, data, newCode, table) => {
    const [method, path] = save.split(' ')
    // Counts in the table itself. Asking for a list between the sends would let the backend take
    // the first save as seen, and the second would then be stored anew.
    const before = backend.rows<object>(table).length
    // The second body differs from the first in its code alone, 654321 in place of 123456. The
    // code must therefore be left out when two saves are compared, as a person who tries again may
    // have asked for a new one.
    for (const sent of [data, { ...data, ...newCode }])
      expect((await ask(method, path, sent, tokenOf(phone))).success).toBe(true)
    expect(backend.rows<object>(table)).toHaveLength(before + 1)
  })

  // These saves claim something that can be taken once, so an equal repeat would run into its own
  // first try. The last column holds the change that turns the repeat into a different wish.
  it.each([
    [
      'codes',
      '13900000002',
      'POST source/cxSourceCode-api/fillQRCode',
      { subjectId: '2001', number: 'B2026', startSort: 1, endSort: 3, goodsId: '4601' },
      { goodsId: '4602' },
    ],
    [
      'a price report',
      '13900000011',
      'POST jgcj/cxJgcjPriceManage-api/report',
      { marketId: '8602', collectionTime: '2026-5-1', varietiesPriceDTOList: [] },
      { escalationType: 1 },
    ],
    [
      'a warning that was handled',
      '13900000002',
      'PUT wlw/warn/edit',
      { id: '5901', name: '沈月', phone: '13900000002', remark: '已通风' },
      { remark: '误报' },
    ],
  ])('is not refused as taken when it comes again: %s', async (_, phone, save, data, changes) => {
    const token = tokenOf(phone)
    const [method, path] = save.split(' ')
    // Each send gets a fresh copy, so a repeat has to be known by its content and not by being the
    // same object.
    const send = async (sent: object) => (await ask(method, path, { ...sent }, token)).success
    expect(await send(data)).toBe(true)
    expect(await send(data)).toBe(true)
    // By now the first save holds what is asked for. Other goods for the codes 1 to 3, for
    // instance, must be refused and not laid over it.
    expect(await send({ ...data, ...changes })).toBe(false)
  })
})

describe('what users send in', () => {
  // Only Date is replaced; real timers go on, so requests can still finish. The new time counts
  // from Date.now() at the call, so after a clock that is already set, the seconds are added to
  // that one.
  const later = (seconds: number) => vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + seconds * 1000 })
  // Without this the next case would start in the shifted time. The void keeps the arrow from
  // returning a value to the hook.
  afterEach(() => void vi.useRealTimers())

  it('is trained on by everybody once it is reviewed, whatever was asked for meanwhile', async () => {
    const news = 'module/default/news/portal/news-api/news'
    const post = { title: '育苗入门', moduleId: '1603998733001662466', cover: 'a.png', content: '一' }
    const { id } = (await ask('POST', `${news}/add`, post, backend.signIn('13900000006'))).result
    const listed = async () => {
      // The page is wide because a course that stood on a later page would look as if it were not
      // listed.
      const { result } = await ask('GET', 'jypx/newsApi/courseRecommend', { pageSize: 50 })
      return result.records.some((one: { id: string }) => one.id === id) as boolean
    }
    expect(await listed()).toBe(false)
    later(31)
    // The detail is asked for after the 31 seconds and before the list. That order matters:
    // reading the course by itself must not keep it from appearing among the recommended ones.
    expect((await ask('GET', `${news}/detail`, { newsId: id })).result).toMatchObject({ title: post.title })
    expect(await listed()).toBe(true)
  })

  it('can be withdrawn until it is reviewed: a price report', async () => {
    const token = backend.signIn('13900000011')
    const path = 'jgcj/cxJgcjPriceManage-api'
    const report = { marketId: '8602', collectionTime: '2026-5-1', varietiesPriceDTOList: [] }
    await ask('POST', `${path}/report`, report, token)
    const newest = async () => (await ask('GET', `${path}/record`, {}, token)).result.records[0]
    expect(await newest()).toMatchObject({ marketId: '8602', escalationStatus: 2 })
    // Nothing but the clock moves between the two reads, and the status goes from 2 to 1. The
    // deletion is tried only after that, when it has to fail.
    later(31)
    expect(await newest()).toMatchObject({ marketId: '8602', escalationStatus: 1 })
    expect((await ask('DELETE', `${path}/delete`, await newest(), token)).success).toBe(false)
  })

  it('is lent for as many months as were asked for', async () => {
    // Half past four in the afternoon in UTC is 00:30 on 1 March at eight hours ahead, so a date
    // cut from the UTC time would read 2027-02-28. The 24 months then lead from 2027-03-01 to
    // 2029-03-01.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-02-28T16:30:00Z') })
    const token = backend.signIn('13900000006')
    await ask('POST', 'szjr/cxSzjrLoans-api/apply', { productId: '21001', loanMoney: '5', deadline: '24' }, token)
    later(31)
    const [loan] = (await ask('GET', 'szjr/cxSzjrLoans-api/mine', {}, token)).result.records
    // In the city it is March already.
    expect(loan).toMatchObject({ status: '已放款', loanStartTime: '2027-03-01', loanEndTime: '2029-03-01' })
  })
})

it('keeps the fields that an edit leaves out', async () => {
  const token = backend.signIn('13900000002')
  const before = (await ask('GET', 'enterprise/report/getLoginEnterprise', {}, token)).result
  await ask('PUT', 'enterprise/report/edit', { id: before.id, contacts: '新联系人' }, token)
  const after = (await ask('GET', 'enterprise/report/getLoginEnterprise', {}, token)).result
  // The whole enterprise is compared, so any field that the short edit had emptied or dropped
  // would show.
  expect(after).toEqual({ ...before, contacts: '新联系人' })
})

describe('an uploaded file', () => {
  const url = '/api/sys/common/upload'

  // The type that comes back need not be the one sent: audio/webm;codecs=opus returns as
  // audio/webm. Pages and SVG drawings come as attachments, which a browser saves and does not
  // open. The last row keeps its image type in spite of its ending, and nosniff stops the browser
  // from reading it as a page.
  it.each([
    ['a picture', 'IMG.PNG', 'image/png', { 'content-type': 'image/png' }],
    ['a recording without a name', 'file.webm;codecs=opus', 'audio/webm;codecs=opus', { 'content-type': 'audio/webm' }],
    ['a page', 'field.html', 'text/html', { 'content-disposition': 'attachment' }],
    ['a drawing that can hold scripts', 'field.svg', 'image/svg+xml', { 'content-disposition': 'attachment' }],
    ['a page under a false type', 'field.html', 'image/png', { 'content-type': 'image/png' }],
  ])('is shown only if it is harmless: %s', async (_, name, type, header) => {
    const { data } = await upload({ url, file: new File(['稻田'], name, { type }) })
    // The upload answers with text, hence the parsing. The absolutePath in it can be requested as
    // it stands, without a prefix.
    const reply = await request({ method: 'GET', url: JSON.parse(data).result.absolutePath })
    expect(reply).toMatchObject({ data: '稻田', header: { 'x-content-type-options': 'nosniff', ...header } })
    expect(reply.header['content-type']).not.toMatch(/html|svg/)
  })

  it('is refused when it is too large', async () => {
    // 101 MiB, or 105906176 bytes, must be over the limit. The refusal is a real status here and
    // not an envelope with success false.
    const { statusCode } = await upload({ url, file: new File([new Uint8Array(101 * 1024 * 1024)], 'video.mp4') })
    expect(statusCode).toBe(413)
  })
})

describe('faults', () => {
  // The key of a fault decides the shape of the answer. A message becomes a refusal with code 500
  // under status 200, a result is wrapped as a success, and a body goes out untouched even when it
  // has a result inside.
  it.each([
    [
      'a refusal',
      { message: '暂不可用' },
      { statusCode: 200, data: { success: false, code: 500, message: '暂不可用' } },
    ],
    ['a status', { status: 404 }, { statusCode: 404 }],
    ['a result of its own', { result: [1] }, { statusCode: 200, data: { success: true, code: 200, result: [1] } }],
    ['a body that is no envelope', { body: '<html>' }, { statusCode: 200, data: '<html>' }],
    ['a record as the body', { body: { result: [1] } }, { statusCode: 200, data: { result: [1] } }],
  ])('answers with %s', async (_, fault, reply) => {
    backend.fault('sys/dict-api/*', fault)
    // The second slash after api is no slip to tidy up: the pattern has to match such an address
    // as well.
    const url = '/api//sys/dict-api/getDictItems/source_flow_type'
    expect(await request({ method: 'GET', url })).toMatchObject(reply)
    // A path outside the pattern must go on answering while the fault is set.
    expect((await ask('GET', 'nl/cyzt/CxProducer-api/cropType')).success).toBe(true)
  })

  it('are refused when they are not to be read', async () => {
    // Speaks to a backend of its own without the request layer. The single quotes make the body
    // invalid as JSON, and this must end in a readable refusal, not in an exception.
    const answer = createBackend().handle({ method: 'POST', path: 'development/faults', body: "{'path': 'a'}" })
    expect((await answer).body).toContain('请求内容格式不正确')
  })

  it('stays silent until the app gives up', async () => {
    // The star matches any path, so the count of one is what lets the next request through.
    backend.fault('*', { silent: true, times: 1 })
    // No answer arrives, so only the timeout of 20 ms ends the request.
    await expect(request({ method: 'GET', url: '/api/any', timeout: 20 })).rejects.toHaveProperty('errMsg')
    expect((await ask('GET', 'nl/cyzt/CxProducer-api/cropType')).success).toBe(true)
  })
})

it('warns once of a filter that no record knows', async () => {
  const warning = vi.spyOn(console, 'warn').mockImplementation(() => {})
  const list = 'bch/cxBchSolenopsisNvicta-api/list'
  // None of these may warn: a plain field, a range told by its ending _begin, and a key for
  // paging.
  await ask('GET', list, { town: '白鹭镇', researchTime_begin: '2026-01-01', pageNo: 1 })
  expect(warning).not.toHaveBeenCalled()
  // Two values under the same unknown name give one warning, so it is remembered by path and name
  // and not by value.
  for (const twon of ['白鹭镇', '竹坞镇']) await ask('GET', list, { twon })
  expect(warning.mock.calls).toEqual([[`[后台] 筛选项不存在：GET ${list} twon`]])
})

it('refuses a path that nobody serves, and says which', async () => {
  const warning = vi.spyOn(console, 'warn').mockImplementation(() => {})
  // The message names the path without the /api/ that ask has put before it.
  expect((await ask('GET', 'no/such-api/list')).message).toBe('接口不存在：GET no/such-api/list')
  expect(warning).toHaveBeenCalled()
})

it('starts only when every path has one place', () => {
  // Both areas claim GET b. The message takes the two places from the keys of this object, and the
  // throw keeps one handler from silently replacing the other.
  const areas = { './areas/a/index.ts': { 'GET a': 1, 'GET b': 2 }, './areas/b/index.ts': { 'GET b': 3 } }
  expect(() => join(areas)).toThrow('“GET b”重复：./areas/a/index.ts 与 ./areas/b/index.ts')
})

// A plain code names a dictionary, while one with commas names a table, the column for the text,
// the column for the value and a condition. So cx_source_wearhouse,name,id,subject_id=2004 gives
// the value 5111 with its name as text. Only the first item is compared, which makes the order
// count.
it.each([
  ['a dictionary', 'source_material_source', { value: '1', text: '自制原料', title: '自制原料' }],
  ['the towns of a city', 'sys_area,name,id,pid=380100000000', { value: '380102001000', text: '鹤源街道' }],
  ['a filtered table', 'cx_source_wearhouse,name,id,subject_id=2004', { value: '5111', text: '梅溪成品仓' }],
])('answers %s', async (_, code, first) => {
  expect((await ask('GET', `sys/dict-api/getDictItems/${code}`)).result[0]).toMatchObject(first)
})
