import type { WeatherAlarm } from './api'

export const alarmTitle = ({ signalType, signalLevel }: WeatherAlarm) => `${signalType}${signalLevel}预警：`
