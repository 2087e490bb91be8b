/*
 * Follows a warning from its base through the record list to the form where it is handled. The
 * first test runs into the refusals of the form one after another, submits it, and then tries the
 * same warning again. The second opens a handled warning and makes sure that the phone number on
 * its screen stays out of the address.
 */
import { beforeEach, expect, test } from 'vitest'
import { setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

const backend = installBackend()
const app = await startApp()

beforeEach(() => setStorage('token', backend.signIn('13900000002')))

test('a warning is followed from its base to the device and handled once', async () => {
  await app.open('/uni_modules/app-IOT/pages/baseDetail?id=5101', '白鹭镇育苗基地')
  app.tap('预警记录')
  await app.shown('预警数值：38.5°C')
  app.screen().querySelector('article')!.click()
  await app.shown('1号棚卷膜机')
  app.tap('去处理')
  await app.shown('处理方法')

  // Each round changes one field at most and submits, so the entries of earlier rounds stay and
  // the next refusal shows. 11800138000 fails as a number while 12800138000 passes, and 已开风口 has
  // four characters where five are needed.
  for (const [field, text, refusal] of [
    ['', '', '请输入姓名'],
    ['处理人员', '沈鹤年', '请输入联系方式'],
    ['联系方式', '11800138000', '您输入的联系方式格式有误'],
    ['联系方式', '12800138000', '请输入处理方法'],
    ['处理方法', '已开风口', '处理方法至少5个字'],
  ] as const) {
    if (field) await app.type(field, text)
    app.tap('提交')
    await told(refusal)
  }
  await app.type('处理方法', '打开风口降温')
  app.tap('提交')
  await told('提交成功！')
  expect(backend.requests.at(-1)).toMatchObject({
    method: 'PUT',
    path: 'wlw/warn/edit',
    data: { id: '5901', name: '沈鹤年', phone: '12800138000', remark: '打开风口降温' },
  })
  await app.shown('预警数值：38.5°C')

  // The card still offers its button after the warning was handled, so it is the second submission
  // that has to be refused.
  app.screen().querySelector<HTMLElement>('article button')!.click()
  await app.shown('处理方法')
  await app.type('处理人员', '陆青禾')
  await app.type('联系方式', '13800138000')
  await app.type('处理方法', '再处理一次')
  app.tap('提交')
  await told('该预警已处理')
})

test('the number of who handled a warning shows on its screen, but not in its address', async () => {
  await app.open('/uni_modules/app-IOT/pages/earlyWarningRecord?baseId=5101', '已处理')
  const cards = [...app.screen().querySelectorAll('article')]
  cards.find(({ textContent }) => textContent.includes('已处理'))!.click()
  await app.shown('处理详情')
  // The first eleven digits beginning with 1 are taken as the number. Requiring a match keeps the
  // check of the address from running on an empty text.
  const [number = ''] = /1\d{10}/.exec(app.screen().textContent) ?? []
  expect(number).not.toBe('')
  expect(app.route()).not.toContain(number)
})
