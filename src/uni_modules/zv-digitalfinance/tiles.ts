/*
 * Lists the tiles that lead into the financial screens, in three groups: the services, the two
 * main areas, and the member's own records with the entry form for institutions. Each tile is
 * plain data, a title, a picture made of icon and tone, and the address it leads to.
 */
import type { Component } from 'vue'
import Bank from '~icons/tabler/building-bank'
import Building from '~icons/tabler/building-community'
import Cash from '~icons/tabler/cash-banknote'
import Coins from '~icons/tabler/coins'
import Plant from '~icons/tabler/plant-2'
import Shield from '~icons/tabler/shield-check'
import Umbrella from '~icons/tabler/umbrella'
import type { Tone } from '@/utils/tilePicture'

export interface Tile {
  title: string
  icon: Component
  tone: Tone
  url: string
}

/**
 * Every address below starts here, so moving the module's pages means changing this one prefix for
 * the tiles.
 */
const pages = '/uni_modules/zv-digitalfinance/pages'

export const services: Tile[] = [
  { title: '贷款服务', icon: Cash, tone: 'orange', url: `${pages}/digital/loansEnsureSelect` },
  { title: '保险服务', icon: Umbrella, tone: 'green', url: `${pages}/digital/insure/insureService` },
  { title: '金融机构', icon: Bank, tone: 'blue', url: `${pages}/digital/organ/organService` },
]

export const topList: Tile[] = [
  { title: '惠农项目', icon: Plant, tone: 'green', url: `${pages}/project/projectIndex` },
  { title: '数字金融', icon: Coins, tone: 'blue', url: `${pages}/digital/digitalIndex` },
]

/**
 * The loan and insurance lists are the same screens that the application kinds name as `records`,
 * so a renamed screen has to be changed there too.
 */
export const myCenterList: Tile[] = [
  { title: '我的担保', icon: Shield, tone: 'teal', url: `${pages}/digital/myEnsure/myEnsureList` },
  { title: '我的贷款', icon: Cash, tone: 'orange', url: `${pages}/digital/myLoans/myLoansList` },
  { title: '我的保险', icon: Umbrella, tone: 'green', url: `${pages}/digital/myInsure/myInsureList` },
  { title: '机构入驻', icon: Building, tone: 'violet', url: `${pages}/digital/organEnter/enterForm` },
]
