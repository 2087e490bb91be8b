import type { Ring } from '@/utils/plantingArea'

const METRES_PER_DEGREE = 111_195

/** A field of so many metres east and north of a place near the city's centre, and its area in mu. */
export function fieldAt(east: number, north: number, width: number, depth: number) {
  const lat = (metres: number) => Number((30 + metres / METRES_PER_DEGREE).toFixed(6))
  const lng = (metres: number) => Number((120 + metres / METRES_PER_DEGREE / Math.cos(Math.PI / 6)).toFixed(6))
  const ring: Ring = {
    points: [
      { lat: lat(north), lng: lng(east) },
      { lat: lat(north + depth * 0.06), lng: lng(east + width) },
      { lat: lat(north + depth * 1.06), lng: lng(east + width) },
      { lat: lat(north + depth), lng: lng(east) },
    ],
  }
  return { ring, area: (width * depth) / (10_000 / 15) }
}

/** The satellite picture around a place. */
export function pictureOf({ points }: Ring) {
  const { lat, lng } = points[0]
  const tiles = 2 ** 17
  const turn = (lat * Math.PI) / 180
  const column = Math.floor(((lng + 180) / 360) * tiles)
  const row = Math.floor(((1 - Math.asinh(Math.tan(turn)) / Math.PI) / 2) * tiles)
  return `/api/tiles/satellite/17/${column}/${row}`
}
