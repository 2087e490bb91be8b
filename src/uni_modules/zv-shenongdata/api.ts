import type { PageResult } from '@/api/types'
import { change, noChange, path } from '@/api/path'

export const shenongDataApi = {
  dataServiceList: path<PageResult<DataAsset>>()('/dt/cxAsset-api/list'),
  dataServiceDetail: path<PageResult<DataAsset>>()('/dt/cxAsset-api/queryDetailById'),
  dataServiceVerify: noChange(path<DataAssetVerify>()('/dt/cxAsset-api/verify')),
  dataServiceSubscribe: change('/dt/cxAsset-api/subscribe'),
  dataServiceApply: '/dt/cxAsset-api/applyAsset',
  queryAssetItem: path<DataAssetItem[]>()('/dt/cxAsset-api/queryCxDtAssetItemByMainId'),
} as const

/** A data set that the platform offers as a service. */
export interface DataAsset {
  id: string
  name: string
  /** Who collects the data. */
  unit_dictText: string
  domain: string
  domain_dictText: string
  remark?: string
  updateFreq_dictText?: string
  /** "1" is in the platform; of anything else the data is still to come. */
  collectionStatus?: string
  /** The member has applied for it. */
  isApply: boolean
  isSubscribe: boolean
  /** JSON of `DataSource`. */
  dataSourceInfo?: string
}

/** Who answers for an interface, and how it is reached. */
export interface DataSource {
  linkman?: string
  phone?: string
  url?: string
  apiDoc?: string
}

/** What the platform found when it tried the interface. */
export interface DataAssetVerify {
  method: string
  jsonFields?: DataAssetField[]
}

export interface DataAssetField {
  name: string
  /** What the platform calls it. */
  originName: string
  type: string
  children?: DataAssetField[]
  /** Its children are in view. */
  checked?: boolean
}

export interface DataAssetItem {
  zhName: string
  enName: string
  dataType: string
  dataLenght?: string
  isPrimary?: string
  isNull?: string
}

export interface DataAssetApplication {
  unit: string
  phone: string
  /** From where the data will be called. */
  ip: string
  scene: string
  assetId: string
}
