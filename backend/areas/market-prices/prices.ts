/*
 * Holds the sample data of the price area: markets, varieties by class, past reports and news. All
 * prices come from average, a formula without stored state, so the same variety, market and day
 * give the same figure wherever they are asked for. Ids are built from places in the lists, and
 * other entries refer to them, so inserting or reordering entries changes what those ids mean.
 */
import type { MarketNews, PriceMarket, PriceReport, ReportedPrice, VarietyClass } from '@/pages/marketPrice/api'
import { pick, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { dateIn, daysAgo } from '../../time'

/**
 * The place of a market also raises its prices, by 4% of the usual price for each step.
 */
export const markets: PriceMarket[] = ['澄溪农副产品批发市场', '白鹭镇菜市场', '云岭产地交易点'].map((name, index) => ({
  id: String(8601 + index),
  name,
}))

type Sold = [name: string, usual: number, picture: string]

/** By their classes: each with its usual price for half a kilogram. All are sold the whole year. */
const classes: Record<string, Sold[]> = {
  特色作物: [
    ['紫茎禾芷', 3.4, 'bunch'],
    ['禾芷嫩芽', 5.6, 'sprout'],
  ],
  叶菜: [
    ['小青菜', 2.6, 'vegetable'],
    ['菠菜', 3.4, 'basket'],
    ['芹菜', 2.9, 'basket'],
  ],
  茄果: [
    ['番茄', 4.2, 'tomato'],
    ['茄子', 3.1, 'aubergine'],
    ['辣椒', 5.3, 'chilli'],
  ],
  水果: [
    ['苹果', 5.2, 'apple'],
    ['梨', 3.8, 'pear'],
    ['柠檬', 6.5, 'lemon'],
  ],
}

/**
 * Each class has ten ids of its own: 番茄, the first in the third class, is 8640 with classifyId
 * 8612. An eleventh variety in a class would take the first id of the next one.
 */
export const varieties = Object.entries(classes).flatMap(([classify, sold], group) =>
  sold.map(([name, usual, kind], index) => ({
    id: String(8620 + group * 10 + index),
    name,
    usual,
    classifyId: String(8610 + group),
    imgUrl: picture(kind, `variety-${group}-${index}`),
    introduction: `${classify}，${classify === '水果' ? '产地冷库直供，分级装箱' : '本地采收，当日清晨入市'}。`,
  })),
)

/**
 * Runs while the module loads and calls inClass, so it has to stand after varieties.
 */
export const tree: VarietyClass[] = [
  { children: Object.keys(classes).map((_, group) => ({ varietiesList: inClass(String(8610 + group)) })) },
]

export function inClass(classifyId: string) {
  return varieties.filter((variety) => variety.classifyId === classifyId)
}

const inCents = (price: number) => Math.round(price * 100) / 100

/** The day's average of a variety on a market, so many days ago: it moves a little every day. */
export function average({ id, usual }: (typeof varieties)[number], market: number, ago: number) {
  // Each day back takes 0.45 off the angle, so a price goes through its full rise and fall in
  // about 14 days. The id and the market shift the curve, so that prices don't all move together.
  const turn = Number(id) * 0.7 + market * 1.3 - ago * 0.45
  // On the first market a usual price of 3.40 stays between 2.99 and 3.81.
  return inCents(usual * (1 + 0.12 * Math.sin(turn) + market * 0.04))
}

/** One day of a variety; changes are fractions of the day before. */
export function dayOf(variety: (typeof varieties)[number], market: number, ago: number) {
  // The day before is needed for the change only. It can't be zero, as usual prices are positive
  // and the curve takes off 12% at most.
  const [today, before] = [average(variety, market, ago), average(variety, market, ago + 1)]
  // With an average of 4.00 after 3.90, the lowest price is 3.52, the highest 4.60 and riseAndFall
  // 0.0256.
  return {
    collectionTime: dateIn(-ago),
    avgPrice: today,
    minPrice: inCents(today * 0.88),
    maxPrice: inCents(today * 1.15),
    riseAndFall: Math.round(((today - before) / before) * 10_000) / 10_000,
  }
}

/**
 * The omitted fields are derived when reports are listed: the market's name from its id, the
 * number of varieties from prices, and userId from createBy.
 */
type StoredReport = Omit<PriceReport, 'marketName' | 'varietyNumber' | 'userId'> & {
  createBy: string
  prices: Omit<ReportedPrice, 'distributionUpdown'>[]
}

const gathered = (variety: (typeof varieties)[number], ago: number) => {
  // Place 0 is market 8601, the one that the sample reports name, so reported prices agree with
  // that market's averages.
  const { minPrice, maxPrice, avgPrice } = dayOf(variety, 0, ago)
  // All prices are for 斤. An average of 4.00 gives 3.20 for wholesale and 2.80 for acquisition,
  // and the amounts grow with the days back.
  return {
    varietiesId: variety.id,
    varietiesName: variety.name,
    imgUrl: variety.imgUrl,
    maxPrice,
    maxPriceUnit: '斤' as const,
    minPrice,
    minPriceUnit: '斤' as const,
    wholesale: inCents(avgPrice * 0.8),
    wholesaleUnit: '斤' as const,
    acquisition: inCents(avgPrice * 0.7),
    acquisitionUnit: '斤' as const,
    salesVolume: 300 + ago * 20,
    salesVolumeUnit: '千克' as const,
    stock: 80 + ago * 5,
    stockUnit: '千克' as const,
  }
}

/** Sixty days of the gatherer 13900000011; the newest wait for their review, one was refused. */
export const reports: StoredReport[] = rows(60, (index) => ({
  id: String(87000 + index),
  createBy: '1011',
  marketId: '8601',
  collectionTime: dateIn(-index - 1),
  escalationTime: daysAgo(index + 1, '07:12:00'),
  escalationType: index % 9 === 4 ? 1 : 0,
  escalationStatus: index === 0 ? 2 : index === 2 ? 3 : 1,
  rejectReason: index === 2 ? '芹菜最高价与市场行情差距过大，请核实后重新上报。' : undefined,
  prices: varieties.slice(0, 5).map((variety) => gathered(variety, index + 1)),
}))

/**
 * The order counts: an article's id is 8801 plus its place, and slides picks articles by id with
 * captions that fit these titles. 8803 is the third one here.
 */
const headlines: [type: number, title: string, picture: string, labels: string[]][] = [
  [1, '澄溪批发市场叶菜上市量增加，价格稳中有降', 'vegetable', ['行情', '蔬菜']],
  [1, '清晨五点的白鹭镇菜市场：本地菜占七成', 'market', ['产销', '蔬菜']],
  [1, '蔬菜供应充足，市场秩序平稳', 'basket', ['行情', '蔬菜']],
  [4, '紫茎禾芷价格一周分析：产地价小幅回升', 'bunch', ['行情', '禾芷']],
  [4, '大棚番茄集中上市，价格较上月下降一成，批发商建议种植户错峰采收并做好预冷', 'tomato', ['行情', '蔬菜']],
  [2, '全市农产品价格监测点增至十七个', 'building', ['政策']],
  [2, '产销对接会签约三千吨', 'people', ['产销', '禾芷']],
  [3, '云岭产地交易点招商公告', 'market', ['产销']],
  [3, '批发市场冷库摊位招租', 'truck', []],
]

export const marketNews: (MarketNews & { type: number })[] = rows(26, (index) => {
  const [type, title, kind, multiLabel] = pick(headlines, index)
  // Places 6, 13 and 20 have no picture, so readers of imgUrl must cope with an empty one. 8807 is
  // among them, and its slide brings its own.
  return {
    id: String(8801 + index),
    type,
    title,
    imgUrl: index % 7 === 6 ? '' : picture(kind, `market-news-${index}`),
    multiLabel,
    createTime: daysAgo(index),
    views: 40 + index * 13,
    publisherName: '市农业农村局市场信息科',
    marketName: pick(markets, index).name,
    introduction: `<p>${title}。</p><p>据价格监测点数据，本周蔬菜日均上市量保持稳定，多数品种价格波动在一成以内。</p><p>监测人员提醒种植户关注天气变化，合理安排采收。</p>`,
  }
})

/** The articles in front, each with a wide picture that says what it is about. */
export const slides = [
  ['8803', '蔬菜供应充足|市场秩序平稳'],
  ['8804', '产地价小幅回升|紫茎禾芷价格一周分析'],
  ['8807', '产销对接会|签约三千吨'],
  ['8808', '招商公告|云岭产地交易点'],
].map(([id, caption]) => ({ id, imgUrl: picture('banner', `market-${id}`, caption) }))
