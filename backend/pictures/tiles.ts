/*
 * Renders one 256-pixel map tile as SVG from a style, a zoom, a column and a row. A `Tile` turns
 * the zoom and position into a scale and an origin in land units, then works out which fields,
 * patches and courses can touch the square and returns them as path strings. A style function
 * stacks those strings from the ground up, and `drawTile` wraps the result. Variety comes from
 * hashing cell numbers instead of a random source, so no state passes from one tile to the next.
 */
import { towns } from '../data/region'
import { repeat } from './draw'

/*
 * An invented land that goes on for ever. Places are given in pixels of zoom 17, about a metre each,
 * from the middle of the region; all that is drawn depends on the place alone, so tiles join and zooms agree.
 */

type Point = readonly [x: number, y: number]

/** 120° east, 30° north. */
const middle: Point = [27962027, 13843727]

/** A number from 0 to 1 for a cell of the land. */
function chance(column: number, row: number, salt = 0) {
  // `Math.imul` keeps the products at 32 bits, and `| 0` lets negative cells through, which occur
  // west and north of the middle. The salt lets one cell yield several unrelated numbers; changing
  // a salt or a factor redraws the land.
  let mixed = Math.imul(column | 0, 374761393) + Math.imul(row | 0, 668265263) + Math.imul(salt, 1442695041)
  mixed = Math.imul(mixed ^ (mixed >>> 13), 1274126177)
  // The unsigned shift and the division by 2^32 give a value from 0 to just below 1, so
  // `Math.floor(chance(...) * length)` is a valid index for a list that is not empty.
  return ((mixed ^ (mixed >>> 16)) >>> 0) / 4294967296
}

type Land = 'wood' | 'town' | 'lake'

/** A wood, town or lake among the fields, round with a wavy edge. */
interface Patch {
  land: Land
  centre: Point
  radius: number
  turn: number
  name: string
}

/**
 * Repeated entries act as weights: two in six cells become town, two wood, one lake, and one stays
 * empty. A chance of 0.4 gives 0.4 * 6 = 2.4, index 2, a lake.
 */
const lands: (Land | undefined)[] = ['town', 'wood', 'lake', 'wood', 'town', undefined]

/**
 * The centre lies between 0.3 and 0.7 of the cell, and the radius reaches at most 0.42 of its
 * size. With the wave of `edge` that is about 0.53, so a patch can run some 0.23 of a cell into
 * its neighbour. The margin of one cell in `cells` covers this; larger patches would be cut at
 * tile seams. The double remainder keeps the name index from going negative: -1 becomes the last
 * town.
 */
function patchIn(column: number, row: number, size: number): Patch | undefined {
  const land = lands[Math.floor(chance(column, row, 1) * lands.length)]
  return (
    land && {
      land,
      centre: [(column + 0.3 + chance(column, row, 2) * 0.4) * size, (row + 0.3 + chance(column, row, 3) * 0.4) * size],
      radius: size * (0.16 + chance(column, row, 4) * (land === 'lake' ? 0.12 : 0.26)),
      turn: chance(column, row, 5) * 6,
      name: towns[(((column + row * 5) % towns.length) + towns.length) % towns.length],
    }
  )
}

/**
 * Distance from the centre to the rim at an angle, between 0.74 and 1.26 times the radius. The
 * factors 3 and 5 must stay whole numbers, so that the curve closes after a full turn and angles
 * from `Math.atan2` agree with those of `outline`.
 */
const edge = ({ radius, turn }: Patch, angle: number) =>
  radius * (1 + 0.17 * Math.sin(angle * 3 + turn) + 0.09 * Math.sin(angle * 5 - turn * 2))

/** Long lines through the land: how often they come, how far they swing, how wide they are. */
interface Course {
  every: number
  swing: number
  wide: number
  salt: number
  /** From north to south instead of west to east. */
  upright?: boolean
}

const river: Course = { every: 9000, swing: 1500, wide: 90, salt: 11 }
const highways: Course[] = [
  { every: 5200, swing: 420, wide: 26, salt: 12 },
  { every: 6100, swing: 420, wide: 26, salt: 13, upright: true },
]
const lanes: Course[] = [
  { every: 760, swing: 46, wide: 9, salt: 14 },
  { every: 890, swing: 46, wide: 9, salt: 15, upright: true },
]

/**
 * Gives the sideways position of one numbered course at a point along its way. The two waves add
 * up to at most 1.4 times the swing: river 0 stays within 4500 ± 2100. The chance shifts the first
 * wave, so parallel courses do not bend alike.
 */
const across = ({ every, swing, salt }: Course, number: number, along: number) =>
  every * (number + 0.5) +
  swing * Math.sin(along / (swing * 3.1) + chance(number, 0, salt) * 6) +
  swing * 0.4 * Math.sin(along / (swing * 1.3))

/** One square of the map, 256 pixels wide. */
class Tile {
  /**
   * Land units per pixel: 1 at zoom 17, 2 at zoom 16, 0.5 at zoom 18.
   */
  readonly scale: number
  readonly origin: Point

  constructor(
    readonly zoom: number,
    column: number,
    row: number,
  ) {
    this.scale = 2 ** (17 - zoom)
    // The top left corner in land units, with y growing to the south. Scaling first brings the
    // column and row to pixels of zoom 17, the unit `middle` is given in.
    this.origin = [column * 256 * this.scale - middle[0], row * 256 * this.scale - middle[1]]
  }

  /** A place of the land on this tile. */
  put([x, y]: Point) {
    // The single space between the numbers matters: `names` and `landmark` split the result there.
    return `${((x - this.origin[0]) / this.scale).toFixed(1)} ${((y - this.origin[1]) / this.scale).toFixed(1)}`
  }

  /** The cells of a grid that touch the tile, with a margin of some cells. */
  cells(size: number, margin = 1) {
    // Both ends are included. At zoom 17 with a start of 0 and a size of 64 the range runs from -1
    // to 5. Cells come row by row, so overlapping patches are painted in the same order on
    // neighbouring tiles.
    const range = (start: number) => {
      const first = Math.floor(start / size) - margin
      const last = Math.floor((start + 256 * this.scale) / size) + margin
      return Array.from({ length: last - first + 1 }, (_, index) => first + index)
    }
    return range(this.origin[1]).flatMap((row) => range(this.origin[0]).map((column) => [column, row] as Point))
  }

  course(course: Course) {
    // `start` is measured along the course and `side` across it, so the rest serves both
    // directions; `put` gets the pair swapped back.
    const [start, side] = course.upright ? [this.origin[1], this.origin[0]] : this.origin
    const reach = 256 * this.scale
    // Allowing twice the swing on each side is more than the 1.4 a course can stray, so none that
    // bends into the tile is missed. For the river at zoom 17 and a side of 0, first is -2 and
    // count is 3, giving numbers -2 to 0.
    const first = Math.floor((side - course.swing * 2) / course.every) - 1
    const count = Math.ceil((reach + course.swing * 4) / course.every) + 2
    const line = (number: number) =>
      Array.from({ length: 19 }, (_, step) => {
        // Steps run from one sixteenth before the tile to one sixteenth past it, which keeps the
        // round line ends out of sight. Steps 1 and 17 fall exactly on the two edges, so
        // neighbouring tiles share a point there.
        const along = start + ((step - 1) * reach) / 16
        const place = across(course, number, along)
        return this.put(course.upright ? [place, along] : [along, place])
      }).join('L')
    return repeat(count, (index) => `M${line(first + index)}`)
  }

  stroke(path: string, colour: string, wide: number, least = 0) {
    // The width shrinks with the land but not below `least` pixels: a highway of 26 at zoom 12
    // would be 0.8 wide and is drawn at 1.5.
    const width = Math.max(wide / this.scale, least)
    return `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${width.toFixed(1)}" stroke-linecap="round" stroke-linejoin="round"/>`
  }

  /** Fields, whose corners are shared with their neighbours; every second zoom has larger ones. */
  fields(draw: (outline: string, cell: Point) => string) {
    // From zoom 16 on a field is 64 units, at 15 and 14 it is 256, at 13 and 12 it is 1024. Up to
    // zoom 16 that keeps fields at 32 or 64 pixels and the number of paths small.
    const size = 64 * 4 ** Math.max(0, Math.ceil((16 - this.zoom) / 2))
    // A corner moves by at most 0.17 of a cell in each direction. It is hashed by its own grid
    // position, not by the field asking, so all four fields around it get the same point.
    const corner = (column: number, row: number): Point => [
      (column + 0.34 * (chance(column, row, 6) - 0.5)) * size,
      (row + 0.34 * (chance(column, row, 7) - 0.5)) * size,
    ]
    return this.cells(size)
      .map(([column, row]) => {
        const [right, below] = [column + 1, row + 1]
        const corners = [corner(column, row), corner(right, row), corner(right, below), corner(column, below)]
        return draw(`M${corners.map((point) => this.put(point)).join('L')}z`, [column, row])
      })
      .join('')
  }

  /**
   * Cells are 2600 units down to zoom 12 and then double with each step out, staying about 81
   * pixels wide. Empty cells are dropped. The list is kept because outlines, scattered things and
   * names all ask for it.
   */
  patches = memo(() => {
    const size = 2600 * 2 ** Math.max(0, 12 - this.zoom)
    return this.cells(size).flatMap(([column, row]) => patchIn(column, row, size) ?? [])
  })

  outline(patch: Patch) {
    const points = Array.from({ length: 40 }, (_, step) => {
      const angle = (step / 20) * Math.PI
      const reach = edge(patch, angle)
      return this.put([patch.centre[0] + reach * Math.cos(angle), patch.centre[1] + reach * Math.sin(angle)])
    })
    return `M${points.join('L')}z`
  }

  /** Small things that fill the patches of one kind, one to a cell, once the map is near enough. */
  scattered(land: Land, size: number, draw: (x: number, y: number, cell: Point) => string) {
    // Cells are only a few units wide, so far out there would be far too many: at zoom 12 a tile
    // spans about 546 cells of 15 units each way.
    if (this.zoom < 16) return ''
    const patches = this.patches().filter((patch) => patch.land === land)
    return this.cells(size)
      .map(([column, row]) => {
        const place: Point = [
          (column + chance(column, row, 8) * 0.5) * size,
          (row + chance(column, row, 9) * 0.5) * size,
        ]
        // Uses the same `edge` as the drawn outline, so things keep to the visible shape. Only the
        // one point is tested; what is drawn there may hang over the rim.
        const inside = patches.some((patch) => {
          const [x, y] = [place[0] - patch.centre[0], place[1] - patch.centre[1]]
          return Math.hypot(x, y) < edge(patch, Math.atan2(y, x))
        })
        // The callback gets its place in tile pixels, so it must divide its own sizes by the
        // scale, as houses and trees do.
        return inside
          ? draw((place[0] - this.origin[0]) / this.scale, (place[1] - this.origin[1]) / this.scale, [column, row])
          : ''
      })
      .join('')
  }

  houses(colours: string[]) {
    return this.scattered('town', 28, (x, y, [column, row]) => {
      // About three in ten cells stay empty, which leaves gaps between the houses.
      if (chance(column, row, 10) < 0.3) return ''
      const [wide, high] = [10 + chance(column, row, 11) * 8, 9 + chance(column, row, 12) * 7]
      const fill = colours[Math.floor(chance(column, row, 13) * colours.length)]
      return `<rect x="${x.toFixed(1)}" y="${y.toFixed(1)}" width="${(wide / this.scale).toFixed(1)}" height="${(high / this.scale).toFixed(1)}" fill="${fill}"/>`
    })
  }

  names() {
    // The margin also brings in towns centred just outside the tile, so a label that crosses a
    // seam is written on both sides and each tile shows its part.
    return this.patches()
      .filter(({ land }) => land === 'town')
      .map(({ centre, name }) => {
        const [x, y] = this.put(centre).split(' ')
        return `<text x="${x}" y="${y}">${name}</text>`
      })
      .join('')
  }
}

/**
 * Makes the value on the first call and returns the same one afterwards. A result of null or
 * undefined would be made again; an empty array counts as made.
 */
function memo<T>(make: () => T) {
  let made: T | undefined
  return () => (made ??= make())
}

const fieldColours = ['#6f8f4e', '#7f9c58', '#8aa564', '#5f8048', '#9aa768', '#a99b6b', '#8f8157', '#66894f', '#7b9a5f']

const ploughed = `<defs><pattern id="rows0" width="7" height="7" patternUnits="userSpaceOnUse" patternTransform="rotate(14)"><path d="M0 0H7" stroke="#3c5530" stroke-opacity=".35" stroke-width="2.4"/></pattern><pattern id="rows1" width="6" height="6" patternUnits="userSpaceOnUse" patternTransform="rotate(101)"><path d="M0 0H6" stroke="#f0ecd0" stroke-opacity=".2" stroke-width="2"/></pattern></defs>`

function satellite(tile: Tile) {
  const fields = tile.fields((outline, [column, row]) => {
    const fill = fieldColours[Math.floor(chance(column, row, 14) * fieldColours.length)]
    // From zoom 16 on the same outline is painted again with furrows. Rounding the chance gives 0
    // or 1, which must match the pattern ids `rows0` and `rows1` in `ploughed`.
    const rows = tile.zoom >= 16 ? `<path d="${outline}" fill="url(#rows${Math.round(chance(column, row, 15))})"/>` : ''
    return `<path d="${outline}" fill="${fill}" stroke="#56703f"/>${rows}`
  })
  const colours: Record<Land, string> = { wood: '#42623c', town: '#9b998a', lake: '#2f5864' }
  const patches = tile.patches().map((patch) => `<path d="${tile.outline(patch)}" fill="${colours[patch.land]}"/>`)
  const trees = tile.scattered('wood', 15, (x, y, [column, row]) => {
    const radius = (6 + chance(column, row, 16) * 5) / tile.scale
    return `<circle cx="${x.toFixed(1)}" cy="${y.toFixed(1)}" r="${radius.toFixed(1)}" fill="${chance(column, row, 17) > 0.5 ? '#52764a' : '#345032'}"/>`
  })
  // One path is stroked twice: a bank of 116 units first, then water of 90 on top, leaving 13
  // units of bank on each side.
  const water = tile.course(river)
  const ways = tile.zoom >= 14 ? lanes.map((lane) => tile.stroke(tile.course(lane), '#b9b29b', lane.wide, 1)) : []
  const roads = highways.map((road) => tile.stroke(tile.course(road), '#c9c6bd', road.wide, 1.5))
  // The order here is the order of painting: highways come last and cover the lanes, houses and
  // water they cross.
  return `${ploughed}${fields}${patches.join('')}${trees}${tile.stroke(water, '#55744a', river.wide + 26)}${tile.stroke(water, '#33606c', river.wide, 2)}${ways.join('')}${tile.houses(['#c7c2b6', '#b0705c', '#8f9aa3', '#dcd8cd'])}${roads.join('')}`
}

function street(tile: Tile) {
  const colours: Record<Land, string> = { wood: '#cfe4c3', town: '#efe9e0', lake: '#a8d4ec' }
  const patches = tile.patches().map((patch) => `<path d="${tile.outline(patch)}" fill="${colours[patch.land]}"/>`)
  // Unlike in `satellite`, the bare paths are kept, because each is stroked twice below.
  const ways = tile.zoom >= 14 ? lanes.map((lane) => tile.course(lane)) : []
  const roads = highways.map((road) => tile.course(road))
  const plots =
    tile.zoom < 16
      ? ''
      : tile.fields((outline) => `<path d="${outline}" fill="none" stroke="#d9e5c8" stroke-width="1.2"/>`)
  // Strokes a whole set at once, so all borders are down before any filling. That keeps crossings
  // open: a road is 34 wide in the border colour, then 26 on top, leaving 4 units on each side.
  const draw = (paths: string[], colour: string, wide: number, least: number) =>
    paths.map((path) => tile.stroke(path, colour, wide, least)).join('')
  return `<rect width="256" height="256" fill="#eaf1e0"/>${plots}${patches.join('')}${tile.stroke(tile.course(river), '#a8d4ec', river.wide, 2)}
${draw(ways, '#d9d6cc', 15, 2.2)}${draw(ways, '#fff', 9, 1.4)}${tile.houses(['#ddd5c8', '#e3dccf'])}${draw(roads, '#e2b765', 34, 3)}${draw(roads, '#fbe3a4', 26, 2)}
<g font-family="PingFang SC,Microsoft YaHei,Noto Sans CJK SC,sans-serif" font-size="13" font-weight="600" fill="#4d5a52" stroke="#fff" stroke-width="3" paint-order="stroke" text-anchor="middle">${tile.names()}</g>`
}

/** Hills, lakes and towns as on a map for visitors. */
function landmark(tile: Tile) {
  const colours: Record<Land, string> = { wood: '#bcd9a6', town: '#f6d9a0', lake: '#8ec9dc' }
  const patches = tile.patches().map((patch) => {
    const [x, y] = tile.put(patch.centre).split(' ')
    // The hill is drawn in pixels around the centre of the wood, so it keeps its size at every
    // zoom.
    const hill = `<path transform="translate(${x} ${y})" fill="#6fa86b" d="M-16 8L-5-11 2 0 7-8 17 8z"/>`
    return `<path d="${tile.outline(patch)}" fill="${colours[patch.land]}"/>${patch.land === 'wood' ? hill : ''}`
  })
  const roads = tile.zoom < 12 ? [] : highways.map((road) => tile.stroke(tile.course(road), '#e8a95f', road.wide, 2))
  return `<rect width="256" height="256" fill="#f4efd8"/>${patches.join('')}${tile.stroke(tile.course(river), '#8ec9dc', river.wide * 2, 4)}${roads.join('')}
<g font-family="PingFang SC,Microsoft YaHei,Noto Sans CJK SC,sans-serif" font-size="13" font-weight="700" fill="#7a4a1c" stroke="#fffaf0" stroke-width="3" paint-order="stroke" text-anchor="middle">${tile.names()}</g>`
}

/**
 * The keys are the style names `drawTile` accepts.
 */
const styles: Record<string, (tile: Tile) => string> = { satellite, street, landmark }

/**
 * An unknown style is drawn as `street`. Each call makes its own `Tile`, so the kept patches last
 * for one picture only. Shapes reaching past the edges are cut by the 256 by 256 view box.
 */
export function drawTile(style: string, zoom: number, column: number, row: number) {
  const body = (styles[style] ?? street)(new Tile(zoom, column, row))
  return `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="0 0 256 256">${body}</svg>`
}
