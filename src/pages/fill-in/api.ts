import type { PageResult } from '@/api/types'
import { noChange, path } from '@/api/path'
import type { Ring } from '@/utils/plantingArea'

/** Before the back end has given it an id. */
export type Unsaved<Record extends { id: string }> = Omit<Record, 'id'> & Partial<Record>

/** Each path answers or takes the asking farmer's own records. */
export const farmerReportApi = {
  plantList: 'farmer/report/plantList',
  plantEdit: 'farmer/report/plantEdit',
  cropType: 'farmer/report/cropType',
  getFarmerWork: 'farmer/report/getFarmerWork',
  farmerWorkEdit: 'farmer/report/farmerWorkEdit',
  produceList: 'farmer/report/produceList',
  produceEdit: 'farmer/report/produceEdit',
  manageList: 'farmer/report/manageList',
  manageEdit: 'farmer/report/manageEdit',
} as const

export interface CropTypeItem {
  cropType: string
  varietyCode: string
}

interface Plot extends CropTypeItem {
  id: string
  massifName: string
  plantingRegion: Ring[]
}

export interface FarmerPlot extends Plot {
  /** In mu. */
  plantingArea: string
}

export interface FarmerWorker {
  id: string
  workName: string
  workSex: string
  workYear: string
  workCivilization: string
}

/** What went into a plot on one day. */
export interface FarmerInputReport {
  id: string
  /** The plot's name, or its id where it has none. */
  massif: string
  date: string
  producePuts: FarmerInputItem[]
}

export interface FarmerInputItem {
  id: string
  /** The code of a kind of work. */
  putIntoType: number | ''
  /** Person-days. */
  userWork: string
  money: string
  /** The harvest in kilograms. */
  recovery: string
}

/** The sales of a period. */
export interface FarmerBusinessReport {
  id: string
  startTime: string
  endTime: string
  manageProductVOS: FarmerSellItem[]
}

export interface FarmerSellItem {
  id: string
  velmoraType: string
  distributionChannel: string
  workType: string
  /** Kilograms. */
  salesVolume: string
}

/** Where an enterprise keeps its reports of all kinds but sales; their `type` tells the kinds apart. */
export interface FirmReportPaths {
  list: string
  add: string
  edit: string
}

export const produceReportApi: FirmReportPaths = {
  list: 'enterprise/report/list',
  add: 'enterprise/report/add',
  edit: 'enterprise/report/editProduction',
}

export const processReportApi: FirmReportPaths = {
  list: 'enterprise/report/productionList',
  add: 'enterprise/report/productionAdd',
  edit: 'enterprise/report/productionEdit',
}

export const produceSellApi = {
  productSellAdd: 'enterprise/report/sellAdd',
  productSellList: noChange('enterprise/report/getSellList'),
} as const

export const processSellApi = {
  prcessAdd: 'enterprise/report/prcessAdd',
  prcessSellList: noChange('enterprise/report/productionSellList'),
} as const

export interface FirmPlotReport extends Plot {
  type: string
  /** The area in mu. */
  plant: string
  /** The picture of the planting region. */
  productPhoto: string
}

export interface FirmYearReport {
  id: string
  type: string
  year: string
  /** Tonnes. */
  output: string
  sale: string
  /** Sums of money in units of ten thousand yuan. */
  totalSales: string
  /** Sold for others, in tonnes and in money. */
  consignmentProductsNumber: string
  consignmentProductsMoney: string
  /** Sold in the enterprise's own shops. */
  salesMoney: string
  outputValue: string
  profit: string
  /** How many were granted in the year. */
  patent: string
}

export interface FirmProductReport {
  id: string
  type: string
  productName: string
  specifications: string
  category: string
  processingType: string
  productIntroduction: string
  /** The address of a picture or a PDF. */
  qualityInspectionReport: string
}

export interface FirmSellReport {
  id: string
  /** "YYYY-MM" */
  month: string
  sellVOS: FirmSellItem[]
}

export interface FirmSellItem {
  /** Absent from a new one. */
  id?: string
  productName: string
  brand: string
  processingType: string
  distributionChannel: string
  /** Tonnes, yuan, and ten thousand yuan. */
  sale: string
  sellingPrice: string
  totalSales: string
}

export const retailerReportApi = {
  shopAdd: 'enterprise/report/shopAdd',
  shopList: path<PageResult<RetailShop>>()('enterprise/report/shopList'),
  shopEdit: 'enterprise/report/shopEdit',
  businessAdd: 'enterprise/report/shopBusinessAdd',
  businessList: 'enterprise/report/shopBusinessList',
  businessEdit: 'enterprise/report/shopBusinessEdit',
  productAdd: 'enterprise/report/enterpriseProductAdd',
  productList: 'enterprise/report/shopProductList',
  productEdit: 'enterprise/report/shopProductEdit',
} as const

export interface RetailShop {
  id: string
  shopName: string
  shopBriefName: string
  /** Province, city and district run together. */
  address: string
  storeArea: string
  mainProductsType: string
  contacts: string
  phone: string
  picture: string
}

/** The trade of a month, shop by shop. */
export interface ShopTradeReport {
  id: string
  /** "YYYY-MM" */
  businessTime: string
  shops: ShopTradeItem[]
}

export interface ShopTradeItem {
  /** Absent from a new one. */
  id?: string
  shopName: string
  /** Ten thousand yuan. */
  businessMoney: string
  /** Orders. */
  number: string
}

/** The products that sold from one day to another. */
export interface ShopProductReport {
  id: string
  businessTime: string
  productTime: string
  list: ShopProductItem[]
}

export interface ShopProductItem {
  /** Absent from a new one. */
  id?: string
  productName: string
  sellWay: string
  sellMoney: string
  /** Names of provinces, joined by ",". */
  sellProvince: string
}

export const logisticsReportApi = {
  logisticsAdd: 'enterprise/report/logisticsAdd',
  logisticsList: 'enterprise/report/logisticsList',
  logisticsEdit: 'enterprise/report/logisticsEdit',
} as const

export interface LogisticsQualification {
  id: string
  qualityInspectionReport: string
  type: string
  createTime: string
}
