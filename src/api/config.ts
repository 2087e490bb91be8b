const env = import.meta.env as Partial<Record<string, string>>

/** What a deployment gives; a blank value is none. */
export const setting = (name: string, fallback = '') => env[`VITE_${name}`]?.trim() || fallback

/** The same for several values, joined by ",". */
export const settings = (name: string, fallback: string) =>
  setting(name, fallback)
    .split(',')
    .map((value) => value.trim())

/** An address under which others lie, with its "/" at the end also where it was given without. */
export const folderAt = (address: string) => address.replace(/\/*$/, '/')

/** An address that is asked as it stands, without the "/" that a deployment may have put at its end. */
const serviceAt = (address: string) => address.replace(/\/+$/, '')

/** Where the screens are, whichever way the app's address is written: with "/", "index.html", "#" or without. */
const screensAt = (address: string) => `${folderAt(address.replace(/(index\.html)?(#.*)?$/, ''))}#`

/** What a deployment decides at build time; docs/deploy.md explains each setting. What only some areas read is in `areaConfig`. */
export const config = {
  /** The back end's base address. */
  url: setting('API_URL', '/api'),
  /** The public address of the screens: a route path appended to it opens that screen. */
  site: screensAt(setting('SITE', location.origin + location.pathname)),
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
  placeService: serviceAt(setting('PLACE_SERVICE', '/api/outside/places')),
  streetTiles: setting('STREET_TILES', '/api/tiles/street/{z}/{x}/{y}'),
  satelliteTiles: setting('SATELLITE_TILES', '/api/tiles/satellite/{z}/{x}/{y}'),
  chatService: serviceAt(setting('CHAT_SERVICE', '/api/chat')),
  chatKey: setting('CHAT_KEY', 'development'),
  analyticsId: setting('ANALYTICS_ID', '7390418826'),
}

/** Built for the government-service host app. */
export const $isZlb = setting('IS_ZLB') === 'true'
export const $isHw = setting('IS_HW', 'true') === 'true'
