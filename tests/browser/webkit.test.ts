/*
 * Takes a grower through one long visit in WebKit: signing in, storing a weeding record with a
 * picture, scanning a code and going back step by step. Elements are found by XPath, mostly on
 * visible text or aria-label. The steps build on one another, so a failure early on leaves the
 * later ones nothing to work with.
 */
import { test } from 'vitest'
import { hasWebKit, webKitPhone } from './support/webkit'

const button = (name: string) => `//button[normalize-space()="${name}" or @aria-label="${name}"]`
const heading = (name: string) => `//h1[normalize-space()="${name}"]`

test.skipIf(!hasWebKit)(
  'a grower with an iPhone stores a record with a picture, reads a code from another and finds back',
  async () => {
    const { back, choose, find, open, photograph, tap, type } = await webKitPhone()
    // Opens the field by the start of its label, picks the entry in the wheel and confirms.
    const pick = async (title: string, text: string) => {
      await tap(`//*[starts-with(@aria-label, "${title}")]`)
      await tap(`//*[contains(@class, "wheel-picker")]//*[text()="${text}"]`)
      await tap(button('确定'))
    }
    await open('api/development/codes')
    // The picture saved here serves twice below, as the record's photo and as the code to be read.
    await photograph('//li//*[name()="svg"]', 'code.png')

    await open('#/pages/login/loginPhone')
    await type('//*[@placeholder="请输入手机号"]', '13900000002')
    await type('//*[@placeholder="请输入验证码"]', '123456')
    await tap('//label[normalize-space()="我已阅读并同意"]')
    await tap(button('登录'))
    await find(button('溯源查询'))

    await open('#/uni_modules/app-suyuan/pages/firm/index')
    await tap(button('除草管理'))
    await tap(button('新增'))
    await type('//*[@aria-label="除草日期"]', '2026-06-03 07:30:00')
    await pick('生产基地', '下塘示范基地')
    await pick('生产大棚', '水培温室')
    await choose(button('添加'), 'code.png')
    await find(button('删除'))
    await tap(button('记录'))
    await find('//*[contains(@class, "record-card")][contains(., "下塘示范基地-水培温室")]')

    await open('#/uni_modules/app-suyuan/pages/index')
    await tap(button('扫一扫'))
    await choose('//*[text()="相册选择"]', 'code.png')
    // The enterprise's greeting comes up above its goods; "back" takes it away first.
    await find('//*[contains(@class, "promise")]//h3')
    await back()
    await find('//*[normalize-space(text())="商品信息"]')
    await back()
    await find(button('扫一扫'))
    await back()
    await find(heading('除草记录'))
  },
  180000,
)
