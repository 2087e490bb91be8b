/*
 * Publishes one offer and one request on the produce board, in a started app against a simulated
 * backend. Each table row brings the answers for the form, the part of the request to check and
 * the button text that shows its tab has loaded. An empty form must be refused first; the
 * published card is then found by its product name, and its button must dial the number typed into
 * the form.
 */
import '@/components/list/list-screen.vue'
import '@/uni_modules/zv-changong/pages/list.vue'
import '@/uni_modules/zv-changong/pages/supplyAdd.vue'
import '@/uni_modules/zv-changong/pages/productAdd.vue'
import { expect, test, vi } from 'vitest'
import { makePhoneCall } from '@/platform/device'
import { chooseImages } from '@/platform/media'
import { changongApi } from '@/uni_modules/zv-changong/api'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { formRows, upload } from '../support/formRows'
import { told } from '../support/told'

vi.mock('@/platform/media', () => ({ chooseImages: vi.fn(), previewImages: vi.fn() }))
// The rest of the module stays real; replacing just the call lets its number be checked.
vi.mock(import('@/platform/device'), async (original) => ({ ...(await original()), makePhoneCall: vi.fn() }))

const backend = installBackend()
const app = await startApp()
const { fill } = formRows(app)
const phone = '13800138000'

const shared = { 联系人: '周晓芸', 联系电话: phone, 收货地址: '下塘村18号', 农产品图片: upload }

test.each([
  {
    tab: '供给',
    rows: { 农产品名称: '头茬禾芷', 价格: '12', 发货规格: '10斤/箱', ...shared, 经营类型: '种植大户' },
    sent: { type: 'supply', manageType: '种植大户', latitude: '', longitude: '' },
    call: '购买',
  },
  {
    tab: '需求',
    rows: { 农产品名称: '带泥春笋', 期望价格: '面议', 需求量: '3吨', ...shared },
    sent: { type: 'need', spec: '3吨' },
    call: '报价',
  },
])('in $tab a visitor is refused, publishes once, is found and called', async ({ tab, rows, sent, call }) => {
  vi.mocked(chooseImages).mockResolvedValue([new File(['x'], 'x.jpg')])
  await app.open('/uni_modules/zv-changong/pages/list', '购买')
  app.tap(tab)
  await app.shown(call)
  app.tap('新增')
  await app.shown('发布类型')
  app.tap('发布')
  await told('请填写完整信息')
  for (const [title, value] of Object.entries(rows)) await fill(title, value)
  // Two taps without a pause stand for an impatient visitor; they must end in one request, which
  // is counted below.
  app.tap('发布')
  app.tap('发布')

  const card = await vi.waitFor(() => {
    const found = [...app.screen().querySelectorAll('article')].find((card) =>
      card.textContent.includes(rows.农产品名称),
    )
    expect(found).toBeDefined()
    return found!
  }, 4000)
  // The constant may carry a prefix that the recorded path lacks, hence the comparison from the
  // end. Both tabs post to this address and differ in the type they send.
  const posts = backend.requests.filter(({ path }) => changongApi.addSupply.endsWith(path))
  expect(posts).toHaveLength(1)
  expect(posts[0].data).toMatchObject(sent)
  card.querySelector('button')!.click()
  expect(makePhoneCall).toHaveBeenLastCalledWith(phone)
})
