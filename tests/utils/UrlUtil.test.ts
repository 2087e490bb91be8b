/*
 * Pins down how the address helpers join, read and cut query strings, and how short paths become
 * page routes.
 */
import { expect, it } from 'vitest'
import { changeUrl, delUrlParams, getUrlParams, joinUrl, joinUrlParam } from '@/utils/UrlUtil'

it.each([
  ['https://a.cn', 'x/list', 'https://a.cn/x/list'],
  ['https://a.cn/', '/x/list', 'https://a.cn/x/list'],
  ['https://a.cn/', undefined, 'https://a.cn/'],
  ['', 'x/list', 'x/list'],
])('joins %s and %s with one slash', (base, path, url) => expect(joinUrl(base, path)).toBe(url))

// Values are joined as they are, without percent encoding.
it.each([
  ['/web?a=1', { b: 2 }, '/web?a=1&b=2'],
  ['/web', { a: 1, b: '水稻' }, '/web?a=1&b=水稻'],
  ['/web', {}, '/web'],
])('adds parameters to %s', (url, params, joined) => expect(joinUrlParam(url, params)).toBe(joined))

it('reads the parameters of a scanned code', () => {
  // The query stands behind the hash. Values are percent-decoded but keep their plus sign, split
  // at the first equals sign, and the last of a repeated name wins; a part without an equals sign
  // is dropped.
  expect(getUrlParams('https://a.cn/#/pages/scanJudge?sign=x%3D1+&number=y&number=z=2&loose')).toEqual({
    sign: 'x=1+',
    number: 'z=2',
  })
  expect(getUrlParams('https://a.cn')).toEqual({})
})

it.each([
  ['/a?x=1&y=2&x=3', '/a?y=2'],
  ['/a?x=1', '/a?'],
  ['/a?xx=1', '/a?xx=1'],
  ['/a', '/a'],
])('takes "x" out of %s', (url, rest) => expect(delUrlParams(url, 'x')).toBe(rest))

// A path of one segment has it doubled, and a query already in the path wins over the one passed
// along.
it.each([
  ['/mine', undefined, '/pages/mine/mine'],
  ['/mine?id=a/b', { a: 1 }, '/pages/mine/mine?id=a/b'],
  ['/index/center', { a: 1, b: 2 }, '/pages/index/center?a=1&b=2'],
])('knows the route of %s', (path, query, route) => expect(changeUrl(path, query)).toBe(route))
