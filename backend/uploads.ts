import { type Call, Content, Refusal, Told } from './call'
import { newId } from './store'

interface Stored {
  name: string
  type: string
  bytes: Uint8Array
}

const uploads: Stored[] = []
const uploadLimit = 20 * 1024 * 1024

export async function upload({ file }: { file?: File | string }, { rows }: Call) {
  if (!file || typeof file === 'string') throw new Refusal('请选择要上传的文件')
  if (file.size > uploadLimit) throw new Refusal('文件大小超出限制', 413, 413)
  const extension = /\.\w+$/.exec(file.name)?.[0] ?? ''
  const name = newId() + extension
  rows(uploads).push({ name, type: file.type, bytes: new Uint8Array(await file.arrayBuffer()) })
  return new Told('上传成功', { absolutePath: `/api/files/${name}` })
}

export function uploaded(_: unknown, { rest, rows }: Call) {
  const stored = rows(uploads).find((stored) => stored.name === rest)
  if (!stored) throw new Refusal('文件不存在', 404, 404)
  return new Content(stored.type || 'application/octet-stream', stored.bytes)
}
