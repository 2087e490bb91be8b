import type { PageResult } from '@/api/types'
import { path } from '@/api/path'

export const changongApi = {
  getCorpTypeList: '/nl/cyzt/CxProducer-api/cropType',
  addSupply: '/farm/cxFarmProductSupply-api/add',
  productList: path<PageResult<SupplyDemandItem>>()('/farm/cxFarmProductSupply-api/page'),
  productDetail: path<SupplyDemandItem>()('/farm/cxFarmProductSupply-api/queryDetailById'),
} as const

/** Produce that somebody offers or needs. */
export interface SupplyDemandItem {
  id: string
  type: 'supply' | 'need'
  name: string
  price: string
  /** How an offer is shipped, or how much is needed. */
  spec: string
  linkman: string
  phone: string
  /** Of offers. */
  manageType?: string
  address: string
  latitude: number | ''
  longitude: number | ''
  /** Picture addresses, joined by ",". */
  image: string
  oldPrice?: string
}
