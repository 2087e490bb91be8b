import type { Producer } from '@/api/modules/member'
import type { PageResult } from '@/api/types'
import type { MemberRole } from '@/api/modules/account'
import { noChange, path } from '@/api/path'
import type { ChosenProduct } from './application/answers'

export const digitalFinanceApi = {
  getOrganList: path<PageResult<FinanceInstitution>>()('/szjr/cxSzjrOrganization-api/list'),
  getOrganDetail: path<FinanceInstitution>()('/szjr/cxSzjrOrganization-api/detail'),
  applyOrganForm: '/szjr/cxSzjrOrganization-api/apply',
  getLoansList: path<PageResult<LoanProduct>>()('/szjr/cxSzjrLoans-api/list'),
  getLoansDetail: path<LoanProduct>()('/szjr/cxSzjrLoans-api/detail'),
  applyLoans: '/szjr/cxSzjrLoans-api/apply',
  getMyLoansList: path<PageResult<LoanApplication>>()('/szjr/cxSzjrLoans-api/mine'),
  getMyLoansDetail: path<LoanApplication>()('/szjr/cxSzjrLoans-api/mine/detail'),
  getInsureList: path<PageResult<InsuranceProduct>>()('/szjr/cxSzjrInsurance-api/list'),
  getInsureDetail: path<InsuranceProduct>()('/szjr/cxSzjrInsurance-api/detail'),
  applyInsure: '/szjr/cxSzjrInsurance-api/apply',
  getMyInsure: path<PageResult<InsuranceApplication>>()('/szjr/cxSzjrInsurance-api/mine'),
  getMyInsureDetail: path<InsuranceApplication>()('/szjr/cxSzjrInsurance-api/mine/detail'),
  getEnsureList: path<PageResult<GuaranteeProduct>>()('/szjr/cxSzjrGuarantee-api/list'),
  getRnsureDetail: path<GuaranteeProduct>()('/szjr/cxSzjrGuarantee-api/detail'),
  applyEnsure: '/szjr/cxSzjrGuarantee-api/apply',
  getMyEnsure: path<PageResult<GuaranteeApplication>>()('/szjr/cxSzjrGuarantee-api/mine'),
  getMyEnsureDetail: path<GuaranteeApplication>()('/szjr/cxSzjrGuarantee-api/mine/detail'),
  getOrganStatus: noChange(
    path<{ status?: string | number; userName?: string }>()('/szjr/cxSzjrOrganization-api/get/result'),
  ),
  addOrganBrowse: noChange('/szjr/cxSzjrOrganizationBrowse-api/add'),
  getFinancialBanner: path<PageResult<FinanceBanner>>()('/szjr/cxSzjrImage-api/list'),
  getLoginNameNum: path<Producer>()('/nl/cyzt/CxProducer-api/login'),
  getRecommendList: path<string>()('/szjr/cxSzjrOrganizationBrowse-api/recommendation'),
  getChatTime: noChange(path<number>()('/im/getBreakTime')),
  getNewEnsureList: '/szjr/cxSzjrGuaranteeApplyNew-api/list',
  getNewEnsureDetail: '/szjr/cxSzjrGuaranteeApplyNew-api/detail',
  getNewEnsureBankList: noChange(
    path<{ bankId: string; bankName: string }[]>()('/szjr/cxSzjrGuaranteeApplyNew-api/applyBank/list'),
  ),
  applyNewEnsure: '/szjr/cxSzjrGuaranteeApplyNew-api/apply',
  myNewEnsureList: '/szjr/cxSzjrGuaranteeApplyNew-api/mine',
  myNewEnsureDetail: '/szjr/cxSzjrGuaranteeApplyNew-api/mine/detail',
  getRoles: path<MemberRole[]>()('/user-api/getUserRoles'),
  getEnterpriseInfo: path<{ contacts?: string; phone?: string }>()('/enterprise/report/getLoginEnterprise'),
  getFarmerInfo: path<{ contacts?: string; phone?: string }>()('/farmer/report/getLoginFarmer'),
  recordLoanBrowseDuration: '/szjr/cxSzjrLoans-api/browseDuration',
  recordInsureBrowseDuration: '/szjr/cxSzjrInsurance-api/browseDuration',
  getAssociationList: path<ChosenProduct[]>()('/szjr/cxSzjrGuarantee-api/security'),
} as const

/** Shown as it comes; its unit goes with the field. */
export type Figure = number | string | null

export interface FinanceProduct {
  id: string
  name: string
  /** The address of its picture. */
  imag: string
}

/** What loans and guarantees have in common: amounts in 万, terms in months, rates in percent. */
export interface LendingProduct extends FinanceProduct {
  type: 'ONLINE' | 'OFFLINE'
  /** HTML, of which cards show the text. */
  introduction: string
  /** HTML. */
  allowCondition: string
  maxMoney: Figure
  minLoanRate: Figure
  maxLoanRate: Figure
  loansMinDate: Figure
  loansMaxDate: Figure
}

interface Offered {
  organizationId: string
  /** 1: can go with a guarantee of the same institution. */
  association: number
}

export interface LoanProduct extends LendingProduct, Offered {
  /** HTML. */
  describion: string
}

/** Amounts in 元/亩. */
export interface InsuranceProduct extends FinanceProduct, Offered {
  type: string
  premium: Figure
  /** The most that is paid for a loss. */
  premiumLimit: Figure
  subsidy: Figure
  premiumOneself: Figure
  auditDate: string
  phone: string
  describion: string
  organizationName: string
}

export interface PartnerBank {
  collaborateId: string
  collaborateName: string
  collaborateMinLoanRate: Figure
  collaborateMaxLoanRate: Figure
  collaborateMaxMoney: Figure
}

export interface GuaranteeProduct extends LendingProduct {
  /** The highest fee, in percent. */
  maxGuarantee: Figure
  collaborateBankList: PartnerBank[]
}

/** A picture above a list; `jumpModule` says what kind of thing `jumpTarget` is. */
export interface FinanceBanner {
  url: string
  /** "0" leads nowhere. */
  isJump?: string | number
  jumpModule?: string | number
  /** An id, or the address of a web page. */
  jumpTarget: string
}

export interface FinanceInstitution {
  id: string
  name: string
  logo: string
  /** What kind of institution it is. */
  typeName: string
  address: string
  latitude: number
  longitude: number
  contact: string
  phone: string
  level: string
  /** HTML. */
  introduce: string
  /** Addresses joined by ",". */
  photoAlbum: string
  /** Only in the detail. */
  loansList?: LoanProduct[]
  insuranceList?: InsuranceProduct[]
  guaranteeList?: GuaranteeProduct[]
}

/** What an institution says of itself when it wants to join. */
export interface InstitutionEntry {
  contact: string
  phone: string
  name: string
  unifiedCreditCodes: string
  type: string
  address: string
  latitude: number
  longitude: number
  serviceScope: string
  serviceProduct: string
  serviceObject: string
  /** The code of how many people it employs. */
  ranges: string
  introduce: string
  /** Addresses of pictures. */
  logo: string
  businessLicense: string
}

/** What has become of an application; every value is shown as it comes. */
interface ApplicationRecord {
  id: string
  organizationName: string
  applyTime: string
  money: Figure
  /** The number of the contract. */
  no: string
  loanStartTime: string
  loanEndTime: string
  /** Addresses joined by ",". */
  accessory: string
}

interface PaidRecord {
  accountCredited: string
  bank: string
  /** What was lent, in 万. */
  maxMoney: Figure
  loanTime: Figure
}

/** Its state is a text. */
export interface LoanApplication extends ApplicationRecord, PaidRecord {
  orderId: string
  productName: string
  status: string
  deadline: Figure
}

export interface InsuranceApplication extends ApplicationRecord {
  orderId: string
  productName: string
  status: string
  insuranceMoney: Figure
}

/** Its state is a code here; lists answer the code's text, and name product and order as the others do. */
export interface GuaranteeApplication extends ApplicationRecord, PaidRecord {
  orderNo: string
  product: string
  status: string
  reason: string
  applicationAmount: Figure
  applicationTerm: Figure
  /** The number of the guarantee. */
  guaranteeId: string
  insuranceMoney: Figure
}
