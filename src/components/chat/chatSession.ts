import { computed, shallowRef, watch } from 'vue'
import type { UserInfo } from '@/api/modules/account'
import { onLoad, onUnload } from '@/platform/pages'
import { getStorage } from '@/platform/storage'
import { useImStore } from '@/store/im'
import type { FilePayload } from '@/store/im/messages'
import { isMessage } from '@/store/im/window'
import { $loading } from '@/utils/feedback'
import { ifAnswered } from '@/utils/reply'

/** The conversation with one person, current as long as the screen is open; `opened` runs once it stands. */
export function chatSession(to: string, opened = () => {}) {
  const im = useImStore()
  const sessionId = `p2p-${to}`
  const userInfo = shallowRef<Partial<UserInfo>>({})
  let isOpen = true

  const isCurrent = computed(() => im.currSessionId === sessionId)
  const messages = computed(() => (isCurrent.value ? im.currSessionMsgs.filter(isMessage) : []))

  /** Fails silently: what the user writes stays in its field, and sending tries again. */
  async function connect() {
    $loading.show()
    const isConnected = await ifAnswered(im.IMLogin()).finally($loading.hide)
    if (!isConnected || !isOpen) return
    userInfo.value = getStorage<UserInfo>('userInfo') || {}
    if (to) im.setCurrSession(sessionId)
    opened()
  }

  onLoad(connect)
  onUnload(() => {
    isOpen = false
    if (isCurrent.value) im.updateCurrSessionId({ type: 'destroy' })
  })

  watch(
    () => im.currSessionRecMsg,
    (message) => message.idClient && im.updateLocalMsg(message as Required<typeof message>),
  )

  const address = { scene: 'p2p', to } as const

  /** Without a chat client another try is made to get one; tells whether that worked. */
  async function hand(send: () => unknown) {
    if (!to) return false
    if (!im.chatClient) await connect()
    if (im.chatClient) void send()
    return Boolean(im.chatClient)
  }

  return {
    messages,
    userInfo,
    /** An empty list is empty, and not on its way. */
    isKnown: computed(() => isCurrent.value && im.isSynchronised),
    sendText: (text: string) => hand(() => im.sendMsg({ ...address, type: 'text', text })),
    sendTip: (text: string) => im.sendMsg({ ...address, type: 'tip', text }),
    sendFile: (file: Omit<FilePayload, 'scene' | 'to'>) => hand(() => im.sendFileMsg({ ...address, ...file })),
    sendAgain: im.sendAgain,
  }
}

export type ChatSession = ReturnType<typeof chatSession>
