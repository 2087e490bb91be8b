/*
 * Describes harvests as a list, an entry form and a detail page, on top of the parts shared with
 * other field work. While the form is filled in, a change of greenhouse or weight asks the server
 * about the amount and shows its answer beside the weight. The form keeps its values flat; saving
 * gathers those of the harvest into `pickDetail`, from which the list and the detail page read
 * them.
 */
import { onMounted, reactive, ref } from 'vue'
import { detailOf, formOf, textRows, use } from '@/components/describe'
import VideoCover from '@/components/picture/video-cover.vue'
import { $http } from '@/utils/http'
import { withUnit } from '@/utils/object'
import { suyuanApi } from '../../../api'
import { recorded, video } from '../../../recordFormMixin'
import { newWork, saveWork, workChecks, workFields, workList, workRows } from '../fieldWork'

export const harvesting = {
  list: () => ({
    ...workList('pick', '采收记录', ({ pickDetail }) => [withUnit(pickDetail?.weight, 'kg')].filter(Boolean)),
    addUrl: './gatherAdd',
    detailUrl: './gatherDetail',
    firstPageOnly: true,
  }),

  form() {
    const form = reactive({ ...newWork, weight: '', videoUrl: '', cost: '' })
    // `checkWeight` can be passed before it is declared, as function declarations are hoisted; it
    // touches `notice` only when it runs, which is later.
    const fields = workFields('采收日期', checkWeight)
    const notice = ref('')

    /** Asks whether the greenhouse can have given so much; the answer is advice and stops nothing. */
    async function checkWeight() {
      // Keeps the values that are asked about, for comparison once the answer is there.
      const { greenhouseId, weight: pick } = form
      if (!greenhouseId || !pick) return
      // The field is often left for the button, whose tap the loading mask would take.
      const quietly = { formData: true, showLoading: false, showError: false, rawData: true }
      const { success, message } = await $http.post(suyuanApi.checkPickNumber, { greenhouseId, pick }, null, quietly)
      // The form may have changed in the meantime: if 50 became 60 while the request ran, the
      // answer for 50 is dropped. Otherwise a late reply could overwrite the notice for the newer
      // weight.
      if (greenhouseId === form.greenhouseId && pick === form.weight) notice.value = success ? '' : message
    }
    // The harvest may have come back with the form.
    onMounted(checkWeight)

    return formOf({
      ...recorded,
      form,
      infoList: () => [
        ...fields,
        {
          title: '采收数量(kg)',
          prop: 'weight',
          inputmode: 'decimal',
          notice: notice.value,
          onChange: checkWeight,
        },
        { title: '采收视频', prop: 'videoUrl', control: video },
        { title: '采收成本', prop: 'cost', inputmode: 'decimal' },
      ],
      checks: [...workChecks, ['weight', '采收数量不能为空'], ['videoUrl', '视频未上传'], ['cost', '采收成本不能为空']],
      // `work` is what remains after the three values are taken out: date, base and greenhouse,
      // which stay at the top level beside `type`.
      save() {
        const { weight, videoUrl, cost, ...work } = form
        return saveWork({ type: 'pick', ...work, pickDetail: { weight, videoUrl, cost } })
      },
    })
  },

  detail: () =>
    detailOf({
      url: suyuanApi.produceList,
      // A record without `pickDetail` still gets all its rows, only without values in those of the
      // harvest.
      formConfig: ({ pickDetail, ...work }) => [
        ...workRows('采收日期', work),
        ...textRows({ 采收数量: pickDetail?.weight }),
        { title: '采收视频', control: use(VideoCover), value: pickDetail?.videoUrl },
        ...textRows({ 采收成本: pickDetail?.cost }),
      ],
    }),
}
