/*
 * Sorts a base's devices into groups, each with the screen that opens it, and turns one device's
 * identity and working hours into rows for display. The camera is a `DeviceKind` too but has no
 * entry here.
 */
import { type DetailRow, textRows } from '@/components/describe'
import { formatTime } from '@/utils/DateUtil'
import { isEmpty } from '@/utils/object'
import type { DeviceKind, WlwDevice } from '../api'

export interface KindOfDevice {
  type: DeviceKind
  name: string
  /** What a single one is called. */
  word: string
  /**
   * Both sensor kinds share one address, so it doesn't tell them apart.
   */
  url: string
  /** Only measures, and is shown with a picture. */
  isSensor?: boolean
}

export const kinds: readonly KindOfDevice[] = [
  { type: 'irrigation', name: '灌溉类', word: '水肥设备', url: './waterDeviceDetail' },
  { type: 'rollFilm', name: '卷膜类', word: '卷膜设备', url: './rollFilmDeviceDetail' },
  {
    type: 'bugDetector',
    name: '虫情监测类',
    word: '虫情监测设备',
    url: './intelligentDeviceDetail',
    isSensor: true,
  },
  {
    type: 'moistureDetector',
    name: '水分智能测量仪类',
    word: '水分智能测量设备',
    url: './intelligentDeviceDetail',
    isSensor: true,
  },
]

/**
 * The check comes first, so a missing moment never reaches `formatTime`.
 */
const timeOfDay = (moment?: string) => (isEmpty(moment) ? '--' : formatTime(moment, '{h}:{i}'))

/**
 * An empty status also becomes "-".
 */
export const identityRows = ({ serialNumber, name, status }: Partial<WlwDevice>): DetailRow[] =>
  textRows({ 设备编号: serialNumber, 设备名称: name, 状态: status || '-' })

export const hourRows = ({ workStartTime, workEndTime }: Partial<WlwDevice>): DetailRow[] =>
  textRows({ 打开时间: timeOfDay(workStartTime), 关闭时间: timeOfDay(workEndTime) })
