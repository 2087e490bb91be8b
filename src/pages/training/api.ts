/** The training channel's recommendations. */
export const trainingApi = {
  bannerNews: '/jypx/newsApi/bannerNews',
  individuationRecommend: '/jypx/newsApi/individuationRecommend',
  courseRecommend: '/jypx/newsApi/courseRecommend',
} as const
