import { setting } from '@/api/config'

/** What a deployment decides about the dashboards. */
export const showConfig = {
  /** Articles that explain the price curve and the competing products. */
  priceArticle: setting('PRICE_ARTICLE', '1610668334666063873'),
  competitorArticle: setting('COMPETITOR_ARTICLE', '1610671606604865537'),
  /** The page about the region's policies. */
  policyFloor: setting('POLICY_FLOOR', '1603583509236916225'),
  /** Pictures that illustrate the fixed figures, by their `{name}`. */
  pictures: setting('DASHBOARD_PICTURES', '/api/static/picture/{name}.svg'),
}

export const pictureOf = (name: string) => showConfig.pictures.replace('{name}', name)

export const articleAddress = (id: string) => `/uni_modules/zv-news/pages/detail?id=${id}`
