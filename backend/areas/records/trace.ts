/*
 * Builds the sample data for tracing produce: places, materials, goods, and the records of
 * growing, processing, selling and testing. It is computed from top to bottom as the module loads,
 * and the order matters: harvests come from bases and greenhouses, and processing and sales then
 * draw on the harvests. Rows are tied together by text ids, and `subjectId` tells whose they are.
 * A few rows are roughened afterwards with numbers and nulls where the others have text.
 */
import { createHash } from 'node:crypto'
import type {
  FarmingMaterial,
  FlowRecord,
  Goods,
  NamedPlace,
  ProcessRecord,
  ProduceRecord,
  ProduceType,
  TestReport,
} from '@/uni_modules/app-suyuan/api'
import { pick, roughen, rows } from '../../data/sample'
import { picture, sampleVideo } from '../../pictures/address'
import { daysAgo } from '../../time'

/** A record as it is kept: without the names that go beside its ids, but with its enterprise. */
export type Kept<T> = Omit<T, `${string}_dictText`> & { subjectId: string }

/**
 * Ids count up from `firstId`. The calls below start ten apart, so an enterprise can have at most
 * ten entries before its ids run into the next block.
 */
const named = (firstId: number, subjectId: string, names: string[]) =>
  names.map((name, index) => ({ id: String(firstId + index), name, subjectId }))

/**
 * An enterprise for which `produce` makes records needs an entry here and in `greenhouses`,
 * because an id is read from its share of each.
 */
export const bases: Kept<NamedPlace>[] = [
  ...named(4101, '2001', ['白鹭标准化基地', '云岭育苗基地', '下塘示范基地']),
  ...named(4111, '2004', ['梅溪加工原料基地']),
  ...named(4121, '2005', ['竹坞生态园', '方家坞果园']),
  ...named(4131, '2002', ['青禾直采基地']),
  ...named(4141, '2003', ['柳渡联营基地']),
  ...named(4151, '2006', ['石桥直采基地']),
]

/**
 * Two greenhouses of 2001 bear the same name, with ids 4201 and 4205, so a name does not identify
 * one.
 */
export const greenhouses: Kept<NamedPlace>[] = [
  ...named(4201, '2001', ['一号大棚', '二号大棚', '三号大棚', '四号连栋大棚', '一号大棚', '水培温室']),
  ...named(4211, '2004', ['原料一棚']),
  ...named(4221, '2005', ['番茄大棚', '黄瓜大棚', '叶菜大棚']),
  ...named(4231, '2002', ['直采一棚', '直采二棚']),
  ...named(4241, '2003', ['联营大棚']),
  ...named(4251, '2006', ['石桥一棚']),
]

/** What a greenhouse can give in one harvest, in kg. */
export const largestHarvest = 3000

/**
 * Also serves as a dictionary by id; the sales records refer to 5101 and 5102.
 */
export const warehouses = [
  ...named(5101, '2001', ['白鹭镇一号冷库', '白鹭镇二号冷库']),
  ...named(5111, '2004', ['梅溪成品仓']),
  ...named(5121, '2005', ['竹坞保鲜库']),
  ...named(5131, '2002', ['城北分拣仓', '青禾前置仓']),
  ...named(5141, '2003', ['柳渡低温中转库']),
  ...named(5151, '2006', ['石桥前置仓']),
]

export const lines: Kept<NamedPlace>[] = [
  ...named(4301, '2001', ['净菜分拣线', '真空包装线']),
  ...named(4311, '2004', ['酱菜一号线', '脱水蔬菜线', '成品包装线']),
  ...named(4321, '2005', ['果蔬分级线']),
  ...named(4331, '2002', ['礼盒分装线']),
  ...named(4341, '2003', ['预冷装箱线']),
  ...named(4351, '2006', ['石桥分装线']),
]

/**
 * Type 3 is a fertiliser and 4 a pesticide. There is no `subjectId`, as all enterprises choose
 * from the same list.
 */
const material = (id: number, type: 3 | 4, name: string, firm: string): FarmingMaterial => ({
  id: String(id),
  type,
  name,
  firm,
})

/**
 * The order of the pesticides matters: `damage` is matched to them by position, so a new one needs
 * its entry at the same place there.
 */
export const materials = [
  material(4401, 3, '有机菜籽饼肥', '澄溪绿野肥业有限公司'),
  material(4402, 3, '复合微生物菌肥', '云岚生物科技有限公司'),
  material(4403, 3, '水溶性高钾肥', '沧浦农资有限公司'),
  material(4404, 3, '腐熟羊粪', ''),
  material(4411, 4, '苦参碱水剂', '云岚生物科技有限公司'),
  material(4412, 4, '苏云金杆菌悬浮剂', '江澜植保有限公司'),
  material(4413, 4, '印楝素乳油', '沧浦农资有限公司'),
]

/**
 * The order is the order of work. Goods store a list as JSON text, and `processed` reads it back
 * to lay out the steps.
 */
export const steps = {
  fresh: ['分拣', '清洗', '沥干', '称重', '真空包装'],
  pickled: ['清洗', '盐渍', '切丝', '拌料', '灌装', '杀菌'],
  dried: ['清洗', '切段', '漂烫', '烘干', '筛选', '包装'],
}

/**
 * The texts for fresh goods, used unless `goodsItem` is given others.
 */
const freshness = {
  intro: '当日采收、当日分拣，冷链直达。',
  keeping: '建议0-4℃冷藏，七日内食用。',
}

const preserved = {
  intro: '新鲜原料当日加工，常温可存。',
  keeping: '阴凉干燥处保存，开封后冷藏并尽快食用。',
}

/**
 * `more` is spread last, so it can replace any field, including the steps. The original price is a
 * quarter above the price: `58.00` gives `72.50`. The code joins the ids, so 4601 of 2001 becomes
 * `6946010012001`.
 */
const goodsItem = (
  id: number,
  subjectId: string,
  title: string,
  price: string,
  kind: string,
  more: Partial<Goods> = {},
  { intro, keeping } = freshness,
): Goods => ({
  id: String(id),
  subjectId,
  title,
  suttle: '500g',
  originalPrice: (Number(price) * 1.25).toFixed(2),
  price,
  productType: '2',
  img: [1, 2, 3].map((n) => picture(kind, `${id}-${n}`)).join(),
  code: `69${id}001${subjectId}`,
  brand: '澄溪禾芷',
  scale: '每箱12盒',
  channel: '线上商城、社区门店',
  qualityStandard: 'NY/T 1055-2015 绿色食品',
  intro: `${title}，${intro}`,
  detail: `<p><strong>${title}</strong>产自澄溪核心产区，山泉灌溉，全程记录可查。</p><p><img src="${picture(kind, `${id}-detail`)}"></p><p>${keeping}</p>`,
  buyUrl: '',
  status: 'putaway',
  isProcess: '1',
  processStep: JSON.stringify(steps.fresh),
  ...more,
})

/**
 * `processed` uses the first two processable goods of 2001 and 2004, so each of these needs at
 * least two, and their order decides which appear. 4603 is marked as not processed and is passed
 * over.
 */
export const goods = [
  goodsItem(4601, '2001', '紫茎禾芷净菜', '12.80', 'sprout'),
  goodsItem(4602, '2001', '紫茎禾芷礼盒装', '58.00', 'sprout', {
    suttle: '2kg',
    buyUrl: 'https://shop.example.com/hezhi',
  }),
  goodsItem(4603, '2001', '禾芷嫩叶', '9.90', 'vegetable', { isProcess: '0', processStep: '' }),
  goodsItem(4604, '2001', '高山番茄', '8.60', 'tomato', { status: 'soldout' }),
  goodsItem(4611, '2004', '禾芷酱菜', '15.50', 'jar', { processStep: JSON.stringify(steps.pickled) }, preserved),
  goodsItem(4612, '2004', '脱水禾芷', '22.00', 'bag', { processStep: JSON.stringify(steps.dried) }, preserved),
  goodsItem(4621, '2005', '竹坞小番茄', '12.80', 'tomato', { brand: '竹坞方家' }),
  goodsItem(4622, '2005', '方家坞柠檬', '16.80', 'lemon', { brand: '竹坞方家' }),
  goodsItem(4631, '2002', '青禾禾芷鲜菜礼盒', '49.00', 'basket'),
  goodsItem(4632, '2002', '高山番茄', '9.80', 'tomato'),
  goodsItem(4641, '2003', '冷链直达禾芷', '13.60', 'truck'),
  goodsItem(4651, '2006', '石桥禾芷小包装', '7.90', 'basket'),
]

/** Names a record's place on the chain. */
export const chainHash = (id: string) => `0x${createHash('sha256').update(id).digest('hex')}`

/** Days since the newest record of each kind: what is harvested now was sprayed long before. */
const latest: Record<ProduceType, number> = { fertilizer: 16, drug: 11, weed: 13, water: 3, pick: 1 }

/** The records of one kind, the newest first, spread over the enterprise's bases and greenhouses. */
function produce(
  firstId: number,
  type: ProduceType,
  count: number,
  more: (index: number) => Partial<ProduceRecord>,
  subjectId = '2001',
): Kept<ProduceRecord>[] {
  const ownBases = bases.filter((base) => base.subjectId === subjectId)
  const ownGreenhouses = greenhouses.filter((greenhouse) => greenhouse.subjectId === subjectId)
  // Row 0 is the newest and has the highest id: eleven harvests from 6500 run from 6511, a day
  // old, down to 6501, 61 days old. Six days lie between rows. The minutes are 15 plus the index,
  // so they stay valid up to index 44. The hash is made from kind and number, so it is the same at
  // each start.
  return rows(count, (index) => ({
    id: String(firstId + count - index),
    subjectId,
    type,
    handleDate: daysAgo(index * 6 + latest[type], `0${7 + (index % 3)}:${15 + index}:00`),
    baseId: pick(ownBases, index).id,
    greenhouseId: pick(ownGreenhouses, index).id,
    hash: chainHash(`${type}${firstId + count - index}`),
    ...more(index),
  }))
}

/**
 * Describes one material used, with its name and maker copied into the record.
 */
const used = (type: 3 | 4, index: number) => {
  const { id, name, firm } = pick(
    materials.filter((material) => material.type === type),
    index,
  )
  const common = { materialId: id, materialName: name, firm, amount: String(12 + index * 3) }
  // A fertiliser has a mixing ratio; a pesticide has a batch and a waiting time instead. Pesticide
  // row 0 is 4411 with amount `12` and batch `2026101`.
  return type === 3
    ? { ...common, ratio: '1:200', image: picture('bag', id, name) }
    : { ...common, batch: `2026${String(101 + index)}`, rest: '7天', image: picture('bottle', id, name) }
}

/** What the pesticides in `materials` are for. */
const damage = [
  { diseaseName: '小菜蛾', symptom: '叶片出现孔洞' },
  { diseaseName: '蚜虫', symptom: '嫩叶卷曲发黄' },
  { diseaseName: '二化螟', symptom: '茎秆有蛀孔，心叶枯萎' },
]

/**
 * The heaviest of eleven harvests is 860 + 10 * 70 = 1560, well within `largestHarvest`.
 */
const harvest = (index: number) => ({
  pickDetail: { weight: String(860 + index * 70), videoUrl: sampleVideo, cost: String(420 + index * 35) },
})

/**
 * Grouped by kind, so the whole list is not in order of date; only each group runs from newest to
 * oldest. The first number of a group must leave room for its count: 6700 has 20 ids before 6720
 * begins.
 */
export const produceRecords = [
  ...produce(6100, 'fertilizer', 14, (index) => ({ expendList: rows((index % 2) + 1, (n) => used(3, index + n)) })),
  ...produce(6200, 'drug', 12, (index) => ({
    ...pick(damage, index),
    expendList: rows((index % 3 === 0 ? 1 : 0) + 1, (n) => used(4, index + n)),
  })),
  ...produce(6300, 'weed', 5, (index) => ({ image: picture('field', `weed-${index}`) })),
  ...produce(6400, 'water', 6, (index) => ({ image: picture('greenhouse', `water-${index}`) })),
  ...produce(6500, 'pick', 11, harvest),
  ...produce(6600, 'pick', 3, harvest, '2004'),
  ...produce(6700, 'pick', 4, harvest, '2005'),
  ...produce(6720, 'pick', 2, harvest, '2002'),
  ...produce(6730, 'pick', 2, harvest, '2003'),
]

// What the app itself saves gets such a long id.
const [, , , harvested] = produceRecords.filter(({ type }) => type === 'pick')
// This is the fourth harvest of 2001, which was 6508 until here. It has to happen before
// `flowRecords` is built, as that copies batch ids. The new id is beyond the integers a number
// holds exactly, so it must stay text.
roughen(harvested, { id: '1825067391240568833', greenhouseId: null, pickDetail: { weight: 1000, videoUrl: null } })

/**
 * Keeps the order of `produce`, so the first batch is the newest.
 */
export const batches = (subjectId: string) =>
  produceRecords.filter((record) => record.type === 'pick' && record.subjectId === subjectId)

/**
 * Both are optional because a record may have no known harvest.
 */
interface Place {
  baseId?: string
  greenhouseId?: string
}

/** Where the first of the batches was harvested. */
export function placeOf(records: Kept<ProduceRecord>[], batchId = ''): Place {
  // Several batches come as one text joined by commas: `6511,6510` gives the place of 6511. If no
  // harvest matches, both ids are undefined.
  const harvest = records.find(({ id }) => id === batchId.split(',')[0])
  return { baseId: harvest?.baseId, greenhouseId: harvest?.greenhouseId }
}

type KeptProcess = Kept<ProcessRecord> & Place

/**
 * `group` keeps the ids of the enterprises apart: group 0 has 6801 to 6804 and 6821 to 6824, group
 * 1 has 6811 to 6814 and 6831 to 6835. A group 2 would start at 6821 and collide with group 0.
 */
function processed(subjectId: string, group: number): KeptProcess[] {
  const processable = goods.filter((item) => item.subjectId === subjectId && item.isProcess === '1')
  const stepsOf = (item: Goods) => JSON.parse(item.processStep ?? '[]') as string[]
  const lately = rows(4, (index) => {
    // Alternates between the first two processable goods.
    const item = processable[index % 2]
    // The last of the four rows has no batch, so it counts as made from bought material, source
    // `2`, and has no base or greenhouse.
    const batchId = index === 3 ? '' : pick(batches(subjectId), index).id
    return {
      ...placeOf(produceRecords, batchId),
      id: String(6801 + group * 10 + index),
      subjectId,
      materialSource: batchId ? '1' : '2',
      processDate: daysAgo(index * 5 + 1, '14:20:00'),
      batchId,
      lineId: pick(
        lines.filter((line) => line.subjectId === subjectId),
        index,
      ).id,
      goodsId: item.id,
      weight: String(300 + index * 60),
      cost: String(180 + index * 25),
      image: picture('workshop', `process-${group}${index}`),
      currentStep: pick(stepsOf(item), index),
      pack: '每盒500克，真空封装',
      video: index % 2 ? '' : sampleVideo,
    }
  })
  /** The newest harvest went through all steps. */
  const others = stepsOf(processable[0]).slice(1)
  // `lately[0]` is the first step, at 14:20. Each later step copies its batch and goods and
  // follows on the same day from 15:10, eight minutes apart, so a chain of steps belongs to one
  // harvest.
  const onwards = others.map((currentStep, index) => ({
    ...lately[0],
    id: String(6821 + group * 10 + index),
    processDate: daysAgo(1, `15:${10 + index * 8}:00`),
    image: picture('workshop', `step-${group}${index}`),
    currentStep,
    video: '',
  }))
  // Reversed so that the last step comes first, in line with the newest-first order of the rows
  // after it.
  return [...onwards.reverse(), ...lately]
}

/**
 * `flatMap` passes the position as second argument, which becomes `group`: 0 for 2001 and 1 for
 * 2004.
 */
export const processRecords = ['2001', '2004'].flatMap(processed)

// Position 6 is the third of the `lately` rows of 2001, id 6803, after four later steps. Its
// weight of `420` becomes a number. Changing the number of fresh steps would make this hit another
// row.
roughen(processRecords[6], { materialSource: 1, weight: 420, pack: null, video: null })

const buyers = ['城北生鲜市场', '青禾优选仓配中心', '临岚市第一中学食堂', '望江社区门店']

export const flowRecords: (Kept<FlowRecord> & Place)[] = rows(11, (index) => {
  const harvests = batches('2001')
  // Even rows sell one harvest and odd rows two: row 1 takes the second and third. The eleven rows
  // match the eleven harvests of 2001; a twelfth would draw none.
  const drawn = harvests.slice(index, index + 1 + (index % 2)).map(({ id }) => id)
  // Sales lie four days apart and harvests six, so no sale comes before its harvest. Each third
  // row, from row 0, goes without package and label; the others name 8101 and 8201, whose names
  // are found through the material orders.
  return {
    ...placeOf(produceRecords, drawn[0]),
    id: String(6901 + index),
    subjectId: '2001',
    number: `LT2026${String(1200 - index)}`,
    flowTime: daysAgo(index * 4 + 1, '16:05:00'),
    flowType: String((index % 4) + 1),
    goodsId: pick(['4601', '4602', '4603'], index),
    plantType: '1',
    pack: index % 3 ? '8101' : '',
    packCount: index % 3 ? '120' : '',
    identifying: index % 3 ? '8201' : '',
    identifyingCount: index % 3 ? '120' : '',
    area: pick(['云岚省/澄溪市/鹤源区', '云岚省/临岚市/望江区', '江澜省/南澜市/清平区'], index),
    address: `${pick(['农批路', '学府路', '滨江大道'], index)}${index * 8 + 6}号`,
    batchId: drawn.join(),
    batchDetail: drawn.map((batchId, n) => ({
      batchId,
      sellWeight: String(120 + n * 40),
      flowPrice: String(980 + n * 260),
    })),
    deliveryWay: String((index % 4) + 1),
    warehouse: pick(['5101', '5102'], index),
    makeCargo: pick(buyers, index),
    photo: index % 2 ? picture('truck', index) : '',
  }
})

// Row 3, id 6904, gets a very long buyer, a count as a number and nulls, so readers of these
// records have to cope with all three.
roughen(flowRecords[3], {
  makeCargo: '云岚省临岚市望江区滨江农产品综合批发市场净菜配送服务有限责任公司',
  packCount: 120,
  warehouse: null,
  photo: null,
})

/**
 * The first report has status `0` and is open to review, which turns it into `1`. Report numbers
 * fall with the index, so the newest has the highest, 318.
 */
export const testReports: Kept<TestReport>[] = rows(12, (index) => ({
  id: String(7001 + index),
  subjectId: '2001',
  productType: String((index % 2) + 1),
  goodsId: pick(['4601', '4602'], index),
  fileName: '农药残留检测报告',
  reportNumber: `CX-JC-2026-${String(318 - index)}`,
  monitorTime: daysAgo(index * 12 + 2, '10:00:00'),
  image: picture('document', `report-${index}`, '检验报告'),
  status: pick(['0', '1', '1', '2'], index),
}))
