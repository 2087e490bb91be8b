import { isWebAddress, openWindow } from '@/platform/device'
import { previewImages } from '@/platform/media'
import { openPage } from '@/platform/pages'

/** What follows the last "." of an address, in lower case; all of it where there is none. Takes whatever records hold. */
export const getFileExt = (address: string) => String(address).split('.').at(-1)!.toLowerCase()

const IMAGES = ['png', 'jpg', 'jpeg', 'bmp', 'gif', 'webp', 'psd', 'svg', 'tiff']
const VIDEOS = ['mp4', 'mov', 'm4v', '3gp', 'avi', 'm3u8', 'webm']

export const isImage = (address: string) => IMAGES.includes(getFileExt(address))
export const isVideo = (address: string) => VIDEOS.includes(getFileExt(address))

/** An iPhone shows nothing of a video that waits, unless its address names a moment. */
export const atFirstPicture = (address: string) => `${address}#t=0.001`

/** Shows a stored file: a picture over the screen, a video on its own screen, a PDF or any other in a new window. */
export function accessoryCheckOnline(address: string | undefined) {
  if (!address || !isWebAddress(address)) return
  if (isImage(address)) previewImages({ urls: [address] })
  else if (isVideo(address)) openPage('/uni_modules/zv-news/pages/preVideo', { query: { video: address } })
  else openWindow(address)
}
