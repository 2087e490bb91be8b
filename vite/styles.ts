import type { Plugin } from 'postcss'

/**
 * "24rpx" in a style: 750 of them span the width of the phone column. "50dvh": half the height that the
 * browser leaves to the app, also where it doesn't know the unit.
 */
export const responsiveUnits: Plugin = {
  postcssPlugin: 'responsive-units',
  Declaration(declaration) {
    if (declaration.prop === '--dvh') return
    declaration.value = declaration.value.replace(/(-?[\d.]+)(rpx|dvh)\b/g, 'calc($1 * var(--$2))')
  },
}
