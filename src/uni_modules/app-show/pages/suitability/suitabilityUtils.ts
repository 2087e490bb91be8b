import { laterPart } from '@/platform/laterPart'
import { $toast } from '@/utils/feedback'

export const { showToast } = $toast

/** The app's map, at once; its code follows, and what stands beside it doesn't wait. */
export const createScript = () => laterPart(() => import('@/platform/map-view.vue'))

/** Draws an icon of one colour anew in another, "#rrggbb", and clears its white ground; the pixels go into `selicon`. */
export async function changeImageColor(address: string, colour: string, target: { selicon?: ImageData }) {
  const image = new Image()
  image.crossOrigin = 'anonymous'
  // A copy kept from a request of another mode may not be read.
  image.src = `${address}?${Date.now()}`
  await image.decode()

  const canvas = document.createElement('canvas')
  Object.assign(canvas, { width: image.width, height: image.height })
  const pen = canvas.getContext('2d')!
  pen.drawImage(image, 0, 0)
  const pixels = pen.getImageData(0, 0, canvas.width, canvas.height)
  const ink = [1, 3, 5].map((start) => parseInt(colour.slice(start, start + 2), 16))
  for (let start = 0; start < pixels.data.length; start += 4) {
    const isGround = pixels.data.subarray(start, start + 4).every((part) => part === 255)
    if (isGround) pixels.data[start + 3] = 0
    else pixels.data.set(ink, start)
  }
  target.selicon = pixels
}
