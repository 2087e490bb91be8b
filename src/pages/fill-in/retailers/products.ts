/*
 * Describes the form for a retailer's product report and the list whose cards show the stored
 * reports. The opener may emit `editData` with a stored report, which fills the reactive form and
 * turns saving from adding into editing. The frame, the entry rows and the handling of ids come
 * from the shared report helpers.
 */
import { reactive, ref } from 'vue'
import { common, type RegionNode } from '@/api/modules/common'
import SeveralField from '@/components/choose/several-field.vue'
import { choices, formOf, joined, use } from '@/components/describe'
import { needed } from '@/components/form/checks'
import { usePage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { retailerReportApi, type ShopProductItem, type ShopProductReport } from '../api'
import type { ReportCard } from '../report-card.vue'
import { dayField, entriesOf, entryRows, filledForm, hasTwins, say, toSend, UNFILLED } from '../reports'

const newProduct = (): ShopProductItem => blankTexts('id', 'productName', 'sellWay', 'sellMoney', 'sellProvince')

/** The products that a retailer sold from one day to another, and where they sell most. */
export function productForm() {
  const form = reactive({ businessTime: '', productTime: '', list: [newProduct()] })
  // Decides the address and the toast on saving. It stays false unless `editData` brings a report
  // with a start date; no id of the report is looked at.
  const isStored = ref(false)
  const provinces = choices(common.addressTree, {}, ({ name }: RegionNode) => ({ text: name, value: name }))

  usePage().opener.on<ShopProductReport>('editData', ({ businessTime, productTime, list }) => {
    isStored.value = Boolean(businessTime)
    form.businessTime = businessTime ?? ''
    form.productTime = productTime ?? ''
    // `entriesOf` copies what was stored into fresh blanks, so a report without products still
    // shows one empty row.
    form.list = entriesOf(list, newProduct)
  })

  return formOf({
    ...filledForm(() => (isStored.value ? '编辑成功' : '添加成功')),
    form,
    // A function, so that a new reading takes the current `form.list`; `editData` replaces that
    // array, and rows built once would go on showing the old one.
    infoList: () => [
      { title: '开始日期', prop: 'businessTime', control: dayField },
      { title: '截止日期', prop: 'productTime', control: dayField },
      entryRows<ShopProductItem>(
        form.list,
        newProduct,
        [
          { title: '产品名称', prop: 'productName' },
          { title: '销售方式', prop: 'sellWay' },
          { title: '销售价格(元)', prop: 'sellMoney', inputmode: 'decimal' },
          {
            title: '主销省份',
            prop: 'sellProvince',
            control: joined(use(SeveralField, { range: provinces, placeholder: '请选择' })),
          },
        ],
        '产品',
      ),
    ],
    checks: [
      ...needed(UNFILLED, 'businessTime', 'productTime'),
      ['list', needed(UNFILLED, 'productName', 'sellWay', 'sellMoney', 'sellProvince'), UNFILLED],
      ({ list }) => hasTwins(list.map(({ productName }) => productName)) && '产品名称不可重复!',
    ],
    // `list` has to follow the spread to replace the form's own. Rows with the ids "7" and "" go
    // out as one with `id: "7"` and one without the key.
    save: () =>
      $http.post(isStored.value ? retailerReportApi.productEdit : retailerReportApi.productAdd, {
        ...form,
        list: toSend(form.list),
      }),
  })
}

export const productList = {
  list: { url: retailerReportApi.productList },
  formUrl: './add',
  handsOver: true,
  card: ({ businessTime, productTime, list }: ShopProductReport): ReportCard<ShopProductItem> => ({
    title: say`日期：${businessTime}-${productTime}`,
    columns: [
      ['产品名称', 'productName'],
      ['销售方式', 'sellWay'],
      ['销售价格（元）', 'sellMoney'],
      ['主销省份', 'sellProvince'],
    ],
    rows: list,
  }),
}
