import { existsSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin, ResolvedConfig } from 'vite'

/** A value without quotes that holds "#", from where on the rest counts as a comment. */
const CUT = /^\s*(?:export\s+)?(VITE_\w+)\s*=(?!\s*["'`])[^#\n]*(?<!\s)#/gm

/** Settings whose sample value is a path of the development back end, a key to it or an example's address. */
const SAMPLE = /\bsettings?\(\s*'(\w+)',\s*'(?:\/api\b|development'|https:\/\/\w+\.example\.com)/g

/** Only functions that no screen calls read them. */
const NEEDLESS = ['VITE_MAP_SERVICE', 'VITE_NATIONAL_GEOCODER']

function refuseCutValues({ envDir, mode }: ResolvedConfig) {
  if (!envDir) return
  for (const name of ['.env', '.env.local', `.env.${mode}`, `.env.${mode}.local`]) {
    const file = join(envDir, name)
    const [cut] = existsSync(file) ? readFileSync(file, 'utf8').matchAll(CUT) : []
    if (cut) throw new Error(`${name}: ${cut[1]} ends at its "#". Write the value in quotes.`)
  }
}

/** Refuses settings that a "#" has cut, and tells a deployer which ones still have the value of development. */
export function settingsCheck(): Plugin {
  let config: ResolvedConfig
  const samples = new Set<string>()
  return {
    name: 'settings-check',
    apply: 'build',
    enforce: 'pre',
    configResolved(resolved) {
      config = resolved
      refuseCutValues(config)
    },
    transform(code) {
      for (const [, name] of code.matchAll(SAMPLE)) samples.add(`VITE_${name}`)
    },
    closeBundle() {
      const missing = [...samples].filter((name) => !NEEDLESS.includes(name) && !config.env[name]?.trim()).sort()
      if (!missing.length) return
      config.logger.info(
        `\nNot given, and so left to the development back end or to examples (see docs/deploy.md):\n  ${missing.join('\n  ')}`,
      )
    },
  }
}
