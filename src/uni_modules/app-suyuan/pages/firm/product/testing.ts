/*
 * Describes the list and the form of product test reports; there is no detail view. The list is
 * limited to the enterprise's subjectId, can be filtered by product and status, and shows the
 * status as a coloured badge. The form collects the report's data and its certificate and posts a
 * copy of them together with the same subjectId.
 */
import { reactive } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import { formOf, listOf, use } from '@/components/describe'
import { dictionary } from '@/mixins/dictMixin'
import { $http } from '@/utils/http'
import { suyuanApi } from '../../../api'
import { photos, recorded, recordFormMixin, timed } from '../../../recordFormMixin'

/** A status without a badge of its own counts as passed. */
const badges: Record<string, 'warning' | 'danger'> = { 待审核: 'warning', 未通过: 'danger' }

export const testing = {
  list() {
    const { subjectId, productDics } = recordFormMixin()
    return listOf({
      url: suyuanApi.productList,
      queryParam: { subjectId },
      filters: [
        { title: '产品名称', prop: 'goodsId', control: use(PickField, { range: productDics() }) },
        { title: '状态', prop: 'status', control: use(PickField, { range: dictionary('source_monitor_status') }) },
      ],
      // The badge's tone is looked up by the status text, not by its code: 待审核 gives 'warning',
      // 未通过 gives 'danger', and a text absent from badges falls back to 'success'. Rewording a
      // status on the back end would therefore change its colour.
      card: (report) => ({
        id: report.id,
        time: report.monitorTime,
        title: report.goodsId_dictText,
        details: [report.productType_dictText],
        badge: { text: report.status_dictText, tone: badges[report.status_dictText] ?? 'success' },
      }),
      addUrl: './productAdd',
      firstPageOnly: true,
    })
  },

  form() {
    const { subjectId, productDics } = recordFormMixin()
    // Types and products are created once per form; inside infoList each call would create new
    // choices.
    const types = dictionary('source_production_type')
    const goods = productDics()
    // subjectId has no row in infoList; it sits in the form only so that saving sends it along.
    const form = reactive({
      subjectId,
      productType: '',
      goodsId: '',
      fileName: '',
      reportNumber: '',
      monitorTime: '',
      image: '',
    })
    return formOf({
      ...recorded,
      form,
      infoList: () => [
        { title: '产品类型', prop: 'productType', control: use(PickField, { range: types }) },
        { title: '产品名称', prop: 'goodsId', control: use(PickField, { range: goods }) },
        { title: '检验时间', prop: 'monitorTime', control: use(TimeField) },
        { title: '检测文件名称', prop: 'fileName' },
        { title: '报告编号', prop: 'reportNumber' },
        { title: '检验证书', prop: 'image', control: photos() },
      ],
      checks: [
        ['productType', '产品类型不能为空'],
        ['goodsId', '产品不能为空'],
        timed('monitorTime'),
        ['fileName', '检测文件不能为空'],
        ['reportNumber', '报告编号不能为空'],
        ['image', '检测证书不能为空'],
      ],
      save: () => $http.post(suyuanApi.productAdd, { ...form }),
    })
  },
}
