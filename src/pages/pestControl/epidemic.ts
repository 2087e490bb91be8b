/*
 * Builds the form, the list and the detail page for reports on monitored plant diseases and pests.
 * The form and the detail page share the rows of `findings` and differ there in how pictures
 * appear. The rows above are written separately, because the form offers choices where the detail
 * page turns stored values into texts. The form waits for its weather choices through `awaited`,
 * whereas the detail page makes do with lists kept here until the dictionaries have entries.
 */
import { reactive } from 'vue'
import ChoiceBoxes from '@/components/choose/choice-boxes.vue'
import DropField from '@/components/choose/drop-field.vue'
import PickField from '@/components/choose/pick-field.vue'
import PlaceField from '@/components/choose/place-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import {
  type Choice,
  choicesOf,
  type Control,
  detailOf,
  formOf,
  type FormRow,
  listOf,
  numbered,
  readRows,
  use,
} from '@/components/describe'
import { hasChinese, isMoment, isPhone, isWhole } from '@/components/form/checks'
import { dictionary } from '@/mixins/dictMixin'
import type { Place } from '@/platform/location'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { bch, type EpidemicReport } from './api'
import { awaited, digits, line, phoneLine, photoGrid, photos } from './reportRows'
import { browsed, judgeNameOrPhone, filed } from './reports'

type Report = Omit<EpidemicReport, 'id'>

/** What is monitored, with the season and the interval of its surveys. */
const monitored = numbered(
  '柑橘黄龙病（9-12个月，一个月调查一次）',
  '柑橘木虱（3-11月，一个月调查一次）',
  '柑橘溃疡病（9-10月，一个月调查一次）',
  '黄瓜绿斑驳花叶病毒（3-10月，一个月调查一次）',
  '葡萄根瘤蚜（4-10月，一个月调查一次）',
  '瓜类果斑病（3-10月，一个月调查一次）',
  '番薯茎腐病（甘薯生长期内，一个月调查一次）',
  '梨树疫病（3-6月，半个月调查一次）',
)

/**
 * Short names for the list's filter and for `monitoredName`. They must keep the order of
 * `monitored`, because both lists explain the same numbers in `monitorObject`: an entry moved in
 * one list alone would show reports under a wrong name.
 */
const names = numbered(
  '柑橘黄龙病',
  '柑橘木虱',
  '柑橘溃疡病',
  '黄瓜绿斑驳花叶病毒病',
  '葡萄根瘤蚜',
  '瓜类果斑病',
  '番薯茎腐病',
  '梨树疫病',
)

/**
 * Used on the detail page while the weather dictionary is empty. It gives the right text only as
 * long as its numbers agree with the values of that dictionary, from which the form takes its
 * choices.
 */
const usualWeather = numbered('多云', '晴', '雨')

/** Records hold a choice as a number or as its digits. */
const textIn = (list: readonly Choice[], value: unknown) =>
  list.find((choice) => String(choice.value) === String(value))?.text

/**
 * Gives undefined for a number that `names` doesn't hold.
 */
export const monitoredName = ({ monitorObject }: EpidemicReport) => textIn(names.list, monitorObject)

/**
 * Here the record holds the words themselves and no number, so starting values and fallbacks have
 * to be '是' or '否'.
 */
const yesOrNo = use(ChoiceBoxes, { range: choicesOf('是', '否') })

/**
 * A function, so that each form starts from a fresh object; `reactive` works on the object it is
 * given, and a shared one would carry the values of one report into the next. `monitorObject`,
 * `isHandle` and `isDetection` start on a choice, and the form has no checks for them.
 */
const newReport = (): Report => ({
  monitorObject: 0,
  ...blankTexts('researchTime', 'address', 'coord'),
  latitude: '',
  longitude: '',
  ...blankTexts('weather', 'researchArea', 'attackArea', 'attackCount', 'scenePhoto'),
  isHandle: '是',
  ...blankTexts('handleDetail', 'handlePhoto'),
  isDetection: '是',
  ...blankTexts('phone', 'informer'),
})

/** The rows below the place, which are filled in and read alike. */
const findings = (photo: Control<string>): FormRow<Report>[] => [
  { title: '调查面积（亩）', prop: 'researchArea', ...digits },
  { title: '发病面积（亩）', prop: 'attackArea', ...digits },
  { title: '发病株数（株）', prop: 'attackCount', ...digits },
  { title: '现场调查照片', prop: 'scenePhoto', control: photo },
  { title: '有无处置', prop: 'isHandle', control: yesOrNo },
  { title: '处置情况', prop: 'handleDetail', ...line },
  { title: '现场处置照片', prop: 'handlePhoto', control: photo },
  { title: '是否送检', prop: 'isDetection', control: yesOrNo },
  { title: '填报人联系方式', prop: 'phone', ...phoneLine },
  { title: '填报人签名', prop: 'informer', ...line },
]

export const epidemic = {
  form() {
    const form = reactive(newReport())
    // The last argument puts off loading; `load` below fetches the choices and fails if there are
    // none.
    const weather = dictionary('bch_weather', undefined, true)

    const rows: FormRow<Report>[] = [
      { title: '监测对象', prop: 'monitorObject', control: use(ChoiceBoxes, { range: monitored }) },
      { title: '调查时间', prop: 'researchTime', control: use(TimeField) },
      { title: '天气', prop: 'weather', control: use(PickField, { range: weather }) },
      {
        title: '地址位置',
        prop: 'address',
        control: use(PlaceField, { typed: true }),
        // Another name for a chosen place leaves it where it is.
        onChange: (place?: Place) =>
          place && Object.assign(form, { latitude: place.latitude, longitude: place.longitude }),
      },
      ...findings(photos()),
    ]

    return formOf({
      ...filed,
      form,
      load: () => awaited(weather),
      infoList: () => rows,
      checks: [
        ['researchTime', '时间不能为空', isMoment, '时间格式错误'],
        ['weather', '天气不能为空'],
        ['address', '地址不能为空'],
        ['researchArea', '调查面积不能为空', isWhole, '调查面积请输入数字'],
        ['attackArea', '发病面积不能为空', isWhole, '发病面积请输入数字'],
        ['attackCount', '发病株数不能为空', isWhole, '发病株数请输入数字'],
        ['scenePhoto', '调查现场照片不能为空'],
        ['handleDetail', '处置情况不能为空', hasChinese, '处置情况请输入中文'],
        ['handlePhoto', '现场处置照片不能为空'],
        ['phone', '联系方式不能为空', isPhone, '联系方式格式不正确'],
        ['informer', '填报人不能为空', hasChinese, '填报人格式不正确'],
      ],
      save: () => $http.post(bch.plantMonitorAdd, form),
    })
  },

  // Filters by the short names, while the form shows the long ones for the same numbers. The
  // search looks at the phone number if the text begins with a digit: 138 asks for `*138*` there
  // and leaves the informer empty.
  list: () =>
    listOf({
      ...browsed,
      url: bch.plantMonitorList,
      search: judgeNameOrPhone(),
      all: '全部',
      filters: [{ title: '监测对象', prop: 'monitorObject', control: use(DropField, { range: names }) }],
      detailUrl: './plantMonitorDetail',
    }),

  detail() {
    // Nothing waits for these two, so the page can be drawn before they have arrived. `textOf`
    // covers that time with the lists above; once a dictionary has entries, it alone decides, and
    // a value it lacks gives no text.
    const [objects, weather] = [dictionary('bch_botany_object'), dictionary('bch_weather')]
    /** The back end's own texts, as soon as they are there. */
    const textOf = (value: unknown, own: { list: Choice[] }, usual: { list: Choice[] }) =>
      textIn(own.list.length ? own.list : usual.list, value)

    return detailOf({
      url: bch.plantMonitorList,
      // Without an id there is no stored report yet. The two answers given instead keep the
      // yes-or-no rows on a choice, while the other findings stay blank.
      formConfig: (report) => [
        { title: '监测对象', value: textOf(report.monitorObject, objects, monitored) },
        { title: '调查时间', value: report.researchTime },
        { title: '天气', value: textOf(report.weather, weather, usualWeather) },
        { title: '地址位置', value: report.address },
        ...readRows(findings(photoGrid), report.id ? report : { isHandle: '是', isDetection: '是' }),
      ],
    })
  },
}
