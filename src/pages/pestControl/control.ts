/*
 * Builds the forms, detail pages and lists for two kinds of control report, goldenrod and citrus
 * greening. Both kinds share the rows for the place and the reporter and put rows of their own
 * between them. A form keeps one reactive report: its rows write into it, and saving posts that
 * same object. A detail page builds the rows of its kind again with pictures for reading and hands
 * them to `readControl`, which sets the stored place before them and the reporter after.
 */
import { reactive } from 'vue'
import PlaceField from '@/components/choose/place-field.vue'
import SuggestField from '@/components/choose/suggest-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import {
  detailOf,
  type DetailRow,
  formOf,
  type FormRow,
  type ListDescription,
  readRows,
  use,
} from '@/components/describe'
import { hasChinese, isMoment, isPhone, isWhole } from '@/components/form/checks'
import type { Place } from '@/platform/location'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { bch, type CitrusGreeningReport, type ControlReport, type GoldenrodReport } from './api'
import { awaited, digits, habitats, line, phoneLine, photos, photoStrip, spread, workedHours } from './reportRows'
import { browsed, judgeNameOrPhone, filed, towns } from './reports'

/**
 * What a form fills in and posts. The position goes out as latitude and longitude, whereas
 * `readControl` shows it from `crood`, which no form sets.
 */
type Sent<Report> = Omit<Report, 'id' | 'createTime' | 'crood'>

/**
 * The blank fields common to both kinds. Phone and informer are missing from the type because each
 * form adds them after the fields of its own kind, and `reactive<...>` makes the compiler insist
 * on them there.
 */
const newPlace = (): Omit<Sent<ControlReport>, 'phone' | 'informer'> => ({
  ...blankTexts('town', 'village', 'address'),
  latitude: '',
  longitude: '',
  ...blankTexts('envirType', 'happenArea'),
})

/** Where the work was done, above the rows of each kind. */
const placeRows = (report: Sent<ControlReport>, range: ReturnType<typeof towns>): FormRow<Sent<ControlReport>>[] => [
  { title: '发生乡镇', prop: 'town', control: use(SuggestField, { range, placeholder: '请选择所在乡镇' }) },
  { title: '发生地点（村名）', prop: 'village', ...line },
  { title: '生境类型（多选）', prop: 'envirType', control: habitats },
  {
    title: '定位',
    prop: 'address',
    control: use(PlaceField),
    // The row itself is bound to the address alone, and the coordinates have no row. Without this
    // step they would stay blank and be posted that way.
    onChange: ({ latitude, longitude }: Place) => Object.assign(report, { latitude, longitude }),
  },
  { title: '发生面积（亩）', prop: 'happenArea', ...digits },
]

/**
 * Needs no report to write into, so the forms and `readControl` can share this one array.
 */
const reporterRows: FormRow<Sent<ControlReport>>[] = [
  { title: '填报人联系方式', prop: 'phone', ...phoneLine },
  { title: '填报人姓名', prop: 'informer', ...line },
]

/** A stored report: the place by its name and position, then the rows of its kind. */
const readControl = (report: Partial<ControlReport>, work: DetailRow[]): DetailRow[] => [
  { title: '发生乡镇', value: report.town },
  { title: '发生地点（村名）', value: report.address },
  ...readRows([{ title: '环境类型（多选）', prop: 'envirType', control: habitats }], report),
  { title: '定位', value: report.crood },
  { title: '发生面积（亩）', value: report.happenArea },
  ...work,
  ...readRows(reporterRows, report),
]

type Goldenrod = Sent<GoldenrodReport>

/**
 * One list for filling in and for reading. The form passes `count` and takes the default picture
 * control; the detail page passes only `photoStrip`, and without `count` the two `onChange`
 * handlers do nothing. The argument of `count` tells which of the two times was just settled.
 */
const goldenrodRows = (photo = photos(), count?: (settled: 'start' | 'end') => void): FormRow<Goldenrod>[] => [
  { title: '防控前照片', prop: 'startImage', control: photo },
  { title: '开始防控时间', prop: 'startTime', control: use(TimeField), onChange: () => count?.('start') },
  { title: '防控后照片', prop: 'endImage', control: photo },
  { title: '防控结束时间', prop: 'endTime', control: use(TimeField), onChange: () => count?.('end') },
  { title: '工作时长', prop: 'userTime', ...digits },
  { title: '发生情况', prop: 'happenStatus', control: spread },
  { title: '现场防除照片（非必要，如有防除请上传照片）', prop: 'removeImage', control: photo },
  { title: '投入人工（人数）', prop: 'peopleCount', ...digits },
]

export const goldenrod = {
  form() {
    // Must be reactive, because the hours are written into it from outside their own row.
    // `happenStatus` starts on one of the choices of `spread`, and no check below asks for it.
    const form = reactive<Goldenrod>({
      ...newPlace(),
      ...blankTexts('startImage', 'startTime', 'endImage', 'endTime', 'userTime'),
      happenStatus: '连片分布',
      ...blankTexts('removeImage', 'peopleCount', 'phone', 'informer'),
    })
    // Kept in a variable because the town row and `load` must share one range: `load` fills it and
    // the row offers what it holds.
    const range = towns(true)
    // A start at 08:00:00 and an end at 10:45:00 of the same day make 2.75 hours, stored as 2. If
    // a time is blank or malformed, or the end lies before the start, `userTime` becomes empty,
    // even if the user had typed a number there.
    const rows = [
      ...placeRows(form, range),
      ...goldenrodRows(undefined, (settled) => (form.userTime = workedHours(form.startTime, form.endTime, settled))),
      ...reporterRows,
    ]

    return formOf({
      ...filed,
      form,
      // Fails with a `Refusal` if the list is still empty after loading, since the required town
      // could not be chosen then.
      load: () => awaited(range),
      infoList: () => rows,
      checks: [
        ['town', '发生乡镇不能为空'],
        ['village', '地点不能为空'],
        ['envirType', '生境类型未选择'],
        ['address', '定位不能为空'],
        ['happenArea', '发生面积不能为空', isWhole, '发生面积请输入数字'],
        ['startTime', '开始防控时间不能为空', isMoment, '开始防控时间格式错误'],
        ['endTime', '防控结束时间不能为空', isMoment, '防控结束时间格式错误'],
        ['userTime', '工作时长不能为空', isWhole, '工作时长请输入数字'],
        ['peopleCount', '人工数不能为空', isWhole, '人工数请输入数字'],
        ['phone', '联系方式不能为空', isPhone, '联系方式格式不正确'],
        ['informer', '填报人不能为空', hasChinese, '填报人格式不正确'],
      ],
      save: () => $http.post(bch.jndyzhReportAdd, form),
    })
  },

  detail: () =>
    detailOf({
      url: bch.jndyzhList,
      formConfig: (report) => readControl(report, readRows(goldenrodRows(photoStrip), report)),
    }),
}

type CitrusGreening = Sent<CitrusGreeningReport>

/**
 * No time here has an `onChange`, as this kind of report has no working hours to derive.
 */
const citrusGreeningRows = (photo = photos()): FormRow<CitrusGreening>[] => [
  { title: '防控前照片', prop: 'startPreventImage', control: photo },
  { title: '开始防控时间', prop: 'startPreventTime', control: use(TimeField) },
  { title: '防控后照片', prop: 'endPreventImage', control: photo },
  { title: '挖除株数', prop: 'removeCount', ...digits },
  { title: '病株挖除时间', prop: 'removeTime', control: use(TimeField) },
]

export const citrusGreening = {
  form() {
    const form = reactive<CitrusGreening>({
      ...newPlace(),
      ...blankTexts('startPreventImage', 'startPreventTime', 'endPreventImage'),
      ...blankTexts('removeCount', 'removeTime', 'phone', 'informer'),
    })
    // Unlike the goldenrod form, this one sets no `load`: it neither waits for the towns nor
    // refuses an empty list.
    const rows = [...placeRows(form, towns()), ...citrusGreeningRows(), ...reporterRows]

    return formOf({
      ...filed,
      form,
      infoList: () => rows,
      checks: [
        ['town', '发生乡镇不能为空'],
        ['village', '地点不能为空'],
        ['envirType', '环境类型未选择'],
        ['address', '定位不能为空'],
        ['happenArea', '发生面积不能为空', isWhole, '发生面积请输入数字'],
        ['startPreventTime', '开始防控时间不能为空', isMoment, '开始防控时间格式错误'],
        ['removeCount', '挖除株数不能为空', isWhole, '挖除株数不是数字'],
        ['removeTime', '挖除时间不能为空', isMoment, '挖除时间格式错误'],
        ['phone', '联系方式不能为空', isPhone, '联系方式格式不正确'],
        ['informer', '填报人不能为空', hasChinese, '填报人格式不正确'],
      ],
      save: () => $http.post(bch.gghlReportAdd, form),
    })
  },

  detail: () =>
    detailOf({
      url: bch.gghlList,
      formConfig: (report) => readControl(report, readRows(citrusGreeningRows(photoStrip), report)),
    }),
}

/**
 * `url` serves the list here and the detail request above, while `detailUrl` is the page to open.
 * Each list carries both tabs, so the user can switch from either one.
 */
const tabs = [
  { name: '加拿大一枝黄花', url: bch.jndyzhList, detailUrl: './plantPrevetion' },
  { name: '柑橘黄龙病', url: bch.gghlList, detailUrl: './plantPrevetion1' },
]

/** The same list for each kind of report. */
export const controlLists = tabs.map(({ url, detailUrl }): ListDescription<ControlReport> => ({
  ...browsed,
  url,
  detailUrl,
  tabs,
  search: judgeNameOrPhone(),
}))
