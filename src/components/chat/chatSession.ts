import { computed, watch } from 'vue'
import type { ImMessage } from '@/platform/chat/types'
import { startWaiting } from '@/platform/feedback'
import { isOnScreen, onShow, onUnload, usePage } from '@/platform/pages'
import { useImStore } from '@/store/im'
import type { Login } from '@/store/im/connection'
import type { FilePayload } from '@/store/im/messages'
import { isMessage } from '@/store/im/window'
import { $toast } from '@/utils/feedback'
import { ifAnswered } from '@/utils/reply'

/**
 * While a page is set up: the conversation with one person, current as long as the page is open; `opened` runs once it
 * stands. The member writes under his own name, unless the page serves an account that a link has named.
 */
export function chatSession(to: string, opened = () => {}, account?: Login) {
  const im = useImStore()
  const page = usePage()
  const sessionId = `p2p-${to}`
  let begin: typeof opened | undefined = opened

  const isCurrent = computed(() => im.currSessionId === sessionId)
  const messages = computed(() => (isCurrent.value ? im.currSessionMsgs.filter(isMessage) : []))

  /** Fails silently: what the user writes stays in its field, and sending tries again. */
  async function connect() {
    const connected = startWaiting()
    const hasClient = await ifAnswered(im.IMLogin(account)).finally(connected)
    if (!hasClient || !isOnScreen(page)) return
    if (to) im.setCurrSession(sessionId)
    begin?.()
    begin = undefined
  }

  // A screen above may have had chats of its own.
  onShow(() => void ((begin || !isCurrent.value) && connect()))
  onUnload(() => {
    if (isCurrent.value) im.updateCurrSessionId({ type: 'destroy' })
  })

  watch(
    () => im.currSessionRecMsg,
    (message) => message.idClient && im.updateLocalMsg(message as Required<typeof message>),
  )

  const address = { scene: 'p2p', to } as const

  const isConnected = () => Boolean(im.chatClient) && im.connectState !== '未连接' && im.named === account?.uid

  /** Without a connection, or once another phone has taken it over, another one is made; tells whether that worked. */
  async function hand(send: () => unknown) {
    if (!to) return false
    if (!isConnected() && isOnScreen(page)) await connect()
    if (isConnected()) void send()
    return isConnected()
  }

  /** What the user sends himself; he hears when it can't go out. */
  async function handOwn(send: () => unknown) {
    const isHanded = await hand(send)
    if (!isHanded) $toast.showToast('消息发送失败')
    return isHanded
  }

  return {
    messages,
    showOlder: im.showOlderMsgs,
    portrait: computed(() => im.myInfo.avatar),
    /** An empty list is empty, and not on its way. */
    isKnown: computed(() => isCurrent.value && im.isSynchronised),
    sendText: (text: string) => handOwn(() => im.sendMsg({ ...address, type: 'text', text })),
    sendTip: (text: string) => hand(() => im.sendMsg({ ...address, type: 'tip', text })),
    sendFile: (file: Omit<FilePayload, 'scene' | 'to'>) => handOwn(() => im.sendFileMsg({ ...address, ...file })),
    sendAgain: (message: ImMessage) => handOwn(() => im.sendAgain(message)),
  }
}

export type ChatSession = ReturnType<typeof chatSession>
