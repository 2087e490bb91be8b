/*
 * Turns the trace-code endpoints into handlers over the rows of traceCodes, the state they share.
 * Issuing adds codes to those rows, filling a run writes goods, batch and base into codes that are
 * already there, and a scan reads them back. The scan endpoint finds a code by its sign, while
 * traceResult finds it by its id. Handlers from batchWork and supervision are spread in first, so
 * a path written here wins over the same path there.
 */
import { isDeepStrictEqual } from 'node:util'
import type { suyuanApi } from '@/uni_modules/app-suyuan/api'
import { type Area, type Call, Refusal } from '../../call'
import { enterprises } from '../../data/producers'
import { inDictionary } from '../../dictionaries'
import { add, nameIn, page } from '../../operations'
import { newId } from '../../store'
import { mineUnlessNamed, mySubject } from '../../subject'
import { timeText } from '../../time'
import { bases, goods, placeOf, produceRecords, steps } from '../records/trace'
import { batchWork } from './batchWork'
import { codeIssuances, isBlank, largestIssue, resultAddress, type TraceCode, traceCodes } from './codes'
import { traceResult } from './result'
import { recallBatch, samplePage } from './samples'
import { supervision } from './supervision'

interface Application extends Pick<TraceCode, 'subjectId' | 'goodsId' | 'batchId' | 'baseId'> {
  sendCount: string
}

/** The codes of an application are bound to its goods from the start. */
function issue({ goodsId, batchId, baseId, ...input }: Application, call: Call) {
  const subjectId = mySubject(call, input.subjectId).id
  const sendCount = Number(input.sendCount)
  // Number turns an empty string into 0 and other text into NaN, so both are refused here along
  // with fractions such as 2.5.
  if (!Number.isInteger(sendCount) || sendCount < 1 || sendCount > largestIssue) {
    throw new Refusal(`申请数量应在1到${largestIssue}之间`)
  }
  const bound = { subjectId, goodsId, batchId, baseId }
  const record = add(codeIssuances, () => {
    // Sorts count from 1 within one application: a sendCount of 3 gives 1, 2 and 3. fillRun later
    // selects codes by these positions.
    const codes = Array.from({ length: sendCount }, (_, index) => {
      const id = newId()
      return { id, sign: `HZ${id}`, number: '', sort: index + 1, ...bound }
    })
    // New codes go to the front in their own order; samplePage relies on this to show the latest
    // first.
    call.rows(traceCodes).unshift(...codes)
    return { sendCount, handleDate: timeText() }
  })
  // What add returned is itself a handler; it is called at once with the bound fields as its
  // input.
  return record(bound, call)
}

interface Run extends Pick<TraceCode, 'subjectId' | 'goodsId' | 'batchId'> {
  number?: string
  startSort: number
  endSort: number
  /** The id of the base. */
  address: string
}

function fillRun({ startSort, endSort, subjectId, address, number = '', goodsId, batchId }: Run, call: Call) {
  mySubject(call, subjectId)
  // Both ends count, so 1 to 5 takes the sorts 1, 2, 3, 4 and 5. Sorts without a code are passed
  // over, and a start beyond the end matches nothing.
  const run = call
    .rows(traceCodes)
    .filter((code) => code.number === number && code.sort >= Number(startSort) && code.sort <= Number(endSort))
  // An empty run has to stop here, because every is true for no elements and the request would
  // succeed without binding a code.
  if (!run.length) throw new Refusal('未找到该系列的空白码')
  // The same values serve for the comparison and for the writing: a code passes if it is blank or
  // if laying them over it changes nothing.
  const bound = { subjectId, goodsId, batchId, baseId: address }
  // Whoever misses the answer assigns the same codes again.
  if (!run.every((code) => isBlank(code) || isDeepStrictEqual({ ...code, ...bound }, code)))
    throw new Refusal('所选范围内有已赋码的二维码')
  // Runs only after the whole range has passed, so a refused request leaves no code half assigned.
  // The rows are changed in place.
  run.forEach((code) => Object.assign(code, bound))
}

export default {
  ...batchWork,
  ...supervision,

  'GET source/cxSourceSend-api/list': mineUnlessNamed(
    page(codeIssuances, {
      names: { baseId: nameIn(bases), goodsId: nameIn(goods, 'title') },
      // Without a greenhouseId each row passes; otherwise the greenhouse is looked up through the
      // batch of the row.
      where: ({ batchId }, { greenhouseId }, { rows }) =>
        !greenhouseId || placeOf(rows(produceRecords), batchId).greenhouseId === greenhouseId,
      others: ['greenhouseId'],
    }),
  ),
  'GET source/cxSourceSend-api/sendCode': issue,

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
  'POST source/cxSourceCode-api/goodAdd': add(goods, ({ subjectId }, call) => ({
    subjectId: mySubject(call, subjectId).id,
    isProcess: '1',
    processStep: JSON.stringify(steps.fresh),
  })),
  'GET source/cxSourceGoods-api/sourceSubjectList': page(enterprises, {
    names: { bulkType: inDictionary('source_bulk_type') },
  }),

  'GET development/codes': samplePage,
  'POST development/codes': recallBatch,
} satisfies Area<typeof suyuanApi>
