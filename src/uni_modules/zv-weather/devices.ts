/*
 * Loads the weather devices and shapes their readings for display. The device list is asked for at
 * once; its first entry becomes the chosen device, and only then are its readings and those of all
 * devices requested. Tiles follow the chosen device, while points and unit follow monitorData
 * across all of them.
 */
import { computed, ref } from 'vue'
import { weatherApi, type WeatherDeviceReading } from '@/api/modules/weather'
import { answerTo } from '@/mixins/answer'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'

type Measure = Exclude<keyof WeatherDeviceReading, 'deviceName'>

/** What the devices measure; the comparison may call it by another name. */
const measures: { label: string; key: Measure; unit: string; compared?: string }[] = [
  { label: '风速', key: 'windSpeed', unit: '级' },
  { label: '风向', key: 'windDirection', unit: '' },
  { label: '空气温度', key: 'ambientTemperature', unit: '°C' },
  { label: '空气湿度', key: 'ambientHumidity', unit: '%' },
  { label: '大气压力', key: 'pressure', unit: 'hPa', compared: '大气压强' },
  { label: '噪声', key: 'noise', unit: 'dB' },
  { label: '含氧量', key: 'oxygenContent', unit: '%' },
  { label: 'PM2.5', key: 'pm25', unit: 'μg/m3' },
]

/**
 * A measure is offered under its compared name where it has one: pressure appears as 大气压强 here but
 * as 大气压力 on its tile.
 */
export const properties = {
  list: measures.map(({ label, key, compared }) => ({ text: compared ?? label, value: key as string })),
}

/**
 * A numeric 0 counts as no reading, just like null, an empty text or "/"; the text "0" does count.
 */
const hasReading = (value: unknown) => Boolean(value) && value !== '/'

const placeholders = Array.from({ length: 6 }, () => ({ x: '-', y: '0' }))
const unnamed = Array.from({ length: 6 }, (_, index): WeatherDeviceReading => ({ deviceName: `${index + 1}号设备` }))

/** The monitoring devices: the readings of the chosen one, and one measure of all of them side by side. */
export function deviceMonitor() {
  const deviceId = ref('')
  const monitorData = ref('')

  const devices = answerTo(async () => {
    const list = recordsIn((await $http.get(weatherApi.getDeviceList)).result)
    // With an empty list neither follow-up request goes out from here, so tiles stay at "-" and
    // points at the placeholders.
    if (list[0]) {
      deviceId.value = list[0].id
      void readings.ask()
      void all.ask()
    }
    return list.map(({ id, name }) => ({ text: name, value: id }))
  })

  const readings = answerTo(async () => {
    const { result } = await $http.get(weatherApi.getDeviceProperties, {
      deviceId: deviceId.value,
    })
    return result
  })

  // deviceId must already hold the new choice, as the request reads it from there.
  function chooseDevice() {
    // The last device's readings must not stand below another one's name, should these fail to come.
    readings.value = undefined
    void readings.ask()
  }

  const all = answerTo(async () => {
    const list = recordsIn((await $http.get(weatherApi.getAllProperties)).result)
    monitorData.value = 'windSpeed'
    // The unnamed devices carry no readings, so each of the six gets a point at "0".
    return list.length ? list : unnamed
  })

  const tiles = computed(() =>
    measures.map(({ label, key, unit }) => {
      const value = readings.value?.[key]
      // "--" marks a measure without a reading, "-" that no readings are there at all; a windSpeed
      // of 3 shows as "3级".
      const text = hasReading(value) ? `${value}${unit}` : '--'
      return { label, value: readings.value ? text : '-' }
    }),
  )

  const unit = computed(() => measures.find(({ key }) => key === monitorData.value)?.unit ?? '')
  const points = computed(() => {
    const valueOf = (reading: WeatherDeviceReading) => reading[monitorData.value as Measure]
    const pointOf = (reading: WeatherDeviceReading) => ({
      x: reading.deviceName || '--',
      y: hasReading(valueOf(reading)) ? String(valueOf(reading)) : '0',
    })
    return all.value?.map(pointOf) ?? placeholders
  })

  void devices.ask()
  return { devices, deviceId, chooseDevice, monitorData, tiles, points, unit, answers: [devices, readings, all] }
}
