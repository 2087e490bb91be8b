import type { PageResult } from '@/api/types'
import type { NewsBrief, NewsCategory } from '@/api/modules/news'
import type { MemberRole } from '@/api/modules/account'
import { noChange, path } from '@/api/path'

export const publicBrandApi = {
  getBrandList: path<PageResult<PublicBrand>>()('ggpp/cxGgppBrand-api/list'),
  getBrandDetail: path<PublicBrand>()('ggpp/cxGgppBrand-api/queryById'),
  postBrandApply: 'ggpp/cxGgppAuth-api/apply',
  getMineBrandApply: path<PageResult<BrandAuthApplication>>()('ggpp/cxGgppAuth-api/getMy'),
  cancelBrandApply: 'ggpp/cxGgppAuth-api/repeal',
  getMineBrandDetail: path<BrandAuthApplication>()('ggpp/cxGgppAuth-api/queryById'),
  updateMineBrandDetail: 'ggpp/cxGgppAuth-api/update',
  getPackageList: path<PageResult<MaterialItem>>()('ggpp/cxGgppMaterial-api/page'),
  getPackageDetail: path<MaterialItem>()('ggpp/cxGgppMaterial-api/queryDetailById'),
  postPackageApply: 'ggpp/cxGgppMaterialApply-api/apply',
  getMinePackageApply: path<PageResult<MaterialApplication>>()('ggpp/cxGgppMaterialApply-api/listByMy'),
  getMinePackageApplyDetail: 'ggpp/cxGgppMaterialApply-api/queryById',
  getVideos: path<PageResult<BrandVideo>>()('ggpp/cxGgppVideo-api/page'),
  putLike: 'ggpp/cxGgppVideo-api/like',
  addWatches: noChange('ggpp/cxGgppVideo-api/addPlay'),
  getNewsList: path<PageResult<NewsBrief>>()('module/default/news/portal/news-api/news/pageNewsBrief'),
  categroyDics: path<NewsCategory[]>()('module/default/news/portal/news-api/classification/list'),
  mainObjectDics: path<string[]>()('ggpp/cxGgppAuth-api/getSubjectList'),
  deletePackageById: 'ggpp/cxGgppMaterialApply-api/delete',
  urge: 'ggpp/cxGgppMaterialApply-api/urge',
  getRoles: path<MemberRole[]>()('/user-api/getUserRoles'),
  getPictures: path<PageResult<BrandPicture>>()('/ggpp/cxGgppImage-api/list'),
  isApply: path<boolean>()('/ggpp/cxGgppBrand-api/isApply'),
} as const

export interface PublicBrand {
  id: string
  name: string
  /** Picture addresses, joined by ",". */
  logo: string
  /** HTML */
  intro: string
  applyRule: string
}

export interface BrandPicture {
  url: string
  /** What a tap opens. */
  jumpModule_dictText: string
  /** The id of that. */
  jumpTarget?: string
}

export interface BrandVideo {
  id: string
  title: string
  intro: string
  cover: string
  videoUrl: string
  playCount: number
  likeCount: number
  /** The member likes it. */
  like: boolean
  createTime: string
}

/** What an enterprise sends when it asks for the right to use a brand. */
export interface BrandRequest {
  brandId: string
  subjectName: string
  licenseUrl: string
  /** In 亩. */
  area: string
  linkman: string
  phone: string
  verificationCode: string
}

export interface BrandAuthApplication extends BrandRequest {
  id: string
  brandId_dictText: string
  logo: string
  /** 1 under review, 2 granted, 3 refused, 4 expired, 5 withdrawn. */
  status: number
  /** Why it was refused. */
  idea?: string
  createTime: string
  expirtTime?: string
}

/** Printed packaging or labels of a brand. */
export interface MaterialItem {
  id: string
  brandId: string
  name: string
  brief: string
  img: string
  /** "1" a label, "2" a package. */
  type: string
  applyNum: number
  /** HTML */
  introduction?: string
  propGroups: PropGroup[]
  /** What is stocked, by the ids of one label of each group, joined by ",". */
  priceData: Record<string, Sku>
}

export interface PropGroup {
  name: string
  props: { id: string; name: string }[]
}

export interface Sku {
  id: string
  materialId: string
  storage: number
  img: string
  propName: string
}

export interface MaterialApplication {
  id: string
  materialId: string
  materialName: string
  materialId_dictText?: string
  skuId: string
  skuId_dictText: string
  subjectName: string
  applyCount: number
  img: string
  /** "1" under review, "2" granted, "3" issued, "4" refused. */
  status: string
  reason?: string
  createTime: string
  passTime?: string
  sendTime?: string
  rejectTime?: string
}
