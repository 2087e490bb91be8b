/*
 * Describes two forms of machinery sharing, one that offers a service and one that states a need.
 * Both start from the signed-in user's name and phone, take their button text, layout and ending
 * from `published`, and differ in fields, checks and address. The service form also has a price
 * that depends on another field, so it reworks its record before sending; the need form sends its
 * own as it stands.
 */
import { reactive } from 'vue'
import { interfaces } from '@/api/modules/machinery'
import ChoiceBoxes from '@/components/choose/choice-boxes.vue'
import PlaceField from '@/components/choose/place-field.vue'
import { type FormDescription, formOf, numbered, use } from '@/components/describe'
import { isBlank } from '@/components/form/checks'
import LongText from '@/components/form/long-text.vue'
import { pictures } from '@/components/form/uploads'
import { placed } from '@/components/machinery/records'
import { publicShared } from '@/mixins/publicShared'
import { $http } from '@/utils/http'

/** The second of the two kinds of prices: a fixed one. */
const FIXED = 1

const published = (history: string): Pick<FormDescription, 'action' | 'stacked' | 'starred' | 'finish'> => ({
  action: '发布',
  stacked: true,
  starred: true,
  // `history` is the one thing in which the two endings differ: each form names the list of its
  // own records.
  finish: ({ goRedirectAndRefreshPage }) => goRedirectAndRefreshPage('refreshData', '发布成功', history),
})

const details = use(LongText, { placeholder: '请输入设备详细信息' })

export function serviceForm() {
  const { userInfo } = publicShared()
  // The coordinates start as '' here and as 0 in `needForm`; each form hands the same value to
  // `placed`, so change the two together.
  const form = reactive({
    id: '',
    serviceDetail: '',
    publisher: userInfo.username ?? '',
    phone: userInfo.phone ?? '',
    priceMode: 0,
    price: '',
    imgUrlList: [] as string[],
    workPosition: '',
    longitude: '' as number | '',
    dimension: '' as number | '',
    remarks: '',
    releaseId: userInfo.id,
  })
  return formOf({
    ...published('/pages/minePages/serviceHistory'),
    form,
    // A function, because the rows depend on the form: the amount is listed only while `priceMode`
    // is `FIXED`, and its check applies under the same condition.
    infoList: () => [
      { title: '服务描述', prop: 'serviceDetail', placeholder: '请输入内容' },
      { title: '发布人', prop: 'publisher', placeholder: '请输入内容' },
      { title: '联系方式', prop: 'phone', placeholder: '请输入内容', inputmode: 'tel' },
      {
        title: '价格',
        star: true,
        prop: 'priceMode',
        control: use(ChoiceBoxes, { range: numbered('面议', '预设') }),
      },
      ...(form.priceMode === FIXED
        ? ([{ title: '金额', star: true, prop: 'price', inputmode: 'decimal', exact: true, unit: '元/天' }] as const)
        : []),
      { title: '农机图片上传', prop: 'imgUrlList', control: pictures(3) },
      {
        title: '设备位置',
        prop: 'workPosition',
        control: use(PlaceField, { kept: 'address', placeholder: '位置信息', typed: true }),
        onChange: placed(form, ''),
      },
      { title: '备注', prop: 'remarks', control: details },
    ],
    checks: [
      ['serviceDetail', '描述为空'],
      ['publisher', '发布人为空'],
      ['phone', '联系方式为空'],
      ({ priceMode, price }) => priceMode === FIXED && isBlank(price) && '价格为空',
      ['imgUrlList', '图片为空'],
      ['workPosition', '位置为空'],
    ],
    // With 300 typed and the choice then set back to negotiable, '' is sent while the form still
    // holds 300, which shows again if the user returns to the fixed price. `priceMode` is taken
    // out of the record and isn't sent, so the empty price alone tells the two kinds apart.
    save() {
      const { priceMode, price, ...record } = form
      // A typed amount stays in the form, but a negotiable service has no price.
      return $http.post(interfaces.postFarmMachineService, { ...record, price: priceMode === FIXED ? price : '' })
    },
  })
}

export function needForm() {
  const { userInfo } = publicShared()
  const form = reactive({
    id: '',
    user: userInfo.username ?? '',
    phone: userInfo.phone ?? '',
    needDetail: '',
    workPosition: '',
    longitude: 0,
    dimension: 0,
    releaseId: userInfo.id,
  })
  return formOf({
    ...published('/pages/minePages/needsHistory'),
    form,
    infoList: () => [
      { title: '使用者', prop: 'user', placeholder: '请输入内容' },
      { title: '联系方式', prop: 'phone', placeholder: '请输入内容', inputmode: 'tel' },
      { title: '需求描述', prop: 'needDetail', control: details },
      {
        title: '作业位置',
        prop: 'workPosition',
        control: use(PlaceField, { placeholder: '位置信息', typed: true }),
        onChange: placed(form, 0),
      },
    ],
    checks: [
      ['user', '使用者为空'],
      ['phone', '联系方式为空'],
      ['needDetail', '描述为空'],
      ['workPosition', '位置为空'],
    ],
    // The form is the request body itself, so a member added to it for the screen alone would be
    // sent too.
    save: () => $http.post(interfaces.postFarmMachineNeed, form),
  })
}
