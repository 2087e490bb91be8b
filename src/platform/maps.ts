/** A position in GCJ-02, as every map of the app shows it. */
export interface Position {
  longitude: number
  latitude: number
}

/** Six decimals are a tenth of a metre. */
export function positionAt(longitude: number, latitude: number): Position {
  return { longitude: Number(longitude.toFixed(6)), latitude: Number(latitude.toFixed(6)) }
}

export interface Place extends Position {
  name: string
  address: string
}

/** Addresses of the services behind the maps; tile addresses hold {z}, {x} and {y}. */
export const mapServices = {
  streetTiles: '',
  satelliteTiles: '',
  /** Is sent `longitude` and `latitude`; answers `{ result: Place[] }`, the nearest first. */
  places: '',
}

export function configureMaps(services: typeof mapServices) {
  Object.assign(mapServices, services)
}
