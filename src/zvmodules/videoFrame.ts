import { pause } from '@/utils/pause'

/** An early picture of a local video at half its size; none where it can't be drawn. */
export async function videoFrame(path: string): Promise<string | undefined> {
  const video = Object.assign(document.createElement('video'), { muted: true, playsInline: true, src: path })
  try {
    // An iPhone loads nothing before it plays.
    const isPlaying = await Promise.race([video.play().then(() => true), pause(5000)])
    if (!isPlaying) return undefined
    await pause(500)
    video.pause()
    const size = { width: video.videoWidth / 2, height: video.videoHeight / 2 }
    const canvas = Object.assign(document.createElement('canvas'), size)
    canvas.getContext('2d')!.drawImage(video, 0, 0, canvas.width, canvas.height)
    return canvas.toDataURL('image/png')
  } catch {
    return undefined
  }
}
