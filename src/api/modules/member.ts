import type { MemberRole } from '@/api/modules/account'
import { path } from '@/api/path'
import { memberPaths } from './account'

export const accountApi = {
  ...memberPaths,
  getRole: path<Producer>()('nl/cyzt/CxProducer-api/login'),
  editRole: 'farmer/report/edit',
  enterpriseEdit: 'enterprise/report/edit',
  getUserAuthList: path<MemberRole[]>()('user-api/getUserRoles'),
  storeApplyFor: 'source/cxSourceStoreReview-api/applyFor',
  storeApplyStatus: path<SubjectEntry>()('source/cxSourceStoreReview-api/getApplyForState'),
  logOffCode: 'account/number/logOffCode',
  logOff: 'account/number/logOff',
  noLogOff: 'account/number/noLogOff',
} as const

/** How the platform names itself. */
export interface BaseConfig {
  /** The address of the logo. */
  portalLogo: string
  systemName: string
}

/** What the member is as a producer: 1 an enterprise, 2 a farmer, 3 neither. */
export interface Producer {
  type: 1 | 2 | 3
  id: string
  /** Of a producer: his own, or the enterprise's. */
  name?: string
  /** The credit code of an enterprise, the identity number of a person. */
  number?: string
  username: string
  nickname: string
  phone: string
  avatar: string
}

export interface EnterpriseRole {
  id: string
  enterpriseName: string
  /** Both hold the avatar and are written together. */
  headPhoto: string
  headPortrait: string
  /** "0" 生产类, "1" 电商销售类, "2" 物流服务类, "3" 加工类 */
  bulkType: string
  /** The unified social credit code. */
  creditId: string
  /** The business licence. */
  photo: string
  enterpriseAddress: string
  /** The detailed address. */
  address: string
  contacts: string
  phone: string
}

export interface FarmerRole {
  id: string
  farmerName: string
  headPhoto: string
  headPortrait: string
  phone: string
  documentNumber: string
  farmerAddress: string
  /** The detailed address. */
  address: string
  maritalStatus: '未婚' | '已婚' | ''
  wifeName: string
  wifePhone: string
  wifeNumber: string
}

export interface SubjectEntry {
  /** 0 under review, 1 entered, 2 rejected, 3 no application */
  state: 0 | 1 | 2 | 3
}
