/** Draws the picture of an address such as "field/3.svg" or "banner/3/春耕.svg". */
export function drawPicture(address: string) {
  const [, , caption = ''] = address.replace(/\.svg$/, '').split('/')
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 600 400"><rect width="600" height="400" fill="#8fc79a"/><text x="300" y="210" font-size="40" fill="#fff" text-anchor="middle">${caption}</text></svg>`
}
