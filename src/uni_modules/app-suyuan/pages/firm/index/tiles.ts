/*
 * Holds the two groups of tiles for the enterprise's start page as plain data: the farm work and
 * code records in one, the enterprise's own affairs in the other. A tile pairs a title and an icon
 * with a tone and, mostly, the relative path it opens.
 */
import type { Component } from 'vue'
import Basket from '~icons/tabler/basket'
import Factory from '~icons/tabler/building-factory-2'
import Store from '~icons/tabler/building-store'
import Certificate from '~icons/tabler/certificate'
import Droplet from '~icons/tabler/droplet'
import Message from '~icons/tabler/message-report'
import Microscope from '~icons/tabler/microscope'
import Plant from '~icons/tabler/plant-2'
import QrCode from '~icons/tabler/qrcode'
import Shovel from '~icons/tabler/shovel-pitchforks'
import Spray from '~icons/tabler/spray'
import Truck from '~icons/tabler/truck-delivery'
import type { Tone } from '@/utils/tilePicture'

/**
 * A tile without a path needs its own handling wherever tiles are opened, so check for a missing
 * path before navigating.
 */
export interface Tile {
  title: string
  icon: Component
  tone: Tone
  /** Missing where the tile opens the quality commitment. */
  path?: string
}

/**
 * The paths are relative, so they resolve against the page that opens them and break if the tiles
 * are used from another folder.
 */
export const serviceRecommend: Tile[] = [
  { title: '用肥管理', icon: Plant, tone: 'green', path: './fat/fatList' },
  { title: '用药管理', icon: Spray, tone: 'orange', path: './medicine/medicineList' },
  { title: '除草管理', icon: Shovel, tone: 'teal', path: './weed/weedList' },
  { title: '浇水管理', icon: Droplet, tone: 'blue', path: './water/waterList' },
  { title: '采收管理', icon: Basket, tone: 'red', path: './gather/gatherManage' },
  { title: '加工管理', icon: Factory, tone: 'violet', path: './process/processList' },
  { title: '流通管理', icon: Truck, tone: 'blue', path: './flow/flowList' },
  { title: '溯源码发放', icon: QrCode, tone: 'green', path: './qrcode/qrcodeList' },
]

/**
 * The last tile leaves out its path on purpose of the rule in Tile: it stands for the commitment
 * and has no page to navigate to.
 */
export const firmManage: Tile[] = [
  { title: '主体信息', icon: Store, tone: 'blue', path: './subjectInfo/subjectInfo' },
  { title: '产品检测', icon: Microscope, tone: 'teal', path: './product/productList' },
  { title: '问题反馈', icon: Message, tone: 'orange', path: './feedback' },
  { title: '我的承诺', icon: Certificate, tone: 'red' },
]
