import type { FriendRecord, UserCard } from '@/platform/chat/types'

/** A person as the screens show them. */
export interface ImUser extends Required<Omit<UserCard, 'custom'>>, Omit<FriendRecord, 'account'> {
  custom: unknown
}

const genders: Partial<Record<string, string>> = { male: '男', female: '女', unknown: '' }

function parseCustom(custom = ''): unknown {
  try {
    return custom ? JSON.parse(custom) : { data: '' }
  } catch {
    return { data: custom }
  }
}

/** Makes a card of the chat service ready for display; a card goes through this once. */
export function formatUserInfo(card: UserCard & FriendRecord, thumbnail: (address: string) => string): ImUser {
  return {
    ...card,
    nick: card.nick || '',
    avatar: card.avatar ? thumbnail(card.avatar) : '',
    birth: card.birth || '',
    email: card.email || '',
    tel: card.tel || '',
    sign: card.sign || '',
    gender: genders[card.gender ?? ''] ?? '未知',
    custom: parseCustom(card.custom),
    createTime: card.createTime || Date.now(),
    updateTime: card.updateTime || Date.now(),
  }
}
