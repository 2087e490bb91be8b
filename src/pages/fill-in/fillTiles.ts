/*
 * Holds the tiles that lead to the reports each role files, and works out which role a user has.
 * The two meet in the role: `hubRole` turns the codes of a user into one, and the tiles of that
 * role are those whose `type` equals it. Logistics is a possible answer without a tile, so a
 * caller has to treat it apart.
 */
import type { Component } from 'vue'
import Calendar from '~icons/tabler/calendar-dollar'
import ChartBar from '~icons/tabler/chart-bar'
import Package from '~icons/tabler/package'
import Seedling from '~icons/tabler/seedling'
import Shovel from '~icons/tabler/shovel-pitchforks'
import ShoppingCart from '~icons/tabler/shopping-cart'
import Store from '~icons/tabler/building-store'
import Users from '~icons/tabler/users-group'
import type { Tone } from '@/utils/tilePicture'

/**
 * Logistics is missing here on purpose of the types: a tile cannot be given to it, and `hubRole`
 * adds it to its own result.
 */
export type HubRole = 'farmer' | 'product-firm' | 'eshop-firm' | 'process-firm'

/** A kind of report that one role files, and the list of its reports. */
export interface FillTile {
  /**
   * A tile belongs to one role, so a report that two roles file stands in the list twice, each
   * with its own path.
   */
  type: HubRole
  /**
   * Not unique: '经营数据填报' appears for farmers, producers and processors. The path is what tells
   * tiles apart.
   */
  name: string
  icon: Component
  tone: Tone
  /**
   * Relative, so it depends on the folder of the page that opens it; moving that page means
   * changing the paths.
   */
  path: string
}

/**
 * A new role needs a member in `HubRole`, its tiles here and a branch in `hubRole`.
 */
export const bgList: FillTile[] = [
  { type: 'farmer', name: '家庭劳动力', icon: Users, tone: 'blue', path: './farmer/family/farmerFamily' },
  { type: 'farmer', name: '地块种植填报', icon: Seedling, tone: 'green', path: './farmer/breed/list' },
  { type: 'farmer', name: '生产投入填报', icon: Shovel, tone: 'teal', path: './farmer/cost/list' },
  { type: 'farmer', name: '经营数据填报', icon: ChartBar, tone: 'violet', path: './farmer/business/farmerBusiness' },

  { type: 'product-firm', name: '地块种植填报', icon: Seedling, tone: 'green', path: './produce/breed/list' },
  { type: 'product-firm', name: '产品信息填报', icon: Package, tone: 'blue', path: './produce/product/list' },
  { type: 'product-firm', name: '经营数据填报', icon: ChartBar, tone: 'violet', path: './produce/manage/list' },
  { type: 'product-firm', name: '销售数据填报', icon: ShoppingCart, tone: 'orange', path: './produce/sell/list' },

  { type: 'eshop-firm', name: '店铺信息填报', icon: Store, tone: 'blue', path: './retailers/info/list' },
  { type: 'eshop-firm', name: '交易数据填报', icon: Calendar, tone: 'orange', path: './retailers/business/list' },
  { type: 'eshop-firm', name: '产品数据填报', icon: Package, tone: 'green', path: './retailers/product/list' },

  { type: 'process-firm', name: '产品信息填报', icon: Package, tone: 'blue', path: './process/product/list' },
  { type: 'process-firm', name: '经营数据填报', icon: ChartBar, tone: 'violet', path: './process/manage/list' },
  { type: 'process-firm', name: '销售数据填报', icon: ShoppingCart, tone: 'orange', path: './process/sell/list' },
]

/** Whose reports the hub shows; logistics firms file theirs on a screen of its own. */
export function hubRole({ isEnterprise, role }: { isEnterprise?: string; role?: string }): HubRole | 'logistics' {
  // Tested first, so a farmer's `role` is not looked at. The codes are texts and compared
  // strictly: the number 2 would not match.
  if (isEnterprise === '2') return 'farmer'
  if (role === '0') return 'product-firm'
  if (role === '1') return 'eshop-firm'
  // Whatever is left counts as a processor, a missing role included: `{}` gives 'process-firm', `{
  // role: '2' }` gives 'logistics'.
  return role === '2' ? 'logistics' : 'process-firm'
}
