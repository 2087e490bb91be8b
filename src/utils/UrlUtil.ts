/** Joins a base address and a path with exactly one "/"; without a base the path stays as it is. */
export function joinUrl(base: string, path = '') {
  return base ? `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}` : path
}

/** Adds parameters to an address, their values as they are. */
export function joinUrlParam(url: string, params: Record<string, unknown> = {}) {
  const pairs = Object.entries(params).map(([key, value]) => `${key}=${value}`)
  if (!pairs.length) return url
  return url + (url.includes('?') ? '&' : '?') + pairs.join('&')
}

/** The route of a screen from its short form: "/mine" is "/pages/mine/mine", "/index/center" is "/pages/index/center". */
export function changeUrl(path: string, query?: Record<string, unknown>): string {
  const mark = path.indexOf('?')
  if (mark >= 0) return changeUrl(path.slice(0, mark)) + path.slice(mark)
  const screen = path.lastIndexOf('/') === 0 ? path : ''
  return joinUrlParam(`/pages${path}${screen}`, query)
}

/** The decoded query of an address; a malformed "%" throws, so catch it where the address was scanned or typed. */
export function getUrlParams(url = location.href): Partial<Record<string, string>> {
  const pairs = url
    .slice(url.indexOf('?') + 1)
    .split('&')
    .filter((pair) => pair.includes('='))
    .map((pair) => {
      const end = pair.indexOf('=')
      return [pair.slice(0, end), decodeURIComponent(pair.slice(end + 1))]
    })
  return Object.fromEntries(pairs)
}

export function delUrlParams(url: string, key: string) {
  const start = url.indexOf('?') + 1
  if (!start) return url
  const others = url
    .slice(start)
    .split('&')
    .filter((pair) => !pair.startsWith(`${key}=`))
  return url.slice(0, start) + others.join('&')
}

export function encodeImgUrl(url: string) {
  return url.replace(/\s/g, '%20')
}
