export interface MapPoint {
  lat: number
  lng: number
}

/** Its points in the order of marking; the first one is not repeated at the end. */
export interface Ring {
  points: MapPoint[]
}

/** What a screen that marks areas on a map hands back. */
export interface MapCaptureResult {
  /** The picture of the map. */
  img: string
  polygon: Ring[]
  /** In mu, all rings together. */
  area: number
}

const EARTH_RADIUS = 6371009
const SQUARE_METRES_PER_MU = 10000 / 15

const radians = (degrees: number) => (degrees * Math.PI) / 180

function polarTriangleArea(tan1: number, lng1: number, tan2: number, lng2: number) {
  const product = tan1 * tan2
  const turn = lng1 - lng2
  return 2 * Math.atan2(product * Math.sin(turn), 1 + product * Math.cos(turn))
}

/** The square metres inside a ring on the globe, whichever way round it was marked. */
export function calculateArea(points: MapPoint[]) {
  if (points.length < 3) return 0
  const polar = points.map(({ lat, lng }) => ({ tan: Math.tan((Math.PI / 2 - radians(lat)) / 2), lng: radians(lng) }))
  const sum = polar.reduce((total, point, position) => {
    const previous = polar.at(position - 1)!
    return total + polarTriangleArea(point.tan, point.lng, previous.tan, previous.lng)
  }, 0)
  return Math.abs(sum * EARTH_RADIUS ** 2)
}

export function areaInMu(rings: Ring[]) {
  return rings.reduce((total, { points }) => total + calculateArea(points), 0) / SQUARE_METRES_PER_MU
}
