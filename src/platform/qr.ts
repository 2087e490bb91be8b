async function pixelsOf(picture: Blob) {
  const bitmap = await createImageBitmap(picture)
  const scale = Math.min(1, 2400 / Math.max(bitmap.width, bitmap.height))
  const canvas = document.createElement('canvas')
  canvas.width = bitmap.width * scale
  canvas.height = bitmap.height * scale
  const context = canvas.getContext('2d')!
  context.drawImage(bitmap, 0, 0, canvas.width, canvas.height)
  return context.getImageData(0, 0, canvas.width, canvas.height)
}

/** What the code in a picture holds, one character for each byte; fails when there is none to read. */
export async function readQrCode(picture: Blob): Promise<string> {
  const { decodeQR } = await import('qr/decode.js')
  return decodeQR(await pixelsOf(picture), {
    textDecoder: (bytes) => String.fromCharCode(...bytes),
    effort: Infinity,
    timeLimit: 2000,
  })
}
