import type { PageResult } from '@/api/types'
import { change, noChange, path } from '@/api/path'

export const suyuanApi = {
  baseAreaDics: path<PageResult<NamedPlace>>()('source/cxSourceBase-api/list'),
  farmlandDics: path<PageResult<NamedPlace>>()('source/cxSourceFarmland-api/list'),
  greenHouseDics: path<PageResult<NamedPlace>>()('source/cxSourceGreenhouse-api/list'),
  disasterDics: 'bch/cxBchDisasterType-api/list',
  bacthDics: 'source/cxSourceBatch-api/list',
  productDics: path<PageResult<Goods>>()('source/cxSourceGoods-api/list'),
  lineDics: path<PageResult<NamedPlace>>()('source/cxSourceLine-api/list'),
  flowBatchDics: 'source/cxSourceBatch-api/list',
  getBatchList: 'source/cxSourceApplyProductRecord-api/getBatch',
  produceList: path<PageResult<ProduceRecord>>()('source/cxSourceApplyProductRecord-api/listMy'),
  produceAdd: path<{ id: string }>()('source/cxSourceApplyProductRecord-api/add'),
  processList: path<PageResult<ProcessRecord>>()('source/cxSourceProcessRecord-api/listMy'),
  processAdd: 'source/cxSourceProcessRecord-api/add',
  flowList: path<PageResult<FlowRecord>>()('source/cxSourceFlowRecord-api/listMy'),
  flowAdd: 'source/cxSourceFlowRecord-api/add',
  codeList: path<PageResult<CodeIssuance>>()('source/cxSourceSend-api/list'),
  sendCode: change('source/cxSourceSend-api/sendCode'),
  addSubject: 'source/cxSourceSubject-api/add',
  productAdd: 'source/cxSourceMonitor-api/add',
  productList: path<PageResult<TestReport>>()('source/cxSourceMonitor-api/list'),
  scanResult: path<TraceResult>()('source/cxSourceCode-api/getScanResult'),
  getMySubjectInfo: path<TracedSubject>()('source/cxSourceSubject-api/getMyInfo'),
  emergencyList: path<PageResult<Emergency>>()('source/cxSourceResponse-api/list'),
  orderList: path<PageResult<OrderedRecall>>()('source/cxSourceRecall-api/list'),
  enforcementList: path<PageResult<EnforcementRecord>>()('source/cxSourceExecute-api/list'),
  enforcementRelease: 'source/cxSourceExecute-api/add',
  subjectList: 'source/cxSourceSubject-api/list',
  subjectSign: 'source/cxSourceSubject-api/sign',
  addFeedBack: 'source/cxSourceFeedback-api/add',
  scanQRCodeResult: path<ScannedCode>()('source/cxSourceCode-api/scanQRCodeResult'),
  fillQRCode: 'source/cxSourceCode-api/fillQRCode',
  blankScanResult: 'source/cxSourceCode-api/blankScanResult',
  sourceSubjectList: path<PageResult<ListedSubject>>()('source/cxSourceGoods-api/sourceSubjectList'),
  checkPickNumber: noChange('source/cxSourceApplyProductRecord-api/checkPickNumber'),
  goodAdd: 'source/cxSourceCode-api/goodAdd',
} as const

/** A base, a greenhouse or a production line, as pickers offer it. */
export interface NamedPlace {
  id: string
  name: string
}

export type ProduceType = 'fertilizer' | 'drug' | 'weed' | 'water' | 'pick'

/** One piece of field work on one greenhouse; the id of a harvest is the batch that later records choose. */
export interface ProduceRecord {
  id: string
  type: ProduceType
  handleDate: string
  baseId: string
  baseId_dictText: string
  greenhouseId: string
  greenhouseId_dictText: string
  /** Photos of weeding and watering, joined by ",". */
  image?: string
  /** The pest's name. */
  diseaseName?: string
  symptom?: string
  expendList?: UsedMaterial[]
  pickDetail?: { weight: string; videoUrl: string; cost: string }
  /** The record's hash on the chain. */
  hash?: string
}

export interface UsedMaterial {
  materialId: string
  materialName?: string
  firm?: string
  batch?: string
  /** In kg. */
  amount: string
  /** How long before the harvest a pesticide must no longer be used. */
  rest?: string
  /** The proportion of a fertiliser, which the forms send as `proportion`. */
  ratio?: string
  image: string
}

export interface FarmingMaterial {
  id: string
  name: string
  firm: string
  /** 3 fertiliser, 4 pesticide */
  type: 3 | 4
}

export interface ProcessRecord {
  id: string
  /** "1" own harvest, "2" bought */
  materialSource: string
  processDate: string
  batchId: string
  lineId: string
  lineId_dictText: string
  goodsId: string
  goodsId_dictText?: string
  baseId_dictText?: string
  greenhouseId_dictText?: string
  weight: string
  cost: string
  image: string
  currentStep: string
  pack: string
  video: string
}

export interface FlowRecord {
  id: string
  number: string
  flowTime: string
  flowType: string
  flowType_dictText: string
  goodsId: string
  goodsId_dictText: string
  plantType: string
  plantType_dictText: string
  pack: string
  pack_dictText: string
  packCount: string
  identifying: string
  identifying_dictText: string
  identifyingCount: string
  /** Province, city and district, joined by "/". */
  area: string
  address: string
  /** Batch ids, joined by ",". */
  batchId: string
  batchDetail: { batchId: string; flowPrice: string; sellWeight: string }[]
  deliveryWay: string
  deliveryWay_dictText: string
  warehouse: string
  warehouse_dictText: string
  makeCargo: string
  photo: string
}

export interface TestReport {
  id: string
  subjectId: string
  productType: string
  productType_dictText: string
  goodsId: string
  goodsId_dictText: string
  fileName: string
  reportNumber: string
  monitorTime: string
  image: string
  status: string
  status_dictText: string
}

/** An application for trace codes. */
export interface CodeIssuance {
  id: string
  subjectId: string
  baseId: string
  baseId_dictText: string
  batchId: string
  goodsId: string
  goodsId_dictText: string
  sendCount: number
  handleDate: string
}

/** What a printed code says about itself. */
export interface ScannedCode {
  /** Not yet bound to goods. */
  isBlank: boolean
  /** Its place in the series. */
  sort: number
  /** The address of the result once the code is bound. */
  fillQrCodeUrl: string
}

export interface Goods {
  id: string
  subjectId: string
  title: string
  suttle: string
  originalPrice: string
  price: string
  productType: string
  /** Picture addresses, joined by ",". */
  img: string
  code: string
  brand: string
  scale: string
  channel: string
  qualityStandard: string
  intro: string
  /** Rich text. */
  detail?: string
  buyUrl: string
  /** "putaway" is on sale. */
  status: string
  isProcess?: string
  /** JSON text of the names of the process steps. */
  processStep?: string
}

/** All that consumers are told about a code; whatever is unknown may be missing. */
export interface TraceResult {
  /** Brand of the goods: "ZJHZ" or none is the regional one. */
  type?: string
  brand?: { logo: string; name: string; authTime: string; expirtTime: string }
  /** 1 recalled, anything else but 0 under observation. */
  color?: number | string
  recallTime?: string
  sourceCode?: { id: string; fillQrCodeUrl?: string }
  goodsImage?: string
  goodsName?: string
  price?: string | number
  originalPrice?: string | number
  productType?: string
  suttle?: string
  spec?: string
  qualityStandard?: string
  /** When the enterprise signed the commitment certificate. */
  issueTime?: string
  subjectInfo?: Partial<TracedSubject>
  seed?: { name?: string; type?: string; age?: string | number; buySource?: string }
  executeList?: Enforcement[]
  monitorReport?: { image?: string; reportNumber?: string; brand?: string; unit?: string; monitorTime?: string }[]
  productRecordList?: Pick<ProduceRecord, 'type' | 'handleDate' | 'image' | 'expendList' | 'pickDetail'>[]
  processList?: Pick<ProcessRecord, 'currentStep' | 'image' | 'video' | 'processDate'>[]
  flowRecordList?: Pick<FlowRecord, 'makeCargo' | 'deliveryWay' | 'flowTime'>[]
  goodsList?: Pick<Goods, 'id' | 'status' | 'img' | 'title' | 'price' | 'originalPrice' | 'buyUrl'>[]
}

interface Enforcement {
  executeTime: string
  executeType: string
  /** Where the record stands in the chain. */
  block: string
  blockHash: string
  image?: string
}

/** An event that the authorities respond to. */
export interface Emergency {
  id: string
  title: string
  publishTime: string
  level?: 'high' | 'middle' | 'low'
  /** 1 responding, 2 over */
  status: number
  warnType?: string
  warnType_dictText?: string
  commandOrg_dictText?: string
  responseOrg_dictText?: string
  remark?: string
  orgDuty?: string
  warnAct?: string
  browseCount?: number
}

/** A harvest whose goods an enterprise has been ordered to call back. */
export interface OrderedRecall {
  id: string
  recallTime: string
  subjectId: string
  subjectId_dictText?: string
  goods: string
  batchId: string
  recallCount: number
  reason: string
  /** 1 running, 2 over */
  status: number
  createTime?: string
}

/** What a regulator did at an enterprise. */
export interface EnforcementRecord {
  id: string
  subjectId: string
  subjectId_dictText?: string
  executeType: string
  executeType_dictText?: string
  executeReason: string
  executeResult: string
  /** The address of one photo. */
  image?: string
  executeTime: string
}

/** On what an enterprise can base its commitment to safe products; `promiseType` joins the chosen ones by ",". */
export const promises = ['委托检测', '自我检测', '内部质量控制', '自我承诺']

/** The enterprise behind trace codes; its lists of pictures are joined by ",". */
export interface TracedSubject {
  id: string
  enterpriseName: string
  natureBusiness?: string
  enterpriseAddress: string
  longitude?: number
  latitude?: number
  isSign: boolean
  promiseType: string
  briefIntroduction: string
  contacts: string
  phone: string
  enterprisePhoto: string
  honor: string
  credit: string
  authentication: string
}

/** An enterprise as consumers find it in the list. */
export interface ListedSubject extends TracedSubject {
  headPortrait?: string
  photo?: string
  bulkType_dictText?: string
}
