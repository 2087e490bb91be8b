/*
 * Defines the three steps of the work form: what each one checks, where it is sent and how the
 * draft becomes its part of the record. A step's `checks` run on the whole draft, and its `body`
 * then picks and converts the fields belonging to it. Parallel ingredient lists become one object
 * per ingredient again, and picture lists become joined text. `stepLeft` uses the `result` fields
 * to find where a stored record should be resumed.
 */
import type { Check } from '@/components/form/checks'
import { bch } from '../api'
import { type Draft, type Mixture, mixtureFault, zblCalculate } from './draft'
import { levels } from './pestLevels'
import type { Drug, HelpDrug, WorkRecord } from './records'
import { type DrugGroup, formMedicine, measured } from './template'

/** One picture for each ingredient; the last one takes those that are left. */
function pictureAt(image: string[], position: number, count: number) {
  // With 3 ingredients and 5 pictures, the first two get one each and the third gets the last
  // three. Without a picture the empty text becomes undefined.
  return image.slice(position, position === count - 1 ? undefined : position + 1).join() || undefined
}

/**
 * The number of `drugId` entries decides how many objects come out; longer lists would be cut off,
 * which is why the lengths are compared beforehand.
 */
function detailOf(mixture: Mixture, { items }: DrugGroup) {
  // Pictures alone need an entry too.
  const length = mixture.drugId.length || Math.min(mixture.image.length, 1)
  // With pictures alone this yields a single object with blank properties, which `mixtureOf` reads
  // back as pictures without an ingredient.
  return Array.from({ length }, (_, position) => ({
    recipeName: mixture.name,
    ...Object.fromEntries(items.map(({ prop }) => [prop, mixture[prop][position] ?? ''])),
    image: pictureAt(mixture.image, position, length),
  }))
}

/** Every ingredient needs its own entry in each of the other rows. */
function setp2FormDataCheck({ main, minor, dosageImage }: Draft) {
  // The mixtures are paired with their groups by position, so `main` has to stay before `minor`
  // here and in `formMedicine`.
  const unequal = [main, minor].flatMap((mixture, position) =>
    Object.values(formMedicine)[position].items.filter(({ prop }) => mixture[prop].length !== mixture.drugId.length),
  )
  if (unequal[0]) return `${unequal[0].itemName}和农药有效成分不符`
  // Comes after the length check, because it tests just the entries that exist. The auxiliary
  // group has no `exact` rows, so in practice the main drugs are what can fail.
  const fault = mixtureFault(main, formMedicine.main) ?? mixtureFault(minor, formMedicine.minor)
  return fault ?? (dosageImage.length ? undefined : '请上传配药照片!')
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

/**
 * `drugs` runs parallel to the main ingredients, so index `n` finds the converted dose of each.
 * For pictures alone it is empty and `zbl` stays undefined.
 */
function step2FormDataHandle({ main, minor, dosageImage }: Draft): Partial<WorkRecord> {
  const { drugs } = zblCalculate(main)
  return {
    drugDetail: detailOf(main, formMedicine.main).map((drug, n) => ({ ...drug, zbl: drugs[n] }) as Drug),
    helpDrugDetail: detailOf(minor, formMedicine.minor) as HelpDrug[],
    dosageImage: dosageImage.join(),
  }
}

const step3FormDataHandle = (draft: Draft): Partial<WorkRecord> => ({
  mapPoint: draft.mapPoint[0],
  uavTrack: draft.uavTrack.join(),
  workImage: draft.workImage.join(),
  workTime: draft.workTime,
  ...Object.fromEntries(measured.map((prop) => [prop, draft[prop]])),
})

/**
 * `result` should be a field that the step's own `body` sends, otherwise `stepLeft` would keep
 * returning to that step.
 */
interface Step {
  title: string
  path: string
  /** A record has this once the step was completed. */
  result: keyof WorkRecord
  checks: readonly Check<Draft>[]
  body: (draft: Draft) => Partial<WorkRecord>
}

/**
 * The order counts: `stepLeft` returns the index of the first step whose `result` is falsy. With
 * `growStage` set and `dosageImage` empty that is 1; with all three set, `findIndex` gives -1 and
 * the maximum makes it 0.
 */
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
    checks: [setp2FormDataCheck],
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

/** Where a stored record was left; a complete one begins with the first step. */
export const stepLeft = (record: WorkRecord) =>
  Math.max(
    0,
    steps.findIndex(({ result }) => !record[result]),
  )
