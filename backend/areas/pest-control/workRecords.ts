/*
 * Builds the sample jobs and the ratings on them. Each entry of `jobs` gives the age and the
 * number of finished steps, and `stepsOf` adds just the fields of those steps. Jobs, farms and
 * pictures are matched by the same index throughout. Ratings are derived from the finished
 * records, so the records must be built first.
 */
import type { Rating, WorkRecord } from '@/pages/pestControl/work/records'
import { pick, rows } from '../../data/sample'
import { picture } from '../../pictures/address'
import { daysAgo } from '../../time'
import { holders } from './holders'
import { pictureKind } from './pests'

/**
 * Adds what the server keeps beside the form's fields; `createBy` decides whose unfinished job it
 * is.
 */
export type StoredWork = WorkRecord & { createBy: string; status: string }
type StoredRating = Rating & { id: string; workId: string; /** 1 the farmer's, 2 the worker's */ source: number }

export const organisation = '澄溪市禾安植保专业合作社'

/** The last household has had no job yet. */
const served = holders.slice(0, -1)

/** How each crop looks. */
const grown: Record<string, string> = { 紫茎禾芷: 'sprout', 柑橘: 'field', 茶叶: 'tea', 蔬菜: 'vegetable' }

/** What is found on each crop. */
const found: Record<string, string[]> = {
  紫茎禾芷: ['二化螟', '霜霉病', '蚜虫'],
  柑橘: ['蚜虫', '白粉病', '斜纹夜蛾'],
  茶叶: ['蚜虫', '斜纹夜蛾', '白粉病'],
  蔬菜: ['小菜蛾', '霜霉病', '蚜虫'],
}

/** How long ago the jobs were begun, and how many of their steps are done; the newest ones are under way. */
const jobs = [
  [0, 0],
  [0, 1],
  [1, 2],
  [1, 3],
  [2, 3],
  [3, 3],
  [5, 3],
  [6, 3],
  ...rows(16, (index) => [8 + index * 4, 3]),
]

/**
 * Gives the fields of the first `done` steps. `jobs` is read again inside for the date, so `index`
 * must be the job's own position there.
 */
function stepsOf(index: number, done: number): Partial<WorkRecord> {
  // Must be the same pick as for the record itself, or crop, address and area would belong to
  // another farm.
  const holder = pick(served, index)
  const farm = {
    isMix: index % 2,
    farmlandStatus: [{ address: '', area: holder.totalArea, farmland: holder.address, village: holder.address }],
    growStage: '生长期',
    growStatus: pick(['良好', '一般', '差'], index),
    growImage: rows(index % 3, (n) => picture(grown[holder.plantType_dictText], `grow-${index}-${n}`, '长势')).join(),
    riskDetail: rows((index % 3) + 1, (n) => {
      // The crop's name is the key into `found` and `grown`, so a crop added to the holders needs
      // an entry in both.
      const pestId = pick(found[holder.plantType_dictText], index + n)
      // One picture per job, on its first finding. The level beside it runs from 1 to 5: index 4
      // gives 5, then 1.
      const image = n ? '' : picture(pictureKind(pestId), `found-${index}`, pestId)
      return { pestId, level: ((index + n) % 5) + 1, image }
    }),
  }
  // Both ingredients, with their amounts, match the first sample recipe. Odd indexes get an
  // auxiliary agent as well, even ones an empty list.
  const drug = {
    drugDetail: [
      { recipeName: '配方1', drugId: '氯虫苯甲酰胺', shape: '悬浮剂', content: '20.00', spec: '毫升', pack: '瓶' },
      { recipeName: '配方1', drugId: '井冈霉素', shape: '水剂', content: '20.00', spec: '毫升', pack: '瓶' },
    ].map((ingredient, n) => ({
      ...ingredient,
      dosage: 10 + n * 2,
      amount: n ? 60 : 10,
      zbl: n ? '1200%' : '200%',
      image: picture('bottle', `drug-${index}-${n}`, ingredient.drugId),
    })),
    helpDrugDetail: index % 2 ? [{ recipeName: '配方1', drugId: '飞防沉降剂', content: '13.00' }] : [],
    dosageImage: picture('bottle', `dose-${index}`, '配药'),
  }
  const area = holder.totalArea
  // The totals follow from the area: 24 gives 2.0 hours and 29 of water. Index 0 and every third
  // one after it also carry a subsidy, 96 for that area; the others lack the field. Wind reaches 4
  // at index 3, which makes the detail view show its warning.
  const job = {
    mapPoint: index % 4 ? picture('field', `area-${index}`, '作业区域') : '',
    uavTrack: picture('drone', `track-${index}`, '飞行轨迹'),
    workImage: picture('drone', `work-${index}`, '作业现场'),
    workTime: daysAgo(jobs[index][0], '10:12:30'),
    temp: String(18 + (index % 9)),
    rain: '0',
    wind: String((index % 4) + 1),
    userTime: (area / 12).toFixed(1),
    workArea: String(area),
    water: String(Math.round(area * 1.2)),
    ...(index % 3 === 0 && { subsidy: area * 4 }),
  }
  // The order is farm, drugs, job. Since `userTime` and `workTime` come with the third, a record
  // with fewer steps counts as unfinished; with 0 steps nothing is added.
  return Object.assign({}, ...[farm, drug, job].slice(0, done)) as Partial<WorkRecord>
}

/**
 * The ids lie far above what a number holds exactly, where neighbours would round to the same
 * value; BigInt keeps them distinct until they become text.
 */
export const workRecords: StoredWork[] = jobs.map(([days, done], index) => {
  const holder = pick(served, index)
  // The commissioning details are there from the start, and the finished steps are spread over
  // them last.
  return {
    id: String(1910270000000004900n + BigInt(index)),
    createBy: '108',
    status: '4',
    createTime: daysAgo(days, '08:05:00'),
    updateTime: daysAgo(days, '11:20:00'),
    org: organisation,
    principal: '赵一鸣',
    phone: '13900000008',
    owner: holder.owner,
    ownerPhone: holder.phone,
    plantType: holder.plantType_dictText,
    address: holder.address,
    cost: String(15 + (index % 4)),
    perventCode: holder.id,
    town: holder.town,
    ...stepsOf(index, done),
  }
})

/**
 * Keyed by source. The first three jobs have no `workTime` and get no rating. Index 4 is rated by
 * the farmer, 3 by the worker, and 6 by both; the source appended to the job's id keeps those two
 * ids apart.
 */
const texts = {
  1: ['准时到田，喷得很均匀，讲解也耐心。', '防效不错，就是来得晚了一点。', '虫口明显下降，下次还找他们。'],
  2: ['田块平整，提前清了障碍物，配合很好。', '付款及时，沟通顺畅。'],
}

/** Every second finished job is rated by the farmer, every third one by the worker. */
export const ratings: StoredRating[] = workRecords.flatMap(({ id, workTime }, index) =>
  ([1, 2] as const)
    .filter((source) => workTime && index % (source + 1) === 0)
    .map((source) => ({
      id: `${id}${source}`,
      workId: id,
      source,
      comment: pick(texts[source], index),
      manner: 5 - (index % 3) / 2,
      result: 4 + (index % 2) / 2,
      workpieceRatio: 4.5,
    })),
)
