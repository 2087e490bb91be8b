import { common } from '@/api/modules/common'
import type { PageResult } from '@/api/types'
import type { MemberRole } from '@/api/modules/account'
import { change, path } from '@/api/path'
import type { Agreement, Recipe, WorkRecord } from './work/records'

export const bch = {
  getDics: common.dictionaries,
  getWorker1Dics: common.dictionaries,
  getBchRole: path<MemberRole[]>()('/bch/cxBchWorkerRecord-api/queryUserRole'),
  preventCodeList: path<PageResult<PreventCodeHolder>>()('/bch/bchPreventCode-api/list'),
  contractDetail: path<Partial<Agreement>>()('bch/bchPreventCode-api/queryDealInfo'),
  getVerificationCode: change('bch/cxBchWorkerRecord-api/sendSms'),
  work: path<string>()('/bch/cxBchWorkerRecord-api/add'),
  commit1: '/bch/cxBchWorkerRecord-api/commit1',
  commit2: '/bch/cxBchWorkerRecord-api/commit2',
  commit3: '/bch/cxBchWorkerRecord-api/commit3',
  weatherStatus: path<Record<string, string>>()('bch/cxBchWorkerRecord-api/getWeather'),
  getWorkRecords: 'bch/cxBchWorkerRecord-api/page',
  getWorkRecordsDetailByCode: path<WorkRecord>()('bch/cxBchWorkerRecord-api/queryDetailByCode'),
  getWorkRecordsDetailById: path<WorkRecord>()('bch/cxBchWorkerRecord-api/queryDetailById'),
  getAllHistory: 'bch/cxBchWorkerRecord-api/queryPageHistory',
  postComment: 'bch/cxBchWorkerRecordComment-api/add',
  getList: path<PageResult<Recipe>>()('bch/cxBchRecipe-api/list'),
  medicamentAdd: 'bch/cxBchRecipe-api/add',
  getEdit: 'bch/cxBchRecipe-api/edit',
  bchDisasterDics: path<PageResult<PestType>>()('bch/cxBchDisasterType-api/list'),
  workbchDeisaterInfo: path<PageResult<WorkNotice>>()('bch/cxBchWorkWarning-api/list'),
  bchDisasterWarning: path<PageResult<DisasterWarning>>()('bch/cxBchDisasterWarning-api/list'),
  bchDisasterWarningDetail: path<PageResult<DisasterWarning>>()('bch/cxBchDisasterWarning-api/queryDetailById'),
  alienPestAdd: 'bch/cxBchForeignBiology-api/add',
  alienPestList: path<PageResult<AlienPestReport>>()('bch/cxBchForeignBiology-api/list'),
  alienPestDetail: path<AlienPestReport & Partial<AlienPestHandling>>()('bch/cxBchForeignBiology-api/queryById'),
  alienPestHandle: 'bch/cxBchForeignBiology-api/edit',
  treeReportAdd: 'bch/cxBchSapling-api/add',
  newTreeList: path<PageResult<SeedlingReport>>()('bch/cxBchSapling-api/list'),
  plantMonitorAdd: 'bch/cxBchBotanyEpidemic-api/add',
  plantMonitorList: path<PageResult<EpidemicReport>>()('bch/cxBchBotanyEpidemic-api/list'),
  hhyReportAdd: 'bch/cxBchSolenopsisNvicta-api/add',
  refFireAntList: path<PageResult<RedFireAntReport>>()('bch/cxBchSolenopsisNvicta-api/list'),
  jndyzhReportAdd: 'bch/cxBchJndyzhh-api/add',
  jndyzhList: path<PageResult<GoldenrodReport>>()('bch/cxBchJndyzhh-api/list'),
  gghlReportAdd: 'bch/cxBchGjhlb-api/add',
  gghlList: path<PageResult<CitrusGreeningReport>>()('bch/cxBchGjhlb-api/list'),
  ycLightList: path<PageResult<LampRecord>>()('bch/cxBchInduceLight-api/list'),
  znLightList: path<PageResult<LampRecord>>()('bch/cxBchSmartLight-api/list'),
  gkLightList: path<PageResult<LampRecord>>()('bch/cxBchHighLight-api/list'),
  preventCodeDetail: '/bch/bchPreventCode-api/queryById',
  drugList: '/bch/cxBchDrug-api/list',
  getFarmLandArea: 'bch/cxBchFarmland-api/list',
  getWorkRecordById: 'bch/cxBchWorkerRecord-api/queryById',
  getAllWorkers: 'bch/cxBchWorker-api/list',
  getPage: 'bch/cxBchRecipe-api/page',
  addnewFormula: 'bch/cxBchRecipe-api/add',
} as const

export const subsidyUrl = 'bch/cxBchWorkerRecord-api/updateSubsidy'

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

/** A sighting of a pest that is new to the area. */
export interface AlienPestReport {
  id: string
  informer: string
  phone: string
  town: string
  address: string
  /** Longitude and latitude, joined by ",". */
  crood: string
  /** The pest's name. */
  type: string
  findArea: string
  photo: string
  detail: string
  distributeStatus: string
  /** Habitats, joined by ",". */
  envir: string
  /** 1 not yet handled, 2 handled */
  status: number
}

/** What a plant-protection worker did about it; kept with the report. */
export interface AlienPestHandling {
  handler: string
  handlerPhone: string
  startHandleTime: string
  startHandleImage: string
  endHandleTime: string
  endHandleImage: string
  /** In whole hours. */
  userTime: number | string
  way: string
}

/** Seedlings brought into the area, and what their inspection found. */
export interface SeedlingReport {
  id: string
  baseName: string
  baseArea: string
  /** Longitude and latitude, joined by ",". */
  coord: string
  address: string
  foldTime: string
  place: string
  placeDetail: string
  saplingName: string
  purpose: string
  detectionResult: string
  phone: string
  informer: string
}

/** A survey for one of the major plant epidemics. */
export interface EpidemicReport {
  id: string
  /** Its place in the list of monitored objects. */
  monitorObject: number
  researchTime: string
  address: string
  coord: string
  latitude: number | ''
  longitude: number | ''
  weather: string
  researchArea: string
  attackArea: string
  attackCount: string
  scenePhoto: string
  /** 是 or 否, as in `isDetection`. */
  isHandle: string
  handleDetail: string
  handlePhoto: string
  isDetection: string
  phone: string
  informer: string
}

/** Control work against a regulated plant epidemic. */
export interface ControlReport {
  id: string
  createTime: string
  town: string
  village: string
  address: string
  latitude: number | ''
  longitude: number | ''
  /** Longitude and latitude, joined by ",". */
  crood?: string
  /** Habitats, joined by ",". */
  envirType: string
  happenArea: string
  phone: string
  informer: string
}

export interface GoldenrodReport extends ControlReport {
  startImage: string
  startTime: string
  endImage: string
  endTime: string
  /** In whole hours: computed, or typed. */
  userTime: number | string
  happenStatus: string
  removeImage: string
  peopleCount: string
}

export interface CitrusGreeningReport extends ControlReport {
  startPreventImage: string
  startPreventTime: string
  endPreventImage: string
  removeCount: string
  removeTime: string
}

/** Announces a pest or disease at a place. */
export interface WorkNotice {
  id: string
  disasterType: string
  level: string | number
  createBy: string
  createTime: string
  address: string
}

export interface DisasterWarning {
  id: string
  reportMan: string
  reportMan_dictText?: string
  orgName: string
  disasterType: string
  disasterLevel: string
  town: string
  village: string
  /** The bounds of the predicted area, in 亩. */
  minArea: number
  maxArea: number
  /** In days. */
  continueTime: number
  step: string
  reportTime: string
  createTime: string
}

/**
 * What insect lamps caught. Smart lamps have a count for each pest; the others have a record for each pest, with a
 * count for each station.
 */
export interface LampRecord {
  id: string
  createTime: string
  remark: string
  diseaseType?: string
  [count: string]: string | number | undefined
}
