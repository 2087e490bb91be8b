/*
 * Measures the built app from its files alone, without a browser: Vite's manifest tells which
 * files each entry needs, and their number and zipped size are held to limits.
 */
import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import type { Manifest } from 'vite'
import { expect, inject, test } from 'vitest'

const built = (file: string) => readFileSync(`${inject('app')}/${file}`)
const manifest: Manifest = JSON.parse(built('.vite/manifest.json').toString())

/** The files that the browser needs before this one can run. */
function filesOf(name: string, found = new Set<string>()): Set<string> {
  const { file, css = [], imports = [] } = manifest[name]
  // Stops at files already met, which ends import cycles and counts shared files once. Dynamic
  // imports aren't followed.
  if (found.has(file)) return found
  for (const one of [file, ...css]) found.add(one)
  for (const next of imports) filesOf(next, found)
  return found
}

const start = filesOf('index.html')
const home = filesOf('src/pages/index/index.vue')

function kilobytes(files: Iterable<string>, kind: string) {
  const sizes = [...files].filter((file) => file.endsWith(kind)).map((file) => gzipSync(built(file)).length)
  return sizes.reduce((all, size) => all + size, 0) / 1024
}

test('the first screens come with little code, the home tab in one round with the start', () => {
  expect(kilobytes(home, '.js')).toBeLessThan(65)
  expect(kilobytes(home, '.css')).toBeLessThan(15)
  // A file named in the start page can be fetched at once, without first running a script that
  // asks for it.
  for (const file of home) expect(built('index.html').toString()).toContain(file)
})

test('every screen comes in a few files', () => {
  const screens = Object.keys(manifest).filter((name) => /^src\/(pages|uni_modules\/[^/]+\/pages)\/.+\.vue$/.test(name))
  const crowded = screens.filter((screen) => {
    // Files loaded at the start cost a screen nothing more. Six scripts and two style sheets still
    // pass.
    const own = [...filesOf(screen)].filter((file) => !start.has(file))
    return (
      own.filter((file) => file.endsWith('.js')).length > 6 || own.filter((file) => file.endsWith('.css')).length > 2
    )
  })
  expect(screens.length).toBeGreaterThan(100)
  expect(crowded).toEqual([])
})
