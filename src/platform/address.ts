export type QueryValue = string | number | boolean | null | undefined | object
export type Query = Partial<Record<string, string>>

/** Adds a query to a path: values encoded once, records as JSON, absent ones left out. */
export function withQuery(url: string, query: Record<string, QueryValue> = {}) {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => {
      const text = typeof value === 'object' ? JSON.stringify(value) : String(value)
      return `${encodeURIComponent(key)}=${encodeURIComponent(text)}`
    })
  if (!pairs.length) return url
  return url + (url.includes('?') ? '&' : '?') + pairs.join('&')
}

/** Decodes percent escapes; a stray "%" stays as it is. */
export function decodeText(text: string) {
  return text.replace(/(%[\da-f]{2})+/gi, (escapes) => {
    try {
      return decodeURIComponent(escapes)
    } catch {
      return escapes
    }
  })
}

export function parseQuery(text: string): Query {
  const query: Query = {}
  for (const pair of text.split('&')) {
    const [key = '', ...value] = pair.split('=')
    if (key) query[decodeText(key)] = decodeText(value.join('='))
  }
  return query
}

/** A record that travelled as JSON text in a query; nothing when it can't be read. */
export function fromJson<T>(text: string | undefined): T | undefined {
  try {
    return text ? (JSON.parse(text) as T) : undefined
  } catch {
    return undefined
  }
}

/** "./detail?id=1" seen from "pages/a/list" is "/pages/a/detail?id=1". */
export function resolvePath(url: string, from: string) {
  const folder = url.startsWith('/') ? '' : `/${from.replace(/[^/]*$/, '')}`
  const { pathname, search, hash } = new URL(`http://app${folder}${url}`)
  return pathname + search + hash
}

const documentAt = ({ origin, pathname }: URL | Location) => origin + pathname.replace(/index\.html$/, '')

/** Whether a web address leads to the very document that this app is. */
export const isOwnDocument = (address: string) => documentAt(new URL(address, location.href)) === documentAt(location)

/** The screen that an address of this app names, to open without loading the app anew. */
export const ownRoute = (address: string) => (isOwnDocument(address) ? /#(\/.+)/.exec(address)?.[1] : undefined)

/** Where a service speaks over a web socket; a path of the app's own host is enough. */
export function socketAddress(address: string) {
  const url = new URL(address, location.href)
  url.protocol = url.protocol.replace('http', 'ws')
  return url.href
}
