/*
 * Builds the answer that a consumer gets for a code. It finds the code by id, refuses unknown and
 * blank ones, and then follows the code's subject, goods and batch into the other tables. Small
 * helpers work out the brand, the recall mark and the field work. Nothing is written; each call
 * reads the present rows, so a new recall or record shows at the next scan.
 */
import type { ProduceRecord, TraceResult } from '@/uni_modules/app-suyuan/api'
import { type Call, Refusal } from '../../call'
import { enterprises } from '../../data/producers'
import { inDictionary } from '../../dictionaries'
import { find } from '../../operations'
import { brands } from '../public-brand/brands'
import { grantOf } from '../public-brand/grants'
import { chainHash, flowRecords, goods, type Kept, processRecords, produceRecords, testReports } from '../records/trace'
import { isBlank, resultAddress, type TraceCode, traceCodes } from './codes'
import { enforcements, recalls } from './events'

/**
 * The first entry of brands is taken as the regional one, so the order of that list matters.
 */
const [regionalBrand] = brands

/** Consumers see the regional brand once the enterprise may use it. */
function brandOf(subjectId: string | undefined, call: Call) {
  const grant = grantOf(subjectId, regionalBrand.id, call)
  if (!grant) return undefined
  // The default lets the slice below work for a grant without an end; the first ten characters of
  // a time text are its day.
  const { logo, createTime, expirtTime = '' } = grant
  return { logo, name: regionalBrand.name, authTime: createTime.slice(0, 10), expirtTime: expirtTime.slice(0, 10) }
}

/** A recall of the harvest marks all its codes: red while it runs, amber afterwards. */
function markOf({ batchId, color, recallTime }: TraceCode, call: Call) {
  const ofBatch = call.rows(recalls).filter((recall) => recall.batchId === batchId)
  // A running recall wins over others of the batch. If none runs, the first row counts, which is
  // the newest among those that recallBatch put in front.
  const recall = ofBatch.find(({ status }) => status === 1) ?? ofBatch[0]
  // Without a recall the code keeps its own color and time.
  return recall ? { color: recall.status === 1 ? 1 : 2, recallTime: recall.recallTime } : { color, recallTime }
}

/** Whoever spread something photographed what he used. */
const withPicture = ({ image, expendList = [], ...record }: Kept<ProduceRecord>) => ({
  ...record,
  expendList,
  image: image ?? expendList.find(({ image }) => image)?.image,
})

/** The harvest, and what was done in its greenhouse until then. */
function fieldWork(batchId: string | undefined, call: Call) {
  const records = call.rows(produceRecords)
  const harvest = records.find(({ id }) => id === batchId)
  if (!harvest) return []
  // Days are compared, not times, so work done later on the day of the harvest still counts. Rows
  // of type 'pick' are left out, which keeps other harvests of the greenhouse away; the one in
  // question is added below.
  const before = records.filter(
    (record) =>
      record.type !== 'pick' &&
      record.greenhouseId === harvest.greenhouseId &&
      record.handleDate.slice(0, 10) <= harvest.handleDate.slice(0, 10),
  )
  // Sorted by the full time text, so the harvest isn't last if something was recorded later that
  // day.
  return [...before, harvest].sort((a, b) => a.handleDate.localeCompare(b.handleDate))
}

/** Everything that a consumer is told about the goods behind a code. */
export function traceResult({ code: id }: { code: string }, call: Call) {
  const code = call.rows(traceCodes).find((code) => code.id === id)
  if (!code) throw new Refusal('未查询到该溯源码')
  if (isBlank(code)) throw new Refusal('该溯源码尚未赋码')
  // The batch may be empty. The process and flow lists test it first, since splitting an empty
  // text gives one empty entry, which an empty batch would match.
  const { subjectId, goodsId, batchId } = code
  const ofSubject = (row: { subjectId: string }) => row.subjectId === subjectId
  const item = call.rows(goods).find((item) => item.id === goodsId)
  // Used twice: for the list itself and for issueTime, the day of its last record. As no record is
  // from a later day than the harvest, that is the harvest day; an empty list leaves it undefined.
  const productRecordList = fieldWork(batchId, call)
  // Goods that are missing or have no brand count as 'ZJHZ'; 'OTHER' needs a brand that differs
  // from the regional one. Fields taken from missing goods stay undefined instead of failing. Test
  // reports are listed only with status '1'. A flow record may name several batches with commas,
  // so it is split before comparing: 'A1,B2' contains B2 but not B.
  return {
    type: item?.brand && item.brand !== regionalBrand.name ? 'OTHER' : 'ZJHZ',
    brand: brandOf(subjectId, call),
    ...markOf(code, call),
    sourceCode: { id, fillQrCodeUrl: resultAddress(code, call) },
    goodsImage: item?.img.split(',')[0],
    goodsName: item?.title,
    price: item?.price,
    originalPrice: item?.originalPrice,
    productType: item && inDictionary('source_plant_model')(item.productType, call),
    suttle: item?.suttle,
    spec: item?.scale,
    qualityStandard: item?.qualityStandard,
    issueTime: productRecordList.at(-1)?.handleDate.slice(0, 10),
    subjectInfo: find(call.rows(enterprises), subjectId),
    seed: item?.title.includes('禾芷')
      ? { name: '紫茎一号', type: '自育种苗', age: 2, buySource: '云岭育苗基地' }
      : undefined,
    executeList: call
      .rows(enforcements)
      .filter(ofSubject)
      .map((record) => ({
        ...record,
        executeType: inDictionary('source_execute_type')(record.executeType, call) ?? '',
        block: `18652${record.id.slice(-4)}`,
        blockHash: chainHash(record.id),
      })),
    monitorReport: call
      .rows(testReports)
      .filter((report) => report.goodsId === goodsId && report.status === '1')
      .map((report) => ({ ...report, brand: item?.title, unit: '澄溪市农产品质量检测中心' })),
    productRecordList: productRecordList.map(withPicture),
    processList: call
      .rows(processRecords)
      .filter((record) => batchId && record.batchId === batchId)
      .sort((a, b) => a.processDate.localeCompare(b.processDate)),
    flowRecordList: call.rows(flowRecords).filter((record) => batchId && record.batchId.split(',').includes(batchId)),
    goodsList: call.rows(goods).filter(ofSubject),
  } satisfies TraceResult
}
