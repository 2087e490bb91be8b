import { setting, settings } from './config'

/** What a deployment decides about trace codes and their results. */
export const traceConfig = {
  /** Tells consumers about the regional brand. */
  brandStory: setting(
    'BRAND_STORY',
    '澄溪是紫茎禾芷的原产地，这里依山傍水、土层深厚，种植历史已有六百余年。2009年“澄溪紫茎禾芷”注册为地理标志证明商标，2015年通过农产品地理标志登记，2019年获评特色农产品优势区，2023年入选百强区域公用品牌。目前全市种植面积12.6万亩，分布在十七个乡镇和街道，年产鲜品27万吨。产量约占全国的三成，其中净菜占四成，酱腌制品占五成。全市现有种植主体1260家、加工企业37家，开发出净菜、酱菜、脱水蔬菜、饮品等五大类230多个产品。从种苗繁育、标准化种植到加工、冷链和销售，全产业链年产值已突破18亿元，带动六万多农户增收。',
  ),
  /** Picture map of the region, laid over the street map; drawn for the zooms 10 to 13. */
  landmarkTiles: setting('LANDMARK_TILES', '/api/tiles/landmark/{z}/{x}/{y}'),
  /** The corners of that map in degrees: west, south, east and north, joined by ",". */
  regionBox: settings('REGION_BOX', '119.7225,29.658,120.2775,30.342').map(Number) as [
    west: number,
    south: number,
    east: number,
    north: number,
  ],
  /** Pictures that stand for screens or illustrate fixed content, by their `{name}`. */
  pictures: setting('TRACE_PICTURES', '/api/static/picture/poster/{name}.svg'),
  /** What every monitoring point shows. */
  monitorVideo: setting('MONITOR_VIDEO', '/api/static/video/field.mp4'),
  /** The gateway to the chain that stamps the work on a batch, and the token that opens it. */
  chainGateway: setting('CHAIN_GATEWAY', '/api/outside/chain'),
  chainToken: setting('CHAIN_TOKEN', 'development'),
  /** Where goods without a shop address of their own are sold. */
  shop: setting('SHOP', 'https://shop.example.com/'),
}

export const pictureOf = (name: string) => traceConfig.pictures.replace('{name}', encodeURIComponent(name))
