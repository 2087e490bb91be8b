/*
 * Plays a consultation with an expert from the question form through the chat to the rating, on
 * top of a simulated chat service. ask fills in the form and ends when the chat has opened;
 * bubbles then tells which own messages are no longer waiting. Faults and held answers choose the
 * moment at which the service fails or is late, while the stores are read or reset to check what
 * outlasts a page. The last test runs deadline alone on a fake clock.
 */
import { expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { installChat } from '../chat/support/phones'
import '@/components/form/form-screen.vue'
import { useChatStore } from '@/store/chat'
import { useImStore } from '@/store/im'
import { keepMember } from '@/utils/member'
import { deadline } from '@/uni_modules/zv-digitalfinance/consultation/deadline'
import { startApp } from '../support/app'
import { told } from '../support/told'

const chat = installChat()
const app = await startApp()
const folder = '/uni_modules/zv-digitalfinance/pages/project'

/** What has reached the expert. */
const bubbles = () =>
  [...app.screen().querySelectorAll('.own:not(:has(.waiting)) .bubble')].map(({ textContent }) => textContent)

/**
 * Needs the question form on screen. It waits for the route only, so the message may still be
 * under way when it returns.
 */
async function ask(content: string) {
  await app.type('提问内容', content)
  app.tap('提交')
  await vi.waitFor(() => expect(app.route()).toContain('/chat?'))
}

test('the expert shows his face; a second question still names its article; one that is too long is not sent', async () => {
  chat.signInAs('106')
  // Unencoded, the ampersand would end the title within the address, and the percent sign could be
  // taken for the start of an escape.
  await app.open(`${folder}/question?title=${encodeURIComponent('补贴 100% & 条件')}`, '补贴 100% & 条件')
  await ask('第一问')
  await vi.waitFor(() => expect(bubbles()).toHaveLength(1))
  app.tap('返回')
  await app.shown('遇到的问题类型')
  await ask('第二问')
  await vi.waitFor(() => expect(bubbles()).toHaveLength(2))
  expect(app.screen().querySelector('.message:not(.own) img')!.getAttribute('src')).toContain('/portrait/')
  for (const text of bubbles()) expect(text).toContain('提问文章:\n补贴 100% & 条件\n')

  app.tap('返回')
  await app.shown('遇到的问题类型')
  // The form lets 300 characters pass, but the lines naming the article are put before them, which
  // takes the message beyond the limit.
  await ask('长'.repeat(300))
  await vi.waitFor(() => expect(document.body.textContent).toContain('输入内容不能超过300字'))
  expect(bubbles()).toHaveLength(2)
  // The refused question is also dropped from the store, so it does not go out at the next visit.
  expect(useChatStore().picConsultation.content).toBeUndefined()
})

// The last column counts the questions that arrive. Resetting the store empties its memory as a
// reload does, so the question must have been kept elsewhere; a change of member in between must
// hold it back.
test.each([
  ['goes out after a reload', () => useChatStore().$reset(), 1],
  ['goes out in nobody else’s name', () => keepMember('13900000002', chat.signIn('13900000002')), 0],
])('a question that the chat could not take %s', async (_, happens, sent) => {
  chat.signInAs('106')
  chat.fault('im/create', { code: 500, times: 1 })
  await app.open(`${folder}/question?title=${encodeURIComponent('补贴条件')}`, '补贴条件')
  await ask('能补多少')
  await app.open('/pages/index/center', '关注好友')
  happens()
  // Opened without a question in the address, so only one that was kept can be sent.
  await app.open(`${folder}/chat`, '您好')
  // Whatever was sent before it is there once this is.
  await useImStore().sendMsg({ type: 'text', scene: 'p2p', to: '1015', text: '在吗' })
  await nextTick()
  // The one added is the message sent just above: 2 bubbles after the reload, 1 for the other
  // member.
  expect(bubbles()).toHaveLength(sent + 1)
})

test('a consultation without time ends at once, and the question has arrived', async () => {
  chat.signInAs('102')
  chat.fault('im/getBreakTime', { result: 0, delay: 500, times: 1 })
  await app.open(`${folder}/detail?id=10602`, '我要提问')
  app.tap('我要提问')
  await app.shown('遇到的问题类型')
  await ask('来得及吗')
  await vi.waitFor(() => expect(app.route()).toContain('/detail?'))
  const kinds = () => useImStore().msgs['p2p-1015']?.map(({ type }) => type)
  // The question lies between two notices, so it was delivered before the consultation was closed.
  await vi.waitFor(() => expect(kinds()).toEqual(['tip', 'text', 'tip']))
})

test('who leaves while his rating is on its way goes undisturbed', async () => {
  chat.signInAs('102')
  await app.open(`${folder}/chat`, '结束咨询')
  app.tap('结束咨询')
  await app.shown('整体评价')
  app.screen().querySelector<HTMLElement>('.van-rate__item')!.click()
  const answer = chat.hold('im/appraise')
  // Lets the chosen star reach the form before it is submitted.
  await nextTick()
  app.tap('提交')
  await app.open(`${folder}/detail?id=10602`, '我要提问')
  // The answer arrives when the chat has already been left; the success message is still expected.
  await answer()
  await told('提交成功')
})

test('a wait beyond what browsers can count does not end at once', () => {
  vi.useFakeTimers()
  const run = vi.fn()
  const day = 24 * 3_600_000
  // Browsers keep a timeout in a signed 32-bit number of milliseconds, about 24.8 days. 30 days
  // are 2,592,000,000 ms, above 2,147,483,647, and a plain setTimeout would fire almost at once.
  deadline(30 * day, run)
  vi.advanceTimersByTime(29 * day)
  expect(run).not.toHaveBeenCalled()
  vi.advanceTimersByTime(day)
  expect(run).toHaveBeenCalledOnce()
  vi.useRealTimers()
})
