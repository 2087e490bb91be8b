/*
 * Speaks to the voice page through a pretended microphone and checks where the words lead, and
 * what the page says when the microphone, the token or the connection fails. Each test starts from
 * openVoice, which signs in, opens the page and returns the phone helpers together with the page.
 */
import { expect, test } from 'vitest'
import { phones, signIn, thumb } from './support/phone'

/**
 * One switch supplies the pretended microphone, the other makes gc() callable in the page.
 */
const newPhone = phones({ args: ['--use-fake-device-for-media-stream', '--js-flags=--expose-gc'] })

async function openVoice(permissions: string[]) {
  const page = await newPhone({ permissions })
  await signIn(page, '13900000001')
  // Changing the hash moves within the running app, without loading the document anew.
  await page.evaluate(() => (location.hash = '/uni_modules/app-vavavor/pages/voiceGo'))
  const phone = thumb(page)
  await phone.screen.getByText('点击 说话').waitFor()
  return { page, ...phone }
}

test('who says "看看打工桥" gets there, at a later try as well', async () => {
  const { page, tap } = await openVoice(['microphone'])
  async function speak() {
    // The wait begins before the tap, because the socket may open before the tap returns.
    const line = page.waitForEvent('websocket')
    await tap('点击 说话')
    // The pretended microphone beeps once a second.
    const understood = ({ payload }: { payload: string | Buffer }) => payload.includes('RecognitionResultChanged')
    await (await line).waitForEvent('framereceived', understood)
    await tap('点击 结束')
    await expect.poll(() => page.getByLabel('点击可编辑').inputValue()).toBe('看看打工桥。')
  }
  await speak()
  await tap('取消')
  // Between two tries the browser clears away whatever nobody holds.
  await page.evaluate('gc(), gc()')
  await page.waitForTimeout(500)
  await speak()
  await tap('提交')
  await tap('打工桥')
  await page.waitForURL(/workBridge\/index/)
})

test('without a microphone it says so to who wants to speak, and still finds what is typed', async () => {
  const { page, says, tap, screen } = await openVoice([])
  expect(await screen.getByRole('alert').count()).toBe(0)
  await tap('点击 说话')
  await says('无法使用麦克风')
  await screen.getByRole('searchbox').fill('打工')
  await tap('搜索')
  await tap('打工桥')
  await page.waitForURL(/workBridge\/index/)
})

test('a closed service and a token that has run out say so', async () => {
  const { page, says, tap } = await openVoice(['microphone'])
  await page.route('**/speech/getToken', (route) =>
    route.fulfill({ json: { code: 200, result: { appkey: 'development', token: 'of yesterday' } } }),
  )
  await tap('点击 说话')
  await says('授权已过期')
  await tap('点击 结束')
  await tap('取消')
  // From here on a speech socket is closed as soon as it opens.
  await page.routeWebSocket(/speech/, (socket) => socket.close())
  await tap('点击 说话')
  await says('语音服务已断开')
})
