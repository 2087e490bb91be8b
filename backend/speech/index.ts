import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import type { HttpServer } from 'vite'
import { WebSocketServer } from 'ws'
import { listen } from './service'
import { isValid } from './tokens'

const path = '/api/speech/ws/v1'

/** What the service understands of any speech, since it can't hear; a line typed into its console takes its place. */
let sentence = process.env.SPEECH_TEXT ?? '看看打工桥。'

/** Joins the speech service to the server that carries the app; gives a function that takes it away again. */
export function attachSpeech(server: HttpServer) {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 64 * 1024 })

  function upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://localhost')
    if (pathname !== path) return
    const isWelcome = isValid(searchParams.get('token'))
    sockets.handleUpgrade(request, socket, head, (client) => listen(client, isWelcome, () => sentence))
  }

  function learn(typed: Buffer) {
    const line = String(typed).trim()
    // Single letters are the server's own commands.
    if (line.length < 2) return
    sentence = line
    console.log(`[语音] 从现在起听到的是：${sentence}`)
  }

  server.on('upgrade', upgrade)
  if (process.stdin.isTTY) process.stdin.on('data', learn).unref()
  return () => {
    server.off('upgrade', upgrade)
    process.stdin.off('data', learn)
    sockets.clients.forEach((client) => client.terminate())
  }
}
