/*
 * Describes the form for a retailer's monthly turnover by shop and the list that shows such
 * reports. Opening the form starts a request for the shop names, which the rows then suggest. A
 * stored report arrives through `editData` and switches saving to the address for edits.
 */
import { reactive, ref, shallowReactive } from 'vue'
import SuggestField from '@/components/choose/suggest-field.vue'
import { choicesOf, formOf, use } from '@/components/describe'
import { needed } from '@/components/form/checks'
import { usePage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { recordsIn } from '@/utils/recordsIn'
import { retailerReportApi, type ShopTradeItem, type ShopTradeReport } from '../api'
import type { ReportCard } from '../report-card.vue'
import { entriesOf, entryRows, filledForm, hasTwins, monthField, say, toSend, UNFILLED } from '../reports'

const newTrade = (): ShopTradeItem => blankTexts('id', 'shopName', 'businessMoney', 'number')

/** The names of the retailer's shops; two samples until they are known. */
function shopNames() {
  // `shallowReactive` notices when `list` or `standsIn` is replaced, not changes inside the list,
  // so `load` assigns a whole new list. It writes through `names`, since writes to the bare object
  // would go unnoticed.
  const names = shallowReactive({
    ...choicesOf('店铺一', '店铺二'),
    standsIn: true,
    async load() {
      const { result } = await $http.get(retailerReportApi.shopList, { pageSize: 999 })
      // A shop without a name becomes an empty array and vanishes in the flattening: "A",
      // undefined, "B" give the choices "A" and "B".
      names.list = choicesOf(...recordsIn(result).flatMap(({ shopName }) => shopName ?? [])).list
      // Reached only after an answer; if the request fails, the samples stay and are still marked
      // as such.
      names.standsIn = false
    },
  })
  // Not awaited, so the field has its samples at once and the real names replace them in the same
  // object later.
  void names.load()
  return names
}

/** What the shops of a retailer turned over in a month. */
export function tradeForm() {
  const form = reactive({ businessTime: '', shops: [newTrade()] })
  const isStored = ref(false)
  // Made once for all rows, so that a further row doesn't ask for the shops again.
  const shop = use(SuggestField, { range: shopNames(), placeholder: '请选择' })

  usePage().opener.on<ShopTradeReport>('editData', ({ businessTime, shops }) => {
    // The month tells a stored report from a new one, as the form keeps no id of the report
    // itself.
    isStored.value = Boolean(businessTime)
    form.businessTime = businessTime ?? ''
    form.shops = entriesOf(shops, newTrade)
  })

  const report = () => ({ ...form, shops: toSend(form.shops) })

  return formOf({
    ...filledForm(() => (isStored.value ? '编辑成功' : '添加成功')),
    form,
    infoList: () => [
      { title: '日期', prop: 'businessTime', control: monthField },
      entryRows<ShopTradeItem>(form.shops, newTrade, [
        { title: '店铺名称', prop: 'shopName', control: shop },
        { title: '交易额（万元）', prop: 'businessMoney', inputmode: 'decimal' },
        { title: '交易量（单）', prop: 'number', inputmode: 'decimal' },
      ]),
    ],
    checks: [
      ['businessTime', UNFILLED],
      ['shops', needed(UNFILLED, 'shopName', 'businessMoney', 'number'), UNFILLED],
      ({ shops }) => hasTwins(shops.map(({ shopName }) => shopName)) && '店铺名称不可重复!',
    ],
    save: () => $http.post(isStored.value ? retailerReportApi.businessEdit : retailerReportApi.businessAdd, report()),
  })
}

export const tradeList = {
  list: { url: retailerReportApi.businessList },
  formUrl: './add',
  handsOver: true,
  card: ({ businessTime, shops }: ShopTradeReport): ReportCard<ShopTradeItem> => ({
    title: say`年月：${businessTime}`,
    columns: [
      ['店铺名称', 'shopName'],
      ['交易额（万元）', 'businessMoney'],
      ['交易量（单）', 'number'],
    ],
    rows: shops,
  }),
}
