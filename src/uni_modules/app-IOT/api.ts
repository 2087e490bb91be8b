import type { PageResult } from '@/api/types'
import { change, path } from '@/api/path'
import type { Time } from '@/utils/DateUtil'

export const wlw = {
  getBaseList: path<PageResult<WlwBase>>()('wlw/base/list'),
  getBaseDetail: path<WlwBase>()('wlw/base/detail'),
  getWeather: path<WlwWeather>()('wlw/base/getWeather'),
  getDevice: path<PageResult<WlwDevice>>()('wlw/base/getDevice'),
  getWarningLog: path<PageResult<WlwWarning>>()('wlw/warn/list'),
  warnHandle: 'wlw/warn/edit',
  createTask: 'wlw/ctrl/sf/createTask',
  valveList: path<WlwValveGroup[]>()('wlw/ctrl/valve/list'),
  saveValve: 'wlw/ctrl/valve/save',
  deleteValve: change('wlw/ctrl/valve/delete'),
  taskList: path<PageResult<ListedTask>>()('wlw/ctrl/task/list'),
  stopTask: 'wlw/ctrl/sf/stopTask',
  removeTask: change('wlw/ctrl/task/remove'),
  getRollFilmCtr: path<Partial<WlwRollFilmCtr>>()('wlw/ctrl/jm/getCtr'),
  getRollFilmInfo: path<RollFilmInfo>()('wlw/ctrl/jm/env'),
  saveRollFilmStr: 'wlw/ctrl/jm/saveStr',
  getCameraToken: path<string>()('wlw/ctrl/video-token'),
} as const

/** A place where an enterprise grows. */
export interface WlwBase {
  id: string
  name: string
  intro: string
  image: string
  /** The enterprise: its name in the detail, its id in lists. */
  subjectId: string
  subjectId_dictText?: string
  deviceNum: number
}

export type DeviceKind = 'camera' | 'irrigation' | 'rollFilm' | 'bugDetector' | 'moistureDetector'

/** Whatever stands at a base; each kind of device has only some of the members. */
export interface WlwDevice {
  id: string
  /** Names the device to every path that controls it. */
  serialNumber: string
  name: string
  status: string
  /** A camera's picture, or the pests that an insect monitor has photographed. */
  image?: string
  imgUrl?: string
  /** Insects caught. */
  num?: number
  /** Moments of which only the time of day counts. */
  workStartTime?: string
  workEndTime?: string
  /** A camera's maker, somewhere in the text. */
  manufactory?: string
  phone?: string
  createBy?: string
  sfTime?: string
  ggCount?: number
  ggll?: string
  sfll?: string
  temperature?: number
  waterActivity?: number
}

/** A value, or "/" where there is none. */
export type Measured = number | string

/** A base's weather as lists of one length: the same position is the same moment. */
export interface WlwWeather {
  time: Time[]
  temperature: Measured[]
  windSpeed: Measured[]
  /** As "东南风". */
  windDirection: string[]
  rain: Measured[]
  pressure: Measured[]
  airPoint: Measured[]
  totalRadiation: Measured[]
  lightIntensity: Measured[]
}

/** A value that a device measured outside its range. */
export interface WlwWarning {
  id: string
  warnValueStart: string
  warnValueEnd: string
  unit: string
  devicePropertiesValue: string
  createTime: string
  state: 'unHandle' | 'handled'
  deviceType_dictText: string
  deviceId_dictText: string
  handlerName?: string
  handlerPhone?: string
  handleMethod?: string
}

export interface WlwValveGroup {
  id: string
  name: string
  /** "f1.2,f12.8": valve 2 of group 1 and valve 8 of group 12. */
  valveStr: string
}

/** How fertiliser is mixed in; amounts are texts as typed. */
export interface WlwFertiliserSetting {
  /** How many times as much, or how many minutes. */
  sfMinute: string
  sfValue: string
  /** The pump: 1, 2 or 3. */
  sfPump: string
}

/** Watering, once or every week; amounts are texts as typed. */
export interface WlwTask extends Partial<WlwFertiliserSetting> {
  /** 0 once, 1 every week */
  cycle: number
  /** A moment, or a time of day for every week. */
  taskTime: string
  /** Weekdays from 1 for Monday, joined by ",". */
  weeks: string
  valveStr: string
  /** Minutes. */
  valveTime?: string
  /** R by ratio, S by process */
  sfType: string
  /** Minutes from watering to fertilising. */
  delay?: string
  /** Minutes of stirring before that. */
  jbTime?: string
  /** The device's serial number. */
  deviceId: string
  phone?: string
}

/** A task as the controller lists it. */
export interface ListedTask extends WlwTask {
  id: string
  /** Names the task when it is removed. */
  serialNumber: string
  /** When it runs next, or what it does now. */
  nextTime?: string
}

/** When a greenhouse's film opens and closes: temperatures in °C, vents in seconds, times as "09:30". */
export interface WlwRollFilmCtr {
  am1MaxDistance: number
  am1OpenSV: number
  am2OpenSV: number
  amCloseSV: number
  pmOpenSV: number
  pm1CloseSV: number
  pm2CloseSV: number
  pm1MaxDistance: number
  amTime: string
  middayTime: string
  pmTime: string
}

export interface RollFilmInfo {
  temperature: number
  humidity: number
  /** JSON texts; the first one holds a `code` when the controller is at fault. */
  result?: string[]
}
