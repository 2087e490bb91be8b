import { reactive } from 'vue'
import { interfaces, type MachineFeedback } from '@/api/modules/machinery'
import { formOf, use } from '@/components/describe'
import LongText from '@/components/form/long-text.vue'
import { publicShared } from '@/mixins/publicShared'
import { $http } from '@/utils/http'

export function feedbackForm() {
  const { userInfo } = publicShared()
  const form = reactive<MachineFeedback>({
    deviceModel: '',
    content: '',
    phone: userInfo.phone ?? '',
    submitUserId: userInfo.id,
  })
  return formOf({
    form,
    action: '提交',
    starred: true,
    infoList: () => [
      { title: '设备型号', prop: 'deviceModel', placeholder: '请输入内容' },
      {
        title: '问题描述',
        prop: 'content',
        below: true,
        control: use(LongText, { placeholder: '请输入详细信息' }),
      },
      { title: '联系方式', prop: 'phone', placeholder: '请输入内容', inputmode: 'tel' },
    ],
    checks: [
      ['deviceModel', '设备型号为空'],
      ['content', '意见为空'],
      ['phone', '手机号为空'],
    ],
    save: () => $http.post(interfaces.feedBack, form),
    finish: ({ goBackAndRefreshPage }) => goBackAndRefreshPage('', '反馈成功'),
  })
}
