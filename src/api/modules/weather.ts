import { path } from '@/api/path'

export const weatherApi = {
  getWeather: path<WeatherForecast>()('zlbyy/weather-api/day7'),
  getDeviceList: path<WeatherDevice[]>()('zlbyy/weather-api/deviceList'),
  getAllProperties: path<WeatherDeviceReading[]>()('zlbyy/weather-api/properties'),
  getDeviceProperties: path<WeatherDeviceReading>()('zlbyy/weather-api/property'),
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

export interface WeatherDevice {
  id: string
  name: string
}

/** The latest readings of one device; what it can't measure is missing or "/". */
export interface WeatherDeviceReading {
  deviceName?: string
  /** In steps of the Beaufort scale. */
  windSpeed?: number | string
  /** In degrees, clockwise from north. */
  windDirection?: number | string
  ambientTemperature?: number | string
  ambientHumidity?: number | string
  pressure?: number | string
  noise?: number | string
  oxygenContent?: number | string
  pm25?: number | string
}
