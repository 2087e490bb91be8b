import { createHash } from 'node:crypto'
import { type Call, Content, Refusal, Told } from './call'

const uploads: { name: string; bytes: Uint8Array }[] = []
/** A minute of a phone's video. */
const uploadLimit = 100 * 1024 * 1024

/** What browsers may show. Everything else could run as a part of the app, and is only given as a download. */
const types: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  gif: 'image/gif',
  webp: 'image/webp',
  bmp: 'image/bmp',
  mp4: 'video/mp4',
  webm: 'video/webm',
  mov: 'video/quicktime',
  mp3: 'audio/mpeg',
  m4a: 'audio/mp4',
  aac: 'audio/aac',
  wav: 'audio/wav',
  ogg: 'audio/ogg',
  weba: 'audio/webm',
  pdf: 'application/pdf',
}

/** Told by the name, or by the type where a phone gives the file no name. */
function extensionOf({ name, type }: File) {
  const extension = /\.([a-z\d]{1,5})$/.exec(name.toLowerCase())?.[1] ?? ''
  if (Object.hasOwn(types, extension)) return extension
  return Object.keys(types).find((extension) => types[extension] === type.split(';')[0]) ?? (extension || 'bin')
}

export async function upload({ file }: { file?: File | string }, { rows }: Call) {
  if (!file || typeof file === 'string') throw new Refusal('请选择要上传的文件')
  if (file.size > uploadLimit) throw new Refusal('文件大小超出限制', 413, 413)
  const bytes = new Uint8Array(await file.arrayBuffer())
  // A file that is sent again has the same address, and so has the record that names it the same words.
  const name = `${createHash('sha256').update(bytes).digest('hex')}.${extensionOf(file)}`
  if (!rows(uploads).some((stored) => stored.name === name)) rows(uploads).push({ name, bytes })
  return new Told('上传成功', { absolutePath: `/api/files/${name}` })
}

export function uploaded(_: unknown, { rest, rows }: Call) {
  const stored = rows(uploads).find((stored) => stored.name === rest)
  if (!stored) throw new Refusal('文件不存在', 404, 404)
  const type = types[rest.split('.')[1]]
  return new Content(type ?? 'application/octet-stream', stored.bytes, !type)
}
