/*
 * Provides the first friendships and conversations of the chat, and the shapes in which the
 * service stores them. Each conversation is written as short lines with an age in minutes, which
 * talk turns into full messages. The ages are counted back from the moment the module loads.
 */
import type { ImMessage } from '@/platform/chat/types'
import { picture } from '../pictures/address'

/** A message as the service keeps it: the same for both sides. */
export type Message = Omit<ImMessage, 'sessionId' | 'flow' | 'localCustom'>

/**
 * One record serves both members. Messages stand oldest first, as the service takes the last one
 * for the newest.
 */
export interface Conversation {
  members: [string, string]
  messages: Message[]
  /** Up to when each member has read. */
  read: Partial<Record<string, number>>
}

/**
 * Ending a friendship sets isFriend to false and keeps the record.
 */
export interface Friendship {
  members: [string, string]
  isFriend: boolean
}

export const friendships: Friendship[] = (
  [
    ['106', '102'],
    ['106', '108'],
    ['106', '109'],
    ['106', '101'],
    ['101', '107'],
    ['101', '103'],
    ['102', '104'],
    ['102', '103'],
    ['103', '107'],
  ] as const
).map(([a, b]) => ({ members: [a, b], isFriend: true }))

/** Minutes ago, who wrote, and what; an address is a picture. */
type Line = [minutes: number, from: string, text: string]

/**
 * In minutes, like the ages of the lines: 1440.
 */
const day = 24 * 60

/**
 * talk may be used before it is written because function declarations are hoisted; day is a
 * constant and has to stand above.
 */
export const conversations: Conversation[] = [
  talk('106', '102', [
    [3 * day + 42, '106', '沈总，下一批紫茎禾芷的种苗什么时候能提？我这边地已经整好了。'],
    [3 * day + 30, '102', '老王，育苗棚里那批再有五六天就够标准了，给你留八千株。'],
    [3 * day + 28, '106', '好，八千株正好种满东边四亩。'],
    [95, '102', '种苗今天下午出棚，三点以后随时可以来拉。'],
    [93, '102', picture('field', 12, '育苗大棚')],
    [92, '102', '来的时候带上筐，别压着根。'],
  ]),
  talk('106', '108', [
    [day + 200, '106', '小赵，我家禾芷想打一遍防病的药，大概二十亩。'],
    [day + 180, '108', '王叔，后天早上没风的话我六点到，一个多小时就能飞完。'],
    [day + 175, '106', '行，药我先备好。'],
  ]),
  talk('106', '109', [
    [18 * day, '106', '钱工，菜叶子背面有小白虫，这是什么？'],
    [18 * day - 20, '109', '这是白粉虱，先挂黄板，虫口多了再用药，注意安全间隔期。'],
  ]),
  talk('101', '107', [
    [2 * day, '101', '方姐，周末园子里还能采摘吗？我们一家四口。'],
    [2 * day - 15, '107', '能的，小番茄正好，上午来最新鲜，到了给我打电话。'],
    [8, '107', '明天预报有雨，要不改到周日上午？'],
  ]),
  talk('107', '1015', [
    [
      2 * day + 30,
      '107',
      '提问文章:</br>农机购置与应用补贴实施指南</br>问题类型:补贴条件</br>提问内容:</br>合作社买二手烘干机能申请补贴吗？',
    ],
    [2 * day + 12, '1015', '您好，补贴只针对新购置、列入目录的机具，二手设备不在范围内。'],
    [40, '107', '明白了，那新烘干机要准备哪些材料？'],
  ]),
  talk('102', '104', [
    [day + 60, '102', '程总，明天两吨鲜菜发省城，冷藏车几点能到基地？'],
    [day + 50, '104', '凌晨四点到，车厢提前打到四度。'],
    [25, '104', '车已经到省城市场了，全程温度记录稍后发你。'],
  ]),
]

function talk(a: string, b: string, lines: Line[]): Conversation {
  const messages = lines.map(([minutes, from, text], index): Message => {
    // The index makes idClient unique within a conversation and the same after each start.
    const common = {
      idClient: `sample-${a}-${b}-${index}`,
      scene: 'p2p' as const,
      from,
      to: from === a ? b : a,
      time: Date.now() - minutes * 60_000,
    }
    // A leading slash is the only sign of a picture, so a text message must not begin with one.
    if (!text.startsWith('/')) return { ...common, type: 'text', text }
    return { ...common, type: 'image', file: { url: text, w: 600, h: 400, name: 'picture', ext: 'svg', size: 0 } }
  })
  // Everything has been read until yesterday.
  const yesterday = Date.now() - day * 60_000
  // Messages from the last 24 hours thus start as unread for the one who received them: 106 finds
  // three from 102, sent 95, 93 and 92 minutes ago.
  return { members: [a, b], messages, read: { [a]: yesterday, [b]: yesterday } }
}
