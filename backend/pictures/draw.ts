/**
 * Builds SVG pictures as strings, varied by a seeded number source instead of Math.random. The
 * source from randomFrom is handed down through landscape and the smaller helpers, so the order in
 * which numbers are taken is part of the result: one extra draw changes what follows it for the
 * same seed. Helpers return fragments that are joined in painting order, later over earlier, and
 * svg wraps the finished body. Gradient and plant ids are fixed names, so one document should hold
 * one landscape and one planted field.
 */
export const width = 600
export const height = 400

/** Numbers from 0 to 1, always the same for the same seed. */
export type Random = () => number

/**
 * Hashes the seed into 32 bits of state, then steps and scrambles that state on each call. The
 * unsigned shift and the division by 2^32 keep the result below 1, which choose relies on to stay
 * inside its list.
 */
export function randomFrom(seed: string): Random {
  let state = 2166136261
  for (const letter of seed) state = Math.imul(state ^ letter.codePointAt(0)!, 16777619)
  return () => {
    state = (state + 0x6d2b79f5) | 0
    let mixed = Math.imul(state ^ (state >>> 15), 1 | state)
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296
  }
}

export const between = (random: Random, from: number, to: number) => Math.round(from + random() * (to - from))

export const choose = <T>(random: Random, list: readonly T[]) => list[Math.floor(random() * list.length)]

export const repeat = (count: number, draw: (index: number) => string) =>
  Array.from({ length: count }, (_, index) => draw(index)).join('')

export const at = (x: number, y: number, size: number, body: string) =>
  `<g transform="translate(${x} ${y}) scale(${Number(size.toFixed(3))})">${body}</g>`

/**
 * Spreads the colours evenly from top to bottom: three land at 0, 0.5 and 1. Pass at least two,
 * because one colour would divide zero by zero.
 */
export const gradient = (id: string, colours: readonly string[]) =>
  `<linearGradient id="${id}" x2="0" y2="1">${colours
    .map((colour, index) => `<stop offset="${index / (colours.length - 1)}" stop-color="${colour}"/>`)
    .join('')}</linearGradient>`

export const svg = (body: string, [w, h] = [width, height]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="0 0 ${w} ${h}" font-family="PingFang SC,Microsoft YaHei,Noto Sans CJK SC,sans-serif">${body}</svg>`

const skies = [
  ['#bfe2f1', '#e6f4ee', '#fbf6e2'],
  ['#cfe4f7', '#eef6f6', '#fdf2dc'],
  ['#a9d8e8', '#dcf1ea', '#f3f7df'],
  ['#f6d9bd', '#fbeedb', '#eef4e2'],
] as const

const grounds = [
  ['#9ccf95', '#5aa56c'],
  ['#a8d28c', '#639f5d'],
  ['#8cc9a0', '#4a9470'],
] as const

/** A soft ridge from edge to edge. */
function ridge(random: Random, top: number, wave: number, fill: string, w: number, h: number) {
  const step = w / 5
  const peaks = Array.from({ length: 7 }, () => top + between(random, -wave, wave))
  // A peak is the control point and the midpoint to the next peak is where the curve ends, so
  // neighbouring curves join without a kink. Six curves need seven peaks; for a width of 600 the
  // last ends at x 660, past the right edge.
  const turns = repeat(6, (i) => `Q${step * i} ${peaks[i]} ${step * (i + 0.5)} ${(peaks[i] + peaks[i + 1]) / 2}`)
  return `<path fill="${fill}" d="M0 ${peaks[0]}${turns}V${h}H0z"/>`
}

const cloud = `<path fill="#fff" d="M6 24a12 12 0 0 1 4-23 18 18 0 0 1 32 4 14 14 0 0 1 20 10 8 8 0 0 1-3 9z"/>`

/** Sky, sun, clouds and two ranges of hills above open ground. */
export function landscape(random: Random, horizon = 225, [w, h] = [width, height]) {
  const [sky, ground] = [choose(random, skies), choose(random, grounds)]
  const sun = [between(random, w * 0.12, w * 0.88), between(random, h * 0.3, h * 0.37)]
  return `<defs>${gradient('sky', sky)}${gradient('ground', ground)}</defs>
<rect width="${w}" height="${h}" fill="url(#sky)"/>
<circle cx="${sun[0]}" cy="${sun[1]}" r="${h * 0.12}" fill="#ffe6a8" opacity=".4"/><circle cx="${sun[0]}" cy="${sun[1]}" r="${h * 0.075}" fill="#ffdf94"/>
${repeat(3, () => `<g opacity=".75">${at(between(random, 0, w - 80), between(random, 14, horizon * 0.42), 0.7 + random() * 0.8, cloud)}</g>`)}
${ridge(random, horizon - 62, 30, '#c3ddd8', w, h)}${ridge(random, horizon - 32, 24, '#a3cdb8', w, h)}
${ridge(random, horizon, 8, 'url(#ground)', w, h)}`
}

/** Rows of one plant, small at the horizon and large in front. */
export function planted(plant: string, { from = 245, gap = 62, soil = '' } = {}) {
  // Six rows from back to front: size grows from 0.34 to 1.19 and, with from at 245, y goes from
  // 245 to 415. Odd rows move left by half a step, which the one extra plant per row makes up for
  // at the right edge.
  const lines = [0, 1, 2, 3, 4, 5]
  return `<defs><g id="plant">${plant}</g></defs>${lines
    .map((line) => {
      const size = 0.34 + line * 0.17
      const y = from + line * line * 4.4 + line * 12
      const step = gap * size
      const shift = (line % 2) * step * 0.5
      const bed = soil && `<path stroke="${soil}" stroke-width="${9 * size}" d="M0 ${y}H${width}"/>`
      return (
        bed +
        repeat(
          Math.ceil(width / step) + 1,
          (i) =>
            `<use href="#plant" transform="translate(${(i * step - shift).toFixed(1)} ${y.toFixed(1)}) scale(${size.toFixed(2)})"/>`,
        )
      )
    })
    .join('')}`
}

/** The caption of a picture, on a soft band at its foot; in its middle, which square tiles show too. */
export const label = (text: string) =>
  text &&
  `<defs><linearGradient id="band" x2="0" y2="1"><stop stop-color="#123524" stop-opacity="0"/><stop offset="1" stop-color="#123524" stop-opacity=".72"/></linearGradient></defs><rect y="${height - 110}" width="${width}" height="110" fill="url(#band)"/><text x="${width / 2}" y="${height - 28}" text-anchor="middle" font-size="30" font-weight="600" fill="#fff">${escape(text)}</text>`

/**
 * Turns "<" into "&#60;" and so on. The single quote passes through, so attributes built with this
 * need double quotes.
 */
export const escape = (text: string) => text.replace(/[&<>"]/g, (letter) => `&#${letter.charCodeAt(0)};`)
