const colours = {
  green: ['#43ad78', '#1f7f58'],
  blue: ['#5b96ea', '#2e68c8'],
  violet: ['#a77bd0', '#74459c'],
  orange: ['#f2aa4e', '#dc7f26'],
  teal: ['#4cb6c2', '#23838f'],
  red: ['#f0826a', '#d1543c'],
}

export type TileColour = keyof typeof colours

/** The address of a round picture of an icon, which comes as SVG text. */
export function tilePicture(icon: string, colour: TileColour) {
  const [light, deep] = colours[colour]
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 100"><linearGradient id="a" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${deep}"/></linearGradient><circle cx="50" cy="50" r="50" fill="url(#a)"/><path fill="#fff" opacity=".14" d="M2 40A50 50 0 0 1 98 40C70 30 30 30 2 40z"/><g color="#fff" font-size="20" transform="translate(24 24) scale(2.17)">${icon}</g></svg>`
  return `data:image/svg+xml,${encodeURIComponent(drawing)}`
}
