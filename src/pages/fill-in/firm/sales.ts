/*
 * Builds the form for what an enterprise sold in a month, and the card that shows it as a table.
 * The form starts with one blank sale, or takes over the report that the opening page hands it in
 * an event. Both cases are posted to the path the caller gives, and the id marks a correction.
 * Rows pass through shared helpers on the way in and out.
 */
import { reactive } from 'vue'
import { askPaged, formOf } from '@/components/describe'
import { needed } from '@/components/form/checks'
import { usePage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import type { FirmSellItem, FirmSellReport, Unsaved } from '../api'
import type { ReportCard } from '../report-card.vue'
import { entriesOf, entryRows, filledForm, monthField, say, toSend, UNFILLED } from '../reports'

/**
 * Used both for blank rows and for the check that nothing is left open, so the two cannot drift
 * apart. The fields and the card's columns are written out separately and need a new member too.
 * `as const` keeps the names as literal types.
 */
const members = [
  'productName',
  'brand',
  'processingType',
  'distributionChannel',
  'sale',
  'sellingPrice',
  'totalSales',
] as const

/**
 * The id is blank along with the rest, and each call gives a row of its own.
 */
const newSale = (): FirmSellItem => blankTexts('id', ...members)

/** What an enterprise sold in a month; a report that a list hands over is corrected. */
export function salesForm(addUrl: string) {
  const form = reactive<Unsaved<FirmSellReport>>({ month: '', sellVOS: [newSale()] })

  // Just these three members are taken over. A month of null becomes '', which the check then
  // reports as unfilled.
  usePage().opener.on<FirmSellReport>('editData', ({ id, month, sellVOS }) =>
    Object.assign(form, { id, month: month ?? '', sellVOS: entriesOf(sellVOS, newSale) }),
  )

  return formOf({
    ...filledForm(),
    form,
    // Handing over a report replaces the array of sales, so the rows have to be read from the form
    // at each call.
    infoList: () => [
      { title: '年月', prop: 'month', control: monthField },
      entryRows<FirmSellItem>(
        form.sellVOS,
        newSale,
        [
          { title: '产品名称', prop: 'productName' },
          { title: '产品品牌', prop: 'brand' },
          { title: '产品类型', prop: 'processingType' },
          { title: '销售渠道', prop: 'distributionChannel' },
          { title: '销量（吨）', prop: 'sale', inputmode: 'decimal' },
          { title: '销售价格（元）', prop: 'sellingPrice', inputmode: 'decimal' },
          { title: '销售额（万元）', prop: 'totalSales', inputmode: 'decimal' },
        ],
        '品种',
      ),
    ],
    checks: [
      ['month', UNFILLED],
      ['sellVOS', needed(UNFILLED, ...members), UNFILLED],
    ],
    // `sellVOS` follows the spread so that the prepared rows replace those of the form.
    save: () => $http.post(addUrl, { ...form, sellVOS: toSend(form.sellVOS) }),
  })
}

/**
 * The path to read from is given separately from the form's `addUrl`; the caller has to pass two
 * that belong together.
 */
export const salesList = (url: string) => ({
  list: { url, ask: askPaged('post') },
  formUrl: './add',
  // The units stand in the column headings, so the cells show the bare values.
  card: ({ month, sellVOS }: FirmSellReport): ReportCard<FirmSellItem> => ({
    title: say`年月：${month}`,
    columns: [
      ['产品名称', 'productName'],
      ['产品品牌', 'brand'],
      ['产品类型', 'processingType'],
      ['销售渠道', 'distributionChannel'],
      ['销售量（吨）', 'sale'],
      ['销售价格（元）', 'sellingPrice'],
      ['销售额（万元）', 'totalSales'],
    ],
    rows: sellVOS,
  }),
})
