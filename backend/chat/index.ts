import type { IncomingMessage } from 'node:http'
import type { Duplex } from 'node:stream'
import type { HttpServer } from 'vite'
import { WebSocketServer } from 'ws'
import type { Backend } from '..'
import { createChatService } from './service'

const path = '/api/chat'
const heartbeat = 15_000

/** Joins the chat service to the server that carries the app; gives a function that takes it away again. */
export function attachChat(server: HttpServer, backend: Pick<Backend, 'rows'>) {
  const sockets = new WebSocketServer({ noServer: true, maxPayload: 1024 * 1024 })
  const letIn = createChatService(backend.rows)

  function upgrade(request: IncomingMessage, socket: Duplex, head: Buffer) {
    if (request.url === path) sockets.handleUpgrade(request, socket, head, letIn)
  }

  // An empty message tells the clients that the connection still stands.
  const timer = setInterval(() => sockets.clients.forEach((client) => client.send('')), heartbeat).unref()
  server.on('upgrade', upgrade)
  return () => {
    clearInterval(timer)
    server.off('upgrade', upgrade)
    sockets.clients.forEach((client) => client.terminate())
  }
}
