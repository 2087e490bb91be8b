import { setting, settings } from '@/api/config'

/** Twelve digits; the city whose towns the reports offer. */
export const cityCode = setting('CITY_CODE', '380102000000')

/** The household whose jobs are shown to whoever names no prevention code. */
export const defaultPreventionCode = setting('PREVENTION_CODE', '3801020020240011301')

/** Where samples go for testing. */
export const testingSite = {
  联系人: setting('TESTING_CONTACT', '钱立春'),
  联系电话: setting('TESTING_PHONE', '0380-8652000'),
  所在地区: setting('TESTING_REGION', '云岚省澄溪市城北街道'),
  详细地址: setting('TESTING_ADDRESS', '农技路18号植保检疫站'),
}

/** Places of insect lamps, given as "name:code,name:code"; the code names their counts in a record. */
const stations = (name: string, fallback: string) =>
  settings(name, fallback).map((station) => {
    const [title = '', code = ''] = station.split(':')
    return { title, code }
  })

export const induceStations = stations(
  'INDUCE_STATIONS',
  '鹤源:heyuan,禾塘:hetang,白鹭:bailu,竹坞:zhuwu,石桥:shiqiao,柳渡:liudu,梅溪:meixi,云岭:yunling',
)

export const highStations = stations(
  'HIGH_STATIONS',
  '白鹭1:bailuDqc,白鹭2:bailuXtp,梅溪:meixiHtz,云岭:yunlingBsk,松坪:songpingNxy',
)
