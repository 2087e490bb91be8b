import type { PageResult } from '@/api/types'
import { path } from '@/api/path'

export const gatherApi = {
  getDataResourceList: path<PageResult<DataResource>>()('module/default/data-resource/admin/data-resource/page'),
  getStaticResource: path<StaticResource>()('module/default/data-resource/nl/read/getResource'),
  editStaticResource: 'module/default/data-resource/admin/STATIC/edit',
} as const

/** A named record of values that the back end keeps for others to read. */
export interface DataResource {
  id: string
  title: string
  remark: string
  /** "STATIC" for one whose values are written by hand. */
  dataType: string
  createTime: string
}

export interface StaticResource extends DataResource {
  staticDataItems: StaticDataItem[]
}

/** One value: a text, a day "2024-05-01", several lines, or a list as the JSON text of its entries. */
export interface StaticValue {
  id: string
  title: string
  value: string
  inputComponent: 'INPUT' | 'DATEPICKER' | 'TEXTAREA' | 'StaticList' | (string & {})
  configuration?: { suffix?: string; staticListColSchemas?: StaticListColumn[] }
}

export interface StaticDataItem extends StaticValue {
  /** A group, which has members in place of a value. */
  isCollectionData?: boolean
  collection?: StaticValue[]
}

export interface StaticListColumn {
  key: string
  title: string
  /** "AreaLinkage" holds the id of a district. */
  inputComponent: 'AreaLinkage' | 'INPUT' | (string & {})
  configuration?: { suffix?: string }
}
