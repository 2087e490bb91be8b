import type { ListDescription } from '@/components/describe'
import type { Position } from '@/platform/location'
import { openPage } from '@/platform/pages'
import { type FarmMachineNeed, type FarmMachineService, interfaces } from './api'

// Services and needs as lists show them, on the board and among one's own.

/** No limit, in days and in kilometres. */
const EVER = '1000000'

export const everywhere = { day: EVER, startDistance: '0', endDistance: EVER }

/** The back end calls the latitude so. */
export const around = ({ latitude, longitude }: Position) => ({ dimension: latitude, longitude })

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
export const priceText = ({ price }: Partial<FarmMachineService>) =>
  price === undefined || price === null ? '面议' : `${price}元/天`

/** Metres up to a kilometre. */
export function distanceText(kilometres = 0) {
  const metres = Number(kilometres) * 1000
  return metres > 1000 ? `${Number(kilometres).toFixed(2)}km` : `${metres.toFixed(2)}m`
}
