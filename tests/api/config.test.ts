/*
 * Checks how build settings become the configuration of the app, and which lines of a settings
 * file stop the build. The first tests load the configuration modules with stubbed variables; the
 * last one lets Vite resolve a real file in a temporary folder.
 */
import { mkdtempSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { resolveConfig } from 'vite'
import { afterEach, expect, test, vi } from 'vitest'
import { settingsCheck } from '../../vite/settings'

afterEach(() => vi.unstubAllEnvs())

/** The settings of an app that was built with these. */
async function builtWith(given: Record<string, string>) {
  for (const [name, value] of Object.entries(given)) vi.stubEnv(`VITE_${name}`, value)
  // The modules read their settings while loading, so the cached ones are dropped after the
  // variables are set; otherwise the import would return the earlier values.
  vi.resetModules()
  return { ...(await import('@/api/config')).config, ...(await import('@/api/areaConfig')).areaConfig }
}

test('a blank setting is none: the back end answers, and no scanned address is taken for a known one', async () => {
  const usual = await builtWith({})
  // A single space counts as blank too.
  expect(await builtWith({ API_URL: '', PROVINCIAL_CODES: ' ', OWN_PAGES: '' })).toEqual(usual)
})

// All spellings end in one "/#": a slash or "#" already there is not doubled, and index.html gives
// way to its folder.
test.each([
  ['https://phone.city.cn', 'https://phone.city.cn/#'],
  ['https://phone.city.cn/', 'https://phone.city.cn/#'],
  ['https://phone.city.cn/#', 'https://phone.city.cn/#'],
  ['https://phone.city.cn/#/', 'https://phone.city.cn/#'],
  ['https://city.cn/phone/index.html', 'https://city.cn/phone/#'],
])('shared links open when the site is given as %s', async (address, site) => {
  expect((await builtWith({ SITE: address })).site).toBe(site)
})

test('a service is reached whether its address was given with "/" at its end or without', async () => {
  const [chat, places] = ['https://chat.cn/im', 'https://maps.cn/places']
  const { chatService, placeService } = await builtWith({ CHAT_SERVICE: `${chat}/`, PLACE_SERVICE: `${places}/` })
  expect([chatService, placeService]).toEqual([chat, places])
})

test('a beginning of addresses ends with its host, whichever way it is written', async () => {
  const { provincialCodes, ownPages } = await builtWith({
    PROVINCIAL_CODES: 'https://codes.cn',
    OWN_PAGES: 'https://a.cn, https://b.cn/app/',
  })
  // Without the closing slash, codes.cn would also match the beginning of a longer host name. A
  // path that already ends in a slash is kept, and the space after the comma is removed.
  expect([provincialCodes, ...ownPages]).toEqual(['https://codes.cn/', 'https://a.cn/', 'https://b.cn/app/'])
})

// In such a file an unquoted "#" starts a comment, so a colour would be cut to nothing. The last
// case passes: its colour is quoted, and the other signs open real comments.
test.each([
  ['VITE_SITE=https://phone.city.cn/#', 'VITE_SITE'],
  ['VITE_API_URL=/api\nVITE_PRIMARY=#b3261e', 'VITE_PRIMARY'],
  ['VITE_PRIMARY="#b3261e" # red\nVITE_HOTLINE=12316 # free\nVITE_TOWNS= # later\n# VITE_SITE=/#', ''],
])('the build refuses what a "#" cuts in %j: %s', async (lines, cut) => {
  const envDir = mkdtempSync(join(tmpdir(), 'settings-'))
  writeFileSync(join(envDir, '.env.production.local'), lines)
  // No config file is read, so the check is the only plugin given; the production mode makes Vite
  // read the file written above.
  const build = resolveConfig({ configFile: false, envDir, plugins: [settingsCheck()] }, 'build', 'production')
  await (cut ? expect(build).rejects.toThrow(cut) : expect(build).resolves.toBeTruthy())
  rmSync(envDir, { recursive: true })
})
