/** The chat client of this build. A deployment with another chat service puts that service's client here. */
export { createSocketClient as createChatClient } from './socketClient'
