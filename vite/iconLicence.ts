import { appendFileSync } from 'node:fs'
import { join } from 'node:path'
import info from '@iconify-json/tabler/info.json' with { type: 'json' }
import type { Plugin } from 'vite'

/** Adds the icons to the file of licences: they are drawn into the app's own modules, where the build overlooks them. */
export function iconLicence(file: string): Plugin {
  return {
    name: 'icon-licence',
    apply: 'build',
    writeBundle({ dir = '' }) {
      const { name, version, author, license } = info
      appendFileSync(
        join(dir, file),
        `\n## ${name} - ${version} (${license.spdx})\n\nCopyright (c) ${author.name}\n\n${license.url}\n`,
      )
    },
  }
}
