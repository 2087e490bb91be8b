/*
 * Collects the points for the nearby map from four requests whose records differ in shape.
 * `nearbyPoints` chooses the sources for a question and runs them side by side; each source asks
 * through `ask` and turns its records into `NearbyPoint`. The machinery sources search from the
 * user's place, the life services from the middle of the map, and leases by no place at all.
 */
import { vavavor } from '@/api/modules/farmerServices'
import { type FarmMachineNeed, type FarmMachineService, interfaces } from '@/api/modules/machinery'
import type { Path } from '@/api/path'
import type { PageResult } from '@/api/types'
import { around, everywhere, priceText } from '@/components/machinery/records'
import type { Position } from '@/platform/location'
import { $http } from '@/utils/http'
import { recordsIn } from '@/utils/recordsIn'
import { ifAnswered } from '@/utils/reply'

/** What somebody offers or needs at a place. */
export interface NearbyPoint {
  id: string
  category: string
  contactName: string
  address: string
  introduction: string
  price?: string
  /** With machinery only, where applying is a call. */
  releasePhone?: string
  longitude: number | string
  latitude: number | string
}

interface Question {
  category: string
  /** The user's place. */
  here: Position
  /** The middle of the map. */
  center: Position
}

/**
 * Takes one page of up to 999 records and asks for no further one. `pageSize` follows the spread,
 * so a query can't change it. A failure is passed on to `nearbyPoints`, which absorbs it.
 */
async function ask<T>(url: Path<PageResult<T>>, query: Record<string, string | number>) {
  const { result } = await $http.get(url, { ...query, pageSize: 999 }, null, { showLoading: false })
  return recordsIn(result)
}

/**
 * The part that needs and services share; the latitude is called `dimension` in these records.
 * Each caller adds the category and the introduction, which the two kinds keep under different
 * names.
 */
const machinePoint = (record: FarmMachineNeed | FarmMachineService) => ({
  id: record.id,
  contactName: record.releaseName,
  address: record.workPosition,
  releasePhone: record.releasePhone,
  longitude: record.longitude,
  latitude: record.dimension,
})

type Source = (question: Question) => Promise<NearbyPoint[]>

async function lifeServices({ category, center }: Question): Promise<NearbyPoint[]> {
  const place = { lat: center.latitude, lon: center.longitude }
  const services = await ask(vavavor.serveLifePage, { category, ...place })
  // Only the coordinates are renamed; the rest passes through, so the service's own fields have to
  // fit `NearbyPoint` already.
  return services.map(({ lon, lat, ...service }) => ({ ...service, longitude: lon, latitude: lat }))
}

/** Where the points of a category come from; the life services hold all others. */
const sources: Record<string, Source> = {
  async 农机需求({ here }) {
    // `endDistance` stands after both spreads and so wins over a value that they might bring.
    const needs = await ask(interfaces.getFarmMachineNeeds, { ...around(here), ...everywhere, endDistance: 1000 })
    return needs.map((need) => ({ ...machinePoint(need), category: '农机需求', introduction: need.needDetail }))
  },
  async 农机服务({ here }) {
    const services = await ask(interfaces.getFarmMachineServices, { ...around(here), ...everywhere })
    return services.map((service) => ({
      ...machinePoint(service),
      category: '农机服务',
      introduction: service.serviceDetail,
      price: priceText(service),
    }))
  },
  async 房屋出租() {
    const leases = await ask(vavavor.leasePage, {})
    return leases.map(({ id, sender, title, address, price, lon, lat }) => ({
      id,
      category: '房屋出租',
      contactName: sender,
      introduction: title,
      address,
      price,
      longitude: lon,
      latitude: lat,
    }))
  },
}

/** The points of a category, or of all; a source that fails leaves the others, and only without any answer there is nothing. */
export async function nearbyPoints(question: Question): Promise<NearbyPoint[] | undefined> {
  const { category } = question
  // A category without a source of its own, such as `物流网点`, falls to the life services. Without a
  // category all four sources are asked.
  const asked = category ? [sources[category] ?? lifeServices] : [...Object.values(sources), lifeServices]
  const answers = await Promise.all(asked.map((source) => ifAnswered(source(question))))
  const arrived = answers.filter((points) => points !== undefined)
  // An empty list is an answer too: three failures and one `[]` give `[]`, four failures give
  // `undefined`, so no points and no reply can be told apart.
  return arrived.length ? arrived.flat() : undefined
}
