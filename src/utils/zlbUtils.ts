import type {} from '@/platform/hosts'

export { encForPhone } from './phoneMasks'

/** Outside the host every call fails like one that the host refuses. */
const host = () => window.ZWJSBridge!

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
