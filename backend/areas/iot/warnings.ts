/*
 * Builds 26 sample warnings from the devices that measure something, newest first. The kind of
 * device decides the range, the unit and the values outside it, and every third warning is already
 * handled.
 */
import type { WlwWarning } from '@/uni_modules/app-IOT/api'
import { name, phone, pick, rows } from '../../data/sample'
import { daysAgo } from '../../time'
import { devices } from './devices'

/** What each kind of device warns of: its type, the range, the unit, and values outside it. */
const measures = {
  rollFilm: ['卷膜类', '15', '35', '°C', ['38.5', '11.2', '36.1']],
  bugDetector: ['虫情监测类', '0', '50', '只', ['62', '88', '54']],
  moistureDetector: ['水分智能测量仪类', '0.2', '0.7', 'aw', ['0.82', '0.74', '0.71']],
} as const

const methods = [
  '到棚内查看，卷膜机限位松动，重新校准后已正常放风。',
  '更换诱虫板，并通知植保员两日内安排防治。',
  '开启除湿机两小时，复测数值已回到正常范围，继续观察三天；种子袋底层受潮的12袋已搬到上层货架重新晾晒。',
]

/**
 * Keeps only the types that have an entry in measures, on which the lookup and its cast below
 * rely.
 */
const measuring = devices.filter((device) => device.type in measures)

/**
 * Two warnings fall on each day, the 13:40 one before the 02:14 one. Place 5 is two days back at
 * 02:14 and, as 5 % 3 is 2, handled.
 */
export const warnings: (WlwWarning & { baseId: string; subjectId: string })[] = rows(26, (index) => {
  const device = pick(measuring, index)
  const [type, from, to, unit, values] = measures[device.type as keyof typeof measures]
  return {
    id: String(5901 + index),
    baseId: device.baseId,
    subjectId: device.subjectId,
    warnValueStart: from,
    warnValueEnd: to,
    unit,
    devicePropertiesValue: pick(values, index),
    createTime: daysAgo(Math.floor(index / 2), `${index % 2 ? '02:14' : '13:40'}:00`),
    deviceType_dictText: type,
    deviceId_dictText: device.name,
    ...(index % 3 === 2
      ? { state: 'handled', handlerName: name(index), handlerPhone: phone(index), handleMethod: pick(methods, index) }
      : { state: 'unHandle' }),
  }
})
