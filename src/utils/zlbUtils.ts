import type {} from '@/platform/hosts'
import { pause } from './pause'

export { encForPhone } from './phoneMasks'

/** Outside the host every call fails like one that the host refuses. */
const host = () => window.ZWJSBridge!

/** The host's bridge as soon as it can be used; some hosts put it into the page only after the start. */
export async function readyHost() {
  for (let tries = 0; !window.ZWJSBridge && tries < 20; tries++) await pause(100)
  const bridge = window.ZWJSBridge
  if (bridge?.onReady) await new Promise<void>((ready) => bridge.onReady!(ready))
  return bridge
}

/** Names the page in the host's own title bar, if it has one. */
export async function setTitle(title: string) {
  try {
    await host().setTitle?.({ title })
  } catch (error) {
    console.log(error)
  }
}

export async function setLocalStorage(key: string, value: unknown) {
  try {
    await host().setLocalStorage({ key, value })
    console.log(key, '存储成功')
  } catch (error) {
    console.log(error, '存储失败')
  }
}

export async function getLocalStorage(key: string) {
  return host().getLocalStorage({ key })
}

export async function takePhone(phone: string) {
  try {
    await host().phoneCall({ corpId: phone })
    console.log(phone, '拨打成功')
  } catch (error) {
    console.log(phone, '拨打失败', error)
  }
}

export async function closePage() {
  try {
    console.log(await host().close())
  } catch (error) {
    console.log(error)
  }
}

export async function openLink(url: string) {
  try {
    await host().openLink({ url })
  } catch (error) {
    console.log(error)
  }
}

export async function scan() {
  return host().scan({ type: 'qrCode' })
}

/** "*" in place of the first character. */
export function encForName(name?: string | number | null) {
  return String(name ?? '').replace(/^./su, '*')
}
