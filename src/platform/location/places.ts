import { mapServices, type Place, type Position } from '../maps'
import { request } from '../request'

/** The places around a position, the nearest first; none when nobody knows them. */
export async function findPlaces({ longitude, latitude }: Position): Promise<Place[]> {
  try {
    const { data } = await request({
      method: 'GET',
      url: mapServices.places,
      data: { longitude, latitude },
      timeout: 8000,
    })
    const { result } = data as { result?: Place[] }
    return Array.isArray(result) ? result : []
  } catch {
    return []
  }
}

/** The place at a position under the name of the nearest one; without any, under its degrees. */
export function nameSpot(position: Position, nearest?: Place): Place {
  const degrees = `东经${position.longitude.toFixed(5)}°，北纬${position.latitude.toFixed(5)}°`
  return { name: degrees, address: degrees, ...nearest, ...position }
}
