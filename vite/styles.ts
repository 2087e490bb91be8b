import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import type { Plugin as PostcssPlugin } from 'postcss'
import type { Plugin } from 'vite'

/**
 * "24rpx" in a style: 750 of them span the width of the phone column. "50dvh": half the height that the
 * browser leaves to the app, also where it doesn't know the unit.
 */
export const responsiveUnits: PostcssPlugin = {
  postcssPlugin: 'responsive-units',
  Declaration(declaration) {
    if (declaration.prop === '--dvh') return
    declaration.value = declaration.value.replace(/(-?[\d.]+)(rpx|dvh)\b/g, 'calc($1 * var(--$2))')
  },
}

/** The modules that bring the styles of the control kit's components along. */
export function kitStyles() {
  const folder = 'node_modules/vant/es'
  return readdirSync(folder)
    .filter((component) => existsSync(`${folder}/${component}/style/index.mjs`))
    .map((component) => `vant/es/${component}/style/index`)
}

const INLINE_FONT = /src:url\(data:[^,]*;base64,([^)]+)\)[^}]*/

/** The control kit inlines its icon font in every style that mentions it; as a file it is fetched when an icon shows. */
export function iconFontAsFile(): Plugin {
  return {
    name: 'icon-font-as-file',
    enforce: 'pre',
    transform(code, id) {
      const font = id.includes('vant/es/icon/index.css') && INLINE_FONT.exec(code)
      if (!font) return
      const folder = resolve('node_modules/.cache/fonts')
      mkdirSync(folder, { recursive: true })
      writeFileSync(`${folder}/vant-icon.woff2`, Buffer.from(font[1]!, 'base64'))
      return code.replace(font[0], `src:url(${folder}/vant-icon.woff2) format("woff2")`)
    },
  }
}
