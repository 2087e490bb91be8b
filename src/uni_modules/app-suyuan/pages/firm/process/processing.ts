/*
 * Describes the list, the form and the detail view of processing records. In the form the source
 * of the material decides whether a harvest batch is asked for, and the chosen product decides
 * which processing steps are offered. The chosen batch also sets an upper bound for the weight:
 * its harvest is looked up, and a watcher lowers a greater weight to what was harvested. Saving
 * sends a copy of the form in which the batch is kept only where it applies.
 */
import { computed, onMounted, reactive, ref, watch } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import { detailOf, findRecord, formOf, type FormRow, listOf, textRows, use } from '@/components/describe'
import VideoCover from '@/components/picture/video-cover.vue'
import { fromJson } from '@/platform/address'
import { hideKeyboard } from '@/platform/device'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { withUnit } from '@/utils/object'
import { ifAnswered } from '@/utils/reply'
import { suyuanApi } from '../../../api'
import { photos, placeNames, recorded, recordFormMixin, timed, video } from '../../../recordFormMixin'

/** The material comes from a harvest of the enterprise's own, or from elsewhere; sent as a text or a number. */
const OWN = 1
const BOUGHT = 2

export const processing = {
  list() {
    const { subjectId, placeFields } = recordFormMixin()
    return listOf({
      url: suyuanApi.processList,
      queryParam: { subjectId },
      filters: placeFields(),
      // A missing product text becomes empty, so the details never show the word 'undefined' for
      // it.
      card: (record) => ({
        id: record.id,
        time: record.processDate,
        title: '加工记录',
        place: placeNames(record),
        details: [`${record.goodsId_dictText ?? ''} ${withUnit(record.weight, 'kg')}`],
      }),
      addUrl: './processAdd',
      detailUrl: './processDetail',
      firstPageOnly: true,
    })
  },

  form() {
    const form = reactive({
      materialSource: '',
      processDate: '',
      batchId: '',
      lineId: '',
      goodsId: '',
      weight: '',
      cost: '',
      image: '',
      currentStep: '',
      pack: '',
      video: '',
    })
    const { getBatchList, lineDics, processMaterials, productDics } = recordFormMixin()
    // Kept outside infoList because the row comes and goes with the source; its choices stay the
    // same object when it returns.
    const batchField: FormRow<typeof form> = {
      title: '作业批次',
      prop: 'batchId',
      control: use(PickField, { range: getBatchList() }),
      onChange() {
        // The weight was entered against the former batch's harvest, so it is emptied before the
        // new limit is asked for.
        form.weight = ''
        return askHarvested()
      },
    }
    const lines = lineDics()
    const goods = productDics()
    const sources = processMaterials()

    // Until a source is chosen the batch counts as needed, so its row shows from the start and
    // goes only for another source. Number is needed because '1' and 1 both occur.
    const takesBatch = computed(() => !form.materialSource || Number(form.materialSource) === OWN)

    // The product carries its steps as JSON: '["清洗","切片"]' gives two choices whose value and text
    // are the same. With no product chosen, or with JSON that isn't an array, the list is empty.
    const steps = computed(() => {
      const names = fromJson<unknown>(goods.list.find(({ id }) => id === form.goodsId)?.processStep)
      return Array.isArray(names) ? names.map((name) => ({ value: String(name), text: String(name) })) : []
    })

    /** What the batch chosen last weighed at its harvest; without it nothing is too much. */
    const harvested = ref<string>()

    async function askHarvested(id = form.batchId) {
      // Clearing first keeps the former batch's limit from being applied to the new one while the
      // answer is awaited.
      harvested.value = undefined
      const harvest = await ifAnswered(findRecord(suyuanApi.produceList, id))
      // Answers can arrive out of order. If batch A is chosen and then B, a late answer for A no
      // longer matches form.batchId and is dropped.
      if (id === form.batchId) harvested.value = harvest?.pickDetail?.weight
    }
    // The batch may have come back with the form.
    onMounted(() => form.batchId && askHarvested())

    // The field has to show what was typed before it can show the correction.
    watch(
      [() => form.weight, () => takesBatch.value && harvested.value],
      ([weight, most]) => {
        // With a harvest of 80, a typed 120 becomes '80'; that change runs the watcher again, and
        // 80 > 80 is false, so it stops. A weight that isn't a number compares as false and is
        // left alone. The limit is watched too, so one that arrives after the typing still
        // applies.
        if (!most || !(Number(weight) > Number(most))) return
        form.weight = String(most)
        hideKeyboard()
        $toast.showToast('输入加工数量超过本作业批次采收数量！')
      },
      { flush: 'post' },
    )

    return formOf({
      ...recorded,
      form,
      infoList: () => [
        { title: '原料来源', prop: 'materialSource', control: use(PickField, { range: sources, listedBy: 'title' }) },
        { title: '加工日期', prop: 'processDate', control: use(TimeField) },
        ...(takesBatch.value ? [batchField] : []),
        { title: '生产线', prop: 'lineId', control: use(PickField, { range: lines }) },
        { title: '生产产品', prop: 'goodsId', control: use(PickField, { range: goods }) },
        {
          title: '加工工艺',
          prop: 'currentStep',
          control: use(PickField, { range: { list: steps.value }, disabled: !form.goodsId }),
        },
        { title: '加工数量（kg）', prop: 'weight', inputmode: 'decimal' },
        { title: '称重包装', prop: 'pack' },
        { title: '图片', prop: 'image', control: photos() },
        { title: '视频', prop: 'video', control: video },
        { title: '加工成本', prop: 'cost', inputmode: 'decimal' },
      ],
      checks: [
        ['materialSource', '原料来源不能为空'],
        timed('processDate'),
        ({ batchId }) => takesBatch.value && !batchId && '作业批次不能为空',
        ['lineId', '生产线不能为空'],
        ['goodsId', '产品不能为空'],
        ['currentStep', '加工工艺不能为空'],
        ['weight', '加工数量不能为空'],
        ['pack', '称重包装不能为空'],
        ['cost', '加工成本不能为空'],
      ],
      // The form keeps a batch chosen earlier even after the source changes, so that switching
      // back restores it; the empty text keeps it out of what is sent.
      save: () => $http.post(suyuanApi.processAdd, { ...form, batchId: takesBatch.value ? form.batchId : '' }),
    })
  },

  detail: () =>
    detailOf({
      url: suyuanApi.processList,
      // A source of 1 or '1' reads 自制原料 and any other filled one 外购原料, while an empty one stays
      // empty. The batch is left out only for BOUGHT, so a record without a source still shows it.
      formConfig: (record) => [
        ...textRows({
          原料来源: record.materialSource && (Number(record.materialSource) === OWN ? '自制原料' : '外购原料'),
          加工日期: record.processDate,
          ...(Number(record.materialSource) !== BOUGHT && { 作业批次: record.batchId }),
          生产线: record.lineId_dictText,
          生产产品: record.goodsId_dictText,
          加工工艺: record.currentStep,
          '加工数量（kg）': record.weight,
          称重包装: record.pack,
        }),
        { title: '图片', pictures: record.image },
        { title: '视频', control: use(VideoCover), value: record.video },
        ...textRows({ 加工成本: record.cost && `${record.cost}元` }),
      ],
    }),
}
