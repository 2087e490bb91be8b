import basket from '~icons/tabler/basket?raw'
import briefcase from '~icons/tabler/briefcase?raw'
import buildingCommunity from '~icons/tabler/building-community?raw'
import buildingFactory from '~icons/tabler/building-factory-2?raw'
import buildingStore from '~icons/tabler/building-store?raw'
import bus from '~icons/tabler/bus?raw'
import chartDots from '~icons/tabler/chart-dots?raw'
import chartLine from '~icons/tabler/chart-line?raw'
import cloudRain from '~icons/tabler/cloud-rain?raw'
import coinYuan from '~icons/tabler/coin-yuan?raw'
import fileSearch from '~icons/tabler/file-search?raw'
import gavel from '~icons/tabler/gavel?raw'
import gift from '~icons/tabler/gift?raw'
import heartHandshake from '~icons/tabler/heart-handshake?raw'
import homeDollar from '~icons/tabler/home-dollar?raw'
import listSearch from '~icons/tabler/list-search?raw'
import mail from '~icons/tabler/mail?raw'
import messages from '~icons/tabler/messages?raw'
import mountain from '~icons/tabler/mountain?raw'
import news from '~icons/tabler/news?raw'
import packageIcon from '~icons/tabler/package?raw'
import plant from '~icons/tabler/plant-2?raw'
import qrcode from '~icons/tabler/qrcode?raw'
import scale from '~icons/tabler/scale?raw'
import shieldCheck from '~icons/tabler/shield-check?raw'
import shoppingCart from '~icons/tabler/shopping-cart?raw'
import sun from '~icons/tabler/sun?raw'
import tractor from '~icons/tabler/tractor?raw'
import truckDelivery from '~icons/tabler/truck-delivery?raw'
import usersGroup from '~icons/tabler/users-group?raw'
import { areaConfig } from '@/api/areaConfig'
import { tilePicture, type Tone } from '@/utils/tilePicture'

export interface ServiceEntry {
  label: string
  img: string
  /** A screen of the app, or the web address of somebody else's service. */
  url: string
  width: number
  height: number
}

const farmerServices = '/uni_modules/app-vavavor/pages'
const { outsideServices, courierName, postName, exchangeModule } = areaConfig

const floor = (positionId: string) => `/uni_modules/zv-floor/pages/home?positionId=${positionId}`

const small = { width: 48, height: 50 }
const large = { width: 52, height: 56 }

const entries: [label: string, icon: string, tone: Tone, url: string, size: typeof small][] = [
  ['农机服务', tractor, 'green', '/pages/farmMachine/index', small],
  ['三资查询', fileSearch, 'blue', `${farmerServices}/inquiry/threeCapitals`, small],
  ['租赁信息', homeDollar, 'violet', `${farmerServices}/inquiry/lease`, large],
  ['拍卖信息', gavel, 'orange', `${farmerServices}/inquiry/auction`, large],
  ['打工桥', briefcase, 'blue', `${farmerServices}/workBridge/index`, large],
  ['共富流动车间', buildingFactory, 'teal', `${farmerServices}/workBridge/wealth`, small],
  ['生活服务', heartHandshake, 'red', `${farmerServices}/serve/life`, large],
  ['产业交流', messages, 'green', `${farmerServices}/industry/list?id=${exchangeModule}`, large],
  ['产业信息', news, 'orange', '/pages/index/serve/industryInformation', large],
  ['农贸批发', buildingStore, 'red', outsideServices.wholesale, large],
  ['农产品配送', truckDelivery, 'teal', outsideServices.delivery, large],
  ['农业气象服务', cloudRain, 'red', '/uni_modules/zv-weather/pages/index', large],
  ['澄溪农旅', mountain, 'green', outsideServices.tourism, large],
  ['城乡公交', bus, 'blue', outsideServices.bus, large],
  ['阳光农场', sun, 'violet', outsideServices.farm, large],
  [courierName, packageIcon, 'orange', outsideServices.courier, large],
  [postName, mail, 'teal', outsideServices.post, large],
  ['农产品产供', basket, 'green', '/uni_modules/zv-changong/pages/list', large],
  ['涉农数据', chartDots, 'blue', '/uni_modules/zv-shenongdata/pages/list', large],
  ['农村居民就业', usersGroup, 'violet', `${farmerServices}/workBridge/employment`, large],
  ['质量溯源', qrcode, 'green', floor('1588095047838834690'), small],
  ['产业主体', buildingCommunity, 'orange', floor('1588068444480053249'), small],
  ['禾芷种植', plant, 'teal', floor('1588070904317714434'), large],
  ['禾芷价格', chartLine, 'red', '/pages/marketPrice/user/index', large],
  ['禾芷销售', shoppingCart, 'blue', floor('1588080014425694210'), large],
  ['产业监管', shieldCheck, 'violet', '/pages/serve/cyjg/index', small],
  ['惠农项目', gift, 'orange', '/uni_modules/zv-digitalfinance/pages/project/projectIndex', small],
  ['惠农金融', coinYuan, 'teal', '/uni_modules/zv-digitalfinance/pages/digital/digitalIndex', small],
  ['产业信息', listSearch, 'teal', `${farmerServices}/industry/search`, small],
  ['竞品信息', scale, 'green', `${farmerServices}/industry/competingProducts`, large],
]

/** The platform's services, in the order in which every grid shows them. */
export const homeList: ServiceEntry[] = entries.map(([label, icon, tone, url, size]) => ({
  label,
  img: tilePicture(icon, tone, small.width / size.width),
  url,
  ...size,
}))

export const isOutside = ({ url }: ServiceEntry) => !url.startsWith('/')
