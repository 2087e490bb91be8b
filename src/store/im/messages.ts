/*
 * Keeps the messages of the chats in two places: im.msgs holds a list for each session, and
 * im.currSessionMsgs holds the window on the current one, with time tags in between. A received
 * message is formatted, put into its session's list and, if that session is open, into the window.
 * A sent message takes the same path once the client has answered. The state is only shallowly
 * reactive, so lists are replaced and not changed in place. The current session's id must be set
 * before its window is opened.
 */
import type { ImMessage, NewFile, NewMessage, RobotPart, Scene, Sent, StoredFile } from '@/platform/chat/types'
import { $toast } from '@/utils/feedback'
import { parseSession } from './records'
import type { ImState } from './state'
import { isInOrder, isMessage, mergeMessages, tagged, withMessage, without, withReplaced, withTimeTags } from './window'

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

/**
 * A payload of another type gives undefined, and sendMsg then sends nothing.
 */
function outgoing(payload: SendPayload): NewMessage | undefined {
  const { scene, to } = payload
  switch (payload.type) {
    case 'text':
      return { type: 'text', scene, to, text: payload.text, needMsgReceipt: payload.needMsgReceipt || false }
    case 'tip':
      return { type: 'tip', scene, to, text: payload.text }
    case 'custom':
      // Custom content travels as a JSON string, which parseCustomMsg has to parse again.
      return { type: 'custom', scene, to, content: JSON.stringify(payload.content), pushContent: payload.pushContent }
  }
}

/**
 * Goes by the ending alone, in either case: "A.JPG" is an image, "clip.mp4" a video. A missing
 * path or an ending that isn't listed gives "file".
 */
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

  // Sorts a mixed batch by session first, so that each list is merged once and sessions outside
  // the batch keep the list they have.
  function updateMsgs(messages: ImMessage[]) {
    const fresh: typeof im.msgs = {}
    for (const message of messages) (fresh[message.sessionId] ??= []).push(message)
    const lists = Object.entries(fresh).map(([id, list]) => [id, mergeMessages(listOf(id), list)] as const)
    im.msgs = { ...im.msgs, ...Object.fromEntries(lists) }
    const current = fresh[im.currSessionId ?? '']
    // The old time tags are dropped before merging and set anew, because a message that lands in
    // between can change where they belong.
    if (current) im.currSessionMsgs = withTimeTags(mergeMessages(im.currSessionMsgs.filter(isMessage), current))
  }

  function putMsg(message: ImMessage) {
    // An earlier copy is taken out first, so a message that comes again, as a sent one does with
    // its answer, isn't listed twice.
    setList(message.sessionId, withMessage(without(listOf(message.sessionId), message), message))
  }

  function replaceMsg({ sessionId, idClient, msg }: { sessionId: string; idClient: string; msg: ImMessage }) {
    // A session without a list is left alone, so a replacement never starts a new one.
    if (im.msgs[sessionId]) setList(sessionId, withReplaced(im.msgs[sessionId], idClient, msg))
  }

  function updateCurrSessionId({ type, sessionId }: { type: string; sessionId?: string }) {
    if (type === 'destroy') im.currSessionId = null
    if (type === 'init' && sessionId) im.currSessionId = sessionId
    // The client is told after either change; it gets an empty string when no session is current.
    im.chatClient?.enterSession(im.currSessionId ?? '')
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
        // Opens on im.currSessionId, not on the sessionId in the change, and does nothing while
        // that is null.
        if (im.currSessionId) openWindow(listOf(im.currSessionId).slice(-WINDOW))
        break
      case 'put':
        if (change.msg) putIntoWindow(change.msg)
        break
      case 'concat':
        im.currSessionMsgs = [...withTimeTags(change.msgs), ...im.currSessionMsgs]
        // The first message of the page is now the oldest on screen; an empty page leaves the
        // former one.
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

  /** Mostly the newest; the answer to a sent message may come after what the other one has written since. */
  function putIntoWindow(message: ImMessage) {
    const others = without(im.currSessionMsgs, message)
    const last = others.findLast(isMessage)
    // The same array back means that no earlier copy was removed. Only then, and if the message
    // follows the last one in order, can it simply be appended; otherwise it is put in its place
    // and all time tags are worked out again.
    const isNext = others === im.currSessionMsgs && (!last || isInOrder(last, message))
    im.currSessionMsgs = isNext
      ? [...others, ...tagged(message, last?.time ?? 0)]
      : withTimeTags(withMessage(others.filter(isMessage), message))
  }

  /** Puts what came before the window in front of it, as far as the phone has it. */
  function showOlderMsgs() {
    const list = listOf(im.currSessionId)
    const oldest = im.currSessionMsgs.find(isMessage)
    const end = list.findIndex(({ idClient }) => idClient === oldest?.idClient)
    // With 100 messages and a window that begins at index 64, this adds 28 to 63, and the next
    // call adds 0 to 27. An end of 0 means that nothing older is here, and -1 that the window's
    // oldest message isn't in the list; both add nothing.
    if (end > 0) updateCurrSessionMsgs({ type: 'concat', msgs: list.slice(Math.max(0, end - WINDOW), end) })
  }

  function formatMsg(message: ImMessage): ImMessage {
    const { type, content } = message
    // Only robot answers with a list of parts need work. Other messages come back as the same
    // object, while these are copied and the received one stays unchanged.
    if (type !== 'robot' || typeof content !== 'object' || content?.flag !== 'bot') return message
    if (!Array.isArray(content.message)) return message
    return { ...message, content: { ...content, message: content.message.map(readPart) } }
  }

  function readPart(part: RobotPart | null) {
    return part?.type === 'template' ? { ...part, content: im.chatClient?.readTemplate(part.content) } : part
  }

  function onMsg(received: ImMessage) {
    const message = formatMsg(received)
    putMsg(message)
    // Messages of other sessions go no further than their list; the window and the receipt concern
    // the open session.
    if (message.sessionId !== im.currSessionId) return
    updateCurrSessionRecMsg(message)
    updateCurrSessionMsgs({ type: 'put', msg: message })
    sendMsgReceipt()
  }

  function onRoamingMsgs({ msgs }: { msgs: ImMessage[] }) {
    updateMsgs(msgs.map(formatMsg))
  }

  /** The message stands in its session already, as one that waits, and is now replaced by what has become of it. */
  async function follow(sending: Promise<Sent>) {
    // The toast only reports the wait: sending goes on, and an answer within PATIENCE cancels it.
    const patience = setTimeout(() => $toast.showToast('网络较慢，消息将自动发出'), PATIENCE)
    const { message, error } = await sending
    clearTimeout(patience)
    if (error) $toast.showToast('消息发送失败')
    // An error and a message can come together, so a failed message also goes through onMsg and
    // replaces the waiting one.
    if (message) onMsg(message)
  }

  async function sendMsg(payload: SendPayload) {
    const message = outgoing(payload)
    if (message && im.chatClient) await follow(im.chatClient.send(message))
  }

  async function sendFileMsg(payload: FilePayload) {
    // The type is set after the spread, so an undefined type in the payload doesn't override the
    // guess from the path.
    const file: NewFile = {
      ...payload,
      type: payload.type ?? fileType(payload.filePath),
      onProgress: ({ progress }) => console.info(`上传进度：${progress}%`),
      onUploadFailed: (error) => console.error('上传失败', error),
      onUploaded: ({ url }) => console.info('上传成功', url),
    }
    if (im.chatClient) await follow(im.chatClient.sendFile(file))
  }

  /** Tries a failed message once more; it stays one message, however often that is. */
  async function sendAgain(message: ImMessage) {
    // The check on "failed" keeps a message that is waiting or has arrived from being sent twice.
    if (!im.chatClient || !message.failed) return
    await follow(im.chatClient.sendAgain(message))
  }

  function sendMsgReceipt() {
    const id = im.currSessionId ?? ''
    const lastMsg = im.sessionMap[id]?.lastMsg
    // Only chats between two people get a receipt, and it is for the last message that the session
    // record names, not for the one just received. A failure is logged and doesn't stop the
    // caller.
    if (parseSession(id)?.scene === 'p2p' && lastMsg) im.chatClient?.acknowledge(lastMsg).catch(console.error)
  }

  function replaceEverywhere(message: ImMessage) {
    const { idClient, sessionId } = message
    updateCurrSessionMsgs({ type: 'replace', idClient, msg: message })
    replaceMsg({ sessionId, idClient, msg: message })
  }

  function updateLocalMsg(message: ImMessage) {
    replaceEverywhere(message)
    // The change is on screen before the client is asked to keep it, and it stays there if that
    // fails.
    im.chatClient?.annotate(message).catch(console.error)
  }

  function setCurrSession(sessionId: string) {
    if (!sessionId) return
    updateCurrSessionId({ type: 'init', sessionId })
    // Without a client the id is still kept: the synchronised event in connection.ts calls this
    // again with it, and the window opens then.
    if (!im.chatClient) return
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
    showOlderMsgs,
    formatMsg,
    onMsg,
    onRoamingMsgs,
    onOfflineMsgs: onRoamingMsgs,
    sendMsg,
    sendFileMsg,
    sendAgain,
    sendMsgReceipt,
    updateLocalMsg,
    setCurrSession,
  }
}
