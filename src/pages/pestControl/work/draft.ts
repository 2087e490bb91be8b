/*
 * Holds what the work form edits and turns a stored record back into that shape. A stored record
 * keeps one object per ingredient, while a draft keeps one list per property, tied together by
 * position; `mixtureOf` makes that turn. The checks and the conversion to pure ingredients read
 * those parallel lists, so an entry added to or removed from one list has to be matched in the
 * others.
 */
import { isFigure } from '@/components/form/figures'
import { formatTime } from '@/utils/DateUtil'
import { textsOf } from '@/utils/object'
import { recordsIn } from '@/utils/recordsIn'
import { levels } from './pestLevels'
import type { Drug, Farmland, HelpDrug, WorkRecord } from './records'
import { type DrugGroup, type DrugProp, formMedicine, measured, periodsOf } from './template'

/** A pest found, with its grade as the user reads it. */
interface Finding {
  pestId: string
  level: string
  image: string[]
}

/** The n-th entry of each list belongs to the n-th active ingredient. */
export type Mixture = Record<DrugProp | 'image', string[]> & { name: string }

/**
 * Makes fresh lists at each call, since `main` and `minor` of one draft must not share arrays.
 */
const newMixture = (): Mixture => ({
  name: '配方1',
  drugId: [],
  shape: [],
  content: [],
  spec: [],
  pack: [],
  dosage: [],
  amount: [],
  image: [],
})

/**
 * `getMonth` counts from 0, hence the 1 added. Month and day get no leading zero: 5 March 2024
 * begins with "2024-3-5".
 */
export const now = (date = new Date()) =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-') + formatTime(date, ' {h}:{i}:{s}')

/** What the user has filled in of a work record so far. */
export const newDraft = () => ({
  owner: '',
  ownerPhone: '',
  plantType: '',
  town: '',
  farmlandStatus: [] as Farmland[],
  isMix: 1,
  growStage: '',
  growStatus: '良好',
  growImage: [] as string[],
  riskDetail: [] as Finding[],

  main: newMixture(),
  minor: newMixture(),
  dosageImage: [] as string[],

  mapPoint: [] as string[],
  uavTrack: [] as string[],
  workImage: [] as string[],
  workTime: now(),
  temp: '',
  rain: '',
  wind: '',
  userTime: '',
  workArea: '',
  water: '',
})

/**
 * Inferred from `newDraft`, so a field added there has to be supplied by `draftOf` too, which the
 * spread of a new draft does by default.
 */
export type Draft = ReturnType<typeof newDraft>

/** What a mixture is reckoned from has to be a number. */
export function mixtureFault(mixture: Mixture, { items }: DrugGroup) {
  // Looks at the `exact` rows alone and drops one closing "%", so "12.5%" is tested as "12.5". An
  // empty list passes; unequal lengths are caught in the step's own check.
  const wrong = items.find(
    ({ prop, exact }) => exact && !mixture[prop].every((entry) => isFigure(entry.replace(/%$/, ''))),
  )
  return wrong && `请输入正确的${wrong.itemName}`
}

/** 折百量: the doses converted to the pure ingredients. */
export function zblCalculate({ content, amount }: Mixture) {
  // While the user is still typing the lists can differ in length, and then no share can be paired
  // with its amount.
  if (!content.length || content.length !== amount.length) return { drugs: [], total: '' }
  // The products stay in percent: contents "20%" and "5" with amounts "100" and "60" give 2000 and
  // 300, shown as "2000%" and "300%" with the total "2300.00%". So 2000% stands for 20 units of
  // pure ingredient.
  const shares = content.map((share, n) => Number(share.replace(/%.*/, '')) * Number(amount[n]))
  const sum = shares.reduce((total, share) => total + share, 0)
  // An entry that is no number gives a blank text; it also makes the sum NaN, which blanks the
  // total.
  const percent = (share: number, text = String(share)) => (Number.isNaN(share) ? '' : `${text}%`)
  // The arrow around `percent` matters: passed straight to `map`, it would take the index as its
  // `text`.
  return { drugs: shares.map((share) => percent(share)), total: percent(sum, sum.toFixed(2)) }
}

/**
 * Turns the stored objects into parallel lists, the reverse of `detailOf` in the steps. With
 * several details the name of the last one stays.
 */
function mixtureOf(details: (Drug | HelpDrug)[] | undefined, { items }: DrugGroup, unnamed: string) {
  const mixture = newMixture()
  for (const detail of recordsIn(details)) {
    mixture.name = String(detail.recipeName || unnamed)
    const entries = items.map(({ prop }) => [prop, String(Reflect.get(detail, prop) ?? '')] as const)
    // One filled property is enough to push them all, blanks included, which keeps positions
    // aligned. A detail without any text adds no ingredient, yet its pictures are still taken over
    // below.
    if (entries.some(([, entry]) => entry)) for (const [prop, entry] of entries) mixture[prop].push(entry)
    mixture.image.push(...textsOf(detail.image))
  }
  return mixture
}

export function draftOf(record: WorkRecord): Draft {
  const { farmlandStatus, riskDetail, plantType } = record
  return {
    ...newDraft(),
    owner: record.owner,
    ownerPhone: record.ownerPhone,
    plantType,
    farmlandStatus: recordsIn(farmlandStatus),
    // Before the first step was saved nobody has answered it.
    isMix: record.growStage && !Number(record.isMix) ? 0 : 1,
    growStage: record.growStage || periodsOf(plantType)[0],
    growStatus: record.growStatus || '良好',
    growImage: textsOf(record.growImage),
    riskDetail: recordsIn(riskDetail).map(({ pestId = '', level, image }) => ({
      pestId,
      level: levels[level - 1] ?? '一级',
      image: textsOf(image),
    })),

    main: mixtureOf(record.drugDetail, formMedicine.main, '配方2'),
    minor: mixtureOf(record.helpDrugDetail, formMedicine.minor, '配方1'),
    dosageImage: textsOf(record.dosageImage),

    mapPoint: textsOf(record.mapPoint),
    uavTrack: textsOf(record.uavTrack),
    workImage: textsOf(record.workImage),
    workTime: record.workTime || record.updateTime,
    ...(Object.fromEntries(measured.map((prop) => [prop, record[prop] ?? ''])) as Pick<
      Draft,
      (typeof measured)[number]
    >),
  }
}
