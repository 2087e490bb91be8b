import { setting } from '@/api/config'

export const weatherConfig = {
  /** The city whose weather is shown. */
  place: setting('WEATHER_PLACE', '澄溪市'),
}
