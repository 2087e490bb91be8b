import { common } from '@/api/modules/common'
import { type FormDescription, joined, use, choices } from '@/components/describe'
import { pathTo, type RowsPath } from '@/api/path'
import type { ApiResponse, DictItem } from '@/api/types'
import PickField from '@/components/choose/pick-field.vue'
import { isMoment } from '@/components/form/checks'
import { pictures } from '@/components/form/uploads'
import SuyuanVideoUpload from '@/components/upload/suyuan-video-upload.vue'
import { usePage } from '@/platform/pages'
import { type FarmingMaterial, type Goods, type NamedPlace, suyuanApi } from './api'

export const materialList = 'source/cxSourceFarmingMaterial-api/list'
const fertiliserMakers = 'source/cxSourceFarmingMaterial-api/brandList?type=3'

const all = { pageNo: 1, pageSize: 999 }

const byName = ({ id, name }: NamedPlace) => ({ value: id, text: name })
const byFirm = ({ firm }: FarmingMaterial) => ({ value: firm, text: firm })
const byId = ({ id }: { id: string }) => ({ value: id, text: id })
const byTitle = ({ id, title }: Goods) => ({ value: id, text: title })

/** Asks the back end at each call, and hands the whole answer to whoever wants it. */
const loader =
  <Row extends object>(url: RowsPath<Row>, query: Record<string, unknown>, toItem: (row: Row) => DictItem) =>
  (callback?: (answer: ApiResponse) => unknown) =>
    choices(url, query, toItem, false, callback)

/** The choices of an enterprise's record screens, which are told the enterprise. */
export function recordFormMixin(subjectId = usePage().query.subjectId) {
  const getBaseAreaDics = loader(suyuanApi.baseAreaDics, { subjectId }, byName)
  const getFarmlandDics = loader(suyuanApi.greenHouseDics, { subjectId }, byName)

  return {
    subjectId,
    processMaterials: loader(pathTo(common.dictionaries, 'source_material_source'), {}, (item: DictItem) => item),
    /** Goods that go through processing. */
    productDics: loader(suyuanApi.productDics, { subjectId, ...all, isProcess: '1' }, byTitle),
    flowProductDics: loader(suyuanApi.productDics, { pageNo: 1, pageSize: 10000, subjectId }, byTitle),
    /** Goods on sale. */
    shelfDics: loader(suyuanApi.productDics, { subjectId, status: 'putaway', ...all }, byTitle),
    getBaseAreaDics,
    getFarmlandDics,
    /** Forms know them by these names. */
    getBaseAreaDicsAdd: getBaseAreaDics,
    getFarmlandDicsAdd: getFarmlandDics,
    /** The harvests of the enterprise. */
    getBatchList: loader(suyuanApi.getBatchList, { subjectId }, byId),
    batchDics: loader(suyuanApi.bacthDics, { ...all, subjectId }, byId),
    lineDics: loader(suyuanApi.lineDics, { ...all, subjectId }, byName),
    fatBrandDics: loader(fertiliserMakers, {}, byFirm),
    fatNameDics: (type: FarmingMaterial['type']) =>
      loader<FarmingMaterial>(materialList, { type, firm: '', ...all }, byName)(),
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
