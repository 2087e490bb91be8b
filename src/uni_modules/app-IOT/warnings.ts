/*
 * Supplies the list of a base's warnings and the form that reports how one was handled. The list
 * takes its base from the page's query and hands the tapped warning to the detail screen, where
 * `warningOf` reads it back. `handling` takes only the id from that record; the user types the
 * rest.
 */
import { reactive } from 'vue'
import PickField from '@/components/choose/pick-field.vue'
import { formOf, listOf, use } from '@/components/describe'
import { isPhone } from '@/components/form/checks'
import LongText from '@/components/form/long-text.vue'
import { dayFilter, daysToQuery } from '@/components/list/dayFilter'
import { showToast } from '@/platform/feedback'
import { usePage } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { wlw, type WlwWarning } from './api'
import { openedWith, openWith } from './handOver'

/**
 * Also the source of the filter's choices, so a state added here can be picked there. An unknown
 * state gives undefined.
 */
export const stateTexts: Partial<Record<string, string>> = { unHandle: '未处理', handled: '已处理' }

/** The warning that a screen was opened with; one without members when there is none. */
export const warningOf = () => openedWith<WlwWarning>(usePage().query.item)

export const warningList = () =>
  listOf({
    url: wlw.getWarningLog,
    queryParam: { baseId: usePage().query.baseId ?? '' },
    filters: [
      // Side by side as long as the type leaves room for it.
      { ...dayFilter, below: false, style: { flexBasis: '15em', paddingInline: '4px' } },
      {
        title: '处理情况',
        prop: 'state',
        style: { minWidth: '6em' },
        control: use(PickField, {
          range: { list: Object.entries(stateTexts).map(([value, text = '']) => ({ text, value })) },
        }),
      },
    ],
    // Before a state is picked an empty one is sent, so the parameter is there in every query.
    toQuery: ({ days, state = '' }) => ({ ...daysToQuery(days), state }),
    // `openWith` keeps the handler's phone number out of the address.
    open: (item) => openWith('./earlyWarningDetail', 'item', item),
  })

/**
 * The id is read once, on the call. Opened without a warning, the form has none, which the first
 * check is there to report.
 */
export function handling() {
  const form = reactive({ id: warningOf().id, name: '', phone: '', remark: '' })
  return formOf({
    form,
    infoList: () => [
      { title: '处理人员', prop: 'name', placeholder: '请输入姓名', maxlength: 20 },
      { title: '联系方式', prop: 'phone', placeholder: '请输入联系方式', inputmode: 'tel', maxlength: 20 },
      { title: '处理方法', prop: 'remark', control: use(LongText, { placeholder: '请输入处理方法' }), below: true },
    ],
    checks: [
      ['id', '数据错误，请退出重试！'],
      ['name', '请输入姓名'],
      ['phone', '请输入联系方式', isPhone, '您输入的联系方式格式有误'],
      ['remark', '请输入处理方法', (text) => text.length >= 5, '处理方法至少5个字'],
    ],
    warn: $toast.showToast,
    // Sends all four members, the id included, as it names the warning.
    save: () => $http.put(wlw.warnHandle, form),
    finish({ closeAfter }) {
      showToast({ title: '提交成功！' })
      void closeAfter(1200)
    },
    action: '提交',
  })
}
