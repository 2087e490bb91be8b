import { createServer, type Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { createPinia } from 'pinia'
import { afterEach, beforeEach, vi } from 'vitest'
import { WebSocket } from 'ws'
import { keep } from '@/platform/chat/database'
import { removeStorage, setStorage } from '@/platform/storage'
import { useImStore } from '@/store/im'
import { attachChat } from '../../../backend'
import { people } from '../../../backend/people'
import { installBackend } from '../../support/backend'

/** What the phones keep; jsdom has no database. Tests import this file ahead of the store, which would take the real one. */
const kept = new Map<string, unknown>()
vi.mock('@/platform/chat/database', () => ({
  keep: async (...[table, account, id, value]: string[]) => void kept.set(`${table} ${account} ${id}`, value),
  forget: async (...key: string[]) => void kept.delete(key.join(' ')),
  kept: async (...key: string[]) => [...kept].flatMap(([id, value]) => (id.startsWith(key.join(' ')) ? [value] : [])),
}))

/** The chat service on a port that the system chooses, and phones that talk to it. */
export function installChat() {
  const backend = installBackend()
  let server: Server
  let port = 0
  let detach = () => {}

  async function startService() {
    server = createServer()
    detach = attachChat(server, backend)
    await new Promise<void>((resolve) => server.listen(port, resolve))
    port = (server.address() as AddressInfo).port
  }

  function stopService() {
    detach()
    server.close()
  }

  class Socket extends WebSocket {
    constructor(address: string) {
      super(address.replace(location.host, `localhost:${port}`))
      this.on('error', () => {})
    }
  }

  beforeEach(async () => {
    port = 0
    await startService()
    vi.stubGlobal('WebSocket', Socket)
    vi.spyOn(console, 'info').mockImplementation(() => {})
  })

  afterEach(() => {
    // A phone that stays signed in looks for the service even after the tests.
    removeStorage('member')
    stopService()
    vi.unstubAllGlobals()
  })

  function memberOf(id: string) {
    const userInfo = backend.rows(people).find((person) => person.id === id)!
    return { token: backend.signIn(userInfo.phone), userInfo, member: userInfo.phone }
  }

  return {
    ...backend,
    startService,
    stopService,
    Socket,
    /** Leaves something behind on the phones, as an earlier run does. */
    keep,
    /** The phone is this person's from now on; every phone taken so far hears of it. */
    signInAs(id: string) {
      for (const [key, value] of Object.entries(memberOf(id))) setStorage(key, value)
    },
    /** A phone on which this person has opened the chat. */
    async phone(id: string) {
      const im = useImStore(createPinia())
      // Every phone has a storage of its own: the others hear nothing of this.
      for (const [key, value] of Object.entries(memberOf(id))) localStorage.setItem(key, JSON.stringify(value))
      await im.IMLogin()
      await vi.waitFor(() => im.friendslist.length || Promise.reject(new Error('not synchronised')))
      return im
    },
  }
}
