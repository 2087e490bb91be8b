/*
 * Builds the form for the enterprise's public profile. The stored profile is requested at once,
 * but the form is returned without waiting for it, so the user can type and save before the answer
 * arrives. isLoaded records whether it has arrived, and saving uses that to decide whether empty
 * fields are sent.
 */
import { reactive } from 'vue'
import { formOf, use } from '@/components/describe'
import { blanksPass, isPhone } from '@/components/form/checks'
import LongText from '@/components/form/long-text.vue'
import { fillIn } from '@/mixins/fillIn'
import { usePage } from '@/platform/pages'
import { $http } from '@/utils/http'
import { suyuanApi } from '../../../api'
import { photos, recorded } from '../../../recordFormMixin'

/** What consumers are shown of the enterprise. */
export function profileForm() {
  const form = reactive({
    briefIntroduction: '',
    contacts: '',
    phone: '',
    enterprisePhoto: '',
    id: usePage().query.subjectId ?? '',
    honor: '',
    credit: '',
    authentication: '',
  })
  type Name = keyof typeof form
  // Stays false when the answer has no result; a failed request never reaches the line that sets
  // it.
  let isLoaded = false

  async function load() {
    const { result } = await $http.get(suyuanApi.getMySubjectInfo)
    if (!result) return
    // Only the form's own members are taken from the answer, and null or missing ones become empty
    // text, which the inputs and checks can work with. The id from the address is covered as well.
    fillIn(form, Object.fromEntries((Object.keys(form) as Name[]).map((name) => [name, result[name] ?? ''])))
    isLoaded = true
  }
  void load()

  /** An empty field may only empty the stored one if the user has seen what was stored. */
  const changes = () => Object.fromEntries(Object.entries(form).filter(([, value]) => value || isLoaded))

  return formOf({
    ...recorded,
    form,
    infoList: () => [
      {
        title: '企业简介',
        prop: 'briefIntroduction',
        control: use(LongText, { placeholder: '请输入企业的简单介绍' }),
        below: true,
      },
      { title: '展示页联系人', prop: 'contacts', maxlength: 11 },
      { title: '联系人联系方式', prop: 'phone', maxlength: 11, inputmode: 'tel' },
      { title: '企业相册', prop: 'enterprisePhoto', control: photos(4), below: true },
      { title: '荣誉资质', prop: 'honor', control: photos(5), below: true },
      { title: '信用等级', prop: 'credit', control: photos() },
      { title: '主体认证', prop: 'authentication', control: photos() },
    ],
    checks: [
      ['briefIntroduction', '企业介绍不能为空', blanksPass],
      ['contacts', '展示页联系人不能为空', (text) => text.length <= 10, '展示页联系人长度不能超过10'],
      ['phone', '联系方式不能为空', isPhone, '手机号格式不正确'],
      ['enterprisePhoto', '企业相册不能为空'],
    ],
    // Before loading, an empty honor is left out of the body; after loading it is sent as '',
    // which clears the stored one.
    save: () => $http.put('enterprise/report/edit', changes()),
  })
}
