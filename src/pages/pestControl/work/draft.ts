import type { AnyCheck } from '@/components/form/checks'
import { formatTime } from '@/utils/DateUtil'
import { textsOf } from '@/utils/object'
import { recordsIn } from '@/utils/recordsIn'
import { bch } from '../api'
import type { Drug, Farmland, HelpDrug, WorkRecord } from './records'
import { type DrugGroup, type DrugProp, formMedicine, levels, periodsOf, totalItems, weatherItems } from './template'

/** A pest found, with its grade as the user reads it. */
interface Finding {
  pestId: string
  level: string
  image: string[]
}

/** The n-th entry of each list belongs to the n-th active ingredient. */
export type Mixture = Record<DrugProp | 'image', string[]> & { name: string }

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

const now = (date = new Date()) =>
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

export type Draft = ReturnType<typeof newDraft>

/* ---- 折百量: the doses converted to the pure ingredients ---- */

export function zblCalculate({ content, amount }: Mixture) {
  if (!content.length || content.length !== amount.length) return { drugs: [], total: '' }
  const shares = content.map((share, n) => Number(share.replace(/%.*/, '')) * Number(amount[n]))
  const sum = shares.reduce((total, share) => total + share, 0)
  const percent = (share: number, text = String(share)) => (Number.isNaN(share) ? '' : `${text}%`)
  return { drugs: shares.map((share) => percent(share)), total: percent(sum, sum.toFixed(2)) }
}

/* ---- what each step refuses and sends ---- */

/** One picture for each ingredient; the last one takes those that are left. */
function pictureAt(image: string[], position: number, count: number) {
  return image.slice(position, position === count - 1 ? undefined : position + 1).join() || undefined
}

function detailOf(mixture: Mixture, { items }: DrugGroup) {
  // Pictures alone need an entry too.
  const length = mixture.drugId.length || Math.min(mixture.image.length, 1)
  return Array.from({ length }, (_, position) => ({
    recipeName: mixture.name,
    ...Object.fromEntries(items.map(({ prop }) => [prop, mixture[prop][position] ?? ''])),
    image: pictureAt(mixture.image, position, length),
  }))
}

/** Every ingredient needs its own entry in each of the other rows. */
function setp2FormDataCheck({ main, minor, dosageImage }: Draft) {
  const unequal = [main, minor].flatMap((mixture, position) =>
    Object.values(formMedicine)[position]!.items.filter(({ prop }) => mixture[prop].length !== mixture.drugId.length),
  )
  if (unequal[0]) return `${unequal[0].itemName}和农药有效成分不符`
  return dosageImage.length ? undefined : '请上传配药照片!'
}

const step1FormDataHandle = ({ farmlandStatus, riskDetail, growImage, ...draft }: Draft): Partial<WorkRecord> => ({
  farmlandStatus,
  riskDetail: riskDetail.map(({ pestId, level, image }) => ({
    pestId,
    level: levels.indexOf(level) + 1,
    image: image.join(),
  })),
  owner: draft.owner,
  ownerPhone: draft.ownerPhone,
  plantType: draft.plantType,
  town: draft.town,
  isMix: draft.isMix,
  growStage: draft.growStage,
  growStatus: draft.growStatus,
  growImage: growImage.join(),
})

function step2FormDataHandle({ main, minor, dosageImage }: Draft): Partial<WorkRecord> {
  const { drugs } = zblCalculate(main)
  return {
    drugDetail: detailOf(main, formMedicine.main).map((drug, n) => ({ ...drug, zbl: drugs[n] }) as Drug),
    helpDrugDetail: detailOf(minor, formMedicine.minor) as HelpDrug[],
    dosageImage: dosageImage.join(),
  }
}

const measured = [...weatherItems, ...totalItems].map(({ prop }) => prop)

const step3FormDataHandle = (draft: Draft): Partial<WorkRecord> => ({
  mapPoint: draft.mapPoint[0],
  uavTrack: draft.uavTrack.join(),
  workImage: draft.workImage.join(),
  workTime: draft.workTime,
  ...Object.fromEntries(measured.map((prop) => [prop, draft[prop]])),
})

interface Step {
  title: string
  path: string
  /** A record has this once the step was completed. */
  result: keyof WorkRecord
  checks?: readonly AnyCheck[]
  formCheck?: (draft: Draft) => string | undefined
  body: (draft: Draft) => Partial<WorkRecord>
}

export const steps: Step[] = [
  {
    title: '步骤一',
    path: bch.commit1,
    result: 'growStage',
    checks: [
      ['farmlandStatus', '请输入农田信息'],
      ['riskDetail', '请输入病虫害信息'],
    ],
    body: step1FormDataHandle,
  },
  {
    title: '步骤二',
    path: bch.commit2,
    result: 'dosageImage',
    formCheck: setp2FormDataCheck,
    body: step2FormDataHandle,
  },
  {
    title: '步骤三',
    path: bch.commit3,
    result: 'userTime',
    checks: [
      ['userTime', '总工作时间不能为空'],
      ['workArea', '总面积不能为空'],
      ['water', '总用水量不能为空'],
    ],
    body: step3FormDataHandle,
  },
]

/* ---- a stored record, taken up again ---- */

/** Where it was left; a complete one begins with the first step. */
export const stepLeft = (record: WorkRecord) =>
  Math.max(
    0,
    steps.findIndex(({ result }) => !record[result]),
  )

function mixtureOf(details: (Drug | HelpDrug)[] | undefined, { items }: DrugGroup, unnamed: string) {
  const mixture = newMixture()
  for (const detail of recordsIn(details)) {
    mixture.name = String(detail.recipeName || unnamed)
    const entries = items.map(({ prop }) => [prop, String(Reflect.get(detail, prop) ?? '')] as const)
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
    isMix: Number(record.isMix) ? 1 : 0,
    growStage: record.growStage || periodsOf(plantType)[0]!,
    growStatus: record.growStatus || '良好',
    growImage: textsOf(record.growImage),
    riskDetail: recordsIn(riskDetail).map(({ pestId, level, image }) => ({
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
