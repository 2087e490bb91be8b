import { randomUUID } from 'node:crypto'

const LIFETIME = 10 * 60_000

const tokens = new Set<string>()

/** Opens the speech service for a few minutes. */
export function newToken() {
  const token = randomUUID()
  tokens.add(token)
  setTimeout(() => tokens.delete(token), LIFETIME).unref()
  return token
}

export const isValid = (token: string | null) => tokens.has(token ?? '')
