import type { PageResult } from '@/api/types'
import { noChange, path } from '@/api/path'

export const marketPrice = {
  newsList: path<PageResult<MarketNews>>()('/jgcj/cxJgcjMessageManage-api/page'),
  varietiesPage: path<PageResult<VarietyBrief>>()('/jgcj/cxJgcjVarieties-api/varietiesPage'),
  report: '/jgcj/cxJgcjPriceManage-api/report',
  record: path<PageResult<PriceReport>>()('/jgcj/cxJgcjPriceManage-api/record'),
  marketList: path<PriceMarket[]>()('/jgcj/cxJgcjMarket-api/list'),
  varietieslist: path<PriceVariety[]>()('/jgcj/cxJgcjMarket-api/varietieslist'),
  lastFiveDaysPrice: path<DailyPriceRow[]>()('/jgcj/cxJgcjVarieties-api/lastFiveDaysPrice'),
  lastFiveDaysPriceInfo: path<DailyPriceRow[]>()('/jgcj/cxJgcjVarieties-api/lastFiveDaysPriceInfo'),
  varietiesDetail: path<PriceVariety>()('/jgcj/cxJgcjPriceManage-api/queryDetailById'),
  trendAnalysis: path<PriceTrendRow[]>()('/jgcj/cxJgcjVarieties-api/priceTrendAnalysis'),
  slideshow: path<MarketNews[]>()('/jgcj/cxJgcjMessageManage-api/list'),
  varietiesInfo: path<{ records: ReportedPrice[] }>()('/jgcj/cxJgcjPriceManage-api/varietiesInfo'),
  viewAdd: noChange('/jgcj/cxJgcjMessageManage-api/viewAdd'),
  roleQuery: path<PriceRole>()('/jgcj/cxJgcjVipMember-api/queryById'),
  lastFivePriceAnalysis: path<DailyPriceRow[]>()('/jgcj/cxJgcjVarieties-api/lastFivePriceAnalysis'),
  commonVarietiesList: path<PriceVariety[]>()('/jgcj/cxJgcjMarket-api/commonVarietiesList'),
  getDetail: path<MarketNews>()('/jgcj/cxJgcjMessageManage-api/queryDetailById'),
  getVarietiesTree: path<VarietyClass[]>()('/jgcj/cxJgcjClassification-api/classifyAndVarietiesTree'),
  revocationPrice: 'jgcj/cxJgcjPriceManage-api/delete',
  rereportPrice: 'jgcj/cxJgcjPriceManage-api/againReport',
} as const

export interface PriceMarket {
  id: string
  name: string
}

export interface PriceVariety {
  id: string
  name: string
  imgUrl?: string
  introduction?: string
  classifyId?: string
}

export interface VarietyClass {
  children: { varietiesList: PriceVariety[] }[]
}

/** A variety as the product show lists it. */
export interface VarietyBrief {
  varietiesId: string
  varietiesName: string
  imgUrl: string
  introduction: string
  avgDistribution: number
}

export type PriceUnit = '克' | '斤' | '千克' | '吨'

/** One variety's prices, in yuan, and quantities inside a report. */
export interface VarietiesPrice {
  varietiesId: string
  maxPrice: number
  maxPriceUnit: PriceUnit
  minPrice: number
  minPriceUnit: PriceUnit
  wholesale?: number
  wholesaleUnit?: PriceUnit
  acquisition?: number
  acquisitionUnit?: PriceUnit
  salesVolume?: number
  salesVolumeUnit?: PriceUnit
  stock?: number
  stockUnit?: PriceUnit
}

export interface ReportedPrice extends VarietiesPrice {
  varietiesName: string
  imgUrl: string
  /** The change against the day before, in percent. */
  distributionUpdown: number
}

/** What a gatherer sends; with an `id` it replaces that report. */
export interface PriceReportForm {
  id?: string
  marketId: string
  /** Year, month and day without leading zeros. */
  collectionTime: string
  /** 0 当日上报, 1 7天内补报 */
  escalationType: 0 | 1
  userId: string
  varietiesPriceDTOList: VarietiesPrice[]
}

export interface PriceReport extends Omit<PriceReportForm, 'varietiesPriceDTOList'> {
  id: string
  marketName: string
  escalationTime: string
  /** 2 can be withdrawn, 3 was rejected and can be sent again. */
  escalationStatus: number
  rejectReason?: string
  varietyNumber: number
}

/** One day of prices of a variety; each path fills the fields that it is asked for. */
export interface DailyPriceRow {
  collectionTime: string
  avgPrice?: number
  maxPrice?: number
  minPrice?: number
  distribution?: number
  distributionUpdown?: number
  riseAndFall?: number
}

/** A day's price beside what had been forecast. */
export interface PriceTrendRow extends DailyPriceRow {
  forecastPrice?: number
  forecastDif?: number
}

export interface MarketNews {
  id: string
  title: string
  imgUrl: string
  multiLabel: string[]
  createTime: string
  views: number
  publisherName?: string
  marketName?: string
  /** HTML. */
  introduction?: string
}

export interface PriceRole {
  isVip: boolean
  isCollector: boolean
}
