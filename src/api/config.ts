const env = import.meta.env as Partial<Record<string, string>>

export function setting(name: string, fallback = '') {
  return env[`VITE_${name}`] ?? fallback
}

/** What a deployment decides at build time; the README explains each setting. What only some areas read is in `areaConfig`. */
export const config = {
  /** The back end's base address, without a trailing "/". */
  url: setting('API_URL', '/api'),
  /** The public address of the screens: a route path appended to it opens that screen. */
  site: setting('SITE', `${location.origin}${location.pathname}#`),
  primary: setting('PRIMARY', '#1667d9'),
  /** A back end whose address holds this word takes uploads under "/upload". */
  uploadMark: setting('UPLOAD_MARK', 'kav'),
  AMapKey: setting('MAP_KEY'),
  fallbackToken: setting('FALLBACK_TOKEN'),
  amapService: setting('MAP_SERVICE', '/api/outside/map'),
  tmapService: setting('GEOCODER_SERVICE', '/api/outside/geocoder'),
  tmapKey: setting('GEOCODER_KEY'),
  nationalGeocoder: setting('NATIONAL_GEOCODER', '/api/outside/national'),
  /** Answers a position with the named places around it. */
  placeService: setting('PLACE_SERVICE', '/api/outside/places'),
  streetTiles: setting('STREET_TILES', '/api/tiles/street/{z}/{x}/{y}'),
  satelliteTiles: setting('SATELLITE_TILES', '/api/tiles/satellite/{z}/{x}/{y}'),
  chatService: setting('CHAT_SERVICE', '/api/chat'),
  chatKey: setting('CHAT_KEY', 'development'),
  analyticsId: setting('ANALYTICS_ID', '7390418826'),
}

/** Built for the government-service host app. */
export const $isZlb = setting('IS_ZLB') === 'true'
export const $isHw = setting('IS_HW', 'true') === 'true'
