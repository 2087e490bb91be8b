/*
 * Builds the sample shops, monthly trade and product sales of one retailer, and the request table
 * for them. Trade reports take their shop names from the shops, so those must be built first. New
 * reports have their entries numbered and then get the caller's enterprise, while edited ones go
 * through `replace`, which has to find the stored report by its entries.
 */
import type {
  logisticsReportApi,
  retailerReportApi,
  RetailShop,
  ShopProductReport,
  ShopTradeReport,
} from '@/pages/fill-in/api'
import { type Area, type Call, Refusal } from '../../call'
import { name, phone, pick, rows } from '../../data/sample'
import { add, edit, page, type Row } from '../../operations'
import { picture } from '../../pictures/address'
import { dateIn } from '../../time'
import { type Entry, numbered } from './entries'
import { mine, monthBefore, ofSubject } from './firms'

/**
 * Paired by index with the streets below; the four shops read one of each, so both lists need four
 * items.
 */
const places = ['鹤源区', '梅溪县', '禾塘区', '松坪市']
const streets = ['城北街道望湖路16号', '石桥镇老街8号', '柳渡镇滨江路102号', '松坪镇人民路45号']

/**
 * Cutting the place to two characters drops its last one: 鹤源区 gives 青禾优选鹤源旗舰店.
 */
const shops: (Row & RetailShop)[] = rows(4, (index) => ({
  id: String(9101 + index),
  subjectId: '2002',
  shopName: `青禾优选${places[index].slice(0, 2)}${pick(['旗舰店', '生鲜店'], index)}`,
  shopBriefName: `青禾${places[index].slice(0, 2)}`,
  address: `云岚省澄溪市${places[index]}${streets[index]}`,
  storeArea: String(86 + index * 34),
  mainProductsType: pick(['禾芷鲜菜、禾芷酱菜', '时令蔬菜、禾芷礼盒'], index),
  contacts: name(index + 3),
  phone: phone(index + 40),
  picture: picture('shop', `retail-${index}`),
}))

/**
 * Reports have 3, 2 and 3 entries, one for each of the first shops. Index 1 and item 1 give 18.6 +
 * 3 - 4.2, so "17.4".
 */
const trades: (Row & ShopTradeReport)[] = rows(3, (index) => ({
  id: String(9201 + index),
  subjectId: '2002',
  businessTime: monthBefore(index + 1),
  shops: rows(3 - (index % 2), (item) => ({
    id: `${9201 + index}${item}`,
    shopName: shops[item].shopName,
    businessMoney: (18.6 + index * 3 - item * 4.2).toFixed(1),
    number: String(2140 + index * 160 - item * 420),
  })),
}))

/**
 * Each report spans 15 days, from 15 to 1 days ago and then from 30 to 16. An entry sold in
 * several provinces names them in one text, split by commas.
 */
const products: (Row & ShopProductReport)[] = rows(3, (index) => ({
  id: String(9301 + index),
  subjectId: '2002',
  businessTime: dateIn(-15 * (index + 1)),
  productTime: dateIn(-15 * index - 1),
  list: rows(1 + (index % 2) * 2, (item) => ({
    id: `${9301 + index}${item}`,
    productName: pick(['紫茎禾芷鲜菜', '禾芷脆茎酱菜', '禾芷干菜礼盒'], index + item),
    sellWay: pick(['门店零售', '直播带货', '社区团购'], item),
    sellMoney: (12.8 + item * 9).toFixed(2),
    sellProvince: pick(['云岚省', '云岚省,江澜省', '江澜省,东屿特别区'], index + item),
  })),
}))

/** An edited report names neither itself nor the entries taken out of it: it is known by those that stay. */
function replace<
  Field extends 'shops' | 'list',
  Report extends Row & { businessTime: string } & Record<Field, Entry[]>,
>(sample: readonly Report[], field: Field) {
  // Only reports of the caller's enterprise are searched. One entry sent with id "92010" is enough
  // to find report 9201; if no id matches, the same `businessTime` decides, and otherwise the
  // request is refused. The stored row is changed in place. Its own id is written after the sent
  // fields so that they cannot replace it, and entries without an id get one.
  return (sent: Report, call: Call) => {
    const ids = sent[field].flatMap(({ id }) => id ?? [])
    const own = call.rows(sample).filter(({ subjectId }) => subjectId === call.me.enterpriseId)
    const report =
      own.find((report) => report[field].some(({ id }) => id && ids.includes(id))) ??
      own.find(({ businessTime }) => businessTime === sent.businessTime)
    if (!report) throw new Refusal('未找到对应数据')
    return Object.assign(report, sent, { id: report.id, [field]: numbered(sent[field]) })
  }
}

/**
 * Shops have no entries inside them, so they use plain `add` and `edit`.
 */
export const retailerReports: Area<typeof retailerReportApi & typeof logisticsReportApi> = {
  'GET enterprise/report/shopList': page(shops, mine),
  'POST enterprise/report/shopAdd': add(shops, ofSubject),
  'PUT enterprise/report/shopEdit': edit(shops),

  'GET enterprise/report/shopBusinessList': page(trades, mine),
  'POST enterprise/report/shopBusinessAdd': (report: ShopTradeReport, call) =>
    add(trades, ofSubject)({ ...report, shops: numbered(report.shops) }, call),
  'POST enterprise/report/shopBusinessEdit': replace(trades, 'shops'),

  'GET enterprise/report/shopProductList': page(products, mine),
  'POST enterprise/report/enterpriseProductAdd': (report: ShopProductReport, call) =>
    add(products, ofSubject)({ ...report, list: numbered(report.list) }, call),
  'POST enterprise/report/shopProductEdit': replace(products, 'list'),
}
