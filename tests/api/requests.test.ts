/*
 * Tests the request helpers with a replaced fetch: what is sent, how an answer becomes a result or
 * a rejection, and when the user gets a toast or is led to the login. Opening pages is mocked, so
 * being led there is seen as a recorded call.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { $api } from '@/api'
import { feedback } from '@/platform/feedback'
import { openPage } from '@/platform/pages'
import { apiRequest, thirdRequest } from '@/utils/request'

vi.mock('@/platform/pages', () => ({ openPage: vi.fn(), getPages: () => [] }))

const fetched = vi.fn<typeof fetch>()

function answerWith(body: unknown, status = 200) {
  // Every call would get this same Response, whose body can be read only once, so a test sets a
  // new answer before each request.
  fetched.mockResolvedValue(new Response(typeof body === 'string' ? body : JSON.stringify(body), { status }))
}

beforeEach(() => {
  vi.stubGlobal('fetch', fetched)
  feedback.toast = undefined
  vi.mocked(openPage).mockClear()
})
afterEach(() => vi.unstubAllGlobals())

it('sends the token, empty when there is none, and the query', async () => {
  answerWith({ code: 200, result: [1] })
  await expect(apiRequest('vovi/list', { pageNo: 1 }, 'GET')).resolves.toMatchObject({ result: [1] })
  const [url, options] = fetched.mock.lastCall!
  // The path is given without a leading slash, and exactly one must stand before it.
  expect(url).toMatch(/[^/]\/vovi\/list\?pageNo=1$/)
  expect(options?.headers).toMatchObject({ 'X-Access-Token': '', 'content-type': 'application/x-www-form-urlencoded' })
})

it('sends a form or JSON, or the header of the caller alone', async () => {
  answerWith({ code: 200 })
  localStorage.token = 't-1'
  await $api.login({ phone: '139' })
  expect(fetched.mock.lastCall?.[1]).toMatchObject({ body: 'phone=139', headers: { 'X-Access-Token': 't-1' } })
  answerWith({ code: 200 })
  await $api.scanCode({ sourceCode: 'a' })
  expect(fetched.mock.lastCall?.[1]?.body).toBe('{"sourceCode":"a"}')
  answerWith({ code: 200 })
  await apiRequest('/x', {}, 'POST', '', { 'X-Test': '1' })
  // Compared as a whole: headers from the caller replace the usual ones, so neither token nor
  // content type is added.
  expect(fetched.mock.lastCall?.[1]?.headers).toEqual({ 'X-Test': '1' })
})

// The status is 502 throughout, so the body decides. A message is shown as it is, except for the
// SMS path; a body that is not JSON gives the general text; a lost login opens the role screen
// without a toast.
it.each([
  ['/x', { code: 500, message: '名称重复' }, '名称重复'],
  ['/member/sms-api/send', { code: 500, message: '名称重复' }, undefined],
  ['/x', '<html>Bad Gateway</html>', '服务器错误,请稍后重试'],
  ['/x', { code: 201, message: '未登录' }, undefined, true],
  ['/x', { code: 500, message: 'Token失效，请重新登录' }, undefined, true],
])('a refused request to %s fails with %j', async (path, body, toast, isLedToLogin = false) => {
  answerWith(body, 502)
  await expect(apiRequest(path, {}, 'GET')).rejects.toMatchObject(typeof body === 'string' ? { data: body } : body)
  expect(feedback.toast?.title).toBe(toast)
  expect(vi.mocked(openPage).mock.calls).toEqual(isLedToLogin ? [['/pages/login/roleSelect']] : [])
})

it('tells the user when the back end is silent, but not when an outside host is', async () => {
  fetched.mockRejectedValue(new TypeError('offline'))
  // Both requests fail with the same error; only the one to the app's own back end also raises a
  // toast.
  await expect(thirdRequest('https://map.cn', '/geocoder', {}, 'GET')).rejects.toThrow('服务器错误,请稍后重试')
  expect(feedback.toast).toBeUndefined()
  await expect(apiRequest('/x', {}, 'GET')).rejects.toThrow('服务器错误,请稍后重试')
  expect(feedback.toast?.title).toBe('服务器错误,请稍后重试')
})

// A token is stored and yet no headers go out. The answer is passed on even with status 500, as
// the map service reports its state in the body.
it('gives the map service no token, and the key of the caller if there is one', async () => {
  localStorage.token = 't-1'
  answerWith({ status: '0' }, 500)
  await expect($api.rkApi.amapGeocodeDistance({ key: 'mine' })).resolves.toEqual({ status: '0' })
  const [url, options] = fetched.mock.lastCall!
  expect(url).toContain('/v3/distance?key=mine')
  expect(options?.headers).toBeUndefined()
})
