/*
 * Each entry of the exported table turns a random source, a text and a seed into one complete SVG
 * string. The random source picks colours and variants, so the order in which a function draws
 * from it is part of the result. The text carries the words, often split at "|" into a main part
 * and a second one, and passes through `escape` before it enters the markup. The seed selects a
 * ready drawing such as an icon, a weather or a scene, and an unknown seed falls back to a default
 * one.
 */
import { createRequire } from 'node:module'
import { at, choose, escape, gradient, height, landscape, planted, type Random, repeat, svg, width } from './draw'
import { plants, scenes } from './scenes'

/** Pictures that say something: banners, documents, emblems, icons. Some take their seed as a name. */
export type Sign = (random: Random, text: string, seed: string) => string

/**
 * Each pair is the two ends of a gradient; some signs take a single end as a flat colour. Order
 * matters, since `icon` can pick by number: "7" gives 7 % 6 = 1, the second pair. Empty text is
 * turned into NaN because `Number('')` would be 0 and fix the first pair; NaN finds nothing, so a
 * random pair is taken.
 */
const colours = [
  ['#43ad78', '#1f7f58'],
  ['#5b96ea', '#2e68c8'],
  ['#a77bd0', '#74459c'],
  ['#f2aa4e', '#dc7f26'],
  ['#4cb6c2', '#23838f'],
  ['#f0826a', '#d1543c'],
] as const

/** The drawing of an icon of the app's family, in the current colour. */
function icon(name: string) {
  // JSON is loaded with `require`, which keeps the parsed file in its cache, so calling this for
  // every icon does not read the file again.
  const { icons } = createRequire(import.meta.url)('@iconify-json/tabler/icons.json') as {
    icons: Record<string, { body: string }>
  }
  // An unknown name becomes the leaf, so that entry has to exist. The body is bare markup without
  // an outer svg, which is why callers wrap it in a group that sets `color`.
  return (icons[name] ?? icons.leaf).body
}

/**
 * Eight copies of one ray are turned about the centre in steps of 45 degrees, from 0 to 315.
 */
const sun =
  '<circle cx="50" cy="50" r="21" fill="#ffbf3f"/>' +
  repeat(
    8,
    (i) =>
      `<path stroke="#ffbf3f" stroke-width="6" stroke-linecap="round" transform="rotate(${i * 45} 50 50)" d="M50 12v8"/>`,
  )
const cloud = (fill: string) => `<path fill="${fill}" d="M26 72a17 17 0 0 1-2-34 25 25 0 0 1 47-5 20 20 0 0 1 5 39z"/>`
/**
 * Three slanted strokes starting at x 34, 51 and 68, just below the flat base of the cloud at y
 * 72.
 */
const drops = repeat(
  3,
  (i) => `<path stroke="#4a95e0" stroke-width="6" stroke-linecap="round" d="M${34 + i * 17} 79l-5 12"/>`,
)

/**
 * A seed must equal one of these keys exactly. Later markup paints over earlier, so the cloud of
 * 多云 has to follow the sun it partly hides. Keep 晴, because `weather` falls back to it.
 */
const weathers: Record<string, string> = {
  晴: sun,
  多云: at(18, -6, 0.8, sun) + cloud('#c9d9e6'),
  阴: cloud('#9fb0bd'),
  小雨: cloud('#a9bfd1') + drops,
  雷阵雨: cloud('#7f93a5') + '<path fill="#ffbf3f" d="M52 66L38 86h10l-5 14 18-21H50l8-13z"/>',
}

const hairs = ['#3a2f2b', '#5c4632', '#8b8f92'] as const

export const signs: Record<string, Sign> = {
  /** Its text may name one of the colours by number. */
  icon: (random, text, seed) =>
    svg(
      `<defs>${gradient('tile', colours[Number(text || NaN) % colours.length] ?? choose(random, colours))}</defs><circle cx="50" cy="50" r="50" fill="url(#tile)"/><g color="#fff">${at(24, 24, 2.17, icon(seed))}</g>`,
      [100, 100],
    ),

  // Neither the random source nor the text is used: the same seed gives the same picture each
  // time.
  weather: (_, __, seed) => svg(weathers[seed] ?? weathers.晴, [100, 100]),

  banner: (random, text) => {
    // The default detail applies only when there is no "|" at all: "A" gets it, while "A|" gives
    // an empty second line. With an empty text the veil, both lines and the bar are left out, and
    // the bare landscape remains.
    const [title, detail = '澄溪 · 紫茎禾芷'] = text.split('|')
    return svg(
      `${landscape(random, 200, [690, 360])}<g transform="translate(0 -22) scale(1.15)">${planted(plants.sprout, { gap: 78, soil: '#8a6a4d' })}</g>
${text && `<defs><linearGradient id="veil"><stop stop-color="#0f4a34" stop-opacity=".82"/><stop offset=".75" stop-color="#0f4a34" stop-opacity="0"/></linearGradient></defs><rect width="690" height="360" fill="url(#veil)"/><text x="44" y="168" font-size="50" font-weight="700" fill="#fff" letter-spacing="2">${escape(title)}</text><text x="46" y="220" font-size="25" fill="#e6f5e4">${escape(detail)}</text><path fill="#f2c14e" d="M46 94h54v7H46z"/>`}`,
      [690, 360],
    )
  },

  /** A wide tile with a name, a line and an icon, for half a row. */
  panel: (random, text, seed) => {
    const [title, detail = ''] = text.split('|')
    // Chosen once and kept, because the gradient of the circle and the pale tint of the card must
    // come from the same pair.
    const colour = choose(random, colours)
    return svg(
      `<defs>${gradient('tile', colour)}</defs><rect x="6" y="6" width="333" height="152" rx="20" fill="#fff"/><rect x="6" y="6" width="333" height="152" rx="20" fill="${colour[0]}" opacity=".14"/><circle cx="272" cy="82" r="44" fill="url(#tile)"/><g color="#fff">${at(246, 56, 2.17, icon(seed))}</g><text x="30" y="78" font-size="30" font-weight="700" fill="#1c2b25">${escape(title)}</text><text x="30" y="114" font-size="21" fill="#52635b">${escape(detail)}</text>`,
      [345, 164],
    )
  },

  /** A thing for sale: its scene, then "name|price". */
  goods: (random, text, seed) => {
    const [name, price = ''] = text.split('|')
    // The inner svg shrinks a 600 by 400 scene to 345 by 230, the same 3:2 shape, so nothing is
    // stretched or left blank. The clip rounds the corners of scene and card together; name and
    // price stand outside it, below the scene.
    return svg(
      `<defs><clipPath id="card"><rect x="6" y="6" width="333" height="328" rx="18"/></clipPath></defs><g clip-path="url(#card)"><rect width="345" height="340" fill="#f4f7f5"/><svg x="0" y="4" width="345" height="230" viewBox="0 0 600 400">${(scenes[seed] ?? scenes.field)(random)}</svg></g><text x="26" y="274" font-size="27" font-weight="600" fill="#1c2421">${escape(name)}</text><text x="26" y="314" font-size="27" font-weight="700" fill="#c8372d">${escape(price)}</text>`,
      [345, 340],
    )
  },

  /** The title of a group; what follows a "|" stands at the right end. */
  heading: (_, text) => {
    const [title, more = ''] = text.split('|')
    return svg(
      `<rect x="32" y="30" width="7" height="32" rx="3.5" fill="#1667d9"/><text x="52" y="58" font-size="34" font-weight="700" fill="#1c2421">${escape(title)}</text><text x="718" y="56" font-size="26" fill="#5a6661" text-anchor="end">${escape(more)}</text>`,
      [750, 84],
    )
  },

  // Only the desk colours vary. The bars standing for lines of writing have fixed widths: 264 - (i
  // * 37) % 50 gives 264, 227, 240 and 253, and the fifth is a short 120 like the end of a
  // paragraph.
  document: (random, text) =>
    svg(
      `<defs>${gradient(
        'desk',
        choose(random, [
          ['#dfeee6', '#b7d6c6'],
          ['#f3e6d2', '#e0c9a4'],
          ['#e0e8f4', '#bccce4'],
        ] as const),
      )}</defs><rect width="${width}" height="${height}" fill="url(#desk)"/><rect x="128" y="34" width="360" height="340" rx="6" fill="#5a6661" opacity=".18"/><rect x="120" y="26" width="360" height="340" rx="6" fill="#fffdf7"/><rect x="134" y="40" width="332" height="312" fill="none" stroke="#d8b765" stroke-width="3"/><text x="300" y="104" font-size="34" font-weight="700" fill="#a33327" text-anchor="middle" letter-spacing="4">${escape(text || '公告')}</text>${repeat(5, (i) => `<rect x="168" y="${140 + i * 30}" width="${i === 4 ? 120 : 264 - ((i * 37) % 50)}" height="8" rx="4" fill="#d9dedb"/>`)}<g fill="none" stroke="#d2402f" stroke-width="5" opacity=".82"><circle cx="402" cy="290" r="37"/></g><path fill="#d2402f" opacity=".82" d="M402 270l6 13 14 1-11 9 4 14-13-8-13 8 4-14-11-9 14-1z"/>`,
    ),

  // The text is cut to three characters before escaping; cutting afterwards could split an entity
  // such as `&amp;` in the middle.
  emblem: (random, text) =>
    svg(
      `<defs>${gradient('tile', choose(random, colours))}</defs><rect width="200" height="200" fill="#fff"/><circle cx="100" cy="100" r="92" fill="url(#tile)"/><circle cx="100" cy="100" r="80" fill="none" stroke="#fff" stroke-opacity=".55" stroke-width="3"/><g fill="#fff"><path d="M100 76C78 66 80 40 100 28 120 40 122 66 100 76zM92 84C70 88 56 74 56 56 76 54 92 64 92 84zM108 84C130 88 144 74 144 56 124 54 108 64 108 84z" opacity=".92"/></g><text x="100" y="140" font-size="42" font-weight="700" fill="#fff" text-anchor="middle">${escape(text.slice(0, 3))}</text>`,
      [200, 200],
    ),

  /** Of a "man-3" or a "woman-3". */
  portrait: (random, _, seed) => {
    // Background and coat are separate choices and may come from different pairs. Hair and hat
    // follow, so a new draw placed between them would change the later features for the same
    // random sequence.
    const [back, coat] = [choose(random, colours)[0], choose(random, colours)[1]]
    const hair = choose(random, hairs)
    // Only the start of the seed is read here; any other seed gets short hair. The long hair is
    // painted before neck and face, so it falls behind them.
    const long = seed.startsWith('woman')
    const hat = random() > 0.5
    return svg(
      `<rect width="200" height="200" fill="${back}" opacity=".32"/><path fill="${coat}" d="M26 200C28 150 60 136 100 136S172 150 174 200z"/>${long ? `<path fill="${hair}" d="M52 92C48 30 152 30 148 92L152 142H48z"/>` : ''}<path fill="#eebf98" d="M84 116h32v30a16 16 0 0 1-32 0z"/><path fill="#f8d6b6" d="M62 84C62 44 138 44 138 84 138 118 120 134 100 134S62 118 62 84z"/><path fill="${hair}" d="M58 88C52 34 92 34 104 38 144 34 146 62 142 88 136 70 124 62 100 62S66 70 58 88z"/>${hat ? '<path fill="#ecc878" d="M28 66C58 56 66 26 100 24 134 26 142 56 172 66 130 80 70 80 28 66z"/><path fill="#d3a955" d="M62 57C84 64 116 64 138 57l4 7C116 72 84 72 58 64z"/>' : ''}<g fill="#3a2f2b"><circle cx="85" cy="92" r="4"/><circle cx="115" cy="92" r="4"/></g><path fill="none" stroke="#b9684f" stroke-width="4" stroke-linecap="round" d="M90 112c6 6 14 6 20 0"/>`,
      [200, 200],
    )
  },
}
