import { change, noChange, path } from '@/api/path'

/** Paths that the account module's own screens use too. */
export const memberPaths = {
  login: path<LoginResult>()('module/default/member/portal/nl/user-api/login'),
  register: 'module/default/member/portal/nl/user-api/register',
  getVerifyCode: 'module/default/member/portal/nl/sms-api/send',
  bindPhone: 'module/default/member/portal/user-api/bind-phone',
  getUserInfo: path<UserInfo>()('module/default/member/portal/user-api/info'),
  updateUserInfo: 'module/default/member/portal/user-api/update',
  submitFeedback: 'module/default/basic/feedback/feedback',
  agreement: noChange(path<{ content: string }>()('module/default/basic/agreement/nl/index')),
  logout: change('module/default/member/portal/user-api/logout'),
  wxBindPhone: '/module/default/member/portal/user-api/wx/mp/bind-phone',
  getBaseConfig: '/module/default/configCenter/portal/nl/get',
  loginForWx: change('module/default/member/portal/nl/wxAuth/login'),
} as const

export const account = {
  ...memberPaths,
  getProducerList: path<ProducerEnterprise[]>()('/nl/cyzt/CxProducer-api/enterpriseList'),
  registProducer: '/nl/cyzt/CxProducer-api/enterpriseRegister',
  getCorpTypeList: path<CropKind[]>()('/nl/cyzt/CxProducer-api/cropType'),
  farmerRegist: '/nl/cyzt/CxProducer-api/farmerRegister',
  checkFarmerIsExict: path<string>()('/nl/cyzt/CxProducer-api/farmerPhone'),
  registerIm: '/api/im/create',
  getCompanyType: path<EnterpriseType[]>()('/nl/cyzt/CxProducer-api/typeList'),
  zlbCallback: change(path<HostUser>()('user-api/callback/login')),
  imAppraise: '/im/appraise',
} as const

export interface LoginResult {
  tokenValue: string
}

export interface UserInfo {
  id: string
  username: string
  nickname: string
  phone: string
  avatar: string
  /** 1 男, 2 女 */
  sex?: 1 | 2
  birthday?: string
  /** The member's roles, or only their codes; a new member may have none. */
  memberRoles?: (string | MemberRole)[]
}

export interface MemberRole {
  roleCode: string
  roleName: string
}

/** The login record of the government-service host, with the forms in which it may be shown. */
export interface HostUser {
  token: string
  userId: string
  userName: string
  phone: string
  idNo: string
  userNameEnc: string
  phoneEnc: string
  idNoEnc: string
}

/** An enterprise that can sign in, with its login number. */
export interface ProducerEnterprise {
  enterpriseName: string
  phone?: string
}

export interface EnterpriseType {
  id: string
  name: string
  /** The categories of this type. */
  categoryName: { id: string; name: string }[]
}

export interface CropKind {
  cropType: string
  varietyCode: string
}
