import type { HttpServer } from 'vite'
import type { Backend } from '..'

/** Joins the chat service to the server that carries the app; gives a function that takes it away again. */
export function attachChat(_server: HttpServer, _backend: Backend) {
  return () => {}
}
