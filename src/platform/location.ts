import { type Place, type Position, positionAt } from './maps'
import { openPage, wayTo } from './pages'
import { Refusal } from './refusal'

export type { Place, Position }

const REFUSED = '无法获取位置，请在系统设置中允许使用定位'
const UNKNOWN = '暂时无法获取位置，请稍后重试'

/** A rough place comes from the networks around, within a second and inside buildings too. */
function askDevice(isRough: boolean) {
  return new Promise<GeolocationCoordinates>((resolve, reject) => {
    const refuse = (errMsg: string) => reject(new Refusal({ errMsg }))
    if (!navigator.geolocation) return refuse(UNKNOWN)
    // Browsers don't count the time in which the user leaves their question open.
    setTimeout(refuse, 15000, UNKNOWN)
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve(coords),
      ({ code, PERMISSION_DENIED }) => refuse(code === PERMISSION_DENIED ? REFUSED : UNKNOWN),
      { enableHighAccuracy: !isRough, maximumAge: isRough ? 600000 : 0, timeout: 10000 },
    )
  })
}

/** Without the network its code doesn't come either. */
const unknown = (): never => {
  throw new Refusal({ errMsg: UNKNOWN })
}

/** Where the user is; fails with a text for him in `errMsg`. */
export async function getLocation({ isRough = false } = {}): Promise<Position> {
  const [{ longitude, latitude }, { default: gcoord }] = await Promise.all([
    askDevice(isRough),
    import('gcoord').catch(unknown),
  ])
  return positionAt(...gcoord.transform<[number, number]>([longitude, latitude], gcoord.WGS84, gcoord.GCJ02))
}

/** While a page is set up: the way to a map on which the user chooses a place. */
export const placeChoice = (take: (place: Place) => void) => wayTo('/choose-location', { chosen: take })

/** Shows a place on a map. */
export function openLocation(place: Position & Partial<Place>) {
  openPage('/open-location', { query: { ...place } })
}
