import { execFile } from 'node:child_process'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { promisify } from 'node:util'
import type { TestProject } from 'vitest/node'

declare module 'vitest' {
  interface ProvidedContext {
    /** The folder of the built app. */
    app: string
  }
}

/** Builds the app as it is delivered, with these settings and none of the deployer's; gives the folder. */
export async function build(settings: Record<string, string> = {}) {
  const folder = await mkdtemp(join(tmpdir(), 'app-'))
  const ours = Object.entries(process.env).filter(([name]) => !name.startsWith('VITE_'))
  await promisify(execFile)(process.execPath, ['node_modules/vite/bin/vite.js', 'build', `--outDir=${folder}`], {
    env: { ...Object.fromEntries(ours), NODE_ENV: 'production', ...settings },
  })
  return folder
}

/** Once for all browser tests; what a deployer has built stays as it is. */
export default async function buildApp({ provide }: TestProject) {
  const folder = await build()
  provide('app', folder)
  return () => rm(folder, { recursive: true })
}
