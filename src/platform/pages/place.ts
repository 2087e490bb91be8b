import { fromJson } from '../address'
import type { Page } from './openPages'

/** A record that was handed over counts by its id: the rest of it may have changed meanwhile. */
function identityOf(given: unknown) {
  const record = typeof given === 'string' ? fromJson<unknown>(given) : given
  const { id, serialNumber } = (record ?? {}) as { id?: unknown; serialNumber?: unknown }
  return id ?? serialNumber ?? given
}

/** A screen with what it is about, in the same words after a reload. A map for one plot is none for another. */
export const placeOf = ({ route, query, opener, way }: Page) =>
  JSON.stringify([
    route,
    Object.entries(query).map(([name, value]) => [name, identityOf(value)]),
    opener.told().map(([event, payload]) => [event, identityOf(payload)]),
    way,
  ])
