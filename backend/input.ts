import { type BackendRequest, Refusal } from './call'

/** The path without superfluous "/", and every query value, whether it came with the path or beside it. */
export function splitAddress({ path: address, query }: BackendRequest) {
  const [path, ...queries] = address.split('?')
  const own = Object.fromEntries(new URLSearchParams(queries.join('&')))
  return { path: decoded(path).split('/').filter(Boolean).join('/'), query: { ...own, ...query } }
}

/** Query and body as one record; a body that is a list stays one. */
export async function readInput({ body, headers = {} }: BackendRequest, query: Record<string, string>) {
  if (body instanceof FormData) return { ...query, ...Object.fromEntries(body) }
  if (!body?.length) return query
  const type = headers['content-type'] ?? ''
  if (type.startsWith('multipart/')) return { ...query, ...(await readForm(body, type)) }
  const text = typeof body === 'string' ? body : new TextDecoder().decode(body)
  if (type.includes('form-urlencoded')) return { ...query, ...Object.fromEntries(new URLSearchParams(text)) }
  const value = readJson(text)
  return Array.isArray(value) ? value : { ...query, ...(value as object) }
}

async function readForm(body: string | Uint8Array, type: string) {
  const form = await new Response(body as BodyInit, { headers: { 'content-type': type } }).formData()
  return Object.fromEntries(form)
}

function readJson(text: string): unknown {
  try {
    return JSON.parse(text)
  } catch {
    throw new Refusal('请求内容格式不正确', 400)
  }
}

function decoded(path: string) {
  try {
    return decodeURIComponent(path)
  } catch {
    return path
  }
}
