/*
 * Builds what records of field work share: blank values, fields for time and place with their
 * checks, the list, the detail rows and the request that saves. A kind of work spreads these into
 * its own description and adds what is particular to it. `workList` leaves `addUrl` out, so the
 * caller has to supply it.
 */
import { type ListDescription, type FormRow, use, textRows } from '@/components/describe'
import TimeField from '@/components/choose/time-field.vue'
import type { Check } from '@/components/form/checks'
import { $http } from '@/utils/http'
import { type ProduceRecord, type ProduceType, suyuanApi } from '../../api'
import { placeNames, recordFormMixin, timed } from '../../recordFormMixin'

// Work on one greenhouse: what fertilising, spraying, weeding, watering and harvesting have in common.

type Work = Pick<ProduceRecord, 'handleDate' | 'baseId' | 'greenhouseId'>

/**
 * One object for all forms: spread it into a new one, never change it.
 */
export const newWork = { handleDate: '', baseId: '', greenhouseId: '' }

/**
 * Relies on `placeFields` giving the base first and the greenhouse second. `onGreenhouse` replaces
 * any `onChange` the greenhouse field brought along, even when it is left out.
 */
export function workFields(timeTitle: string, onGreenhouse?: () => unknown): FormRow<Work>[] {
  const [base, greenhouse] = recordFormMixin().placeFields()
  return [
    { title: timeTitle, prop: 'handleDate', control: use(TimeField) },
    base,
    { ...greenhouse, onChange: onGreenhouse },
  ]
}

export const workChecks: Check<Work>[] = [
  timed('handleDate'),
  ['baseId', '基地不能为空'],
  ['greenhouseId', '大棚不能为空'],
]

export const saveWork = (record: object) => $http.post(suyuanApi.produceAdd, { ...record })

/** The list of one kind; `details` says what was used or gained. */
export function workList(
  type: ProduceType,
  title: string,
  details?: (record: ProduceRecord) => string[],
): Omit<ListDescription<ProduceRecord>, 'addUrl'> {
  // The list asks only for records of this `type` and this `subjectId`.
  const { subjectId, placeFields } = recordFormMixin()
  return {
    url: suyuanApi.produceList,
    queryParam: { type, subjectId },
    filters: placeFields(),
    card: (record) => ({
      id: record.id,
      time: record.handleDate,
      title,
      place: placeNames(record),
      details: details?.(record),
    }),
  }
}

export const workRows = (timeTitle: string, work: Partial<ProduceRecord>) =>
  textRows({
    [timeTitle]: work.handleDate,
    生产基地: work.baseId_dictText,
    生产大棚: work.greenhouseId_dictText,
  })
