import type { WeatherAlarm } from '@/api/modules/weather'

/** A warning may come without its level. */
export const alarmTitle = ({ signalType = '', signalLevel = '' }: Partial<WeatherAlarm>) =>
  `${signalType}${signalLevel}预警：`
