import type { NewsBrief } from '@/api/modules/news'
import { path } from '@/api/path'

/** The training channel's recommendations. */
export const trainingApi = {
  bannerNews: path<Pick<NewsBrief, 'id' | 'cover'>[]>()('/jypx/newsApi/bannerNews'),
  individuationRecommend: '/jypx/newsApi/individuationRecommend',
  courseRecommend: '/jypx/newsApi/courseRecommend',
} as const
