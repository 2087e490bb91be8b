import { showActionSheet } from '@/platform/feedback'
import { onceEvent } from '@/platform/events'
import { chooseImages } from '@/platform/media'
import { openPage, wayTo } from '@/platform/pages'
import { readQrCode } from '@/platform/qr'
import { Refusal } from '@/platform/refusal'
import { $toast } from './feedback'
import { isMobile } from './zvregular'

/** Decodes UTF-8 from a text that holds one character for each byte; characters of four bytes vanish. */
export function decodeStr(text: string) {
  let decoded = ''
  let position = 0
  const next = () => text.charCodeAt(position++) || 0
  const rest = () => next() & 63
  while (position < text.length) {
    const byte = next()
    const kind = byte >> 4
    if (kind < 8) decoded += String.fromCharCode(byte)
    else if (kind === 12 || kind === 13) decoded += String.fromCharCode(((byte & 31) << 6) | rest())
    else if (kind === 14) decoded += String.fromCharCode(((byte & 15) << 12) | (rest() << 6) | rest())
  }
  return decoded
}

const CAMERA = '/pages/common/scanForH5Code'

let forgetScan = () => {}

function scanWithCamera() {
  forgetScan()
  return new Promise<string>((resolve, reject) => {
    const listeners = [
      onceEvent<string>('scan-h5-code', (text) => {
        forgetScan()
        setTimeout(() => resolve(text), 500)
      }),
      onceEvent<unknown>('scan-fail', (reason) => {
        forgetScan()
        reject(new Refusal({ message: reason }))
      }),
    ]
    forgetScan = () => listeners.forEach((stop) => stop())
    openPage(CAMERA)
  })
}

const UNREAD = '识别失败'

async function scanAlbum() {
  const [picture] = await chooseImages({ count: 1, sourceType: ['album'] })
  if (!picture) return abandoned()
  // The reader throws where it finds no code.
  const content = await readQrCode(picture).catch(() => 'error')
  if (!content.includes('error')) return decodeStr(content)
  // Callers keep silent about scans that came to nothing.
  $toast.showToast(UNREAD)
  throw new Refusal({ message: UNREAD })
}

/** Nobody waits for a scan that the user gave up. */
const abandoned = () => new Promise<never>(() => {})

async function scan(withCamera: () => string | Promise<string>) {
  if (!isMobile()) return scanAlbum()
  const choice = await showActionSheet(['相机扫描', '相册选择'])
  if (choice === 0) return withCamera()
  if (choice === 1) return scanAlbum()
  console.log('扫码已取消')
  return abandoned()
}

/** The text of a QR code from the camera or the album; stays pending when the user gives up. */
export async function scanQrCode<T = string>(_source?: unknown, transform = (text: string) => text as T): Promise<T> {
  return transform(await scan(scanWithCamera))
}

/**
 * While a page is set up: the way to a scan, whose text also comes when the phone has ended the page beneath the camera. A
 * page with several of them names each.
 */
export function codeScan(take: (text: string) => unknown, name?: string) {
  const openCamera = wayTo(CAMERA, { 'scan-h5-code': take }, name)

  function withCamera() {
    forgetScan()
    openCamera()
    return abandoned()
  }
  return async () => take(await scan(withCamera))
}
