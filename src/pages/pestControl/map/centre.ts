/*
 * Adds up the places as directions from the middle of the globe, so that longitudes 179 and -179
 * meet near 180 and not at 0.
 */
import type { MapPoint } from '@/utils/plantingArea'

const radians = (degrees: number) => (degrees * Math.PI) / 180
const degrees = (radians: number) => (radians * 180) / Math.PI

/** The middle of some places on the globe. */
export function centreOf(points: MapPoint[]): MapPoint {
  let [x, y, z] = [0, 0, 0]
  for (const { lat, lng } of points) {
    const [turn, height] = [radians(lng), radians(lat)]
    x += Math.cos(height) * Math.cos(turn)
    y += Math.cos(height) * Math.sin(turn)
    z += Math.sin(height)
  }
  // Only the direction of the sum matters, so nothing is divided by the number of points. An empty
  // list gives 0, 0.
  return { lng: degrees(Math.atan2(y, x)), lat: degrees(Math.atan2(z, Math.hypot(x, y))) }
}
