/** The colours of the app's round icons, each from light to deep. */
export const tones = {
  green: ['#43ad78', '#1f7f58'],
  blue: ['#5b96ea', '#2e68c8'],
  violet: ['#a77bd0', '#74459c'],
  orange: ['#f2aa4e', '#dc7f26'],
  teal: ['#4cb6c2', '#23838f'],
  red: ['#f0826a', '#d1543c'],
}

export type Tone = keyof typeof tones

/** The address of a round picture of an icon, which comes as SVG text; the disc fills this share of its width. */
export function tilePicture(icon: string, tone: Tone, share = 1) {
  const [light, deep] = tones[tone]
  const side = 100 / share
  const edge = (100 - side) / 2
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${edge} ${edge} ${side} ${side}"><linearGradient id="a" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient><circle cx="50" cy="50" r="50" fill="url(#a)"/><g color="#fff" font-size="20" transform="translate(24 24) scale(2.17)">${icon}</g></svg>`
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`
}
