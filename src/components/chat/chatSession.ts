import { computed, shallowRef, watch } from 'vue'
import type { UserInfo } from '@/api/modules/account'
import type { ImMessage } from '@/platform/chat/types'
import { onShow, onUnload } from '@/platform/pages'
import { useImStore } from '@/store/im'
import type { FilePayload } from '@/store/im/messages'
import { isMessage } from '@/store/im/window'
import { $loading } from '@/utils/feedback'
import { ownInfo } from '@/utils/member'
import { ifAnswered } from '@/utils/reply'

/** The conversation with one person, current as long as the screen is open; `opened` runs once it stands. */
export function chatSession(to: string, opened = () => {}) {
  const im = useImStore()
  const sessionId = `p2p-${to}`
  const userInfo = shallowRef<Partial<UserInfo>>({})
  let isOpen = true
  let begin: typeof opened | undefined = opened

  const isCurrent = computed(() => im.currSessionId === sessionId)
  const messages = computed(() => (isCurrent.value ? im.currSessionMsgs.filter(isMessage) : []))

  /** Fails silently: what the user writes stays in its field, and sending tries again. */
  async function connect() {
    $loading.show()
    const hasClient = await ifAnswered(im.IMLogin()).finally($loading.hide)
    if (!hasClient || !isOpen) return
    userInfo.value = ownInfo()
    if (to) im.setCurrSession(sessionId)
    begin?.()
    begin = undefined
  }

  // A screen above may have had chats of its own.
  onShow(() => void ((begin || !isCurrent.value) && connect()))
  onUnload(() => {
    isOpen = false
    if (isCurrent.value) im.updateCurrSessionId({ type: 'destroy' })
  })

  watch(
    () => im.currSessionRecMsg,
    (message) => message.idClient && im.updateLocalMsg(message as Required<typeof message>),
  )

  const address = { scene: 'p2p', to } as const

  const isConnected = () => Boolean(im.chatClient) && im.connectState !== '未连接'

  /** Without a connection, or once another phone has taken it over, another one is made; tells whether that worked. */
  async function hand(send: () => unknown) {
    if (!to) return false
    if (!isConnected()) await connect()
    if (isConnected()) void send()
    return isConnected()
  }

  return {
    messages,
    userInfo,
    /** An empty list is empty, and not on its way. */
    isKnown: computed(() => isCurrent.value && im.isSynchronised),
    sendText: (text: string) => hand(() => im.sendMsg({ ...address, type: 'text', text })),
    sendTip: (text: string) => hand(() => im.sendMsg({ ...address, type: 'tip', text })),
    sendFile: (file: Omit<FilePayload, 'scene' | 'to'>) => hand(() => im.sendFileMsg({ ...address, ...file })),
    sendAgain: (message: ImMessage) => hand(() => im.sendAgain(message)),
  }
}

export type ChatSession = ReturnType<typeof chatSession>
