import type { ImMessage, NewFile, NewMessage, Scene, Sent, StoredFile } from '@/platform/chat/types'
import { $toast } from '@/utils/feedback'
import { parseSession } from './records'
import type { ImState } from './state'
import { isMessage, mergeMessages, tagged, withMessage, withReplaced, withTimeTags } from './window'

/** So many messages of a session are on screen when it opens. */
const WINDOW = 36
/** After so long the user hears that a message still waits for the connection. */
const PATIENCE = 5000

type WindowChange =
  | { type: 'destroy' }
  | { type: 'init'; sessionId?: string }
  | { type: 'put'; msg?: ImMessage }
  | { type: 'concat'; msgs: ImMessage[] }
  | { type: 'replace'; idClient: string; msg: ImMessage }

type Address = { scene: Scene; to: string }

export type SendPayload = Address &
  (
    | { type: 'text'; text: string; needMsgReceipt?: boolean }
    | { type: 'tip'; text: string }
    | { type: 'custom'; content: object; pushContent?: string }
  )

export type FilePayload = Address & { type?: NewFile['type']; filePath?: string; file?: StoredFile }

function outgoing(payload: SendPayload): NewMessage | undefined {
  const { scene, to } = payload
  switch (payload.type) {
    case 'text':
      return { type: 'text', scene, to, text: payload.text, needMsgReceipt: payload.needMsgReceipt || false }
    case 'tip':
      return { type: 'tip', scene, to, text: payload.text }
    case 'custom':
      return { type: 'custom', scene, to, content: JSON.stringify(payload.content), pushContent: payload.pushContent }
  }
}

function fileType(path = ''): NewFile['type'] {
  if (/\.(png|jpe?g|bmp|gif)$/i.test(path)) return 'image'
  return /\.(mov|mp4|ogg|webm)$/i.test(path) ? 'video' : 'file'
}

/** The messages of all sessions, and the window on the current one. */
export function messageActions(im: ImState) {
  function listOf(sessionId: string | null) {
    return im.msgs[sessionId ?? ''] ?? []
  }

  function setList(sessionId: string, list: ImMessage[]) {
    im.msgs = { ...im.msgs, [sessionId]: list }
  }

  function updateMsgs(messages: ImMessage[]) {
    for (const sessionId of new Set(messages.map((message) => message.sessionId))) {
      const fresh = messages.filter((message) => message.sessionId === sessionId)
      setList(sessionId, mergeMessages(listOf(sessionId), fresh))
      if (sessionId === im.currSessionId)
        im.currSessionMsgs = mergeMessages(fresh, im.currSessionMsgs.filter(isMessage))
    }
  }

  function putMsg(message: ImMessage) {
    setList(message.sessionId, withMessage(listOf(message.sessionId), message))
  }

  function replaceMsg({ sessionId, idClient, msg }: { sessionId: string; idClient: string; msg: ImMessage }) {
    if (im.msgs[sessionId]) setList(sessionId, withReplaced(im.msgs[sessionId], idClient, msg))
  }

  function updateCurrSessionId({ type, sessionId }: { type: string; sessionId?: string }) {
    if (type === 'destroy') im.currSessionId = null
    if (type === 'init' && sessionId) im.currSessionId = sessionId
  }

  function updateCurrSessionRecMsg(message: ImMessage) {
    im.currSessionRecMsg = message
  }

  function updateCurrSessionMsgs(change: WindowChange) {
    switch (change.type) {
      case 'destroy':
        im.currSessionMsgs = []
        im.currSessionLastMsg = undefined
        updateCurrSessionId({ type: 'destroy' })
        console.info('清空本地会话记录')
        break
      case 'init':
        if (im.currSessionId) openWindow(listOf(im.currSessionId).slice(-WINDOW))
        break
      case 'put':
        if (change.msg) appendToWindow(change.msg)
        break
      case 'concat':
        im.currSessionMsgs = [...withTimeTags(change.msgs), ...im.currSessionMsgs]
        im.currSessionLastMsg = change.msgs[0] ?? im.currSessionLastMsg
        break
      case 'replace':
        im.currSessionMsgs = withReplaced(im.currSessionMsgs, change.idClient, change.msg)
    }
  }

  function openWindow(messages: ImMessage[]) {
    im.currSessionMsgs = withTimeTags(messages)
    im.currSessionLastMsg = messages[0]
  }

  function appendToWindow(message: ImMessage) {
    const last = im.currSessionMsgs.at(-1)
    im.currSessionMsgs = [...im.currSessionMsgs, ...tagged(message, last && isMessage(last) ? last.time : 0)]
  }

  /* ---- what the client reports ---- */

  function formatMsg(message: ImMessage): ImMessage {
    const { type, content } = message
    if (type !== 'robot' || typeof content !== 'object' || content.flag !== 'bot' || !content.message) return message
    const items = content.message.map((item) =>
      item.type === 'template' ? { ...item, content: im.chatClient?.readTemplate(item.content) } : item,
    )
    return { ...message, content: { ...content, message: items } }
  }

  function onMsg(received: ImMessage) {
    const message = formatMsg(received)
    putMsg(message)
    if (message.sessionId !== im.currSessionId) return
    updateCurrSessionRecMsg(message)
    updateCurrSessionMsgs({ type: 'put', msg: message })
    sendMsgReceipt()
  }

  function onRoamingMsgs({ msgs }: { msgs: ImMessage[] }) {
    updateMsgs(msgs.map(formatMsg))
  }

  /* ---- what screens ask for ---- */

  /** A message enters its session once the service has it, or has refused it. */
  async function follow(sending: Promise<Sent> | undefined) {
    const patience = setTimeout(() => {
      if (im.connectState !== '已连接') $toast.showToast('网络不佳，消息将在连接后自动发出')
    }, PATIENCE)
    const { message, error } = (await sending) ?? { error: '未连接' }
    clearTimeout(patience)
    if (error) $toast.showToast('消息发送失败')
    if (message) onMsg(message)
  }

  async function sendMsg(payload: SendPayload) {
    const message = outgoing(payload)
    if (message) await follow(im.chatClient?.send(message))
  }

  async function sendFileMsg(payload: FilePayload) {
    const file: NewFile = {
      ...payload,
      type: payload.type ?? fileType(payload.filePath),
      onProgress: ({ progress }) => console.info(`上传进度：${progress}%`),
      onUploadFailed: (error) => console.error('上传失败', error),
      onUploaded: ({ url }) => console.info('上传成功', url),
    }
    await follow(im.chatClient?.sendFile(file))
  }

  function sendMsgReceipt() {
    const id = im.currSessionId ?? ''
    const lastMsg = im.sessionMap[id]?.lastMsg
    if (parseSession(id)?.scene === 'p2p' && lastMsg) im.chatClient?.acknowledge(lastMsg).catch(() => {})
  }

  function updateLocalMsg(message: ImMessage) {
    const { idClient, sessionId, localCustom } = message
    updateCurrSessionMsgs({ type: 'replace', idClient, msg: message })
    im.chatClient?.annotate({ idClient, localCustom }).catch(console.error)
    replaceMsg({ sessionId, idClient, msg: message })
  }

  function setCurrSession(sessionId: string) {
    if (!sessionId) return
    updateCurrSessionId({ type: 'init', sessionId })
    if (!im.chatClient) return
    im.chatClient.enterSession(sessionId)
    updateCurrSessionMsgs({ type: 'init' })
    sendMsgReceipt()
  }

  return {
    updateMsgs,
    putMsg,
    replaceMsg,
    updateCurrSessionId,
    updateCurrSessionRecMsg,
    updateCurrSessionMsgs,
    formatMsg,
    onMsg,
    onRoamingMsgs,
    onOfflineMsgs: onRoamingMsgs,
    sendMsg,
    sendFileMsg,
    sendMsgReceipt,
    updateLocalMsg,
    setCurrSession,
  }
}
