import { type FormDescription, joined, use, choices } from '@/components/describe'
import { pathTo } from '@/api/path'
import type { DictItem } from '@/api/types'
import PickField from '@/components/choose/pick-field.vue'
import { isMoment } from '@/components/form/checks'
import { pictures } from '@/components/form/uploads'
import SuyuanVideoUpload from '@/components/upload/suyuan-video-upload.vue'
import { usePage } from '@/platform/pages'
import { type FarmingMaterial, type Goods, type NamedPlace, suyuanApi } from './api'

export const materialList = 'source/cxSourceFarmingMaterial-api/list'

const all = { pageNo: 1, pageSize: 999 }

const byName = ({ id, name }: NamedPlace) => ({ value: id, text: name })
const byId = ({ id }: { id: string }) => ({ value: id, text: id })
const byTitle = ({ id, title }: Goods) => ({ value: id, text: title })

/** The choices of an enterprise's record screens, which are told the enterprise; each call asks the back end at once. */
export function recordFormMixin(subjectId = usePage().query.subjectId) {
  const getBaseAreaDics = () => choices(suyuanApi.baseAreaDics, { subjectId }, byName)
  const getFarmlandDics = () => choices(suyuanApi.greenHouseDics, { subjectId }, byName)

  return {
    subjectId,
    dictionary: (code: string) => choices(pathTo(suyuanApi.queryDics, code), {}, (item: DictItem) => item),
    /** Goods that go through processing. */
    productDics: () => choices(suyuanApi.productDics, { subjectId, ...all, isProcess: '1' }, byTitle),
    flowProductDics: () => choices(suyuanApi.productDics, { pageNo: 1, pageSize: 10000, subjectId }, byTitle),
    /** Goods on sale. */
    shelfDics: () => choices(suyuanApi.productDics, { subjectId, status: 'putaway', ...all }, byTitle),
    getBaseAreaDics,
    /** The harvests of the enterprise. */
    getBatchList: () => choices(suyuanApi.getBatchList, { subjectId }, byId),
    lineDics: () => choices(suyuanApi.lineDics, { ...all, subjectId }, byName),
    fatNameDics: (type: FarmingMaterial['type']) =>
      choices<FarmingMaterial>(materialList, { type, firm: '', ...all }, byName),
    /** Where work is done; a greenhouse is offered whatever base is chosen. */
    placeFields: () =>
      [
        { title: '生产基地', prop: 'baseId', control: use(PickField, { range: getBaseAreaDics() }) },
        { title: '生产大棚', prop: 'greenhouseId', control: use(PickField, { range: getFarmlandDics() }) },
      ] as const,
  }
}

interface Placed {
  baseId_dictText?: string
  greenhouseId_dictText?: string
}

export const placeNames = ({ baseId_dictText = '', greenhouseId_dictText = '' }: Placed) =>
  `${baseId_dictText}-${greenhouseId_dictText}`

/** A record says when. */
export const timed = <Name extends string>(member: Name) =>
  [member, '时间格式应为：2023-01-01 12:00:00', isMoment] as const

/** Records keep the addresses of their files as one text. */
export const photos = (limit?: number) => joined(pictures(limit))
export const video = joined(use(SuyuanVideoUpload, { size: 95 }))

/** How every record form ends. */
export const recorded: Pick<FormDescription, 'action' | 'finish'> = {
  action: '记录',
  finish: ({ goBackAndRefreshPage }) => goBackAndRefreshPage('refresh', '记录成功'),
}
