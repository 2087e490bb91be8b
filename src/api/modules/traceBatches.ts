import type { PageResult } from '@/api/types'
import { noChange, path } from '@/api/path'

export const shop = {
  addAdvise: '/screen/source-api/addAdvise',
  scanCode: noChange(path<ScanCodeResult>()('/screen/source-api/scanCode')),
  getCompanyById: '/screen/source-api/getCompanyById',
  getBatchInfo: path<ScannedBatch>()('/work-api/getBatchInfo'),
  getBatchList: path<PageResult<WorkBatch>>()('/batch-api/page'),
  workConf: path<WorkStep[]>()('/work-api/workConf'),
  saveWorkData: '/work-api/saveWorkData',
  login: '/work-api/nl/login',
  sendSms: '/work-api/nl/sendSms',
  getWorkerInfo: '/work-api/getWorkerInfo',
  getGoodsList: path<GoodsClass[]>()('/work-api/getGoodsList'),
  addt: '/batch-api/add',
  subjectById: path<ScannedCompany>()('/source-api/getCompanyById'),
  goodsById: path<ScannedGoods[]>()('/source-api/goodsList'),
  getWorkList: path<WorkFlowStep[]>()('/workFlow-api/getWorkList'),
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

/** One field of a step, filled in at work. */
export interface FlowItem {
  id: string
  name: string
  /** "1" one of `value`, "2" hidden, "3" text, "4" day, "5" number; others only show their name */
  type: string | number
  value?: string
}

/** A step of a process route, with what was last saved of it. */
export interface WorkStep extends WorkFlowStep {
  companyId?: string
  flowItemList?: FlowItem[]
  /** Its own member is the JSON text of the saved fields. */
  workData?: { workData: string }
}

/** What a step says of one of its fields. */
export interface WorkValue {
  id?: string
  name: string
  value?: string
}

/** What was saved of one step of the work. */
export interface FarmDataEntry {
  /** The step's hash on the chain. */
  tagsCode?: string
  createTime?: string
  workFlowId?: string
  workTags?: string
  /** JSON text of its values. */
  workData?: string
}

/** The saved work of a batch, step by step. */
export interface FarmDataRecord {
  fromDatas?: FarmDataEntry[]
}

/** What the older scan tells of a code. */
export interface ScanCodeResult {
  /** 1 as long as the code's batch is being worked on */
  sourceCodeStatus?: number
  goods?: {
    companyId?: string
    companyName?: string
    /** A picture of the goods. */
    url?: string
    /** A picture of the test report. */
    shipin?: string
    hashCode?: string
    goodsPhotos?: { photoUrl: string }[]
    /** The contents are rich text. */
    goodsWorkRecords?: { name: string; content: string }[]
  }
  farmDataRecords?: FarmDataRecord[]
}

/** The producer behind a scanned code. */
export interface ScannedCompany {
  logoUrl: string
  address: string
  showPhone: string
  /** Rich text. */
  synopsis: string
}

export interface ScannedGoods {
  id: string
  goodsTitle: string
  currentPrice: string
  primePrice: string
  goodsPhotos?: { photoUrl: string }[]
}

export interface GoodsClass {
  id: string
  goodsClassName: string
}
