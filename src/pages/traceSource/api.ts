export const shop = {
  addAdvise: '/screen/source-api/addAdvise',
  scanCode: '/screen/source-api/scanCode',
  getCompanyById: '/screen/source-api/getCompanyById',
  getBatchInfo: '/work-api/getBatchInfo',
  getBatchList: '/batch-api/page',
  workConf: '/work-api/workConf',
  saveWorkData: '/work-api/saveWorkData',
  login: '/work-api/nl/login',
  sendSms: '/work-api/nl/sendSms',
  getWorkerInfo: '/work-api/getWorkerInfo',
  getGoodsList: '/work-api/getGoodsList',
  addt: '/batch-api/add',
  subjectById: '/source-api/getCompanyById',
  goodsById: '/source-api/goodsList',
  getWorkList: '/workFlow-api/getWorkList',
} as const

/** Trace codes that an enterprise applied for together. */
export interface WorkBatch {
  name: string
  goodsId: string
  /** How many codes it applied for. */
  applyNum: number
  createTime: string
  currentWorkFlowId: string
  lateWorkTime?: string
  /** "0" 待审核, "1" 正常, "2" 未通过, "3" 已完成 */
  status: string
}

/** A batch as one of its codes gives it. */
export interface ScannedBatch {
  batchCode: string
  goodsName: string
  applyNum: number
  createTime: string
  /** The process routes of the batch. */
  workFlowList: WorkFlowStep[]
}

export interface WorkFlowStep {
  id: string
  name: string
}

export interface GoodsClass {
  id: string
  goodsClassName: string
}
