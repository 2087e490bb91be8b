/*
 * Builds the form, the list and the detail page for reports on red fire ants. Form and detail page
 * use the same `rows`, once with pictures to add and once with pictures to read, and both end with
 * the address of the testing site. The form's rows write into one reactive report, which is posted
 * as a whole.
 */
import { reactive } from 'vue'
import ChoiceBoxes from '@/components/choose/choice-boxes.vue'
import DropField from '@/components/choose/drop-field.vue'
import PlaceField from '@/components/choose/place-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import { detailOf, formOf, type FormRow, listOf, numbered, readRows, use } from '@/components/describe'
import { hasChinese, isMoment, isPhone, isWhole } from '@/components/form/checks'
import type { Place } from '@/platform/location'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { bch, type RedFireAntReport } from './api'
import { digits, line, phoneLine, photos, photoStrip, pointOf } from './reportRows'
import { browsed, judgeNameOrPhone, contains, filed, testingSiteRows, towns } from './reports'

type Report = Omit<RedFireAntReport, 'id'>

/**
 * Makes a new object for each form, so no values pass from one report to the next. `isDetection`
 * starts as a number because its choices are numbered.
 */
const newReport = (): Report => ({
  ...blankTexts('town', 'scecePhoto', 'monitorArea', 'researchTime', 'pointAddress', 'crood', 'address'),
  ...blankTexts('researchArea', 'putCount', 'recycleCount', 'suspectedCount', 'nestCount', 'phone', 'informant'),
  isDetection: 0,
})

/**
 * Takes the report as well as the picture control, because the place row writes a second field
 * besides its own.
 */
const rows = (report: Partial<Report>, photo = photos()): FormRow<Report>[] => [
  { title: '地点（乡镇街道+村/基地名称）', prop: 'town', ...line },
  { title: '监测现场照片', prop: 'scecePhoto', control: photo },
  { title: '监测面积（亩）', prop: 'monitorArea', ...digits },
  { title: '调查时间', prop: 'researchTime', control: use(TimeField) },
  {
    title: '地址位置',
    prop: 'pointAddress',
    control: use(PlaceField),
    // The position is kept as one text with the longitude first: longitude 120.5 and latitude 28.1
    // become "120.5,28.1". It has no row of its own, so nothing else here would fill it in.
    onChange: (place: Place) => (report.crood = pointOf(place)),
  },
  { title: '调查面积（亩）', prop: 'researchArea', ...digits },
  { title: '投放诱集瓶（个）', prop: 'putCount', ...digits },
  { title: '回收诱集瓶（个）', prop: 'recycleCount', ...digits },
  { title: '疑似蚁瓶（个）', prop: 'suspectedCount', ...digits },
  { title: '发现蚁巢（个）', prop: 'nestCount', ...digits },
  { title: '是否送检', prop: 'isDetection', control: use(ChoiceBoxes, { range: numbered('是', '否') }) },
  { title: '填报人联系方式', prop: 'phone', ...phoneLine },
  { title: '填报人签名', prop: 'informant', ...line },
]

export const redFireAnt = {
  form() {
    const form = reactive(newReport())
    return formOf({
      ...filed,
      form,
      infoList: () => [...rows(form), { title: '送检地信息', details: testingSiteRows }],
      checks: [
        ['town', '发生乡镇为空'],
        ['monitorArea', '监测面积为空', isWhole, '监测面积请输入数字'],
        ['researchTime', '时间不能为空', isMoment, '时间格式错误'],
        ['pointAddress', '定位不能为空'],
        ['researchArea', '调查面积不能为空', isWhole, '调查面积请输入数字'],
        ['putCount', '投放诱捕瓶为空', isWhole, '投放诱捕瓶请输入数字'],
        ['recycleCount', '回收诱捕瓶不能为空', isWhole, '回收诱捕瓶请输入数字'],
        ['suspectedCount', '疑似诱捕瓶不能为空', isWhole, '疑似诱捕瓶请输入数字'],
        ['nestCount', '蚁巢数为空', isWhole, '蚁巢数请输入数字'],
        ['phone', '联系方式不能为空', isPhone, '联系方式格式不正确'],
        ['informant', '填报人不能为空', hasChinese, '填报人格式不正确'],
      ],
      save: () => $http.post(bch.hhyReportAdd, form),
    })
  },

  // The reporter's field is called `informant` in these reports, so the search has to be told; its
  // default is `informer`.
  list: () =>
    listOf({
      ...browsed,
      url: bch.refFireAntList,
      search: judgeNameOrPhone('informant'),
      all: '全部',
      filters: [{ title: '选择乡镇', prop: 'town', control: use(DropField, { range: towns() }) }],
      // The chosen town is looked for within `pointAddress`, not in `town`, which the form takes
      // as free text. A town 城北 asks for `*城北*`; with none chosen the term stays empty.
      toQuery: ({ town = '' }) => ({ pointAddress: contains(town) }),
      detailUrl: './redFireAntDetail',
    }),

  detail: () =>
    detailOf({
      url: bch.refFireAntList,
      // As long as there is no id, only `isDetection` gets a value, the same one a new form starts
      // with, and the other rows stay blank.
      formConfig: (report) => [
        ...readRows(rows(report, photoStrip), report.id ? report : { isDetection: 0 }),
        { title: '送检地信息', children: testingSiteRows },
      ],
    }),
}
