/*
 * Plays both ends of a chat with separate phones, each signed in to its own account. What one
 * phone writes or removes is looked for on the other one, mostly without reloading that one, so
 * the tests cover live delivery as well as the screens. Broken connections are made by
 * intercepting the chat socket or a request, and have to be set up before the page uses them.
 */
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { phones, signIn, thumb } from './support/phone'

const newPhone = phones()

async function openFriends(phone: string) {
  const page = await newPhone()
  await signIn(page, phone)
  await page.goto('./#/pages/index/center')
  await page.getByRole('button', { name: '关注好友' }).click()
  return page
}

/**
 * The name may stand anywhere in a row's text, so it has to be one that no other row contains.
 */
const friend = (page: Page, name: string) => page.locator('.friends li', { hasText: name })

const chat = './#/uni_modules/app-vavavor/pages/industry/chat'

/** Writes on the chat screen that is open. */
async function write(page: Page, text: string) {
  const field = page.getByLabel('聊天内容')
  await field.fill(text)
  await field.press('Enter')
  // The emptied field shows that the screen has taken the message; without this wait the next text
  // or a step back could come too early.
  await expect.poll(() => field.inputValue()).toBe('')
}

/** How many messages the phone keeps until they can go out. */
function countUnsent() {
  // Runs in the page, so it can use nothing from this module. A count of 0 is falsy and makes
  // waitForFunction ask again; 1 ends the wait.
  return new Promise<number>((resolve) => {
    const opening = indexedDB.open('chat')
    opening.onsuccess = () => {
      const counting = opening.result.transaction('unsent').objectStore('unsent').count()
      counting.onsuccess = () => resolve(counting.result)
    }
  })
}

test('friends see each other write, and both lists lose a removed friend', async () => {
  const [wang, zhao] = [await openFriends('13900000006'), await openFriends('13900000008')]
  // Both lists must stand before anything is written, and the 0 here proves that the later 1 comes
  // from this message.
  await friend(wang, '飞手小赵').getByText('未读消息 0').waitFor()
  await friend(zhao, '白鹭镇老王').waitFor()
  await zhao.goto(`${chat}?cid=106`)
  await write(zhao, '明天六点到')
  await zhao.goBack()
  await friend(wang, '飞手小赵').getByText('未读消息 1').waitFor()
  expect(await friend(wang, '飞手小赵').textContent()).toContain('刚刚')

  await friend(wang, '飞手小赵').getByRole('button', { name: '已添加' }).click()
  await wang.getByText('确认删除好友飞手小赵').waitFor()
  await wang.getByRole('button', { name: '确定' }).click()
  await friend(wang, '飞手小赵').waitFor({ state: 'detached' })
  // The second phone is not reloaded, so its list has to empty by itself after the removal on the
  // first.
  await zhao.getByText('暂无好友').waitFor()
  expect(await wang.locator('.friends li strong').allTextContents()).toEqual(['鹤源老沈', '植保站钱工', '晓芸'])
})

test('a message written without a connection is still seen and goes out after the app was started again', async () => {
  const [shen, cheng] = [await newPhone(), await openFriends('13900000004')]
  let connected = false
  // Reads the flag anew for each socket, so a change counts from the next connection on. The route
  // must exist before the sign-in, or a socket could open past it.
  await shen.routeWebSocket(/\/api\/chat$/, (socket) => void (connected ? socket.connectToServer() : socket.close()))
  await signIn(shen, '13900000002')
  await shen.goto('./#/pages/index/center')
  await shen.getByRole('button', { name: '关注好友' }).click()
  await shen.getByRole('button', { name: '重新加载' }).waitFor()
  await shen.goto(`${chat}?cid=104`)
  await write(shen, '收到')
  // Reloading before the message is in the database could lose it.
  await shen.waitForFunction(countUnsent)

  await shen.reload()
  await shen.locator('.own', { hasText: '收到' }).getByText('发送中').waitFor()
  // The reload before this still had no connection and showed the message as waiting; the next one
  // may connect and send it.
  connected = true
  await shen.reload()
  await friend(cheng, '鹤源老沈').getByText('未读消息 1').waitFor()
})

test('a keyboard that takes room away leaves the last message in sight', async () => {
  const page = await newPhone()
  await signIn(page, '13900000002')
  await page.goto(`${chat}?cid=103`)
  await page.getByText('暂无聊天记录').waitFor()
  // Twenty lines, numbered 0 to 19, are more than the shortened screen can hold.
  for (let line = 0; line < 20; line++) await write(page, `第${line}车菜`)
  const last = page.getByText('第19车菜')
  await last.waitFor()
  await page.getByLabel('聊天内容').focus()
  // A smaller viewport stands in for the keyboard. The last line must end above 420 - 60 = 360 px,
  // which leaves 60 px beneath it.
  await page.setViewportSize({ width: 375, height: 420 })
  await expect.poll(() => last.evaluate((line) => line.getBoundingClientRect().bottom)).toBeLessThan(420 - 60)
})

test('a picture that can’t go out says so', async () => {
  const page = await newPhone()
  const { tap, says } = thumb(page)
  await signIn(page, '13900000002')
  await page.route('**/im/create', (route) => route.abort())
  await page.goto(`${chat}?cid=104`)
  await tap('更多')
  // The wait begins before the tap, as the event could otherwise pass unheard.
  const chooser = page.waitForEvent('filechooser')
  await tap('图片')
  await (await chooser).setFiles({ name: 'field.png', mimeType: 'image/png', buffer: Buffer.alloc(100) })
  await says('消息发送失败')
})

test('the account that a link names answers there, also after a reload, and nowhere else', async () => {
  const [page, asker] = [await newPhone(), await newPhone()]
  const { screen } = thumb(page)
  await signIn(asker, '13900000007')
  await asker.goto(`${chat}?cid=1015`)
  await signIn(page, '13900000001')
  await page.goto('./api/development/consultations')
  await screen.getByRole('button', { name: '竹坞方家' }).tap()
  // The list beneath shows the last text, too.
  await screen.getByLabel('聊天内容').waitFor()
  await page.reload()
  await screen.getByText('那新烘干机要准备哪些材料').waitFor()
  await write(page, '发票和身份证')
  await asker.getByText('发票和身份证').waitFor()

  // Outside the linked chat the account signed in at the start counts again, so its own friends
  // must be listed.
  await page.goto('./#/pages/index/friends')
  await friend(page, '白鹭镇老王').waitFor()
  expect(await page.locator('.friends li strong').allTextContents()).toEqual(['白鹭镇老王', '竹坞方家', '青禾优选'])
})
