/*
 * Drives one signed-in phone through a household search by the first part of a name, then through
 * a work form that is opened online and left offline.
 */
import { expect, test } from 'vitest'
import { workRecords } from '../../backend/areas/pest-control/workRecords'
import { phones, signIn, thumb } from './support/phone'

const newPhone = phones()

test('a flyer opens a household with one tap, and can leave his form where there is no network', async () => {
  const page = await newPhone()
  await signIn(page, '13900000008')
  const { screen, type, tap } = thumb(page)
  await page.goto('./#/pages/pestControl/worker1/workObject')
  await type('农户姓名', '方秀')
  await screen.getByRole('button', { name: '方秀兰' }).waitFor()
  await screen.getByText('竹坞镇').tap()
  await screen.getByText('申请服务协议').waitFor()

  await page.goto(`./#/pages/pestControl/worker1/workForm?id=${workRecords[1].id}&edit=true`)
  await screen.getByText('药剂情况').waitFor()
  // What the next taps need is fetched a moment after the start.
  await page.waitForLoadState('networkidle')
  // Quiet on the network can end again when a delayed fetch starts, so a fixed pause follows
  // before the connection is cut.
  await page.waitForTimeout(3000)
  await page.context().setOffline(true)
  await tap('返回')
  await page.getByText('是否保存当前修改').waitFor()
  // Declining to save must be enough to leave the form, without any request getting through.
  await page.getByRole('button', { name: '取消' }).tap()
  await expect.poll(() => page.url()).not.toContain('workForm')
})
