/*
 * Lists the weather series that hold numbers, with the texts and units for panel and chart, and
 * the wind directions apart from them. Readings take their series from `metrics`, so one without
 * an entry there gets no values.
 */
import type { WlwWeather } from '../api'

/**
 * A new list in `WlwWeather` joins this type by itself, but still needs its own entry below.
 */
type Series = Exclude<keyof WlwWeather, 'time' | 'windDirection'>

export interface Metric {
  series: Series
  /** On the panel's menu. */
  menu: string
  title: string
  unit: string
  chart: { title: string; unit: string; leftSpace: number }
}

/** What is measured in numbers. */
export const metrics: readonly Metric[] = [
  {
    series: 'temperature',
    menu: '温度',
    title: '空气温度',
    unit: '°C',
    chart: { title: '空气温度折线图', unit: '°C', leftSpace: 45 },
  },
  {
    series: 'windSpeed',
    menu: '风速',
    title: '风速',
    unit: 'm/s',
    chart: { title: '风速折线图', unit: 'm/s', leftSpace: 53 },
  },
  {
    series: 'rain',
    menu: '降雨量',
    title: '降雨量',
    unit: 'mm',
    chart: { title: '降雨量折线图', unit: 'mm', leftSpace: 45 },
  },
  {
    series: 'pressure',
    menu: '大气压力',
    title: '大气压力',
    unit: 'hPa',
    chart: { title: '大气压力折线图', unit: 'pa', leftSpace: 50 },
  },
  {
    series: 'airPoint',
    menu: '空气指数',
    title: '空气指数',
    unit: 'μg/m3',
    chart: { title: '空气指数折线图', unit: 'μg/m3', leftSpace: 65 },
  },
  {
    series: 'totalRadiation',
    menu: '总辐射',
    title: '总辐射',
    unit: 'μm',
    chart: { title: '总辐射折线图', unit: 'μm', leftSpace: 50 },
  },
  {
    series: 'lightIntensity',
    menu: '光照强度',
    title: '光照强度',
    unit: 'Lux',
    chart: { title: '光照折线图', unit: 'Lux', leftSpace: 50 },
  },
]

/**
 * Written without "风", which the wind filter appends: "东南" matches a reading of "东南风".
 */
export const directions = ['东', '南', '西', '北', '东南', '西南', '东北', '西北']
