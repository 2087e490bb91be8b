/*
 * Decides which tiles a member sees, by the roles that he holds, and where they lead. `authGroups`
 * picks the matching groups from `roleGroups`, narrows them inside the host and puts the
 * registrations in front for whoever is neither an enterprise nor a farmer. A tile's `url` is a
 * fixed address or a function of the member's `Role`; it is handed on unresolved, so one tile can
 * lead an enterprise and a farmer to different screens.
 */
import type { Component } from 'vue'
import Briefcase from '~icons/tabler/briefcase'
import Bug from '~icons/tabler/bug'
import Bank from '~icons/tabler/building-bank'
import BuildingPlus from '~icons/tabler/building-plus'
import ChartBar from '~icons/tabler/chart-bar'
import Clipboard from '~icons/tabler/clipboard-text'
import CurrencyYuan from '~icons/tabler/currency-yuan'
import HomePlus from '~icons/tabler/home-plus'
import Package from '~icons/tabler/package'
import Plant from '~icons/tabler/plant-2'
import Qrcode from '~icons/tabler/qrcode'
import Rosette from '~icons/tabler/rosette-discount-check'
import Seedling from '~icons/tabler/seedling'
import ShoppingCart from '~icons/tabler/shopping-cart'
import Shovel from '~icons/tabler/shovel-pitchforks'
import Tractor from '~icons/tabler/tractor'
import Users from '~icons/tabler/users-group'
import type { MemberRole } from '@/api/modules/account'
import { FARMER, type RoleType } from '@/mixins/roleRecord'
import type { Tone } from '@/utils/tilePicture'

export interface Role {
  type: RoleType
  /** "0" marks a producing enterprise, "1" a retailer, "2" a carrier, anything else a processing one. */
  bulkType?: string
}

/**
 * `name` is more than a label: `hostEntries` selects tiles by it, so a tile renamed in one place
 * only would disappear inside the host.
 */
export interface AuthEntry {
  name: string
  icon: Component
  tone: Tone
  /** The screen it opens, which may depend on what the member produces. */
  url: string | ((role: Role) => string)
}

export interface AuthGroup {
  name: string
  auth: AuthEntry[]
}

/**
 * `roleCode` and `hostEntries` serve the selection alone; `authGroups` leaves both out of what it
 * returns.
 */
interface RoleGroup extends AuthGroup {
  roleCode: string
  /** What the government-service host shows of them; everything without this. */
  hostEntries?: string[]
}

const fillIn = '/pages/fill-in'
/** The lists of everything that the member reports. */
const hub = ({ type, bulkType = '' }: Role) =>
  `${fillIn}/fillList?${type === FARMER ? 'isEnterprise=2' : `role=${bulkType}`}`

/**
 * Makes the address function for a list that producing and processing members have separately.
 * With `product/list`, `bulkType` "0" leads to `/pages/fill-in/produce/product/list`, "1" to the
 * hub with `role=1`, and a farmer to `/pages/fill-in/process/product/list` unless an address of
 * his own is given.
 */
const byProduction =
  (list: string, farmer = `${fillIn}/process/${list}`) =>
  (role: Role) => {
    // Comes first because the type alone settles it for a farmer, whatever `bulkType` holds.
    if (role.type === FARMER) return farmer
    // Retailers and carriers file reports of other kinds.
    if (['1', '2'].includes(role.bulkType ?? '')) return hub(role)
    // A missing `bulkType` isn't "0" and therefore ends at the processing list.
    return `${fillIn}/${role.bulkType === '0' ? 'produce' : 'process'}/${list}`
  }

/**
 * One object in two groups, so a change reaches enterprises and farmers alike. A member with both
 * roles gets the tile once in each group.
 */
const finance: AuthEntry = {
  name: '惠农金融',
  icon: Bank,
  tone: 'orange',
  url: '/uni_modules/zv-digitalfinance/pages/digital/digitalIndex',
}
/**
 * The first argument is only the tail of an address, while the second replaces all of it and so
 * has to bring `fillIn` along.
 */
const business: AuthEntry = {
  name: '经营数据填报',
  icon: ChartBar,
  tone: 'violet',
  url: byProduction('manage/list', `${fillIn}/farmer/business/farmerBusiness`),
}
const prices: AuthEntry = { name: '价格采集', icon: CurrencyYuan, tone: 'orange', url: '/pages/marketPrice/user/index' }
/**
 * Inside the host only the supervisors keep this tile, as the enterprises' `hostEntries` doesn't
 * name it.
 */
const tracing = (url: string): AuthEntry => ({ name: '区块链溯源', icon: Qrcode, tone: 'blue', url })
const pests = (role: string): AuthEntry => ({
  name: '病虫害测报',
  icon: Bug,
  tone: 'red',
  url: `/pages/pestControl/index?role=${role}`,
})

/** For members who are neither an enterprise nor a farmer yet. */
const registrations: AuthGroup[] = [
  {
    name: '企业入驻',
    auth: [{ name: '申请入驻', icon: BuildingPlus, tone: 'blue', url: '/pages/login/registerCompany' }],
  },
  {
    name: '农户入驻',
    auth: [{ name: '申请入驻', icon: HomePlus, tone: 'green', url: '/pages/login/registerFarmer' }],
  },
]

/**
 * The order here is the order of the groups in the result, however the member's roles are sorted.
 */
const roleGroups: RoleGroup[] = [
  {
    name: '企业',
    roleCode: 'WLW_ENT',
    hostEntries: ['惠农金融', '区域品牌'],
    auth: [
      tracing('/uni_modules/app-suyuan/pages/firm/index'),
      finance,
      { name: '区域品牌', icon: Rosette, tone: 'red', url: '/uni_modules/zv-publicbrand/pages/index' },
      { name: '物联网种植', icon: Plant, tone: 'green', url: '/uni_modules/app-IOT/pages/index' },
      { name: '农机服务', icon: Tractor, tone: 'teal', url: '/pages/farmMachine/index' },
      { name: '产品信息填报', icon: Package, tone: 'blue', url: byProduction('product/list') },
      business,
      { name: '销售数据填报', icon: ShoppingCart, tone: 'orange', url: byProduction('sell/list') },
      { name: '信息填报', icon: Clipboard, tone: 'teal', url: hub },
    ],
  },
  {
    name: '农户个人',
    roleCode: 'farmer',
    hostEntries: ['惠农金融', '病虫害测报'],
    auth: [
      finance,
      pests('farmer'),
      { name: '家庭劳动力', icon: Users, tone: 'blue', url: `${fillIn}/farmer/family/farmerFamily` },
      { name: '地块种植填报', icon: Seedling, tone: 'green', url: `${fillIn}/farmer/breed/list` },
      business,
      { name: '生产投入填报', icon: Shovel, tone: 'teal', url: `${fillIn}/farmer/cost/list` },
    ],
  },
  {
    name: '政府监管人员',
    roleCode: 'WLW_GOV_DISTRICT',
    hostEntries: ['区块链溯源', '病虫害测报'],
    auth: [
      tracing('/uni_modules/app-suyuan/pages/supervision/index'),
      pests('bch_regulator'),
      {
        name: '农村居民就业',
        icon: Briefcase,
        tone: 'teal',
        url: '/uni_modules/app-vavavor/pages/workBridge/employment',
      },
    ],
  },
  { name: '飞手', roleCode: 'bchServiceWorker', auth: [pests('bchServiceWorker')] },
  { name: '防护人员', roleCode: 'bch_two_worker', auth: [pests('bch_two_worker')] },
  { name: '价格填报员', roleCode: 'jgcjPerson', auth: [prices] },
  { name: '会员用户', roleCode: 'jgcjVip', auth: [prices] },
]

/** What the member may do, by his roles. */
export function authGroups(roles: MemberRole[], inHost: boolean): AuthGroup[] {
  const holds = (code: string) => roles.some(({ roleCode }) => roleCode === code)
  // Goes through the groups and not the roles, so a role held twice yields its group once and an
  // unknown code yields nothing.
  const earned = roleGroups
    .filter(({ roleCode }) => holds(roleCode))
    .map(({ name, auth, hostEntries }) => ({
      name,
      auth: inHost && hostEntries ? auth.filter((entry) => hostEntries.includes(entry.name)) : auth,
    }))
  // Any other role leaves the registrations in place: with `jgcjVip` alone the result is both of
  // them and then the prices, and without roles just the two. They aren't narrowed by `inHost`.
  return holds('WLW_ENT') || holds('farmer') ? earned : [...registrations, ...earned]
}
