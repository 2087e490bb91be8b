import type { PageResult } from '@/api/types'
import { path } from '@/api/path'
import type { Ring } from '@/utils/plantingArea'

export const suitabilityApi = {
  getCorpTypeList: path<{ cropType: string }[]>()('/nl/cyzt/CxProducer-api/cropType'),
  addSuitabliltyQuery: '/sjfw/cxSjfwSiteSuitability-api/add',
  getSuitabliltyList: path<PageResult<SiteSuitabilityQuery>>()('/sjfw/cxSjfwSiteSuitability-api/list'),
} as const

/** The question whether a crop would grow on some areas. */
export interface SuitabilityQuestion {
  /** The crop. */
  type: string
  place: Ring[]
  uid: string
}

export interface SiteSuitabilityQuery extends SuitabilityQuestion {
  id: string
  /** Missing until the platform has answered. */
  result?: string
  describes?: string
  createTime: string
}
