import { spawn, spawnSync } from 'node:child_process'
import { once } from 'node:events'
import { mkdtemp, rm, writeFile } from 'node:fs/promises'
import { type AddressInfo, createServer } from 'node:net'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { onTestFinished, vi } from 'vitest'
import { serveApp } from './phone'

/** Whether this machine can drive the engine of iPhones. */
export const hasWebKit = spawnSync('which', ['WebKitWebDriver', 'Xvfb']).status === 0

/** A screen of a phone's size that nobody sees; what runs on it ends with it. */
async function startScreen() {
  const screen = spawn('Xvfb', ['-displayfd', '1', '-screen', '0', '375x812x24'], {
    stdio: ['ignore', 'pipe', 'ignore'],
  })
  onTestFinished(() => void screen.kill())
  const [display] = await once(screen.stdout, 'data')
  return `:${String(display).trim()}`
}

async function startDriver() {
  const probe = createServer().listen(0, '127.0.0.1')
  await once(probe, 'listening')
  const { port } = probe.address() as AddressInfo
  probe.close()

  const env = { ...process.env, DISPLAY: await startScreen() }
  const driver = spawn('WebKitWebDriver', [`--port=${port}`], { env, stdio: 'ignore' })
  onTestFinished(() => void driver.kill())
  const address = `http://127.0.0.1:${port}`
  await vi.waitFor(() => fetch(`${address}/status`), { timeout: 30000 })
  return address
}

/** Runs in the page: answers with the first element of this path that lies still where a finger reaches it. */
function reach(path: string, answer: (element: Element) => void) {
  let before = ''
  function look() {
    const all = document.evaluate(path, document, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE)
    for (let index = 0; index < all.snapshotLength; index++) {
      const element = all.snapshotItem(index) as Element
      element.scrollIntoView({ block: 'center', behavior: 'instant' })
      const { x, y, width, height } = element.getBoundingClientRect()
      if (!element.contains(document.elementFromPoint(x + width / 2, y + height / 2))) continue
      const now = [index, x, y, width, height].join()
      if (now === before) return answer(element)
      before = now
      break
    }
    requestAnimationFrame(look)
  }
  look()
}

/** Runs in the page: a driven browser closes each chooser of files at once, so none opens. */
function keepChoosersAway() {
  addEventListener('click', (event) => {
    if (event.target instanceof HTMLInputElement && event.target.type === 'file') event.preventDefault()
  })
}

/**
 * The built app on a phone with WebKit, for one test. Elements are named by XPath; each is waited for until a finger
 * can reach it.
 */
export async function webKitPhone() {
  const server = await serveApp()
  onTestFinished(() => server.close())
  const album = await mkdtemp(join(tmpdir(), 'album-'))
  onTestFinished(() => rm(album, { recursive: true }))

  let session = `${await startDriver()}/session`
  async function ask<T>(command: string, body?: object): Promise<T> {
    const response = await fetch(session + command, body && { method: 'POST', body: JSON.stringify(body) })
    const { value } = (await response.json()) as { value: T }
    if (!response.ok) throw new Error(`${command}: ${JSON.stringify(value)}`)
    return value
  }

  const { sessionId } = await ask<{ sessionId: string }>('', {
    capabilities: {
      alwaysMatch: {
        timeouts: { script: 60000, implicit: 60000 },
        'webkitgtk:browserOptions': { args: ['--automation', '--full-screen'] },
      },
    },
  })
  session += `/${sessionId}`
  await ask('/window/rect', { x: 0, y: 0, width: 375, height: 812 })

  /** Where the driver takes commands for an element. */
  const pathOf = (element: object) => `/element/${Object.values(element)[0]}`
  const find = async (path: string) =>
    pathOf(
      await ask<object>('/execute/async', { script: `(${reach})(...arguments)`, args: [path] }).catch((cause) => {
        throw new Error(`No finger reaches ${path}.`, { cause })
      }),
    )

  return {
    find,
    open: (address: string) => ask('/url', { url: server.resolvedUrls!.local[0] + address }),
    back: () => ask('/back', {}),
    tap: async (path: string) => ask(`${await find(path)}/click`, {}),
    type: async (path: string, text: string) => ask(`${await find(path)}/value`, { text }),
    /** Keeps a picture of the screen with this element in the album. */
    async photograph(path: string, name: string) {
      await find(path)
      await writeFile(join(album, name), await ask<string>('/screenshot'), 'base64')
    },
    /** Taps what asks for a picture and gives it one from the album. */
    async choose(path: string, name: string) {
      await ask('/execute/sync', { script: `(${keepChoosersAway})()`, args: [] })
      await ask(`${await find(path)}/click`, {})
      const field = await ask<object>('/element', { using: 'css selector', value: 'body > input[type=file]' })
      await ask(`${pathOf(field)}/value`, { text: join(album, name) })
    },
  }
}
