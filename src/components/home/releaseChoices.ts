import type { Component } from 'vue'
import Briefcase from '~icons/tabler/briefcase'
import BuildingFactory from '~icons/tabler/building-factory-2'
import Gavel from '~icons/tabler/gavel'
import HeartHandshake from '~icons/tabler/heart-handshake'
import Home from '~icons/tabler/home-dollar'
import Messages from '~icons/tabler/messages'
import Tractor from '~icons/tabler/tractor'
import { areaConfig } from '@/api/areaConfig'
import type { Tone } from '@/utils/tilePicture'

export interface ReleaseChoice {
  label: string
  url: string
  icon: Component
  tone: Tone
}

const farmerServices = '/uni_modules/app-vavavor/pages'

const jobs = (url: string): ReleaseChoice => ({ label: '打工桥', url, icon: Briefcase, tone: 'blue' })

const workshop = (label: string): ReleaseChoice => ({
  label,
  url: `${farmerServices}/workBridge/wealthRelease`,
  icon: BuildingFactory,
  tone: 'violet',
})

const offers: ReleaseChoice[] = [
  { label: '拍卖信息', url: `${farmerServices}/inquiry/auctionRelease`, icon: Gavel, tone: 'orange' },
  { label: '租赁信息', url: `${farmerServices}/inquiry/leaseRelease`, icon: Home, tone: 'teal' },
  { label: '农机供需', url: '/pages/farmMachine/servicePublish', icon: Tractor, tone: 'green' },
  { label: '服务发布', url: `${farmerServices}/serve/release`, icon: HeartHandshake, tone: 'red' },
]

const exchange: ReleaseChoice = {
  label: '产业交流',
  url: `/uni_modules/zv-news/pages/publish?moduleId=${areaConfig.exchangeModule}`,
  icon: Messages,
  tone: 'blue',
}

/** What the tab bar's popup offers. */
export const popupChoices = (isHw: boolean) =>
  isHw
    ? [...offers, workshop('共富车间')]
    : [jobs(`${farmerServices}/workBridge/release`), ...offers, workshop('共富车间'), exchange]

/** What the release tab offers. */
export const pageChoices = [jobs(`${farmerServices}/workBridge/index`), ...offers, workshop('共富流动车间')]
