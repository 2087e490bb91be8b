import { reactive, shallowRef } from 'vue'
import TimeField from '@/components/choose/time-field.vue'
import {
  type Control,
  detailOf,
  findRecord,
  formOf,
  type FormRow,
  readRows,
  textRows,
  use,
} from '@/components/describe'
import { hasChinese, isBlank, isMoment, isPhone, isWhole } from '@/components/form/checks'
import { usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { blankTexts } from '@/utils/object'
import { isHandled, type Reader, veil } from './alienPest'
import { type AlienPestHandling, type AlienPestReport, bch } from './api'
import { line, longLine, phoneLine, photoGrid, photos, photoStrip, workedHours } from './reportRows'
import { filed } from './reports'

/** The handling together with what the report says about the place. */
type Handled = AlienPestHandling & Partial<Pick<AlienPestReport, 'town' | 'address' | 'type'>>

const newHandling = (): Handled => ({
  ...blankTexts('handler', 'handlerPhone', 'startHandleTime', 'startHandleImage', 'endHandleTime', 'endHandleImage'),
  ...blankTexts('userTime', 'way'),
})

/** `count` hears which moment the user has settled; without it he gives the hours himself. */
function rows(
  handled: Partial<Handled>,
  photo: Control<string> = photos(1),
  count?: (settled: 'start' | 'end') => void,
): FormRow<Handled>[] {
  const bold = Boolean(count)
  const time = use(TimeField, { clearable: !count })
  return [
    { title: '处理人员', prop: 'handler', ...line },
    { title: '联系电话', prop: 'handlerPhone', ...phoneLine },
    { title: '所属乡镇', value: handled.town, bold },
    { title: '定点地址', value: handled.address, bold },
    { title: '病害类型', value: handled.type, bold },
    {
      title: '处理前',
      children: [
        { title: '开始时间', prop: 'startHandleTime', control: time, below: true, onChange: () => count?.('start') },
        { title: '处理前照片', prop: 'startHandleImage', control: photo, below: true },
      ],
    },
    {
      title: '处理后',
      children: [
        { title: '结束时间', prop: 'endHandleTime', control: time, below: true, onChange: () => count?.('end') },
        { title: '处理后照片', prop: 'endHandleImage', control: photo, below: true },
      ],
    },
    { title: '工作时长', prop: 'userTime', ...line, readonly: Boolean(count), unit: '小时' },
    { title: '防治方法', prop: 'way', control: longLine, below: true },
  ]
}

/** What has been done about the pest already. */
function outcome(report?: AlienPestReport & Partial<AlienPestHandling>): FormRow<Handled>[] {
  if (!report || !isHandled(report)) return []
  const details = textRows({
    处理人员: report.handler,
    联系电话: report.handlerPhone,
    开始时间: report.startHandleTime,
    结束时间: report.endHandleTime,
    防治方法: report.way,
  })
  return [{ title: '处理结果', details }]
}

export const alienPestHandling = {
  form() {
    const { id } = usePage().query
    const form = reactive(newHandling())
    const ask = () => findRecord(bch.alienPestDetail, id)
    /** The report after a failed save: another worker may have been faster, or only the answer was lost. */
    const stored = shallowRef<Awaited<ReturnType<typeof ask>>>()

    const count = (settled: 'start' | 'end') =>
      (form.userTime = workedHours(form.startHandleTime, form.endHandleTime, settled))

    return formOf({
      action: filed.action,
      form,
      async load() {
        const report = await ask()
        if (report) Object.assign(form, { town: report.town, address: report.address, type: report.type })
      },
      infoList: () => [...rows(form, undefined, count), ...outcome(stored.value)],
      checks: [
        ['handler', '处理人不能为空', hasChinese, '处理人格式不正确'],
        ['handlerPhone', '联系方式不能为空', isPhone, '联系方式格式不正确'],
        ['startHandleTime', '开始处理时间不能为空', isMoment, '开始处理时间格式错误'],
        ['endHandleTime', '处理结束时间不能为空', isMoment, '处理结束时间格式错误'],
        ['userTime', '总工作时间为空', isWhole, '总工作时间请输入数字'],
        ['way', '治理方法不能为空'],
      ],
      save: () =>
        $http.put(bch.alienPestHandle, { id, ...form }).catch(async (failure) => {
          stored.value = await ask()
          throw failure
        }),
      finish: ({ goRedirectAndRefreshPage }) =>
        goRedirectAndRefreshPage('', '处理成功', '/pages/pestControl/worker2/plantDiseaseList'),
    })
  },

  /** For the government to look at: nothing is stored. */
  specimen() {
    const form = reactive(newHandling())
    return formOf({
      action: filed.action,
      form,
      infoList: () => rows(form),
      async save() {
        $toast.showSuccess('处理成功!')
      },
      finish() {},
    })
  },

  detail(reader: Reader) {
    const { name, phone } = veil(reader)
    const photo = reader === 'farmer' ? photoGrid : photoStrip
    const unit = reader === 'farmer' ? '' : '小时'
    return detailOf({
      url: bch.alienPestDetail,
      bold: true,
      formConfig: ({ handler, handlerPhone, userTime, ...handled }) =>
        readRows(rows(handled, photo), {
          ...handled,
          handler: name(handler),
          handlerPhone: phone(handlerPhone),
          userTime: isBlank(userTime) ? '' : `${userTime}${unit}`,
        }),
    })
  },
}
