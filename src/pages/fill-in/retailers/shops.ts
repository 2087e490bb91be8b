/*
 * Describes the form for one shop of a retailer and the cards of the shop list. An `editData` from
 * the opener lays the stored shop over the blank texts, and whether an `id` came with it decides
 * between adding and editing, for the request as for the toast.
 */
import { reactive } from 'vue'
import RegionField from '@/components/choose/region-field.vue'
import { formOf, joined, use } from '@/components/describe'
import { needed } from '@/components/form/checks'
import { pictures } from '@/components/form/uploads'
import { usePage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { retailerReportApi, type RetailShop, type Unsaved } from '../api'
import type { ReportCard } from '../report-card.vue'
import { filledForm, say, UNFILLED } from '../reports'

const placeholder = '请输入内容'

/**
 * Serves twice, as the blank texts of a new form and as the fields that must be filled. A name
 * added here becomes required as well, so it needs a row in `infoList`, or a new shop couldn't
 * pass the check.
 */
const members = [
  'shopName',
  'shopBriefName',
  'address',
  'storeArea',
  'mainProductsType',
  'contacts',
  'phone',
  'picture',
] as const

export function shopForm() {
  // `id` isn't among the blanks: it stays undefined until a stored shop arrives, and the choice
  // between the two requests rests on that.
  const form = reactive<Unsaved<RetailShop>>(blankTexts(...members))
  // Whatever else the stored shop holds goes back with it.
  usePage().opener.on<RetailShop>('editData', (shop) => Object.assign(form, shop))

  return formOf({
    ...filledForm(() => (form.id ? '编辑成功' : '添加成功')),
    form,
    infoList: () => [
      { title: '店铺名称', prop: 'shopName', placeholder },
      { title: '店铺简称', prop: 'shopBriefName', placeholder },
      { title: '位置', prop: 'address', control: use(RegionField, { between: '', placeholder: '省/市/区地址选择' }) },
      { title: '店铺面积（平方米）', prop: 'storeArea', placeholder, inputmode: 'decimal' },
      { title: '主营禾芷产品类别', prop: 'mainProductsType', placeholder },
      { title: '联系人', prop: 'contacts', placeholder },
      { title: '联系电话', prop: 'phone', placeholder, inputmode: 'tel' },
      { title: '店铺图片', prop: 'picture', control: joined(pictures()), below: true, border: false },
    ],
    checks: needed(UNFILLED, ...members),
    save: () => (form.id ? $http.put(retailerReportApi.shopEdit, form) : $http.post(retailerReportApi.shopAdd, form)),
  })
}

export const shopList = {
  list: { url: retailerReportApi.shopList },
  formUrl: './add',
  handsOver: true,
  editsAbove: true,
  card: (shop: RetailShop): ReportCard => ({
    title: shop.shopName,
    subtitle: say`简称：${shop.shopBriefName}`,
    facts: [
      [say`店铺位置：${shop.address}`, say`面积：${shop.storeArea}`],
      [say`主营禾芷产品类别：${shop.mainProductsType}`],
      [say`联系人：${shop.contacts}`, say`联系电话：${shop.phone}`],
    ],
  }),
}
