import { config } from '@/api/config'
import type { UserInfo } from '@/api/modules/account'
import { createChatClient } from '@/platform/chat'
import type { ChatEvents } from '@/platform/chat/types'
import { emitEvent } from '@/platform/events'
import { getStorage } from '@/platform/storage'
import { $dialog } from '@/utils/feedback'
import { $http } from '@/utils/http'
import type { messageActions } from './messages'
import type { peopleActions } from './people'
import { emptyState, type ImState } from './state'

type Actions = ReturnType<typeof messageActions> & ReturnType<typeof peopleActions>

interface ChatAccount {
  accid: string
  token: string
}

const RECONNECT_DELAY = 60_000

const devices: Partial<Record<string, string>> = {
  PC: '电脑版',
  Web: '网页版',
  Android: '手机版',
  iOS: '手机版',
  WindowsPhone: '手机版',
}

const storedUser = () => getStorage<UserInfo>('userInfo') || undefined

/** Changes with every sign-in, also before the new person's record has come. */
const currentSignIn = () => `${getStorage('token')} ${storedUser()?.id}`

/** The one connection to the chat service. */
export function connectionActions(im: ImState, actions: Actions) {
  /** Who used the phone when the client was made; the chat account may be another one on purpose. */
  let signIn: string

  function forgetEverything() {
    im.chatClient?.disconnect()
    Object.assign(im, emptyState())
  }

  async function IMLogin() {
    const user = storedUser()
    if (im.chatClient && signIn !== currentSignIn()) forgetEverything()
    if (im.connectState !== '已连接') {
      const { result } = await $http
        .post<ChatAccount>('/im/create', { accid: user?.id, name: user?.nickname }, null, {
          formData: true,
          showError: false,
        })
        .catch((): never => {
          throw '登录失败'
        })
      initNimSDK({ uid: result.accid, sdktoken: result.token })
    }
    return '登录成功'
  }

  function initNimSDK({ uid, sdktoken }: { uid: string; sdktoken: string }) {
    if (im.userUID && im.userUID !== uid) forgetEverything()
    else im.chatClient?.disconnect()
    const user = storedUser()
    signIn = currentSignIn()
    im.userUID = uid
    im.chatClient = createChatClient(
      { address: config.chatService, key: config.chatKey, account: uid, token: sdktoken },
      eventsFor(user),
    )
  }

  function eventsFor(user?: UserInfo): ChatEvents {
    return {
      connected() {
        im.connectState = '已连接'
        const { avatar, nickname: nick, phone } = user ?? {}
        void actions.updateMyUserInfo({ avatar, nick, phone })
      },
      connectionFailed() {
        im.connectState = '网络异常'
      },
      reconnecting() {
        im.connectState = '重连中...'
      },
      disconnected({ code, device = '' }) {
        im.connectState = '未连接'
        if (code === 'kicked')
          $dialog.showDialog(`你的帐号于被${devices[device] ?? '其他端'}踢出下线，请确定帐号信息安全!`)
        else if (code !== 302) setTimeout(() => im.chatClient?.connect(), RECONNECT_DELAY)
      },
      myCard: actions.onMyInfo,
      userCards: actions.onUserInfo,
      sessions: actions.onSessions,
      sessionChanged: actions.onUpdateSession,
      friends: (friends) => void actions.onFriends(friends),
      roamingMessages: actions.onRoamingMsgs,
      offlineMessages: actions.onOfflineMsgs,
      message: actions.onMsg,
      initFailed: console.error,
      synchronised() {
        emitEvent('onsyncdone')
        if (im.currSessionId) actions.setCurrSession(im.currSessionId)
      },
    }
  }

  return { IMLogin, initNimSDK }
}
