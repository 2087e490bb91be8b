/*
 * Builds the form, the list and the detail view of one kind of report from a single set of rows.
 * The form edits a reactive report that starts out blank, checks it and posts that same object.
 * The detail view runs the stored report through the same rows, so titles and their order agree in
 * both. Coordinates have no row of their own: they are set along with the address.
 */
import { reactive } from 'vue'
import PlaceField from '@/components/choose/place-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import { detailOf, formOf, type FormRow, listOf, readRows, use } from '@/components/describe'
import { hasChinese, isMoment, isPhone, isWhole } from '@/components/form/checks'
import type { Place } from '@/platform/location'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { bch, type SeedlingReport } from './api'
import { digits, line, phoneLine, pointOf } from './reportRows'
import { browsed, judgeNameOrPhone, filed } from './reports'

type Report = Omit<SeedlingReport, 'id'>

/**
 * A function and not a constant, so that each opened form edits its own object and nothing typed
 * earlier shows up again.
 */
const newReport = (): Report => ({
  ...blankTexts('baseName', 'baseArea', 'coord', 'address', 'foldTime', 'place', 'placeDetail'),
  ...blankTexts('saplingName', 'purpose', 'detectionResult', 'phone', 'informer'),
})

/**
 * The address row writes back into `report`, so pass the very object that the form edits, not a
 * copy.
 */
const rows = (report: Partial<Report>): FormRow<Report>[] => [
  { title: '基地名称', prop: 'baseName', ...line },
  { title: '面积（亩）', prop: 'baseArea', ...digits },
  {
    title: '地址位置',
    prop: 'address',
    control: use(PlaceField),
    // `coord` starts blank and has a required check, so without this handler a form with a chosen
    // address would still be refused.
    onChange: (place: Place) => (report.coord = pointOf(place)),
  },
  { title: '调入时间', prop: 'foldTime', control: use(TimeField) },
  { title: '产地（省市区）', prop: 'place', ...line },
  { title: '详细地址（街道门牌号）', prop: 'placeDetail', ...line },
  { title: '植物名称', prop: 'saplingName', ...line },
  { title: '用途', prop: 'purpose', ...line },
  { title: '复检结果', prop: 'detectionResult', ...line },
  { title: '填报人联系方式', prop: 'phone', ...phoneLine },
  { title: '填报人签名', prop: 'informer', ...line },
]

export const seedling = {
  form() {
    const form = reactive(newReport())
    return formOf({
      ...filed,
      form,
      infoList: () => rows(form),
      checks: [
        ['baseName', '基地不能为空'],
        ['baseArea', '基地面积不能为空', isWhole, '基地面积请输入数字'],
        ['coord', '地址不能为空'],
        ['foldTime', '时间不能为空', isMoment, '时间格式错误'],
        ['place', '产地不能为空'],
        ['placeDetail', '详细地址不能为空'],
        ['saplingName', '植物名称不能为空', hasChinese, '植物名称请输入中文'],
        ['purpose', '用途不能为空', hasChinese, '用途请输入中文'],
        ['detectionResult', '复检结果不能为空', hasChinese, '复检结果请输入中文'],
        ['phone', '联系方式不能为空', isPhone, '联系方式格式不正确'],
        ['informer', '填报人不能为空', hasChinese, '填报人格式不正确'],
      ],
      save: () => $http.post(bch.treeReportAdd, form),
    })
  },

  list: () =>
    listOf({
      ...browsed,
      url: bch.newTreeList,
      search: judgeNameOrPhone(),
      detailUrl: './newTreeDetail',
    }),

  detail: () =>
    detailOf({
      url: bch.newTreeList,
      formConfig: (report) => readRows(rows(report), report),
    }),
}
