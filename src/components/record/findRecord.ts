import type { PageResult } from '@/api/types'
import { $http } from '@/utils/http'

/** One record out of a list that also answers by id; nothing when it can't be had. */
export async function findRecord<Row>(url: string, id: string | undefined): Promise<Row | undefined> {
  const reply = id && (await $http.get<PageResult<Row> | null>(url, { id }).catch(() => undefined))
  return reply ? reply.result?.records?.[0] : undefined
}
