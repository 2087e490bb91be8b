/*
 * Collects the helpers that screens use to put chat records into words, under the one object
 * chatUtils. Labels come from lookup tables with a general text for unknown keys. Escaping is the
 * table-driven encode with the markup table, and the sentences for notifications come from
 * chatNotices. Nothing here touches the store directly; getFriendAlias and mergeObservedObject do
 * write to the record they are given.
 */
import type { FriendRecord, ImMessage, UserCard } from '@/platform/chat/types'
import { generateChatroomSysMsg, generateTeamSysmMsg, getNickNames, getTeamUpdateInfo } from './chatNotices'
import { formatDate, mergeObject, parseSession } from './records'

const teamConfigMap = {
  joinMode: { noVerify: '不需要验证', needVerify: '需要验证', rejectAll: '禁止任何人加入' },
  beInviteMode: { needVerify: '需要验证', noVerify: '不需要验证' },
  inviteMode: { manager: '管理员邀请', all: '所有人邀请' },
  updateTeamMode: { manager: '管理员修改', all: '所有人修改' },
  memberType: { manager: '管理员', normal: '普通成员' },
}

const messageTypes: Partial<Record<string, string>> = {
  text: '文本消息',
  image: '图片消息',
  file: '文件消息',
  audio: '语音消息',
  video: '视频消息',
  geo: '地理位置消息',
  tip: '提醒消息',
  custom: '自定义消息',
  notification: '系统通知',
  robot: '机器人消息',
}

function mapMsgType({ type }: { type: string }) {
  return messageTypes[type] ?? '未知消息类型'
}

/**
 * The keys are numbers and a Map compares strictly, so a type that arrives as the string "1" gets
 * the general label.
 */
const customTypes = new Map<unknown, string>([
  [1, '[猜拳消息]'],
  [2, '[阅后即焚]'],
  [3, '[贴图表情]'],
  [4, '[白板消息]'],
  [100, '[个人简历]'],
  [200, '[面试邀请]'],
])

/** Custom messages of these types say themselves what they are about. */
const speakingTypes: unknown[] = [201, 202]

/**
 * Gives an empty string for other kinds of message. Content that can't be parsed ends in the
 * general label, so a caller needs no error handling.
 */
function parseCustomMsg({ type, content }: Pick<ImMessage, 'type' | 'content'>) {
  if (type !== 'custom') return ''
  try {
    const custom = JSON.parse(content as string) as { type?: unknown; data?: { text?: string } }
    // A message of these types without data throws here, and the catch below turns that into the
    // general label.
    if (speakingTypes.includes(custom.type)) return custom.data!.text ?? ''
    return customTypes.get(custom.type) ?? '[自定义消息]'
  } catch {
    return '[自定义消息]'
  }
}

/** How the user calls a friend; the alias loses the white space around it. */
function getFriendAlias(friend: FriendRecord & Pick<UserCard, 'nick'>) {
  // This writes to the record that was passed in; a missing alias becomes an empty string there.
  friend.alias = friend.alias?.trim() ?? ''
  return friend.alias || friend.nick || friend.account
}

interface Replacements {
  /** Finds every match: a pattern with the flag "g". */
  pattern: RegExp
  /**
   * Unless caseSensitive is set, the match is put in lower case before the lookup, so the keys
   * must be in lower case.
   */
  entries: Record<string, string>
  caseSensitive?: boolean
}

function encode(table: Replacements | undefined, value: unknown) {
  // Null and undefined become an empty string, but 0 becomes "0".
  const text = String(value ?? '')
  if (!table) return text
  const { pattern, entries, caseSensitive } = table
  // One pass over the text, so the "&" of an inserted entity isn't encoded again: "a <b" becomes
  // "a&nbsp;&lt;b". A match without an entry stays as it is, such as a tab with the markup table.
  return text.replace(pattern, (match) => entries[caseSensitive ? match : match.toLowerCase()] ?? match)
}

const markup: Replacements = {
  pattern: /[<>&"'\s]/g,
  entries: {
    '<': '&lt;',
    '>': '&gt;',
    '&': '&amp;',
    ' ': '&nbsp;',
    '"': '&quot;',
    "'": '&#39;',
    '\n': '<br/>',
    '\r': '',
  },
}

const escape = (value: unknown) => encode(markup, value)

/** Sets what the source has on a record that others watch. */
function mergeObservedObject<T extends object>(target: T, source: Partial<T>) {
  // Only null and undefined are left out; an empty string, 0 or false does overwrite the target's
  // value.
  const present = Object.entries(source).filter(([, value]) => value !== undefined && value !== null)
  return Object.assign(target, Object.fromEntries(present))
}

/** Turns records of the chat into texts. */
export const chatUtils = {
  mapMsgType,
  parseCustomMsg,
  generateChatroomSysMsg,
  generateTeamSysmMsg,
  getTeamUpdateInfo,
  getNickNames,
  getFriendAlias,
  parseSession,
  encode,
  escape,
  mergeObject,
  mergeObservedObject,
  teamConfigMap,
  formatDate,
}
