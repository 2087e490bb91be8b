/*
 * Runs the back end inside Vite's own server, for development and preview alike. `serve` loads the
 * back end, attaches its sockets and routes "/api" requests to it through `passOn`. In development
 * a change in this folder loads it again, while the middleware stays in place.
 */
import type { IncomingMessage, ServerResponse } from 'node:http'
import { buffer } from 'node:stream/consumers'
import { fileURLToPath } from 'node:url'
import { type Plugin, type PreviewServer, runnerImport, type ViteDevServer } from 'vite'
import type { Backend } from '.'

const folder = fileURLToPath(new URL('.', import.meta.url))

/** Serves the development back end under "/api", beside the app. */
export function developmentBackend(): Plugin {
  return {
    name: 'development-backend',
    configurePreviewServer: async (server) => void (await serve(server)),
    async configureServer(server) {
      const restart = await serve(server)
      let soon: NodeJS.Timeout
      server.watcher.on('all', (_, file) => {
        if (!file.startsWith(folder)) return
        // Many files change at once when a branch does.
        clearTimeout(soon)
        soon = setTimeout(restart, 100)
      })
    },
  }
}

/** Gives a function that starts the back end anew, with what its files say by then. */
async function serve({ middlewares, httpServer }: ViteDevServer | PreviewServer) {
  // In middleware mode Vite has no HTTP server to which sockets could be attached.
  if (!httpServer) return () => {}
  let leave: (() => void)[] = []

  async function start() {
    const { module } = await runnerImport<typeof import('.')>(`${folder}index.ts`)
    const backend = module.createBackend()
    // The old listeners go only once the new module has loaded and built its back end, so a failed
    // load leaves them at work.
    for (const end of leave) end()
    leave = [module.attachChat(httpServer!, backend), module.attachSpeech(httpServer!)]
    return backend
  }

  let backend = await start()
  middlewares.use('/api', (request: IncomingMessage, response: ServerResponse, next: (error: unknown) => void) => {
    // `backend` is read at each request, so a restart takes effect without a second middleware.
    passOn(backend, request, response).catch(next)
  })
  return async () => {
    try {
      backend = await start()
    } catch (error) {
      console.error('[后台] 重新加载失败，继续使用上一版', error)
    }
  }
}

async function passOn(backend: Backend, request: IncomingMessage, response: ServerResponse) {
  const answer = await backend.handle({
    method: request.method ?? 'GET',
    path: request.url ?? '/',
    headers: request.headers as Record<string, string>,
    body: await buffer(request),
  })
  response.writeHead(answer.status, answer.headers).end(answer.body)
}
