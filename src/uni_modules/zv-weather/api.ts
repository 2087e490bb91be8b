export const weatherApi = {
  getWeather: 'zlbyy/weather-api/day7',
  getDeviceList: 'zlbyy/weather-api/deviceList',
  getAllProperties: 'zlbyy/weather-api/properties',
  getDeviceProperties: 'zlbyy/weather-api/property',
} as const

/** The city's weather; temperatures in °C. */
export interface WeatherForecast {
  temperature: number
  highTemperature: number
  lowTemperature: number
  weather: string
  quality: string
  windPower: string
  windDirection: string
  airPress: string
  humidity: string
  /** From today on. */
  list: WeatherDay[]
  alarmList?: WeatherAlarm[]
}

export interface WeatherDay {
  /** "2024-05-01", possibly followed by a time. */
  date: string
  /** "1" is Monday. */
  weekday: string
  /** The address of an icon. */
  dayPic: string
  dayWeather?: string
  dayTemperature: number
  nightTemperature?: number
}

export interface WeatherAlarm {
  signalType: string
  signalLevel: string
  issueContent: string
  issueTime: string
}
