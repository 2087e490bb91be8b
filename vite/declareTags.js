import { readdirSync, readFileSync, writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { basename } from 'node:path'

// Tells the type check which tags have a component, so that it finds those that have none. Runs before the check and
// whenever Vite starts.

const { icons } = createRequire(import.meta.url)('@iconify-json/tabler/icons.json')

const componentFolders = /^src\/(components|zvmodules|platform)\//

const capitalised = (name) => name.replace(/(?:^|-)(\w)/g, (_, letter) => letter.toUpperCase())

const files = readdirSync('src', { recursive: true })
  .map((file) => `src/${file.replaceAll('\\', '/')}`)
  .filter((file) => file.endsWith('.vue'))
  .sort()
const ownTags = files
  .filter((file) => componentFolders.test(file))
  .map((file) => `${capitalised(basename(file, '.vue'))}: typeof import('./${file}')['default']`)

const usedIcons = files.flatMap((file) => readFileSync(file, 'utf8').match(/(?<=<i-tabler-)[\w-]+/g) ?? [])
const iconTags = [...new Set(usedIcons)]
  .filter((name) => name in icons)
  .sort()
  .map((name) => `ITabler${capitalised(name)}: typeof import('~icons/tabler/${name}')['default']`)

writeFileSync(
  'components.d.ts',
  `import 'vant'

declare module 'vue' {
  export interface GlobalComponents {
    ${[...ownTags, ...iconTags].join('\n    ')}
  }
}
`,
)
