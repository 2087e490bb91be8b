/*
 * Answers the weather endpoints from the sample devices and the forecast. The device list gives
 * only ids and names; the readings come from the other two device endpoints.
 */
import type { weatherApi } from '@/api/modules/weather'
import type { Area } from '../../call'
import { find } from '../../operations'
import { devices } from './devices'
import { forecast } from './forecast'

export default {
  'GET zlbyy/weather-api/day7': forecast,
  'GET zlbyy/weather-api/deviceList': () => devices.map(({ id, name }) => ({ id, name })),
  'GET zlbyy/weather-api/properties': () => devices,
  'GET zlbyy/weather-api/property': ({ deviceId }: { deviceId: string }) => find(devices, deviceId),
} satisfies Area<typeof weatherApi>
