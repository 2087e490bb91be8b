import { upload, type UploadProgress } from '../request'
import type { ChatSettings, StoredFile } from './types'

/** The service doesn't take the file; asking again would not help. */
export class FileRefused extends Error {}

/** Puts a file into the chat service's store. */
export async function storeFile(
  { address, account, token }: ChatSettings,
  file: Blob,
  onProgress?: (progress: UploadProgress) => void,
): Promise<StoredFile> {
  const { data } = await upload(
    { url: `${address}/files`, header: { Authorization: `${account} ${token}` }, file },
    onProgress,
  )
  const { result, message } = JSON.parse(data) as { result?: { absolutePath: string }; message: string }
  if (!result) throw new FileRefused(message)
  return { ...fileAt(result.absolutePath), ...(await measure(file)), size: file.size }
}

/** A file of which no more is known than its address. */
export function fileAt(url: string): StoredFile {
  const name = url.split('/').at(-1)!
  return { url, name, ext: name.split('.').at(-1)!, size: 0 }
}

/** The size of a picture; other files have none, nor pictures that this phone can't read. */
async function measure(file: Blob) {
  try {
    const { width: w, height: h } = await createImageBitmap(file)
    return { w, h }
  } catch {
    return undefined
  }
}
