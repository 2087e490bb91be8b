/*
 * Keeps one row of opening and closing settings for each roll film controller and makes up the
 * readings of its sensors. Both reading and saving go through settingsOf, which checks the device
 * with reach before it looks for the row. Saving validates the whole form first, so a refused one
 * changes nothing.
 */
import type { RollFilmInfo, wlw, WlwRollFilmCtr } from '@/uni_modules/app-IOT/api'
import { type Area, type Call, Refusal } from '../../call'
import { devices, reach } from './devices'
import { readingNow } from './weather'

type Settings = Partial<WlwRollFilmCtr> & { deviceId: string }

/**
 * The order counts: the missing settings and the failing sensor below are chosen by place in this
 * list.
 */
const controllers = devices.filter(({ type }) => type === 'rollFilm')

/** The third one has never been told everything. */
const settings: Settings[] = controllers.map(({ serialNumber }, index) => ({
  deviceId: serialNumber,
  am1MaxDistance: 30,
  am1OpenSV: 25,
  am2OpenSV: 28,
  amCloseSV: 18,
  pmOpenSV: 27,
  pm1CloseSV: 22,
  ...(index !== 2 && { pm2CloseSV: 17, pm1MaxDistance: 25 }),
  amTime: '09:30',
  middayTime: '12:30',
  ...(index !== 2 && { pmTime: '17:00' }),
}))

function settingsOf(deviceId: string, call: Call) {
  reach(deviceId, call)
  const found = call.rows(settings).find((row) => row.deviceId === deviceId)
  // A device that passes reach but is no roll film controller has no row and ends here.
  if (!found) throw new Refusal('未找到该设备')
  return found
}

/**
 * An empty or missing time is allowed. 09:30 passes, while 9:30 and 24:00 do not.
 */
const isTime = (text?: string) => !text || /^([01]\d|2[0-3]):[0-5]\d$/.test(text)

export const rollFilm: Area<typeof wlw> = {
  'GET wlw/ctrl/jm/getCtr': ({ deviceId }: Settings, call) => settingsOf(deviceId, call),
  'POST wlw/ctrl/jm/saveStr': (sent: Settings, call) => {
    const { deviceId, amTime, middayTime, pmTime } = sent
    // Takes only names such as am1OpenSV or pm1MaxDistance; other fields sent along are never
    // stored.
    const thresholds = Object.keys(sent)
      .filter((name) => /^[ap]m\w+(SV|Distance)$/.test(name))
      .map((name) => [name, Number(sent[name as keyof Settings])] as const)
    // Written as a negation so that NaN, which fails every comparison, is refused too.
    if (thresholds.some(([, value]) => !(value >= 0))) throw new Refusal('阈值必须是不小于0的数字')
    if (![amTime, middayTime, pmTime].every(isTime)) throw new Refusal('时间点格式不正确')
    // Thresholds that were not sent keep their old values, but a time left out is written as
    // undefined and clears the old one.
    Object.assign(settingsOf(deviceId, call), Object.fromEntries(thresholds), { amTime, middayTime, pmTime })
  },
  // The sensor of the second one is out of order.
  'GET wlw/ctrl/jm/env': ({ deviceId }: Settings, call): RollFilmInfo => ({
    temperature: readingNow(24, 6),
    humidity: readingNow(68, -14, 0),
    ...(reach(deviceId, call).serialNumber === controllers[1].serialNumber && {
      result: [JSON.stringify({ code: 'E03', msg: '温湿度传感器无响应' })],
    }),
  }),
}
