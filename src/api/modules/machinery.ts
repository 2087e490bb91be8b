import type { PageResult } from '@/api/types'
import { path } from '@/api/path'

/** Farm machinery sharing. */
export const interfaces = {
  getFarmMachineServices: path<PageResult<FarmMachineService>>()('nj/njServiceInfo-api/list'),
  postFarmMachineService: 'nj/njServiceInfo-api/release',
  getFarmMachineNeeds: path<PageResult<FarmMachineNeed>>()('nj/njNeedInfo-api/list'),
  postFarmMachineNeed: 'nj/njNeedInfo-api/release',
  getApplicatioinList: 'nj/njDeviceInfo-api/applyList',
  getEnterpriseDevices: path<FarmMachineModel[]>()('nj/njDeviceInfo-api/deviceList'),
  postApplicationDevices: 'nj/njDeviceInfo-api/apply',
  postApplicationComment: 'nj/njEvaluate-api/submit',
  feedBack: 'nj/njProblem-api/submit',
  cancelNeeds: 'nj/njNeedInfo-api/cancel',
  stopService: 'nj/njServiceInfo-api/cancel',
  cancelApplication: 'nj/njDeviceInfo-api/cancelApply',
  getMains: path<FarmMachineOwner[]>()('nj/njUser-api/list'),
  njClassifyList: path<MachineClassNode[]>()('/nj/njModelClassification-api/classifyTree'),
} as const

interface MachineRecord {
  id: string
  releaseId: string
  releaseName: string
  releasePhone: string
  workPosition: string
  longitude: number
  /** The latitude. */
  dimension: number
  /** Kilometres from the point that the list was asked for. */
  distance: number
}

export interface FarmMachineService extends MachineRecord {
  serviceDetail: string
  /** Yuan per day; null is negotiable. */
  price: number | null
  /** Picture addresses, joined by ",". */
  imgUrl: string
  remarks: string
  /** 0 once the owner stopped it. */
  status: number
}

export interface FarmMachineNeed extends MachineRecord {
  needDetail: string
  releaseTime: string
  /** 0 while it is open. */
  status: number
}

export interface FarmMachineOwner {
  id: string
  username: string
  longitude: number
  dimension: number
  distance: number
  score: number
  userModelDetailVOList: FarmMachineModel[]
}

export interface FarmMachineModel {
  id: string
  name: string
  imgUrl: string
  describeInfo: string
  freeNum: number
  categoryName: string
  type: string
}

export interface MachineClassNode {
  id: string
  name: string
  children?: MachineClassNode[]
}

export interface DeviceUseApplication {
  id: string
  /** 0 open, 2 can be rated, 3 has been rated. */
  status: number
  isisEvaluate: boolean
  createTime: string
  name: string
  phone: string
  workPosition: string
  workArea: string
  /** 0 平方米, 1 公顷, 2 亩 */
  unit: 0 | 1 | 2
  startTime: string
  endTime: string
  deviceChoose: ChosenDevice[]
  enterpriseName: string
  score: number
  briefIntroduction: string
  /** What the applicant gave, once there is something. */
  evaluate?: Pick<ApplicationRating, 'score' | 'content'>
}

export interface ApplicationRating {
  score: number
  content: string
  applyId: string
  deviceNum: 1000
}

/** A problem with a machine, as its user reports it. */
export interface MachineFeedback {
  deviceModel: string
  content: string
  phone: string
  submitUserId?: string
}

export interface ChosenDevice {
  modelId: string
  modelName: string
  needNum: number | string
  imgUrl: string
  categoryName: string
  intro: string
}
