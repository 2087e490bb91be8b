import { formatTime } from '@/utils/DateUtil'
import { isEmpty } from '@/utils/object'
import type { WlwDevice } from '../api'

export const wholeDay = [0, 24 * 60]

/** Minutes of the day as "07:30". */
export const clockText = (minutes: number) =>
  [Math.floor(minutes / 60), minutes % 60].map((part) => String(part).padStart(2, '0')).join(':')

function minuteOf(moment: string) {
  const [hours = 0, minutes = 0] = formatTime(moment, '{h}:{i}')!.split(':').map(Number)
  return hours * 60 + minutes
}

export interface DeviceFilter {
  /** Minutes of the day between which a device works, both ends left out. */
  hours: number[]
  /** Only the device of this number. */
  serialNumber: string
}

export function passes({ workStartTime, workEndTime, serialNumber }: WlwDevice, filter: DeviceFilter) {
  if (filter.serialNumber && serialNumber !== filter.serialNumber) return false
  if (isEmpty(workStartTime) || isEmpty(workEndTime)) return true
  const [from = 0, to = 0] = filter.hours
  return minuteOf(workStartTime!) > from && minuteOf(workEndTime!) < to
}
