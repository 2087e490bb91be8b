/*
 * Looks up the administrative division of a position through a JSONP call to the map service.
 */
import { config } from '@/api/config'
import { jsonp } from '@/platform/jsonp'
import type { Position } from '@/platform/maps'
import { Refusal } from '@/platform/refusal'
import { joinUrl } from './UrlUtil'

/** The administrative division that a position lies in. */
export interface Division {
  adcode: string
  province: string
  city: string
  district: string
}

export async function divisionAt({ latitude, longitude }: Position) {
  const answer = await jsonp<{ result?: { ad_info?: Division } }>(joinUrl(config.tmapService, 'ws/geocoder/v1/'), {
    key: config.tmapKey,
    location: `${latitude},${longitude}`,
    output: 'jsonp',
  })
  // An answer without `ad_info` rejects with the answer inside the `Refusal`, so callers never
  // receive an undefined division.
  if (!answer.result?.ad_info) throw new Refusal(answer)
  return answer.result.ad_info
}
