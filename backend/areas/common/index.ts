import type { common } from '@/api/modules/common'
import type { Area } from '../../call'
import { regions } from '../../data/region'
import { dictionaryRows } from '../../dictionaries'
import { upload, uploaded } from '../../uploads'

/** What every area uses: dictionaries, places, files. */
export default {
  'GET sys/dict-api/getDictItems/*': (_, call) => dictionaryRows(call.rest, call),
  'GET module/default/address/common/nl/all/data/tree': () => regions,
  'POST sys/common/upload': upload,
  'POST upload': upload,
  'GET files/*': uploaded,
} satisfies Area<typeof common>
