import { type Area, Content, Refusal, Told } from '../call'
import { dictionaryRows } from '../data/dictionaries'
import { regions } from '../data/region'
import { newId } from '../store'

interface Stored {
  name: string
  type: string
  bytes: Uint8Array
}

const uploads: Stored[] = []
const uploadLimit = 20 * 1024 * 1024

const upload: Area[string] = async ({ file }: { file?: File | string }, { rows }) => {
  if (!file || typeof file === 'string') throw new Refusal('请选择要上传的文件')
  if (file.size > uploadLimit) throw new Refusal('文件大小超出限制', 413, 413)
  // Just the last extension is kept: `a.tar.gz` gives `.gz`, and a name without one gives nothing.
  const extension = /\.\w+$/.exec(file.name)?.[0] ?? ''
  const name = newId() + extension
  rows(uploads).push({ name, type: file.type, bytes: new Uint8Array(await file.arrayBuffer()) })
  return new Told('上传成功', { absolutePath: `/api/files/${name}` })
}

/** What every area uses: dictionaries, places, files. */
export const common: Area = {
  'GET sys/dict-api/getDictItems/*': (_, call) => dictionaryRows(call.rest, call),
  'GET module/default/address/common/nl/all/data/tree': () => regions,
  'POST sys/common/upload': upload,
  'POST upload': upload,
  'GET files/*': (_, { rest, rows }) => {
    const stored = rows(uploads).find((stored) => stored.name === rest)
    if (!stored) throw new Refusal('文件不存在', 404, 404)
    // The type is empty when the sender didn't know it.
    return new Content(stored.type || 'application/octet-stream', stored.bytes)
  },
}
