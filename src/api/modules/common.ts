import { path } from '@/api/path'

/** Paths that forms of every area use. */
export const common = {
  addressTree: path<RegionNode[]>()('module/default/address/common/nl/all/data/tree'),
} as const

/** A province, a city or a district. */
export interface RegionNode {
  id: string
  name: string
  children?: RegionNode[]
}
