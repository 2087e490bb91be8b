export const bch = {
  getDics: 'sys/dict-api/getDictItems/',
  getWorker1Dics: 'sys/dict-api/getDictItems/',
  getBchRole: '/bch/cxBchWorkerRecord-api/queryUserRole',
  preventCodeList: '/bch/bchPreventCode-api/list',
  contractDetail: 'bch/bchPreventCode-api/queryDealInfo',
  getVerificationCode: 'bch/cxBchWorkerRecord-api/sendSms',
  work: '/bch/cxBchWorkerRecord-api/add',
  commit1: '/bch/cxBchWorkerRecord-api/commit1',
  commit2: '/bch/cxBchWorkerRecord-api/commit2',
  commit3: '/bch/cxBchWorkerRecord-api/commit3',
  weatherStatus: 'bch/cxBchWorkerRecord-api/getWeather',
  getWorkRecords: 'bch/cxBchWorkerRecord-api/page',
  getWorkRecordsDetailByCode: 'bch/cxBchWorkerRecord-api/queryDetailByCode',
  getWorkRecordsDetailById: 'bch/cxBchWorkerRecord-api/queryDetailById',
  getAllHistory: 'bch/cxBchWorkerRecord-api/queryPageHistory',
  postComment: 'bch/cxBchWorkerRecordComment-api/add',
  getList: 'bch/cxBchRecipe-api/list',
  medicamentAdd: 'bch/cxBchRecipe-api/add',
  getEdit: 'bch/cxBchRecipe-api/edit',
  bchDisasterDics: 'bch/cxBchDisasterType-api/list',
  workbchDeisaterInfo: 'bch/cxBchWorkWarning-api/list',
  bchDisasterWarning: 'bch/cxBchDisasterWarning-api/list',
  bchDisasterWarningDetail: 'bch/cxBchDisasterWarning-api/queryDetailById',
  alienPestAdd: 'bch/cxBchForeignBiology-api/add',
  alienPestList: 'bch/cxBchForeignBiology-api/list',
  alienPestDetail: 'bch/cxBchForeignBiology-api/queryById',
  alienPestHandle: 'bch/cxBchForeignBiology-api/edit',
  treeReportAdd: 'bch/cxBchSapling-api/add',
  newTreeList: 'bch/cxBchSapling-api/list',
  plantMonitorAdd: 'bch/cxBchBotanyEpidemic-api/add',
  plantMonitorList: 'bch/cxBchBotanyEpidemic-api/list',
  hhyReportAdd: 'bch/cxBchSolenopsisNvicta-api/add',
  refFireAntList: 'bch/cxBchSolenopsisNvicta-api/list',
  jndyzhReportAdd: 'bch/cxBchJndyzhh-api/add',
  jndyzhList: 'bch/cxBchJndyzhh-api/list',
  gghlReportAdd: 'bch/cxBchGjhlb-api/add',
  gghlList: 'bch/cxBchGjhlb-api/list',
  ycLightList: 'bch/cxBchInduceLight-api/list',
  znLightList: 'bch/cxBchSmartLight-api/list',
  gkLightList: 'bch/cxBchHighLight-api/list',
  preventCodeDetail: '/bch/bchPreventCode-api/queryById',
  drugList: '/bch/cxBchDrug-api/list',
  getFarmLandArea: 'bch/cxBchFarmland-api/list',
  getWorkRecordById: 'bch/cxBchWorkerRecord-api/queryById',
  getAllWorkers: 'bch/cxBchWorker-api/list',
  getPage: 'bch/cxBchRecipe-api/page',
  addnewFormula: 'bch/cxBchRecipe-api/add',
} as const

/** A farming household; its id is its prevention code. */
export interface PreventCodeHolder {
  id: string
  owner: string
  phone: string
  town: string
  town_dictText: string
  address: string
  plantType_dictText: string
  /** The plots as JSON text, a list of `HolderPlot`. */
  plantArea: string
  /** In 亩. */
  totalArea: number
}

export interface HolderPlot {
  village: string
  area: string | number
}

/** Records refer to a pest by its name. */
export interface PestType {
  id: string
  name: string
  /** Reference pictures, joined by ",". */
  image: string
}

/** What was found of the red fire ant at one place; counts and areas are whole numbers as texts. */
export interface RedFireAntReport {
  id: string
  town: string
  /** Picture addresses, joined by ",". */
  scecePhoto: string
  monitorArea: string
  researchTime: string
  pointAddress: string
  /** Longitude and latitude, joined by ",". */
  crood: string
  address: string
  researchArea: string
  putCount: string
  recycleCount: string
  suspectedCount: string
  nestCount: string
  /** 0 yes, 1 no */
  isDetection: number
  phone: string
  informant: string
}
