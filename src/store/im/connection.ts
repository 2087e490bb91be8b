import { noChange, path } from '@/api/path'
import { config } from '@/api/config'
import type { UserInfo } from '@/api/modules/account'
import { createChatClient } from '@/platform/chat'
import type { CardChanges, ChatEvents } from '@/platform/chat/types'
import { emitEvent } from '@/platform/events'
import { Refusal } from '@/platform/refusal'
import { getStorage, onStorageChange } from '@/platform/storage'
import { $dialog } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { askMember, ownInfo } from '@/utils/member'
import { reportFault } from '@/utils/reply'
import type { messageActions } from './messages'
import type { peopleActions } from './people'
import { emptyState, type ImState } from './state'

type Actions = ReturnType<typeof messageActions> & ReturnType<typeof peopleActions>

export interface Login {
  uid: string
  sdktoken: string
}

const RECONNECT_DELAY = 60_000
const FAILED = { message: '登录失败' }

const devices: Partial<Record<string, string>> = {
  PC: '电脑版',
  Web: '网页版',
  Android: '手机版',
  iOS: '手机版',
  WindowsPhone: '手机版',
}

/** The member's own account. Right after a sign-in the phone may not know yet who he is. */
async function askAccount() {
  const member = ownInfo().id ? ownInfo() : ((await askMember({ showError: false })) ?? {})
  const { result: account } = await $http.post(
    noChange(path<{ accid: string; token: string }>()('/im/create')),
    { accid: member.id, name: member.nickname },
    null,
    { formData: true, showError: false },
  )
  return { member, account }
}

/** The one connection to the chat service. */
export function connectionActions(im: ImState, actions: Actions) {
  /** What the member's own account shows of him once it is connected. */
  let ownCard: CardChanges | undefined
  /** Whose own account it is. */
  let ownId: string | undefined

  onStorageChange('member', forgetEverything)

  // The others see a new name or portrait at once.
  onStorageChange('userInfo', () => {
    const member = ownInfo()
    if (!member.id || member.id !== ownId) return
    ownCard = cardOf(member)
    if (im.connectState === '已连接') showOwnCard()
  })

  function showOwnCard() {
    void actions.updateMyUserInfo(ownCard)
    ownCard = undefined
  }

  const cardOf = ({ nickname, avatar, phone }: Partial<UserInfo>): CardChanges => ({ nick: nickname, avatar, phone })

  function forgetEverything() {
    im.chatClient?.disconnect()
    Object.assign(im, emptyState())
  }

  /** Connects the member's own account, or one that a link has named; what the other one had open goes. */
  async function IMLogin(login?: Login) {
    if (login && !login.sdktoken) throw new Refusal(FAILED)
    if (im.named !== login?.uid) forgetEverything()
    if (im.chatClient && im.connectState !== '未连接') hurry()
    else if (login) initNimSDK(login)
    else await startAsMember()
    return '登录成功'
  }

  /** The client comes back by itself, but whoever asks doesn't want to wait for that. */
  function hurry() {
    if (im.connectState === '已连接') return
    im.connectState = ''
    im.chatClient!.connect()
  }

  async function startAsMember() {
    const token = getStorage('token')
    const { member, account } = await askAccount().catch((reason): never => {
      reportFault(reason)
      throw new Refusal(FAILED)
    })
    // Another account is asked for meanwhile, or the service knows nobody of that name.
    if (im.named || token !== getStorage('token') || !account?.accid) throw new Refusal(FAILED)
    ownCard = cardOf(member)
    ownId = member.id
    start({ uid: account.accid, sdktoken: account.token })
  }

  function initNimSDK(login: Login) {
    ownCard = ownId = undefined
    start(login)
    im.named = login.uid
  }

  /** The screens of the named account are closed. */
  function leaveNamed() {
    if (im.named) forgetEverything()
  }

  function start({ uid, sdktoken }: Login) {
    if (im.userUID && im.userUID !== uid) forgetEverything()
    else im.chatClient?.disconnect()
    im.connectState = ''
    im.userUID = uid
    im.chatClient = createChatClient(
      { address: config.chatService, key: config.chatKey, account: uid, token: sdktoken },
      events,
    )
  }

  const events: ChatEvents = {
    connected() {
      im.connectState = '已连接'
      showOwnCard()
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
      im.isSynchronised = true
      emitEvent('onsyncdone')
      if (im.currSessionId) actions.setCurrSession(im.currSessionId)
    },
  }

  return { IMLogin, initNimSDK, leaveNamed }
}
