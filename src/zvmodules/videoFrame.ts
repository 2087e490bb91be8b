const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

/** An early picture of a local video at half its size; none where it can't be drawn. */
export async function videoFrame(path: string): Promise<string | undefined> {
  const video = Object.assign(document.createElement('video'), { muted: true, playsInline: true, preload: 'auto' })
  const isLoaded = new Promise<boolean>((resolve) => {
    video.onloadeddata = () => resolve(true)
    video.onerror = () => resolve(false)
  })
  video.src = path
  if (!(await Promise.race([isLoaded, pause(5000)]))) return undefined
  try {
    await video.play()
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
