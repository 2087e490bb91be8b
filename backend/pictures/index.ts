import { label, randomFrom, svg, width } from './draw'
import { drawPoster } from './posters'
import { scenes } from './scenes'
import { signs } from './signs'

/** Draws the picture of an address such as "rice/3.svg" or "banner/3/春耕.svg": kind, seed, caption. */
export function drawPicture(address: string) {
  const [kind, seed = '', caption = ''] = address.replace(/\.svg$/, '').split('/')
  if (kind === 'poster') return drawPoster(seed)
  const random = randomFrom(`${kind}/${seed}`)
  const sign = signs[kind]
  if (sign) return sign(random, caption, seed)
  const scene = (scenes[kind] ?? scenes.field)(random)
  const turned = random() > 0.5 ? `<g transform="matrix(-1 0 0 1 ${width} 0)">${scene}</g>` : scene
  return svg(turned + label(caption))
}
