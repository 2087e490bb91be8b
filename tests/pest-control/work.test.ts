/*
 * Tests the work of a service team from the contract with a household to the rating of the
 * finished job. The tests sign in by phone number, tap through the mounted app and then look at
 * the backend's rows and recorded requests. They share one backend, so a job that the first test
 * leaves at its second step is there for later ones, and the order of the tests matters. Much of
 * it concerns interruptions: failed saves, reloads, an expired sign-in and leaving during a
 * request.
 */
import '@/components/form/form-screen.vue'
import '@/components/list/list-screen.vue'
import '@/components/choose/zx-multiple-select.vue'
import '@/pages/pestControl/worker1/workForm.vue'
import '@/pages/pestControl/work/record-view.vue'
import { beforeEach, expect, test, vi } from 'vitest'
import { holders } from '../../backend/areas/pest-control/holders'
import { workRecords } from '../../backend/areas/pest-control/workRecords'
import { openPage } from '@/platform/pages'
import { getStorage, setStorage } from '@/platform/storage'
import { scanQrCode } from '@/utils/scan'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

// The exports of the support module come last and so replace those of the same name; scanQrCode
// can then be given a text as its result.
vi.mock('@/utils/scan', async (original) => ({
  ...(await original<object>()),
  ...(await import('../support/scan')),
}))

const backend = installBackend()
const app = await startApp()
const folder = '/pages/pestControl'

const signIn = (phone: string) => setStorage('token', backend.signIn(phone))
beforeEach(() => signIn('13900000008'))

/**
 * Gives the matching requests oldest first, including those that the backend answered with an
 * error.
 */
const sent = (path: string) => backend.requests.filter((request) => request.path.endsWith(path))
const records = () => backend.rows(workRecords)

test('a job is agreed on by SMS code, survives a lost connection, and is taken up where it was left', async () => {
  // The household's second farm: the first one is answered too.
  const [, farm] = holders
  backend.rows(holders)[1].plantType_dictText = '早稻'
  await app.open(`${folder}/worker1/serviceContract?code=${farm.id}`, '开始工作')
  await vi.waitFor(() =>
    expect(app.screen().querySelector<HTMLInputElement>('[aria-label=农户]')!.value).toBe('王建国'),
  )

  // The backend prints the SMS instead of sending it, and this spy is how the test gets at the
  // code. The pattern takes the six digits behind the full-width colon.
  const print = vi.spyOn(console, 'info').mockImplementation(() => undefined)
  await app.type('服务组织名称', 'Farm Ltd')
  app.tap('验证码')
  await told('短信发送成功!')
  const code = /：(\d{6})/.exec(String(print.mock.lastCall))![1]
  app.tap('开始工作')
  await told('组织名称不能为空!')
  await app.type('服务组织名称', '禾安合作社')
  await app.type('验证码', '12345')
  app.tap('开始工作')
  await told('验证码格式不正确!')
  await app.type('验证码', code)
  // Counted before the job is created, to show further down that one record was added in spite of
  // the failed save.
  const before = records().length
  // The weather is an extra: its failure must not keep the form from opening.
  backend.fault('*/getWeather', { status: 502, times: 1 })
  app.tap('开始工作')
  await app.shown('步骤一')
  await app.shown('13900000006')
  // The household's number is shown on the page but must not end up in the address.
  expect(app.route()).not.toContain('13900000006')

  app.tap('下一步')
  await told('请输入病虫害信息')
  await vi.waitFor(() => expect(sent('cxBchDisasterType-api/list')).toHaveLength(1))
  const arrows = app.screen().querySelectorAll<HTMLElement>('[aria-label$=展开选项]')
  arrows[1].click()
  await app.shown('二化螟')
  app.tap('二化螟')
  await app.shown('二化螟病害程度:')

  // The save fails once, and the chosen pest must still be on the screen for the next try.
  backend.fault('*/commit1', { status: 502, times: 1 })
  app.tap('下一步')
  await told('服务器出错，请稍后重试')
  await app.shown('二化螟病害程度:')
  // The button is tapped anew on each try, until the record carries its growth stage.
  await vi.waitFor(() => {
    app.tap('下一步')
    expect(records()[0].growStage).toBe('秧田期')
  })
  expect(records()).toHaveLength(before + 1)
  expect(records()[0]).toMatchObject({
    perventCode: farm.id,
    town: farm.town,
    farmlandStatus: [{ farmland: farm.address, area: farm.totalArea }],
    riskDetail: [{ pestId: '二化螟', level: 1 }],
  })

  const isAtStepTwo = () =>
    vi.waitFor(() => expect(app.screen().querySelector('[aria-current=step]')!.textContent).toContain('步骤二'))
  await isAtStepTwo()
  // Leaving asks whether to save; 取消 leaves without saving and leads back to the contract.
  app.tap('返回')
  await vi.waitFor(() => expect(document.body.textContent).toContain('是否保存当前修改'))
  app.tap('取消')
  await app.shown('服务组织名称')

  // New records stand first in the rows.
  const [{ id } = { id: '' }] = records()
  // Waits until the temperature has been filled in with a whole number. By then the form has
  // settled, so a formula that is missing afterwards is really missing and not just late.
  async function takeUp(query: string) {
    await app.open(`${folder}/worker1/workForm?${query}`, '王建国')
    await isAtStepTwo()
    const measured = app.screen().querySelector<HTMLInputElement>('[aria-label=气温]')!
    await vi.waitFor(() => expect(measured.value).toMatch(/^\d+$/))
  }
  // Only a new job, which a reload has interrupted, begins with the usual formula.
  await takeUp(`code=${farm.id}&id=${id}&contractDetail={}`)
  await app.shown('飞防沉降剂')
  // The same job opened for editing starts without the formula. It is fetched by tapping 配方1, and
  // after a failure a second tap fetches it again.
  await takeUp(`id=${id}&edit=true`)
  expect(app.screen().textContent).not.toContain('飞防沉降剂')
  backend.fault('*cxBchRecipe-api/list', { code: 500, message: '配方暂不可用', times: 1 })
  app.tap('配方1')
  await told('配方暂不可用')
  app.tap('配方1')
  await app.shown('飞防沉降剂')
})

test('what was changed in an earlier step waits, by whichever way the job is opened again', async () => {
  // Pests without drugs mark a job whose first step is saved and whose second is not.
  const { id, perventCode } = records().find(({ riskDetail, drugDetail }) => riskDetail && !drugDetail)!
  const step = () => app.screen().querySelector('[aria-current=step]')?.textContent
  await app.open(`${folder}/worker1/workForm?code=${perventCode}&id=${id}`, '上一步')
  await vi.waitFor(() => expect(step()).toContain('步骤二'))
  app.tap('上一步')
  await vi.waitFor(() => expect(step()).toContain('步骤一'))
  const own = { ...sessionStorage }
  // The form writes its state to sessionStorage when the page is hidden, as happens on a reload.
  // The copy taken here is put back once another page has been open, which imitates the return
  // after the reload.
  dispatchEvent(new Event('pagehide'))
  const kept = { ...sessionStorage }
  expect(kept).not.toEqual(own)
  await app.open(`${folder}/index`, '工作')
  Object.assign(sessionStorage, kept)
  // The job was left through the address with its code and is opened through the one for editing;
  // both must find the same kept state, at step one.
  await app.open(`${folder}/worker1/workForm?id=${id}&edit=true`, '下一步')
  await vi.waitFor(() => expect(step()).toContain('步骤一'))
})

test('a job whose sign-in runs out at its drugs has all of them again, whichever way it is taken up', async () => {
  const { id, perventCode } = records().find(({ riskDetail, drugDetail }) => riskDetail && !drugDetail)!
  await app.open(`${folder}/worker1/workForm?code=${perventCode}&id=${id}`, '飞防沉降剂')
  await app.type('总用时间', '2')
  // The token becomes invalid while the form is open. Going back a step and forward again sends a
  // request, and its refusal leads to the login page.
  setStorage('token', 'run out')
  app.tap('上一步')
  app.tap('下一步')
  await vi.waitFor(() => expect(app.route()).toBe('/pages/login/roleSelect'))
  signIn('13900000008')
  // Opened for editing, a job has no usual formula of its own accord, so the drug seen here comes
  // from what was kept at the interruption.
  await app.open(`${folder}/worker1/workForm?id=${id}&edit=true`, '飞防沉降剂')
  await vi.waitFor(() => expect(app.screen().querySelector<HTMLInputElement>('[aria-label=气温]')!.value).not.toBe(''))
})

test('whoever wants to leave while a step is being saved leaves as soon as it is', async () => {
  const { id, owner } = records().find(({ riskDetail }) => riskDetail)!
  await app.open(`${folder}/worker1/workRecords`, '七天内')
  // Opens the form on top of the list, so that leaving it leads back there.
  openPage(`${folder}/worker1/workForm?id=${id}&edit=true`)
  await app.shown(owner)
  // As long as something lies above the page, the taps below would come too early.
  await vi.waitFor(() => expect(document.querySelector('.above-content')).toBeNull())
  app.tap('上一步')
  // Holds back the answer to the save until the returned function is called. The question about
  // leaving thus appears while the save is under way, and 确定 is tapped once it is through.
  const answer = backend.hold('*/commit1')
  app.tap('下一步')
  app.tap('返回')
  await vi.waitFor(() => expect(document.body.textContent).toContain('是否保存当前修改'))
  await answer()
  app.tap('确定')
  await app.shown('七天内')
})

test('the totals of a job stay as they were typed, and nothing is reckoned from words', async () => {
  // A userTime is there when the last step has been saved, so this job can be walked through to
  // the end.
  const { id, owner } = records().find(({ userTime }) => userTime)!
  await app.open(`${folder}/worker1/workForm?id=${id}&edit=true`, owner)
  await vi.waitFor(() => expect(document.querySelector('.above-content')).toBeNull())
  // Not a number, so nothing may be calculated from it. It must reach the backend letter by
  // letter, and the record page must not show NaN.
  await app.type('总用时间', '约2个半')
  for (const step of ['步骤二', '步骤三']) {
    app.tap('下一步')
    await vi.waitFor(() => expect(app.screen().querySelector('[aria-current=step]')!.textContent).toContain(step))
  }
  app.tap('提交')
  await vi.waitFor(() => expect(sent('commit3')).toMatchObject([{ data: { userTime: '约2个半' } }]))
  await app.open(`${folder}/preventionCode1?itemId=${id}`, '约2个半')
  expect(app.screen().textContent).not.toContain('NaN')
})

test('a new job that is opened by its address alone keeps its household and begins with its field', async () => {
  // A job without farmland has not got through its first step; the address of its field has to
  // come from elsewhere than farmlandStatus.
  const { id, perventCode, owner, address } = workRecords.find(({ farmlandStatus }) => !farmlandStatus)!
  await app.open(`${folder}/worker1/workForm?code=${perventCode}&id=${id}`, owner)
  await app.shown(address)
})

test('a record leads to the history of its own code; a refused one shows the household, a broken server neither', async () => {
  const { id, perventCode } = workRecords[4]
  // With the answer held back, the page does not know the record's code yet and must not offer the
  // history, which is looked up by it.
  const answer = backend.hold('*queryDetailById')
  await app.open(`${folder}/preventionCode?historyId=${id}`, '防控码信息')
  expect(app.screen().textContent).not.toContain('查看历史信息')
  await answer()
  await app.shown('作物名称')
  expect(getStorage('code')).toBe(perventCode)
  app.tap('查看历史信息')
  await vi.waitFor(() => expect(app.route()).toContain(`preventCode=${perventCode}`))

  // An answer with a message and no result means that there is no job yet, so the household is
  // shown. The status 500 below says nothing about the household and ends in the offer to load
  // again.
  backend.fault('*queryDetailByCode', { message: '暂无作业记录', times: 1 })
  await app.open(`${folder}/preventionCode?code=${holders[1].id}`, '种植面积(亩)')
  await app.shown(JSON.parse(holders[1].plantArea)[0].village)

  backend.fault('*queryDetailByCode', { status: 500, times: 1 })
  await app.open(`${folder}/preventionCode?code=${holders[1].id}`, '重新加载')
})

test('a record shows a measured 0 and leaves out what it lacks', async () => {
  // Rain of 0 is a measurement and is shown as 0mm. The farmland lacks its area, which must not
  // appear as "undefined", and no rating or choice may be ticked.
  const result = { farmlandStatus: [{ farmland: '甲田' }], riskDetail: [{ pestId: '二化螟' }], rain: 0 }
  backend.fault('*queryDetailById', { result, times: 1 })
  await app.open(`${folder}/preventionCode1?itemId=1`, '0mm')
  expect(app.screen().textContent).not.toContain('undefined')
  expect(app.screen().querySelector('[role=radio][aria-checked=true]')).toBeNull()
})

test('only who supervises sets the subsidy, for the job that is shown', async () => {
  const [, , , job, other] = workRecords
  // Two different ids in one address: the subsidy has to go to the historyId, as given() checks,
  // not to the itemId.
  const address = `${folder}/preventionCode1?itemId=${other.id}&historyId=${job.id}&fromgovernment=1`
  const given = () => records().find(({ id }) => id === job.id)!.subsidy
  // Leaves the field focused, because it is saved on losing the focus; the callers decide how that
  // happens.
  const give = async (amount: string) => {
    await app.open(address, '余额补贴')
    const field = await app.type('余额补贴', amount)
    field.focus()
    return field
  }
  ;(await give('100')).blur()
  await told('没有操作权限')
  signIn('13900000010')
  ;(await give('120')).blur()
  await vi.waitFor(() => expect(given()).toBe('120'))
  ;(await give('3万')).blur()
  await told('请输入正确的余额补贴')
  ;(await give('')).blur()
  // An emptied field takes the subsidy back and is stored as null, not as an empty text.
  await vi.waitFor(() => expect(given()).toBeNull())
  // No blur this time: going back must save the amount as well.
  await give('130')
  app.tap('返回')
  await vi.waitFor(() => expect(given()).toBe('130'))
})

test('a rating is refused score by score and sent once, however often it is tapped', async () => {
  signIn('13900000006')
  await app.open(`${folder}/commentByFarmer?isCommented=0&itemId=${workRecords[4].id}`, '评价内容')
  app.tap('发表')
  await told('服务态度未评分')
  // The fourth star in each row. One row without a score would be enough for a refusal.
  for (const row of app.screen().querySelectorAll('.star-rating')) {
    row.querySelectorAll<HTMLElement>('.van-rate__item')[3].click()
  }
  app.tap('发表')
  await told('评价未填')
  const text = app.screen().querySelector('textarea')!
  // A single space passes as a comment and is sent unchanged.
  text.value = ' '
  text.dispatchEvent(new Event('input'))
  app.tap('发表')
  await told('提交成功')
  // The second tap after the success must not add a request; the list below holds one.
  app.tap('发表')
  expect(sent('Comment-api/add').map(({ data }) => data)).toMatchObject([{ comment: ' ', source: 1 }])
})

// The role in the address counts for an account that has it: 13900000010 becomes a farmer by it,
// while 13900000008 stays with its work. An account with several roles and no choice made is
// asked.
test.each([
  ['13900000008', '?role=bch_regulator', '选择工作对象'],
  ['13900000010', '', '病虫害防治作业报表管理'],
  ['13900000010', '?role=farmer', '信息通知'],
  ['13900000001', '', '信息通知'],
  ['13900000016', '', '请选择您的角色'],
])('for %s the home%s shows %s', async (phone, query, text) => {
  signIn(phone)
  await app.open(`${folder}/index${query}`, text)
})

// From "42abc" the leading digits are taken as the code, and the official's mark is added. An
// address of another page is not followed, and the home stays open.
test.each([
  ['http://farm.example/#/pages/pestControl/preventionCode?code=42abc', 'preventionCode?code=42&fromgovernment=1'],
  ['http://farm.example/#/pages/pestControl/preventionCode1?code=42', 'index'],
])('the scanned text %s leads to %s', async (text, route) => {
  signIn('13900000010')
  vi.mocked(scanQrCode).mockResolvedValue(text)
  vi.spyOn(console, 'log').mockImplementation(() => undefined)
  await app.open(`${folder}/index`, '病虫害防治作业报表管理')
  app.tap('扫一扫')
  await vi.waitFor(() => expect(app.route()).toBe(`${folder}/${route}`))
})
