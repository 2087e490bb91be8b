import type { WlwWeather } from '@/uni_modules/app-IOT/api'
import { pick, rows } from '../../data/sample'
import { timeText } from '../../time'

/** A value that never stands quite still and is highest at seven by UTC, the city's middle of the afternoon. */
export function readingNow(middle: number, swing: number, digits = 1) {
  const hours = Date.now() / 3_600_000
  const wave = 0.9 * Math.sin(((hours - 1) / 12) * Math.PI) + 0.1 * Math.sin(hours * 300)
  return Number((middle + swing * wave).toFixed(digits))
}

/** Middle, swing and decimals of each series. */
const numbers = {
  temperature: [17, 7, 1],
  windSpeed: [3.2, 2.4, 1],
  rain: [1, 7, 1],
  pressure: [1014, 6, 0],
  airPoint: [42, 18, 0],
  totalRadiation: [310, 140, 0],
  lightIntensity: [26000, 12000, 0],
} as const

/** Sensors that fail now and then. */
const shaky = new Set(['windSpeed', 'lightIntensity'])

const directions = ['东南风', '南风', '东风', '东北风', '北风', '西北风', '西南风', '西风']

const past = 24
const ahead = 6
const moments = rows(past + 1 + ahead, (index) => index - past)

/** A reading for each day of the last weeks, the present one, and what is expected for the days to come. */
export function weatherOf(base: number): WlwWeather {
  const series = Object.entries(numbers).map(([name, [middle, swing, digits]], place) => {
    const values = moments.map((day) => {
      if (shaky.has(name) && (day + past) % 9 === 4) return '/'
      if (!day) return Math.max(readingNow(middle, swing, digits), 0)
      const wave = Math.sin(day * 1.1 + place + base) * 0.7 + Math.sin(day * 0.23 + place) * 0.3
      return Number(Math.max(middle + swing * wave, 0).toFixed(digits))
    })
    return [name, values]
  })
  return {
    ...(Object.fromEntries(series) as Omit<WlwWeather, 'time' | 'windDirection'>),
    time: moments.map((day) => timeText(Date.now() + day * 86_400_000)),
    windDirection: moments.map((day) => pick(directions, Math.floor((day + past + base) / 2))),
  }
}
