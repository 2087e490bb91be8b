import { config } from '@/api/config'
import { showToast } from '@/platform/feedback'
import { getLocation } from '@/platform/location'
import { onRefusal, Refusal } from '@/platform/refusal'
import { request } from '@/platform/request'
import { recordsIn } from '@/utils/recordsIn'
import { joinUrl } from '@/utils/UrlUtil'

interface Surroundings {
  regeocode: {
    /** Areas of interest; the location is longitude and latitude. */
    aois: { location: string }[]
    addressComponent: { province: string; city: string }
  }
}

/** The library that draws the app's maps. */
export const MapLoader = () => import('leaflet')

/** The phone's place in words, with all that is known of the first area of interest there. */
export async function getAddress() {
  const { longitude, latitude } = await getLocation().catch(
    onRefusal(({ errMsg }) => showToast({ title: `错误：${errMsg}`, icon: 'error', duration: 2000 })),
  )
  const { statusCode, data } = await request({
    method: 'GET',
    url: joinUrl(config.amapService, 'v3/geocode/regeo'),
    data: { extensions: 'all', key: config.AMapKey, location: `${longitude},${latitude}` },
  })
  if (statusCode !== 200) throw new Refusal((data as { message?: string }).message)
  const { aois, addressComponent } = (data as Surroundings).regeocode
  const [area] = recordsIn(aois)
  const [areaLongitude, areaLatitude] = area?.location.split(',') ?? [String(longitude), String(latitude)]
  return {
    ...area,
    latitude: areaLatitude,
    longitude: areaLongitude,
    detailAddress: addressComponent.province + addressComponent.city,
  }
}
