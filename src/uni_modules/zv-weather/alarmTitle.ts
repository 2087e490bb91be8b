import type { WeatherAlarm } from '@/api/modules/weather'

export const alarmTitle = ({ signalType, signalLevel }: WeatherAlarm) => `${signalType}${signalLevel}预警：`
