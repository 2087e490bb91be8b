/*
 * Handles an enterprise's growing, processing, sales and testing records, and the lists its forms
 * choose from. A harvest record doubles as a batch: processing and sales records name it by id and
 * take their base and greenhouse from it. Records store ids and codes, and the `names` options
 * supply the texts on reading. When adding, the enterprise is taken from the call through
 * `mySubject`.
 */
import type { ProduceRecord, suyuanApi, TracedSubject } from '@/uni_modules/app-suyuan/api'
import { type Area, type Call, Refusal, Told } from '../../call'
import { enterprises } from '../../data/producers'
import { inDictionary } from '../../dictionaries'
import { add, find, list, nameIn, type Naming, page } from '../../operations'
import { newId } from '../../store'
import { mineUnlessNamed, mySubject } from '../../subject'
import { materialApplications } from '../public-brand/materials'
import {
  bases,
  chainHash,
  flowRecords,
  goods,
  greenhouses,
  largestHarvest,
  lines,
  materials,
  placeOf,
  processRecords,
  produceRecords,
  testReports,
  warehouses,
} from './trace'

/**
 * The first parameter is ignored; it is there so that the function can be called in the form of an
 * `add` callback.
 */
const forMySubject = (_: unknown, call: Call) => ({ subjectId: mySubject(call).id })

const isHarvest = ({ type }: { type: string }) => type === 'pick'

/**
 * Goods carry their name in `title`, so the field has to be given.
 */
const goodsTitle = nameIn(goods, 'title')

/**
 * The name comes from the first order of that material, whichever enterprise made it. A material
 * nobody has ordered gives undefined.
 */
const issuedMaterial: Naming = (id, { rows }) =>
  rows(materialApplications).find(({ materialId }) => materialId === id)?.materialName

const placeNames = { baseId: nameIn(bases), greenhouseId: nameIn(greenhouses) }

/** What is made of a harvest comes from its place; of several, the first counts. */
const fromHarvest = ({ batchId }: { batchId?: string }, call: Call) => ({
  ...forMySubject(undefined, call),
  ...placeOf(call.rows(produceRecords), batchId),
})

/** The forms send a fertiliser's ratio as `proportion` and leave out the material's name. */
function usedMaterials({ expendList }: Partial<ProduceRecord>, { rows }: Call) {
  // `proportion` is taken out so that it is not stored under its old name, and `ratio` is added
  // only when it has a value. Without a list the result is undefined.
  return expendList?.map(({ proportion, ...used }: (typeof expendList)[number] & { proportion?: string }) => {
    const { name, firm } = find(rows(materials), used.materialId)
    // The order decides who wins: a `firm` sent by the form replaces the stored one, while the
    // material's name is always the stored one.
    return { firm, ...used, materialName: name, ...(proportion && { ratio: proportion }) }
  })
}

/**
 * Lists wrapped in `mineUnlessNamed` and those marked `mine` depend on who is calling; the
 * materials list is the same for all. Adding a sale also gives it a number, `LT` and the last ten
 * characters of a new id. A new test report starts at `0`, the state the review waits for.
 */
export default {
  'GET source/cxSourceBase-api/list': mineUnlessNamed(page(bases)),
  'GET source/cxSourceGreenhouse-api/list': mineUnlessNamed(page(greenhouses)),
  'GET source/cxSourceLine-api/list': mineUnlessNamed(page(lines)),
  'GET source/cxSourceFarmingMaterial-api/list': page(materials),
  /** One material for each maker. */
  'GET source/cxSourceFarmingMaterial-api/brandList': ({ type }: { type: string }, { rows }) => {
    // The type arrives as text from the address but is stored as the number 3 or 4, hence the
    // conversion.
    const ofType = rows(materials).filter((material) => String(material.type) === type)
    // A material stays only if it is the first of its maker, and one without a maker is dropped.
    return ofType.filter(({ firm }, place) => firm && place === ofType.findIndex((other) => other.firm === firm))
  },
  'GET source/cxSourceGoods-api/list': mineUnlessNamed(page(goods)),

  'GET source/cxSourceSubject-api/getMyInfo': (_, { me, rows }) =>
    me.enterpriseId ? find(rows(enterprises), me.enterpriseId) : undefined,
  'PUT source/cxSourceSubject-api/sign': ({ id, isSign, promiseType }: TracedSubject, call) => {
    // Only these two fields are copied, so nothing else in the sent enterprise is stored.
    Object.assign(mySubject(call, id), { isSign, promiseType })
  },

  'GET source/cxSourceApplyProductRecord-api/listMy': page(produceRecords, { mine: true, names: placeNames }),
  'POST source/cxSourceApplyProductRecord-api/add': add(produceRecords, (input, call) => ({
    ...forMySubject(input, call),
    expendList: usedMaterials(input, call),
    hash: chainHash(newId()),
  })),
  'GET source/cxSourceApplyProductRecord-api/getBatch': mineUnlessNamed(list(produceRecords, { where: isHarvest })),
  'GET source/cxSourceBatch-api/list': mineUnlessNamed(page(produceRecords, { where: isHarvest })),
  'POST source/cxSourceApplyProductRecord-api/checkPickNumber': ({ pick }: { pick: string }) => {
    // Written as "not above 0" because NaN fails each comparison: `abc` is refused here, whereas a
    // test for `<= 0` would let it through.
    if (!(Number(pick) > 0)) throw new Refusal('采收数量应为大于0的数字')
    // The limit itself is allowed: 3000 passes and 3001 is refused.
    if (Number(pick) > largestHarvest) throw new Refusal(`采收数量超过该大棚预计产量${largestHarvest}kg，请核对`)
  },

  'GET source/cxSourceProcessRecord-api/listMy': page(processRecords, {
    mine: true,
    names: { ...placeNames, lineId: nameIn(lines), goodsId: goodsTitle },
  }),
  'POST source/cxSourceProcessRecord-api/add': add(processRecords, fromHarvest),

  'GET source/cxSourceFlowRecord-api/listMy': page(flowRecords, {
    mine: true,
    names: {
      flowType: inDictionary('source_flow_type'),
      goodsId: goodsTitle,
      plantType: inDictionary('source_production_type'),
      pack: issuedMaterial,
      identifying: issuedMaterial,
      deliveryWay: inDictionary('source_delivery_way'),
      warehouse: nameIn(warehouses),
    },
  }),
  'POST source/cxSourceFlowRecord-api/add': add(flowRecords, (input, call) => ({
    ...fromHarvest(input, call),
    number: `LT${newId().slice(-10)}`,
  })),

  'GET source/cxSourceMonitor-api/list': mineUnlessNamed(
    page(testReports, {
      names: {
        productType: inDictionary('source_production_type'),
        goodsId: goodsTitle,
        status: inDictionary('source_monitor_status'),
      },
    }),
  ),
  'POST source/cxSourceMonitor-api/add': add(testReports, ({ subjectId }, call) => ({
    subjectId: mySubject(call, subjectId).id,
    status: '0',
  })),

  'POST source/cxSourceFeedback-api/add': () => new Told('提交成功'),
} satisfies Area<typeof suyuanApi>
