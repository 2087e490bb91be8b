/*
 * Describes the list, the form and the detail view for issuing trace codes to an enterprise. The
 * form asks for a base, a product and a number of codes, with a batch as an optional addition, and
 * lowers a number above LARGEST while it is being entered. Saving sends the form's values as the
 * parameters of a GET request.
 */
import { reactive } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import { detailOf, formOf, listOf, textRows, use } from '@/components/describe'
import { isFigure } from '@/components/form/figures'
import { $http } from '@/utils/http'
import { suyuanApi } from '../../../api'
import { recorded, recordFormMixin } from '../../../recordFormMixin'

/** How many codes one application may ask for. */
const LARGEST = 5000

export const issuing = {
  list() {
    const { subjectId, placeFields } = recordFormMixin()
    return listOf({
      url: suyuanApi.codeList,
      queryParam: { subjectId },
      filters: placeFields(),
      // A record without a batch or a count still gives a readable line: the batch becomes empty
      // and the count 0.
      card: ({ id, handleDate, batchId, sendCount }) => ({
        id,
        time: handleDate,
        title: '溯源码发放',
        details: [`${batchId ?? ''} ${sendCount ?? 0}个`],
      }),
      addUrl: './qrcodeAdd',
      detailUrl: './qrcodeDetail',
    })
  },

  form() {
    const { subjectId, getBaseAreaDics, getBatchList, productDics } = recordFormMixin()
    const bases = getBaseAreaDics()
    const batches = getBatchList()
    const goods = productDics()
    const form = reactive({ subjectId, baseId: '', batchId: '', goodsId: '', sendCount: '' })

    // An entry of 6000 becomes '5000', while 5000 itself stays. Text that isn't a figure,
    // including a half-typed one, is left for the form's checks.
    function limit() {
      if (isFigure(form.sendCount) && Number(form.sendCount) > LARGEST) form.sendCount = String(LARGEST)
    }

    return formOf({
      ...recorded,
      action: '发放',
      form,
      infoList: () => [
        { title: '所属基地', prop: 'baseId', control: use(PickField, { range: bases }) },
        { title: '流通批次', prop: 'batchId', control: use(PickField, { range: batches }) },
        { title: '产品名称', prop: 'goodsId', control: use(PickField, { range: goods }) },
        { title: '溯源码申请数量', prop: 'sendCount', inputmode: 'numeric', exact: true, onChange: limit },
      ],
      checks: [
        ['baseId', '基地不能为空'],
        ['goodsId', '产品名不能为空'],
        ['sendCount', '溯源码申请数量不能为空'],
      ],
      // The batch has no check, so batchId may be sent empty.
      save: () => $http.get(suyuanApi.sendCode, { ...form }),
    })
  },

  detail: () =>
    detailOf({
      url: suyuanApi.codeList,
      emptyText: '暂无数据...',
      // A count of 0 shows as empty here, unlike on the list's card, where a missing count shows
      // as 0.
      formConfig: ({ baseId_dictText, batchId, goodsId_dictText, sendCount }) =>
        textRows({
          所属基地: baseId_dictText,
          产品批次: batchId,
          产品名称: goodsId_dictText,
          溯源码申请数量: sendCount || '',
        }),
    }),
}
