import { type Area, Refusal, Told } from '../../call'
import { enterprises } from '../../data/producers'
import { add, find, list, page } from '../../operations'
import { timeText } from '../../time'
import { login, sendLoginCode } from '../account/login'
import { goods } from '../records/trace'
import { goodsClasses, savedWork, scannedGoods, workBatches, workRoutes, workSteps } from './batches'

const companyById: Area[string] = ({ id }: { id: string }, { rows }) => {
  const company = find(rows(enterprises), id)
  return {
    logoUrl: company.headPhoto,
    address: company.enterpriseAddress,
    showPhone: company.phone,
    synopsis: `<p>${company.briefIntroduction}</p>`,
  }
}

const advise = () => new Told('提交成功')

/** The older trace service: batches that go through steps of work. */
export const batchWork: Area = {
  'GET batch-api/page': page(workBatches),
  'POST batch-api/add': add(workBatches, ({ applyNum }: { applyNum: string }) => ({
    applyNum: Number(applyNum),
    currentWorkFlowId: workSteps[0].id,
    status: '0',
  })),
  'GET workFlow-api/getWorkList': () => workSteps.map(({ id, name }) => ({ id, name })),
  'GET work-api/getGoodsList': list(goodsClasses),
  'GET work-api/getWorkerInfo': (_, { person }) => person,
  'POST work-api/nl/login': login,
  'POST work-api/nl/sendSms': sendLoginCode,
  'GET work-api/getBatchInfo': (_, { rows }) => {
    const [{ id, goodsId, applyNum, createTime }] = rows(workBatches)
    const goodsName = find(rows(goodsClasses), goodsId).goodsClassName
    return { batchCode: id, goodsName, applyNum, createTime, workFlowList: workRoutes }
  },
  'GET work-api/workConf': ({ workFlowId, batchCode }: { workFlowId: string; batchCode: string }, { rows }) =>
    find(rows(workRoutes), workFlowId).steps.map((id) => ({
      ...find(rows(workSteps), id),
      workData: rows(savedWork).find((work) => work.batchCode === batchCode && work.workFlowId === id),
    })),
  'POST work-api/saveWorkData': (work: (typeof savedWork)[number], { rows }) => {
    if (!work.batchCode || !work.workFlowId) throw new Refusal('批次和工序不能为空')
    rows(savedWork).unshift({ ...work, createTime: timeText() })
  },

  'POST screen/source-api/scanCode': scannedGoods,
  'POST source-api/scanCode': scannedGoods,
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
