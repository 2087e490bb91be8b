import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import type { useImStore } from '@/store/im'
import { phones, signIn } from './support/phone'

const newPhone = phones()

async function openFriends(phone: string) {
  const page = await newPhone()
  await signIn(page, phone)
  await page.goto('./#/pages/index/center')
  await page.getByRole('button', { name: '关注好友' }).click()
  return page
}

const friend = (page: Page, name: string) => page.locator('.friends li', { hasText: name })

/** Writes as a chat screen does. */
function write(page: Page, to: string, text: string) {
  return page.evaluate(
    ([to, text]) => {
      const app = document.querySelector('#app') as unknown as { __vue_app__: { config: { globalProperties: never } } }
      const { $pinia } = app.__vue_app__.config.globalProperties as { $pinia: { _s: Map<string, unknown> } }
      const im = $pinia._s.get('im') as ReturnType<typeof useImStore>
      void im.sendMsg({ type: 'text', scene: 'p2p', to: to, text: text })
    },
    [to, text],
  )
}

/** How many messages the phone keeps until they can go out. */
function countUnsent() {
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
  await friend(wang, '飞手小赵').getByText('未读消息 0').waitFor()
  await friend(zhao, '白鹭镇老王').waitFor()
  await write(zhao, '106', '明天六点到')
  await friend(wang, '飞手小赵').getByText('未读消息 1').waitFor()
  expect(await friend(wang, '飞手小赵').textContent()).toContain('刚刚')

  await friend(wang, '飞手小赵').getByRole('button', { name: '已添加' }).click()
  await wang.getByText('确认删除好友飞手小赵').waitFor()
  await wang.getByRole('button', { name: '确定' }).click()
  await friend(wang, '飞手小赵').waitFor({ state: 'detached' })
  await zhao.getByText('暂无好友').waitFor()
  expect(await wang.locator('.friends li strong').allTextContents()).toEqual(['鹤源老沈', '植保站钱工', '晓芸'])
})

test('a message written without a connection goes out after the app was started again', async () => {
  const [shen, cheng] = [await newPhone(), await openFriends('13900000004')]
  let connected = false
  await shen.routeWebSocket(/\/api\/chat$/, (socket) => void (connected ? socket.connectToServer() : socket.close()))
  await signIn(shen, '13900000002')
  await shen.goto('./#/pages/index/center')
  await shen.getByRole('button', { name: '关注好友' }).click()
  await shen.getByRole('button', { name: '重新加载' }).waitFor()
  await write(shen, '104', '收到')
  await shen.waitForFunction(countUnsent)

  connected = true
  await shen.reload()
  await friend(cheng, '鹤源老沈').getByText('未读消息 1').waitFor()
})
