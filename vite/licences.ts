import { appendFileSync, existsSync, readdirSync, readFileSync } from 'node:fs'
import { basename, join } from 'node:path'
import { fileURLToPath } from 'node:url'
import type { Plugin } from 'vite'

const others = readFileSync(fileURLToPath(new URL('licences.md', import.meta.url)), 'utf8')

/** What a library wants passed on beside its licence: a notice, and the licences of what it took over itself. */
function noticesOf(library: string) {
  const folder = join(library, 'licenses')
  const more = existsSync(folder) ? readdirSync(folder).map((name) => join(folder, name)) : []
  return [join(library, 'NOTICE'), ...more]
    .filter((file) => existsSync(file))
    .map((file) => `\n## ${basename(library)}: ${basename(file)}\n\n${readFileSync(file, 'utf8').trim()}\n`)
}

/** Completes the file of licences, for which the build only reads each library's own. */
export function licencesOfAll(file: string): Plugin {
  return {
    name: 'licences-of-all',
    apply: 'build',
    writeBundle({ dir = '' }, bundle) {
      const modules = Object.values(bundle).flatMap((chunk) => (chunk.type === 'chunk' ? chunk.moduleIds : []))
      const libraries = modules.flatMap((id) => /.*\/node_modules\/(?:@[^/]+\/)?[^/]+/.exec(id) ?? [])
      appendFileSync(join(dir, file), [...new Set(libraries)].sort().flatMap(noticesOf).join('') + `\n${others}`)
    },
  }
}
