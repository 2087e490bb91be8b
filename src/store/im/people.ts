/*
 * Keeps the sessions, the friends and the cards of people in step with what the chat service
 * reports. Cards are formatted before they go into userInfos, friendslist or myInfo, while
 * searchedUsers and the callback of a search get them as the service sent them. Friend records
 * bring little about the person, so onFriends looks up the cards and merges both before storing
 * them. Sessions are stored at once and get their cards afterwards. Updates replace the lists and
 * maps, since the state is only shallowly reactive.
 */
import type { CardChanges, FriendRecord, ImSession, UserCard } from '@/platform/chat/types'
import { useChatStore } from '../chat'
import { formatUserInfo, type ImUser } from './cards'
import { mergeFriends, mergeObject, mergeSessions } from './records'
import type { ImState } from './state'

type CardChange = Partial<ImUser> & { account: string }

export interface UserSearch {
  accounts: string | string[]
  /**
   * Called only after a successful lookup, with unformatted cards.
   */
  done?: (cards: UserCard[]) => void
}

const THUMBNAIL = { width: 40, height: 40, mode: 'cover' } as const

/** Whom the user talks to: sessions, friends and everybody's cards. */
export function peopleActions(im: ImState) {
  function format(card: UserCard & FriendRecord) {
    // Without a client the portrait keeps its full address.
    return formatUserInfo(card, (address) => im.chatClient?.thumbnail(address, THUMBNAIL) ?? address)
  }

  function updateMyInfo(card: Partial<ImUser>) {
    im.myInfo = { ...im.myInfo, ...card }
  }

  function updateUserInfo(cards: CardChange[]) {
    const infos = { ...im.userInfos }
    // Cards without an account are skipped, as they have no key. The others are laid over what is
    // known, so a change with a few fields keeps the rest.
    for (const card of cards) if (card.account) infos[card.account] = mergeObject(infos[card.account], card)
    im.userInfos = infos
  }

  function updateSearchlist({ type, list }: { type: string; list: UserCard[] }) {
    if (type === 'user') im.searchedUsers = list
  }

  function onMyInfo(card: UserCard) {
    updateMyInfo(format(card))
  }

  function onUserInfo(cards: UserCard | UserCard[]) {
    const infos = [cards].flat().map(format)
    updateUserInfo(infos)
    // Only people who are already friends are passed on, because updateFriends would add anybody
    // else to the list.
    updateFriends(infos.filter(({ account }) => im.friendslist.some((friend) => friend.account === account)))
  }

  async function searchUsers({ accounts, done }: UserSearch) {
    try {
      const cards = await im.chatClient?.findUsers([accounts].flat())
      if (!cards) return
      // The user himself and known friends are left out of this write to userInfos, though they
      // stay in the search result. For friends, onFriends writes the cards through its callback.
      const strangers = cards.filter(({ account }) => account !== im.userUID && !im.userInfos[account]?.isFriend)
      updateSearchlist({ type: 'user', list: cards })
      updateUserInfo(strangers.map(format))
      // This runs inside the try, so an error thrown by the callback is logged here and doesn't
      // reach the caller.
      done?.(cards)
    } catch (error) {
      console.error(error)
    }
  }

  /** The card of the expert who is consulted. */
  async function getUserInfo(account: string) {
    if (!account) return
    // Without a client the list is empty and nothing is set. A failed lookup rejects to the
    // caller, unlike in searchUsers.
    const [card] = (await im.chatClient?.findUsers([account])) ?? []
    if (card) useChatStore().SET_EXPERT_INFO(card)
  }

  async function updateMyUserInfo(fields?: CardChanges) {
    // Nothing to change is a normal case: the connection calls this on each connect, and its
    // fields are undefined once they have been handed over.
    if (!fields || !im.chatClient) return
    try {
      const card = await im.chatClient.changeMyCard(fields)
      if (card) onMyInfo(card)
      console.info('更新我的名片成功')
    } catch (error) {
      console.error('更新我的名片失败:', error)
    }
  }

  async function isOnline({ account }: { account: string }) {
    if (!account || !im.chatClient) return
    await im.chatClient.subscribe({ type: 1, account, duration: 70, immediately: true }).catch(console.error)
    im.online = true
  }

  function updateFriends(cards: CardChange[]) {
    // Only an explicit false ends a friendship; a card that doesn't mention isFriend stays in the
    // list. Former friends are merged like the rest and then filtered out by account.
    const former = new Set(cards.filter(({ isFriend }) => isFriend === false).map(({ account }) => account))
    im.friendslist = mergeFriends(im.friendslist, cards as ImUser[]).filter(({ account }) => !former.has(account))
  }

  async function onFriends(friends: FriendRecord | FriendRecord[]) {
    // A record that doesn't say otherwise counts as a friend; an explicit false is kept, and
    // updateFriends then removes that person.
    const records = [friends].flat().map((friend) => ({ ...friend, isFriend: friend.isFriend ?? true }))
    await searchUsers({
      accounts: records.map(({ account }) => account),
      done(found) {
        // The found cards come second, so their fields win over those of the record. A friend
        // whose card wasn't found is still listed, with the defaults that format fills in.
        const cards = mergeFriends<UserCard & FriendRecord>(records, found).map(format)
        updateFriends(cards)
        updateUserInfo(cards)
      },
    })
  }

  async function addFriend(account: string) {
    try {
      const added = await im.chatClient?.befriend(account, '')
      if (added) await onFriends(added)
    } catch (error) {
      console.error(error)
    }
  }

  async function deleteFriend(account: string) {
    try {
      const former = await im.chatClient?.unfriend(account)
      if (former) onDeleteFriend(former)
    } catch (error) {
      console.error(error)
    }
  }

  function onDeleteFriend(friends: FriendRecord | FriendRecord[]) {
    // The mark takes them off friendslist, but their cards stay in userInfos, where searchUsers
    // then treats them as strangers.
    const former = [friends].flat().map((friend) => ({ ...friend, isFriend: false }))
    updateFriends(former)
    updateUserInfo(former)
  }

  async function getFriends() {
    // The catch turns an error into the value that is logged, so this doesn't reject when the
    // request fails.
    if (im.chatClient) console.info(await im.chatClient.listFriends().catch((error) => error))
  }

  function updateSessions(sessions: ImSession[]) {
    // Sorting in place is fine here, as mergeSessions returns a new array. Update times 3, 9 and 5
    // end up as 9, 5, 3.
    im.sessionlist = mergeSessions(im.sessionlist, sessions).sort((a, b) => b.updateTime - a.updateTime)
    indexSessions()
    void sessionsUserInfo()
  }

  function indexSessions() {
    // Session records are replaced on each update, so the map must be filled again after every
    // change of sessionlist, or sendMsgReceipt would read an outdated last message.
    im.sessionMap = { ...im.sessionMap, ...Object.fromEntries(im.sessionlist.map((session) => [session.id, session])) }
  }

  /** Puts the others' cards into the sessions. */
  async function sessionsUserInfo() {
    try {
      const cards = await im.chatClient?.findUsers(im.sessionlist.map(({ to }) => to))
      if (!cards) return
      const byAccount = new Map(cards.map((card) => [card.account, card]))
      // The list is read again after the wait, so sessions that came in meanwhile aren't lost;
      // they keep the user they have, as do those whose card wasn't found.
      im.sessionlist = im.sessionlist.map((session) => ({
        ...session,
        user: byAccount.get(session.to) ?? session.user,
      }))
      indexSessions()
    } catch (error) {
      console.error(error)
    }
  }

  // A blank user holds the place until sessionsUserInfo brings the card.
  const withCard = (session: ImSession): ImSession => ({ ...session, user: { avatar: '', nick: '' } })

  function onSessions(sessions: ImSession[]) {
    // A user that the service sent along is kept.
    updateSessions(sessions.map((session) => (session.user ? session : withCard(session))))
  }

  function onUpdateSession(session: ImSession) {
    updateSessions([withCard(session)])
  }

  return {
    updateMyInfo,
    updateUserInfo,
    updateSearchlist,
    onMyInfo,
    onUserInfo,
    searchUsers,
    getUserInfo,
    updateMyUserInfo,
    isOnline,
    updateFriends,
    onFriends,
    addFriend,
    deleteFriend,
    onDeleteFriend,
    getFriends,
    updateSessions,
    sessionsUserInfo,
    onSessions,
    onUpdateSession,
  }
}
