/*
 * Builds the form for what a farmer sold between two days, and the card that shows such a report
 * as a table. A stored report is loaded into one reactive object, its sales are edited as rows,
 * and the whole is posted to a single path. The two dates watch each other: picking either one may
 * clear the end of the period.
 */
import { reactive } from 'vue'
import { askWhole, formOf, storedRecord } from '@/components/describe'
import { hasChinese, isWhole } from '@/components/form/checks'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { type FarmerBusinessReport, farmerReportApi, type FarmerSellItem } from '../api'
import type { ReportCard } from '../report-card.vue'
import { dayField, entryRows, reportForm, say } from '../reports'

/**
 * Each call makes a new object, so rows do not share their texts.
 */
const newSale = (): FarmerSellItem => blankTexts('id', 'velmoraType', 'distributionChannel', 'workType', 'salesVolume')

/** What a farmer sold in a period. */
export function salesForm() {
  const form = reactive<FarmerBusinessReport>({ id: '', startTime: '', endTime: '', manageProductVOS: [newSale()] })

  // Called for both dates, it compares what the form holds, not `picked`, so the form must already
  // have the new date. It is the end that gets cleared, even when the start was the one picked.
  function keepOrder(picked: string) {
    // The days are compared as texts, which needs a format that sorts in order of time. An empty
    // start sorts before any end, so picking the end first passes without a message.
    if (!picked || !form.endTime || form.startTime < form.endTime) return
    $toast.showError('截止时间不能早于开始时间')
    form.endTime = ''
  }

  // Both dates share this, so the order is checked whichever is picked last.
  const day = { control: dayField, onChange: keepOrder }

  return formOf({
    ...reportForm(),
    form,
    load: storedRecord(form, farmerReportApi.manageList, { whole: true }),
    // The rows are headed '数据' while there is one and '品种' from two on; the length is read at each
    // call, so the heading can follow as rows come and go.
    infoList: () => [
      { title: '开始时间', prop: 'startTime', ...day },
      { title: '截止时间', prop: 'endTime', ...day },
      entryRows<FarmerSellItem>(
        form.manageProductVOS,
        newSale,
        [
          { title: '禾芷产品类型', prop: 'velmoraType' },
          { title: '销售渠道', prop: 'distributionChannel' },
          { title: '加工类型', prop: 'workType' },
          { title: '销售量（公斤）', prop: 'salesVolume', inputmode: 'numeric' },
        ],
        form.manageProductVOS.length > 1 ? '品种' : '数据',
      ),
    ],
    checks: [
      ['startTime', '开始时间未选择'],
      ['endTime', '截止时间未选择'],
      [
        'manageProductVOS',
        [
          ['velmoraType', '禾芷产品类型为空', hasChinese, '禾芷产品类型应该为中文'],
          ['distributionChannel', '销售渠道为空', hasChinese, '销售渠道应为中文'],
          ['workType', '加工类型为空', hasChinese, '加工类型应为中文'],
          ['salesVolume', '销售量为空', isWhole, '销售量应为数字'],
        ],
      ],
    ],
    // The rows travel inside `...form` as they were typed; no value is recoded on the way.
    save: () => $http.post(farmerReportApi.manageEdit, { ...form, sellVOS: '' }),
  })
}

/**
 * Reads the reports whole, as the farmer's other lists do, but without setting a text for the
 * empty list.
 */
export const salesList = {
  list: { url: farmerReportApi.manageList, ask: askWhole() },
  formUrl: './addEditBusiness',
  // The period makes the title, and each sale is a row whose cells are named by its members.
  card: ({ startTime, endTime, manageProductVOS }: FarmerBusinessReport): ReportCard<FarmerSellItem> => ({
    title: say`日期:${startTime} 至 ${endTime}`,
    columns: [
      ['禾芷产品类型', 'velmoraType'],
      ['销售渠道', 'distributionChannel'],
      ['加工类型', 'workType'],
      ['销售量(公斤)', 'salesVolume'],
    ],
    rows: manageProductVOS,
  }),
}
