import { pictureOf } from '@/api/traceConfig'
import { openPage } from '@/platform/pages'

/** Pictures that stand for whole screens, by their titles. */
const thirdPages = {
  企业监控: 'monitors',
  监控详情: 'monitor',
  禾芷的一生: 'life',
  检测信息: 'tests',
  检测报告详情: 'report',
  防伪溯源: 'trace',
  商品详情: 'goods',
}

type Title = keyof typeof thirdPages

/** What a tap on a picture leads on to. */
export const nextPage = new Map<string, Title>([
  ['企业监控', '监控详情'],
  ['监控详情', '禾芷的一生'],
  ['检测信息', '检测报告详情'],
])

export const openThirdPage = (title: Title) =>
  openPage('/pages/third-page/third-page', { query: { title, imgUrl: pictureOf(thirdPages[title]) } })
