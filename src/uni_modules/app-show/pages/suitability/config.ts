import { setting, settings } from '@/api/config'

const [longitude, latitude] = settings('COUNTY_CENTRE', '120,30').map(Number)

const [airTemperature, airHumidity, soilTemperature, soilHumidity, light, otherCrops, idle] = settings(
  'COUNTY_FIGURES',
  '18.6,60-70,16.2,24.5,32000,186.5,92.8',
)

export const countyConfig = {
  longitude,
  latitude,
  /** A GeoJSON file; each town is a polygon with its `name`. */
  boundaries: setting('COUNTY_BOUNDARIES', '/api/static/map/towns.json'),
  /** The towns that suit best: how their environment and their land do, and the hectares that are free. */
  ranking: settings('COUNTY_RANKING', '竹坞镇:优:适宜:126.4,梅溪镇:优:较适宜:98.7,白鹭镇:良:适宜:75.2').map((town) => {
    const [name = '', hjsyx, tdsyx, kxmj] = town.split(':')
    return { name, hjsyx, tdsyx, kxmj }
  }),
  environment: {
    '空气温度：': `${airTemperature}℃`,
    '空气湿度：': `${airHumidity}%`,
    '土壤温度：': `${soilTemperature}℃`,
    '土壤湿度：': `${soilHumidity}%RH`,
    '光照强度：': `${light}Lux`,
  },
  land: { '非粮化面积：': `${otherCrops}亩`, '可用空闲面积：': `${idle}亩` },
}
