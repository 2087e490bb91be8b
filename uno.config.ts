import { defineConfig } from 'unocss'

const boxes = { m: 'margin', p: 'padding' }
const sides = { t: '-top', r: '-right', b: '-bottom', l: '-left' }

/** Type sizes (fs-16) and spacing (mt-100, pl-8), all in pixels. */
export default defineConfig({
  presets: [],
  rules: [
    [/^fs-(\d+)$/, ([, size]) => ({ 'font-size': `${size}px` })],
    [
      /^([mp])([trbl])-(\d+)$/,
      ([, box, side, size]) => ({
        [`${boxes[box as keyof typeof boxes]}${sides[side as keyof typeof sides]}`]: `${size}px`,
      }),
    ],
  ],
})
