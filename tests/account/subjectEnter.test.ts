/*
 * Fills in the application of an enterprise step by step, so that each refusal has one cause, and
 * ends with the request that is sent. The picture chooser is replaced, since a test cannot open a
 * file dialog.
 */
import '@/uni_modules/zv-account/pages/subjectEnter.vue'
import { expect, test, vi } from 'vitest'
import { chooseImages } from '@/platform/media'
import { setStorage } from '@/platform/storage'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

vi.mock('@/platform/media', () => ({ chooseImages: vi.fn() }))

const backend = installBackend()
const app = await startApp()

test('an application is sent when it is complete, and the form makes way for the state', async () => {
  setStorage('token', backend.signIn('13900000001'))
  await app.open('/uni_modules/zv-account/pages/subjectEnter', '提交申请')
  const texts = { 机构名称: '晓芸农资店', 统一社会信用代码: '91380100', 企业详细地址: '城北街道8号', 联系人: '周晓芸' }
  // The phone is too short on purpose. The missing licence is reported first, and the number is
  // refused only once the form is complete.
  for (const [title, text] of Object.entries({ ...texts, 联系方式: '1390' })) await app.type(title, text)

  app.screen().querySelector<HTMLElement>('[aria-label^=企业所属省市区]')!.click()
  await vi.waitFor(() => app.tap('确定'))
  app.tap('提交申请')
  await told('请填写完整信息')

  vi.mocked(chooseImages).mockResolvedValueOnce([new File(['x'], 'licence.png')])
  app.tap('添加')
  await vi.waitFor(() => expect(app.screen().querySelector('[alt=查看图片]')).not.toBeNull())
  app.tap('提交申请')
  await told('请填写正确的手机号码')

  await app.type('联系方式', '13900000001')
  app.tap('提交申请')
  await app.shown('申请成功')
  // The full address joins the chosen region 云岚省澄溪市鹤源区 and the typed street, which is also sent
  // alone. The licence is sent as the path of a stored file.
  expect(backend.requests.at(-1)?.data).toEqual({
    sysOrgCode: '晓芸农资店',
    creditCode: '91380100',
    businessLicense: expect.stringMatching(/^\/api\/files\/\w+\.png$/),
    address: '云岚省澄溪市鹤源区城北街道8号',
    addressDetail: '城北街道8号',
    name: '周晓芸',
    phone: '13900000001',
  })
})
