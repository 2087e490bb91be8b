import { textsOf } from '@/utils/object'
import { recordsIn } from '@/utils/recordsIn'
import { encodeImgUrl } from '@/utils/UrlUtil'
import type { TracedSubject, TraceResult } from '../../../api'

type List<Name extends keyof TraceResult> = NonNullable<TraceResult[Name]>

/** Watches over the regional brand, and gives consumers this page. */
export const OFFICE = '澄溪市农业农村局'

/** The media server has moved to another port, which stored addresses don't know. */
export const replaceImg = (address?: string | null) => String(address ?? '').replace('8080', '8087')

export const replaceDate = (date?: string | number | null) => String(date ?? '').replaceAll('-', '.') || '--'

/** Prices are typed as text; a "0" stands for none. */
export const priceOf = (price?: string | number | null) => (Number(price) === 0 ? '' : price)

export const getSubjectPhoto = ({ enterprisePhoto }: Partial<TracedSubject>) =>
  replaceImg(encodeImgUrl(textsOf(enterprisePhoto)[0] ?? ''))

export const getSubjectRongyuImg = ({ honor, credit, authentication }: Partial<TracedSubject>) =>
  [honor, credit, authentication].flatMap(textsOf).filter(Boolean).map(replaceImg)

/** The pictures of the newest reports. */
export const detectionImgs = (reports: List<'monitorReport'>) =>
  reports
    .slice(0, 3)
    .flatMap(({ image }) => textsOf(image))
    .filter(Boolean)

export const getCaiShouVideo = (records: List<'productRecordList'>) =>
  records.find(({ type, pickDetail }) => type === 'pick' && pickDetail?.videoUrl)?.pickDetail?.videoUrl

/** What is known of a record: rows without a value are left out. */
export function knownRows(texts: Record<string, string | number | null | undefined>) {
  return Object.entries(texts)
    .filter(([, value]) => value && value !== '-')
    .map(([title, value]) => ({ title, value }))
}

/** Kinds of field work, in the order of telling, with what a record without a material says. */
const kinds = [
  { type: 'fertilizer', title: '用肥记录', des: '用肥', names: true },
  { type: 'drug', title: '用药记录', des: '用药', names: true },
  { type: 'weed', title: '除草记录', des: '除草' },
  { type: 'water', title: '浇水记录', des: '浇水' },
  { type: 'pick', title: '采收视频', des: '采收' },
]

export const productRecordObjList = (records: List<'productRecordList'>) =>
  kinds.map(({ type, title, des, names }) => ({
    title,
    des,
    arr: records
      .filter((record) => record.type === type)
      .map(({ handleDate, image, pickDetail, expendList }) => ({
        handleDate,
        image: type === 'pick' ? '' : image,
        video: type === 'pick' ? pickDetail?.videoUrl : '',
        steps: recordsIn(expendList).map(({ materialName }) => (names && materialName) || des),
      })),
  }))
