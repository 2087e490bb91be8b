/*
 * Turns the notifications of chat rooms and teams into the Chinese sentences that stand in a
 * conversation. Both generators branch on the type in the attachment and replace a missing
 * attachment with a notice of empty type. Team sentences get their names from getNickNames, which
 * reads the signed-in account from the store at the time of the call. Changes to a team's settings
 * are passed on to a function of their own.
 */
import type { ImMessage, Notice } from '@/platform/chat/types'
import { useImStore } from '../im'

type Noticed = Pick<ImMessage, 'attach'>
type Member = { account: string; nick: string }

/** A notification may come without saying of what. */
const nothing: Notice = { type: '' }

/**
 * These sentences lack a subject: the name of the person concerned goes in front.
 */
const aboutTarget: Partial<Record<string, string>> = {
  blackMember: '被管理员拉入黑名单',
  unblackMember: '被管理员解除拉黑',
  gagMember: '被管理员禁言',
  ungagMember: '被管理员解除禁言',
  addManager: '被任命管理员身份',
  removeManager: '被解除管理员身份',
  addTempMute: '被管理员临时禁言',
  removeTempMute: '被管理员解除临时禁言',
}

export function generateChatroomSysMsg({ attach = nothing }: Noticed) {
  const { type, fromNick, to, toNick } = attach
  const nick = toNick?.[0]
  // The first entry of "to" stands in only when the nickname is null or undefined; an empty
  // nickname stays empty.
  if (aboutTarget[type]) return `${nick ?? to?.[0]}${aboutTarget[type]}`
  switch (type) {
    case 'memberEnter':
      return `欢迎${fromNick}进入直播间`
    case 'memberExit':
      return `${fromNick}离开了直播间`
    case 'addCommon':
      return '管理员添加普通成员'
    case 'removeCommon':
      return '管理员删除普通成员'
    case 'kickMember':
      return `${nick}被管理员踢出房间`
    default:
      return '通知消息'
  }
}

export function getNickNames(users: Member[]) {
  const { userUID } = useImStore()
  // Before anybody has signed in userUID is null, so nobody becomes 你.
  return users.map(({ account, nick }) => (account === userUID ? '你' : nick))
}

/**
 * The place in users decides who acts: the last one for invitations, removals and managers, the
 * first one for approvals and transfers. Users A, B and C with addTeamMembers give "C邀请A,B加入群". A
 * type without a case gives undefined.
 */
export function generateTeamSysmMsg({ attach = nothing }: Noticed) {
  const { type, users = [], mute } = attach
  const names = getNickNames(users)
  const [first, ...afterFirst] = names
  const last = names.at(-1)
  const rest = afterFirst.join()
  const others = names.slice(0, -1).join()
  switch (type) {
    case 'updateTeam':
      return getTeamUpdateInfo({ attach })
    case 'addTeamMembers':
      return `${last}邀请${others}加入群`
    case 'removeTeamMembers':
      return `${others}被${last}移出群`
    case 'acceptTeamInvite':
      return `${others}接受了${last}入群邀请`
    case 'passTeamApply':
      // Two equal names mean that somebody came in by himself: A, A gives "A加入群", while A, B gives
      // "A通过了B入群邀请".
      return afterFirst.length === 1 && rest === first ? `${first}加入群` : `${first}通过了${rest}入群邀请`
    case 'addTeamManagers':
      return `${last}新增了${others}为管理员`
    case 'removeTeamManagers':
      return `${last}移除了${others}的管理员权限`
    case 'leaveTeam':
      return `${names.join()}退出了群`
    case 'dismissTeam':
      return `${names.join()}解散了群`
    case 'transferTeam':
      return `${first}转让群主给${rest}`
    case 'updateTeamMute':
      return `${rest}被管理员${mute ? '禁言' : '解除禁言'}`
  }
}

/** The first change that the notification holds. */
export function getTeamUpdateInfo({ attach = nothing }: Noticed) {
  const { users = [], team = {} } = attach
  const actor = getNickNames(users).at(-1)
  const { name, intro, joinMode, inviteMode, updateTeamMode, beInviteMode } = team
  const joinModes: Partial<Record<string, string>> = { noVerify: '不需要验证', needVerify: '需要验证' }
  // The order of these tests decides which change is told when several come together; an empty
  // name or introduction counts as no change.
  if (name) return `${actor}修改群名为${name}`
  if (intro) return `${actor}修改群介绍为${intro}`
  if (joinMode) return `群身份验证模式更新为${joinModes[joinMode] ?? '禁止任何人加入'}`
  if (inviteMode) return `邀请他人权限为${inviteMode === 'all' ? '所有人' : '管理员'}`
  if (updateTeamMode) return `群资料修改权限为${updateTeamMode === 'all' ? '所有人' : '管理员'}`
  if (beInviteMode) return `被邀请人身份${beInviteMode === 'noVerify' ? '不需要验证' : '需要验证'}`
  return '更新群信息'
}
