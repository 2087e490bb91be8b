/*
 * Describes the application for machines of the owner whose `userId` stands in the query. The
 * wanted models live in `devices`, apart from the form: the opener puts in the first, and the page
 * that `changeDevices` opens hands back a whole new list. `description` brings both together in
 * its checks and in one request.
 */
import { reactive, ref } from 'vue'
import { type FarmMachineModel, interfaces } from '@/api/modules/machinery'
import PickField from '@/components/choose/pick-field.vue'
import PlaceField from '@/components/choose/place-field.vue'
import TimeField from '@/components/choose/time-field.vue'
import { formOf, numbered, use } from '@/components/describe'
import { placed } from '@/components/machinery/records'
import { units } from '@/components/machinery/units'
import { getDateString } from '@/mixins/appUtils'
import { publicShared } from '@/mixins/publicShared'
import { isOnScreen, openPage, usePage, wayTo } from '@/platform/pages'
import { $toast } from '@/utils/feedback'
import { $http } from '@/utils/http'
import { pause } from '@/utils/pause'
import { type WantedModel, wanted } from './devices'

const TOO_EARLY = '结束时间早于开始时间!'

/** The same day so many years away. */
function yearsAway(years: number) {
  const day = new Date()
  // A day that the target year lacks rolls on: two years from 29 February 2024 is 1 March 2026.
  day.setFullYear(day.getFullYear() + years)
  return getDateString(day)
}

/** The application for an owner's machines: which and how many, for whom, where and when. */
export function deviceApplication() {
  const page = usePage()
  const { userId, needId = null } = page.query
  const { userInfo } = publicShared()

  const devices = ref<WantedModel[]>([])
  // Replaces the list, so the application begins with this one model and a `needsNum` of 1.
  page.opener.on<FarmMachineModel>('addOneDevice', (model) => (devices.value = [wanted(model)]))

  const openDevices = wayTo('./deviceUseAdd', {
    receiveDevices: (models: WantedModel[]) => (devices.value = models),
  })
  const changeDevices = () => openDevices({ userId }).emit('addMoreDevices', devices.value)

  const form = reactive({
    longitude: 0,
    dimension: 0,
    workPosition: '',
    startTime: getDateString(),
    endTime: '',
    phone: userInfo.phone ?? '',
    applyUserId: userInfo.id,
    name: userInfo.username ?? '',
    unit: 0,
    workArea: '',
  })

  const day = use(TimeField, { kind: 'day', start: yearsAway(-60), end: yearsAway(2) })
  const lastEnd = ref('')

  /** A day before the start leaves the earlier choice as it was. */
  function checkEnd(end: string) {
    // Compared as text, which is right only while days are written year first and padded with
    // zeros. With a start of 2024-05-10 and an end of 2024-05-12, choosing 2024-05-08 brings
    // 2024-05-12 back. A start moved past the end doesn't come through here; the last of the
    // `checks` refuses that.
    if (end && end < form.startTime) {
      form.endTime = lastEnd.value
      $toast.showError(TOO_EARLY)
    }
    // Taken from the form, since `end` may just have been refused.
    lastEnd.value = form.endTime
  }

  const description = formOf({
    form,
    beside: reactive({ devices, lastEnd }),
    action: '提交申请',
    infoList: () => [
      { title: '使用者', prop: 'name', placeholder: '如：王建国' },
      { title: '联系方式', prop: 'phone', inputmode: 'tel' },
      {
        title: '作业位置',
        prop: 'workPosition',
        control: use(PlaceField, { placeholder: '位置信息', typed: true }),
        onChange: placed(form, 0),
      },
      { title: '作业面积', prop: 'workArea', inputmode: 'decimal' },
      { title: '面积单位', prop: 'unit', control: use(PickField, { range: numbered(...units) }) },
      { title: '预计开始时间', prop: 'startTime', control: day },
      { title: '预计结束时间', prop: 'endTime', control: day, onChange: checkEnd },
    ],
    checks: [
      () => !devices.value.length && '请先选择设备',
      ['workPosition', '位置为空'],
      ['workArea', '面积为空'],
      ['startTime', '开始时间为空'],
      ['endTime', '结束时间为空'],
      ({ startTime, endTime }) => endTime < startTime && TOO_EARLY,
    ],
    // The models go as JSON text in one member, cut down to id, name and number. `needId` is null
    // unless the query names a need.
    save: () =>
      $http.post(interfaces.postApplicationDevices, {
        ...form,
        deviceChoose: JSON.stringify(
          devices.value.map(({ id, name, needsNum }) => ({ modelId: id, modelName: name, needNum: needsNum })),
        ),
        needId,
        provideUserId: userId,
      }),
    async finish() {
      $toast.showSuccess('申请成功')
      await pause(1500)
      // Whoever has left during the pause isn't pulled away from where he is.
      if (isOnScreen(page)) openPage('/pages/minePages/applicationHistory')
    },
  })

  return { devices, changeDevices, description }
}
