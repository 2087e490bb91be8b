/*
 * Builds the sample reports of producers, processors and a logistics firm, and the request table
 * that pages, adds and edits them. Plots, yearly figures and products share one array per kind of
 * firm and are told apart by `type`, while sales and logistics papers have arrays of their own.
 * New reports get their `subjectId` from the caller's enterprise through `ofSubject`, and sales
 * entries are numbered before they are saved. The retailers' reports reuse `mine`, `monthBefore`
 * and `ofSubject`.
 */
import type {
  FirmPlotReport,
  FirmProductReport,
  FirmSellReport,
  FirmYearReport,
  LogisticsQualification,
} from '@/pages/fill-in/api'
import type { Area, Call } from '../../call'
import { cropTypes } from '../../data/crops'
import { pick, roughen, rows } from '../../data/sample'
import { add, edit, page, type Row, save } from '../../operations'
import { pdf, picture, sampleVideo } from '../../pictures/address'
import { dateIn, daysAgo, monthsLater } from '../../time'
import { numbered } from './entries'
import { fieldAt, pictureOf } from './plots'

/** What an enterprise reported, of whatever kind. */
type Report = Row & (FirmPlotReport | FirmYearReport | FirmProductReport)

/** Each with the place of its crop: there are two kinds of rice. */
const plotNames: [name: string, crop: number][] = [
  ['白鹭基地一号田', 0],
  ['白鹭基地二号田', 1],
  ['育苗大棚区', 8],
  ['竹坞示范田', 3],
  ['溪东连片田', 2],
  ['云岭高山茶园', 4],
]

/**
 * Starting 900 m north keeps these fields clear of the farmers' plots, which end below 450 m.
 * There are six names, so index 6 takes the first again with （2期） behind it, and index 12 with
 * （3期）. The crop follows the number beside the name and not the index.
 */
const plot = (index: number): Report => {
  const { ring, area } = fieldAt(index * 260, 900 + (index % 4) * 230, 130 + ((index * 23) % 90), 90 + (index % 5) * 18)
  const [name, crop] = pick(plotNames, index)
  return {
    id: String(8101 + index),
    subjectId: '2001',
    type: 'plant',
    massifName: `${name}${index < 6 ? '' : `（${Math.floor(index / 6) + 1}期）`}`,
    ...cropTypes[crop],
    plant: area.toFixed(2),
    productPhoto: pictureOf(ring),
    plantingRegion: [ring],
  }
}

/**
 * Worked out once at load from the year in today's date. The yearly reports count back from it.
 */
const lastYear = Number(dateIn(0).slice(0, 4)) - 1

/**
 * `before` counts years back from last year, and every figure shrinks with it: output is "1860"
 * for 0 and "1440" for 3. Patents would drop below zero from 4 on, so they stop at 0.
 */
const year = (id: number, subjectId: string, type: string, before: number): Report => ({
  id: String(id),
  subjectId,
  type,
  year: String(lastYear - before),
  output: String(1860 - before * 140),
  sale: String(1790 - before * 155),
  totalSales: String(2340 - before * 210),
  consignmentProductsNumber: String(320 - before * 40),
  consignmentProductsMoney: String(410 - before * 55),
  salesMoney: String(265 - before * 30),
  outputValue: String(2680 - before * 230),
  profit: String(318 - before * 36),
  patent: String(Math.max(3 - before, 0)),
})

/**
 * `sales` reads these columns by position, so their order matters beyond the destructuring in
 * `product`.
 */
const products: [name: string, specifications: string, category: string, processing: string, introduction: string][] = [
  [
    '紫茎禾芷鲜菜',
    '500克/袋',
    '鲜菜',
    '分拣包装',
    '清晨采收，两小时内预冷，茎脆叶嫩。采自白鹭镇标准化基地，全程冷链配送，收到后冷藏可保鲜五天，清炒、凉拌都合适。',
  ],
  ['禾芷脆茎酱菜', '300克/瓶', '酱菜', '腌制', '老坛慢腌三十天，咸香爽口，佐粥拌面皆宜。'],
  ['禾芷干菜', '1000克/箱', '干菜', '低温烘干', '低温烘干保留菜香，炖肉前温水泡二十分钟即可。'],
  ['禾芷面条', '800克/把', '面制品', '制面', '以鲜禾芷汁和面，色泽淡紫，煮后不糊汤。'],
]

/**
 * Odd indexes get a PDF as inspection report and even ones a picture, so both sorts of attachment
 * occur.
 */
const product = (id: number, subjectId: string, type: string, index: number): Report => {
  const [productName, specifications, category, processingType, productIntroduction] = pick(products, index)
  return {
    id: String(id),
    subjectId,
    type,
    productName,
    specifications,
    category,
    processingType,
    productIntroduction,
    qualityInspectionReport:
      index % 2
        ? pdf(`质量检验报告，产品名称：${productName}，检验结论：合格`)
        : picture('document', `inspection-${id}`, '检验报告'),
  }
}

/**
 * The order counts, because the lines below pick rows by position: plots are 0 to 13, years 14 to
 * 17 and products 18 to 21.
 */
const produceReports: Report[] = [
  ...rows(14, plot),
  ...rows(4, (index) => year(8201 + index, '2001', 'manage', index)),
  ...rows(4, (index) => product(8301 + index, '2001', 'product', index)),
]

// The code of a crop that is no longer offered, and a year that is kept as a number.
roughen(produceReports[4], { varietyCode: 'ZW099' })
// Row 15 is the second yearly report, which already held this year as text. Only the type of the
// value changes.
roughen(produceReports[15], { year: lastYear - 1 })

/**
 * Products start one further along, which leaves out the fresh vegetable and gives the processor
 * the three processed goods.
 */
const processReports: Report[] = [
  ...rows(3, (index) => year(8401 + index, '2004', 'processManage', index)),
  ...rows(3, (index) => product(8501 + index, '2004', 'processProduct', index + 1)),
]

/** "YYYY-MM" so many months ago. */
export const monthBefore = (months: number) => monthsLater(dateIn(0), -months).slice(0, 7)

/**
 * Five months back from last month, with 1, 2, 3, 1 and 2 entries. For index 2 and item 1 the
 * total is 11.6 + 4.8 + 6, so "22.4". An entry's id is the report's id followed by its place.
 */
const sales = (subjectId: string, first: number): (Row & FirmSellReport)[] =>
  rows(5, (index) => ({
    id: String(first + index),
    subjectId,
    month: monthBefore(index + 1),
    sellVOS: rows(1 + (index % 3), (item) => ({
      id: `${first + index}${item}`,
      productName: pick(products, index + item)[0],
      brand: pick(['鹤源', '梅溪老坛'], item),
      processingType: pick(products, index + item)[2],
      distributionChannel: pick(['商超', '电商', '批发市场'], item),
      sale: String(12 + index * 3 + item * 5),
      sellingPrice: (9.8 + item * 3).toFixed(1),
      totalSales: (11.6 + index * 2.4 + item * 6).toFixed(1),
    })),
  }))

/**
 * The first ids lie a hundred apart, so the five reports of each firm cannot clash.
 */
const produceSales = sales('2001', 8601)
const processSales = sales('2004', 8701)

const papers: (Row & LogisticsQualification)[] = [
  { id: '8801', qualityInspectionReport: picture('document', 'transport-1', '道路运输许可'), createTime: daysAgo(3) },
  { id: '8802', qualityInspectionReport: pdf('冷链运输资质证明，远舟冷链物流有限公司'), createTime: daysAgo(96) },
  { id: '8803', qualityInspectionReport: sampleVideo, createTime: daysAgo(210) },
].map((paper) => ({ ...paper, subjectId: '2003', type: 'logistics' }))

/** The reports are the enterprise's, whoever of its people files them. */
export const ofSubject = (_: unknown, { me }: Call) => ({ subjectId: me.enterpriseId })

export const mine = { mine: true }

/**
 * Takes the sample once and returns the handler for each request. Entries are numbered first, so
 * none is stored without an id; a report without `sellVOS` would fail there.
 */
const saveSales = (sample: typeof produceSales) => (report: FirmSellReport, call: Call) =>
  save(sample, ofSubject)({ ...report, sellVOS: numbered(report.sellVOS) }, call)

/**
 * Production and processing have separate paths over separate arrays. Adding passes `ofSubject`
 * and editing does not. Sales have no edit path: both of theirs go through `saveSales`.
 */
export const firmReports: Area = {
  'GET enterprise/report/list': page(produceReports, mine),
  'POST enterprise/report/add': add(produceReports, ofSubject),
  'PUT enterprise/report/editProduction': edit(produceReports),
  'GET enterprise/report/productionList': page(processReports, mine),
  'POST enterprise/report/productionAdd': add(processReports, ofSubject),
  'PUT enterprise/report/productionEdit': edit(processReports),

  'POST enterprise/report/getSellList': page(produceSales, mine),
  'POST enterprise/report/sellAdd': saveSales(produceSales),
  'POST enterprise/report/productionSellList': page(processSales, mine),
  'POST enterprise/report/prcessAdd': saveSales(processSales),

  'GET enterprise/report/logisticsList': page(papers, mine),
  'POST enterprise/report/logisticsAdd': add(papers, ofSubject),
  'PUT enterprise/report/logisticsEdit': edit(papers),
}
