import { type Area, Content } from '../../call'
import { towns } from '../../data/region'

/** How far a town's centre is from its corners, in degrees of latitude. */
const SIZE = 0.052
const rowsOfTowns = [3, 4, 3, 4, 3]

/** Bends the land, so that borders run like real ones and neighbours share theirs. */
function bent(x: number, y: number) {
  const east = x + 0.012 * Math.sin(y * 31 + 1) + 0.005 * Math.sin(x * 57 + y * 113)
  const north = y + 0.012 * Math.sin(x * 27 + 2) + 0.005 * Math.sin(x * 121 - y * 49)
  return [Number((120 + east / Math.cos(Math.PI / 6)).toFixed(5)), Number((30 + north).toFixed(5))]
}

/** A honeycomb cell whose six sides are walked in eight steps each. */
function borderAround(x: number, y: number) {
  const corner = (number: number) => {
    const angle = (Math.PI / 3) * (number + 0.5)
    return [x + SIZE * Math.cos(angle), y + SIZE * Math.sin(angle)]
  }
  return Array.from({ length: 49 }, (_, step) => {
    const [from, to, part] = [corner(Math.floor(step / 8)), corner(Math.floor(step / 8) + 1), (step % 8) / 8]
    return bent(from[0] + (to[0] - from[0]) * part, from[1] + (to[1] - from[1]) * part)
  })
}

const centres = rowsOfTowns.flatMap((count, row) =>
  Array.from({ length: count }, (_, place) => [
    (place - (count - 1) / 2) * Math.sqrt(3) * SIZE,
    (2 - row) * 1.5 * SIZE,
  ]),
)

const townMap = {
  type: 'FeatureCollection',
  features: centres.map(([x, y], index) => ({
    type: 'Feature',
    properties: { name: towns[index] },
    geometry: { type: 'Polygon', coordinates: [borderAround(x, y)] },
  })),
}

export const townBoundaries: Area = {
  'GET static/map/towns.json': () => new Content('application/geo+json', JSON.stringify(townMap)),
}
