/*
 * Holds fixed sample readings of weather stations, written as compact rows and spread out into
 * objects once, when the module loads.
 */
import type { WeatherDevice, WeatherDeviceReading } from '@/api/modules/weather'

type Device = WeatherDevice & WeatherDeviceReading

/** The latest readings; one device is out of order, one has fewer sensors. */
export const devices: Device[] = [
  ['鹤源气象站', 2, 135, 14.2, 58, 1021, 41, 20.9, 18],
  ['白鹭镇气象站', 3, 120, 13.6, 63, 1019, 38, 20.9, 22],
  ['竹坞茶园监测点', 1, 90, 11.8, 74, 986, 33, 21, 12],
  ['梅溪水库监测点', 4, 160, 12.9, 71, 1012, 36],
  ['云岭镇气象站', '/', '/', '/', '/', '/', '/', '/', '/'],
  ['松坪大棚监测点', 0, 0, 22.4, 82, 1018, 44, 20.7, 15],
].map(([name, ...values], index) => {
  // Values are taken by position, so a new reading belongs at the same place in each row. A
  // shorter row leaves the last fields undefined, here oxygenContent and pm25. Readings may also
  // be the text '/', so they aren't safe to calculate with unchecked.
  const [windSpeed, windDirection, ambientTemperature, ambientHumidity, pressure, noise, oxygenContent, pm25] = values
  return {
    id: String(8801 + index),
    name: String(name),
    deviceName: String(name),
    windSpeed,
    windDirection,
    ambientTemperature,
    ambientHumidity,
    pressure,
    noise,
    oxygenContent,
    pm25,
  }
})
