/*
 * A fixed table of the subjects that a user can subscribe to, each with its text, key, icon and
 * colour, and mostly an address for reading its news. It is built once when the module loads and
 * holds no state of its own. The icons are imported as components, so an entry carries the
 * component itself, not its name.
 */
import type { Component } from 'vue'
import Basket from '~icons/tabler/basket'
import Briefcase from '~icons/tabler/briefcase'
import Bug from '~icons/tabler/bug'
import ChartLine from '~icons/tabler/chart-line'
import CloudRain from '~icons/tabler/cloud-rain'
import CoinYuan from '~icons/tabler/coin-yuan'
import Gift from '~icons/tabler/gift'
import School from '~icons/tabler/school'
import Storm from '~icons/tabler/storm'

export interface SubscriptionKind {
  label: string
  /**
   * Tells the kinds apart: it differs in every entry, whereas colours repeat, as #b45309 does for
   * marketPrice and disasterPrediction.
   */
  type: string
  icon: Component
  color: string
  /** Where its news are read; two kinds have no screen. */
  url?: string
}

/**
 * Has no slash at its end, so the entries add one: `${finance}/project/projectIndex` becomes
 * /uni_modules/zv-digitalfinance/pages/project/projectIndex.
 */
const finance = '/uni_modules/zv-digitalfinance/pages'

/** What people subscribe to at the broadcast station. */
export const subscriptionKinds: SubscriptionKind[] = [
  { label: '教育培训信息', type: 'education', icon: School, color: '#2e68c8', url: '/pages/training/index' },
  {
    label: '市场价格信息',
    type: 'marketPrice',
    icon: ChartLine,
    color: '#b45309',
    url: '/pages/marketPrice/user/index',
  },
  { label: '病虫害预警信息', type: 'pestWarning', icon: Bug, color: '#c8372d', url: '/pages/pestControl/roleSelect' },
  {
    label: '打工桥信息',
    type: 'workerBridge',
    icon: Briefcase,
    color: '#1c7c4a',
    url: '/uni_modules/app-vavavor/pages/workBridge/index',
  },
  {
    label: '重点农产品信息',
    type: 'agriculturalProduct',
    icon: Basket,
    color: '#6d4aa8',
    url: '/pages/marketPrice/user/newsList',
  },
  { label: '气象信息', type: 'meteorological', icon: CloudRain, color: '#0f766e' },
  { label: '灾情预测预警信息', type: 'disasterPrediction', icon: Storm, color: '#b45309' },
  {
    label: '惠农项目信息',
    type: 'vavavorProject',
    icon: Gift,
    color: '#2e68c8',
    url: `${finance}/project/projectIndex`,
  },
  {
    label: '金融保险信息',
    type: 'financialAndInsurance',
    icon: CoinYuan,
    color: '#1c7c4a',
    url: `${finance}/digital/digitalIndex`,
  },
]
