/*
 * Holds the drawings behind the picture kinds and composes them into scenes. Most motifs are
 * constant strings built once when the module loads, drawn around an origin of their own; a scene
 * puts them in place with at, over a ground made by landscape, still or onLeaf. What varies
 * between seeds comes from the Random passed in, and the order of its calls decides the outcome.
 * Fragments are painted in the order they are joined, so things in front come last. A scene
 * returns a bare body, which its caller wraps with svg.
 */
import { at, between, choose, gradient, height, landscape, planted, type Random, repeat, width } from './draw'

/** Draws the body of a picture, 600 by 400. */
export type Scene = (random: Random) => string

/**
 * Without fill="none" the browser would fill the open curve in black. One path may hold several
 * strokes, each starting with its own M.
 */
const stem = (colour: string, path: string, size = 5) =>
  `<path d="${path}" fill="none" stroke="${colour}" stroke-width="${size}" stroke-linecap="round"/>`

const ear = repeat(7, (i) => {
  // Grains 0 to 5 form pairs, left for even and right for odd, at y -56, -68 and -80. Grain 6 has
  // side 0, so it sits upright on top at -92.
  const [side, y] = [i === 6 ? 0 : i % 2 ? 1 : -1, -56 - Math.floor(i / 2) * 12]
  return `<ellipse cx="${side * 7}" cy="${y}" rx="5" ry="9" fill="#efc05a" transform="rotate(${side * 24} 0 ${y})"/>`
})

/**
 * Plants stand with their foot at about the origin and grow towards negative y. planted counts on
 * this: it puts the origin on a row's ground line and scales from there, so a plant drawn around
 * its middle would sink into the soil.
 */
export const plants = {
  /** The region's purple-stemmed crop. */
  sprout:
    stem('#7a4a9e', 'M0 0C2-22-3-38 0-58') +
    stem('#9163b5', 'M0-14C-8-26-16-30-20-42M0-20C8-32 16-36 20-48', 3.5) +
    ear +
    '<path fill="#6bb673" d="M-19-38C-36-40-40-58-30-68-16-64-12-50-19-38zM19-44C36-46 40-64 30-74 16-70 12-56 19-44z"/>',
  rice:
    stem('#8aa648', 'M0 0C0-30-6-50-16-66M0 0C0-34 4-54 14-72M0 0V-60', 3) +
    '<path fill="#e9bd55" d="M-16-66c-10-4-16 6-14 18 8 2 16-8 14-18zM14-72c10-4 18 6 16 18-9 2-17-8-16-18zM0-60c-7 4-7 18 0 24 7-6 7-20 0-24z"/>',
  tea: '<path fill="#2f7d52" d="M-34 0C-38-26-20-44 0-44S38-26 34 0z"/><path fill="#57a86c" d="M-26-22C-20-42 20-42 26-22 10-32-10-32-26-22z"/><path fill="#8fce8a" d="M-4-44c-2-10 0-14 4-18 4 4 6 8 4 18z"/>',
  /** A tall weed with yellow plumes. */
  goldenrod:
    stem('#6d8f3a', 'M0 0C3-30-2-60 0-92', 4) +
    stem('#e7b52c', 'M0-96C-10-92-20-86-30-72M0-84C10-82 20-76 30-62M0-72C-10-70-18-64-26-52', 8) +
    '<path fill="#e7b52c" d="M-7-90C-8-104-4-112 0-116 4-112 8-104 7-90z"/><path fill="#5d8f45" d="M0-16C-12-18-22-28-26-40-12-38-2-30 0-16zM0-30C12-32 20-40 24-52 10-50 2-42 0-30z"/>',
  /** Floats on water and flowers in violet. */
  hyacinth:
    '<path fill="#3f8f57" d="M-4 2C-34 8-46-10-36-24-16-26-4-14-4 2zM4 2C34 8 46-10 36-24 16-26 4-14 4 2z"/><path fill="#5dab68" d="M-14 4C-20-22-8-32 0-32S20-22 14 4z"/><g fill="#a98bd6"><circle cx="-7" cy="-38" r="7"/><circle cx="7" cy="-40" r="7"/><circle cx="0" cy="-50" r="7"/></g><circle cx="0" cy="-42" r="3" fill="#f0d25a"/>',
  vegetable:
    '<path fill="#3f9160" d="M-30 0C-44-16-36-36-18-34-14-48 14-48 18-34 36-36 44-16 30 0z"/><path fill="#79c07c" d="M-18-2C-26-18-12-32 0-32S26-18 18-2z"/><path fill="#c6e6ac" d="M-8-2C-10-14-4-22 0-22S10-14 8-2z"/>',
}

/**
 * The leaf starts at x, y and runs 84 units along its own axis before scaling. Turn is in degrees,
 * and negative values lift the tip. The midrib repeats the same transform so that it stays on the
 * blade.
 */
const leaf = (x: number, y: number, turn: number, fill = '#4f9d5d', size = 1) =>
  `<path transform="translate(${x} ${y}) rotate(${turn}) scale(${size})" fill="${fill}" d="M0 0C18-26 58-26 84 0 58 22 18 22 0 0z"/><path transform="translate(${x} ${y}) rotate(${turn}) scale(${size})" d="M4 0H76" stroke="#fff" stroke-opacity=".35" stroke-width="2"/>`

/** A quiet ground for things seen from near. */
function still(random: Random) {
  // This choice takes the first number of the scene and the pale circle the second. The table top
  // covers y 322 to 400, so objects placed on this ground should have their base there.
  const [light, deep] = choose(random, [
    ['#f3f8e8', '#cfe6cf'],
    ['#fdf4e3', '#f2dcb8'],
    ['#eef5f8', '#c9e0e6'],
  ] as const)
  return `<defs>${gradient('back', [light, deep])}</defs><rect width="${width}" height="${height}" fill="url(#back)"/><circle cx="${between(random, 90, 510)}" cy="120" r="150" fill="#fff" opacity=".35"/><path fill="#d9b98c" d="M0 322H600V400H0z"/><path fill="#c9a676" d="M0 322H600V331H0zM0 366H600V369H0z"/>`
}

/**
 * The origin is in the middle of the rim, and the body hangs down to y 84. It is opaque, so it
 * hides whatever is painted before it below the rim.
 */
const basket =
  '<path fill="#b98546" d="M-120 0H120L100 84H-100z"/><path stroke="#9c6c34" stroke-width="5" d="M-114 24H114M-109 46H109M-104 66H104M-70 0L-60 84M-20 0L-17 84M20 0L17 84M70 0L60 84"/><rect x="-128" y="-8" width="256" height="18" rx="9" fill="#cf9a58"/>'

/**
 * Twelve fruits in rows of five, four and three, listed from the bottom up so that higher ones
 * overlap lower ones. Each takes one random number for a scale between 0.95 and 1.09, which keeps
 * the pile from looking stamped.
 */
const heap = (fruit: string, random: Random) =>
  [
    [-84, -18],
    [-42, -22],
    [0, -20],
    [42, -22],
    [84, -18],
    [-62, -52],
    [-20, -56],
    [22, -56],
    [64, -52],
    [-36, -86],
    [4, -90],
    [42, -84],
  ]
    .map(([x, y]) => at(x, y, 0.95 + random() * 0.14, fruit))
    .join('')

/**
 * Takes the fruit now and gives back a scene that can be drawn with any seed. The heap comes
 * before the basket, whose front then covers the lowest fruits. The basket's bottom lands at 262 +
 * 84 * 1.12, about 356, which is on the table.
 */
const inBasket =
  (fruit: string): Scene =>
  (random) =>
    still(random) +
    leaf(70, 300, -28, '#7dbb7f', 1.2) +
    leaf(452, 290, 18, '#62a86c', 1.1) +
    at(300, 262, 1.12, heap(fruit, random) + basket)

/**
 * Unlike plants, fruits are centred on the origin and reach roughly 30 units each way, so they
 * overlap at the heap's spacing of about 42. The vegetable is a plant with its foot at the origin,
 * hence the move down by 22 and the smaller scale.
 */
const fruits = {
  apple:
    '<path fill="#d94b3f" stroke="#b5372d" stroke-width="2.5" d="M0-18C-10-26-30-20-28 2-26 20-12 30 0 25 12 30 26 20 28 2 30-20 10-26 0-18z"/><path fill="#ec8274" d="M-19-8C-18-15-12-17-7-16-14-12-17-7-17 0z"/><path fill="none" stroke="#7a5232" stroke-width="3" stroke-linecap="round" d="M0-17C0-24 2-28 5-31"/><path fill="#3f8f57" d="M4-25c7-7 15-7 20-3-5 6-13 8-20 3z"/>',
  lemon:
    '<path fill="#f4cf3f" stroke="#d9ae22" stroke-width="2.5" d="M-33 2C-28-2-27-4-24-9-14-25 14-25 24-9 27-4 28-2 33 2 28 5 27 8 24 12 14 27-14 27-24 12-27 8-28 5-33 2z"/><path fill="#fae58a" d="M-18-6C-12-15 0-17 8-15-3-12-10-8-15 0z"/>',
  pear: '<path fill="#dcc65a" stroke="#b9a23a" stroke-width="2.5" d="M0-27C-10-27-11-16-14-8-18 0-27 4-25 15-22 30 22 30 25 15 27 4 18 0 14-8 11-16 10-27 0-27z"/><path fill="#efe09a" d="M-15 6C-12 0-8-3-6-10-3-3-9 4-12 12z"/><path fill="none" stroke="#7a5232" stroke-width="3" stroke-linecap="round" d="M0-27C0-32 2-35 5-37"/>',
  aubergine:
    '<path fill="#5d3b8a" stroke="#432a66" stroke-width="2.5" d="M12-24C24-16 30 8 17 21 4 33-22 29-26 12-29-3-9-4-2-13 2-19 5-26 12-24z"/><path fill="#8c6bb8" d="M-17 10C-14 3-6 3 0-3-2 5-10 7-13 16z"/><path fill="#4f9d5d" d="M0-15C2-24 10-32 20-31L27-38 30-34 24-27C27-21 25-15 21-11 18-16 14-19 11-18 7-18 3-17 0-15z"/>',
  chilli:
    '<path fill="#cf3a2e" stroke="#a52a20" stroke-width="2" d="M-24-18C-14-24-4-20 0-11 6 3 16 14 32 19 13 25-7 18-16 4-21-3-25-10-24-18z"/><path fill="#ec8274" d="M-16-14C-9-14-7-8-4-2-10-4-14-8-16-14z"/><path fill="#3f8f57" d="M-28-14C-27-24-16-27-7-20L-16-18zM-20-22L-31-33-27-36-16-24z"/>',
  tomato:
    '<circle r="27" fill="#e2553f" stroke="#c03f2c" stroke-width="2.5"/><path fill="#f0806a" d="M-16-12A20 20 0 0 1 4-21 26 26 0 0 0-16-12z"/><path fill="#3f8f57" d="M0-22l5-10 4 9 11-3-7 9 8 6-12-1-9 5-9-5-12 1 8-6-7-9 11 3 4-9z"/>',
  vegetable: at(0, 22, 0.8, plants.vegetable),
}

/**
 * The origin is at the neck and the feet are at y 102, so the ground line is y + 102 * size:
 * placed at 262 with size 1.25, a person stands at about 390. A hat colour of "none" leaves the
 * head bare for packer to dress.
 */
const person = (coat: string, hat: string) =>
  `<path fill="#47586b" d="M-15 60h13v42h-13zM2 60h13v42H2z"/><path fill="${coat}" d="M-24 66C-26 26-20 8 0 8S26 26 24 66z"/><path fill="#f3c9a5" d="M-6-2h12v14H-6z"/><circle cy="-14" r="16" fill="#f7d3b2"/><path fill="${hat}" d="M-34-18C-20-24-14-40 0-42 14-40 20-24 34-18 14-12-14-12-34-18z"/>`

/**
 * Centred on the hub, so a vehicle has to place it one radius above the ground.
 */
const wheel = (r: number) =>
  `<circle r="${r}" fill="#3a4650"/><circle r="${r * 0.58}" fill="#e9b348"/><circle r="${r * 0.22}" fill="#3a4650"/>`

/** A tied bunch of the region's crop. */
const bunch =
  repeat(
    9,
    (i) =>
      `<path fill="none" stroke="${i % 2 ? '#8a58ae' : '#74459c'}" stroke-width="13" stroke-linecap="round" d="M${-36 + i * 9} 84C${-36 + i * 9} 20 ${-70 + i * 17.5} 0 ${-96 + i * 24}-70"/>`,
  ) +
  repeat(9, (i) => {
    // Spreads nine leaves as a fan over the tips of the stems, with x from -96 to 96 and a turn
    // from -46 to 46 degrees. The sine lifts the middle: the outer leaves sit at y -62, and leaf 4
    // at x 0, y -80, upright.
    const [x, y, turn] = [-96 + i * 24, -62 - 18 * Math.sin((i / 8) * Math.PI), -46 + i * 11.5]
    // The blade begins 12 units below its own origin, so that it overlaps the end of the stem. The
    // x and turn formulas must keep step with the stem tips above, which use the same 24 unit
    // spacing.
    return `<g transform="translate(${x} ${y.toFixed(0)}) rotate(${turn})"><path fill="${i % 2 ? '#4f9d5d' : '#68b472'}" d="M0 12C-34-6-30-56 0-84 30-56 34-6 0 12z"/><path stroke="#dff0d8" stroke-opacity=".6" stroke-width="2.5" d="M0 6V-66"/></g>`
  }) +
  '<path fill="#d9a441" d="M-44 34C-16 44 16 44 44 34V52C16 62-16 62-44 52z"/><path fill="#c28c2e" d="M-8 42h16v14H-8z"/>'

/**
 * Wheels are painted after the body, to lie over it. Their centres and radii are matched so that
 * both touch one ground line: 4 + 48 and 22 + 30 both give 52 for the tractor, 14 + 23 gives 37
 * for the truck. The drone has no ground line; its origin is near the hull and its spray reaches
 * down to y 150.
 */
const vehicles = {
  tractor:
    `<path fill="#d9513c" d="M-10-76H84L98-44V-6H-10z"/><path fill="#b83f2e" d="M-10-30H98v24H-10z"/><path fill="#d9513c" d="M-96-20V-66H-10V0H-70z"/><path fill="#cfe8f0" stroke="#d9513c" stroke-width="8" d="M-84-66L-74-132H-14V-66z"/><rect x="-92" y="-142" width="88" height="12" rx="5" fill="#9c3223"/><path stroke="#47525c" stroke-width="8" d="M62-76v-36"/>` +
    at(-58, 4, 1, wheel(48)) +
    at(74, 22, 1, wheel(30)),
  truck:
    `<rect x="-150" y="-108" width="190" height="110" rx="8" fill="#f7fafb"/><rect x="-150" y="-56" width="190" height="16" fill="#3f9a69"/><path fill="#3f9a69" d="M48-78H102L134-36V2H48z"/><path fill="#cfe8f0" d="M64-66H98L116-36H64z"/><path fill="#47525c" d="M-150 0H134v12H-150z"/>` +
    at(-92, 14, 1, wheel(23)) +
    at(88, 14, 1, wheel(23)),
  drone:
    '<path fill="none" stroke="#47525c" stroke-width="9" stroke-linecap="round" d="M-104-24L0 0 104-24M-70 22L0 4 70 22"/><rect x="-36" y="-18" width="72" height="44" rx="14" fill="#f2f6f7" stroke="#b9c6cc" stroke-width="3"/><rect x="-24" y="20" width="48" height="24" rx="6" fill="#4fa3d1"/><g fill="#7d8a93" opacity=".65"><ellipse cx="-104" cy="-32" rx="52" ry="6"/><ellipse cx="104" cy="-32" rx="52" ry="6"/><ellipse cx="-70" cy="14" rx="42" ry="5"/><ellipse cx="70" cy="14" rx="42" ry="5"/></g><path fill="#fff" opacity=".45" d="M-22 46L-90 150H90L22 46z"/>',
}

/**
 * The origin is the foot of the trunk and the crown ends 82 units above it, so y is the ground
 * line at any size.
 */
const tree = (x: number, y: number, size: number) =>
  at(
    x,
    y,
    size,
    '<path fill="#8a6242" d="M-4-30h8V0h-8z"/><circle cx="-14" cy="-42" r="20" fill="#4f9d5d"/><circle cx="14" cy="-44" r="20" fill="#5dab68"/><circle cy="-60" r="22" fill="#6bb673"/>',
  )

/**
 * Fills a grid row by row. The pair w, h is the distance from one pane to the next; the glass
 * takes 62% and 58% of it and the rest is wall. With five columns and a pitch of 37 by 42, index 7
 * is column 2, row 1, at x 74, y 42.
 */
const windows = (columns: number, lines: number, [w, h]: [number, number], fill = '#cfe8f0') =>
  repeat(
    columns * lines,
    (index) =>
      `<rect x="${(index % columns) * w}" y="${Math.floor(index / columns) * h}" width="${w * 0.62}" height="${h * 0.58}" rx="2" fill="${fill}"/>`,
  )

/**
 * Stands on y 0 and is 124 high. The two windows are grids of a single pane, where the pitch of 40
 * serves just to set a glass of 24.8 by 23.2.
 */
const house = (roof: string) =>
  `<path fill="#fdfbf5" d="M-70-74H70V0H-70z"/><path fill="${roof}" d="M-88-70C-50-84-30-112 0-124 30-112 50-84 88-70L80-62H-80z"/><path fill="#8a6242" d="M-14-42h28V0h-28z"/><g transform="translate(-54 -54)">${windows(1, 1, [40, 40])}</g><g transform="translate(30 -54)">${windows(1, 1, [40, 40])}</g>`

/**
 * The film is partly transparent, so the hills show through it. The row of plants is painted last
 * and stays in full colour.
 */
const greenhouse =
  '<path fill="#fff" fill-opacity=".72" stroke="#8fb7b0" stroke-width="4" d="M-120 0V-46C-120-92-60-112 0-112S120-92 120-46V0z"/><path fill="none" stroke="#8fb7b0" stroke-width="3" d="M-60 0V-104M0 0V-112M60 0V-104M-120-46H120"/><path fill="#5fae6e" d="M-110 0c4-18 18-18 22 0 4-22 20-22 24 0 4-18 18-18 22 0 4-22 20-22 24 0 4-18 18-18 22 0 4-22 20-22 24 0 4-18 18-18 22 0 4-22 20-22 24 0 4-18 18-18 22 0z"/>'

/**
 * Six awning strips of 34 units run from -102 to 102, starting with the given colour and
 * alternating with cream. The goods come after the counter, so they seem to lie on its front edge.
 * The posts end at y 30, which is the ground line.
 */
const stall = (awning: string, goods: string) =>
  `<path fill="#a97c50" d="M-84-90h7V30h-7zM77-90h7V30h-7z"/><path fill="#c9986a" d="M-92-22H92V30H-92z"/>${repeat(6, (i) => `<path fill="${i % 2 ? '#fff8ea' : awning}" d="M${-102 + i * 34}-112h34l4 34a19 19 0 0 1-38 0z"/>`)}${repeat(5, (i) => `<circle cx="${-68 + i * 34}" cy="-30" r="15" fill="${goods}"/>`)}`

/**
 * Looks to the right. The origin is at the belly and the hooves are at y 38, so at size 1.05 and y
 * 320 the cow stands at about 360.
 */
const cow =
  '<path fill="#fff" d="M-70-60H50C66-60 70-44 70-30V0H-70z"/><path fill="#5b4a42" d="M-40-60h34c4 22-22 34-34 20zM20-30c18-8 34 6 28 22H14z"/><path fill="#f4ece4" d="M-66 0h14v38h-14zM-34 0h14v38h-14zM28 0h14v38H28zM52 0h14v38H52z"/><path fill="#fff" d="M62-84h34c10 0 14 30 6 40H70z"/><path fill="#f0b8a8" d="M86-58h20v16H88z"/><circle cx="84" cy="-68" r="3.5" fill="#3a3230"/><path fill="#5b4a42" d="M58-84l-12-8 4 14zM98-84l12-8-4 14z"/>'

const sheep =
  '<path fill="#5b4a42" d="M-26 0h7v24h-7zM-8 0h7v24h-7zM12 0h7v24h-7zM26 0h7v24h-7z"/><g fill="#fffaf0"><circle cx="-24" cy="-14" r="20"/><circle cx="0" cy="-24" r="22"/><circle cx="24" cy="-14" r="20"/><circle cy="-4" r="20"/></g><ellipse cx="44" cy="-28" rx="13" ry="16" fill="#5b4a42"/>'

/**
 * Stands on y 0, as the bag and the bottle below do, so the y given to at is the height of the
 * table where it is put.
 */
const jar =
  '<rect x="-50" y="-128" width="100" height="22" rx="6" fill="#b5473a"/><path fill="#fff" fill-opacity=".85" d="M-46-106H46C62-92 62-80 62-60V0H-62V-60C-62-80-62-92-46-106z"/><path fill="#8f9d3c" d="M-54-70H54V-8H-54z"/><path fill="#b9c46a" d="M-44-62l30 10-26 12zM4-60l34 8-30 14zM-30-30l32 8-34 8zM16-30l26 8-28 8z"/><rect x="-40" y="-60" width="80" height="40" rx="4" fill="#fff8ea"/><path fill="#7a4a9e" d="M-4-24V-44h8v20z"/><path fill="#4f9d5d" d="M0-42c-12-4-12-14 0-16 12 2 12 12 0 16z"/>'

const bag =
  '<path fill="#f5ead2" d="M-66-140C-72-80-72-40-64 0H64C72-40 72-80 66-140L40-150H-40z"/><path fill="#3f9a69" d="M-69-100H69V-46H-69z"/><path fill="#fff" d="M0-94C-16-84-14-64 0-54 14-64 16-84 0-94z"/><path stroke="#d9c49c" stroke-width="4" d="M-56-132H56"/>'

const bottle =
  '<rect x="-16" y="-150" width="32" height="24" rx="4" fill="#3d6a9e"/><path fill="#f6fafb" d="M-14-126H14C40-114 44-96 44-80V0H-44V-80C-44-96-40-114-14-126z"/><path fill="#5fae6e" d="M-44-78H44V-22H-44z"/><path fill="#fff" d="M-22-62h44v6h-44zM-22-48h30v6h-30z"/>'

const caterpillar =
  '<g fill="#9cc455"><circle cx="-64" r="21"/><circle cx="-36" cy="-12" r="22"/><circle cx="-6" cy="-16" r="23"/><circle cx="26" cy="-10" r="23"/></g><circle cx="60" cy="-6" r="25" fill="#84ad42"/><circle cx="68" cy="-12" r="4.5" fill="#2f3a1c"/><path stroke="#5d7a2c" stroke-width="4" d="M56-30l-6-16M70-30l8-14"/>'

/**
 * The legs go first, so the body covers their inner ends. The centre is the origin, which lets it
 * be placed in the middle of the leaf.
 */
const ladybird =
  '<circle cx="-44" r="17" fill="#2f2a2a"/><path stroke="#2f2a2a" stroke-width="5" stroke-linecap="round" d="M-52-12l-12-12M-52 12l-12 12M-14-38l-8-16M14-38l8-16M-14 38l-8 16M14 38l8 16"/><ellipse rx="46" ry="39" fill="#d9402f"/><path stroke="#2f2a2a" stroke-width="4" d="M-46 0H46"/><g fill="#2f2a2a"><circle cx="-18" cy="-19" r="7"/><circle cx="16" cy="-18" r="7"/><circle cx="-18" cy="19" r="7"/><circle cx="16" cy="18" r="7"/></g>'

const locust =
  '<path fill="none" stroke="#6d7f2c" stroke-width="7" stroke-linecap="round" stroke-linejoin="round" d="M12 4L44-52 74 34M-30 14L-40 36M-8 16L-12 38"/><path fill="#93a845" d="M-66-8C-66-26-44-28-34-20L86-8C90-2 86 4 78 6L-34 16C-54 18-66 8-66-8z"/><path fill="#b9a565" d="M-30-20L96-14C98-8 92-4 84-4L-26 0z"/><circle cx="-54" cy="-10" r="5" fill="#2f3a1c"/><path fill="none" stroke="#6d7f2c" stroke-width="3" d="M-60-22C-70-36-82-40-92-38"/>'

/**
 * Centred on the origin, because the moths scene turns it by a random angle; an offset drawing
 * would swing away from its place.
 */
const moth =
  '<path fill="#c9ab78" d="M0-26C30-18 50 20 44 44 26 50 8 40 0 22-8 40-26 50-44 44-50 20-30-18 0-26z"/><path fill="none" stroke="#8f7448" stroke-width="4" d="M-32 18C-22 22-12 18-6 8M32 18C22 22 12 18 6 8"/><path fill="#8f7448" d="M-6-30H6V26C4 34-4 34-6 26z"/><path fill="none" stroke="#8f7448" stroke-width="3" d="M-3-30L-14-46M3-30L14-46"/>'

/** A sucking insect, one of many. */
const aphid =
  '<path stroke="#55702e" stroke-width="2.5" d="M-6-8l-5-8M4-8l3-9M-6 8l-5 8M4 8l3 9"/><ellipse rx="15" ry="10" fill="#b5cf62"/><circle cx="-13" r="6" fill="#8fae42"/>'

/** A snail of the paddies, and its pink eggs on a stalk. */
const snail =
  '<path fill="#e3c58c" d="M-96 40C-104 20-84 6-66 14L60 20C90 24 104 36 112 44H-84z"/><path stroke="#e3c58c" stroke-width="7" stroke-linecap="round" d="M-84 16l-14-28M-70 14l-2-30"/><circle cx="10" cy="-20" r="56" fill="#a8742f"/><path fill="none" stroke="#7a5120" stroke-width="7" stroke-linecap="round" d="M-42 4C-22 34 44 30 48-14 50-50 2-60-14-32-24-12-2 6 14-8 20-16 14-26 6-24"/>'

/**
 * Eggs lie 7 units apart with a radius of 8, so they overlap into one cluster 91 units long from
 * first centre to last. Odd ones go right and even ones left, and the remainder by three adds a
 * small shift: x is -6, 10, -2 for the first three. One in three is darker.
 */
const eggs = repeat(
  14,
  (i) => `<circle cx="${(i % 2 ? 8 : -6) + (i % 3) * 2}" cy="${i * 7}" r="8" fill="${i % 3 ? '#ee8fa6' : '#e2708c'}"/>`,
)

/**
 * Also centred, for the same reason: the ants scene rotates it around the origin.
 */
const ant =
  '<path fill="none" stroke="#7a2f1c" stroke-width="4" stroke-linecap="round" stroke-linejoin="round" d="M-8-6L-20-24-30-26M0-6L4-26-4-34M8-6L24-22 34-22M-8 6L-20 24-30 26M0 6L4 26-4 34M8 6L24 22 34 22M-34-8l-14-12M-34 8l-14 12"/><ellipse cx="-28" rx="13" ry="11" fill="#b5472a"/><ellipse rx="13" ry="8" fill="#c65a35"/><ellipse cx="30" rx="21" ry="14" fill="#8a331d"/>'

/**
 * Four heads at x -45, -15, 15 and 45 are painted before the box, which hides their lower parts.
 * The box ends at y 46, which the workshop uses to rest it on the belt.
 */
const crate = (colour: string) =>
  repeat(4, (i) => at(-45 + i * 30, 0, 0.62, plants.vegetable)) +
  `<path fill="${colour}" d="M-72-8H72L64 46H-64z"/><path stroke="#fff" stroke-opacity=".45" stroke-width="5" d="M-62 10H62M-60 26H60"/>`

/** Packs in a white coat, with an apron and a cap. */
const packer =
  person('#fdfefe', 'none') +
  '<path fill="#6fb3c8" d="M-18-13A18 18 0 0 1 18-13zM-14 24H14V66H-14z"/><path stroke="#6fb3c8" stroke-width="3" d="M-9 10V24M9 10V24"/>'

/** Seen from near, on one large leaf. */
const onLeaf =
  (draw: (random: Random) => string, fill = '#4f9d5d'): Scene =>
  (random) =>
    `<defs>${gradient('back', ['#e8f4dc', '#bfe0b8'])}</defs><rect width="600" height="400" fill="url(#back)"/>` +
    leaf(30, 300, -14, fill, 6.4) +
    draw(random)

/** So many of one thing, here and there on the leaf, each turned its own way. */
const strewn = (random: Random, count: number, draw: (index: number) => string) =>
  repeat(count, (i) => {
    // Moves evenly along the leaf: nine things start at x 130 and advance by about 38, so the last
    // is near 432.
    const x = 130 + (i * 340) / count
    // The slope of -0.25 follows the leaf's turn of -14 degrees. The sine narrows the scatter
    // towards both ends, as the leaf itself narrows: of nine things the first may stray about 22
    // units and the middle one the full 70. Using i + 1 over count + 1 keeps the factor above zero
    // at the ends.
    const y = 272 - x * 0.25 + between(random, -70, 70) * Math.sin(((i + 1) / (count + 1)) * Math.PI)
    // The angle is drawn after the offset in y, and changing that order would change existing
    // pictures. What draw returns should be centred on the origin, because it is turned there.
    return `<g transform="translate(${x.toFixed(0)} ${y.toFixed(0)}) rotate(${between(random, 0, 360)})">${draw(i)}</g>`
  })

/**
 * The things are finished strings, so they stay the same for each seed and just the landscape
 * behind them varies. A scene that needs random positions has to be written as a function of its
 * own.
 */
const onField =
  (...things: string[]): Scene =>
  (random) =>
    landscape(random) + things.join('')

/**
 * The keys are the kinds that drawPicture and the posters ask for. Both fall back on field for an
 * unknown kind, so that entry has to stay. drawPicture may mirror a scene from left to right, so
 * lettering does not belong in one; the caption is added after the mirroring.
 */
export const scenes: Record<string, Scene> = {
  // The soil colour adds a bed under each row, which scales with the plants. The gap is scaled
  // too, so 74 means about 25 units at the back and 88 in front.
  sprout: (random) => landscape(random) + planted(plants.sprout, { gap: 74, soil: '#8a6a4d' }),
  // The second bunch gets a hand-written group because at can move and scale but not turn. It is
  // painted last and leans by 12 degrees in front of the first.
  bunch: (random) =>
    still(random) +
    at(208, 238, 1.2, bunch) +
    `<g transform="translate(440 292) rotate(12)">${at(0, 0, 0.85, bunch)}</g>`,
  rice: (random) => landscape(random) + planted(plants.rice, { gap: 52 }),
  tea: (random) => landscape(random) + planted(plants.tea, { gap: 66 }),
  vegetable: (random) => landscape(random) + planted(plants.vegetable, { gap: 86, soil: '#8a6a4d' }),
  // Fifteen furrows start 6 units apart near the horizon and end 120 apart at the foot, from x
  // -560 to 1120, which gives the depth. The outer ones leave the picture on purpose, so that the
  // corners are filled as well.
  field: (random) =>
    landscape(random) +
    repeat(
      15,
      (i) =>
        `<path d="M${255 + i * 6} 232L${-560 + i * 120} 400" stroke="#f4f9d9" stroke-opacity=".5" stroke-width="4"/>`,
    ) +
    tree(70, 262, 1) +
    tree(524, 252, 0.8) +
    at(432, 250, 0.42, house('#b0604c')),
  // Two small houses stand far off and the large one is painted last, in front of them. The lower
  // y and the larger size go together to give the distance.
  greenhouse: (random) =>
    landscape(random) + at(150, 268, 0.7, greenhouse) + at(432, 262, 0.64, greenhouse) + at(300, 372, 1.45, greenhouse),
  apple: inBasket(fruits.apple),
  lemon: inBasket(fruits.lemon),
  pear: inBasket(fruits.pear),
  tomato: inBasket(fruits.tomato),
  aubergine: inBasket(fruits.aubergine),
  chilli: inBasket(fruits.chilli),
  basket: inBasket(fruits.vegetable),
  livestock: onField(tree(60, 262, 1), at(220, 320, 1.05, cow), at(470, 348, 0.95, sheep), at(390, 290, 0.6, sheep)),
  // The furrows move apart with the square of the index, from y 262 to about 384, and thicken from
  // 5 to 17. The wheels touch down at 320 + 52 * 1.25 = 385, on the last furrow.
  tractor: (random) =>
    landscape(random) +
    repeat(
      7,
      (i) =>
        `<path stroke="#8a6a4d" stroke-opacity=".55" stroke-width="${5 + i * 2}" d="M0 ${262 + i * i * 3.4}H600"/>`,
    ) +
    at(between(random, 250, 350), 320, 1.25, vehicles.tractor),
  // The horizon is lowered to 250 and the rows start at 272 to leave sky for the drone. Its spray
  // ends at 124 + 150 * 1.1 = 289, level with the second row of plants.
  drone: (random) =>
    landscape(random, 250) +
    planted(plants.vegetable, { from: 272, gap: 86 }) +
    at(between(random, 250, 350), 124, 1.1, vehicles.drone),
  truck: onField(
    tree(540, 262, 1.1),
    '<path fill="#8b949b" d="M0 318H600V400H0z"/><path stroke="#fff" stroke-width="6" stroke-dasharray="46 30" d="M0 366H600"/>',
    at(290, 316, 1.35, vehicles.truck),
  ),
  // The two ranges for x are kept apart: with hats about 42 units to either side, the left person
  // ends by 273 and the right one begins at 319 or later, so they cannot overlap.
  people: (random) =>
    landscape(random) +
    planted(plants.sprout, { gap: 90 }) +
    at(between(random, 180, 230), 262, 1.25, person(choose(random, ['#4a86b8', '#d9784a']), '#e9c777')) +
    at(between(random, 360, 410), 270, 1.2, person('#e9a94b', '#f0d48a')),
  // The window grids have to fit the walls: five columns of 37 from x 140 end at about 311, inside
  // the wall that ends at 330. One colour is chosen for both roof bands, since they are a single
  // path.
  building: (random) =>
    landscape(random) +
    `<path fill="#f9fbfa" d="M120 130H330V330H120z"/><path fill="#e6efec" d="M330 180H490V330H330z"/><path fill="${choose(random, ['#3f9a69', '#4a86b8', '#7a4a9e'])}" d="M112 118H338V138H112zM330 170H498V186H330z"/>` +
    at(140, 156, 1, windows(5, 4, [37, 42])) +
    at(350, 204, 1, windows(4, 3, [35, 42])) +
    '<path fill="#b7c9c2" d="M0 330H600V400H0z"/>' +
    tree(70, 336, 1.2) +
    tree(540, 336, 1.3),
  // The order makes the depth. The belt is painted after the packers and hides their legs, and the
  // crates come after the belt. A crate at y 240 ends at 286, exactly the top of the belt. The
  // rollers are dashes of length zero with round caps, which show as dots 40 units apart.
  workshop: (random) =>
    `<defs>${gradient('back', ['#f6fbfa', choose(random, ['#cfe3e6', '#d3e8da', '#ece3cf'])])}</defs><rect width="600" height="400" fill="url(#back)"/>` +
    at(24, 34, 1, windows(5, 1, [118, 170], '#c3e3ee')) +
    '<path fill="#aebcc0" d="M0 336H600V400H0z"/>' +
    at(between(random, 130, 210), 176, 1.5, packer) +
    at(between(random, 380, 460), 180, 1.45, packer) +
    '<path fill="#8797a0" d="M0 286H600V300H0z"/><path fill="#56656f" d="M0 300H600V352H0z"/><path stroke="#8797a0" stroke-width="10" stroke-linecap="round" stroke-dasharray="0 40" d="M20 326H600"/>' +
    repeat(3, (i) =>
      at(70 + i * 225 + between(random, -10, 30), 240, 1, crate(choose(random, ['#4a86b8', '#3f9a69', '#e0a03c']))),
    ),
  // The far house is always grey, while the near one picks its roof from two colours. The near one
  // is painted later and stands lower, at y 346 against 300.
  house: (random) =>
    landscape(random) +
    tree(90, 300, 1.3) +
    at(420, 300, 0.9, house('#56636b')) +
    at(240, 346, 1.5, house(choose(random, ['#b0604c', '#56636b']))) +
    tree(540, 352, 1.5),
  // The right stall is larger and its posts end lower, at about 360 against 342, so it seems
  // nearer. The person comes last, in front of both.
  market: (random) =>
    landscape(random) +
    '<path fill="#e4d9c4" d="M0 300H600V400H0z"/>' +
    at(160, 308, 1.12, stall('#d9513c', '#f19a3a')) +
    at(430, 322, 1.25, stall('#3f9a69', '#79c07c')) +
    at(300, 292, 0.75, person('#4a86b8', '#e9c777')),
  shop: (random) =>
    landscape(random) +
    '<path fill="#e4d9c4" d="M0 330H600V400H0z"/><path fill="#fdfbf5" d="M130 150H470V336H130z"/><path fill="#3f9a69" d="M118 116H482V160H118z"/><path fill="#fff" d="M276 138C262 128 266 112 286 110 290 126 286 136 276 138zM324 138C338 128 334 112 314 110 310 126 314 136 324 138zM300 142C286 132 288 112 300 106 312 112 314 132 300 142z" opacity=".95"/><path fill="#cfe8f0" d="M156 190H330V300H156z"/><path fill="#8a6242" d="M364 196H436V336H364z"/>' +
    tree(70, 344, 1.3) +
    tree(538, 344, 1.2),
  tools: (random) =>
    still(random) +
    at(
      300,
      316,
      1.3,
      '<path fill="none" stroke="#47525c" stroke-width="12" d="M-40-96V-124H40V-96"/><path fill="#d9513c" d="M-120-96H120V0H-120z"/><path fill="#b83f2e" d="M-120-60H120V-46H-120z"/><rect x="-16" y="-68" width="32" height="30" rx="4" fill="#e9b348"/>',
    ) +
    '<path fill="#8b98a1" d="M470 318l14-120a34 34 0 1 1 30 4l-14 118z"/>',
  // Both bases, 336 and 338, fall on the table top that still paints from y 322 down. The same
  // holds for the bag and the bottle, which use 340.
  jar: (random) =>
    still(random) + leaf(66, 306, -24, '#7dbb7f', 1.3) + at(230, 336, 1.4, jar) + at(410, 338, 1.05, jar),
  bag: (random) => still(random) + at(230, 340, 1.4, bag) + at(400, 340, 1.1, bag),
  bottle: (random) => still(random) + at(250, 340, 1.4, bottle) + at(380, 340, 1.1, bottle),
  caterpillar: onLeaf(
    () =>
      '<circle cx="190" cy="262" r="17" fill="#d8ecc8"/><circle cx="432" cy="182" r="13" fill="#d8ecc8"/>' +
      at(318, 196, 1.3, caterpillar),
  ),
  aphids: onLeaf((random) => strewn(random, 22, () => aphid)),
  ladybird: onLeaf((random) => strewn(random, 9, () => aphid) + at(300, 190, 1.25, ladybird)),
  locust: onLeaf(() => at(300, 190, 1.6, locust)),
  blight: onLeaf((random) =>
    strewn(random, 16, (i) => {
      // Sizes cycle through 10, 15, 20 and 25. The first spot has a yellow halo of 13 by 10 around
      // a brown core of 8 by 6; both parts scale together, so the halo always stays visible.
      const size = 10 + (i % 4) * 5
      return `<ellipse rx="${size * 1.3}" ry="${size}" fill="#d9c46a"/><ellipse rx="${size * 0.8}" ry="${size * 0.6}" fill="#8a5f36"/>`
    }),
  ),
  /** Yellow blotches that differ on both sides of the midrib. */
  greening: onLeaf(
    (random) =>
      strewn(
        random,
        13,
        (i) => `<ellipse rx="${22 + (i % 3) * 9}" ry="${12 + (i % 4) * 4}" fill="#e3d75f" opacity=".8"/>`,
      ),
    '#6f9f4a',
  ),
  // Eleven moths fill a grid of four columns, in rows of four, four and three. The random shift of
  // at most 30 across and 24 down is small against the spacing of 150 by 125, so they look
  // scattered but stay spread over the whole sheet.
  moths: (random) =>
    `<rect width="600" height="400" fill="#eef1ee"/><path stroke="#d5dcd6" stroke-width="3" d="M0 100H600M0 200H600M0 300H600M150 0V400M300 0V400M450 0V400"/>` +
    repeat(
      11,
      (i) =>
        `<g transform="translate(${70 + (i % 4) * 150 + between(random, -30, 30)} ${75 + Math.floor(i / 4) * 125 + between(random, -24, 24)}) rotate(${between(random, 0, 360)}) scale(.8)">${moth}</g>`,
    ),
  // The mud is painted after the stalks, so it covers their lower ends, and before the snail,
  // whose foot comes to about 276 + 44 * 1.35 = 335, on the mud. The eggs hang on the middle one
  // of the three stalks.
  snail: (random) =>
    `<defs>${gradient('back', ['#cfe6dc', '#8fb9a8'])}</defs><rect width="600" height="400" fill="url(#back)"/>` +
    stem(
      '#6fae5c',
      'M120 400C116 260 128 140 100 20M470 400C474 280 462 160 496 40M510 400C512 300 520 220 556 130',
      12,
    ) +
    at(472, 120, 1, eggs) +
    '<path fill="#8a6a4d" d="M0 330C160 306 420 312 600 334V400H0z"/>' +
    at(between(random, 240, 300), 276, 1.35, snail),
  // Works like the moths: twelve ants in three rows of four, 155 by 110 apart, each shifted a
  // little and turned at random. The mound and its opening are painted first, so ants can walk
  // over them.
  ants: (random) =>
    `<rect width="600" height="400" fill="#c79a6b"/><path fill="#a87a4c" d="M60 400C110 250 220 150 310 150S500 250 560 400z"/><path fill="#8f6238" d="M250 196C270 176 350 176 372 196 352 212 270 212 250 196z"/>` +
    repeat(
      12,
      (i) =>
        `<g transform="translate(${60 + (i % 4) * 155 + between(random, -30, 30)} ${110 + Math.floor(i / 4) * 110 + between(random, -28, 28)}) rotate(${between(random, 0, 360)}) scale(.85)">${ant}</g>`,
    ),
  goldenrod: (random) => landscape(random) + planted(plants.goldenrod, { gap: 66 }),
  // The water covers the open ground from about y 236 down, so it has to come between the
  // landscape and the plants. The rows start at 262 to leave a strip of clear water at the back.
  hyacinth: (random) =>
    landscape(random) +
    '<path fill="#6fb0c4" d="M0 236C200 226 420 246 600 234V400H0z"/>' +
    planted(plants.hyacinth, { from: 262, gap: 92 }),
}
