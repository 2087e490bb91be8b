/*
 * Turns what is set on a tapped floor into a screen, a web page or an action. `clickFloor`
 * branches on the effect's type: inner links are looked up in `innerPages`, outer ones go straight
 * to `openWebPage`, and custom pages carry a hyphenated code whose second part picks an entry of
 * `actions`. `screens` feeds that table with the words that need no arguments. A type or word that
 * no table has is dropped without a message. The scan is handed down as a parameter, so that a
 * page can put its own in place of the default.
 */
import { areaConfig } from '@/api/areaConfig'
import type { ClickEffect } from '@/api/modules/floor'
import { openAddress } from '@/platform/device'
import { chooseImages } from '@/platform/media'
import { goBack, isOnScreen, openPage, replacePage, topPage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { decodeStr, scanQrCode } from '@/utils/scan'
import { openOutside, openWebPage } from '@/utils/webPage'

type InnerLink = Pick<ClickEffect, 'innerLinkType' | 'innerLinkId'>

/** What `innerLinkType` names, with the parameter that takes `innerLinkId`. */
const innerPages = new Map<string | undefined, [path: string, parameter: string]>([
  ['RichtextSingleOption', ['/uni_modules/zv-floor/pages/richText', 'id']],
  ['NewsLinkOption_SINGLE', ['/uni_modules/zv-news/pages/detail', 'id']],
  ['NewsModuleLink_SINGLE', ['/uni_modules/zv-news/pages/list', 'id']],
  ['FloorLinkOption_SINGLE', ['/uni_modules/zv-floor/pages/home', 'positionId']],
  ['BpmInitiateSingleLinkOption', ['/uni_modules/zv-ticket/pages/submit', 'processKey']],
  ['BpmUpComingSingleLinkOption', ['/uni_modules/zv-ticket/pages/schedule', 'moduleId']],
  ['MpLinkOption', ['/uni_modules/zv-travel/pages/handMap', 'mapId']],
] as const)

/** Action words that only name a screen. */
const screens: Record<string, string> = {
  民宿: '/uni_modules/zv-travel/pages/hotelStores',
  美食: '/uni_modules/zv-travel/pages/foodStores',
  投票: '/uni_modules/zv-vote/pages/list',
  商城: '/uni_modules/zv-floor/pages/mallIndex',
  溯源记录: '/pages/traceSource/sourceRecord',
  溯源作业: '/pages/enterprise/index',
  质量监管: '/pages/traceSource/tabPage/productOpinion',
  农机: '/pages/farmMachine/index',
  病虫害: '/pages/pestControl/roleSelect',
  公共品牌: '/uni_modules/zv-publicbrand/pages/index',
  综合惠农: '/uni_modules/app-vavavor/pages/index',
  惠农项目: '/uni_modules/zv-digitalfinance/pages/project/projectIndex',
  物联网管控: '/uni_modules/app-IOT/pages/index',
  市场价格: '/pages/marketPrice/user/index',
  语音识别: '/uni_modules/app-vavavor/pages/voiceGo',
  溯源查询: '/uni_modules/app-suyuan/pages/index',
  监管端溯源: '/uni_modules/app-suyuan/pages/supervision/index',
  溯源录入: '/uni_modules/app-suyuan/pages/firm/index',
  教育培训: '/pages/training/index',
  销售布局: '/uni_modules/app-show/pages/saleLayout/saleLayout',
  品牌优价: '/uni_modules/app-show/pages/brandPrice/brandPrice',
  生长模型: '/uni_modules/app-show/pages/growModel/growModel',
  企业经营: '/uni_modules/app-show/pages/businessOperation/businessList',
  产业扶持: '/uni_modules/app-show/pages/industrialSupport/industrialSupport',
  市场价格分析: '/uni_modules/app-show/pages/price/price',
  乡镇适宜性: '/uni_modules/app-show/pages/suitability/index',
  种植决策: '/uni_modules/app-show/pages/planting/plantingDecision',
  投资决策: '/uni_modules/app-show/pages/planting/investmentDecision',
  禾芷种植选型: '/uni_modules/app-show/pages/plantAnalysis',
  搜索: '/pages/index/search',
  气象服务: '/uni_modules/zv-weather/pages/index',
}

/** A link code's arguments, empty where it has none. */
interface Words {
  /**
   * The third part of the code, up to the next hyphen; an "&" and what follows it are still in it.
   */
  first: string
  /** The picture address behind the first "&". */
  image: string
  scan: () => unknown
}

const { showToast } = $toast
const floorHome = '/uni_modules/zv-floor/pages/home'

/**
 * Makes an action that does nothing unless both title and picture are there. "KAV-三级页面-地图&a-1.png"
 * arrives with `first` as "地图&a" and `image` as "a-1.png", so the title is cut at the "&" to "地图".
 */
function thirdPage(open: (query: Record<string, string>) => unknown) {
  return ({ first, image }: Words) => first && image && open({ title: first.split('&')[0], imgUrl: image })
}

export function openProduceCode(scanned: string) {
  // White space before the address would make the comparison with the prefix fail.
  const text = scanned.trimStart()
  if (text.startsWith(areaConfig.provincialCodes)) openWebPage(text)
  else showToast('该二维码不是紫茎禾芷的省级农产品码')
}

const scanProduceCode = async () => openProduceCode(await scanQrCode())

/** Opens a screen after a moment, unless the user has gone on by then. */
function openSoon(path: string) {
  // Read before the wait: inside the timer it would be whatever page is on top by then, and the
  // check would prove nothing.
  const from = topPage.value
  setTimeout(() => isOnScreen(from) && openPage(path), 500)
}

/**
 * The words of `screens` are spread in first, so an entry written out below wins over one of the
 * same name there.
 */
const actions: Record<string, (words: Words) => unknown> = {
  ...Object.fromEntries(Object.entries(screens).map(([word, path]) => [word, () => openPage(path)])),
  活动: ({ first }) => openPage('/uni_modules/zv-activity/pages/list', { query: { moduleId: first } }),
  // Only the code "KAV-工单-工单记录" leads anywhere; other arguments do nothing.
  工单: ({ first }) => first === '工单记录' && openPage('/uni_modules/zv-ticket/pages/ticket_record'),
  AR: () => openAddress(areaConfig.arDemo),
  提示: ({ first }) => first && showToast(first),
  小程序: ({ first }) => first && showToast('请在手机应用中打开小程序'),
  三级页面: thirdPage((query) => openPage('/pages/third-page/third-page', { query })),
  三级页面替换: thirdPage((query) => replacePage('/pages/third-page/third-page', query)),
  // The page's own scan if it gave one to `clickFloor`, otherwise `scanProduceCode`.
  扫码溯源: ({ scan }) => scan(),
  综合惠农服务: ({ first }) => first && openPage('/pages/index/corresponding', { query: { positionId: first } }),
  返回: () => goBack(),
  扫描: () => chooseImages({ count: 1 }),
  楼层替换: ({ first }) => replacePage(floorHome, { positionId: first }),
  数字金融: () => openSoon('/uni_modules/zv-digitalfinance/pages/digital/digitalIndex'),
  外部链接: ({ first }) => openAddress(first),
  产业交流: () =>
    openPage('/uni_modules/app-vavavor/pages/industry/list', { query: { id: areaConfig.exchangeModule } }),
  APP至小程序: ({ first }) => openOutside(first),
}

/**
 * Follows a tap to where an operator of the back end has led it. A page gives its own `codeScan(openProduceCode)`, which
 * a reload beneath the camera doesn't end.
 */
function clickFloor(effect: ClickEffect, scan: () => unknown = scanProduceCode) {
  if (effect.type === 'INNER_LINK') goToInnerPage(effect)
  if (effect.type === 'OUTER_LINK') openWebPage(effect.outLink)
  if (effect.type === 'CUSTOM_PAGE') goToCustomPage(effect, scan)
}

function goToInnerPage({ innerLinkType, innerLinkId }: InnerLink) {
  const target = innerPages.get(innerLinkType)
  // The id travels under the name that the target page reads: type "MpLinkOption" with id "7"
  // opens the map page with `mapId` "7".
  if (target) openPage(target[0], { query: { [target[1]]: innerLinkId } })
}

/** Runs a link code such as "KAV-提示-你好"; one that nobody knows does nothing. */
function goToCustomPage({ customPage }: Pick<ClickEffect, 'customPage'>, scan: () => unknown = scanProduceCode) {
  const [mark, word = '', first = ''] = (customPage ?? '').split('-')
  // `hasOwn` keeps words such as "constructor", which each object inherits, from being taken for
  // actions. An absent code ends here too, since its mark is "".
  if (mark !== 'KAV' || !Object.hasOwn(actions, word)) return
  // The picture is taken from the whole code, not from `first`, because its address may contain
  // hyphens. `customPage` can't be missing here, as the mark has matched.
  actions[word]({ first, image: customPage!.split('&')[1] ?? '', scan })
}

export const floorLink = { clickFloor, goToInnerPage, goToCustomPage, showToast, decodeStr }
