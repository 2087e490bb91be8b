import { computed, ref, watch } from 'vue'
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
  /** An empty list is empty, and not on its way. */
  const isKnown = computed(() => isCurrent.value && im.isSynchronised)
  /** Whether the last login has failed. */
  const isLost = ref(false)

  /** What he should know while something doesn't come or go. */
  const notice = computed(() => {
    const trouble = im.connectState === '已连接' ? '' : im.connectState
    const isWaiting = messages.value.some(({ waiting, type }) => waiting && type !== 'tip')
    const waiting = isWaiting ? '消息将自动发出' : ''
    if (trouble || waiting) return `${trouble} ${waiting}`.trim()
    return isCurrent.value && !isKnown.value ? '正在加载...' : ''
  })

  /** Fails silently: what the user writes stays in its field, and sending tries again. */
  async function connect() {
    const connected = startWaiting()
    const hasClient = await ifAnswered(im.IMLogin(account)).finally(connected)
    isLost.value = !hasClient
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
  async function handOwn(send: () => Promise<void>) {
    const isHanded = await hand(send)
    if (!isHanded) $toast.showToast('消息发送失败')
    return isHanded
  }

  return {
    messages,
    showOlder: im.showOlderMsgs,
    portrait: computed(() => im.myInfo.avatar),
    isKnown,
    isLost,
    notice,
    connect,
    sendText: (text: string) => handOwn(() => im.sendMsg({ ...address, type: 'text', text })),
    sendTip: (text: string) => hand(() => im.sendMsg({ ...address, type: 'tip', text })),
    sendFile: (file: Omit<FilePayload, 'scene' | 'to'>) => handOwn(() => im.sendFileMsg({ ...address, ...file })),
    sendAgain: (message: ImMessage) => handOwn(() => im.sendAgain(message)),
  }
}

export type ChatSession = ReturnType<typeof chatSession>
