import { reactive, ref } from 'vue'
import { $isZlb } from '@/api/config'
import type { HostUser } from '@/api/modules/account'
import PickField from '@/components/choose/pick-field.vue'
import PlaceField from '@/components/choose/place-field.vue'
import { type Control, detailOf, formOf, type FormRow, listOf, readRows, textRows, use } from '@/components/describe'
import { hasChinese, isPhone, isWhole } from '@/components/form/checks'
import TextLine from '@/components/form/text-line.vue'
import type { Place } from '@/platform/location'
import { openPage } from '@/platform/pages'
import { getStorage } from '@/platform/storage'
import { $http } from '@/utils/http'
import { blankTexts, textsOf } from '@/utils/object'
import { encForName, encForPhone } from '@/utils/zlbUtils'
import { type AlienPestReport, bch } from './api'
import PictureGrid from './picture-grid.vue'
import { digits, habitats, line, longLine, phoneLine, photoGrid, photos, pointOf, spread } from './reportRows'
import { browsed, judgeNameOrPhone, filed, pestTypes, towns } from './reports'

/** Whoever reads the reports has screens of his own. */
export type Reader = 'farmer' | 'government' | 'worker'

const screens = {
  farmer: ['./alienPestDetail', './alienPestComplete'],
  government: ['./alienPestDetail', './alienPestComplete'],
  worker: ['./plantDiseaseDetail', './plantDiseaseComplete'],
} as const

/** Of the people in a report, farmers see only a part in the host app. */
export function veil(reader: Reader) {
  const isVeiled = $isZlb && reader === 'farmer'
  return {
    name: (name?: string) => (isVeiled ? encForName(name) : name),
    phone: (phone?: string) => (isVeiled ? encForPhone(phone) : phone),
  }
}

const statuses = [
  { status: 1, text: '未处理', colour: '#FCAB28' },
  { status: 2, text: '已处理', colour: '#54C932' },
]

export const reportStatus = (report: Partial<AlienPestReport>) =>
  statuses.find(({ status }) => status === Number(report.status))

export const isHandled = ({ status }: Partial<AlienPestReport>) => Number(status) === 2

type Report = Omit<AlienPestReport, 'id' | 'status'>

const newReport = (): Report => ({
  ...blankTexts('informer', 'phone', 'town', 'address', 'crood', 'type', 'findArea', 'photo', 'detail'),
  distributeStatus: '连片分布',
  envir: '',
})

/** A line that shows a masked text for the host's until the user writes his own. */
function masked(known = '', text = '', props = line): Control<string> {
  const mask = ref(text)
  return {
    component: TextLine,
    props,
    read: (value) => (value === known && mask.value) || value,
    write(value) {
      mask.value = ''
      return value
    },
  }
}

/** Shows the reference pictures of a pest by its name. */
const references = (pests: ReturnType<typeof pestTypes>): Control<string> => ({
  component: PictureGrid,
  read: (type) => textsOf(pests.list.find(({ name }) => name === type)?.image),
})

const findings = (photo: Control<string>): FormRow<Report>[] => [
  { title: '反馈照片', prop: 'photo', control: photo },
  { title: '反馈详情', prop: 'detail', control: longLine },
  { title: '病害分布情况', prop: 'distributeStatus', control: spread },
  { title: '生境类型（多选）', prop: 'envir', control: habitats },
]

export const alienPest = {
  form() {
    const user = ($isZlb && getStorage<HostUser>('zlbUserInfo')) || undefined
    const form = reactive({ ...newReport(), informer: user?.userName ?? '', phone: user?.phone ?? '' })
    const pests = pestTypes()

    const rows: FormRow<Report>[] = [
      { title: '上报人', prop: 'informer', control: masked(user?.userName, user?.userNameEnc) },
      { title: '联系电话', prop: 'phone', control: masked(user?.phone, user?.phoneEnc, phoneLine) },
      { title: '所属乡镇', prop: 'town', control: use(PickField, { range: towns() }) },
      {
        title: '定点地址',
        prop: 'address',
        control: use(PlaceField, { clearable: true }),
        onChange: (place?: Place) => (form.crood = pointOf(place)),
      },
      { title: '病害类型', prop: 'type', control: use(PickField, { range: pests }) },
      { title: '图鉴参考', prop: 'type', control: references(pests) },
      { title: '危害面积', prop: 'findArea', ...digits, unit: '亩' },
      ...findings(photos(1)),
    ]

    return formOf({
      ...filed,
      form,
      infoList: () => rows,
      checks: [
        ['informer', '上报人不能为空', hasChinese, '上报人格式不正确'],
        ['phone', '联系电话不能为空', isPhone, '联系方式格式不正确'],
        ['town', '所属乡镇为空'],
        ['crood', '地址不能为空'],
        ['type', '病虫害类型不能为空'],
        ['findArea', '危害面积不能为空', isWhole, '危害面积请输入数字'],
        ['photo', '反馈照片不能为空'],
        ['detail', '反馈详情不能为空', hasChinese, '反馈详情请输入中文'],
        ['envir', '环境类型为空'],
        ['distributeStatus', '分布情况不能为空'],
      ],
      save: () => $http.post(bch.alienPestAdd, form),
    })
  },

  list(reader: Reader) {
    const [open, handled] = screens[reader]
    return listOf({
      ...browsed,
      url: bch.alienPestList,
      search: reader === 'worker' ? undefined : judgeNameOrPhone(),
      tabs: [{ name: '全部' }, { name: '未处理', query: { status: 1 } }, { name: '已处理', query: { status: 2 } }],
      open: (report) => openPage(Number(report.status) === 1 ? open : handled, { query: { id: report.id } }),
    })
  },

  detail(reader: Reader) {
    const { name, phone } = veil(reader)
    const gallery = references(pestTypes())
    return detailOf({
      url: bch.alienPestDetail,
      bold: true,
      formConfig: (report) => [
        ...textRows({
          上报人: name(report.informer),
          联系电话: phone(report.phone),
          所属乡镇: report.town,
          定点地址: report.address,
          处理状态: reportStatus(report)?.text,
          病害类型: report.type,
        }),
        ...readRows(
          [{ title: reader === 'worker' ? '病害类型图鉴选择' : '图鉴参考', prop: 'type', control: gallery }],
          report,
        ),
        ...textRows({ '危害面积（亩）': report.findArea }),
        ...readRows(findings(photoGrid), report),
      ],
    })
  },
}
