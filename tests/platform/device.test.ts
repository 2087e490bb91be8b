/*
 * Replaces the parts of the browser that reach the outside (link clicks, clipboard, file dialog,
 * geolocation) and checks what the platform functions make of their answers. One page stack is
 * mounted and started before the tests and shared by them. A test that opens a screen therefore
 * has to leave the stack at its first page, which the last test counts on.
 */
import { mount } from '@vue/test-utils'
import { expect, test, vi } from 'vitest'
import { copyText, openAddress } from '@/platform/device'
import { getLocation } from '@/platform/location'
import { configureMaps } from '@/platform/maps'
import { chooseFiles } from '@/platform/media'
import { getPages, goBack, openPage, startPages } from '@/platform/pages'
import PageStack from '@/platform/PageStack.vue'
import { installBackend } from '../support/backend'

installBackend()
configureMaps({ streetTiles: '', satelliteTiles: '', places: '/api/outside/places' })
const app = mount(PageStack, { props: { appName: '试验' }, attachTo: document.body })
await startPages({ entry: '/pages/common/web', home: '/pages/common/web' })

test('an address leaves the app, opens a screen of it, or does nothing', async () => {
  const followed: string[] = []
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    followed.push(this.href)
  })
  // Of these four only the https address may reach a link; the others must leave the list
  // untouched.
  for (const address of ['https://a.example/x?y=1', 'javascript:alert(1)', 'data:text/html,x', '']) openAddress(address)
  expect(followed).toEqual(['https://a.example/x?y=1'])

  openAddress('/pages/common/sharePage?url=a')
  await vi.waitFor(() => expect(getPages().at(-1)?.fullPath).toBe('/pages/common/sharePage?url=a'))
  await goBack()
})

test('a text is copied also where the browser refuses its clipboard', async () => {
  let copied = ''
  vi.stubGlobal('navigator', {
    clipboard: { writeText: () => Promise.reject(new DOMException('', 'NotAllowedError')) },
  })
  // The assignment yields the copied text, so a non-empty text also reports success. The textarea
  // must already stand in the document with its value when the command runs.
  document.execCommand = () => Boolean((copied = document.querySelector('textarea')!.value))
  await copyText('20011')
  vi.unstubAllGlobals()
  expect(copied).toBe('20011')
})

test.each([
  ['.png,.pdf', '', ['证明.docx'], []],
  ['.png,.pdf', 'application/pdf', ['证明.PDF', '1000'], ['证明.PDF', '1000']],
  ['', 'text/plain', ['说明.txt'], ['说明.txt']],
  ['image/*', 'application/pdf', ['证明.pdf'], []],
  ['image/*', '', ['1000'], ['1000']],
])('where "%s" is asked for, files of the type "%s" (%s) give %s', async (accept, type, names, kept) => {
  vi.spyOn(HTMLInputElement.prototype, 'click').mockImplementationOnce(function (this: HTMLInputElement) {
    Object.defineProperty(this, 'files', { value: names.map((name) => new File(['x'], name, { type })) })
    // The event fires within click(), so chooseFiles has to listen before it clicks.
    this.dispatchEvent(new Event('change'))
  })
  const chosen = await chooseFiles({ accept, count: 2 })
  expect(chosen.map((file) => file.name)).toEqual(kept)
})

function locateAt(answer: (found: PositionCallback, failed: PositionErrorCallback) => void) {
  // Without configurable, the second call in the same test would throw on redefining the property.
  Object.defineProperty(navigator, 'geolocation', { configurable: true, value: { getCurrentPosition: answer } })
}

test('the position of the device is moved onto the maps, and a refusal says what to do', async () => {
  locateAt((found) => found({ coords: { longitude: 116.3975, latitude: 39.9087 } } as GeolocationPosition))
  const { longitude, latitude } = await getLocation()
  // The shift is about 0.0062 degrees east and 0.0014 north, far more than the tolerance of
  // 0.00005, so an unmoved position fails.
  expect(longitude).toBeCloseTo(116.40374, 4)
  expect(latitude).toBeCloseTo(39.9101, 4)

  locateAt((_, failed) => failed({ code: 1, PERMISSION_DENIED: 1 } as GeolocationPositionError))
  await expect(getLocation()).rejects.toMatchObject({ errMsg: expect.stringContaining('允许使用定位') })
})

test('a place is chosen with its name', async () => {
  const start = { longitude: 120, latitude: 30 }
  const chosen = vi.fn()
  openPage('/choose-location', { query: start, events: { chosen } })
  const confirm = await vi.waitFor(() => app.get('.confirm:not(:disabled)'))
  await confirm.trigger('click')
  const place = { ...start, name: expect.any(String) as string, address: expect.stringContaining('澄溪市') as string }
  expect(chosen).toHaveBeenCalledWith(place)
  await vi.waitFor(() => expect(getPages()).toHaveLength(1))
})
