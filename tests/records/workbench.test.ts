/*
 * Follows an enterprise through its workbench: signing the commitment, opening a tile and scanning
 * a code. Each test enters through `open`, which clears the last toast, signs in and waits for a
 * text. The tests then act on the visible screen and check the route, the dialog, the toast or the
 * stored rows. The app, the back end and its data are shared across the file.
 */
import '@/uni_modules/app-suyuan/pages/firm/index.vue'
import { expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { enterprises } from '../../backend/data/producers'
import { areaConfig } from '@/api/areaConfig'
import { feedback, hideToast } from '@/platform/feedback'
import { setStorage } from '@/platform/storage'
import { suyuanApi } from '@/uni_modules/app-suyuan/api'
import { scanQrCode } from '@/utils/scan'
import { startApp } from '../support/app'
import { installBackend } from '../support/backend'
import { told } from '../support/told'

// The module keeps its own exports except those that the support file replaces. `scanQrCode` must
// be a mock among them, because the tests below queue its answers with `mockResolvedValueOnce`.
vi.mock('@/utils/scan', async (original) => ({
  ...(await original<object>()),
  ...(await import('../support/scan')),
}))

const backend = installBackend()
const app = await startApp()
const workbench = '/uni_modules/app-suyuan/pages/firm/index'

const signed = '13900000002'
const unsigned = '13900000005'

async function open(phone: string, shown: string) {
  // A toast left by an earlier test would otherwise still be in `feedback`, where the scan test
  // reads its title.
  hideToast()
  setStorage('token', backend.signIn(phone))
  await app.open(workbench, shown)
}

const dialog = () => app.screen().querySelector<HTMLElement>('.zv-popup')
/**
 * The popup may remain in the document after closing with its display set to none, so both its
 * presence and its style count.
 */
const isOpen = () => Boolean(dialog()) && dialog()!.style.display !== 'none'
const ticked = () =>
  [...app.screen().querySelectorAll('[role=checkbox][aria-checked=true]')].map(({ textContent }) => textContent.trim())
async function tick(name: string) {
  const boxes = [...app.screen().querySelectorAll<HTMLElement>('[role=checkbox]')]
  boxes.find(({ textContent }) => textContent.trim() === name)!.click()
  // Vue updates the document asynchronously; the next step must see the changed tick.
  await nextTick()
}

test('an enterprise that has not signed signs before it goes on, or leaves', async () => {
  await open(unsigned, '承诺达标合格证')
  expect(ticked()).toEqual(['委托检测'])
  app.screen().querySelector<HTMLElement>('.van-overlay')!.click()
  // This click takes away the only tick, which is what makes the save below fail.
  await tick('委托检测')
  app.tap('保存')
  await told('请至少选择一项承诺')
  await tick('自我承诺')
  await tick('委托检测')
  app.tap('保存')
  await vi.waitFor(() => expect(isOpen()).toBe(false))
  // The ticks were set as 自我承诺, then 委托检测, but are stored the other way round: the order of
  // clicking does not decide the stored text.
  expect(backend.rows(enterprises)[3]).toMatchObject({ isSign: true, promiseType: '委托检测,自我承诺' })

  // The first half has signed this enterprise, so the flag is reset to make the dialog appear once
  // more.
  backend.rows(enterprises)[3].isSign = false
  await open(unsigned, '承诺达标合格证')
  app.tap('取消')
  await vi.waitFor(() => expect(app.route()).not.toContain(workbench))
})

test('a signed commitment opens when the user asks for it, and closes without leaving', async () => {
  await open(signed, '鹤源禾芷技术股份有限公司')
  expect(isOpen()).toBe(false)
  app.tap('我的承诺')
  await vi.waitFor(() => expect(ticked()).toEqual(['委托检测', '自我检测']))
  app.tap('取消')
  await vi.waitFor(() => expect(isOpen()).toBe(false))
  expect(app.route()).toBe(workbench)
})

/**
 * Only one request for the enterprise fails; the next gets its normal answer. The screen shows
 * "--" in the meantime.
 */
const loseSubject = () => backend.fault('source/cxSourceSubject-api/getMyInfo', { code: 500, message: '', times: 1 })

test('what was signed is never replaced unseen, also when the enterprise could not be had at first', async () => {
  loseSubject()
  await open(signed, '--')
  app.tap('我的承诺')
  await vi.waitFor(() => expect(isOpen()).toBe(true))
  // The dialog has to show the stored ticks. Opened with blank or default ones, it would let a
  // save overwrite what was signed.
  expect(ticked()).toEqual(['委托检测', '自我检测'])
})

test('a tile hands the enterprise on, which it asks for again after a failure', async () => {
  loseSubject()
  await open(signed, '--')
  app.tap('采收管理')
  await vi.waitFor(() =>
    expect(app.route()).toBe('/uni_modules/app-suyuan/pages/firm/gather/gatherManage?subjectId=2001'),
  )
})

const printed = 'https://h5.example.com/#/uni_modules/app-suyuan/pages/tabPage/scanJudge'

// The two printed codes share one address and still lead to different screens. A bare "%" is no
// valid escape, and `decodeURIComponent` would throw on it, so those cases hold that such text is
// handled. Without `shown`, only the route is checked, as any text contains the empty one.
test.each<[text: string, route: string, shown?: string]>([
  [`${printed}?sign=HZ7301&number=B2026`, '/uni_modules/app-suyuan/pages/tabPage/assignCode'],
  [`${printed}?sign=HZ7201`, '/pages/common/newWeb', 'code=7201'],
  [`${areaConfig.provincialCodes}p/8?x=100%`, '/pages/common/newWeb', 'p/8?x=100%'],
  [`${areaConfig.ownPages[0]}#/pages/pestControl/preventionCode?code=8`, '/pages/pestControl/preventionCode?code=8'],
  [`${areaConfig.ownPages[0]}#/`, workbench, '非合法路径'],
  ['https://elsewhere.example/?a=100%', workbench],
  ['6901234567892', workbench],
])('a scan of %s leads to %s', async (text, route, shown) => {
  await open(signed, '鹤源禾芷技术股份有限公司')
  vi.mocked(scanQrCode).mockResolvedValueOnce(text)
  app.tap('扫一扫')
  await vi.waitFor(() => {
    expect(app.route()).toBe(route)
    const address = app.screen().querySelector('iframe')?.src
    // What is compared is the address of the embedded page if there is one, otherwise the title of
    // the toast.
    expect(address ?? feedback.toast?.title ?? '').toContain(shown ?? '')
  })
})

test('a code of which the back end knows nothing leaves the user where he is', async () => {
  await open(signed, '鹤源禾芷技术股份有限公司')
  backend.fault(suyuanApi.scanQRCodeResult, { result: null })
  vi.mocked(scanQrCode).mockResolvedValueOnce(`${printed}?sign=HZ7201`)
  app.tap('扫一扫')
  const isAsked = ({ path }: { path: string }) => suyuanApi.scanQRCodeResult.endsWith(path)
  // The route is the same before and after, so checking it at once would prove nothing. The test
  // first waits for the request, then for the loading sign to go.
  await vi.waitFor(() => expect(backend.requests.some(isAsked)).toBe(true))
  await vi.waitFor(() => expect(feedback.loading).toBeUndefined())
  expect(app.route()).toBe(workbench)
})
