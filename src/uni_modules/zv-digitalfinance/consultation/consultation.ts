/*
 * Runs the screen of a chat, mostly for consulting the expert. Once the session calls `greet`, the
 * expert's greeting and the question left in the chat store are sent. Meanwhile the back end is
 * asked how many hours the talk may last, and a clock is started. The talk ends when that clock
 * runs out or the user gives a rating, and the page is then left.
 */
import { computed } from 'vue'
import { account } from '@/api/modules/account'
import { chatSession } from '@/components/chat/chatSession'
import { goBack, isOnScreen, onLoad, onUnload, usePage } from '@/platform/pages'
import { storeToRefs } from '@/store/define'
import { useChatStore } from '@/store/chat'
import { useImStore } from '@/store/im'
import { formatTime } from '@/utils/DateUtil'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { ownInfo } from '@/utils/member'
import { isImage } from '@/utils/openFile'
import { digitalFinanceApi } from '../api'
import { expertChatAccount, expertUserId } from '../config'
import { deadline } from './deadline'
import { namedAccount } from './namedAccount'

const HOUR = 3_600_000
const LONGEST_QUESTION = 300

/** A talk with the expert: greeted, given the question, ended by the clock or by a rating. */
export function consultation() {
  const page = usePage()
  const chat = useChatStore()
  const { expertInfo } = storeToRefs(chat)
  const im = useImStore()

  const startTime = formatTime(new Date())
  const hour = new Date().getHours()
  // Read once from the device's clock when the page opens: 9:00 to 16:59 counts as online, and a
  // talk that runs past 17:00 keeps its status.
  const isOnline = hour >= 9 && hour < 17
  const greeting = computed(() =>
    isOnline
      ? `您好，我是${expertInfo.value.nick || '专家'}，您有什么问题都可以咨询，很高兴问您解答。`
      : '您好，目前客服不在线，您可以留言在线后会为您解答，在线时间为9:00 ~ 17:00',
  )

  const cid = page.query.cid || expertChatAccount
  /** Others write to each other here as well; only the expert greets and is asked. */
  const isExpert = cid === expertChatAccount
  // `greet` is handed over before its definition, which works because function declarations are
  // hoisted.
  const session = chatSession(cid, greet, namedAccount())

  function greet() {
    if (!isExpert) return
    void im.getUserInfo(cid)
    void session.sendTip(greeting.value)
    handOver()
  }

  // Sends what the form left in the store: first the attachments that have a stored address, then
  // the question. Without `content` nothing is sent, not even the attachments.
  function handOver() {
    const { title = '', type = '', content, file } = chat.picConsultation
    if (!content) return
    const attachments = Array.isArray(file) ? file : []
    for (const { success_path: url } of attachments.filter((stored) => stored.success_path)) {
      if (isImage(url)) {
        void session.sendFile({ type: 'image', file: { w: '50', h: '50', url, name: 'test', ext: '.png', size: 100 } })
      } else void session.sendFile({ type: 'video', filePath: url })
    }
    const question = `提问文章:</br>${title}</br>问题类型:${type}</br>提问内容:</br>${content}`
    if (question.length <= LONGEST_QUESTION) void session.sendText(question)
    else $toast.showToast('输入内容不能超过300字')
    // Emptied so that a later greeting doesn't send the same question again.
    chat.SET_PIC_CONSULT_CONTENT({})
  }

  function handleEndChart() {
    void session.sendTip('已经结束咨询')
    chat.SET_TIME(0)
  }

  /** Past the form or the list from which the talk was opened, unless the user has left already. */
  const leave = () => isOnScreen(page) && goBack(2)

  // Tells the reply below whether the page has gone in the meantime; without it a clock could
  // start after `onUnload` and nothing would stop it.
  let isOpen = true
  let stopClock = () => {}

  onLoad(async () => {
    const { result } = await $http.post(digitalFinanceApi.getChatTime)
    if (!isOpen) return
    // An answer of "2" gives 2 × 3,600,000 = 7,200,000 ms. An unreadable one counts as 0, for
    // which `deadline` runs its callback at once.
    const hours = Number(result) || 0
    chat.SET_TIME(hours)
    stopClock = deadline(hours * HOUR, () => {
      void leave()
      handleEndChart()
    })
  })
  onUnload(() => {
    isOpen = false
    stopClock()
  })

  async function rate(grade: number) {
    // Awaited first: if it throws, the talk stays open and its clock goes on.
    await $http.post(account.imAppraise, {
      grade,
      startTime,
      endTime: formatTime(new Date()),
      targetUserId: expertUserId,
      userId: ownInfo().id,
    })
    $toast.showSuccess('提交成功')
    // Stopped before the talk is ended here, or the clock could end it a second time.
    stopClock()
    handleEndChart()
    setTimeout(leave, 500)
  }

  // With anyone but the expert there is only a picture, and none until that user's details are in
  // the store.
  const shown = computed(() =>
    isExpert
      ? { head: expertInfo.value.avatar, status: isOnline ? '在线' : '离线', greeting: greeting.value }
      : { head: im.userInfos[cid]?.avatar },
  )

  return { session, shown, rate }
}
