import type { PageResult } from '@/api/types'

/** The records in an answer, which may be a page or a plain list; what is no record is left out. */
export function recordsIn<T>(result: Partial<PageResult<T>> | T[] | null | undefined): T[] {
  const list: unknown = Array.isArray(result) ? result : result?.records
  return Array.isArray(list) ? list.filter((row) => typeof row === 'object' && row !== null) : []
}
