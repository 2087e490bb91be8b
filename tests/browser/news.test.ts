/*
 * Follows two kinds of text through the app: a question with a photo that goes from a grower to an
 * expert, and an article from its draft to its withdrawal. The first test needs two phones and
 * cuts the expert's socket while he answers. The second goes through one account's publishing
 * screens and finds the article again by the id in its address. Both attach the same photo through
 * the browser's file chooser.
 */
import { readFile } from 'node:fs/promises'
import type { Page } from 'playwright-core'
import { expect, test } from 'vitest'
import { phones, signIn, thumb } from './support/phone'

const newPhone = phones()

/**
 * The path is relative to the folder in which the tests are started.
 */
const photo = { name: '叶片.png', mimeType: 'image/png', buffer: await readFile('docs/home.png') }

async function person(number: string) {
  const page = await newPhone()
  await signIn(page, number)
  return { page, ...thumb(page) }
}

async function attach(page: Page, button: string) {
  // Starts waiting ahead of the tap that opens the chooser, then hands over the photo.
  const chooser = page.waitForEvent('filechooser')
  await thumb(page).tap(button)
  await (await chooser).setFiles(photo)
}

/** What stands in the chat, without the greetings. */
const talk = (page: Page) =>
  page
    .locator('.page:not(.covered) .message')
    .evaluateAll((lines) =>
      lines
        .map((line) => (line.querySelector('.picture') ? '图片' : (line.querySelector('.bubble')!.textContent ?? '')))
        .filter((text) => !text.startsWith('您好，')),
    )

test('a question with a photo reaches the expert after a reload, is answered after a lost connection and rated', async () => {
  const grower = await person('13900000006')
  await grower.page.goto('./#/uni_modules/zv-digitalfinance/pages/project/projectIndex')
  await grower.screen.getByText('新型经营主体贴息贷款申报开始').tap()
  await grower.tap('我要提问')
  await grower.type('提问内容', '受过灾的地能申请吗？')
  await attach(grower.page, '添加')
  // The alternative text is used to find the attached photo; it is there whether or not the
  // picture loads.
  await grower.screen.getByAltText('文件加载失败').waitFor()
  await grower.page.reload()
  await grower.screen.getByAltText('文件加载失败').waitFor()
  await grower.tap('提交')
  // The question arrives as one text with the article's title above it; the type was not chosen
  // and stays blank.
  const question = '提问文章:\n新型经营主体贴息贷款申报开始\n问题类型:\n提问内容:\n受过灾的地能申请吗？'
  await expect.poll(() => talk(grower.page)).toEqual(['图片', question])

  const expert = await newPhone()
  let isConnected = true
  // Keeps a way to close each socket that was let through, so the connection can be cut later from
  // outside the handler.
  const sockets = new Set<() => void>()
  await expert.routeWebSocket(/\/api\/chat$/, (socket) => {
    if (!isConnected) return void socket.close()
    socket.connectToServer()
    sockets.add(() => void socket.close())
  })
  await expert.goto('./api/development/consultations')
  await expert.getByText('白鹭镇老王').tap()
  await expect.poll(() => talk(expert)).toEqual(['图片', question])

  // The flag has to change before the sockets close, or a quick new attempt would get through.
  isConnected = false
  for (const close of sockets) close()
  await expert.getByLabel('聊天内容').fill('可以，请带上受灾证明。')
  await expert.getByLabel('聊天内容').press('Enter')
  // There is no reload here: the app must connect again by itself and send the answer, for which
  // the next poll allows 30 seconds.
  isConnected = true
  const whole = ['图片', question, '可以，请带上受灾证明。']
  await expect.poll(() => talk(grower.page), { timeout: 30000 }).toEqual(whole)
  // Comparing the whole talk also shows that the answer stands there once, not twice.
  await expect.poll(() => talk(expert)).toEqual(whole)

  await grower.tap('结束咨询')
  const submit = grower.page.locator('.zv-popup').getByRole('button', { name: '提交' })
  // A first try without a rating must be turned down; the fourth choice then lets it pass.
  await submit.tap()
  await grower.says('请进行整体评价')
  await grower.page.getByRole('radio').nth(3).tap()
  await submit.tap()
  await grower.says('提交成功')
  await grower.page.waitForURL(/project\/detail/)
})

test('an article keeps its text, pictures and signs through publishing, editing and withdrawal', async () => {
  const { page, screen, tap, type, says } = await person('13900000006')
  // "%", "&" and "#" have a meaning in addresses, so a title put into one without escaping would
  // come back broken.
  const title = '今年的苗 100% 成活 & 经验 #1'
  const text = page.locator('.page:not(.covered) .ProseMirror')
  await page.goto('./#/uni_modules/zv-news/pages/list?id=1628999051112296450')
  await screen.getByText('今年种苗怎么选').first().waitFor()
  await tap('发布')
  await type('标题', title)
  await attach(page, '添加')
  await screen.getByAltText('查看图片').waitFor()
  await tap('下一步')
  await text.tap()
  await page.keyboard.type('先看照片')
  await attach(page, '插入图片')
  // The picture has to be in the text before typing goes on, or the second part could land ahead
  // of it.
  await text.locator('img').waitFor()
  await page.keyboard.type('再排水')

  await tap('返回')
  await page.getByText('内容尚未发布').waitFor()
  // Declining keeps the editor open, so the same draft can be published next.
  await page.getByRole('button', { name: '取消' }).tap()
  await tap('发布')
  await tap('点击返回')
  await page.waitForURL(/pages\/list/)

  await page.goto('./#/uni_modules/zv-news/pages/minePublish')
  await screen.getByText('审核中').tap()
  await screen.getByText(title).tap()
  await screen.getByText('再排水').waitFor()
  expect(await screen.locator('.body').innerText()).toMatch(/先看照片\s+再排水/)
  expect(await screen.locator('.body img').count()).toBe(1)
  // The route's query lies behind "#", where searchParams doesn't look. Without "#/", an address
  // like "/#/pages/x?id=7" becomes "/pages/x?id=7" and gives 7.
  const id = new URL(page.url().replace('#/', '')).searchParams.get('id')

  await page.goto(`./#/uni_modules/zv-news/pages/publish?newsId=${id}`)
  await expect.poll(() => screen.getByLabel('标题').inputValue()).toBe(title)
  await type('标题', '改过的标题')
  await tap('下一步')
  // Publishing before the stored text has loaded could send the article without it.
  await text.getByText('再排水').waitFor()
  await tap('发布')
  await tap('点击返回')

  await page.goto(`./#/uni_modules/app-vavavor/pages/industry/chatDetail?id=${id}&status=publication`)
  await tap('取消发布')
  await page.getByRole('button', { name: '确定' }).tap()
  await says('取消发布')
  await page.goto('./#/uni_modules/zv-news/pages/minePublish')
  await screen.getByText('审核中').tap()
  await screen.getByText('改过的标题').waitFor()
  // The new title is already on show, so a missing old one means that the edit replaced the
  // article.
  expect(await screen.getByText(title).count()).toBe(0)
})
