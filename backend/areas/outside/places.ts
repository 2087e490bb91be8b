/*
 * Invents the places around a point without storing them. The point is mapped to a grid cell,
 * `placeIn` computes one place for that cell and its eight neighbours, and the nine are sorted by
 * distance. Names and positions depend on nothing but the cell numbers, so repeated requests
 * agree.
 */
import type { Area } from '../../call'
import { towns, villageOf } from '../../data/region'
import { pick } from '../../data/sample'

interface Point {
  longitude: number
  latitude: number
}

const sites = [
  '村民委员会',
  '蔬菜种植基地',
  '农资服务站',
  '文化礼堂',
  '卫生室',
  '小学',
  '农贸市场',
  '公交站',
  '果园',
  '水库',
]

/** The land is a grid of cells, and each holds one place that is always the same. */
const CELL = 0.003

function placeIn(column: number, row: number) {
  const seed = Math.abs((column * 73856093) ^ (row * 19349663))
  // The shift by 3 lets blocks of 8 by 8 cells share a town, so neighbours look related.
  const town = pick(towns, Math.abs(column >> 3) + Math.abs(row >> 3))
  const village = villageOf(town, seed >> 3)
  // The offsets stay between 0.2 and 0.8 of a cell, so a place never leaves its own cell. Column
  // 40000 with a seed remainder of 3 gives 40000.5 × 0.003 = 120.0015.
  const round = (degrees: number) => Number(degrees.toFixed(6))
  return {
    name: village + pick(sites, seed),
    address: `云岚省澄溪市${town}${village}${(seed % 180) + 1}号`,
    longitude: round((column + 0.2 + (seed % 7) / 10) * CELL),
    latitude: round((row + 0.2 + (seed % 5) / 8) * CELL),
  }
}

export const places: Area = {
  'GET outside/places': (input: Point) => {
    const [longitude, latitude] = [Number(input.longitude), Number(input.latitude)]
    // Measured in plain degrees, which is enough for sorting but isn't a length.
    const away = (place: Point) => Math.hypot(place.longitude - longitude, place.latitude - latitude)
    const around = [-1, 0, 1]
    const [column, row] = [Math.floor(longitude / CELL), Math.floor(latitude / CELL)]
    return around
      .flatMap((east) => around.map((north) => placeIn(column + east, row + north)))
      .sort((a, b) => away(a) - away(b))
  },
}
