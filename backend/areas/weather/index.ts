import type { Area } from '../../call'
import { forecast } from './forecast'

export default {
  'GET zlbyy/weather-api/day7': forecast,
} satisfies Area
