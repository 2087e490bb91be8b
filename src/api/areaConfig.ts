import { folderAt, setting, settings } from './config'

/** Settings that only some areas read; they load with the first of them. */
export const areaConfig = {
  /** The news module in which growers talk to each other. */
  exchangeModule: setting('EXCHANGE_MODULE', '1628999051112296450'),
  /** How addresses in the provincial service's farm produce codes begin, scheme included. */
  provincialCodes: folderAt(setting('PROVINCIAL_CODES', 'https://codes.example.com/')),
  /** How addresses of the app's own pages begin, scheme included, joined by ",". */
  ownPages: settings('OWN_PAGES', location.origin).map(folderAt),
  /** The news modules of the industry information screen, tab by tab. */
  industryModules: {
    news: setting('INDUSTRY_NEWS', '1674961511291658241'),
    pests: setting('INDUSTRY_PESTS', '1674962745641771009'),
    prices: setting('INDUSTRY_PRICES', '1674963116640542721'),
    supply: setting('INDUSTRY_SUPPLY', '1674963378209923074'),
    policies: setting('INDUSTRY_POLICIES', '1674963587430195202'),
  },
  /** Where the service grid leads outside the app. */
  outsideServices: {
    wholesale: setting('SERVICE_WHOLESALE', 'https://links.example.com/wholesale'),
    delivery: setting('SERVICE_DELIVERY', 'https://links.example.com/delivery'),
    tourism: setting('SERVICE_TOURISM', 'https://links.example.com/tourism'),
    bus: setting('SERVICE_BUS', 'https://links.example.com/bus'),
    farm: setting('SERVICE_FARM', 'https://links.example.com/farm'),
    courier: setting('SERVICE_COURIER', 'https://links.example.com/courier'),
    post: setting('SERVICE_POST', 'https://links.example.com/post'),
  },
  courierName: setting('COURIER_NAME', '云岚速运'),
  postName: setting('POST_NAME', '云岚邮政'),
  /** The city's towns and subdistricts, joined by ",". */
  towns: settings(
    'TOWNS',
    '鹤源街道,城北街道,禾塘街道,白鹭镇,竹坞镇,石桥镇,柳渡镇,青埠镇,梅溪镇,云岭镇,枫林镇,双塔镇,古渡镇,松坪镇,桃源乡,清潭乡,雁湖乡',
  ),
  /** Shows office documents; their address goes into `src`. */
  officeViewer: setting('OFFICE_VIEWER', 'https://office.example.com/view'),
  arDemo: setting('AR_DEMO', 'https://ar.example.com/'),
  hotline: setting('HOTLINE', '12316'),
  /** The enterprise that the producer login offers first. */
  defaultEnterprise: setting('DEFAULT_ENTERPRISE', '鹤源禾芷技术股份有限公司'),
  /** Who provides the services inside the host, as the home tab's foot says. */
  provider: setting('PROVIDER', '本服务由政务服务网、澄溪市农业农村局提供'),
}
