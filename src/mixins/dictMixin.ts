import { path, pathTo } from '@/api/path'
import type { DictItem } from '@/api/types'
import { useDictStore } from '@/store/dict'
import { $http } from '@/utils/http'
import { reportFault } from '@/utils/reply'

const dictApi = path<DictItem[]>()('sys/dict-api/getDictItems/')

/**
 * Texts for the codes in records. A dictionary goes by its name ("source_warn_type") or by table, text column,
 * value column and filter ("cx_ggpp_brand,name,id,status=1"). It is asked once; what fails is empty and asked again.
 */
export function dictMixin() {
  const store = useDictStore()
  const known = (code: string) => Object.hasOwn(store.dicts, code)

  async function load(code: string) {
    try {
      const { result } = await $http.get(pathTo(dictApi, code))
      if (!Array.isArray(result)) return []
      store.set_dict({ id: code, data: result })
      return result
    } catch (reason) {
      reportFault(reason)
      return []
    }
  }

  async function getDictMap(code: string): Promise<Record<string, string>> {
    if (!known(code)) await load(code)
    return store.dicts[code] ?? {}
  }

  async function getDictText(code: string, value: string | number) {
    return (await getDictMap(code))[value] ?? ''
  }

  async function getDictArray(code: string): Promise<DictItem[]> {
    if (!known(code)) return load(code)
    return Object.entries(store.dicts[code]).map(([value, text]) => ({ value, text }))
  }

  return { getDictText, getDictMap, getDictArray }
}
