/*
 * Holds the pages that are put together from floors, by page id, each with a title and its floors
 * in order. Helpers fill in tap targets, margins and icons, so that the page itself only states
 * what differs.
 */
import { picture } from '../pictures/address'

/** Where a tap leads. */
interface Target {
  type: 'NOT_CLICK' | 'INNER_LINK' | 'OUTER_LINK' | 'CUSTOM_PAGE'
  innerLinkType?: string
  innerLinkId?: string
  outLink?: string
  customPage?: string
}

interface Element extends Partial<Target> {
  title?: string
  img_url?: string
  templateId?: string
  specialId?: string
  zones?: (Target & { zone: { leftPer: number; topPer: number; widthPer: number; heightPer: number } })[]
}

interface Floor {
  type: 'horizontal_list' | 'banner' | 'portrait_list' | 'image' | 'special'
  floor_data: Element[]
  left: number
  right: number
  top: number
  bottom: number
}

/**
 * Joins its words behind KAV: code('农机') gives the custom page KAV-农机.
 */
const code = (...words: string[]): Target => ({ type: 'CUSTOM_PAGE', customPage: ['KAV', ...words].join('-') })

/**
 * The margins are spread last, so naming one leaves the other defaults.
 */
const floor = (type: Floor['type'], floor_data: Element[], margins: Partial<Floor> = {}): Floor => ({
  type,
  floor_data,
  left: 0,
  right: 0,
  top: 12,
  bottom: 0,
  ...margins,
})

/**
 * Without a target the title is also the link, so a new title leads elsewhere.
 */
const icon = (title: string, target = code(title)): Element => ({ title, img_url: picture('icon', title), ...target })

export const floorPages: Record<string, { title: string; list: Floor[] }> = {
  '1732590620037414914': {
    title: '紫茎禾芷',
    list: [
      floor('banner', [
        { img_url: picture('banner', 'spring', '春耕备耕正当时'), ...code('教育培训') },
        { img_url: picture('banner', 'trace', '一物一码 放心到家'), ...code('溯源查询') },
      ]),
      floor('horizontal_list', [icon('农机'), icon('溯源查询'), icon('市场价格'), icon('公共品牌'), icon('气象服务')]),
      floor('special', [{ specialId: 'KAV-WEATHER' }]),
      floor('special', [{ specialId: 'KAV-broadcast' }]),
    ],
  },
}
