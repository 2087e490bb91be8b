/*
 * Serves batches that move through steps of work, and the pages shown when their codes are
 * scanned. A worker looks up a batch by its code, loads the fields of a route's steps with what
 * was last entered, and sends the work back to `saveWork`. That puts the newest record first in
 * `savedWork`, an order on which both the lookup of the latest entry and the scan result depend.
 * The batch itself holds the furthest step reached and whether it is finished.
 */
import { isDeepStrictEqual } from 'node:util'
import type { shop } from '@/api/modules/traceBatches'
import { type Area, type Call, Refusal, Told } from '../../call'
import { enterprises } from '../../data/producers'
import { add, find, list, page } from '../../operations'
import { asker } from '../../subject'
import { timeText } from '../../time'
import { login, sendLoginCode } from '../account/login'
import { goods } from '../records/trace'
import { goodsClasses, savedWork, scannedGoods, workBatches, workRoutes, workSteps } from './batches'

function companyById({ id }: { id: string }, { rows }: Call) {
  const company = find(rows(enterprises), id)
  return {
    logoUrl: company.headPhoto,
    address: company.enterpriseAddress,
    showPhone: company.phone,
    synopsis: `<p>${company.briefIntroduction}</p>`,
  }
}

interface Scan {
  sourceCode?: string
}

/** The codes of a batch begin with its id. */
function batchOf({ sourceCode = '' }: Scan, { rows }: Call) {
  // Whatever follows the id is ignored, so "P2026100400017" leads to batch P20261004. A missing
  // code becomes empty text, matches no batch and is refused.
  const batch = rows(workBatches).find(({ id }) => sourceCode.startsWith(id))
  if (!batch) throw new Refusal('未查询到该溯源码')
  return batch
}

/**
 * Text, like every batch status, since it is compared strictly.
 */
const FINISHED = '3'

/**
 * A finished batch gives status 0 and any other 1. Records are stored newest first, so reversing
 * the filtered copy shows the work in the order it was done.
 */
function scanCode(scan: Scan, call: Call) {
  const batch = batchOf(scan, call)
  const fromDatas = call
    .rows(savedWork)
    .filter(({ batchCode }) => batchCode === batch.id)
    .map((work) => ({ ...work, tagsCode: firstStamp(work) }))
    .reverse()
  return {
    ...scannedGoods(),
    sourceCodeStatus: batch.status === FINISHED ? 0 : 1,
    farmDataRecords: [{ fromDatas }],
  }
}

/**
 * The first field with a stamp speaks for the whole record; without one the result is undefined.
 */
const firstStamp = ({ workData }: { workData: string }) =>
  (JSON.parse(workData) as { hashCode?: string }[]).find(({ hashCode }) => hashCode)?.hashCode

/**
 * An unknown step gives -1 and therefore never moves a batch forward.
 */
const placeOf = (step: string) => workSteps.findIndex(({ id }) => id === step)

/** What was entered; its stamps are new with every try. */
const valuesOf = ({ workData }: { workData: string }) =>
  (JSON.parse(workData) as { id: string; value?: string }[]).map(({ id, value }) => [id, value])

/** Work that is corrected leaves its batch where it is; the last step finishes it. */
function saveWork(work: (typeof savedWork)[number], { me, rows }: Call) {
  // Sending the same values again for a step is dropped if the same user made its latest record;
  // stamps are left out of that comparison. Anything else is added in front, and older records
  // stay. With a batch at 7713, work for 7712 is stored but the batch stays put, while work for
  // 7714 moves it on and finishes it.
  const batch = find(rows(workBatches), work.batchCode)
  if (!work.workFlowId) throw new Refusal('工序不能为空')
  const last = rows(savedWork).find((one) => one.batchCode === batch.id && one.workFlowId === work.workFlowId)
  if (last?.createBy === me.id && isDeepStrictEqual(valuesOf(last), valuesOf(work))) return
  const createTime = timeText()
  rows(savedWork).unshift({ ...work, createTime, createBy: me.id })
  if (placeOf(work.workFlowId) > placeOf(batch.currentWorkFlowId)) batch.currentWorkFlowId = work.workFlowId
  if (work.workFlowId === workSteps.at(-1)!.id) Object.assign(batch, { status: FINISHED, lateWorkTime: createTime })
}

/**
 * Only confirms: the text sent is not stored.
 */
const advise = () => new Told('提交成功')

/** The older trace service: batches that go through steps of work. */
export const batchWork: Area<typeof shop> = {
  'GET batch-api/page': page(workBatches),
  'POST batch-api/add': add(workBatches, ({ applyNum }: { applyNum: string }) => ({
    applyNum: Number(applyNum),
    currentWorkFlowId: workSteps[0].id,
    status: '0',
  })),
  'GET workFlow-api/getWorkList': () => workSteps.map(({ id, name }) => ({ id, name })),
  'GET work-api/getGoodsList': list(goodsClasses),
  'GET work-api/getWorkerInfo': (_, call) => asker(call),
  'POST work-api/nl/login': login,
  'POST work-api/nl/sendSms': sendLoginCode,
  'GET work-api/getBatchInfo': (scan: Scan, call) => {
    // The batch's id goes out as `batchCode`, the name under which later requests send it back.
    // All routes are offered, and a goods class that is not found leaves the name empty.
    const { id, goodsId, applyNum, createTime } = batchOf(scan, call)
    const goodsName = call.rows(goodsClasses).find((item) => item.id === goodsId)?.goodsClassName ?? ''
    return { batchCode: id, goodsName, applyNum, createTime, workFlowList: workRoutes }
  },
  'GET work-api/workConf': ({ workFlowId, batchCode }: { workFlowId: string; batchCode: string }, { rows }) =>
    find(rows(workRoutes), workFlowId).steps.map((id) => ({
      ...find(rows(workSteps), id),
      workData: rows(savedWork).find((work) => work.batchCode === batchCode && work.workFlowId === id),
    })),
  'POST work-api/saveWorkData': saveWork,

  'POST screen/source-api/scanCode': scanCode,
  'POST source-api/scanCode': scanCode,
  'POST screen/source-api/addAdvise': advise,
  'POST source-api/addAdvise': advise,
  'GET source-api/getUserScanRecord': () => scannedGoods().records,
  'GET source-api/getCompanyById': companyById,
  'GET screen/source-api/getCompanyById': companyById,
  'GET source-api/getGoodsById': () => scannedGoods().goods,
  'GET source-api/goodsList': ({ companyId }: { companyId: string }, { rows }) =>
    rows(goods)
      .filter(({ subjectId }) => subjectId === companyId)
      .map(({ id, title, price, originalPrice, img }) => ({
        id,
        goodsTitle: title,
        currentPrice: price,
        primePrice: originalPrice,
        goodsPhotos: img.split(',').map((photoUrl) => ({ photoUrl })),
      })),
}
