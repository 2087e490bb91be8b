/*
 * Holds the sample data of the step-by-step trace service: goods classes, steps, routes, batches
 * and the work already saved. Routes and batches refer to steps by id, and the saved work is made
 * by laying the values in `worked` over the fields of each step. It belongs to the fourth batch,
 * whose status, step and dates agree with it. `scannedGoods` builds the goods page anew for each
 * call.
 */
import type { GoodsClass, WorkBatch, WorkFlowStep } from '@/api/modules/traceBatches'
import { enterprises } from '../../data/producers'
import { pick, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { dateIn, daysAgo } from '../../time'
import { chainHash, goods } from '../records/trace'

export const goodsClasses: GoodsClass[] = [
  { id: '7701', goodsClassName: '禾芷鲜菜' },
  { id: '7702', goodsClassName: '禾芷酱菜' },
  { id: '7703', goodsClassName: '脱水禾芷' },
]

/** The steps of a process route; a field's type says how it is filled in. */
const field = (id: string, type: string, name: string, value = '') => ({ id, type, name, value })

/**
 * The order is the order of progress: a batch moves forward by a step's place here, and the last
 * step finishes it. Where a field offers choices, its value lists them split by commas.
 */
export const workSteps = [
  {
    id: '7711',
    name: '采收',
    flowItemList: [field('1', '4', '采收日期'), field('2', '5', '采收重量（kg）'), field('3', '3', '负责人')],
  },
  {
    id: '7712',
    name: '清洗',
    flowItemList: [field('4', '1', '清洗方式', '流水清洗,气泡清洗'), field('5', '3', '操作人')],
  },
  {
    id: '7713',
    name: '分级',
    flowItemList: [field('6', '1', '等级', '特级,一级,二级'), field('7', '2', '内部编号', 'N-01')],
  },
  { id: '7714', name: '包装', flowItemList: [field('8', '5', '包装数量'), field('9', '4', '包装日期')] },
].map((step) => ({ ...step, companyId: '2001' }))

/**
 * Each id must exist among the steps, because loading a route looks up every one. Both routes end
 * with 7714, so either can finish a batch.
 */
export const workRoutes: (WorkFlowStep & { steps: string[] })[] = [
  { id: '7721', name: '鲜菜流程', steps: ['7711', '7712', '7713', '7714'] },
  { id: '7722', name: '加工流程', steps: ['7712', '7714'] },
]

/**
 * Status and step both repeat every four batches, so index 3 has status "3", the last step and a
 * `lateWorkTime` 12 days ago, a day after its creation.
 */
export const workBatches: (WorkBatch & { id: string })[] = rows(9, (index) => ({
  id: `P2026${String(1001 + index)}`,
  name: `${pick(['白鹭', '云岭', '下塘'], index)}第${index + 1}批`,
  goodsId: pick(goodsClasses, index).id,
  applyNum: 200 + index * 50,
  createTime: daysAgo(index * 4 + 1),
  currentWorkFlowId: pick(workSteps, index).id,
  lateWorkTime: index % 4 === 3 ? daysAgo(index * 4) : '',
  status: String(index % 4),
}))

/**
 * One submission for one step. Correcting a step adds another record, so a batch may have several
 * for it.
 */
interface SavedWork {
  /**
   * The id of the batch.
   */
  batchCode: string
  /** The step. */
  workFlowId: string
  /**
   * The name of the step in the sample rows.
   */
  workTags: string
  /**
   * JSON text of an array of filled-in fields, each with its id, value and stamp.
   */
  workData: string
  createTime: string
  /**
   * Missing on the sample rows, so sending their values again is stored as new work.
   */
  createBy?: string
}

/**
 * One item per step, its values matched to the step's fields by position. Fewer are fine, as in
 * the third, which leaves out 内部编号; one too many would find no field and fail at load.
 */
const worked = [
  { time: daysAgo(13, '14:10:00'), values: [dateIn(-13), '680', '周禾生'] },
  { time: daysAgo(13, '16:05:00'), values: ['气泡清洗', '沈月'] },
  { time: daysAgo(13, '17:40:00'), values: ['特级'] },
  { time: daysAgo(12), values: ['350', dateIn(-12)] },
]

/** The finished batch has been worked on already. */
export const savedWork: SavedWork[] = workSteps
  .map(({ id, name, flowItemList }, index) => ({
    batchCode: workBatches[3].id,
    workFlowId: id,
    workTags: name,
    workData: JSON.stringify(
      worked[index].values.map((value, field) => ({
        ...flowItemList[field],
        value,
        hashCode: chainHash(id + flowItemList[field].id).slice(2),
      })),
    ),
    createTime: worked[index].time,
  }))
  .reverse()

/** Goods as the older scan shows them. */
export const scannedGoods = () => {
  // The first goods and the first enterprise stand for whatever was scanned. The first photo is
  // also the `url` and alone gets `photoType` "1".
  const [item] = goods
  const [company] = enterprises
  return {
    qrCodeBase64: '',
    goods: {
      id: 4601,
      companyId: company.id,
      companyName: company.enterpriseName,
      goodsCode: 'SP20220829-00002-921200998',
      goodsTitle: item.title,
      goodsDes: item.intro,
      goodsClassName: '蔬菜',
      goodsTypeName: '鲜菜',
      goodsTags: '新品',
      currentPrice: item.price,
      primePrice: item.originalPrice,
      status: '1',
      createTime: daysAgo(20),
      url: item.img.split(',')[0],
      shipin: picture('document', 'test', '检验报告'),
      hashCode: chainHash('4601').slice(2, 33).toUpperCase(),
      goodsPhotos: item.img
        .split(',')
        .map((photoUrl, index) => ({ id: index + 1, photoType: index ? '2' : '1', photoUrl })),
      goodsWorkRecords: [
        ['品种介绍', '<p>紫茎一号，茎秆紫红，口感脆嫩。</p>'],
        ['种植周期', '<p>育苗28天，定植后55天采收。</p>'],
        ['种植基地', '<p>白鹭镇标准化基地，海拔320米。</p>'],
      ].map(([name, content], index) => ({ id: index + 1, name, content, createTime: daysAgo(60 - index * 20) })),
    },
    records: rows(6, (index) => ({
      address: `云岚省澄溪市${pick(['鹤源区', '禾塘区', '梅溪县'], index)}`,
      createTime: daysAgo(index * 2),
      userName: '',
    })),
  }
}
