/*
 * Keeps the state behind the form for working on a batch. `getBatchInfo` loads the batch and its
 * routes, choosing a route makes `openRoute` load the steps, and the chosen step determines the
 * fields shown. Input is kept per step id, so switching between steps of a route loses nothing.
 * `save` stamps each field, then posts the step with its values.
 */
import { computed, reactive, ref } from 'vue'
import {
  type FlowItem,
  type ScannedBatch,
  shop,
  type WorkFlowStep,
  type WorkStep,
  type WorkValue,
} from '@/api/modules/traceBatches'
import PickField from '@/components/choose/pick-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import { choicesOf, type FormRow, use } from '@/components/describe'
import { fromJson } from '@/platform/address'
import { $http } from '@/utils/http'
import { textsOf } from '@/utils/object'
import { recordsIn } from '@/utils/recordsIn'
import { getHashCode } from './timeStamps'

/** By the ids of a step's fields. */
type Values = Record<string, string>

/**
 * `load` is handed to the picker so that it can fetch the choices itself; the steps need none, as
 * they arrive with the route.
 */
const pickOf = (rows: WorkFlowStep[], load?: () => Promise<void>) =>
  use(PickField, { range: { list: rows.map(({ id, name }) => ({ value: id, text: name })), load } })

/** How a field is filled in goes by its type; some only show their name. */
function rowOf({ id: prop, name: title, type, value }: FlowItem): FormRow<Values> {
  // For a choice field `value` carries the options, not an answer. Without options the row falls
  // back to showing its name.
  const options = textsOf(value)
  switch (String(type)) {
    case '1':
      return options.length
        ? { title, prop, control: use(PickField, { range: choicesOf(...options) }) }
        : { title, value: '' }
    case '3':
      return { title, prop, placeholder: '请输入' }
    case '4':
      return { title, prop, control: use(TimeField, { kind: 'day' }) }
    case '5':
      return { title, prop, placeholder: '请输入', inputmode: 'decimal' }
    default:
      return { title, value: '' }
  }
}

/** What a step begins with when it has been worked on before; fields may share a name. */
function savedValues({ workData, flowItemList }: WorkStep) {
  // Saved values are matched by field id first and by name second, so work saved under other ids
  // still finds its field. Where several fields share the name, the first takes the value. Blank
  // values are left out.
  const values: Values = {}
  for (const { id, name, value } of recordsIn(fromJson<WorkValue[]>(workData?.workData))) {
    const named = recordsIn(flowItemList).filter((field) => field.name === name)
    const field = named.find((field) => field.id === id) ?? named[0]
    const text = String(value ?? '')
    if (field && text) values[field.id] = text
  }
  return values
}

/** The work on a batch: one of its process routes, the steps still to do there, and the fields of one step. */
export function batchWork(sourceCode: string | undefined) {
  const batch = ref<Partial<ScannedBatch>>({})
  const chosen = reactive({ route: '', step: '' })
  // Not the whole route: `openRoute` leaves out the steps before the one to resume.
  const steps = ref<WorkStep[]>([])
  const companyId = ref<string>()
  /** What has been entered here, by step. */
  const entered = reactive<Record<string, Values>>({})

  const routes = computed(() => recordsIn(batch.value.workFlowList))
  const step = computed(() => steps.value.find(({ id }) => id === chosen.step))
  // Fields of type 2 are neither shown nor saved, as both `rows` and `save` start from this list.
  const fields = computed(() => recordsIn(step.value?.flowItemList).filter(({ type }) => String(type) !== '2'))

  async function getBatchInfo() {
    batch.value = (await $http.get(shop.getBatchInfo, { sourceCode })).result ?? {}
    // A reload may have come before the steps of the chosen route.
    if (chosen.route && !steps.value.length) await openRoute()
  }

  // Opens the chosen route at the last step with saved work, or at its first step if there is
  // none. Needs the batch code, so the batch has to be loaded before.
  async function openRoute() {
    // Remembered across the request: if the user picks another route meanwhile, the late answer is
    // dropped below instead of replacing the newer steps.
    const { route } = chosen
    const question = { workFlowId: route, batchCode: batch.value.batchCode }
    const all = recordsIn((await $http.get(shop.workConf, question)).result)
    if (route !== chosen.route) return
    const worked = all.findLast(({ workData }) => workData)
    const next = worked ?? all[0]
    // Cuts at the first step of that name, not at the step itself. For A, B, B, C with work in the
    // second B, the list is B, B, C and the second B is chosen. A route without steps leaves an
    // empty list and a blank choice.
    steps.value = all.slice(all.findIndex(({ name }) => name === next?.name))
    chosen.step = next?.id ?? ''
    companyId.value = (all[routes.value.findIndex(({ id }) => id === route)] ?? next)?.companyId
    // Each step gets an object, even an empty one, because `save` reads `entered[id]` without a
    // check. Opening a route again replaces what was typed there.
    for (const step of all) entered[step.id] = step === worked ? savedValues(step) : {}
  }

  const choices = computed((): FormRow<typeof chosen>[] => [
    {
      title: '工艺路线',
      prop: 'route',
      control: pickOf(routes.value, getBatchInfo),
      onChange: openRoute,
    },
    ...(step.value ? [{ title: '当前工序', prop: 'step', control: pickOf(steps.value) } as const] : []),
  ])

  // Expects the currently chosen step: the fields come from `fields`, while the values are looked
  // up under the `id` passed in.
  async function save({ id, name }: WorkStep) {
    // `Promise.all` keeps the order of the fields, so `stamps[index]` belongs to the field at the
    // same index. A stamp may be empty, and saving goes on regardless.
    const stamps = await Promise.all(fields.value.map(() => getHashCode(id)))
    const workData = fields.value.map((field, index) => ({
      ...field,
      value: entered[id][field.id],
      hashCode: stamps[index],
    }))
    // `workData` travels as JSON text, the form in which `savedValues` parses it when the route is
    // opened again.
    const work = {
      batchCode: batch.value.batchCode,
      companyId: companyId.value,
      workData: JSON.stringify(workData),
      workTags: name,
      workFlowId: id,
    }
    await $http.post(shop.saveWorkData, work, null, { formData: true })
  }

  return {
    batch,
    getBatchInfo,
    chosen,
    steps,
    companyId,
    choices,
    step,
    entered,
    rows: computed(() => fields.value.map(rowOf)),
    save,
  }
}
