import { getUrlParams } from '@/utils/UrlUtil'

/** What a scanned text says of itself; only a trace code has a sign, and only a pre-printed one a series. */
export function readPrintedCode(text: string): { sign?: string; number?: string } {
  try {
    return getUrlParams(text)
  } catch {
    // What anybody else wrote may not even decode.
    return {}
  }
}
