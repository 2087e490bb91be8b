import type { Scene } from '@/platform/chat/types'
import { formatTime } from '@/utils/DateUtil'

/** The kind of a session and who is on its other side. */
export function parseSession(id: string): { scene: Scene; to: string } | undefined {
  const [, scene, to] = /^(p2p|team)-(.*)$/s.exec(id) ?? []
  return scene ? { scene: scene as Scene, to } : undefined
}

/** A record of its own with the fields of both; the second's hold. */
export function mergeObject<A, B>(first: A, second: B): A & B {
  return Object.assign(Object.create(null), typeof first === 'object' && first, second)
}

export function formatDate(time: number, simple?: boolean) {
  return formatTime(new Date(time), simple ? '{h}:{i}' : '{y}-{m}-{d} {h}:{i}')
}

function mergeBy<K extends string>(key: K) {
  return <T extends Record<K, string>>(old: T[], fresh: T[]) => {
    const merged = new Map(old.map((record) => [record[key], record]))
    for (const record of fresh) merged.set(record[key], { ...merged.get(record[key]), ...record })
    return [...merged.values()]
  }
}

export const mergeSessions = mergeBy('id')
export const mergeFriends = mergeBy('account')
