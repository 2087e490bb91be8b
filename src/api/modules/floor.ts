import type { NewsDetail } from '@/api/modules/news'
import { path } from '@/api/path'

export const floorApi = {
  getFloorList: path<FloorPage>()('module/default/floor/nl/floor-info'),
  getElderFloorList: 'module/default/floor/elderly-floor-info',
  getNewsDetail: path<NewsDetail>()('module/default/news/portal/news-api/news/detail'),
  getMallFloorList: path<MallPosition[]>()('module/default/mall/portal/page/admin/listPosition'),
  getMallFloorDetail: path<{ value: string }>()('module/default/mall/portal/page/admin/onePage'),
} as const

/** What the back end lets a tap open. */
export interface ClickEffect {
  type: 'NOT_CLICK' | 'INNER_LINK' | 'OUTER_LINK' | 'CUSTOM_PAGE'
  innerLinkType?: string
  innerLinkId?: string
  outLink?: string
  /** A link code: "KAV", an action word and up to two arguments, joined by "-". */
  customPage?: string
}

/** A part of a picture that can be tapped, in fractions of its width and height. */
export interface TapZone extends ClickEffect {
  zone: { leftPer: number; topPer: number; widthPer: number; heightPer: number }
}

export interface FloorElement extends ClickEffect {
  img_url?: string
  title?: string
  /** The layout of a news item. */
  templateId?: string
  zones?: TapZone[]
  /** The kind of a special floor. */
  specialId?: string
}

export interface Floor {
  type: 'horizontal_list' | 'banner' | 'portrait_list' | 'image' | 'special'
  floor_data: FloorElement[]
  left: number
  right: number
  top: number
  bottom: number
}

export interface FloorPage {
  title?: string
  /** JSON text of a record whose `list` holds the floors. */
  content?: string
}

export interface MallPosition {
  id: string
  name: string
}
