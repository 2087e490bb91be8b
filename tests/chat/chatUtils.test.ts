/*
 * Checks the texts that chatUtils makes of custom messages, group and chat room notices, special
 * characters and friends' names. The functions are given plain objects; the table of group notices
 * also sets up a store, as one's own account reads as 你 there.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it } from 'vitest'
import { useImStore } from '@/store/im'
import { chatUtils } from '@/store/im/chatUtils'

const { encode, escape, getFriendAlias, generateChatroomSysMsg, generateTeamSysmMsg, parseCustomMsg } = chatUtils

// The type has to be the number 3, as "3" yields the general text; 201 without data does so too,
// while 202 with empty data gives an empty string.
it.each([
  ['{"type":3}', '[贴图表情]'],
  ['{"type":"3"}', '[自定义消息]'],
  ['{"type":201,"data":{"text":"你好"}}', '你好'],
  ['{"type":202,"data":{}}', ''],
  ['{"type":201}', '[自定义消息]'],
  ['no json', '[自定义消息]'],
])('sums up the custom message %s', (content, summary) => {
  expect(parseCustomMsg({ type: 'custom', content })).toBe(summary)
  expect(parseCustomMsg({ type: 'text', content })).toBe('')
})

it.each([
  ['addTeamMembers', 'ABC', 'C邀请A,B加入群'],
  ['removeTeamMembers', 'ABC', 'A,B被C移出群'],
  ['acceptTeamInvite', 'AB', 'A接受了B入群邀请'],
  ['passTeamApply', 'AA', 'A加入群'],
  ['passTeamApply', 'ABC', 'A通过了B,C入群邀请'],
  ['addTeamManagers', 'AB', 'B新增了A为管理员'],
  ['removeTeamManagers', 'AB', 'B移除了A的管理员权限'],
  ['leaveTeam', 'M', '你退出了群'],
  ['dismissTeam', 'A', 'A解散了群'],
  ['transferTeam', 'AB', 'A转让群主给B'],
  ['updateTeamMute', 'AB', 'B被管理员解除禁言'],
  ['other', 'A', undefined],
])('tells of %s by %s', (type, members, text) => {
  setActivePinia(createPinia())
  useImStore().userUID = 'M'
  // One letter makes one user: ABC becomes A, B and C, and for addTeamMembers the last of them, C,
  // is the one who invites.
  const users = [...members].map((account) => ({ account, nick: account }))
  expect(generateTeamSysmMsg({ attach: { type, users } })).toBe(text)
})

it('tells the first change of a group only', () => {
  const attach = { type: 'updateTeam', users: [{ account: 'a', nick: 'A' }], team: { name: '种植群', intro: '交流' } }
  expect(generateTeamSysmMsg({ attach })).toBe('A修改群名为种植群')
  expect(generateTeamSysmMsg({ attach: { ...attach, team: { inviteMode: 'manager' } } })).toBe('邀请他人权限为管理员')
})

it('names the account where a chat room knows no nick', () => {
  expect(generateChatroomSysMsg({ attach: { type: 'blackMember', toNick: [], to: ['a'] } })).toBe('a被管理员拉入黑名单')
})

it('makes a text safe for rich display', () => {
  // Carriage return and line feed together give one break, and the tab stays.
  expect(escape(`<a b='1'>\t&\r\n"`)).toBe('&lt;a&nbsp;b=&#39;1&#39;&gt;\t&amp;<br/>&quot;')
  expect(encode(undefined, undefined)).toBe('')
})

it('calls a friend by alias, nick or account', () => {
  const friend = { account: 'a', nick: 'A', alias: ' 老张 ' }
  expect(getFriendAlias(friend)).toBe('老张')
  // The trimmed alias is also written back into the object passed in.
  expect(friend.alias).toBe('老张')
  expect(getFriendAlias({ account: 'a', alias: ' ', nick: 'A' })).toBe('A')
  expect(getFriendAlias({ account: 'a' })).toBe('a')
})
