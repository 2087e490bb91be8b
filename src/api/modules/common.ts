import { path } from '@/api/path'
import type { DictItem } from '@/api/types'

/** Paths that forms of every area use. */
export const common = {
  /** Continued by a dictionary's code. */
  dictionaries: path<DictItem[]>()('sys/dict-api/getDictItems/'),
  addressTree: path<RegionNode[]>()('module/default/address/common/nl/all/data/tree'),
} as const

/** A province, a city or a district. */
export interface RegionNode {
  id: string
  name: string
  children?: RegionNode[]
}
