interface Point {
  lat: unknown
  lon: unknown
}

/** Kilometres between two places of one region; 0 when one of them is unknown. */
export function distance(from: Point, to: Point) {
  const [lat, lon] = [Number(to.lat) - Number(from.lat), Number(to.lon) - Number(from.lon)]
  return Math.hypot(lat, lon * Math.cos((Number(from.lat) * Math.PI) / 180)) * 111.2 || 0
}
