import { common } from '@/api/modules/common'
import { pathTo } from '@/api/path'
import type { DictItem } from '@/api/types'
import { choicesFrom } from '@/components/form/choices'
import { useDictStore } from '@/store/dict'
import { $http } from '@/utils/http'
import { reportFault } from '@/utils/reply'

/**
 * What the back end says of a dictionary, which goes by its name ("source_warn_type") or by table, text column, value
 * column and filter ("cx_ggpp_brand,name,id,status=1"). It is asked once; but the rows of a table come and go, and whoever
 * is to choose from them wants the present ones.
 */
export async function dictionaryRows(code: string, isFresh = code.includes(',')): Promise<DictItem[]> {
  const store = useDictStore()
  if (!isFresh && Object.hasOwn(store.rows, code)) return store.rows[code]
  const { result } = await $http.get(pathTo(common.dictionaries, code))
  if (!Array.isArray(result)) return []
  store.set_dict({ id: code, data: result })
  return result
}

/** What a picker offers from a dictionary. */
export const dictionary = (code: string, toItem = (item: DictItem) => item, later = false) =>
  choicesFrom(() => dictionaryRows(code), toItem, later)

/** For a picker whose records keep the text itself. */
export const byText = ({ text }: DictItem) => ({ text, value: text })

/** Texts for the codes in records; what fails is empty and asked again. */
export function dictMixin() {
  const store = useDictStore()

  async function getDictArray(code: string) {
    try {
      return await dictionaryRows(code, false)
    } catch (reason) {
      reportFault(reason)
      return []
    }
  }

  async function getDictMap(code: string): Promise<Record<string, string>> {
    await getDictArray(code)
    return Object.hasOwn(store.dicts, code) ? store.dicts[code] : {}
  }

  const getDictText = async (code: string, value: string | number) => (await getDictMap(code))[value] ?? ''

  return { getDictText, getDictMap, getDictArray }
}
