/*
 * Completes what a roll-film controller reports, supplies the form rows that edit it and detects
 * an error in its answer. The two tables of titles drive both the settings and the rows: their
 * keys are the names of the settings, their order is that of the rows.
 */
import NumberBox from '@/components/show/number-box.vue'
import { type FormRow, use } from '@/components/describe'
import { fromJson } from '@/platform/address'
import type { RollFilmInfo, WlwRollFilmCtr as Settings } from './api'
import TimeSelect from './devices/time-select.vue'

export type { Settings }

const thresholds = {
  am1MaxDistance: '上午预开棚风口大小（秒）',
  am1OpenSV: '上午1次开棚温度（℃）',
  am2OpenSV: '上午2次开棚温度（℃）',
  amCloseSV: '上午关棚温度（℃）',
  pmOpenSV: '下午开棚温度（℃）',
  pm1CloseSV: '下午1次关棚温度（℃）',
  pm2CloseSV: '下午2次关棚温度（℃）',
  pm1MaxDistance: '下午预关棚风口大小（秒）',
} as const

const times = { amTime: '早晨时间点', middayTime: '中午时间点', pmTime: '晚上时间点' } as const

/**
 * The cast holds because both tables are literals without further keys.
 */
const names = <Name extends string>(titles: Record<Name, string>) => Object.keys(titles) as Name[]

/** What a controller said: thresholds that it left out are 0, but without any it has said nothing. */
export function settingsIn(given: Partial<Settings> = {}): Settings | undefined {
  // Looks for the key, not its value: `{ am1OpenSV: 0 }` is an answer, `{ amTime: '09:30' }` alone
  // is not.
  if (!names(thresholds).some((name) => name in given)) return undefined
  // A threshold given as "25" becomes 25, an unreadable one 0; a time left out stays undefined.
  return Object.fromEntries([
    ...names(thresholds).map((name) => [name, Number(given[name]) || 0]),
    ...names(times).map((name) => [name, given[name]]),
  ]) as Settings
}

const hour = use(TimeSelect, { kind: 'time', start: '09:01', end: '21:01', placeholder: '请选择时间' })

const threshold = use(NumberBox, { refills: true, judged: true })

export const settingRows: FormRow<Settings>[] = [
  ...names(thresholds).map((prop) => ({ title: thresholds[prop], prop, control: threshold })),
  ...names(times).map((prop) => ({ title: times[prop], prop, control: hour })),
]

/** Whether the controller answered with an error; what can't be read is none. */
export function hasFault(info?: RollFilmInfo) {
  return Boolean(fromJson<{ code?: string }>(info?.result?.[0])?.code)
}
