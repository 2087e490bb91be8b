import type { ChatClient, ImMessage, ImSession, UserCard } from '@/platform/chat/types'
import type { ImUser } from './cards'
import type { WindowItem } from './window'

export type ConnectState = '' | '已连接' | '网络异常' | '重连中...' | '未连接'

/** What is known before the first connection, and again once another person signs in. */
export function emptyState() {
  return {
    connectState: '' as ConnectState,
    /** Whether the lists below are the service's, and not only empty because nothing has come yet. */
    isSynchronised: false,
    chatClient: undefined as ChatClient | undefined,
    userUID: null as string | null,
    /** The same while it is an account that a link has named, in place of the member's own. */
    named: undefined as string | undefined,
    myInfo: {} as Partial<ImUser>,
    userInfos: {} as Record<string, ImUser>,
    friendslist: [] as ImUser[],
    /** By session, each list in the order of time. */
    msgs: {} as Record<string, ImMessage[]>,
    /** The newest first. */
    sessionlist: [] as ImSession[],
    sessionMap: {} as Record<string, ImSession>,
    currSessionId: null as string | null,
    /** The part of the current session that is on screen, with time tags. */
    currSessionMsgs: [] as WindowItem[],
    /** The last message that came or went in the current session. */
    currSessionRecMsg: {} as Partial<ImMessage>,
    /** The oldest message on screen; older pages go before it. */
    currSessionLastMsg: undefined as ImMessage | undefined,
    searchedUsers: [] as UserCard[],
    online: undefined as boolean | undefined,
  }
}

export type ImState = ReturnType<typeof emptyState>
