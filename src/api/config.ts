const env = import.meta.env as Partial<Record<string, string>>

function setting(name: string, fallback = '') {
  return env[`VITE_${name}`] ?? fallback
}

/** What a deployment decides at build time; the README explains each setting. */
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
  nationalGeocoder: setting('NATIONAL_GEOCODER', '/api/outside/national'),
  /** Answers a position with the named places around it. */
  placeService: setting('PLACE_SERVICE', '/api/outside/places'),
  streetTiles: setting('STREET_TILES', '/api/tiles/street/{z}/{x}/{y}'),
  satelliteTiles: setting('SATELLITE_TILES', '/api/tiles/satellite/{z}/{x}/{y}'),
  chatService: setting('CHAT_SERVICE', '/api/chat'),
  chatKey: setting('CHAT_KEY', 'development'),
  analyticsId: setting('ANALYTICS_ID', '7390418826'),
  /** The floor page of the home tab: inside the host in large and in normal type, then in the two other builds. */
  homePositions: {
    hostElder: setting('HOME_HOST_ELDER', '1722176885753749505'),
    host: setting('HOME_HOST', '1638832748816605186'),
    hw: setting('HOME_HW', '1732590620037414914'),
    other: setting('HOME', '1681687557407875073'),
  },
  /** The news module in which growers talk to each other. */
  exchangeModule: setting('EXCHANGE_MODULE', '1628999051112296450'),
  /** How addresses in the provincial service's farm produce codes begin, scheme included. */
  provincialCodes: setting('PROVINCIAL_CODES', 'https://codes.example.com/'),
  arDemo: setting('AR_DEMO', 'https://ar.example.com/'),
  hotline: setting('HOTLINE', '12316'),
  /** Who provides the services inside the host, as the home tab's foot says. */
  provider: setting('PROVIDER', '本服务由政务服务网、澄溪市农业农村局提供'),
}

/** Built for the government-service host app. */
export const $isZlb = setting('IS_ZLB') === 'true'
export const $isHw = setting('IS_HW', 'true') === 'true'
