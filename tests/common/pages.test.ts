/*
 * Mounts the common page components around a hand-made page object and checks what they show: an
 * iframe address, its sandbox, or a drawn QR code. open sends the query through withQuery and
 * parseQuery and provides one end of a channel as the opener, so a test can read page.title
 * afterwards or emit through here, the other end. readDrawnCode turns the SVG path back into
 * pixels and then into text, so a code is judged by what it says.
 */
import { mount } from '@vue/test-utils'
import { decodeQR } from 'qr/decode.js'
import { expect, test } from 'vitest'
import type { Component } from 'vue'
import NewWeb from '@/pages/common/newWeb.vue'
import SharePage from '@/pages/common/sharePage.vue'
import Web from '@/pages/common/web.vue'
import { parseQuery, withQuery } from '@/platform/address'
import { createChannel } from '@/platform/channel'
import { pageKey } from '@/platform/pages'

function open(screen: Component, query: Record<string, string | object> = {}) {
  const [here, opener] = createChannel()
  const page = { title: '', opener, query: parseQuery(withQuery('', query).slice(1)) }
  const content = mount(screen, { global: { provide: { [pageKey as symbol]: page } } })
  const address = () => (content.find('iframe').exists() ? content.find('iframe').attributes('src') : undefined)
  return { page, here, content, address }
}

// a=1 stays and b=2 joins it with &, whether b comes from jsonData or straight from the query.
// Where undefined is expected there must be no iframe at all, and a broken jsonData leaves even
// the given title unset.
test.each([
  [{ url: 'https://shop.example/?a=1', jsonData: '{"b":2}', title: '商城' }, 'https://shop.example/?a=1&b=2', '商城'],
  [{ url: 'https://shop.example/?a=1', b: '2#c' }, 'https://shop.example/?a=1&b=2#c', ''],
  [{ url: 'https://shop.example/100%' }, 'https://shop.example/100%', ''],
  [{ url: 'https://shop.example/', jsonData: '{"b":', title: '商城' }, undefined, ''],
  [{ url: 'javascript:alert(1)' }, undefined, ''],
  [{ url: ' java\nscript:alert(1)' }, undefined, ''],
  [{ url: 'data:text/html,<script>alert(1)</script>' }, undefined, ''],
])('the web screen opened with %j shows %s', (query, shown, title) => {
  const { page, address } = open(Web, query)
  expect(address()).toBe(shown)
  expect(page.title).toBe(title)
})

test.each([
  ['https://shop.example/', { storage: true, scripts: true }],
  ['/api/files/7.html', { storage: false, scripts: true }],
  [location.href, undefined],
])('a page at %s reaches as far as it may', (url, expected) => {
  // For the app's own address the attribute is absent, and && below then passes undefined on.
  const sandbox = open(Web, { url }).content.get('iframe').attributes('sandbox')
  const may = { storage: sandbox?.includes('allow-same-origin'), scripts: sandbox?.includes('allow-scripts') }
  expect(sandbox && may).toEqual(expected)
  expect(sandbox ?? '').not.toMatch('allow-top-navigation')
})

test('the fed web screen shows the newest address it was sent', async () => {
  const { here, content, address } = open(NewWeb)
  expect(address()).toBeUndefined()
  here.emit('webData', { url: 'https://a.example/' })
  here.emit('webData', { url: 'https://b.example/' })
  await content.vm.$nextTick()
  expect(address()).toBe('https://b.example/')
})

/** Reads a drawn code as a camera would: dark squares on a light ground. */
function readDrawnCode({ content }: ReturnType<typeof open>) {
  // The fourth number of the viewBox is the height in modules. Each module becomes 4 by 4 pixels
  // of 4 bytes.
  const side = Number(content.get('.qr-code').attributes('viewBox')!.split(' ')[3]) * 4
  const data = new Uint8ClampedArray(side * side * 4).fill(255)
  for (const [, x, y] of content
    .get('.qr-code path')
    .attributes('d')!
    .matchAll(/M(\d+) (\d+)/g)) {
    for (let row = 0; row < 4; row++) {
      // With side 100, the module at x 2, y 1 starts its first row at (4 * 100 + 8) * 4 = 1632;
      // the next 16 bytes are its four pixels.
      const start = ((Number(y) * 4 + row) * side + Number(x) * 4) * 4
      data.fill(0, start, start + 16)
    }
  }
  return decodeQR({ width: side, height: side, data })
}

test('the share screen draws the address with its parameters, and nothing without them', () => {
  const url = 'https://app.example/#/pages/project/detail'
  expect(readDrawnCode(open(SharePage, { url, params: { id: 7, name: '大棚' } }))).toBe(`${url}?id=7&name=大棚`)
  expect(readDrawnCode(open(SharePage, { url, params: {} }))).toBe(url)
  expect(open(SharePage, { url }).content.find('.qr-code').exists()).toBe(false)
})
