import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs'
import { resolve } from 'node:path'
import type { ComponentResolver } from 'unplugin-vue-components'
import type { Plugin } from 'vite'

const folder = 'vant/es'

/** Finds the control kit's component behind a tag like "van-cell-group", with its styles. */
export const kitComponent: ComponentResolver = (tag) => {
  const [, name] = /^Van([A-Z]\w*)$/.exec(tag) ?? []
  if (!name) return
  const module = `${folder}/${name.replace(/\B[A-Z]/g, '-$&').toLowerCase()}`
  return { name, from: module, sideEffects: `${module}/style/index` }
}

/** All that `kitComponent` may bring. */
export function kitModules() {
  return readdirSync(`node_modules/${folder}`)
    .filter((name) => existsSync(`node_modules/${folder}/${name}/style/index.mjs`))
    .flatMap((name) => [`${folder}/${name}`, `${folder}/${name}/style/index`])
}

const INLINE_FONT = /src:url\(data:[^,]*;base64,([^)]+)\)[^}]*/

/** The kit inlines its icon font in every style that mentions it; as a file it is fetched when an icon shows. */
export function iconFontAsFile(): Plugin {
  return {
    name: 'icon-font-as-file',
    enforce: 'pre',
    transform(code, id) {
      const font = id.includes('vant/es/icon/index.css') && INLINE_FONT.exec(code)
      if (!font) return
      const folder = resolve('node_modules/.cache/fonts')
      mkdirSync(folder, { recursive: true })
      writeFileSync(`${folder}/vant-icon.woff2`, Buffer.from(font[1], 'base64'))
      return code.replace(font[0], `src:url(${folder}/vant-icon.woff2) format("woff2")`)
    },
  }
}
