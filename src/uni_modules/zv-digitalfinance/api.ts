export const digitalFinanceApi = {
  getOrganList: '/szjr/cxSzjrOrganization-api/list',
  getOrganDetail: '/szjr/cxSzjrOrganization-api/detail',
  applyOrganForm: '/szjr/cxSzjrOrganization-api/apply',
  getLoansList: '/szjr/cxSzjrLoans-api/list',
  getLoansDetail: '/szjr/cxSzjrLoans-api/detail',
  applyLoans: '/szjr/cxSzjrLoans-api/apply',
  getMyLoansList: '/szjr/cxSzjrLoans-api/mine',
  getMyLoansDetail: '/szjr/cxSzjrLoans-api/mine/detail',
  getInsureList: '/szjr/cxSzjrInsurance-api/list',
  getInsureDetail: '/szjr/cxSzjrInsurance-api/detail',
  applyInsure: '/szjr/cxSzjrInsurance-api/apply',
  getMyInsure: '/szjr/cxSzjrInsurance-api/mine',
  getMyInsureDetail: '/szjr/cxSzjrInsurance-api/mine/detail',
  getEnsureList: '/szjr/cxSzjrGuarantee-api/list',
  getRnsureDetail: '/szjr/cxSzjrGuarantee-api/detail',
  applyEnsure: '/szjr/cxSzjrGuarantee-api/apply',
  getMyEnsure: '/szjr/cxSzjrGuarantee-api/mine',
  getMyEnsureDetail: '/szjr/cxSzjrGuarantee-api/mine/detail',
  getOrganStatus: '/szjr/cxSzjrOrganization-api/get/result',
  addOrganBrowse: '/szjr/cxSzjrOrganizationBrowse-api/add',
  getFinancialBanner: '/szjr/cxSzjrImage-api/list',
  getLoginNameNum: '/nl/cyzt/CxProducer-api/login',
  getRecommendList: '/szjr/cxSzjrOrganizationBrowse-api/recommendation',
  getChatTime: '/im/getBreakTime',
  getNewEnsureList: '/szjr/cxSzjrGuaranteeApplyNew-api/list',
  getNewEnsureDetail: '/szjr/cxSzjrGuaranteeApplyNew-api/detail',
  getNewEnsureBankList: '/szjr/cxSzjrGuaranteeApplyNew-api/applyBank/list',
  applyNewEnsure: '/szjr/cxSzjrGuaranteeApplyNew-api/apply',
  myNewEnsureList: '/szjr/cxSzjrGuaranteeApplyNew-api/mine',
  myNewEnsureDetail: '/szjr/cxSzjrGuaranteeApplyNew-api/mine/detail',
  getRoles: '/user-api/getUserRoles',
  getEnterpriseInfo: '/enterprise/report/getLoginEnterprise',
  getFarmerInfo: '/farmer/report/getLoginFarmer',
  recordLoanBrowseDuration: '/szjr/cxSzjrLoans-api/browseDuration',
  recordInsureBrowseDuration: '/szjr/cxSzjrInsurance-api/browseDuration',
  getAssociationList: '/szjr/cxSzjrGuarantee-api/security',
} as const

/** Shown as it comes; its unit goes with the field. */
export type Figure = number | string | null

interface FinanceProduct {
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
