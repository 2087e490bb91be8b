import { type Area, type Call, Refusal } from '../../call'
import { enterprises } from '../../data/producers'
import { inDictionary } from '../../dictionaries'
import { add, find, nameIn, page } from '../../operations'
import { picture } from '../../pictures/address'
import { mySubject } from '../../subject'
import { timeText } from '../../time'
import { bases, chainHash, flowRecords, goods, processRecords, produceRecords, testReports } from '../records/trace'
import { batchWork } from './batchWork'
import { codeIssuances, largestIssue, traceCodes, type TraceCode } from './codes'
import { enforcements } from './events'
import { supervision } from './supervision'

const isBlank = (code: TraceCode) => !code.subjectId

/** The public address at which a filled code shows its result. */
function resultAddress({ id }: TraceCode, { request }: Call) {
  const host = request.headers?.host ?? 'localhost'
  return `http://${host}/#/uni_modules/app-suyuan/pages/tabPage/index?code=${id}`
}

interface Run extends Pick<TraceCode, 'subjectId' | 'goodsId' | 'batchId' | 'number'> {
  startSort: number
  endSort: number
  /** The id of the base. */
  address: string
}

function fillRun({ startSort, endSort, subjectId, address, number, goodsId, batchId }: Run, call: Call) {
  mySubject(call, subjectId)
  const run = call
    .rows(traceCodes)
    .filter((code) => code.number === number && code.sort >= Number(startSort) && code.sort <= Number(endSort))
  if (!run.length) throw new Refusal('未找到该系列的空白码')
  if (!run.every(isBlank)) throw new Refusal('所选范围内有已赋码的二维码')
  run.forEach((code) => Object.assign(code, { subjectId, goodsId, batchId, baseId: address }))
}

/** Everything that a consumer is told about the goods behind a code. */
function traceResult({ code: id }: { code: string }, call: Call) {
  const code = call.rows(traceCodes).find((code) => code.id === id)
  if (!code) throw new Refusal('未查询到该溯源码')
  if (isBlank(code)) throw new Refusal('该溯源码尚未赋码')
  const { subjectId = '', goodsId, batchId = '', color, recallTime } = code
  const item = call.rows(goods).find((item) => item.id === goodsId)
  const harvest = call.rows(produceRecords).find((record) => record.id === batchId)
  const ofSubject = (row: { subjectId: string }) => row.subjectId === subjectId
  return {
    type: 'ZJHZ',
    brand: {
      logo: picture('emblem', 'brand', '禾芷'),
      name: '紫茎禾芷区域公用品牌',
      authTime: '2026-01-01',
      expirtTime: '2028-12-31',
    },
    color,
    recallTime,
    sourceCode: { ...code, fillQrCodeUrl: resultAddress(code, call) },
    goodsImage: item?.img.split(',')[0],
    goodsName: item?.title,
    price: item?.price,
    originalPrice: item?.originalPrice,
    productType: item && inDictionary('source_production_type')(item.productType, call),
    suttle: item?.suttle,
    spec: '每箱12盒',
    qualityStandard: item?.qualityStandard,
    issueTime: harvest?.handleDate.slice(0, 10),
    subjectInfo: find(call.rows(enterprises), subjectId),
    seed: { name: '紫茎一号', type: '自育种苗', age: 2, buySource: '云岭育苗基地' },
    executeList: call
      .rows(enforcements)
      .filter(ofSubject)
      .map((record) => ({
        ...record,
        executeType: inDictionary('source_execute_type')(record.executeType, call),
        block: `18652${record.id}`,
        blockHash: chainHash(record.id),
      })),
    monitorReport: call
      .rows(testReports)
      .filter((report) => report.goodsId === goodsId && report.status === '1')
      .map((report) => ({ ...report, brand: item?.title, unit: '澄溪市农产品质量检测中心' })),
    productRecordList: call
      .rows(produceRecords)
      .filter((record) => record.id === batchId || (ofSubject(record) && record.type !== 'pick'))
      .filter(({ greenhouseId }) => !harvest || greenhouseId === harvest.greenhouseId),
    processList: call.rows(processRecords).filter((record) => record.goodsId === goodsId),
    flowRecordList: call.rows(flowRecords).filter((record) => record.batchId.split(',').includes(batchId)),
    goodsList: call.rows(goods).filter(ofSubject),
  }
}

export default {
  ...batchWork,
  ...supervision,

  'GET source/cxSourceSend-api/list': page(codeIssuances, {
    names: { baseId: nameIn(bases), goodsId: nameIn(goods, 'title') },
  }),
  'GET source/cxSourceSend-api/sendCode': (input: { subjectId: string; sendCount: string }, call) => {
    mySubject(call, input.subjectId)
    const sendCount = Number(input.sendCount)
    if (!(sendCount >= 1 && sendCount <= largestIssue)) throw new Refusal(`申请数量应在1到${largestIssue}之间`)
    return add(codeIssuances, () => ({ sendCount, handleDate: timeText() }))(input, call)
  },

  'GET source/cxSourceCode-api/scanQRCodeResult': ({ sign }: { sign: string }, call) => {
    const code = call.rows(traceCodes).find((code) => code.sign === sign)
    if (!code) throw new Refusal('无效的溯源码')
    return {
      isBlank: isBlank(code),
      sort: code.sort,
      fillQrCodeUrl: isBlank(code) ? '' : resultAddress(code, call),
    }
  },
  'GET source/cxSourceCode-api/getScanResult': traceResult,
  'POST source/cxSourceCode-api/fillQRCode': fillRun,
  'POST source/cxSourceCode-api/goodAdd': (input: { subjectId: string }, call) => {
    mySubject(call, input.subjectId)
    return add(goods)(input, call)
  },
  'GET source/cxSourceGoods-api/sourceSubjectList': page(enterprises, {
    names: { bulkType: inDictionary('source_bulk_type') },
  }),
} satisfies Area
