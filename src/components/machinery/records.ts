import { type FarmMachineNeed, type FarmMachineService, interfaces } from '@/api/modules/machinery'
import type { ListDescription } from '@/components/describe'
import type { Place, Position } from '@/platform/location'
import { openPage } from '@/platform/pages'
import { withUnit } from '@/utils/object'

// Services and needs as lists show them, on the board and among one's own.

/** No limit, in days and in kilometres. */
const EVER = '1000000'

export const everywhere = { day: EVER, startDistance: '0', endDistance: EVER }

/** The back end calls the latitude so. */
export const around = ({ latitude, longitude }: Position) => ({ dimension: latitude, longitude })

/** Takes the position of a chosen place into a form; a place that is only written down has none. */
export const placed =
  <None>(form: { longitude: number | None; dimension: number | None }, none: None) =>
  (place?: Place) =>
    Object.assign(form, place ? around(place) : { dimension: none, longitude: none })

/** How the lists of machinery are read. */
export const browsed = { pullDown: true, emptyText: '暂无数据', endText: '没有更多了' }

type Opened<Row extends { id: string }> = Required<Pick<ListDescription<Row>, 'url' | 'open'>>

/** Others see a record with the way to its owner, the owner with what he can do about it. */
export const services = (isOwn: boolean): Opened<FarmMachineService> => ({
  url: interfaces.getFarmMachineServices,
  open: (record, _, refreshData) =>
    openPage('/pages/minePages/serviceDetail', { query: { role: isOwn ? 0 : 1 }, events: { refreshData } }).emit(
      'passDetail',
      record,
    ),
})

export const needs = (isOwn: boolean): Opened<FarmMachineNeed> => ({
  url: interfaces.getFarmMachineNeeds,
  open: (record, _, refreshData) =>
    openPage('/pages/minePages/needsDetail', {
      query: isOwn ? { status: record.status } : { role: 1 },
      events: { refreshData },
    }).emit('passDetail', record),
})

/** Yuan per day; nothing is negotiable, and zero is a price. */
export const priceText = ({ price }: Partial<FarmMachineService>) => withUnit(price, '元/天') || '面议'

/** Nothing for a place that was typed and is on no map. */
export function distanceText(
  { distance = 0, longitude, dimension }: Partial<FarmMachineNeed | FarmMachineService>,
  inMetres = distance * 1000 <= 1000,
) {
  if (!Number(longitude) && !Number(dimension)) return ''
  return inMetres ? `${(distance * 1000).toFixed(2)}m` : `${Number(distance).toFixed(2)}km`
}
